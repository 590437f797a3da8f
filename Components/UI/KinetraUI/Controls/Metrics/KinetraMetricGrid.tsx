/*
 * Lays out metrics in equal columns and makes the clickable ones pressable. The first render is an
 * empty grid whose onLayout stores the width; that state change brings the cells, and a later
 * change of width recalculates the columns. Empty cells are added behind the metrics to fill up
 * the last row.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from "react-native";
import { KinetraMetric, type KinetraMetricProps } from "./KinetraMetric";

export type MetricGridEntry = Pick<
  KinetraMetricProps,
  "icon" | "value" | "unit" | "label" | "tag" | "tagColor" | "achieved"
> & { clickable?: boolean };

export type KinetraMetricGridProps = {
  metrics?: MetricGridEntry[];
  /** Called for entries with `clickable` only. */
  onMetricClicked?(index: number): void;
  style?: StyleProp<ViewStyle>;
};

/**
 * Least width of a column in points, as long as more than one fits.
 */
const NARROWEST = 150;

/** Empty cells that complete the last row. A single row is followed by another empty one. */
function getFillers(entries: number, columns: number) {
  // With 4 entries in 3 columns, one is left over and 2 cells are missing; with 3 entries none is.
  const missing = entries % columns ? columns - (entries % columns) : 0;
  // With 1 entry in 3 columns this gives 2 + 3 = 5 fillers. The extra row is added only when the
  // entries do not fill the first one.
  const length = missing + (entries < columns ? columns : 0);
  return Array.from({ length }, (_, filler) => `filler ${filler}`);
}

/** Summary values in as many columns as there is room for. */
export class KinetraMetricGrid extends PureComponent<KinetraMetricGridProps, { width: number }> {
  /**
   * Zero means not measured yet, and render draws no cells until that changes.
   */
  override state = { width: 0 };

  private measure = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ width: nativeEvent.layout.width });

  /**
   * Takes clickable out, so that it is not passed on to KinetraMetric. The press belongs to the
   * whole block and not to its icon.
   */
  private renderMetric({ clickable, ...metric }: MetricGridEntry, index: number) {
    const { onMetricClicked } = this.props;
    const testID = `Metric ${index}`;
    const block = <KinetraMetric layout="detailed" {...metric} style={styles.metric} />;
    if (!clickable || !onMetricClicked) return <View testID={testID}>{block}</View>;
    return (
      <TouchableOpacity role="button" testID={testID} onPress={() => onMetricClicked(index)}>
        {block}
      </TouchableOpacity>
    );
  }

  private renderCells(metrics: MetricGridEntry[]) {
    // A width of 500 gives 3 columns of about 166.7. Below 150 the quotient is 0, and the lower
    // limit of 1 avoids a division by zero.
    const columns = Math.max(Math.floor(this.state.width / NARROWEST), 1);
    const width = this.state.width / columns;
    return (
      <>
        {metrics.map((metric, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two values can share a label
          <View key={index} style={{ width }}>
            {this.renderMetric(metric, index)}
          </View>
        ))}
        {getFillers(metrics.length, columns).map((filler) => (
          <View key={filler} style={[styles.filler, { width }]} />
        ))}
      </>
    );
  }

  override render() {
    this.componentWillRender();
    const { metrics, style } = this.props;
    return (
      <View onLayout={this.measure} style={[styles.grid, style]}>
        {metrics && this.state.width > 0 && this.renderCells(metrics)}
      </View>
    );
  }
}

/**
 * Fillers have a height of their own, so a row that consists of nothing else still takes up room.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-around",
    alignItems: "flex-start",
    marginBottom: 6,
  },
  metric: { paddingVertical: 12 },
  filler: { height: 52 },
});
