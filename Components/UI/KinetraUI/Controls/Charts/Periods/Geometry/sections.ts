import type { DiscreteChartPoint, DiscreteChartSection } from "../DiscreteChartMetric";

/** `index` is the point's place in the list it came from. */
export type ChartPoint = { x: number; y?: number; index: number };

export type ChartSection = { start: number; length: number; points: ChartPoint[][]; names: string[] };

const readPoints = (points: DiscreteChartPoint[]): ChartPoint[] =>
  points
    .map(({ x, y }, index) => ({ x, y: Number.isFinite(y) ? y : undefined, index }))
    .filter(({ x }) => Number.isFinite(x))
    .sort((a, b) => a.x - b.x);

/** What can be drawn of the data, whatever they hold. */
export const readSections = (data: DiscreteChartSection[]): ChartSection[] =>
  data.map(({ start, length, dataPoints, dataPlotNames = [] }) => ({
    start,
    length,
    points: dataPoints.map((points) => readPoints(points ?? [])),
    names: dataPlotNames,
  }));

/** Of the last section that begins before a time; the first one's without any. */
export const findSection = (sections: ChartSection[], x: number) =>
  Math.max(
    sections.findLastIndex(({ start }) => start < x),
    0,
  );
