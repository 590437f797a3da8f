import { afterValue, type BarChartMetric } from "@framework";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraBar } from "@ui/Controls/Metrics/KinetraBar";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useAfterInteractions } from "../Drawing/useAfterInteractions";

export type KinetraBarChartProps = {
  chartMetric?: Pick<BarChartMetric, "data" | "unit">;
  style?: StyleProp<ViewStyle>;
};

/** Horizontal bars for shares in percent. */
export function KinetraBarChart({ chartMetric, style }: KinetraBarChartProps) {
  const isReady = useAfterInteractions();
  const rows = (isReady && chartMetric?.data) || [];
  const texts = rows.map(({ value }) => `${value}${afterValue(chartMetric?.unit ?? "")}`);
  return (
    <View style={[styles.chart, style]}>
      <View aria-hidden style={styles.labels}>
        {rows.map(({ label }) => (
          <View key={label} style={styles.row}>
            <KinetraLabel style={styles.label}>{label}</KinetraLabel>
          </View>
        ))}
      </View>
      <View style={styles.bars}>
        {rows.map(({ label, value, color }, index) => (
          <View key={label} role="img" aria-label={`${label}: ${texts[index]}`} style={styles.row}>
            <KinetraBar percentage={value} color={color} />
          </View>
        ))}
      </View>
      <View aria-hidden style={styles.values}>
        {rows.map(({ label }, index) => (
          <View key={label} style={styles.row}>
            <KinetraLabel style={styles.value}>{texts[index]}</KinetraLabel>
          </View>
        ))}
      </View>
    </View>
  );
}

const fonts = KinetraFonts.getDefault();

const styles = StyleSheet.create({
  chart: { flexDirection: "row" },
  labels: { marginLeft: 16, marginRight: 8 },
  bars: { flex: 1 },
  values: { width: 112 },
  row: { height: 24, justifyContent: "center" },
  label: { fontFamily: fonts.book, fontSize: 10, color: Theme.colors.graphs.axisText },
  value: { fontFamily: fonts.bold, fontSize: 14, color: Theme.colors.common.text, textAlign: "center" },
});
