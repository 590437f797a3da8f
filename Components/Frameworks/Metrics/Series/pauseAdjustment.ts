import type { ActivityDetails, ActivityTimeSeries, TimeSeries } from "@framework/Records/ActivityDetails";
import { type PauseList, TimerStopAdjuster } from "./TimerStopAdjuster";

type Missing = null | undefined;
type Details = Pick<ActivityDetails, "time_series">;

/** Without pauses it is the series itself. */
export function copyAndAdjustTimeSeries<T>(series: TimeSeries<T>, adjuster: TimerStopAdjuster): TimeSeries<T>;
export function copyAndAdjustTimeSeries<T>(
  series: TimeSeries<T> | Missing,
  adjuster: TimerStopAdjuster,
): TimeSeries<T> | undefined;
export function copyAndAdjustTimeSeries<T>(series: TimeSeries<T> | Missing, adjuster: TimerStopAdjuster) {
  if (!adjuster.hasPauses()) return series ?? undefined;
  return series?.map((sample): [number, T] => [adjuster.subtractPauseTime(sample[0]), sample[1]]);
}

/** Where nothing was measured, it reads 0. */
export function copyAdjustAndFilterTimeSeries(series: TimeSeries | Missing, adjuster: TimerStopAdjuster) {
  if (!adjuster.hasPauses() && series?.every((sample) => Number.isFinite(sample[1]))) return series;
  return series?.map((sample): [number, number] => [
    adjuster.subtractPauseTime(sample[0]),
    Number.isFinite(sample[1]) ? sample[1] : 0,
  ]);
}

/** The watch tells automatic pauses on its own clock, which runs on in manual ones. */
export const autoPausesBetweenStops = ({ timer_stop, auto_pause }: ActivityTimeSeries) =>
  copyAndAdjustTimeSeries(auto_pause, new TimerStopAdjuster(timer_stop));

/** Applied in turn, they turn recorded time into moving time. */
export function pauseListsForDetails({ time_series }: Details): PauseList[] {
  if (!time_series) return [];
  return [time_series.timer_stop, autoPausesBetweenStops(time_series)].filter((list) => list != null);
}

/** Changes the series: samples recorded in a pause go, later ones move up. */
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

/** On the clock of graphs and maps. */
export const copyAndAdjustTimeSeriesForManualPauses = <T>(
  { time_series }: Details,
  series: TimeSeries<T>,
): TimeSeries<T> =>
  time_series ? copyAndAdjustTimeSeries(series, new TimerStopAdjuster(time_series.timer_stop)) : series;

export const copyAndAdjustTimeSeriesForPauses = <T>(details: Details, series: TimeSeries<T>) =>
  copyAndAdjustTimeSeriesForAllPauses(pauseListsForDetails(details), series);
