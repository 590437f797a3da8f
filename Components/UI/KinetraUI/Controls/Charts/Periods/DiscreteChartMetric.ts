/** Horizontal values are times in seconds. */
export type DiscreteChartPoint = { x: number; y?: number };

/** A period such as a day or a week. */
export type DiscreteChartSection = {
  /** Where its first time unit begins. */
  start: number;
  /** In time units. */
  length: number;
  /** By metric, each in ascending order. */
  dataPoints: DiscreteChartPoint[][];
  /** By metric; for areas, by plot. */
  dataPlotNames?: string[];
};

/** Stands below the chart; "\n" begins a further line. */
export type DiscreteChartLabel = { x: number; label: string };

/** Whatever is not 0 fixes the vertical range. Bars above `overAchievement` are drawn in two parts. */
export type DiscreteChartValuesRange = { min?: number; max?: number; overAchievement?: number };

export type DiscreteChartTrendLine = { start?: number; end?: number; isPrimary?: boolean };

/** What a period chart shows. */
export type DiscreteChartMetric = {
  /** Asked on every new set of properties. Another `dataVersion` tells that the content is another one. */
  dataProvider(): { data: DiscreteChartSection[]; dataVersion: number };
  labelsProvider(): DiscreteChartLabel[];
  /** The first and the last time that can be scrolled to the centre. */
  dataStartX: number;
  dataEndX: number;
  /** The time at the left edge when the chart opens. */
  viewportStartX: number;
  valuesRange?: DiscreteChartValuesRange;
  trendLines?: DiscreteChartTrendLine[];
  /** Whether dimmed bars and those of the previous period are drawn at all. */
  useSecondaryMetric?: boolean;
  yValueFormatter?(value: number, metricIndex: number, withUnit: boolean): string;
};
