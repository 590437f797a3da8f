/*
 * Fills the insight sentences of the English key list with sample figures and looks for traces of
 * failed macros. Keys are the input: parts of a key decide the metric, the direction, the period
 * and the target of the made-up insight. The language is set before the app loads and the texts
 * are awaited before the tests run, so the same code can print the sentences of another language.
 * A second test fixes the headlines of totals that have no earlier period.
 */
import { newTestTab } from "@features/Activities/newTestTab";
import {
  type CalendarPeriod,
  dayjs,
  type Insight,
  type InsightInfo,
  type InsightType,
  type MetricType,
  type SplitOptions,
  textsAreRead,
} from "@framework";
import en from "@framework/Localization/strings/en.json";
import { expect, test, vi } from "vitest";
import { getHeadlineStringForInsight } from "./insightTexts";
import { renderInsightTemplate } from "./renderInsightTemplate";

/** `SENTENCES=de npx vitest run --project unit sentences --silent=false` prints them all in German. */
const { SENTENCES } = process.env;

// The app reads the language of the phone as soon as it is loaded.
await vi.hoisted(async () => {
  // Hoisted code runs before the static imports of this module, so the language is already in
  // place when they load. An ordinary statement would come too late.
  const { phone } = await import("@phone/controls");
  phone.set({ language: process.env.SENTENCES ?? "en" });
});
// The tests read `app.strings()` without waiting, so the texts have to be there first.
await textsAreRead;

/** Each sentence must be right with all of them. */
const CASES: { activities: number; now: string; window: SplitOptions }[] = [
  { activities: 1, now: "2026-05-17", window: { period: "day", periodCount: 7, periodOffset: 6 } },
  { activities: 2, now: "2026-10-02", window: { period: "day", periodCount: 7, periodOffset: 13 } },
  { activities: 5, now: "2026-09-28", window: { period: "day", periodCount: 30, periodOffset: 29 } },
  { activities: 22, now: "2026-01-05", window: { period: "year", periodCount: 1, periodOffset: 0 } },
];

/** For each kind of text: the metric, an earlier value and a new one. */
const SAMPLES: Record<string, [MetricType, number, number]> = {
  "tracked-distance": ["distance", 41_200, 45_900],
  distance: ["distance", 21_300, 24_800],
  pace: ["pace", 0.34, 0.33],
  speed: ["speed", 7.2, 7.9],
  steps: ["steps", 62_340, 70_261],
  duration: ["active-duration", 45 * 60, 4.5 * 3600],
  energy: ["energy", 9_200_000, 10_400_000],
  number: ["number", 12, 15],
  descent: ["descent", 3900, 4300],
  sleep: ["sleep", 25_200, 28_500],
  weight: ["weight", 73.9, 74.6],
  "body-composition": ["fat_percentage", 16.9, 17.3],
  resting_heartrate: ["resting_heartrate", 49, 52],
  vo2_max: ["vo2_max", 51, 53],
  fit_age: ["fit_age", 26, 30],
  golf_gir: ["golf_gir", 38, 44],
  "golf-avg-putts-per-round": ["golf_putts_per_round", 34.2, 32.6],
  "golf-tee-shot-pattern": ["golf_putts_per_hole", 1.8, 1.9],
  "golf-avg-putts-per-hole": ["golf_putts_per_hole", 1.9, 1.8],
};

/**
 * The type must stand between underscores in the key. "_tracked-distance_" therefore does not
 * match "distance", whose search text is "_distance_".
 */
const sampleOf = (key: string) => {
  const name = Object.keys(SAMPLES).find((type) => key.includes(`_${type}_`));
  return name ? { type: name as InsightType, sample: SAMPLES[name] } : null;
};

/**
 * Builds an insight with a comparison and an info from the same figures, as the caller decides by
 * the key which of them to render.
 */
