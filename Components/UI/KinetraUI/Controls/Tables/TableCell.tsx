/*
 * Draws one cell of a row below its column title. The type of the data picks the form, and
 * selection matters for plain values alone: they may get a bar, in the colour from getBarColor,
 * below the value or in its place.
 */
import type { SplitCell, SplitHeader } from "@framework";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraRunThumbnail } from "@ui/Controls/Maps/KinetraRunThumbnail";
import { KinetraBar } from "@ui/Controls/Metrics/KinetraBar";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { getBarColor } from "./getBarColor";
import { tableStyles } from "./tableStyles";

export type TableCellProps = {
  cell: SplitCell;
  /**
   * The first cell of the same row, needed because "progress" bars take their colour from it.
   */
  badge: SplitCell;
  header?: Pick<SplitHeader, "color_type">;
  isSelected: boolean;
  hidesSelectedValues: boolean;
  style: ViewStyle;
};

/** Shows a value, a value with a description, or a drawing of the route. */
export function TableCell({ cell, badge, header, isSelected, hidesSelectedValues, style }: TableCellProps) {
  const { data, percentage } = cell;
  // Worked out before the forms part, as the drawing of a route uses it for its stroke too.
  const color = getBarColor(header?.color_type, cell, badge);
  const valueStyle = [tableStyles.value, isSelected && tableStyles.selected];
  if (data.type === "value_with_description")
    return (
      <View style={style}>
        <KinetraLabel style={[tableStyles.value, styles.left]}>{data.formatted}</KinetraLabel>
        <KinetraLabel style={[tableStyles.title, styles.left]}>{data.description}</KinetraLabel>
      </View>
    );
  if (data.type === "position-array")
    return (
      <View style={style}>
        <KinetraRunThumbnail
          width={16}
          height={40}
          strokeWidth={2}
          strokeColor={color}
          pathData={data.positions}
        />
      </View>
    );
  // Without a header, or with the colour type "none", a selected cell keeps its value and gets no
  // bar.
  const hasBar = isSelected && header && header.color_type !== "none";
  // Where values stay visible, a cell without a bar keeps an empty space as high as the bar and
  // its margin of 4, so the value does not jump when the column is selected.
  return (
    <View style={style}>
      {!(hasBar && hidesSelectedValues) && <KinetraLabel style={valueStyle}>{data.formatted}</KinetraLabel>}
      {hasBar ? (
        <KinetraBar percentage={percentage} color={color} style={!hidesSelectedValues && styles.bar} />
      ) : (
        !hidesSelectedValues && <View style={styles.room} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  left: { textAlign: "left" },
  bar: { marginTop: 4 },
  room: { height: Theme.kinetraBarHeight + 4 },
});
