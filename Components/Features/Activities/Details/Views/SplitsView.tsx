/*
 * Shows one of several split tables, with toggle buttons to switch when there is more than one.
 * The choice is not kept here: a press goes to `onTableSelected`, and the new index comes back as
 * `selectedTable`.
 */
import type { Picture, TableMetric } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { spoken } from "@ui/Controls/spoken";
import { KinetraTable } from "@ui/Controls/Tables/KinetraTable";
import { KinetraToggleButton } from "@ui/Controls/Toggles/KinetraToggleButton";
import { StyleSheet, View } from "react-native";
import type { SplitsProps } from "../PageViewProps";
import { detailsPictures } from "../Pictures/detailsPictures";

/**
 * The Record type demands an icon for each table type. Laps and runs share one.
 */
const icons: Record<TableMetric["type"], Picture> = {
  splits: detailsPictures.ic_splits,
  laps: detailsPictures.ic_laps,
  runs: detailsPictures.ic_laps,
  intervals: detailsPictures.ic_intervals,
};

/** A table of splits, with a choice if there are several. */
export class SplitsView extends PureComponent<SplitsProps> {
  override render() {
    this.componentWillRender();
    const { tableMetrics, selectedTable, onTableSelected, ...table } = this.props;
    // An index past the end falls back to the first table: index 2 with one table shows table 0.
    // With no tables an empty view is drawn. The key below is the table type, so switching type
    // mounts a new table instead of reusing the old one's state.
    const shown = tableMetrics[selectedTable] ?? tableMetrics[0];
    if (!shown) return <View />;
    return (
      <View>
        {tableMetrics.length > 1 && (
          <KinetraToggleButton
            buttons={tableMetrics.map(({ type }) => ({ icon: icons[type], "aria-label": spoken[type] }))}
            initialState={selectedTable}
            toggleChanged={onTableSelected}
            style={styles.toggle}
          />
        )}
        <KinetraTable key={shown.type} tableMetric={shown} {...table} />
      </View>
    );
  }
}

const styles = StyleSheet.create({ toggle: { alignSelf: "center", marginVertical: 8 } });
