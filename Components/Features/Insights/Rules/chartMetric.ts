import { daysBetween, type Insight } from "@framework";
import type {
  DiscreteChartMetric,
  DiscreteChartTrendLine,
} from "@ui/Controls/Charts/Periods/DiscreteChartMetric";
import { getDetailChartTypeForInsight } from "./chartTypes";

/** A ring that fills as the user gets closer to the goal. */
export type DoughnutChartMetric = {
  graphType: "doughnut";
  fillPercentage: number;
  value: number;
  unit: string;
};

export type InsightChartMetric = (DiscreteChartMetric & { graphType: "discrete" }) | DoughnutChartMetric;

type ChartParts = Pick<
  DiscreteChartMetric,
  "dataProvider" | "labelsProvider" | "dataStartX" | "dataEndX" | "viewportStartX" | "yValueFormatter"
> & {
  showTrendLines?: boolean;
  extraTrendLines?: DiscreteChartTrendLine[];
};

const WITHOUT_TREND: string[] = ["curve", "curve-with-past", "inverse-curve-with-past", "bar"];

export function getDoughnutChartMetricForInsight(insight: Insight): DoughnutChartMetric | undefined {
  const comparison = insight.valueComparisons?.default;
  if (!comparison) return;
  const { achievement, newValue } = comparison;
  const share = achievement?.target ? (100 * achievement.value) / achievement.target : 0;
  return { graphType: "doughnut", fillPercentage: Math.round(share), value: newValue, unit: insight.unit };
}

function trendLinesOf(insight: Insight, extra: DiscreteChartTrendLine[] = []) {
  const comparison = insight.valueComparisons?.default;
  if (!comparison) {
    const [info] = insight.infos ?? [];
    if (!info || insight.displayType !== "single-value-comparison") return;
    return [...extra, { start: info.oldValue ?? 0, end: info.newValue, isPrimary: true }];
  }
  const { oldValue, newValue, changeType } = comparison;
  const hasNoTrend =
    WITHOUT_TREND.includes(getDetailChartTypeForInsight(insight)) ||
    changeType.direction === "no-comparison" ||
    (insight.type === "weight" && insight.displayType !== "trend");
  return hasNoTrend ? undefined : [...extra, { start: oldValue ?? 0, end: newValue, isPrimary: true }];
}

/** The period's target divided by its days. */
function dailyTargetOf({ displayType, valueComparisons }: Insight) {
  const { achievement, currentPeriod, previousPeriod } = valueComparisons?.default ?? {};
  if (displayType !== "goal-long" || !achievement || !currentPeriod || !previousPeriod) return;
  return achievement.target / daysBetween(previousPeriod.startTime, currentPeriod.startTime);
}

export function getMetricForInsight(
  insight: Insight,
  { showTrendLines, extraTrendLines, ...parts }: ChartParts,
): InsightChartMetric | undefined {
  if (insight.displayType === "goal-short") return getDoughnutChartMetricForInsight(insight);
  return {
    ...parts,
    graphType: "discrete",
    useSecondaryMetric: true,
    valuesRange: {
      overAchievement: dailyTargetOf(insight),
      max: insight.type === "body-composition" ? 100 : undefined,
    },
    trendLines: showTrendLines ? trendLinesOf(insight, extraTrendLines) : undefined,
  };
}
