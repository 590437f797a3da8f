/*
 * Finds the lowest and highest value of one metric within a span of time and makes a usable scale
 * of them. A span without values falls back to all values, and a metric without any gets 0 to 1.
 * The result has a height above zero, so positions can be divided by it.
 */
import type { MetricVisual } from "../MetricVisual";
import type { ChartSection } from "./sections";

export type ValueRange = { min: number; max: number };

const ZERO_BASED = new Set(["bar", "area", "inverse-curve-with-past"]);

/**
 * A visual without a type counts as bars.
 */
const isZeroBased = ({ chartType }: MetricVisual) => ZERO_BASED.has(chartType ?? "bar");

type Span = { from: number; to: number };

/**
 * The end of the span is exclusive. If no value is found, min stays above max, which the caller
 * takes as the sign for none.
 */
function getExtent(sections: ChartSection[], metric: number, { from, to }: Span): ValueRange {
  let min = Number.POSITIVE_INFINITY;
  let max = Number.NEGATIVE_INFINITY;
  for (const { points } of sections)
    for (const { x, y } of points[metric] ?? [])
      if (y !== undefined && x >= from && x < to) {
        min = Math.min(min, y);
        max = Math.max(max, y);
      }
  return { min, max };
}

const ALL: Span = { from: Number.NEGATIVE_INFINITY, to: Number.POSITIVE_INFINITY };

/** Lowest and highest value between two times. If there is none in between, all values count. */
export function getValueRange(
  sections: ChartSection[],
  metric: number,
  visual: MetricVisual,
  span = ALL,
): ValueRange {
  const extent = getExtent(sections, metric, span);
  // The comparison with ALL ends the recursion after one more try.
  if (extent.min > extent.max)
    return span === ALL ? { min: 0, max: 1 } : getValueRange(sections, metric, visual);
  const min = isZeroBased(visual) ? 0 : extent.min;
  const max = Math.max(min, extent.max);
  // Two values of 4 give 3 to 5, which puts them in the middle.
  return min === max ? { min: min - 1, max: max + 1 } : { min, max };
}
