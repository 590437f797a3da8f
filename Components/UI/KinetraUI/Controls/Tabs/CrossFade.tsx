/*
 * Stacks two copies of one label, and the two opacities passed in decide which is seen. It keeps
 * no state and starts no animation itself.
 */
import { Animated, type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";
import type { TabOpacities } from "./TabDescriptor";

type CrossFadeProps = TabOpacities & {
  children: string;
  activeStyle: StyleProp<TextStyle>;
  inactiveStyle: StyleProp<TextStyle>;
};

/** The same text in two styles. The one fades out while the other fades in. */
export function CrossFade({
  children,
  activeOpacity,
  inactiveOpacity,
  activeStyle,
  inactiveStyle,
}: CrossFadeProps) {
  // The inactive copy is in the normal flow and sets the size. The active one is laid over it, so
  // wider text is cut to that width, and is hidden from screen readers to avoid a second reading.
  return (
    <View>
      <Animated.View style={{ opacity: inactiveOpacity }}>
        <KinetraLabel numberOfLines={1} style={[styles.text, inactiveStyle]}>
          {children}
        </KinetraLabel>
      </Animated.View>
      <Animated.View aria-hidden style={[StyleSheet.absoluteFill, { opacity: activeOpacity }]}>
        <KinetraLabel numberOfLines={1} style={[styles.text, activeStyle]}>
          {children}
        </KinetraLabel>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ text: { textAlign: "center" } });
