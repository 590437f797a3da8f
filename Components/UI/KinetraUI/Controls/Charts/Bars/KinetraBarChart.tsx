/*
 * Draws labels, bars and values as three columns next to each other. The same `rows` feed all
 * three, and equal row heights keep the parts of an entry on one line. Nothing but the empty
 * columns is drawn until `useAfterInteractions` reports that it is ready and there is data.
 */
import { afterValue, type BarChartMetric } from "@framework";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraBar } from "@ui/Controls/Metrics/KinetraBar";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { figureWidth } from "../ActivityGraphs/figureWidth";
import { useAfterInteractions } from "../Drawing/useAfterInteractions";

export type KinetraBarChartProps = {
  chartMetric?: Pick<BarChartMetric, "data" | "unit">;
  style?: StyleProp<ViewStyle>;
};

/** Horizontal bars for shares in percent. */
export function KinetraBarChart({ chartMetric, style }: KinetraBarChartProps) {
  const isReady = useAfterInteractions();
  // An empty list stands for both not ready and no data, so the code below needs no further
  // checks.
  const rows = (isReady && chartMetric?.data) || [];
  // The columns are laid out independently, so a shared height is what keeps them aligned. It
  // grows with the text: a scale of 1.5 gives 36.
  const rowStyle = [styles.row, { height: 24 * Theme.textScale() }];
  // Built once for two uses, the visible value and the spoken label of the bar, so that these
  // cannot differ. The index is that of `rows`.
  const texts = rows.map(({ value }) => `${value}${afterValue(chartMetric?.unit ?? "")}`);
  // Screen readers get each entry once, from the bar, whose label joins name and value. The two
  // text columns are hidden from them, or the same words would be read again. The labels also
  // serve as keys and must be unique within the data.
  return (
    <View style={[styles.chart, style]}>
      <View aria-hidden style={styles.labels}>
        {rows.map(({ label }) => (
          <View key={label} style={rowStyle}>
            <KinetraLabel style={styles.label}>{label}</KinetraLabel>
          </View>
        ))}
      </View>
      <View style={styles.bars}>
        {rows.map(({ label, value, color }, index) => (
          <View key={label} role="img" aria-label={`${label}: ${texts[index]}`} style={rowStyle}>
            <KinetraBar percentage={value} color={color} />
          </View>
        ))}
      </View>
      <View aria-hidden style={{ width: figureWidth() }}>
        {rows.map(({ label }, index) => (
          <View key={label} style={rowStyle}>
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
  row: { justifyContent: "center" },
  label: { fontFamily: fonts.book, fontSize: 10, color: Theme.colors.graphs.axisText },
  value: { fontFamily: fonts.bold, fontSize: 14, color: Theme.colors.common.text, textAlign: "center" },
});
