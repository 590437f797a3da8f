/*
 * Draws one figure with its icon, unit and label, alone or as a cell of KinetraMetricGrid. The
 * render method picks the arrangement and leaves the icon with its badges to renderIcon and the
 * number to renderValue. The layout decides where the unit goes: beside the value in "detailed",
 * on a line of its own otherwise. The colour theme supplies a strong text colour for the value and
 * a quiet one for the label, and also affects the look of a button around the icon.
 */
import { afterValue } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { KinetraButton } from "../Buttons/KinetraButton";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { spoken } from "../spoken";
import { MetricTag } from "./MetricTag";

export type KinetraMetricProps = {
  /**
   * "compactVertical" puts icon and value side by side in one row; the other two stack them.
   */
  layout?: "detailed" | "simplified" | "compactVertical";
  icon?: ImageSourcePropType;
  value?: string;
  unit?: string;
  label?: string;
  /** "light" is for light backgrounds. */
  colorTheme?: "light" | "dark" | "highlighted";
  /** Needs `tagColor` as well. */
  tag?: string;
  tagColor?: string;
  /**
   * Shows the goal flag, unless onPress is given: an icon that is a button of its own gets no
   * flag.
   */
  achieved?: boolean;
  /** Turns the icon into a round button. */
  onPress?(): void;
  /** The whole block is a button: the icon looks like one, but cannot be pressed separately. */
  isInButton?: boolean;
  style?: StyleProp<ViewStyle>;
};

export class KinetraMetric extends PureComponent<KinetraMetricProps> {
  private renderIcon() {
    const { icon, label, colorTheme, tag, tagColor, achieved, onPress, isInButton } = this.props;
    const { buttonRoundHighlighted, buttonRoundRim } = Theme.styles;
    // Undefined without an icon. The plainIcon style then still keeps 24 by 24 points free, so the
    // value stays at the same height.
    const picture = icon && <Image source={icon} resizeMode="contain" style={styles.icon} />;
    // Serves the real button and, with isInButton, a plain view that merely looks like one. If
    // both props are set, onPress wins. A missing colorTheme takes the rim look.
    const buttonLook = colorTheme === "highlighted" ? buttonRoundHighlighted : buttonRoundRim;
    return (
      <View style={styles.iconBlock}>
        {onPress ? (
          <KinetraButton
            highlight="opacity"
            testID="MetricButton"
            aria-label={label}
            onPress={onPress}
            style={buttonLook}
          >
            {picture}
          </KinetraButton>
        ) : (
          <View style={isInButton ? buttonLook : styles.plainIcon}>{picture}</View>
        )}
        {tag && tagColor ? <MetricTag text={tag} color={tagColor} /> : null}
        {achieved && !onPress && (
          <Image
            role="img"
            aria-label={spoken.goalAchieved}
            source={pictures.ic_goalflag_small}
            resizeMode="contain"
            style={styles.flag}
          />
        )}
      </View>
    );
  }

  /**
   * The unit is an argument and not read from the props, because only the "detailed" layout wants
   * it here. Its label is nested in that of the value, so that both flow as one text.
   */
  private renderValue(unit?: string) {
    const { value, colorTheme = "light" } = this.props;
    const { strong } = themes[colorTheme];
    return (
      <KinetraLabel style={[styles.value, strong]}>
        {value}
        {unit ? (
          <KinetraLabel look="caption" style={[styles.unitBeside, strong]}>
            {afterValue(unit)}
          </KinetraLabel>
        ) : null}
      </KinetraLabel>
    );
  }

  override render() {
    this.componentWillRender();
    const { layout = "simplified", unit, label, colorTheme = "light", style } = this.props;
    const { quiet } = themes[colorTheme];
    return (
      <View style={[styles.block, style]}>
        {layout === "compactVertical" ? (
          <View style={styles.row}>
            {this.renderIcon()}
            {this.renderValue()}
          </View>
        ) : (
          <>
            {this.renderIcon()}
            {this.renderValue(layout === "detailed" ? unit : undefined)}
          </>
        )}
        {layout !== "detailed" && (
          <KinetraLabel look="caption" style={[styles.unit, quiet]}>
            {unit}
          </KinetraLabel>
        )}
        {label ? (
          <KinetraLabel look="caption" style={[styles.label, quiet]}>
            {label}
          </KinetraLabel>
        ) : null}
      </View>
    );
  }
}

const light = StyleSheet.create({
  strong: { color: Theme.colors.common.text },
  quiet: { color: Theme.colors.common.quietText },
});
const dark = StyleSheet.create({
  strong: { color: Theme.colors.dark.text },
  quiet: { color: Theme.colors.dark.quietText },
});

/**
 * Highlighted blocks share the text colours of the dark theme. Every theme needs both strong and
 * quiet, since the render methods look them up by name.
 */
const themes = { light, dark, highlighted: dark };

/**
 * The flag's right edge lies 19.5 points beyond that of the icon block. Being 16 wide, it leaves a
 * gap of 3.5, and being absolute, it moves nothing else.
 */
const styles = StyleSheet.create({
  block: { alignItems: "center", paddingVertical: 16 },
  row: { flexDirection: "row", alignItems: "center" },
  iconBlock: { marginHorizontal: 5 },
  plainIcon: { height: 24, minWidth: 24 },
  icon: { width: 24, height: 24 },
  flag: { position: "absolute", top: -3, right: -19.5, width: 16, height: 16 },
  value: { fontFamily: KinetraFonts.getDefault().bold, fontSize: 24, lineHeight: 28, textAlign: "center" },
  unitBeside: { lineHeight: 12 },
  unit: { lineHeight: 14 },
  label: { lineHeight: 16, textAlign: "center" },
});
