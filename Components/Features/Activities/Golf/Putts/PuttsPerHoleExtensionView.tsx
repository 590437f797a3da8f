/*
 * Draws the putts as a table with a header, a row with a progress bar for each bucket, and a
 * footer with the average. All three kinds of line use Row, whose outer columns have set widths,
 * so the columns line up without a real table.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraProgressBar } from "@ui/Controls/Metrics/KinetraProgressBar";
import { Theme } from "@ui/Theme/Theme";
import { textLooks } from "@ui/Theme/textLooks";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";

/** All holes with the same number of putts. */
export type PuttsBucket = {
  /**
   * Also the key of the row, so two buckets must not have the same number.
   */
  putts: number;
  /**
   * The number of holes, not of putts; shown in the last column.
   */
  puttsCount: number;
  /** A share from 0 to 1. */
  puttsPercentage: number;
  description: string;
};

export type PuttsPerHoleExtensionProps = {
  puttsMetrics: PuttsBucket[];
  numberOfHoles: number;
  /**
   * Already formatted. As a string it gets a text label in the middle column, where the other rows
   * have a bar.
   */
  average: string;
  summaryText: string;
  headerParText: string;
  headerPuttsText: string;
  headerTotalText: string;
  /**
   * Applied to the table only; the empty view that stands in for it ignores it.
   */
  style?: StyleProp<ViewStyle>;
};

type RowProps = {
  first: string;
  /**
   * A string is wrapped in a label with textStyle; anything else is drawn as it is.
   */
  middle: ReactNode;
  last: string | number;
  style?: ViewStyle;
  textStyle?: StyleProp<TextStyle>;
};

/**
 * The outer columns grow with the text scale, since fixed widths would cut off large texts: at a
 * scale of 1.5 they are 144 and 78 wide. The middle one takes the rest. The widths must not depend
 * on a row's content, or the columns would no longer line up.
 */
const Row = ({ first, middle, last, style, textStyle }: RowProps) => (
  <View style={[styles.row, style]}>
    <KinetraLabel style={[styles.first, { width: 96 * Theme.textScale() }, textStyle]}>{first}</KinetraLabel>
    <View style={styles.middle}>
      {typeof middle === "string" ? (
        <KinetraLabel style={[styles.text, textStyle]}>{middle}</KinetraLabel>
      ) : (
        middle
      )}
    </View>
    <KinetraLabel style={[styles.last, { width: 52 * Theme.textScale() }, textStyle]}>{last}</KinetraLabel>
  </View>
);

export function PuttsPerHoleExtensionView(props: PuttsPerHoleExtensionProps) {
  const { puttsMetrics, numberOfHoles, average, summaryText, style } = props;
  // Without buckets the header and footer are left out too.
  if (!puttsMetrics.length) return <View />;
  // The zero-width space after the first slash of the summary text lets the line break there
  // without a visible gap.
  return (
    <View style={[styles.table, style]}>
      <Row
        first={props.headerParText}
        middle={props.headerPuttsText}
        last={props.headerTotalText}
        textStyle={textLooks.caption}
      />
      {puttsMetrics.map(({ putts, description, puttsPercentage, puttsCount }) => (
        <Row
          key={putts}
          first={description}
          middle={<KinetraProgressBar progress={puttsPercentage} />}
          last={puttsCount}
        />
      ))}
      <Row
        // Two words, and with large texts two lines.
        first={summaryText.replace("/", "/\u200b")}
        middle={average}
        last={numberOfHoles}
        style={styles.footer}
        textStyle={textLooks.strong}
      />
    </View>
  );
}

const { gray, text } = Theme.colors.common;
/**
 * Spread into the columns so that their texts share one size and colour; textStyle comes later in
 * the style lists and can override it.
 */
const label = { fontSize: 12, color: text };

const styles = StyleSheet.create({
  table: { flex: 1 },
  row: { minHeight: 40, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  text: label,
  first: { ...label, flexShrink: 1 },
  middle: { flex: 1, minWidth: 72 },
  last: { ...label, textAlign: "right" },
  footer: { backgroundColor: gray },
});
