/*
 * Builds the rows of a summary by stepping back through periods and asking for one value in each.
 * The stepping is separate from the calculation, which comes in as a function, so it also serves
 * values that do not stem from activities. For activities, that function selects the items of the
 * period and aggregates them.
 */
import type { BaseMetric } from "@framework/Metrics/Quantities/BaseMetric";
import type { MetricType } from "@framework/Metrics/Quantities/MetricType";
import type { Dayjs } from "@framework/Periods/dayjs";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { SplitOptions, SplitRule } from "../Insight";
import type { InsightSummaryRow } from "../InsightGenerator";
import { ActivitiesAggregatesValues } from "./aggregates";
import { getItemsInSplit, windowOfSplit } from "./getItemsInSplit";

export type SummarySpec = Pick<SplitRule, "valueType" | "splitType"> & {
  options: SplitOptions;
  /** How many earlier periods follow the first one. */
  maxOffset: number;
};

/** For whole calendar weeks, months and years. */
export const calendarSummary = (valueType: SplitRule["valueType"]): SummarySpec[] =>
  (
    [
      ["week", 1],
      ["month", 5],
      ["year", 2],
    ] as const
  ).map(([period, maxOffset]) => ({
    valueType,
    splitType: "all_in_time_period",
    options: { period, startOf: true },
    maxOffset,
  }));

/**
 * The options come separately because they already carry the offset of the row in question, which
 * those in the spec do not.
 */
type Aggregate = (spec: SummarySpec, options: SplitOptions) => number | undefined;

/** One row for each period that has a value. */
export const summaryRows = (
  specs: SummarySpec[],
  metricType: MetricType,
  now: Dayjs,
  aggregate: Aggregate,
): InsightSummaryRow[] =>
  specs.flatMap((spec) =>
    Array.from({ length: spec.maxOffset + 1 }, (_, index) => {
      const { period = "week", periodCount = 1, periodOffset: first = 0 } = spec.options;
      // Steps by whole periods: a first offset of 1 with a count of 7 gives 1, 8, 15. A yearly
      // spec with maxOffset 2 gives 0, 1, 2.
      const periodOffset = first + index * periodCount;
      const value = aggregate(spec, { ...spec.options, periodOffset });
      // Only a missing value drops the row; a zero is kept.
      if (value === undefined) return [];
      // Takes the unshifted options together with the index, unlike the call above.
      const { start, end } = windowOfSplit(spec.options, now, index);
      const [startDate, endDate] = [start.toDate(), end.toDate()];
      return [{ period, periodCount, periodOffset, metricType, value, startDate, endDate }];
    }).flat(),
  );

export const createInsightSummary = (
  activities: ActivityRecord[],
  specs: SummarySpec[],
  metric: BaseMetric,
  now: Dayjs,
  /** Its values come first, where an activity has them. */
  override?: BaseMetric,
): InsightSummaryRow[] =>
  summaryRows(specs, metric.getType(), now, ({ valueType, splitType }, options) => {
    const split = { type: "activities", valueType, splitType, options } as const;
    return ActivitiesAggregatesValues[valueType](getItemsInSplit(split, activities, now), metric, override);
  });
