/*
 * Builds an area chart of two body shares from the splits in the insight's infos. The splits
 * become tracking series, the series become chart sections, and the first plot of the last section
 * sets the range of the x axis. Without points there, the result is NO_CHART.
 */
import type { AppImpl, Insight, TrackingType } from "@framework";
import {
  createDiscreteChartDataForGoalTrackingInsight,
  createTrackingFromInsightSplits,
} from "../ChartData/trackingCharts";
import { getMetricForInsight } from "../Rules/chartMetric";
import { getPeriodLengthForInsight } from "../Rules/insightPeriods";
import { type InsightChart, NO_CHART, providersOf } from "./InsightChart";

const DAY = 86_400;
const LAYERS: TrackingType[] = ["fat_percentage", "muscle_percentage"];

/** Muscle is stacked on top of fat. */
export function createBodyCompositionChart(app: AppImpl, insight: Insight): InsightChart {
  // A layer without info is left out, not drawn as zero. The order of LAYERS decides the order of
  // the series.
  const series = LAYERS.flatMap((type) => {
    const info = insight.infos?.find((one) => one.type === type);
    return info ? [createTrackingFromInsightSplits(type, info.currentSplit, info.previousSplit)] : [];
  });
  const data = createDiscreteChartDataForGoalTrackingInsight(app, insight, series);
  const points = data.at(-1)?.dataPoints[0] ?? [];
  if (!points.length) return NO_CHART;
  const timeUnitsPerPage = getPeriodLengthForInsight(insight);
  // The viewport begins 5% of a page before the first point: for 30 days that is 30 * 86,400 *
  // 0.05 = 129,600 seconds, or a day and a half.
  const [dataStartX, dataEndX] = [points[0].x, points.at(-1)!.x];
  return {
    metric: getMetricForInsight(insight, {
      ...providersOf(data),
      dataStartX,
      dataEndX,
      viewportStartX: dataStartX - timeUnitsPerPage * DAY * 0.05,
    }),
    metricVisuals: [
      { chartType: "area", colorType: "progress" },
      { chartType: "area", colorType: "progress" },
    ],
    useColorForSecondaryMetric: false,
    timeUnitsPerPage,
    isComparisonChart: true,
  };
}
