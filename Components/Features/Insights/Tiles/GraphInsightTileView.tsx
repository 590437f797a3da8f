/*
 * Draws the graph tile from top to bottom: period labels, a pattern or chart, then the icon and
 * texts. Each part decides from the props what to do if its data is missing, so render can simply
 * put them in order.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraTeeShotsGraph } from "@ui/Controls/Charts/TeeShots/KinetraTeeShotsGraph";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { StyleSheet, View } from "react-native";
import { InsightSmallChart } from "../Charts/InsightSmallChart";
import type { GraphInsightTileProps } from "./GraphInsightTilePresenter";
import { InsightTileFrame, InsightTileInfoView } from "./InsightTileFrame";

export class GraphInsightTileView extends PureComponent<GraphInsightTileProps> {
  private renderPeriods() {
    const { previousPeriod, currentPeriod } = this.props;
    // One label is enough to draw the row. With neither, a fixed gap keeps the space above the
    // chart.
    if (!previousPeriod && !currentPeriod) return <View style={styles.gap} />;
    return (
      <View style={styles.periods}>
        <KinetraLabel look="note" style={styles.previous}>
          {previousPeriod}
        </KinetraLabel>
        <KinetraLabel look="note" style={styles.current}>
          {currentPeriod}
        </KinetraLabel>
      </View>
    );
  }

  private renderChart() {
    const { chart, pattern, metricValue, showPreviousPeriod, h1 } = this.props;
    // A pattern wins even if the chart has a metric.
    if (pattern) return <KinetraTeeShotsGraph {...pattern} style={styles.pattern} />;
    if (!chart.metric) return null;
    // The fallback object leaves value and unit undefined instead of throwing when there is no
    // metric value. In the element below, both come after the spread chart and so replace fields
    // of the same name.
    const { value, unit } = metricValue ?? {};
    return (
      <InsightSmallChart
        {...chart}
        {...{ value, unit, showPreviousPeriod }}
        label={h1}
        style={styles.chart}
      />
    );
  }

  override render() {
    const { metricIcon, h1, h2, h3 } = this.props;
    this.componentWillRender();
    return (
      <InsightTileFrame>
        {this.renderPeriods()}
        {this.renderChart()}
        <InsightTileInfoView {...{ metricIcon, h1, h2, h3 }} />
      </InsightTileFrame>
    );
  }
}

/**
 * Both labels may shrink, so two long ones share the row instead of pushing each other out.
 */
const styles = StyleSheet.create({
  gap: { height: 16 },
  periods: {
    minHeight: 50,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 16,
    paddingHorizontal: 16,
  },
  previous: { flexShrink: 1 },
  current: { flexShrink: 1, color: "#068350", textAlign: "right" },
  chart: { marginBottom: 4 },
  pattern: { height: 164, marginBottom: 16 },
});
