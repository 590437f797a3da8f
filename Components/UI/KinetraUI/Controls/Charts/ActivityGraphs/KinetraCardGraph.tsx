/*
 * Draws a light graph of one metric with its maximum and average. The fixed settings come after
 * the spread props and so win over them, and the caller's `style` goes to the outer view instead
 * of the graph.
 */
import { StyleSheet, View } from "react-native";
import type { KinetraGraphProps } from "../Graph/GraphProps";
import { KinetraGraph } from "../Graph/KinetraGraph";
import type { WithPrimaryMetric } from "./WithPrimaryMetric";

export type KinetraCardGraphProps = WithPrimaryMetric &
  Pick<KinetraGraphProps, "strings" | "style" | "children" | "safeArea">;

/** For cards of activities without a map. */
export const KinetraCardGraph = ({ style, ...graph }: KinetraCardGraphProps) => (
  <View style={style}>
    <KinetraGraph
      {...graph}
      colorTheme="light"
      showMax
      showAverage
      primaryPlotLineWidth={4}
      primaryPlotGradient={graph.primaryMetric.colorType}
      style={styles.graph}
    />
  </View>
);

/**
 * Lets the graph fill the height that the caller's `style` gives to the outer view.
 */
const styles = StyleSheet.create({ graph: { flex: 1 } });
