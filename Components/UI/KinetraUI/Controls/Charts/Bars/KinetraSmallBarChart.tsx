/*
 * Puts the label of a metric as a title above its bar chart, in a block with a line along the top.
 */
import type { BarChartMetric } from "@framework";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { KinetraBarChart } from "./KinetraBarChart";

export type KinetraSmallBarChartProps = {
  /**
   * While this is missing, the block is rendered without title and chart.
   */
  metric?: Pick<BarChartMetric, "data" | "unit" | "label">;
  style?: StyleProp<ViewStyle>;
};

export const KinetraSmallBarChart = ({ metric, style }: KinetraSmallBarChartProps) => (
  <View style={[styles.block, style]}>
    {metric && (
      <>
        <KinetraLabel style={styles.title}>{metric.label}</KinetraLabel>
        <KinetraBarChart chartMetric={metric} style={styles.chart} />
      </>
    )}
  </View>
);

/**
 * The minimum height keeps room of 184 for the block even when there is no metric, so that content
 * below moves less when one arrives.
 */
const styles = StyleSheet.create({
  block: { minHeight: 184, borderTopWidth: 1, borderColor: "#f1f1f1" },
  title: { margin: 16, marginBottom: 0, fontFamily: KinetraFonts.getDefault().medium, fontSize: 14 },
  chart: { flex: 1, marginTop: 24, marginBottom: 8 },
});
