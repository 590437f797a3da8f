/*
 * Draws measurements as dots with trend lines and writes some of the values beside them. The
 * measurements are first sorted by time, because the x range, the page width and the choice of
 * labels depend on the first and last entry. Without measurements the result is NO_CHART.
 */
import { type AppImpl, daysBetween, type Insight, type InsightValue, mean } from "@framework";
import type { ExtraPointIndicator } from "@ui/Controls/Charts/Periods/KinetraDiscreteChartProps";
import { createDiscreteChartDataForMeasurementInsight } from "../ChartData/trackingCharts";
import { getMetricForInsight } from "../Rules/chartMetric";
import { getPeriodLengthForInsight } from "../Rules/insightPeriods";
import { getMetricValueForInsight } from "../Texts/valueTexts";
import { type InsightChart, NO_CHART, providersOf } from "./InsightChart";

const DAY = 86_400;
/** Share of the width that stays empty on each side. */
const MARGIN = 0.05;

/**
 * The weights that are written beside their dots: first, middle and last of a few, or last and highest (or
 * lowest) of a trend.
 */
function namedValues({ displayType }: Insight, values: InsightValue[]): InsightValue[] {
  // The list must be sorted and not empty; createWeightChart sees to both before it calls
  // indicatorsOf.
  const last = values.at(-1)!;
  // Five values give the indexes 0, 2 and 4.
  if (displayType === "discrete") return [values[0], values[Math.floor(values.length / 2)], last];
  if (displayType !== "trend") return [];
  const average = mean(values.map(({ value }) => value));
  // The label goes to the extreme on the far side of the average. For 80, 82, 78 the average is 80
  // and the last value lies below it, so the highest, 82, is named. A last value equal to the
  // average selects the lowest.
  const sign = last.value < average ? 1 : -1;
  return [last, values.reduce((found, one) => (sign * (one.value - found.value) > 0 ? one : found))];
}

/**
 * Only the label is converted for display; the point keeps the stored number as its y.
 */
function indicatorsOf(app: AppImpl, insight: Insight, values: InsightValue[]): ExtraPointIndicator[] {
  return namedValues(insight, values).map(({ time, value: y }) => {
    const { value, unit } = getMetricValueForInsight(app, insight, y);
    return { point: { x: time.unix(), y }, label: `${value} ${unit}` };
  });
}

export function createWeightChart(app: AppImpl, insight: Insight): InsightChart {
  const unordered = insight.valueComparisons?.default?.currentPeriod.values ?? [];
  if (!unordered.length) return NO_CHART;
  const values = unordered.toSorted((a, b) => a.time.valueOf() - b.time.valueOf());
  const [first, last] = [values[0].time, values.at(-1)!.time];
  const { additionalPeriods = [] } = insight;
  // Both end days count: measurements on the 1st and the 8th give 7 + 1 = 8 days. The page is then
  // 8 * 1.1 = 8.8 days wide and opens 0.4 days before the first dot.
  const days = additionalPeriods.length ? getPeriodLengthForInsight(insight) : daysBetween(first, last) + 1;
  const earlier = additionalPeriods[0]?.currentPeriod.values ?? [];
  return {
    metric: getMetricForInsight(insight, {
      ...providersOf(createDiscreteChartDataForMeasurementInsight(insight, values)),
      dataStartX: first.unix(),
      dataEndX: last.unix(),
      viewportStartX: first.unix() - days * DAY * MARGIN,
      showTrendLines: true,
      extraTrendLines: earlier.length
        ? [{ start: earlier[0].value, end: earlier.at(-1)!.value, isPrimary: false }]
        : [],
    }),
    metricVisuals: [
      { chartType: "dot", colorType: "progress" },
      { chartType: "dot", colorType: "progress" },
    ],
    useColorForSecondaryMetric: false,
    timeUnitsPerPage: days * (1 + 2 * MARGIN),
    isComparisonChart: true,
    extraPointIndicators: indicatorsOf(app, insight, values),
  };
}
