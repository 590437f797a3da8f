/*
 * Turns the activities of a comparison into a chart. A curve type together with additional fixed
 * periods gives a comparison chart from a prepared data set; otherwise the activities of both
 * periods are joined and passed to createPeriodsChart. Without a comparison the result is
 * NO_CHART.
 */
import type { AppImpl, Insight, InsightComparison } from "@framework";
import {
  createDiscreteChartDataForActivitiesInsight,
  createDiscreteChartDataForComparisonInsight,
} from "../ChartData/activityCharts";
import { getMetricForInsight } from "../Rules/chartMetric";
import {
  getDiscreteChartTypeForInsightVisualisationType,
  getSummaryChartTypeForInsight,
} from "../Rules/chartTypes";
import { type InsightChart, NO_CHART, providersOf } from "./InsightChart";
import { createPeriodsChart } from "./periodsChart";

const CURVES = ["curve", "curve-with-past", "inverse-curve-with-past"];

/** Compares the activities of two periods, or the user's total with a landmark. */
export function createActivityChart(
  app: AppImpl,
  insight: Insight,
  comparison: InsightComparison | null | undefined,
): InsightChart {
  if (!comparison) return NO_CHART;
  const chartType = getDiscreteChartTypeForInsightVisualisationType(getSummaryChartTypeForInsight(insight));
  const { currentPeriod, previousPeriod, additionalFixedPeriods } = comparison;
  const current = currentPeriod.activities ?? [];

  // A curve type is not enough by itself: if additionalFixedPeriods is missing or empty, its
  // length is falsy and the two-period chart below is built instead.
  if (CURVES.includes(chartType) && additionalFixedPeriods?.length) {
    // What remains after dataSet and periodLength goes into the metric options as it is. The
    // activities are reversed in a copy, so the list in the comparison keeps its order.
    const { dataSet, periodLength, ...range } = createDiscreteChartDataForComparisonInsight(
      app,
      insight,
      current.toReversed(),
    );
    return {
      metric: getMetricForInsight(insight, { ...providersOf(dataSet), ...range, showTrendLines: true }),
      metricVisuals: [
        { chartType, colorType: "progress" },
        { chartType, colorType: "comparison" },
      ],
      useColorForSecondaryMetric: true,
      timeUnitsPerPage: periodLength,
      isComparisonChart: true,
    };
  }

  // Either period may lack activities and then counts as empty.
  const activities = [...current, ...(previousPeriod.activities ?? [])];
  const bounds = {
    previousStart: previousPeriod.startTime,
    currentStart: currentPeriod.startTime,
    currentEnd: currentPeriod.endTime,
  };
  return createPeriodsChart(
    insight,
    bounds,
    createDiscreteChartDataForActivitiesInsight(app, insight, activities),
  );
}
