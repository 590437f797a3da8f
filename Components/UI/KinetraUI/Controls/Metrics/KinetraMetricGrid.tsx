import { PureComponent } from "@ui/Binding/PureComponent";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { KinetraMetric, type KinetraMetricProps } from "./KinetraMetric";

export type MetricGridEntry = Pick<
  KinetraMetricProps,
  "icon" | "value" | "unit" | "label" | "tag" | "tagColor" | "achieved"
> & { clickable?: boolean };

export type KinetraMetricGridProps = {
  metrics?: MetricGridEntry[];
  /** Told of clickable entries only. */
  onMetricClicked?(index: number): void;
  style?: StyleProp<ViewStyle>;
};

/** Summary values in as many columns as fit. */
export class KinetraMetricGrid extends PureComponent<KinetraMetricGridProps> {
  override render() {
    const { metrics = [], style } = this.props;
    return (
      <View style={[styles.grid, style]}>
        {metrics.map(({ clickable, ...metric }) => (
          <KinetraMetric key={metric.label} layout="detailed" {...metric} />
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({ grid: { flexDirection: "row", flexWrap: "wrap" } });
