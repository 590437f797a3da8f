/*
 * Writes the day names below the graph and decides how wide each may be. The names are measured
 * before anything is drawn; the chosen texts go into state, and the widths go to the parent
 * through onDayWidthsChanged. A change of the days or of the word for today starts a new
 * measurement.
 */
import { FontModule } from "@framework";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { FitScoreGraphDay } from "./weekDays";

type Props = {
  /** Today is the last one. */
  days: FitScoreGraphDay[];
  /** The text "today". */
  today: string;
  /**
   * Gets one width per day, in the order of `days`.
   */
  onDayWidthsChanged(widths: number[]): void;
};

type Names = { texts: string[]; widths: number[] };

const DAY_WIDTH = 32;
const TODAY_WIDTH = 42;
const fonts = KinetraFonts.getDefault();

/** Short names if all of them fit, else single letters. "Today" is written out if there is room. */
async function chooseNames(days: FitScoreGraphDay[], today: string): Promise<Names> {
  const last = days.length - 1;
  const named = days.map(({ day }, index) =>
    index === last
      ? { text: day, fontName: fonts.bold, fontSize: 12 }
      : { text: day, fontName: fonts.book, fontSize: 11 },
  );
  // The word for today is appended, so its width ends up at index days.length, after those of the
  // days.
  const usual = await FontModule.measureTextWidth([
    ...named,
    { text: today, fontName: fonts.bold, fontSize: 12 },
  ]);
  // The text scale decides too: a name 30 wide fits into 32, but at a scale of 1.2 it takes 36 and
  // doesn't.
  const measured = usual.map((width) => width * Theme.textScale());
  const isTodayShown = measured[days.length] <= TODAY_WIDTH;
  // If "today" is written out, it replaces the last day's name, whose width then no longer
  // matters; otherwise all names must fit.
  const areShortShown = measured.slice(0, isTodayShown ? last : days.length).every((one) => one <= DAY_WIDTH);
  const texts = days.map(({ day, shortDay }) => (areShortShown ? day : shortDay));
  const widths = days.map(() => DAY_WIDTH);
  if (isTodayShown) {
    texts[last] = today;
    widths[last] = TODAY_WIDTH;
  }
  return { texts, widths };
}

/** The names of the days below the bubbles. */
export function KinetraFitScoreDayAxis({ days, today, onDayWidthsChanged }: Props) {
  const [names, setNames] = useState<Names | null>(null);
  // Calls the latest callback without making it a dependency, so a new function from the parent
  // causes no new measurement.
  const tellWidths = useEffectEvent(onDayWidthsChanged);
  // Compared by content, because equal days may come in a new array on a later render.
  const content = JSON.stringify([days, today]);
  useEffect(() => {
    let isCurrent = true;
    const [ofDays, ofToday] = JSON.parse(content) as [FitScoreGraphDay[], string];
    void chooseNames(ofDays, ofToday).then((chosen) => {
      // The days changed or the axis was removed during the measurement, so this result is out of
      // date.
      if (!isCurrent) return;
      setNames(chosen);
      tellWidths(chosen.widths);
    });
    return () => {
      isCurrent = false;
    };
  }, [content]);

  if (!names) return null;
  return (
    <View style={styles.axis}>
      {names.texts.map((text, index) => (
        <KinetraLabel
          key={days[index].longDay}
          numberOfLines={1}
          look={index === days.length - 1 ? "strong" : "caption"}
          style={[styles.day, index === days.length - 1 && styles.today, { width: names.widths[index] }]}
        >
          {text}
        </KinetraLabel>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  axis: { flex: 1, flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  day: { color: Theme.colors.graphs.axisText, textAlign: "center" },
  today: { color: Theme.colors.dark.text },
});
