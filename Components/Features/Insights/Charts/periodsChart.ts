/*
 * Builds the chart of a period and the one before it from bounds and sections that the caller has
 * prepared. The x axis covers both periods, but the viewport opens near the start of the current
 * one, which leaves the previous period to its left.
 */
import { type Dayjs, daysBetween, type Insight } from "@framework";
import type { ChartSection } from "../ChartData/sections";
import { getMetricForInsight } from "../Rules/chartMetric";
import {
  getDiscreteChartTypeForInsightVisualisationType,
  getSummaryChartTypeForInsight,
} from "../Rules/chartTypes";
import { getPeriodLengthForInsight } from "../Rules/insightPeriods";
import { type InsightChart, providersOf } from "./InsightChart";

/**
 * The previous period has no end of its own: its length is counted from previousStart to
 * currentStart.
 */
export type PeriodBounds = { previousStart: Dayjs; currentStart: Dayjs; currentEnd: Dayjs };

/** Moves bars away from the edge of their period, further if the period is short. */
const barOffset = (days: number) => 40_000 - 2000 * days;

/** Compares a period with the one before. */
export function createPeriodsChart(
  insight: Insight,
  { previousStart, currentStart, currentEnd }: PeriodBounds,
  data: ChartSection[],
): InsightChart {
  const chartType = getDiscreteChartTypeForInsightVisualisationType(getSummaryChartTypeForInsight(insight));
  // In seconds: 7 days give 40,000 - 14,000 = 26,000, 20 days give 0, and 30 days give -20,000,
  // which opens the viewport before the period starts.
  const offset = chartType === "bar" ? barOffset(daysBetween(previousStart, currentStart)) : 0;
  return {
    metric: getMetricForInsight(insight, {
      ...providersOf(data),
      dataStartX: previousStart.unix(),
      dataEndX: currentEnd.unix(),
      viewportStartX: currentStart.unix() + offset,
      showTrendLines: true,
    }),
    metricVisuals: [
      { chartType, colorType: "progress" },
      { chartType, colorType: "progress" },
    ],
    useColorForSecondaryMetric: true,
    timeUnitsPerPage: getPeriodLengthForInsight(insight),
    isComparisonChart: false,
  };
}
