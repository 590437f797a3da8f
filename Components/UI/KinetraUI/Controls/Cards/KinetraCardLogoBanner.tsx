/*
 * Draws a dark strip, 30 high, with a white logo in its middle. Its bottom corners take the card
 * radius, so that it can close off the lower edge of a card.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

export type KinetraCardLogoBannerProps = { visible?: boolean; style?: StyleProp<ViewStyle> };

/** Only in the picture when a card is shared. */
export class KinetraCardLogoBanner extends PureComponent<KinetraCardLogoBannerProps> {
  override render() {
    // The default stands in for undefined only, so a caller that leaves `visible` out gets the
    // banner.
    const { visible = true, style } = this.props;
    this.componentWillRender();
    // Comes after `componentWillRender`, so that a hidden banner makes that call on each render
    // too.
    if (!visible) return null;
    return (
      <View style={[styles.banner, style]}>
        <Image source={pictures.logo_horizontal_white} resizeMode="contain" style={styles.logo} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  banner: {
    height: 30,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    backgroundColor: Theme.colors.dark.surface,
    borderBottomLeftRadius: Theme.cardBorderRadius,
    borderBottomRightRadius: Theme.cardBorderRadius,
  },
  logo: { width: 130, height: 20 },
});
