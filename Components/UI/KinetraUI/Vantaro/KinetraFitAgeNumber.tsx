/*
 * Prints a number one character at a time, so that neighbouring digits can differ in colour.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";

export type KinetraFitAgeNumberProps = { value: number; trend?: "increase" | "stable" | "decrease" };

const { gradientFallbackImproving, gradientFallbackOverdrive } = Theme.colors;

/** The Fitness Age in large digits. It has two colours if it has improved. */
export class KinetraFitAgeNumber extends PureComponent<KinetraFitAgeNumberProps> {
  /**
   * With the trend "increase", 42 shows its 4 (place 0) in the improving colour and its 2 (place
   * 1) in the other. With another trend, or none, both have the same colour.
   */
  private colorAt(place: number) {
    const isAccent = this.props.trend === "increase" && place % 2 === 0;
    return isAccent ? gradientFallbackImproving : gradientFallbackOverdrive;
  }

  override render() {
    // Also the label of the whole row, so that a screen reader gets one number and not separate
    // digits.
    const text = String(this.props.value);
    // A fifth of the column's width, up to 96: a column of 360 gives 72, and from 480 on the size
    // no longer grows.
    const fontSize = Math.min(96, 0.2 * Theme.columnWidth());
    return (
      <View role="img" aria-label={text} style={styles.row}>
        {[...text].map((digit, place) => (
          <KinetraLabel
            // biome-ignore lint/suspicious/noArrayIndexKey: a digit is its place
            key={place}
            allowFontScaling={false}
            style={[styles.digit, { color: this.colorAt(place), fontSize }]}
          >
            {digit}
          </KinetraLabel>
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "center" },
  digit: { fontFamily: KinetraFonts.getDefault().bold, lineHeight: 112 },
});
