/*
 * Draws the titles above the columns and lets the user pick one of them. If onSelect is given, the
 * titles act as a group of radio buttons and report their column number; if not, they are plain
 * text. The selected number comes from KinetraTable, so a press shows once that state has changed.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, TouchableOpacity, View, type ViewStyle } from "react-native";
import type { TableContent } from "./KinetraTable";
import { tableStyles } from "./tableStyles";

type ColumnTitleProps = {
  label: string;
  isSelected: boolean;
  style: ViewStyle;
  onPress?(): void;
  testID: string;
};

/**
 * A title without a label is not offered as a radio button, since it would have no name to read
 * out. In a fixed table the selected title still moves to the left, but gets neither underline nor
 * bold look.
 */
const ColumnTitle = ({ label, isSelected, style, onPress, testID }: ColumnTitleProps) => (
  <TouchableOpacity
    {...(onPress && label ? { role: "radio", "aria-checked": isSelected } : { accessible: false })}
    disabled={!onPress}
    onPress={onPress}
    testID={testID}
    style={[style, styles.title]}
  >
    <View style={isSelected ? styles.atStart : styles.atEnd}>
      <KinetraLabel numberOfLines={1} style={[tableStyles.title, isSelected && onPress && styles.selected]}>
        {label}
      </KinetraLabel>
      {isSelected && onPress && <View style={styles.underline} />}
    </View>
  </TouchableOpacity>
);

type TableHeaderProps = {
  /**
   * Must not be empty, as the first entry is read without a check; KinetraTable leaves the header
   * out in that case.
   */
  headers: NonNullable<TableContent["headers"]>;
  selectedColumn: number;
  columnStyles: ViewStyle[];
  /** If absent, columns cannot be selected. */
  onSelect?(column: number): void;
};

/**
 * Test IDs count from 0 after the badge column, while onSelect counts the badge: "Table Header
 * Column 0" reports column 1.
 */
export const TableHeader = ({ headers, selectedColumn, columnStyles, onSelect }: TableHeaderProps) => (
  <View role={onSelect && "radiogroup"} style={[tableStyles.line, styles.header]}>
    <KinetraLabel numberOfLines={1} style={[tableStyles.title, tableStyles.badgeTitle]}>
      {headers[0].label}
    </KinetraLabel>
    {headers.slice(1).map(({ label }, index) => (
      <ColumnTitle
        // biome-ignore lint/suspicious/noArrayIndexKey: columns are known by their place
        key={index}
        label={label}
        isSelected={index + 1 === selectedColumn}
        style={columnStyles[index + 1]}
        onPress={onSelect && (() => onSelect(index + 1))}
        testID={`Table Header Column ${index}`}
      />
    ))}
  </View>
);

const { text, border } = Theme.colors.common;

/**
 * The underline is 3 high and ends 5 below the label, which leaves a gap of 2. Its absolute
 * position keeps the title from moving when it appears.
 */
const styles = StyleSheet.create({
  header: { height: 48, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: border },
  title: { height: 47, justifyContent: "center" },
  atStart: { alignSelf: "flex-start", maxWidth: "100%" },
  atEnd: { alignSelf: "flex-end", maxWidth: "100%" },
  selected: { fontFamily: tableStyles.selected.fontFamily, color: text },
  underline: { position: "absolute", left: 0, right: 0, bottom: -5, height: 3, backgroundColor: text },
});
