/*
 * Shows one entry as a radio button: an icon beside a line with value and unit, and the label
 * below. The texts come either from `live` or from the entry, while the icon is the entry's in
 * both cases. Rows that are not chosen are dimmed, and a mirrored row has its icon on the right
 * and its texts aligned towards it.
 */
import { afterValue } from "@framework";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableWithoutFeedback, View } from "react-native";
import type { MetricPickerEntry, PickerValues } from "./MetricPickerEntry";
import { ROW_HEIGHT } from "./rowPlaces";

type PickerRowProps = {
  entry: MetricPickerEntry;
  /** Shown in place of the entry's own texts. */
  live?: PickerValues | null;
  isChosen: boolean;
  /** Whether the Tab key stops here. What has the focus is scrolled to, and thereby chosen. */
  isTabStop: boolean;
  isMirrored: boolean;
  onPress(): void;
};

/**
 * In characters, value and unit together.
 */
const LONGEST_LARGE = 8;

export function PickerRow({ entry, live, isChosen, isTabStop, isMirrored, onPress }: PickerRowProps) {
  // `live` replaces the texts as a whole: with `{ value: "5" }` unit and label are empty, and do
  // not fall back to the entry's. Null and undefined both select the entry.
  const { value = "", unit = "", label = "" } = live ?? entry;
  // A unit that merely repeats the label, such as "steps" under "Steps", is not shown or read out.
  const shownUnit = unit.toLowerCase() === label.toLowerCase() ? "" : unit;
  // Counts the unit even if it is not shown. "12,345" with "km" makes 8 and is still large; one
  // more character gives the smaller font.
  const isLarge = value.length + unit.length <= LONGEST_LARGE;
  const align = isMirrored && styles.atEnd;
  return (
    <TouchableWithoutFeedback
      role="radio"
      aria-checked={isChosen}
      focusable={isTabStop}
      aria-label={`${label} ${value} ${shownUnit}`.trim()}
      onPress={onPress}
    >
      <View style={[styles.row, isMirrored && styles.mirrored, !isChosen && styles.dimmed]}>
        <Image source={entry.iconLight} style={styles.icon} />
        <View style={styles.texts}>
          <KinetraLabel numberOfLines={1} style={[styles.value, isLarge && styles.large, align]}>
            {value}
            {shownUnit ? (
              <KinetraLabel look="caption" style={styles.unit}>
                {afterValue(shownUnit)}
              </KinetraLabel>
            ) : null}
          </KinetraLabel>
          <KinetraLabel numberOfLines={1} look="caption" style={[styles.label, align]}>
            {label}
          </KinetraLabel>
        </View>
      </View>
    </TouchableWithoutFeedback>
  );
}

const fonts = KinetraFonts.getDefault();

/**
 * The row's height must stay `ROW_HEIGHT`, because snapping and scroll offsets are computed from
 * it.
 */
const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, flexDirection: "row", alignItems: "center", paddingLeft: 24, gap: 18 },
  dimmed: { opacity: 0.3 },
  mirrored: { flexDirection: "row-reverse", paddingLeft: 0, paddingRight: 24 },
  icon: { width: 24, height: 24 },
  texts: { flex: 1 },
  value: { fontFamily: fonts.bold, fontSize: 18, lineHeight: 28, color: Theme.colors.dark.text },
  large: { fontSize: 24 },
  unit: { color: Theme.colors.dark.text },
  label: { lineHeight: 14, color: Theme.colors.dark.quietText },
  atEnd: { textAlign: "right" },
});
