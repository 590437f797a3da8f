/*
 * Draws a light row with a line above it: the names of the series over a low graph at the left,
 * and the icon, value and unit of the primary metric at the right. The metrics go to the labels
 * and, through the spread props, to the graph. Settings written after the spread are fixed for
 * this size of graph and cannot be overridden by a caller.
 */
import { KinetraMetric } from "@ui/Controls/Metrics/KinetraMetric";
import { StyleSheet, View } from "react-native";
import type { KinetraGraphProps } from "../Graph/GraphProps";
import { KinetraGraph } from "../Graph/KinetraGraph";
import { figureWidth } from "./figureWidth";
import { MetricLabels } from "./MetricLabels";
import type { WithPrimaryMetric } from "./WithPrimaryMetric";

export type KinetraSmallGraphProps = WithPrimaryMetric &
  Pick<KinetraGraphProps, "strings" | "style" | "children" | "secondaryMetric" | "autoPauseSegments">;

/** For the list of an activity's graphs, with the main value above. */
export const KinetraSmallGraph = ({ style, ...graph }: KinetraSmallGraphProps) => {
  const { primaryMetric, secondaryMetric } = graph;
  // The right column has the width of `figureWidth`, whatever its value, so rows of equal width
  // give their graphs equal width too. It is 112 up to a text scale of 1.4, as 80 * 1.4 = 112, and
  // grows beyond that: a scale of 2 gives 160.
  return (
    <View style={[styles.row, style]}>
      <View style={styles.left}>
        <View style={styles.labels}>
          <MetricLabels theme="light" primaryMetric={primaryMetric} secondaryMetric={secondaryMetric} />
        </View>
        <KinetraGraph
          {...graph}
          colorTheme="light"
          purpose="summary"
          showMax
          showAverage
          showMarkers="simple"
          showAutoPauses="top"
          pauseIconSpacing={10}
          primaryPlotLineWidth={2}
          primaryPlotGradient={primaryMetric.colorType}
          secondaryPlotLineWidth={1}
          style={styles.graph}
        />
      </View>
      <KinetraMetric
        layout="simplified"
        icon={primaryMetric.icon}
        value={primaryMetric.value}
        unit={primaryMetric.unit}
        style={[styles.value, { width: figureWidth() }]}
      />
    </View>
  );
};

/**
 * The graph has a fixed height, and with its margins takes 78 + 8 + 8 = 94 below the labels.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", borderTopWidth: 1, borderColor: "#f1f1f1" },
  left: { flex: 1 },
  labels: { marginTop: 16, marginLeft: 16 },
  graph: { height: 78, marginVertical: 8 },
  value: { justifyContent: "center" },
});
