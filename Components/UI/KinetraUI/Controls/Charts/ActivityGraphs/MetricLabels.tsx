/*
 * Renders the label of the primary metric in a strong colour and that of the secondary one in a
 * quieter colour. It returns a fragment, so the parent decides on alignment and margins.
 */
import type { GraphMetric } from "@framework";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";

/**
 * A missing metric leaves out its label, and without both metrics nothing is rendered.
 */
type MetricLabelsProps = {
  primaryMetric?: GraphMetric;
  secondaryMetric?: GraphMetric | null;
  /** Theme of the page behind the labels. */
  theme: "light" | "dark";
};

/** The names of the series, one on each line. */
export const MetricLabels = ({ primaryMetric, secondaryMetric, theme }: MetricLabelsProps) => (
  <>
    {primaryMetric && (
      <KinetraLabel look="title" style={[styles.primary, themes[theme].strong]}>
        {primaryMetric.label}
      </KinetraLabel>
    )}
    {secondaryMetric && (
      <KinetraLabel look="caption" style={[styles.secondary, themes[theme].quiet]}>
        {secondaryMetric.label}
      </KinetraLabel>
    )}
  </>
);

/**
 * Both themes must define `strong` and `quiet`, since the labels read these names from whichever
 * theme is chosen.
 */
const light = StyleSheet.create({
  strong: { color: "#000000" },
  quiet: { color: Theme.colors.common.quietText },
});
const dark = StyleSheet.create({
  strong: { color: Theme.colors.dark.text },
  quiet: { color: Theme.colors.graphs.axisText },
});
/**
 * The keys are the values of the `theme` prop, so the colours are found by a plain lookup.
 */
const themes = { light, dark };

const styles = StyleSheet.create({
  primary: { lineHeight: 20 },
  secondary: { lineHeight: 16 },
});
