import type { ActivityDetails, ActivityTimeSeries, TimeSeries } from "@framework/Records/ActivityDetails";
import { type PauseList, TimerStopAdjuster } from "./TimerStopAdjuster";

type Missing = null | undefined;
type Details = Pick<ActivityDetails, "time_series">;

/** Returns the series itself if there are no pauses. */
export function copyAndAdjustTimeSeries<T>(series: TimeSeries<T>, adjuster: TimerStopAdjuster): TimeSeries<T>;
export function copyAndAdjustTimeSeries<T>(
  series: TimeSeries<T> | Missing,
  adjuster: TimerStopAdjuster,
): TimeSeries<T> | undefined;
export function copyAndAdjustTimeSeries<T>(series: TimeSeries<T> | Missing, adjuster: TimerStopAdjuster) {
  if (!adjuster.hasPauses()) return series ?? undefined;
  return series?.map((sample): [number, T] => [adjuster.subtractPauseTime(sample[0]), sample[1]]);
}

/** Gaps, where nothing was measured, get the value 0. */
export function copyAdjustAndFilterTimeSeries(series: TimeSeries | Missing, adjuster: TimerStopAdjuster) {
  if (!adjuster.hasPauses() && series?.every((sample) => Number.isFinite(sample[1]))) return series;
  return series?.map((sample): [number, number] => [
    adjuster.subtractPauseTime(sample[0]),
    Number.isFinite(sample[1]) ? sample[1] : 0,
  ]);
}

/** The watch's clock runs on in manual pauses, and automatic pauses are recorded on that clock. */
export const autoPausesBetweenStops = ({ timer_stop, auto_pause }: ActivityTimeSeries) =>
  copyAndAdjustTimeSeries(auto_pause, new TimerStopAdjuster(timer_stop));

/** Apply them one after the other to turn recorded time into moving time. */
export function pauseListsForDetails({ time_series }: Details): PauseList[] {
  if (!time_series) return [];
  return [time_series.timer_stop, autoPausesBetweenStops(time_series)].filter((list) => list != null);
}

/** Changes the series itself: drops samples that lie in a pause and moves later ones up. */
export function adjustTimeSeriesForPauses<T>(series: TimeSeries<T>, pauses: PauseList | Missing) {
  if (!pauses?.length) return;
  const adjuster = new TimerStopAdjuster(pauses);
  let kept = 0;
  for (const [time, value] of series)
    if (!adjuster.isPaused(time)) series[kept++] = [adjuster.subtractPauseTime(time), value];
  series.length = kept;
}

export function copyAndAdjustTimeSeriesForAllPauses<T>(lists: PauseList[] | Missing, series: TimeSeries<T>) {
  if (!lists?.length) return series;
  const copy = [...series];
  for (const pauses of lists) adjustTimeSeriesForPauses(copy, pauses);
  return copy;
}

/** Gives the times that graphs and maps use. */
export const copyAndAdjustTimeSeriesForManualPauses = <T>(
  { time_series }: Details,
  series: TimeSeries<T>,
): TimeSeries<T> =>
  time_series ? copyAndAdjustTimeSeries(series, new TimerStopAdjuster(time_series.timer_stop)) : series;

export const copyAndAdjustTimeSeriesForPauses = <T>(details: Details, series: TimeSeries<T>) =>
  copyAndAdjustTimeSeriesForAllPauses(pauseListsForDetails(details), series);
