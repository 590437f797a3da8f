import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { type StyleProp, View, type ViewStyle } from "react-native";
import type { MetricPickerEntry, PickerValues } from "./MetricPickerEntry";

export type KinetraMetricPickerProps<Entry extends MetricPickerEntry> = {
  availableMetrics: Entry[];
  /** 2 shows a column on either side, 1 the left one only. */
  numberOfMetrics: number;
  /** Where the columns stand at the start; they are moved by the user alone. */
  primaryMetricIndex: number;
  secondaryMetricIndex?: number | null;
  onLeftMetricChanged(metric: Entry): void;
  onRightMetricChanged(metric: Entry): void;
  style?: StyleProp<ViewStyle>;
};

type LiveValues = { primaryValues?: PickerValues | null; secondaryValues?: PickerValues | null };

/** Chooses by scrolling which metrics a graph shows. */
export class KinetraMetricPicker<Entry extends MetricPickerEntry = MetricPickerEntry> extends PureComponent<
  KinetraMetricPickerProps<Entry>,
  LiveValues
> {
  override state: LiveValues = {};

  /** Texts for the chosen metrics, such as the values under a finger. */
  setValues(values: LiveValues) {
    this.setState(values);
  }

  override render() {
    const { availableMetrics, primaryMetricIndex, style } = this.props;
    const { value, unit } = this.state.primaryValues ?? availableMetrics[primaryMetricIndex] ?? {};
    return (
      <View style={style}>
        <KinetraLabel>{`${value} ${unit}`}</KinetraLabel>
      </View>
    );
  }
}
