/*
 * Draws a weighing as a row with the date on the left and the weight on the right, in the same
 * styles as the tracking lines.
 */
import { lineColors, valueStyle } from "@features/Tracking/Lines/lineStyles";
import { TrackedLine } from "@features/Tracking/Lines/TrackedLine";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { LINE_HEIGHT } from "@ui/Controls/Lists/ListLine";
import { StyleSheet } from "react-native";
import type { WeightLineProps } from "./WeightLinePresenter";

/**
 * These props have no theme, so the dark colours serve for every weighing and can be picked once,
 * when the module loads.
 */
const { title, small } = lineColors.dark;

export class WeightLineView extends PureComponent<WeightLineProps> {
  static readonly fixedHeight = LINE_HEIGHT;

  override render() {
    const { value, unit, icon, date, highlighted } = this.props;
    this.componentWillRender();
    return (
      <TrackedLine icon={icon} highlighted={highlighted}>
        <KinetraLabel numberOfLines={2} look="title" style={[title, styles.date]}>
          {date}
        </KinetraLabel>
        <KinetraQuantity value={value} unit={unit} valueStyle={[valueStyle, title]} unitStyle={small} />
      </TrackedLine>
    );
  }
}

/**
 * The date fills the space beside the weight, and wraps to a second line if it is long.
 */
const styles = StyleSheet.create({ date: { flex: 1 } });
