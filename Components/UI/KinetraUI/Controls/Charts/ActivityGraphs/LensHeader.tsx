/*
 * Shows one figure for each metric, first an average and later the value under the lens. The owner
 * calls `setValues` through a ref, which renders this header alone. The metrics, averages and
 * values are parallel lists, matched by index.
 */
import type { GraphMetric } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraMetric } from "@ui/Controls/Metrics/KinetraMetric";
import { StyleSheet, View } from "react-native";
import type { PickerValues } from "../Picker/MetricPickerEntry";

type LensHeaderProps = {
  metrics: (GraphMetric | null | undefined)[];
  /** Shown until the user has pointed at a value. */
  averages: (string | undefined)[];
};
/**
 * While `values` is undefined the averages are shown. Single entries may be undefined too, for a
 * metric without a value at that point.
 */
type State = { values?: (PickerValues | undefined)[] };

/** A component of its own, so that the graph need not be drawn again for each new value. */
export class LensHeader extends PureComponent<LensHeaderProps, State> {
  override state: State = {};

  /**
   * Replaces the whole list, so each call has to bring the entries for all metrics in their order.
   */
  setValues(values: State["values"]) {
    this.setState({ values });
  }

  override render() {
    const { metrics, averages } = this.props;
    const { values } = this.state;
    return (
      <View style={styles.header}>
        {metrics.map((metric, index) => {
          // Skipped inside `map`, not filtered out before, so that the later metrics keep their
          // index into the other two lists.
          if (!metric) return null;
          const average = averages[index];
          // Once there are values, a missing entry gives an empty text and not the average again.
          // With values of [undefined, b], the first figure is blank and the second shows b.
          const shown = values ? values[index] : average && { value: average, unit: metric.unit };
          return (
            <KinetraMetric
              key={metric.type}
              layout="compactVertical"
              colorTheme="dark"
              icon={metric.iconLight}
              value={shown ? shown.value : ""}
              unit={shown ? shown.unit : ""}
              style={styles.metric}
            />
          );
        })}
      </View>
    );
  }
}

/**
 * The fixed height keeps what lies below in place when the figures become blank.
 */
const styles = StyleSheet.create({
  header: { height: 64, flexDirection: "row", justifyContent: "space-evenly", alignItems: "center" },
  metric: { paddingVertical: 0 },
});
