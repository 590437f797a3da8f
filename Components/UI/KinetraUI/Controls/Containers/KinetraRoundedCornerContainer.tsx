/*
 * Paints the outer view in the border's colour and lays a front with rounded lower corners over it
 * in the background colour.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

type Props = { children?: ReactNode; style?: StyleProp<ViewStyle> };

/** Behind the rounded lower corners the border's colour is visible. */
export function KinetraRoundedCornerContainer({ children, style }: Props) {
  // The style may be a nested list or missing, so it is flattened before the two colours are read.
  const { backgroundColor, borderColor } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={[style, { backgroundColor: borderColor }]}>
      <View style={[styles.front, { backgroundColor }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  front: { flexGrow: 1, borderBottomLeftRadius: 4, borderBottomRightRadius: 4, overflow: "hidden" },
});
