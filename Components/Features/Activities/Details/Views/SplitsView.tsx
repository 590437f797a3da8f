import type { TableMetric } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraTable } from "@ui/Controls/Tables/KinetraTable";
import { KinetraToggleButton, type ToggleSegment } from "@ui/Controls/Toggles/KinetraToggleButton";
import { StyleSheet, View } from "react-native";
import type { SplitsProps } from "../PageViewProps";
import { detailsPictures } from "../Pictures/detailsPictures";

const segments: Record<TableMetric["type"], ToggleSegment> = {
  splits: { icon: detailsPictures.ic_splits, "aria-label": "Splits" },
  laps: { icon: detailsPictures.ic_laps, "aria-label": "Laps" },
  runs: { icon: detailsPictures.ic_laps, "aria-label": "Runs" },
  intervals: { icon: detailsPictures.ic_intervals, "aria-label": "Intervals" },
};

/** A table of splits, with a choice if there are several. */
export class SplitsView extends PureComponent<SplitsProps> {
  override render() {
    this.componentWillRender();
    const { tableMetrics, selectedTable, onTableSelected, ...table } = this.props;
    const shown = tableMetrics[selectedTable] ?? tableMetrics[0];
    if (!shown) return <View />;
    return (
      <View>
        {tableMetrics.length > 1 && (
          <KinetraToggleButton
            buttons={tableMetrics.map(({ type }) => segments[type])}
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
