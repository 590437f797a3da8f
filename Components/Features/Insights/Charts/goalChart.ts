/*
 * Prepares charts for tracked values and for percentages. Both kinds depend on the bounds of two
 * periods and give NO_CHART if these cannot be found. The goal chart passes the bounds on to
 * createPeriodsChart together with its data, while the percentage chart only checks that they
 * exist.
 */
import {
  dayjs,
  type Insight,
  type InsightType,
  type TrackingSeries,
  type TrackingType,
  windowOfSplit,
} from "@framework";
import { createDiscreteChartDataForTracking } from "../ChartData/trackingCharts";
import { getDoughnutChartMetricForInsight } from "../Rules/chartMetric";
import { getPeriodLengthForInsight, primaryInfoOf } from "../Rules/insightPeriods";
import { type InsightChart, NO_CHART } from "./InsightChart";
import { createPeriodsChart, type PeriodBounds } from "./periodsChart";

/** The tracking type for each type of insight. */
export const TRACKING_TYPES: Partial<Record<InsightType, TrackingType>> = {
  steps: "steps_sum",
  distance: "distance_sum",
  "cumulative-distance": "distance_sum",
  "tracked-distance": "distance_sum",
  duration: "active_time_sum",
  energy: "energy_sum",
  number: "activities_sum",
  weight: "weight",
  sleep: "sleep",
  resting_heartrate: "resting_heartrate",
  vo2_max: "vo2_max",
  fit_age: "fit_age",
};

/** The bounds of the two periods that the insight compares. */
export function periodBoundsOf(insight: Insight): PeriodBounds | undefined {
  // A stored comparison takes precedence, since it carries its own start and end times. The splits
  // further down are the fallback.
  const comparison = insight.valueComparisons?.default;
  if (comparison)
    return {
      previousStart: comparison.previousPeriod.startTime,
      currentStart: comparison.currentPeriod.startTime,
      currentEnd: comparison.currentPeriod.endTime,
    };
  const info = primaryInfoOf(insight);
  // Without a previous split there is no second period, so the callers receive undefined and show
  // no chart.
  if (!info?.previousSplit) return;
  // Both windows are worked out from the present moment, so the same insight can give other bounds
  // on another day.
  const current = windowOfSplit(info.currentSplit.options, dayjs());
  return {
    previousStart: windowOfSplit(info.previousSplit.options, dayjs()).start,
    currentStart: current.start,
    currentEnd: current.end,
  };
}

/** Compares the days of this period with those of the period before. */
export function createGoalChart(insight: Insight, tracking: TrackingSeries | undefined): InsightChart {
  const bounds = periodBoundsOf(insight);
  if (!tracking || !bounds) return NO_CHART;
  const { previousStart, currentStart } = bounds;
  return createPeriodsChart(
    insight,
    bounds,
    createDiscreteChartDataForTracking(tracking, previousStart, currentStart),
  );
}

export function createPercentageChart(insight: Insight): InsightChart {
  // The bounds serve as a condition here; the metric is made from the insight alone. NO_CHART is
  // spread first so that the two fields after it replace its own.
  if (!periodBoundsOf(insight)) return NO_CHART;
  return {
    ...NO_CHART,
    metric: getDoughnutChartMetricForInsight(insight),
    timeUnitsPerPage: getPeriodLengthForInsight(insight),
  };
}
