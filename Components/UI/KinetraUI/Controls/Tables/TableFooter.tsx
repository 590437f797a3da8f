/*
 * Draws the dark line of averages that closes the table. The first average is the title, and the
 * others follow the column styles of the rows above. A selected column shows its average aligned
 * left, or a bar instead if values are hidden.
 */
import type { SplitCell } from "@framework";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraBar } from "@ui/Controls/Metrics/KinetraBar";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { getText } from "./getText";
import { tableStyles } from "./tableStyles";

type TableFooterProps = {
  averages: SplitCell[];
  selectedColumn: number;
  hidesSelectedValues: boolean;
  columnStyles: ViewStyle[];
};

export const TableFooter = ({
  averages,
  selectedColumn,
  hidesSelectedValues,
  columnStyles,
}: TableFooterProps) => (
  <View style={[tableStyles.line, styles.footer]}>
    <KinetraLabel allowFontScaling={false} numberOfLines={1} style={[tableStyles.badgeTitle, styles.title]}>
      {getText(averages[0])}
    </KinetraLabel>
    {averages.slice(1).map((cell, index) => {
      // The title was cut off by slice, so index 0 here is column 1 of the table.
      const isSelected = index + 1 === selectedColumn;
      // The bar is coloured by the average's own percentage on the "progress" scale, without
      // regard to a badge or a header.
      const { percentage } = cell;
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: columns are known by their place
        <View key={index} style={columnStyles[index + 1]}>
          {isSelected && hidesSelectedValues ? (
            <KinetraBar percentage={percentage} color={Theme.getTableMetricColor("progress", percentage)} />
          ) : (
            <KinetraLabel
              numberOfLines={1}
              style={[tableStyles.value, styles.value, isSelected && styles.left]}
            >
              {getText(cell)}
            </KinetraLabel>
          )}
        </View>
      );
    })}
  </View>
);

/**
 * Averages use the font of selected values in all columns, selected or not.
 */
const { fontFamily } = tableStyles.selected;

const styles = StyleSheet.create({
  footer: { height: 64, backgroundColor: Theme.colors.common.text },
  title: { fontFamily, fontSize: 11, color: Theme.colors.common.border },
  value: { fontFamily, color: Theme.colors.dark.text },
  left: { textAlign: "left" },
});
