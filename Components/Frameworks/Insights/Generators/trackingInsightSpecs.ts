import type { TrackingType } from "@framework/Goals/trackingTypes";
import type { MetricType } from "@framework/Metrics/Quantities/MetricType";
import type { InsightDisplayType, InsightType, SplitOptions, ValueSplitRule } from "../Insight";
import { calendarSummary, type SummarySpec } from "../Splits/createInsightSummary";

export type TrackedInfoSpec = {
  trackingType: TrackingType;
  type: MetricType;
  usageHint: "primary" | "secondary";
  current: ValueSplitRule;
  /** What to compare with: the first of these that has values. */
  previous?: ValueSplitRule[];
};

export type TrackingInsightSpec = {
  type: InsightType;
  displayType: InsightDisplayType;
  infos: TrackedInfoSpec[];
  /** Relative differences below it count as none. */
  margin: number;
  /** How many days of each period must have been tracked before their sums are compared. */
  fewest?: number;
  /**
   * There are texts for today, for yesterday and for older values. Otherwise there is one text for the latest
   * value.
   */
  isDated?: boolean;
  /** There are texts only for today's value. */
  isOfToday?: boolean;
  summary: SummarySpec[];
};

const split = (
  valueType: ValueSplitRule["valueType"],
  splitType: ValueSplitRule["splitType"],
  options: SplitOptions,
): ValueSplitRule => ({ type: "values", valueType, splitType, options });

/** Without today, whose small sums would make every comparison a fall. */
const daysBack = (periodOffset: number) =>
  split("sum", "all_in_time_period", { period: "day", periodCount: 7, periodOffset });
const monthsBack = (periodOffset: number) =>
  split("sum", "all_in_time_period", { period: "month", periodCount: 1, periodOffset, startOf: true });

const total = (
  type: InsightType,
  trackingType: TrackingType,
  [current, before]: ValueSplitRule[],
  fewest: number,
  infoType: MetricType,
): TrackingInsightSpec => ({
  type,
  displayType: "single-value-comparison",
  infos: [
    { trackingType, type: infoType, usageHint: "primary", current, previous: [before] },
    { trackingType, type: infoType, usageHint: "secondary", current: before },
  ],
  margin: 0.05,
  fewest,
  summary: calendarSummary("sum"),
});

const weeks = [daysBack(7), daysBack(14)];
const months = [monthsBack(1), monthsBack(2)];

const newest = split("first", "nth_activity", { offset: 0 });
const ofLastMonth = split("average", "last_n", { number: 30 });

const latest = (type: InsightType, infos: TrackedInfoSpec[]): TrackingInsightSpec => ({
  type,
  displayType: "single-value",
  infos,
  margin: 0,
  summary: calendarSummary("average"),
});

const latestWithAverage = (type: InsightType & TrackingType, infoType: MetricType): TrackingInsightSpec => ({
  ...latest(type, [
    { trackingType: type, type: infoType, usageHint: "primary", current: newest },
    { trackingType: type, type: infoType, usageHint: "secondary", current: ofLastMonth },
  ]),
  isDated: true,
});

const bodyShare = (type: MetricType & TrackingType): TrackedInfoSpec => ({
  trackingType: type,
  type,
  usageHint: "primary",
  current: newest,
  previous: [
    split("goal", "last_n", { offset: 1, number: 30 }),
    split("last", "last_n", { offset: 1, number: 30 }),
  ],
});

export const trackingInsightSpecs: TrackingInsightSpec[] = [
  total("steps", "steps_sum", weeks, 4, "steps"),
  total("duration", "active_time_sum", weeks, 4, "duration"),
  total("tracked-distance", "distance_sum", months, 15, "distance"),
  total("energy", "energy_sum", months, 15, "energy"),
  {
    ...latest("sleep", [
      {
        trackingType: "sleep",
        type: "sleep",
        usageHint: "primary",
        current: newest,
        previous: [split("average", "last_n", { offset: 1, number: 7 })],
      },
    ]),
    margin: 0.05,
    isOfToday: true,
  },
  latestWithAverage("resting_heartrate", "heartrate"),
  latestWithAverage("vo2_max", "vo2_max"),
  latest("fit_age", [{ trackingType: "fit_age", type: "fit_age", usageHint: "primary", current: newest }]),
  {
    ...latest("body-composition", [bodyShare("fat_percentage"), bodyShare("muscle_percentage")]),
    // a tenth of a per cent is the least that a scale shows
    margin: 0.0025,
  },
];
