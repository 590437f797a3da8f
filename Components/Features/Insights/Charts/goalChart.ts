import {
  type Dayjs,
  dayjs,
  daysBetween,
  type Insight,
  type InsightType,
  type TrackingSeries,
  windowOfSplit,
} from "@framework";
import { createDiscreteChartDataForTracking } from "../ChartData/trackingCharts";
import { getDoughnutChartMetricForInsight, getMetricForInsight } from "../Rules/chartMetric";
import {
  getDiscreteChartTypeForInsightVisualisationType,
  getSummaryChartTypeForInsight,
} from "../Rules/chartTypes";
import { getPeriodLengthForInsight, primaryInfoOf } from "../Rules/insightPeriods";
import { barOffset, type InsightChart, NO_CHART, providersOf } from "./InsightChart";

/** What the goals component knows of an insight's type. */
export const TRACKING_TYPES: Partial<Record<InsightType, string>> = {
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

export type PeriodBounds = { previousStart: Dayjs; currentStart: Dayjs; currentEnd: Dayjs };

/** Of the two periods that an insight compares. */
export function periodBoundsOf(insight: Insight): PeriodBounds | undefined {
  const comparison = insight.valueComparisons?.default;
  if (comparison)
    return {
      previousStart: comparison.previousPeriod.startTime,
      currentStart: comparison.currentPeriod.startTime,
      currentEnd: comparison.currentPeriod.endTime,
    };
  const info = primaryInfoOf(insight);
  if (!info?.previousSplit) return;
  const current = windowOfSplit(info.currentSplit.options, dayjs());
  return {
    previousStart: windowOfSplit(info.previousSplit.options, dayjs()).start,
    currentStart: current.start,
    currentEnd: current.end,
  };
}

/** The days of this period beside those of the one before it. */
export function createGoalChart(insight: Insight, tracking: TrackingSeries | undefined): InsightChart {
  const bounds = periodBoundsOf(insight);
  if (!tracking || !bounds) return NO_CHART;
  const { previousStart, currentStart, currentEnd } = bounds;
  const chartType = getDiscreteChartTypeForInsightVisualisationType(getSummaryChartTypeForInsight(insight));
  const offset = chartType === "bar" ? barOffset(daysBetween(previousStart, currentStart)) : 0;
  return {
    metric: getMetricForInsight(insight, {
      ...providersOf(createDiscreteChartDataForTracking(tracking, previousStart, currentStart)),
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

export function createPercentageChart(insight: Insight): InsightChart {
  if (!periodBoundsOf(insight)) return NO_CHART;
  return {
    ...NO_CHART,
    metric: getDoughnutChartMetricForInsight(insight),
    timeUnitsPerPage: getPeriodLengthForInsight(insight),
  };
}
