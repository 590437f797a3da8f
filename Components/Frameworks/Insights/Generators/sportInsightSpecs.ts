/*
 * Describes as plain data which activities the insights on pace, speed and distance look at and
 * what they compare. Small builders turn short arguments into split rules, which are combined into
 * statements, then into specs and groups. Running and cycling share the same statements and differ
 * in metric and margin. The tables are evaluated when the module loads, so the builders have to
 * stand above them.
 */
import type { InsightInfo, SplitOptions, SplitRule } from "../Insight";
import type { SummarySpec } from "../Splits/createInsightSummary";

export type InfoSpec = {
  usageHint: InsightInfo["usageHint"];
  current: SplitRule;
  previous?: SplitRule;
};

export type SportInsightSpec = {
  activityType: "running" | "cycling";
  metricType: "pace" | "speed" | "distance";
  infos: InfoSpec[];
  /** Compares only activities over the same distance as the newest one, if that distance is ranked. */
  isOfOneDistance?: boolean;
  /** Relative differences below it count as none. */
  margin: number;
};

/**
 * A split must have more activities than its threshold, so the default of 0 still asks for one.
 */
const split = (
  valueType: SplitRule["valueType"],
  splitType: SplitRule["splitType"],
  options: SplitOptions,
  threshold = 0,
): SplitRule => ({ type: "activities", valueType, splitType, options, threshold });

/**
 * The offset says how many days ago the span begins. 7 days from offset 6 run up to today, and 7
 * from offset 13 end the day before that span starts, so the two neither overlap nor leave a gap.
 * A threshold of 2 asks for three activities.
 */
const lastDays = (periodCount: number, periodOffset: number, threshold: number) =>
  split("sum", "all_in_time_period", { period: "day", periodCount, periodOffset, startOf: true }, threshold);

/**
 * The calls with true and false are meant as the two sides of one division, so both sides of a
 * comparison need the same `splitType`.
 */
const fairly = (
  valueType: SplitRule["valueType"],
  splitType: "split_fairly" | "first_split_fairly",
  firstSplit: boolean,
) => split(valueType, splitType, { firstSplit, number: 5 });

const primary = (current: SplitRule, previous: SplitRule): InfoSpec => ({
  usageHint: "primary",
  current,
  previous,
});
const secondary = (current: SplitRule): InfoSpec => ({ usageHint: "secondary", current });

const newest = split("first", "nth_activity", { offset: 0 });
/**
 * Offset 1 leaves out the newest activity, which would otherwise be part of the average it is
 * compared with.
 */
const fiveBefore = split("average", "last_n", { offset: 1, number: 5 });
const yearTotal = secondary(split("sum", "all_in_time_period", { period: "year", startOf: true }));

/**
 * The average of the year has a threshold of 5, so it appears from the sixth activity on.
 */
const HOW_FAST: InfoSpec[] = [
  primary(newest, fiveBefore),
  secondary(fiveBefore),
  secondary(split("average", "all_in_time_period", { period: "year", startOf: true }, 5)),
  secondary(split("first", "nth_activity", { offset: 1 })),
];

/** Uses the first whose primary statement has enough activities. */
const HOW_FAR: InfoSpec[][] = [
  [
    primary(lastDays(7, 6, 2), lastDays(7, 13, 1)),
    secondary(lastDays(7, 13, 1)),
    secondary(lastDays(30, 29, 1)),
    yearTotal,
  ],
  [
    primary(lastDays(30, 29, 2), lastDays(30, 59, 1)),
    secondary(lastDays(30, 59, 1)),
    yearTotal,
    secondary(split("sum", "last_n", { number: 5 })),
  ],
  [
    primary(fairly("sum", "split_fairly", true), fairly("sum", "split_fairly", false)),
    primary(fairly("first", "first_split_fairly", true), fairly("best", "first_split_fairly", false)),
    secondary(fairly("sum", "split_fairly", false)),
    secondary(newest),
    yearTotal,
  ],
];

/**
 * Gives one spec for each alternative in `HOW_FAR`, in the same order, as the earlier ones take
 * precedence. With a margin of 0.05, going from 20 km to 20.9 km counts as no change.
 */
const distances = (activityType: SportInsightSpec["activityType"]): SportInsightSpec[] =>
  HOW_FAR.map((infos) => ({ activityType, metricType: "distance", infos, margin: 0.05 }));

/** Each group gives one insight at most. */
export const sportInsightSpecs: SportInsightSpec[][] = [
  [{ activityType: "running", metricType: "pace", infos: HOW_FAST, isOfOneDistance: true, margin: 0.014 }],
  distances("running"),
  [{ activityType: "cycling", metricType: "speed", infos: HOW_FAST, isOfOneDistance: true, margin: 0.1 }],
  distances("cycling"),
];

const rows = (valueType: SplitRule["valueType"], options: SplitOptions, maxOffset: number): SummarySpec => ({
  valueType,
  splitType: "all_in_time_period",
  options,
  maxOffset,
});

/**
 * Pace and speed refer to this same array, so a change here affects both detail pages.
 */
const howFastRows = [
  rows("average", { period: "week", startOf: true }, 1),
  rows("average", { period: "month", startOf: true }, 5),
  rows("average", { period: "year", startOf: true }, 2),
];

/** The lines of the detail page, by metric. */
export const summarySpecs: Partial<Record<string, SummarySpec[]>> = {
  pace: howFastRows,
  speed: howFastRows,
  distance: [
    rows("sum", { period: "day", periodCount: 7, periodOffset: 7 }, 1),
    rows("sum", { period: "day", periodCount: 30, periodOffset: 30 }, 1),
    rows("sum", { period: "month", startOf: true, periodOffset: 2 }, 6),
    rows("sum", { period: "year", startOf: true }, 2),
  ],
};
