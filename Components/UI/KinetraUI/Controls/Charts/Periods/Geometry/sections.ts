import type { DiscreteChartPoint, DiscreteChartSection } from "../DiscreteChartMetric";

/** `index` is the point's index in the original list. */
export type ChartPoint = { x: number; y?: number; index: number };

export type ChartSection = { start: number; length: number; points: ChartPoint[][]; names: string[] };

const readPoints = (points: DiscreteChartPoint[]): ChartPoint[] =>
  points
    .map(({ x, y }, index) => ({ x, y: Number.isFinite(y) ? y : undefined, index }))
    .filter(({ x }) => Number.isFinite(x))
    .sort((a, b) => a.x - b.x);

/** Sorts the data and leaves out invalid numbers. */
export const readSections = (data: DiscreteChartSection[]): ChartSection[] =>
  data.map(({ start, length, dataPoints, dataPlotNames = [] }) => ({
    start,
    length,
    points: dataPoints.map((points) => readPoints(points ?? [])),
    names: dataPlotNames,
  }));

/** Index of the section with that time. Before the first section it is 0. */
export const findSection = (sections: ChartSection[], x: number) =>
  Math.max(
    sections.findLastIndex(({ start }) => start < x),
    0,
  );
