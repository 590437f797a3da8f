/*
 * Shows a title, a metric picker and an interactive chart, and keeps the two metrics the user has
 * chosen in its state. A choice in the picker goes through `choose`, which tells the owner and
 * then stores the entry, so that the next render hands new indices to picker and chart. In the
 * other direction the chart reports the time it snaps to, and `showValues` writes the values at
 * that time into the picker through a ref, without a change of state.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { KinetraMetricPicker } from "../Picker/KinetraMetricPicker";
import type { MetricPickerEntry, PickerValues } from "../Picker/MetricPickerEntry";
import { placeBesidePicker } from "../Picker/placeBesidePicker";
import { KinetraDiscreteChart } from "./KinetraDiscreteChart";
import type { KinetraDiscreteChartProps } from "./KinetraDiscreteChartProps";

type Side = "left" | "right";

export type KinetraLargeDiscreteChartProps = Pick<
  KinetraDiscreteChartProps,
  | "metric"
  | "metricVisuals"
  | "primaryMetricIndex"
  | "secondaryMetricIndex"
  | "timeUnitLength"
  | "timeUnitsPerPage"
  | "getNiceRange"
> & {
  /** One for each metric of the chart. */
  availableMetrics: MetricPickerEntry[];
  /** Must have the label of one of `availableMetrics`. */
  primaryMetric?: MetricPickerEntry;
  secondaryMetric?: MetricPickerEntry;
  title: string;
  subtitle: string;
  onMetricChanged(index: number, side: Side): void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

type ChosenMetrics = { left?: MetricPickerEntry; right?: MetricPickerEntry };

const NO_VALUE = "--";

/** The chart in full screen, where the user can choose its metrics. */
export class KinetraLargeDiscreteChart extends PureComponent<KinetraLargeDiscreteChartProps, ChosenMetrics> {
  /**
   * Read from the props once, when the instance is made. Later changes of `primaryMetric` or
   * `secondaryMetric` don't reach the state; only `choose` changes it.
   */
  override state: ChosenMetrics = { left: this.props.primaryMetric, right: this.props.secondaryMetric };

  private readonly picker = createRef<KinetraMetricPicker>();

  /**
   * Compares labels, not objects, so an equal entry built anew is still found. Of two entries with
   * the same label the first wins. A missing or unknown metric gives null instead of -1.
   */
  private findIndex(metric?: MetricPickerEntry) {
    const index = this.props.availableMetrics.findIndex(({ label }) => label === metric?.label);
    return index < 0 ? null : index;
  }

  private choose(metric: MetricPickerEntry, side: Side) {
    const index = this.findIndex(metric);
    if (index === null) return;
    this.props.onMetricChanged(index, side);
    this.setState({ ...this.state, [side]: metric });
  }

  private getValues(x: number | undefined, metric?: number | null, entry?: MetricPickerEntry): PickerValues {
    const { dataProvider, yValueFormatter } = this.props.metric;
    // Gathers the series of this metric from all sections. A null metric looks up index -1, which
    // finds nothing, so the list stays empty and the value becomes "--".
    const points = dataProvider().data.flatMap(({ dataPoints }) => dataPoints[metric ?? -1] ?? []);
    const y = points.find((point) => point.x === x)?.y;
    // A y of 0 is a real value and gets formatted; a gap, or a time without a point, gives the
    // dashes. Without a formatter the text is empty.
    const value = y === undefined ? NO_VALUE : (yValueFormatter?.(y, metric ?? 0, false) ?? "");
    return { value, unit: entry?.unit ?? "", label: entry?.label ?? "" };
  }

  private showValues = (x: number | undefined, hasBeenDragged: boolean) => {
    if (!hasBeenDragged) return;
    // The indices come from the props but units and labels from the state, so the owner has to
    // pass back the index it got from `onMetricChanged` for value and unit to belong together.
    const { primaryMetricIndex, secondaryMetricIndex } = this.props;
    const { left, right } = this.state;
    this.picker.current?.setValues({
      primaryValues: this.getValues(x, primaryMetricIndex, left),
      secondaryValues: this.getValues(x, secondaryMetricIndex, right),
    });
  };

  override render() {
    this.componentWillRender();
    const { metric, metricVisuals, timeUnitLength, timeUnitsPerPage, getNiceRange } = this.props;
    const { availableMetrics, title, subtitle, testID, style } = this.props;
    const { left, right } = this.state;
    const aside = placeBesidePicker();
    // With nothing chosen the chart gets null, while the primary side of the picker falls back to
    // entry 0.
    const primary = this.findIndex(left);
    const secondary = this.findIndex(right);
    return (
      <View testID={testID} style={[styles.screen, style]}>
        <KinetraLabel style={styles.title}>{title}</KinetraLabel>
        <KinetraLabel look="note" style={styles.subtitle}>
          {subtitle}
        </KinetraLabel>
        <KinetraMetricPicker
          ref={this.picker}
          availableMetrics={availableMetrics}
          numberOfMetrics={2}
          primaryMetricIndex={primary ?? 0}
          secondaryMetricIndex={secondary}
          onLeftMetricChanged={(entry) => this.choose(entry, "left")}
          onRightMetricChanged={(entry) => this.choose(entry, "right")}
          style={[styles.picker, aside.picker]}
        />
        <KinetraDiscreteChart
          {...{ metric, metricVisuals, timeUnitLength, timeUnitsPerPage, getNiceRange }}
          primaryMetricIndex={primary}
          secondaryMetricIndex={secondary}
          isInteractive
          animateYScale
          showAxes
          colorTheme="dark"
          onSnapToX={this.showValues}
          label={[title, left?.label, right?.label].filter(Boolean).join(", ")}
          style={[styles.chart, aside.graph]}
        />
      </View>
    );
  }
}

const fonts = KinetraFonts.getDefault();

const styles = StyleSheet.create({
  screen: { flex: 1 },
  title: {
    marginTop: 20,
    fontFamily: fonts.medium,
    fontSize: 16,
    color: Theme.colors.dark.text,
    textAlign: "center",
  },
  subtitle: { color: Theme.colors.graphs.axisText, textAlign: "center" },
  picker: { marginTop: 24 },
  chart: { flex: 1 },
});
