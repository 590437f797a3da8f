/*
 * Draws a pressable graph for each entry of graphMetrics and, below them, a bar chart for each
 * entry of barChartMetrics. A press hands the whole graph object to onGraphPress, so what happens
 * next is up to the owner of the view. The bar charts get no press handler.
 */
import type { StringTable } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraSmallGraph } from "@ui/Controls/Charts/ActivityGraphs/KinetraSmallGraph";
import { KinetraSmallBarChart } from "@ui/Controls/Charts/Bars/KinetraSmallBarChart";
import { TouchableOpacity, View } from "react-native";
import type { StatsProps } from "../PageViewProps";

type StatsViewProps = StatsProps & { strings: StringTable };

/** All graphs of an activity, and the time in each heart-rate zone. */
export class StatsView extends PureComponent<StatsViewProps> {
  override render() {
    this.componentWillRender();
    // Graphs are keyed by the type of their primary metric and bar charts by their label, so
    // neither list may hold the same one twice.
    const { graphMetrics, barChartMetrics, onGraphPress } = this.props;
    const { autoPauseSegments, strings } = this.props;
    return (
      <View>
        {graphMetrics.map((graph, index) => (
          <TouchableOpacity
            key={graph.primaryMetric.type}
            role="button"
            aria-label={`${graph.primaryMetric.label} ${graph.primaryMetric.value} ${graph.primaryMetric.unit}`}
            testID={`Stats Graph ${index}`}
            onPress={() => onGraphPress(graph)}
          >
            <KinetraSmallGraph {...graph} autoPauseSegments={autoPauseSegments} strings={strings} />
          </TouchableOpacity>
        ))}
        {barChartMetrics.map((metric) => (
          <KinetraSmallBarChart key={metric.label} metric={metric} />
        ))}
      </View>
    );
  }
}
