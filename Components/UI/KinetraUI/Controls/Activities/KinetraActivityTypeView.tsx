/*
 * Draws a round badge with an icon and, if there is a text, a caption of at most two lines below
 * it. The usage selects a look from a table, and that look decides the colours of the circle,
 * which of the supplied icons is taken and how the caption is styled. The category matters just
 * for looks that have a separate circle for each category.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";

type IconName = "lightIcon" | "darkIcon" | "goldIcon" | "silverIcon" | "bronzeIcon";
type Category = "illustrative" | "navigation";

export type ActivityIcons = Partial<Record<IconName, ImageSourcePropType>>;

export type KinetraActivityTypeViewProps = {
  category: Category;
  /** One of `looks`. Any other value means "default". */
  usage: string;
  text?: string;
  assets?: ActivityIcons;
  darkText?: boolean;
  style?: StyleProp<ViewStyle>;
};

type Look = {
  /**
   * Either one style for both categories or one style for each. The medals leave it out, as their
   * picture is as large as the circle itself.
   */
  circle?: ViewStyle | Record<Category, ViewStyle>;
  icon: IconName;
  isMedal?: boolean;
  isBold?: boolean;
};

const fill = (backgroundColor: string): ViewStyle => ({ backgroundColor });
const rim = (borderColor: string): ViewStyle => ({ borderWidth: 1, borderColor });

const plain: Look = {
  circle: {
    illustrative: { ...fill(Theme.colors.common.surface), ...rim(Theme.colors.common.border) },
    navigation: fill(Theme.colors.common.gray),
  },
  icon: "lightIcon",
};

/**
 * Partial makes a lookup with an arbitrary string possibly undefined, so the compiler insists on
 * the fallback to `plain` in render.
 */
const looks: Partial<Record<string, Look>> = {
  highlighted: { circle: fill(Theme.colors.highlight), icon: "darkIcon", isBold: true },
  gold: { icon: "goldIcon", isMedal: true },
  silver: { icon: "silverIcon", isMedal: true },
  bronze: { icon: "bronzeIcon", isMedal: true },
  goalAchieved: { circle: fill("#c30087"), icon: "darkIcon" },
  busyBackground: { circle: fill(Theme.colors.common.overPicture), icon: "lightIcon" },
  darkBackground: {
    circle: { illustrative: rim("rgba(255, 255, 255, 0.3)"), navigation: fill("rgba(255, 255, 255, 0.2)") },
    icon: "lightIcon",
  },
  disabled: { circle: fill(Theme.colors.common.control), icon: "lightIcon" },
  highlightedDisabled: { circle: fill(Theme.colors.common.control), icon: "lightIcon", isBold: true },
};

/**
 * The key "illustrative" tells the two forms of `circle` apart, since a view style has no such
 * key. For "darkBackground" and "navigation" this gives the translucent fill, for "highlighted"
 * the same fill in both categories, and for "gold" undefined, which a style array ignores.
 */
const circleOf = ({ circle }: Look, category: Category) =>
  circle && "illustrative" in circle ? circle[category] : circle;

export class KinetraActivityTypeView extends PureComponent<KinetraActivityTypeViewProps> {
  private getTextStyle({ isBold }: Look): TextStyle {
    // The darkText prop has an effect on bold looks only, because the quiet colour is returned
    // before it is read.
    if (!isBold) return styles.quiet;
    return this.props.darkText ? styles.boldDark : styles.bold;
  }

  override render() {
    const { category, usage, text, assets, style } = this.props;
    const look = looks[usage] ?? plain;
    // If the caller did not supply the icon that the look asks for, the circle is drawn empty. No
    // other icon takes its place.
    const icon = assets?.[look.icon];
    // A caption without a space, such as "Swimming", widens the column by 8 on both sides, while
    // "Trail running" can wrap at its space and keeps the normal width. The caller's style comes
    // last and can override this.
    return (
      <View style={[styles.column, text && !text.includes(" ") && styles.ofOneWord, style]}>
        <View style={[styles.circle, circleOf(look, category)]}>
          {icon && (
            <Image source={icon} resizeMode="contain" style={look.isMedal ? styles.medal : styles.icon} />
          )}
        </View>
        {text !== undefined && (
          <KinetraLabel numberOfLines={2} style={[styles.text, this.getTextStyle(look)]}>
            {text}
          </KinetraLabel>
        )}
      </View>
    );
  }
}

const { bold } = KinetraFonts.getDefault();

/**
 * The class above reads these styles only while rendering, after the whole module has run, which
 * is why they can be declared below it.
 */
const styles = StyleSheet.create({
  column: { alignItems: "center" },
  /** A long word may reach into the room of its neighbours, rather than break. */
  ofOneWord: { marginHorizontal: -8 },
  circle: { width: 40, height: 40, borderRadius: 20, alignItems: "center", justifyContent: "center" },
  icon: { width: 24, height: 24 },
  medal: { width: 40, height: 40 },
  text: { marginTop: 8, fontSize: 10, textAlign: "center" },
  quiet: { color: Theme.colors.common.disabledText },
  bold: { fontFamily: bold, color: Theme.colors.dark.text },
  boldDark: { fontFamily: bold, color: Theme.colors.common.text },
});
