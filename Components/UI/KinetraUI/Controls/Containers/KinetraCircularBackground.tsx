/*
 * Centres its children in a circle, 32 across unless `size` says otherwise.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

export type KinetraCircularBackgroundProps = {
  size?: number;
  children?: ReactNode;
  /** Set `backgroundColor` here. */
  style?: StyleProp<ViewStyle>;
};

export class KinetraCircularBackground extends PureComponent<KinetraCircularBackgroundProps> {
  override render() {
    const { size = 32, children, style } = this.props;
    // Half the size as radius makes the square a circle: 32 gives 16. The caller's style comes
    // last, so it can override even the width, height and radius set here.
    return (
      <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, style]}>
        {children}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  circle: { flexDirection: "row", alignSelf: "center", alignItems: "center", justifyContent: "center" },
});
