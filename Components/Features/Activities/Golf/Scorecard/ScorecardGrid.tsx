/*
 * Draws the scorecard as a table: a header, one pressable line for a hole, and a row of sums. The
 * three views share one row layout, so columns line up as long as the caller hands the same column
 * list to them. A column supplies its title, its text and, where it has them, a drawing and a
 * number to add up. No state is held here: whether a line is open and what a press does come in as
 * props.
 */
import type { StringTable } from "@framework";
import { testProps } from "@ui/Binding/testProps";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { Image, StyleSheet, TouchableOpacity, View, type ViewStyle } from "react-native";
import { golfPictures } from "../Pictures/golfPictures";
import type { ScorecardHole } from "../Round/ScorecardHole";
import { GolfFlagLabel } from "./Labels/GolfFlagLabel";
import type { ScorecardColumn } from "./scorecardColumns";

/**
 * Keys have to differ within a row. The views below use the column's title, so one title cannot
 * occur twice in a column list.
 */
type GridRowProps = { first: ReactNode; cells: { key: string; content: ReactNode }[]; style?: ViewStyle };

/** The first column has a fixed width. The others share the rest. */
const GridRow = ({ first, cells, style }: GridRowProps) => (
  <View style={[styles.row, style]}>
    <View style={styles.first}>{first}</View>
    {cells.map(({ key, content }) => (
      <View key={key} style={styles.cell}>
        {content}
      </View>
    ))}
  </View>
);

type HeaderProps = { columns: ScorecardColumn[]; strings: StringTable };

export const ScorecardHeaderView = ({ columns, strings }: HeaderProps) => (
  <View {...testProps("Scorecard Table Header")}>
    <GridRow
      style={styles.header}
      first={<Image source={golfPictures.flag} />}
      cells={columns.map(({ title }) => ({
        key: title,
        content: (
          <KinetraLabel numberOfLines={2} look="caption" style={styles.title}>
            {strings[title]}
          </KinetraLabel>
        ),
      }))}
    />
  </View>
);

/**
 * `isOpen` is only announced through `aria-expanded`; the shots themselves are drawn by the
 * caller.
 */
type LineProps = HeaderProps & { row: ScorecardHole; isOpen: boolean; onPress(): void };

/** One hole. A press opens its shots. */
export function ScorecardLineView({ columns, strings, row, isOpen, onPress }: LineProps) {
  const { holeNumber, isUltimateRound, isStableford, date } = row;
  // Spoken in place of the cells: hole 3 with par 4 starts as "3, " followed by the par title and
  // "4". It uses `text` even where `draw` decides what is seen, so a column with a picture still
  // needs a meaningful text.
  const description = columns.map(({ title, text }) => `${strings[title]} ${text(row)}`);
  return (
    <TouchableOpacity
      role="button"
      aria-label={[holeNumber, ...description].join(", ")}
      aria-expanded={isOpen}
      onPress={onPress}
      style={styles.line}
    >
      {date && (
        <KinetraLabel look="caption" style={styles.date}>
          {date}
        </KinetraLabel>
      )}
      <GridRow
        first={<GolfFlagLabel text={String(holeNumber)} isUltimateRound={isUltimateRound && !isStableford} />}
        cells={columns.map(({ title, text, draw }) => ({
          key: title,
          content: draw ? draw(row) : <KinetraLabel style={styles.value}>{text(row)}</KinetraLabel>,
        }))}
      />
    </TouchableOpacity>
  );
}

/**
 * `rows` are the holes to add up: nine for a subtotal, the whole round for the total. A column
 * without `count` leaves an empty cell, which keeps the later columns in place. Without rows the
 * sums are 0.
 */
type FooterProps = {
  columns: ScorecardColumn[];
  rows: ScorecardHole[];
  text: string;
  theme: "light" | "dark";
};

/** A row of sums. */
export function ScorecardFooterView({ columns, rows, text, theme }: FooterProps) {
  // Has to change together with the background picked below: the dark row is filled with the
  // common text colour, on which a label in that same colour would vanish.
  const color = theme === "dark" ? Theme.colors.dark.text : Theme.colors.common.text;
  return (
    <GridRow
      style={theme === "dark" ? styles.total : styles.subtotal}
      first={
        <KinetraLabel look="strong" style={{ color }}>
          {text}
        </KinetraLabel>
      }
      cells={columns.map(({ title, count }) => ({
        key: title,
        content: count && (
          <KinetraLabel look="strong" style={{ color }}>
            {rows.reduce((sum, row) => sum + count(row), 0)}
          </KinetraLabel>
        ),
      }))}
    />
  );
}

const fonts = KinetraFonts.getDefault();
const { gray, text, quietText } = Theme.colors.common;
const centred = { alignItems: "center", justifyContent: "center" } as const;

/**
 * `header` comes after `row` in the style array, so its height of 48 replaces 64. The negative
 * margin below `date` pulls the grid row up by 6 towards the date.
 */
const styles = StyleSheet.create({
  row: { height: 64, flexDirection: "row" },
  first: { ...centred, width: 64 },
  cell: { ...centred, flex: 1 },
  header: { height: 48, backgroundColor: Theme.colors.common.surface },
  title: { textAlign: "center" },
  line: { backgroundColor: Theme.colors.common.surface },
  date: { marginTop: 10, marginBottom: -6, marginLeft: 16 },
  value: { fontFamily: fonts.medium, fontSize: 12, color: quietText },
  subtotal: { backgroundColor: gray },
  total: { backgroundColor: text },
});