function newInsight(
  type: InsightType,
  key: string,
  [metricType, lower, higher]: [MetricType, number, number],
  { activities, now, window }: (typeof CASES)[number],
) {
  const time = dayjs(`${now}T18:00:00`);
  // Keys about a decrease swap the sample: steps go from 70,261 to 62,340 instead of upwards, so
  // differences stay positive in both kinds of text.
  const [oldValue, newValue] = key.includes("_decrease") ? [higher, lower] : [lower, higher];
  const periods: CalendarPeriod[] = ["day", "week", "year"];
  // Keys that name no day, week or year are treated as monthly.
  const name = periods.find((one) => key.includes(`_${one}_`)) ?? "month";
  // With a month and a time of 17 May, 0 gives 1 to 17 May and 1 gives 1 to 17 April.
  const period = (back: number) => {
    const endTime = time.subtract(back, name);
    return { period: name, startTime: endTime.startOf(name), endTime };
  };
  // Goals in "_complete" keys lie below the new value and others above it: for 15 that is about 12
  // or 18, so either 3 too many or 3 remaining. The same figure serves as the landmark below.
  const target = (key.includes("_complete") ? 0.8 : 1.2) * newValue;
  const insight: Insight = {
    type,
    metricType,
    activityType: "none",
    activitySubType: "10km",
    displayType: "trend",
    unit: "",
    creationTime: time,
    valueComparisons: {
      default: {
        currentPeriod: period(0),
        previousPeriod: period(1),
        epoch: "present",
        newValue,
        oldValue,
        changeType: { direction: "increase" },
        achievement: { target, value: newValue, achieved: false },
        additionalFixedPeriods: [{ comparisonValue: target, geographicalComparison: "everest" }],
      },
    },
  };
  // Totals take the window of the case for both splits; other keys get one period at the given
  // offset. The times of the values follow the offset either way, so the previous split lies one
  // period earlier.
  const split = (periodOffset: number) => ({
    type: "values" as const,
    valueType: "sum" as const,
    splitType: "all_in_time_period" as const,
    options: key.includes("all_in_time_period") ? window : { period: name, periodOffset },
    values: Array(activities).fill({ time: time.subtract(periodOffset, name), value: newValue, unit: "" }),
  });
  const info: InsightInfo = {
    type: metricType,
    usageHint: "primary",
    displayType: "single-value",
    newValue,
    oldValue,
    currentSplit: split(0),
    previousSplit: split(1),
    changeType: "increase",
    epoch: "present",
    creationTime: time,
    extraData: { numberOfHoles: 54, puttsStats: [] },
  };
  return { insight, info };
}

/**
 * Keeps keys of both families that end in a numbered or plain headline, a description or a
 * context; other insight strings are not sentences to fill.
 */
const keys = Object.keys(en).filter((key) =>
  /^insight(_info)?__.*_(headline\d*|description|context)$/.test(key),
);

test.each(["km", "mi"] as const)("every sentence can be filled with figures in %s", (distance) => {
  const { app } = newTestTab();
  // The unit must be set before filling, because macros and metrics read the preferences while
  // they run.
  Object.assign(app.getUserPreferences(), { unitOfLength: distance });
  const strings: Record<string, string> = app.strings();
  // Day names, relative times and the VO2 max come from the options, and would be undefined
  // without these.
  const options = { relativeTimeSession: app.getRelativeTime().session(), vo2max: 53 };
  const fill = (key: string) => {
    const found = sampleOf(key);
    // A key without a sample keeps its raw text, so a placeholder in it still shows up as a fault
    // by its braces.
    if (!found) return [strings[key]];
    const filled = CASES.map((one) => {
      const { insight, info } = newInsight(found.type, key, found.sample, one);
      const isInfo = key.startsWith("insight_info__");
      return renderInsightTemplate(app, insight, strings[key], isInfo ? info : null, options);
    });
    // Sentences that come out alike for several cases are listed once.
    return [...new Set(filled)];
  };
  // Strings that are empty in the chosen language are left out, as they would look like sentences
  // that came out empty.
  const lines = keys.filter((key) => strings[key]).map((key) => `${key}: ${fill(key).join(" | ")}`);
  if (SENTENCES) console.log(lines.join("\n"));
  // Braces are placeholders left over, the words are failed lookups or sums, and a colon and space
  // at the end mean that nothing was rendered.
  const faults = /[{}]|undefined|NaN|Unknown Macro|Error in macro|: $| \| \|/;
  expect(lines.filter((line) => faults.test(line))).toEqual([]);
});

// Skipped when a language is asked for, because the expected headlines are in English.
test.runIf(!SENTENCES).each<[window: SplitOptions, headline: string]>([
  [{ period: "day", periodCount: 7, periodOffset: 7 }, "Total for the last 7 days"],
  [{ period: "month", periodCount: 1, periodOffset: 1 }, "Total for June"],
])("a total with nothing to compare it to names its own period: %j", (window, headline) => {
  const of = { activities: 5, now: "2026-06-17", window };
  // The key is only a signal here: it makes `newInsight` use the window, and as it names no period
  // the comparison is monthly.
  const { insight, info } = newInsight("duration", "all_in_time_period", SAMPLES.duration, of);
  // Without a previous split this primary total meets the conditions of `newestTotalKey`, which
  // the expected headlines depend on.
  const lone: InsightInfo = { ...info, previousSplit: null, changeType: "no-comparison" };
  expect(getHeadlineStringForInsight(newTestTab().app, { ...insight, infos: [lone] }, {})).toBe(headline);
});
