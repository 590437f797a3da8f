import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { type StyleProp, View, type ViewStyle } from "react-native";
import type { MetricPickerEntry } from "../Picker/MetricPickerEntry";
import { KinetraDiscreteChart } from "./KinetraDiscreteChart";
import type { KinetraDiscreteChartProps } from "./KinetraDiscreteChartProps";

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
  /** By metric of the chart. */
  availableMetrics: MetricPickerEntry[];
  /** Found among the available ones by their labels. */
  primaryMetric?: MetricPickerEntry;
  secondaryMetric?: MetricPickerEntry;
  title: string;
  subtitle: string;
  onMetricChanged(index: number, side: "left" | "right"): void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** The period chart on a whole screen, with a choice of its metrics. */
export class KinetraLargeDiscreteChart extends PureComponent<KinetraLargeDiscreteChartProps> {
  override render() {
    const { title, subtitle, testID, style, ...chart } = this.props;
    return (
      <View testID={testID} style={style}>
        <KinetraLabel>{title}</KinetraLabel>
        <KinetraLabel>{subtitle}</KinetraLabel>
        <KinetraDiscreteChart {...chart} colorTheme="dark" label={title} style={{ flex: 1 }} />
      </View>
    );
  }
}
