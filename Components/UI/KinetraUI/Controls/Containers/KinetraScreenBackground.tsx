/*
 * Fills the screen with the dark surface colour, stretches the app's picture over it unless
 * `isPlain` is set, and lays the children on top.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { inHighContrast } from "#phone/platform";

export type KinetraScreenBackgroundProps = {
  /** Leaves out the picture. */
  isPlain?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export class KinetraScreenBackground extends PureComponent<KinetraScreenBackgroundProps> {
  override render() {
    const { isPlain, children, style } = this.props;
    // The order matters: picture and children are both placed absolutely, so the later one is
    // painted above. The children therefore add nothing to the screen's own size, which comes from
    // `flex` or the caller's style.
    return (
      <View style={[styles.screen, style]}>
        {!isPlain && (
          <Image
            source={pictures.app_background}
            resizeMode="stretch"
            style={[StyleSheet.absoluteFill, styles.picture]}
          />
        )}
        <View style={StyleSheet.absoluteFill}>{children}</View>
      </View>
    );
  }
}

/**
 * The explicit width and height make the picture fill the screen instead of taking its own size.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Theme.colors.dark.surface },
  picture: { ...inHighContrast.withoutOutline, width: "100%", height: "100%" },
});
