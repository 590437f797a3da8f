import type { ExtraPointIndicator } from "@ui/Controls/Charts/Periods/KinetraDiscreteChartProps";
import type { MetricVisual } from "@ui/Controls/Charts/Periods/MetricVisual";
import type { ChartSection } from "../ChartData/sections";
import type { InsightChartMetric } from "../Rules/chartMetric";

/** Everything that the small chart of a card or tile needs. */
export type InsightChart = {
  /** Absent if there is no chart. */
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

/** A new version makes charts compute their scales again. */
export function providersOf(data: ChartSection[]) {
  version++;
  const provided = { data, dataVersion: version };
  return { dataProvider: () => provided, labelsProvider: () => [] };
}
