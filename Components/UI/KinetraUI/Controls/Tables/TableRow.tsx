/*
 * Draws one row: the first cell as a round badge, the others as table cells. The badge cell is
 * also handed to each TableCell for the colour of its bar. The whole row is one touch target if
 * onPress is given.
 */
import type { SplitCell } from "@framework";
import { KinetraCircularBackground } from "@ui/Controls/Containers/KinetraCircularBackground";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableOpacity, type ViewStyle } from "react-native";
import { getText } from "./getText";
import type { TableContent } from "./KinetraTable";
import { TableCell } from "./TableCell";
import { tableStyles } from "./tableStyles";

/**
 * Longer badge texts get a font size of 9 to fit the circle: "100" keeps its size, "1000" does
 * not.
 */
const LONGEST_NUMBER = 3;

function Badge({ cell }: { cell: SplitCell }) {
  // An icon takes the place of the text, on a ground coloured by the cell's own type and
  // percentage.
  if (cell.icon) {
    const backgroundColor = Theme.getTableMetricColor(cell.color_type, cell.percentage);
    return (
      <KinetraCircularBackground style={{ backgroundColor }}>
        <Image source={cell.icon} />
      </KinetraCircularBackground>
    );
  }
  const text = getText(cell) ?? "";
  return (
    <KinetraCircularBackground style={styles.badge}>
      <KinetraLabel look="note" style={[styles.number, text.length > LONGEST_NUMBER && styles.words]}>
        {text}
      </KinetraLabel>
    </KinetraCircularBackground>
  );
}

type TableRowProps = {
  /**
   * Needs at least one cell, because the badge is drawn from the first without a check.
   */
  cells: SplitCell[];
  headers: TableContent["headers"];
  selectedColumn: number;
  hidesSelectedValues: boolean;
  columnStyles: ViewStyle[];
  onPress?(): void;
  style?: ViewStyle;
};

/**
 * Without onPress the row is not a single accessible element, so screen readers can reach the
 * texts inside. The style from the owner comes last, which lets the first and last row be 56 high
 * instead of 48.
 */
export const TableRow = ({ cells, headers, selectedColumn, columnStyles, ...props }: TableRowProps) => (
  <TouchableOpacity
    accessible={!!props.onPress}
    disabled={!props.onPress}
    onPress={props.onPress}
    style={[tableStyles.line, styles.row, props.style]}
  >
    <Badge cell={cells[0]} />
    {cells.slice(1).map((cell, index) => (
      <TableCell
        // biome-ignore lint/suspicious/noArrayIndexKey: columns are known by their place
        key={index}
        cell={cell}
        badge={cells[0]}
        header={headers?.[index + 1]}
        isSelected={index + 1 === selectedColumn}
        hidesSelectedValues={props.hidesSelectedValues}
        style={columnStyles[index + 1]}
      />
    ))}
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: { height: 48 },
  badge: { borderWidth: 1, borderColor: Theme.colors.common.border },
  number: { color: Theme.colors.common.text },
  words: { fontSize: 9 },
});
