/*
 * Draws a horizontal bar filled to a percentage, over a faint track of the same colour. The value
 * goes through getFill first, so the drawn width can differ from the given number.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { Theme } from "@ui/Theme/Theme";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

export type KinetraBarProps = { percentage: number; color: string; style?: StyleProp<ViewStyle> };

/** Small values are drawn a little larger, so that they remain visible. */
const getFill = (percentage: number) => (percentage === 0 ? 0 : Math.min(Math.max(percentage, 6), 100));

export class KinetraBar extends PureComponent<KinetraBarProps> {
  override render() {
    const { percentage, color: backgroundColor, style } = this.props;
    // For example, 3 is drawn as 6 and 140 as 100, while exactly 0 draws no fill at all.
    const fill = getFill(percentage);
    return (
      <View style={[styles.bar, style]}>
        <View style={[StyleSheet.absoluteFill, styles.track, { backgroundColor }]} />
        {fill > 0 && <View style={[styles.fill, { width: `${fill}%`, backgroundColor }]} />}
      </View>
    );
  }
}

const height = Theme.kinetraBarHeight;

/**
 * The minimum width equals the height, so even the shortest fill has fully rounded ends.
 */
const styles = StyleSheet.create({
  bar: { height, borderRadius: height / 2, overflow: "hidden" },
  track: { opacity: 0.1 },
  fill: { height, minWidth: height, borderRadius: height / 2 },
});
