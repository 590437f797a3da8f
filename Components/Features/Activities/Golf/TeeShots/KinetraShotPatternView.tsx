/*
 * Stacks the title, the average and a subtitle above the graph of tee shots, and hands the
 * remaining props on to the graph.
 */
import {
  KinetraTeeShotsGraph,
  type KinetraTeeShotsGraphProps,
} from "@ui/Controls/Charts/TeeShots/KinetraTeeShotsGraph";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { StyleSheet, View } from "react-native";

/**
 * `style` is left out because the panel sets the graph's size itself.
 */
export type KinetraShotPatternProps = Omit<KinetraTeeShotsGraphProps, "style"> & {
  title: string;
  /** Includes the unit. */
  average: string;
  subtitle: string;
};

export const KinetraShotPatternView = ({ title, average, subtitle, ...graph }: KinetraShotPatternProps) => (
  <View style={styles.panel}>
    <KinetraLabel look="title" style={styles.title}>
      {title}
    </KinetraLabel>
    <KinetraLabel look="title" style={styles.title}>
      {average}
    </KinetraLabel>
    <KinetraLabel look="caption" style={styles.subtitle}>
      {subtitle}
    </KinetraLabel>
    <KinetraTeeShotsGraph {...graph} style={styles.graph} />
  </View>
);

/**
 * The panel's height is fixed, and the graph fills what the labels leave. A larger font or another
 * label makes the graph smaller.
 */
const styles = StyleSheet.create({
  panel: { height: 320 },
  title: { marginTop: 5, textAlign: "center" },
  subtitle: { textAlign: "center" },
  graph: { flex: 1, width: "100%" },
});
