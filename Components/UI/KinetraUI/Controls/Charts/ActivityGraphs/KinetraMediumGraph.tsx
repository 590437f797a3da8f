/*
 * Draws a dark graph with the names of its series above and the primary metric's value as a large
 * figure over the lower right corner. The remaining props are spread into the graph first, so the
 * fixed settings after them win. The caller's `style` goes to the outer view, which also serves as
 * the frame for the absolutely placed figure.
 */
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import type { KinetraGraphProps } from "../Graph/GraphProps";
import { KinetraGraph } from "../Graph/KinetraGraph";
import { figureWidth } from "./figureWidth";
import { MetricLabels } from "./MetricLabels";
import type { WithPrimaryMetric } from "./WithPrimaryMetric";

export type KinetraMediumGraphProps = WithPrimaryMetric &
  Pick<
    KinetraGraphProps,
    "strings" | "style" | "children" | "secondaryMetric" | "autoPauseSegments" | "safeArea"
  >;

/** For the top of an activity's page. */
export const KinetraMediumGraph = ({ style, ...graph }: KinetraMediumGraphProps) => {
  // Both metrics remain in `graph`, so the spread below still passes them on. They are taken out
  // here for the labels, the gradient and the figure.
  const { primaryMetric, secondaryMetric } = graph;
  // The figure is left out if the primary metric has no value. As it lies over the graph, this
  // does not change the size of the graph.
  return (
    <View style={style}>
      <View style={styles.header}>
        <MetricLabels theme="dark" primaryMetric={primaryMetric} secondaryMetric={secondaryMetric} />
      </View>
      <KinetraGraph
        {...graph}
        colorTheme="dark"
        showMin
        showMax
        showAverage
        showAutoPauses="bottom"
        primaryPlotLineWidth={4}
        primaryPlotGradient={primaryMetric.colorType}
        secondaryPlotLineWidth={2}
        style={styles.graph}
      />
      {primaryMetric.value ? (
        <KinetraQuantity
          isVertical
          value={primaryMetric.value}
          unit={primaryMetric.unit}
          style={[styles.headline, { width: figureWidth() }]}
          valueStyle={styles.value}
          unitStyle={styles.unit}
        />
      ) : null}
    </View>
  );
};

/**
 * `pointerEvents: "none"` lets touches on the figure reach the graph beneath it. The width of the
 * figure is missing here because it depends on the text scale and is computed at each render.
 */
const styles = StyleSheet.create({
  header: { marginTop: 16, alignItems: "center" },
  graph: { flex: 1 },
  headline: {
    position: "absolute",
    right: 0,
    bottom: 24,
    alignItems: "center",
    pointerEvents: "none",
  },
  value: { fontFamily: KinetraFonts.getDefault().bold, fontSize: 24, color: Theme.colors.dark.text },
  unit: { fontSize: 11, color: Theme.colors.graphs.axisText },
});
