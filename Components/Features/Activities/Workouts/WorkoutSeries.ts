/*
 * Prepares the recorded series for judging a workout and finds the steps that were done in them.
 * getWorkoutSeries puts the five series through the same adjuster, so that their times stay
 * comparable. getDoneSteps then pairs start and end markers in the order in which they come.
 */
import {
  type ActivityDetails,
  type ActivityTimeSeries,
  copyAndAdjustTimeSeries,
  TimerStopAdjuster,
  type TimeSeries,
  taggedLog,
} from "@framework";

const { debug } = taggedLog("WorkoutsUtilities");

/** The series that a workout is judged by. Times do not count manual pauses. */
export type WorkoutSeries = Pick<
  ActivityTimeSeries,
  "markers" | "heartrate" | "speed" | "cadence" | "distance"
>;

export function getWorkoutSeries({ time_series = {} }: ActivityDetails): WorkoutSeries {
  const adjuster = new TimerStopAdjuster(time_series.timer_stop);
  const adjust = <T>(series?: TimeSeries<T>) => copyAndAdjustTimeSeries(series, adjuster);
  return {
    markers: adjust(time_series.markers),
    heartrate: adjust(time_series.heartrate),
    speed: adjust(time_series.speed),
    cadence: adjust(time_series.cadence),
    distance: adjust(time_series.distance),
  };
}

/** A step that the user did. It has no `end` if the next step interrupted it. */
export type DoneStep = { segmentId: number; start: number; end?: number };

/**
 * Looks just at the last sample of each series, so it relies on samples in order of time. Without
 * samples the result is 0.
 */
const getLastTime = (series: WorkoutSeries) =>
  Math.max(0, ...Object.values(series).map((samples) => samples?.at(-1)?.[0] ?? 0));

export function getDoneSteps(series: WorkoutSeries): DoneStep[] {
  const done: DoneStep[] = [];
  let open: DoneStep | undefined;
  for (const [time, { type, segment_id }] of series.markers ?? []) {
    if (type === "SEGMENT_START") {
      // The open step goes in without an end, because the next start cuts it off.
      if (open) done.push(open);
      open = { segmentId: segment_id, start: time };
    } else if (open) {
      done.push({ ...open, end: time });
      open = undefined;
    } else debug("Ignoring workout segment terminating without starting.");
  }
  // No marker closed this step, so it ends with the latest sample of any series.
  if (open) done.push({ ...open, end: getLastTime(series) });
  return done;
}
