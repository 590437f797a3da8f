import { PureComponent } from "@ui/Binding/PureComponent";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { getPlatform } from "#phone/platform";
import type { MetricPickerEntry, PickerValues } from "./MetricPickerEntry";
import { PickerColumn } from "./PickerColumn";
import { PickerRings } from "./PickerRings";
import { findRow, PICKER_HEIGHT } from "./rowPlaces";

export type KinetraMetricPickerProps<Entry extends MetricPickerEntry> = {
  availableMetrics: Entry[];
  /** With 1, only the left column is shown. */
  numberOfMetrics: number;
  /** Used only at the start. Later the user moves the columns. */
  primaryMetricIndex: number;
  secondaryMetricIndex?: number | null;
  onLeftMetricChanged(metric: Entry): void;
  onRightMetricChanged(metric: Entry): void;
  style?: StyleProp<ViewStyle>;
};

type LiveValues = { primaryValues?: PickerValues | null; secondaryValues?: PickerValues | null };

/** Index of the chosen row in each column; -1 if there is none. */
type PickerState = LiveValues & { left: number; right: number };

const SECONDARY_RING = "#999999";

const leftRings: Partial<Record<string, string>> = {
  normal: "#bdd731",
  markers: "#bdd731",
  secondaryMarkers: "#bdd731",
  heat: "#ff1400",
  secondary: SECONDARY_RING,
};

/** Two columns to scroll. The rows in the middle are the metrics that a graph shows. */
export class KinetraMetricPicker<Entry extends MetricPickerEntry = MetricPickerEntry> extends PureComponent<
  KinetraMetricPickerProps<Entry>,
  PickerState
> {
  override state: PickerState = {
    left: this.props.primaryMetricIndex,
    right: this.props.secondaryMetricIndex ?? -1,
  };

  /** On iOS a column chooses nothing until the user has touched it. */
  private canChoose = getPlatform() === "android";

  /** Shows other texts for the chosen metrics, such as the values that the user points at. */
  setValues(values: LiveValues) {
    this.setState(values);
  }

  private allowChoice = () => {
    this.canChoose = true;
  };

  private choose(side: "left" | "right", offset: number) {
    const { availableMetrics, onLeftMetricChanged, onRightMetricChanged } = this.props;
    const row = findRow(offset, availableMetrics.length);
    if (!this.canChoose || row === this.state[side] || !availableMetrics[row]) return;
    this.setState({ ...this.state, [side]: row, primaryValues: null, secondaryValues: null });
    const tell = side === "left" ? onLeftMetricChanged : onRightMetricChanged;
    tell(availableMetrics[row]);
  }

  override render() {
    this.componentWillRender();
    const { availableMetrics, numberOfMetrics, style } = this.props;
    const { left, right, primaryValues, secondaryValues } = this.state;
    const hasBoth = numberOfMetrics > 1;
    return (
      <View style={[styles.picker, style]}>
        <PickerColumn
          entries={availableMetrics}
          chosen={left}
          live={primaryValues}
          onTouched={this.allowChoice}
          onScrolled={(offset) => this.choose("left", offset)}
        />
        {hasBoth && (
          <PickerColumn
            entries={availableMetrics}
            chosen={right}
            live={secondaryValues}
            isMirrored
            onTouched={this.allowChoice}
            onScrolled={(offset) => this.choose("right", offset)}
          />
        )}
        <PickerRings
          left={leftRings[availableMetrics[left]?.colorType ?? ""]}
          right={hasBoth ? SECONDARY_RING : undefined}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ picker: { flexDirection: "row", height: PICKER_HEIGHT } });
