/*
 * Checks how pauses leave single times and whole series, first with `TimerStopAdjuster` alone,
 * then through the copying functions, and last with manual and automatic pauses combined in
 * `ActivityClock`. Sample values are derived from the recorded time, so a result shows which
 * sample survived.
 */
import type { Pause, TimeSeries } from "@framework/Records/ActivityDetails";
import { expect, test } from "vitest";
import { ActivityClock } from "./ActivityClock";
import {
  copyAdjustAndFilterTimeSeries,
  copyAndAdjustTimeSeriesForAllPauses,
  copyAndAdjustTimeSeriesForManualPauses,
  copyAndAdjustTimeSeriesForPauses,
  pauseListsForDetails,
} from "./pauseAdjustment";
import { TimerStopAdjuster } from "./TimerStopAdjuster";

/**
 * A pause is start and duration, so this one covers 10 up to, but not including, 15.
 */
const PAUSES: Pause[] = [[10, 5]];
const samplesAt = (...times: number[]): TimeSeries => times.map((time) => [time, 100 + time]);

test("times without pauses, forwards and back again", () => {
  const adjuster = new TimerStopAdjuster([...PAUSES, [30, 10]]);
  // The steps back to 3 and 14 make the adjuster start over from its first pause. Time 40 ends the
  // second pause and gives 40 - 5 - 10 = 25.
  const times = [5, 10, 12, 15, 20, 3, 12, 29, 30, 39, 40, 14];
  expect(times.map((time) => adjuster.subtractPauseTime(time))).toEqual([
    5, 10, 10, 10, 15, 3, 10, 24, 25, 25, 25, 10,
  ]);
  expect(new TimerStopAdjuster().subtractPauseTime(12)).toBe(12);
});

test("samples recorded in pauses go, and the recorded series stays as it was", () => {
  const series = samplesAt(0, 10, 12, 15, 20);
  const without = copyAndAdjustTimeSeriesForAllPauses([PAUSES], series);
  expect(without).toEqual([
    [0, 100],
    [10, 115],
    [15, 120],
  ]);
  expect(series).toEqual(samplesAt(0, 10, 12, 15, 20));
  // `toBe` demands the same object: without pauses no copy is made.
  expect(copyAndAdjustTimeSeriesForAllPauses([], series)).toBe(series);
  expect(copyAndAdjustTimeSeriesForPauses({}, series)).toBe(series);
  expect(copyAndAdjustTimeSeriesForManualPauses({}, series)).toBe(series);
});

test("where nothing was measured, a filtered copy reads 0", () => {
  const series = [[30, null], [31, 2.5], [32]] as unknown as TimeSeries;
  expect(copyAdjustAndFilterTimeSeries(series, new TimerStopAdjuster())).toEqual([
    [30, 0],
    [31, 2.5],
    [32, 0],
  ]);
});

test("automatic pauses lie on the clock that manual ones have stopped", () => {
  // The automatic pause starts at 300 - 50 = 250 in active time. Recorded 400 becomes 350, then
  // 330.
  const time_series = { timer_stop: [[100, 50]] as Pause[], auto_pause: [[300, 20]] as Pause[] };
  expect(pauseListsForDetails({ time_series })).toEqual([[[100, 50]], [[250, 20]]]);
  const clock = new ActivityClock(time_series);
  const times = [99, 120, 299, 310, 320, 400];
  expect(times.map((time) => clock.movingTime(time))).toEqual([99, 100, 249, 250, 250, 330]);
  expect(times.map((time) => clock.isPaused(time))).toEqual([false, true, false, true, false, false]);
});
