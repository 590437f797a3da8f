import type { BaseMetric } from "@framework/Metrics/Quantities/BaseMetric";
import type { Dayjs } from "@framework/Periods/dayjs";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { SplitOptions, SplitRule } from "../Insight";
import type { InsightSummaryRow } from "../InsightGenerator";
import { ActivitiesAggregatesValues } from "./aggregates";
import { getItemsInSplit, windowOfSplit } from "./getItemsInSplit";

export type SummarySpec = Pick<SplitRule, "valueType" | "splitType"> & {
  options: SplitOptions;
  /** How many windows before the first one follow. */
  maxOffset: number;
};

/** The same figure for period after period, as far as there are activities. */
export const createInsightSummary = (
  activities: ActivityRecord[],
  specs: SummarySpec[],
  metric: BaseMetric,
  now: Dayjs,
): InsightSummaryRow[] =>
  specs.flatMap(({ valueType, splitType, options, maxOffset }) =>
    Array.from({ length: maxOffset + 1 }, (_, index) => {
      const { period = "week", periodCount = 1, periodOffset: first = 0 } = options;
      const periodOffset = first + index * periodCount;
      const split = {
        type: "activities",
        valueType,
        splitType,
        options: { ...options, periodOffset },
      } as const;
      const value = ActivitiesAggregatesValues[valueType](getItemsInSplit(split, activities, now), metric);
      if (value === undefined) return [];
      const { start, end } = windowOfSplit(options, now, index);
      const [startDate, endDate] = [start.toDate(), end.toDate()];
      return [{ period, periodCount, periodOffset, metricType: metric.getType(), value, startDate, endDate }];
    }).flat(),
  );
