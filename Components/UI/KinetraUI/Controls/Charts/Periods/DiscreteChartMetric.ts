/** `x` is a time in seconds. */
export type DiscreteChartPoint = { x: number; y?: number };

/** A period such as a day or a week. */
export type DiscreteChartSection = {
  /** Time at which it begins. */
  start: number;
  /** Number of time units, such as the days of a week. */
  length: number;
  /** One list for each metric, sorted by time. */
  dataPoints: DiscreteChartPoint[][];
  /** One name for each metric. In area charts, one for each area. */
  dataPlotNames?: string[];
};

/** Written below the chart. "\n" starts a new line. */
export type DiscreteChartLabel = { x: number; label: string };

/** Fixes the scale, except for values that are 0. Bars above `overAchievement` are drawn in two parts. */
export type DiscreteChartValuesRange = { min?: number; max?: number; overAchievement?: number };

export type DiscreteChartTrendLine = { start?: number; end?: number; isPrimary?: boolean };

/** What a period chart shows. */
export type DiscreteChartMetric = {
  /** Called whenever the chart gets new props. Return another `dataVersion` if the data have changed. */
  dataProvider(): { data: DiscreteChartSection[]; dataVersion: number };
  labelsProvider(): DiscreteChartLabel[];
  /** The times that can be scrolled to the middle, from first to last. */
  dataStartX: number;
  dataEndX: number;
  /** The time at the left edge at first. */
  viewportStartX: number;
  valuesRange?: DiscreteChartValuesRange;
  trendLines?: DiscreteChartTrendLine[];
  /** Whether to draw dimmed bars and those of the period before. */
  useSecondaryMetric?: boolean;
  yValueFormatter?(value: number, metricIndex: number, withUnit: boolean): string;
};
