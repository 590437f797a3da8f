import { hasPlace } from "@framework/Geography/seriesGeometry";
import type { ActivityTimeSeries, RoutePoint, Sample, TimeSeries } from "@framework/Records/ActivityDetails";

const NO_CLOCK = new Set(["timer_stop", "auto_pause", "lap_markers", "snowsport_runs"]);

const isMeasured = (sample: Sample | null) => Number.isFinite(sample?.[0]) && Number.isFinite(sample?.[1]);

function usable<T>(series: TimeSeries<T> | null | undefined, isUsable: (sample: Sample<T>) => boolean) {
  if (!series) return [];
  return series.every(isUsable) ? series : series.filter(isUsable);
}

/** Leaves out samples without a value. Returns the series itself if there are none. */
export const measuredSamples = (series: TimeSeries | null | undefined) => usable(series, isMeasured);

/** Keeps samples without a value, but none without a time. */
export const timedSamples = (series: TimeSeries | null | undefined) =>
  usable(series, (sample: Sample | null) => Number.isFinite(sample?.[0]));

export const placedSamples = (series: TimeSeries<RoutePoint> | null | undefined) => usable(series, hasPlace);

const elevationOf = (sample: Sample<RoutePoint> | null) => {
  const elevation = sample?.[1]?.elevation;
  return Number.isFinite(elevation) ? (elevation as number) : null;
};

export function elevationSamples(series: TimeSeries<RoutePoint>): TimeSeries {
  const elevations: TimeSeries = [];
  for (const sample of series) {
    const elevation = elevationOf(sample);
    if (elevation !== null) elevations.push([sample[0], elevation]);
  }
  return elevations;
}

export function greatestElevation(series: TimeSeries<RoutePoint> | null | undefined) {
  let greatest: number | null = null;
  for (const sample of series ?? []) {
    const elevation = elevationOf(sample);
    if (elevation !== null && (greatest === null || elevation > greatest)) greatest = elevation;
  }
  return greatest;
}

/** Returns the length of the series if every sample is earlier. */
export function indexAtOrAfter(series: TimeSeries<unknown>, time: number) {
  let low = 0;
  let high = series.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (series[middle][0] < time) low = middle + 1;
    else high = middle;
  }
  return low;
}

/** The first value at or after `time`, else the last one; null if there is none. */
export function valueAt<T>(series: TimeSeries<T>, time: number): T | null {
  const sample = series[Math.min(indexAtOrAfter(series, time), series.length - 1)];
  return sample ? sample[1] : null;
}

/** The latest time in any of the series, on the watch's clock. */
export function lastSampleTime(timeSeries: ActivityTimeSeries) {
  let last = 0;
  for (const [name, series] of Object.entries(timeSeries)) {
    const time = NO_CLOCK.has(name) ? 0 : (series as TimeSeries<unknown> | null)?.at(-1)?.[0];
    if (time && time > last) last = time;
  }
  return last;
}
