import type { ExtraPointIndicator } from "@ui/Controls/Charts/Periods/KinetraDiscreteChartProps";
import type { MetricVisual } from "@ui/Controls/Charts/Periods/MetricVisual";
import type { ChartSection } from "../ChartData/sections";
import type { InsightChartMetric } from "../Rules/chartMetric";

/** All that the small chart of a card or tile draws. */
export type InsightChart = {
  /** Nothing: there is no chart. */
  metric?: InsightChartMetric;
  metricVisuals: MetricVisual[];
  useColorForSecondaryMetric: boolean;
  /** In days. */
  timeUnitsPerPage: number;
  isComparisonChart: boolean;
  extraPointIndicators?: ExtraPointIndicator[];
};

export const NO_CHART: InsightChart = {
  metricVisuals: [],
  useColorForSecondaryMetric: false,
  timeUnitsPerPage: 1,
  isComparisonChart: false,
};

let version = 0;

/** Charts compute their scales anew for another version only. */
export function providersOf(data: ChartSection[]) {
  version++;
  const provided = { data, dataVersion: version };
  return { dataProvider: () => provided, labelsProvider: () => [] };
}
