/*
 * Builds the SVG gradient that colours a plot. A horizontal one spans the first to the last time,
 * so it moves with the frame. A vertical one spans the graph's height, unless the series' metric
 * has a colour scale, whose breakpoints then fix the colours to values.
 */
import { ChartGradient } from "@ui/Controls/Charts/Drawing/ChartGradient";
import { mix } from "@ui/Theme/colors";
import type { GraphFrame } from "../GraphFrame";
import type { GraphSeries } from "../series";
import type { PlotGradient } from "./plotGradients";

type SeriesGradientProps = {
  id: string;
  gradient: PlotGradient;
  frame: GraphFrame;
  /** If given, the colours stand at the values at which they begin. */
  series?: GraphSeries;
};

/** Covers the whole graph from left to right, or from the lowest to the highest value. */
export function SeriesGradient({ id, gradient, frame, series }: SeriesGradientProps) {
  const { from, to, direction } = gradient;
  const ends = [
    { color: from, at: 0 },
    { color: to, at: 1 },
  ];
  const { min, max } = frame.times;
  if (direction === "horizontal")
    return <ChartGradient id={id} from={{ x: frame.getX(min) }} to={{ x: frame.getX(max) }} stops={ends} />;
  const breakpoints = series?.metric.colorScale;
  // Without a series or a colour scale the two colours are simply spread over the height, with
  // `from` at the bottom.
  if (!series || !breakpoints)
    return <ChartGradient id={id} from={{ y: frame.size.height }} to={{}} stops={ends} />;
  if (breakpoints.length < 2) throw new Error("colorScale must have at least 2 breakpoints");
  const lowest = breakpoints[0];
  const highest = breakpoints[breakpoints.length - 1];
  // Colours are mixed by index but placed by value: breakpoints 100, 120 and 200 put the half-way
  // mix at 0.2, not 0.5. If all breakpoints are equal, dividing by 1 avoids NaN.
  return (
    <ChartGradient
      id={id}
      from={{ y: frame.getY(lowest, series.range) }}
      to={{ y: frame.getY(highest, series.range) }}
      stops={breakpoints.map((value, index) => ({
        color: mix({ start: from, end: to }, index / (breakpoints.length - 1)),
        at: (value - lowest) / (highest - lowest || 1),
      }))}
    />
  );
}
