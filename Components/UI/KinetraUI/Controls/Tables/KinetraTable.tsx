/*
 * Lays out a table from header, rows and footer, and owns the number of the selected column. The
 * column styles are worked out once per render and passed to all three parts, which keeps their
 * columns in line. A press on a title comes back through select, which updates the state and then
 * tells the owner. Column 0 is the badge, so selectable columns start at 1, and -1 means none.
 */
import type { SplitCell, SplitHeader, TableMetric } from "@framework";
import { IS_TEST_MODE } from "@ui/Binding/testProps";
import { KinetraRoundedCornerContainer } from "@ui/Controls/Containers/KinetraRoundedCornerContainer";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { TableFooter } from "./TableFooter";
import { TableHeader } from "./TableHeader";
import { TableRow } from "./TableRow";
import { tableStyles } from "./tableStyles";

/**
 * Headers, cells and averages belong together by index: entry 2 of each describes the same column.
 */
export type TableContent = {
  type: TableMetric["type"] | "avg-tee-distances" | "putts-per-round";
  hideHeader?: boolean;
  headers?: Pick<SplitHeader, "label" | "color_type">[];
  rows: { endTime?: number; data: SplitCell[] }[];
  averages?: SplitCell[];
};

export type KinetraTableProps = {
  tableMetric: TableContent;
  /**
   * Read at mount only, since it is the start value of a state; a later change has no effect.
   */
  defaultSelectedColumn?: number;
  onColumnSelected?(column: number): void;
  onRowPressed?(row: number): void;
};

/** Tables of golf always show bars in their first column, and no values there. */
const isGolfTable = ({ type }: TableContent) => type === "avg-tee-distances" || type === "putts-per-round";

/** Columns with a drawing of the route are narrow. */
function getColumnStyles({ headers = [], averages = [], rows }: TableContent) {
  // The longest of the lists decides, so a table without headers or averages still gets a style
  // for each cell.
  const count = Math.max(headers.length, averages.length, ...rows.map(({ data }) => data.length));
  // One drawing in any row makes the whole column narrow, header and footer included. Rows may be
  // shorter than the table, hence the check for a missing cell.
  const isSmall = (column: number) => rows.some(({ data }) => data[column]?.data.type === "position-array");
  return Array.from({ length: count }, (_, column) =>
    isSmall(column) ? tableStyles.smallCell : tableStyles.cell,
  );
}

/** Between two ski runs there is a lift. */
const Separator = ({ isLift }: { isLift: boolean }) => (
  <View style={styles.separator}>
    <View style={[styles.line, isLift && styles.lineToLift]} />
    {isLift && <Image source={pictures.ic_lift_gray16} style={styles.lift} />}
  </View>
);

/** A table of splits, laps or runs. If the user selects a column, it shows bars. */
export function KinetraTable({ tableMetric, defaultSelectedColumn = -1, ...props }: KinetraTableProps) {
  // A fixed table keeps column 1 selected, hides its values and gets no onSelect. In test mode
  // golf tables behave like the others, with values shown and titles that can be pressed.
  const isFixed = isGolfTable(tableMetric) && !IS_TEST_MODE;
  const [selectedColumn, setSelectedColumn] = useState(isFixed ? 1 : defaultSelectedColumn);
  const { type, headers = [], hideHeader, rows, averages = [] } = tableMetric;
  const shared = {
    selectedColumn,
    hidesSelectedValues: isFixed,
    columnStyles: getColumnStyles(tableMetric),
  };

  function select(column: number) {
    setSelectedColumn(column);
    props.onColumnSelected?.(column);
  }

  // The press handler is made only if the owner wants one, because TableRow takes a missing
  // handler to mean that the row cannot be pressed.
  function renderRow({ data }: TableContent["rows"][number], index: number) {
    // Tested before the first row, so a single row gets the style of the last.
    const isLast = index === rows.length - 1;
    return (
      <TableRow
        {...shared}
        cells={data}
        headers={headers}
        onPress={props.onRowPressed && (() => props.onRowPressed?.(index))}
        style={isLast ? styles.last : index === 0 ? styles.first : undefined}
      />
    );
  }

  return (
    <View>
      {!hideHeader && headers.length > 0 && (
        <TableHeader {...shared} headers={headers} onSelect={isFixed ? undefined : select} />
      )}
      {rows.map((row, index) => {
        const isLast = index === rows.length - 1;
        // With averages, the last row goes into a container of its own that joins it to the
        // footer, and no separator comes between them.
        if (isLast && averages.length)
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: rows are known by their place
            <KinetraRoundedCornerContainer key={index} style={styles.joined}>
              {renderRow(row, index)}
            </KinetraRoundedCornerContainer>
          );
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: rows are known by their place
          <View key={index}>
            {renderRow(row, index)}
            {!isLast && <Separator isLift={type === "runs"} />}
          </View>
        );
      })}
      {averages.length > 0 && <TableFooter {...shared} averages={averages} />}
    </View>
  );
}

const styles = StyleSheet.create({
  first: { height: 56, paddingTop: 8 },
  last: { height: 56, paddingBottom: 8 },
  joined: { backgroundColor: Theme.colors.common.surface, borderColor: Theme.colors.common.text },
  separator: { height: 16 },
  line: { marginTop: 8, height: 1, backgroundColor: Theme.colors.common.gray },
  lineToLift: { marginRight: 64 },
  lift: { position: "absolute", top: 0, right: 24 },
});
