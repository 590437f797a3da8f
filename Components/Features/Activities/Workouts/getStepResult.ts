/*
 * Judges a done step against its plan and returns the text of its result. A step that stopped
 * short is skipped, and one that is ended by a heart-rate zone tells how long it took to get
 * there. In other cases the samples of the target's series are counted against a range. The order
 * matters, since the first case that applies decides.
 */
import {
  type AppImpl,
  getDuration,
  type IntervalCriterion,
  type IntervalSegment,
  type TimeSeries,
} from "@framework";
import { getZoneRange } from "./stepTexts";
import type { WorkoutSeries } from "./WorkoutSeries";

export type SegmentTimeRange = { start: number; end: number };
type ValueRange = { min: number; max?: number };

const TOLERANCE = 0.1;
/** A step that is this much too short still counts as done. */
const DURATION_SLACK = 10;
/**
 * In millimetres like distance_in_mm, so 10 metres.
 */
const DISTANCE_SLACK = 10_000;

/**
 * Both ends belong to the range, so a sample on the border of two steps counts for both.
 */
const samplesWithin = (series: TimeSeries, { start, end }: SegmentTimeRange) =>
  series.filter(([time]) => start <= time && time <= end);

/**
 * A range without max accepts no value. That happens for a zone whose end is not in zones.
 */
const isWithin = (value: number, { min, max }: ValueRange) =>
  max !== undefined && min <= value && value <= max;

/** In metres. Samples that still read 0 are skipped: the distance was not yet being measured. */
function getCovered(distance: TimeSeries, { start, end }: SegmentTimeRange) {
  // The reading at the end, less the first reading from the start on that is not 0. Readings of 0,
  // 100 and 1090 give 990.
  const last = distance.findLast(([time]) => time <= end);
  const later = distance.filter(([time]) => time >= start);
  if (!last || !later.length) return 0;
  return last[1] - (later.find(([, metres]) => metres !== 0)?.[1] ?? 0);
}

/** True if the step ended too early, by more than the slack. */
function isLeftOut(
  { duration_in_seconds, distance_in_mm }: IntervalCriterion,
  range: SegmentTimeRange,
  { distance }: WorkoutSeries,
) {
  // If a duration is set, the distance is not looked at. Of 300 seconds, 290 are still enough and
  // 289.5 are not.
  if (duration_in_seconds !== undefined)
    return duration_in_seconds - (range.end - range.start) > DURATION_SLACK;
  if (distance_in_mm === undefined || !distance) return false;
  // Metres become millimetres: 990 m of a kilometre leave 10,000, which is not more than the
  // slack.
  return distance_in_mm - 1000 * getCovered(distance, range) > DISTANCE_SLACK;
}

const around = (value: number): ValueRange => ({
  min: (1 - TOLERANCE) * value,
  max: (1 + TOLERANCE) * value,
});

/** The series to judge the target by, and the range in which its values should lie. */
function getGoalRange(
  { hr_zone_index, pace_ms_km, speed_mm_sec, cadence }: IntervalCriterion,
  series: WorkoutSeries,
  zones?: number[],
): [TimeSeries, ValueRange] | undefined {
  // A target whose series is missing falls through to the next one. If none fits, the result is
  // undefined.
  if (hr_zone_index !== undefined && series.heartrate)
    return [series.heartrate, getZoneRange(zones, hr_zone_index)];
  // Milliseconds per kilometre become metres per second: 250,000 gives 4, with a range from 3.6 to
  // 4.4. A pace of 0 is passed over, as it cannot be divided by.
  if (pace_ms_km && series.speed) return [series.speed, around(1_000_000 / pace_ms_km)];
  if (speed_mm_sec !== undefined && series.speed) return [series.speed, around(speed_mm_sec / 1000)];
  if (cadence !== undefined && series.cadence) return [series.cadence, around(cadence)];
}

type Step = { segment: IntervalSegment; range: SegmentTimeRange; series: WorkoutSeries; zones?: number[] };

/** Skipped, reached after some time, or the share of the time in which the target was held. */
export function getStepResult(app: AppImpl, { segment, range, series, zones }: Step): string | undefined {
  const { exit_criteria = {}, intensity_goal = {} } = segment;
  const { workouts__result_skipped, workouts__result_reach_time, workouts__result_percentage } =
    app.strings();
  const { substituteValues } = app.getLocalizer();
  if (isLeftOut(exit_criteria, range, series)) return workouts__result_skipped;

  const { duration_in_seconds, distance_in_mm, hr_zone_index } = exit_criteria;
  // The zone ends the step only if neither a duration nor a distance is set.
  const isTimedByZone = (duration_in_seconds ?? distance_in_mm) === undefined && hr_zone_index !== undefined;
  if (isTimedByZone && series.heartrate) {
    const zone = getZoneRange(zones, hr_zone_index);
    const reached = samplesWithin(series.heartrate, range).find(([, beats]) => isWithin(beats, zone));
    if (!reached) return workouts__result_skipped;
    // Counted from the start of the step, not of the recording.
    const { value = "", unit = "" } = getDuration(app, reached[0] - range.start) ?? {};
    return substituteValues(workouts__result_reach_time, value, unit);
  }

  const goal = getGoalRange(intensity_goal, series, zones);
  if (!goal) return undefined;
  const samples = samplesWithin(goal[0], range);
  const held = samples.filter(([, value]) => isWithin(value, goal[1]));
  // Samples are counted: 2 of 3 give 67. Without samples the share is 0, which avoids dividing by
  // zero.
  const share = samples.length ? Math.round((100 * held.length) / samples.length) : 0;
  return substituteValues(workouts__result_percentage, String(share));
}
