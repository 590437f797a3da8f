/*
 * Shows the golf figures as one scrolling column: the shot pattern, if there is one, and then the
 * known summary tables in a fixed order.
 */
import type { StringTable } from "@framework";
import { Presented } from "@ui/Binding/Presented";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraTable } from "@ui/Controls/Tables/KinetraTable";
import { ScrollView, StyleSheet, View } from "react-native";
import type { GolfProps } from "../PageViewProps";

/**
 * The order here is the order on screen. `as const` keeps the titles as literal keys, so that
 * `strings[title]` is checked against the string table.
 */
const tables = [
  { type: "avg-tee-distances", title: "metric_avg_tee_distance", testID: undefined },
  { type: "putts-per-round", title: "metric_round_putts", testID: "Round Putts Table" },
] as const;

type GolfStatsProps = Pick<GolfProps, "shotPattern" | "summaryTableMetrics"> & { strings: StringTable };

export const GolfStats = ({ strings, shotPattern, summaryTableMetrics = [] }: GolfStatsProps) => (
  <ScrollView>
    {shotPattern && (
      <Presented presenter={shotPattern.presenter} presentedComponent={shotPattern.presentedViewClass} />
    )}
    {tables.map(({ type, title, testID }) => {
      // Tables without data are left out together with their title: if only "putts-per-round" is
      // present, one table is drawn. Of several entries with the same type, the first is used.
      const table = summaryTableMetrics.find((one) => one.type === type);
      return (
        table && (
          <View key={type} testID={testID}>
            <KinetraLabel look="strong" style={styles.title}>
              {strings[title].toUpperCase()}
            </KinetraLabel>
            <KinetraTable tableMetric={table} />
          </View>
        )
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  title: { marginTop: 32, marginBottom: 8, textAlign: "center" },
});
