/*
 * Turns a metric into samples in order of time with their scale, and finds the span of time that
 * several metrics cover together. A series is worked out once for each metric object and then
 * reused, so samples changed inside the same object go unnoticed. Highlights are shifted by the
 * earliest time of the metrics.
 */
import { type GraphMetric, type GraphRange, measuredSamples, type TimeSeries } from "@framework";
import type { TimeRange } from "./GraphProps";

/** The samples of a metric, sorted by time, and their scale. */
export type GraphSeries = { metric: GraphMetric; data: TimeSeries; range: GraphRange };
export type Times = { min: number; max: number };

export const GUIDE_LINES = 5;
const MARKERS_RANGE: GraphRange = { minY: 0, minIndex: 0, maxY: 100, maxIndex: 0, guideLines: [] };

const known = new WeakMap<GraphMetric, GraphSeries>();

function inOrder(series: TimeSeries) {
  // Equal times count as in order. Otherwise a copy is sorted, which leaves the given list as it
  // was.
  const isRising = series.every(([time], index) => !index || time >= series[index - 1][0]);
  return isRising ? series : [...series].sort(([one], [other]) => one - other);
}

export function getSeries(metric: GraphMetric): GraphSeries {
  const before = known.get(metric);
  if (before) return before;
  const data = inOrder(measuredSamples(metric.data));
  const isMarkers = metric.graphType === "markers";
  const range = isMarkers ? MARKERS_RANGE : metric.rangeCalculator({ data, guideLines: GUIDE_LINES });
  const series = { metric, data, range };
  known.set(metric, series);
  return series;
}

function getEnds({ data, metric }: GraphSeries): number[] {
  // Reads only the two ends, which is why the samples must be sorted first.
  if (data.length) return [data[0][0], data[data.length - 1][0]];
  const markers = metric.markersData;
  if (!markers?.length) return [];
  // Markers are taken in the order given. One without an end counts with its start.
  const last = markers[markers.length - 1];
  return [markers[0].xStart, last.xEnd ?? last.xStart];
}

type Metrics = (GraphMetric | null | undefined)[];

export function getTimes(metrics: Metrics): Times {
  const ends = metrics.filter((metric) => !!metric).flatMap((metric) => getEnds(getSeries(metric)));
  if (!ends.length) return { min: 0, max: 1 };
  const min = Math.min(...ends);
  const max = Math.max(...ends);
  // A single sample at 500 gives 500 to 501, so the span has a length to divide by.
  return { min, max: max > min ? max : min + 1 };
}

/** Highlights use the series' own times. Converts to these from seconds since the start of the graph. */
export function toHighlight({ start, end }: TimeRange, metrics: Metrics): TimeRange {
  const { min } = getTimes(metrics);
  return { start: start + min, end: end + min };
}

export function fromHighlight({ start, end }: TimeRange, metrics: Metrics): TimeRange {
  const { min } = getTimes(metrics);
  return { start: start - min, end: end - min };
}
