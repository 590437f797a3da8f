/*
 * Draws a value with its unit, either in one line or with the unit below. Both forms share the
 * same box and base styles, and the owner's styles come last so that they can override them.
 */
import { afterValue } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { KinetraLabel } from "./KinetraLabel";

export type KinetraQuantityProps = {
  value?: string;
  unit?: string;
  /** Puts the value above its unit. */
  isVertical?: boolean;
  style?: StyleProp<ViewStyle>;
  valueStyle?: StyleProp<TextStyle>;
  unitStyle?: StyleProp<TextStyle>;
  /** False inside a drawing, which does not grow with the texts. */
  allowFontScaling?: boolean;
};

export class KinetraQuantity extends PureComponent<KinetraQuantityProps> {
  override render() {
    // Below the value, the unit is a label of its own in a quieter color, and the box lines both
    // up at their right edges.
    const { value, unit, isVertical, style, valueStyle, unitStyle, allowFontScaling } = this.props;
    if (isVertical)
      return (
        <View style={[styles.box, style]}>
          <KinetraLabel allowFontScaling={allowFontScaling} style={[styles.value, valueStyle]}>
            {value}
          </KinetraLabel>
          <KinetraLabel
            allowFontScaling={allowFontScaling}
            style={[styles.unit, styles.unitBelow, unitStyle]}
          >
            {unit}
          </KinetraLabel>
        </View>
      );
    // Here the unit is nested in the value's text, so both run in one line on the same baseline.
    // `afterValue` gets an empty text if there is no unit. KinetraLabel sets its own font and
    // color, so a color in `valueStyle` does not reach the unit; that needs `unitStyle` too.
    return (
      <View style={[styles.box, style]}>
        <KinetraLabel allowFontScaling={allowFontScaling} style={[styles.value, valueStyle]}>
          {value}
          <KinetraLabel style={[styles.unit, unitStyle]}>{afterValue(unit ?? "")}</KinetraLabel>
        </KinetraLabel>
      </View>
    );
  }
}

const fonts = KinetraFonts.getDefault();

const styles = StyleSheet.create({
  box: { alignItems: "flex-end" },
  value: { fontFamily: fonts.medium, fontSize: 24 },
  unit: { fontFamily: fonts.light, fontSize: 12 },
  unitBelow: { color: Theme.colors.common.quietText },
});
