/*
 * Draws a dark row with an optional icon, a column of texts and an optional arrow. The texts are a
 * title and, if given, a description and a link. `renderIcon` decides on the form of the icon and
 * `render` places the result first in the row. The row has no press handler of its own; only the
 * link responds to touches.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from "react-native";
import { KinetraCircularBackground } from "../Containers/KinetraCircularBackground";
import { KinetraLabel } from "../Labels/KinetraLabel";

export type KinetraFooterProps = {
  title: string;
  description?: string;
  icon?: ImageSourcePropType;
  /**
   * With a colour the icon is drawn 32 by 32 in a circle of 40. Without one it stands alone, in
   * the size that the theme gives.
   */
  iconBackgroundColor?: string;
  /**
   * The link is rendered only if this has text; `onLinkPress` alone shows nothing.
   */
  linkDescription?: string;
  onLinkPress?(): void;
  showArrow?: boolean;
  testID?: string;
  /** The row's own styles take precedence. */
  style?: StyleProp<ViewStyle>;
};

export class KinetraFooter extends PureComponent<KinetraFooterProps> {
  /**
   * Returning null for a missing icon also removes the gap before the texts, since `gap` only
   * separates children that exist.
   */
  private renderIcon() {
    const { icon, iconBackgroundColor } = this.props;
    if (!icon) return null;
    if (!iconBackgroundColor) return <Image source={icon} resizeMode="contain" style={styles.bareIcon} />;
    return (
      <KinetraCircularBackground size={40} style={{ backgroundColor: iconBackgroundColor }}>
        <Image source={icon} resizeMode="contain" style={styles.icon} />
      </KinetraCircularBackground>
    );
  }

  override render() {
    const { title, description, linkDescription, onLinkPress, showArrow, testID, style } = this.props;
    this.componentWillRender();
    // A `backgroundColor` or `gap` in the caller's `style` has no effect, because `row` comes
    // later in the array and sets both. Margins and padding do get through.
    return (
      <View testID={testID} style={[style, styles.row]}>
        {this.renderIcon()}
        <View style={styles.texts}>
          <KinetraLabel look="title" style={styles.title}>
            {title}
          </KinetraLabel>
          {description ? (
            <KinetraLabel numberOfLines={4} look="caption" style={styles.description}>
              {description}
            </KinetraLabel>
          ) : null}
          {linkDescription ? (
            <TouchableOpacity role="link" hitSlop={SLOP} onPress={onLinkPress} style={styles.link}>
              <KinetraLabel style={styles.linkText}>{linkDescription}</KinetraLabel>
            </TouchableOpacity>
          ) : null}
        </View>
        {showArrow && <Image source={pictures.ic_arrow_lightgrey} />}
      </View>
    );
  }
}

/**
 * Extends the touch area of the link by 16 on each side, because its 11-point text alone is a
 * small target.
 */
const SLOP = { top: 16, bottom: 16, left: 16, right: 16 };
const fonts = KinetraFonts.getDefault();

/**
 * The description is cut after four lines of 16, so it is at most 64 high before text scaling.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 16, backgroundColor: Theme.colors.dark.surface },
  icon: { width: 32, height: 32 },
  bareIcon: { width: Theme.kinetraFooterImageSize, height: Theme.kinetraFooterImageSize },
  texts: { flex: 1 },
  title: { marginBottom: 8, lineHeight: 16, color: Theme.colors.dark.text },
  description: { lineHeight: 16, color: Theme.colors.dark.quietText },
  link: { alignSelf: "flex-start", marginTop: 8 },
  linkText: { fontFamily: fonts.bold, fontSize: 11, color: Theme.colors.dark.quietText },
});
