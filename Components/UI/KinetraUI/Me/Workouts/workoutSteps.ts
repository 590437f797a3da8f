/*
 * Flattens the blocks of a workout's interval pattern into a numbered list of steps ready to be
 * drawn. Texts are resolved through the workout itself, colours come from the segment type, and
 * the quantity comes from whatever ends the step. A workout without a pattern gives an empty list.
 */
import {
  type AppImpl,
  type FormattedValue,
  getDistance,
  getDuration,
  getHeartRateZoneName,
  getWorkoutText,
  type IntervalCriterion,
  type WorkoutDetailsRecord,
} from "@framework";

export type WorkoutStep = {
  /** Counts from 1. */
  order: number;
  title?: string;
  description?: string;
  color?: string;
  metricValue?: string;
  metricUnit?: string;
};

const EASY = "#08aaff";
/**
 * `Partial` makes the compiler treat a lookup as possibly undefined, so an unlisted segment type
 * leaves the step without a colour.
 */
const COLORS: Partial<Record<string, string>> = {
  INTERVAL_SEGMENT_TYPE_WORK: "#63c44d",
  INTERVAL_SEGMENT_TYPE_REST: "#ffb618",
  INTERVAL_SEGMENT_TYPE_WARMUP: EASY,
  INTERVAL_SEGMENT_TYPE_COOLDOWN: EASY,
  INTERVAL_SEGMENT_TYPE_NULL: EASY,
};

/** What ends a step. Nothing, if that is a speed or the user. */
function formatEnd(app: AppImpl, criterion: IntervalCriterion = {}): Partial<FormattedValue> | undefined {
  const { duration_in_seconds, distance_in_mm, hr_zone_index } = criterion;
  // The first criterion present wins: duration, then distance, then heart rate zone. Comparing
  // with undefined keeps a zero as a real value.
  if (duration_in_seconds !== undefined) return getDuration(app, duration_in_seconds);
  if (distance_in_mm !== undefined) return getDistance(app, distance_in_mm);
  // A zone has a name but no unit.
  return hr_zone_index === undefined ? undefined : { value: getHeartRateZoneName(app, hr_zone_index) };
}

/** Repeated blocks are listed once. */
export const newWorkoutSteps = (app: AppImpl, workout: WorkoutDetailsRecord): WorkoutStep[] =>
  (workout.interval_pattern?.actions ?? [])
    .flatMap(({ segments }) => segments)
    .map(({ name_key, description_key, segment_type, exit_criteria }, index) => {
      const end = formatEnd(app, exit_criteria);
      // Numbering follows the flattening, so it runs on across blocks: blocks of 1, 2 and 1
      // segments give steps 1 to 4.
      return {
        order: index + 1,
        title: getWorkoutText(workout, name_key),
        description: getWorkoutText(workout, description_key),
        color: COLORS[segment_type],
        metricValue: end?.value,
        metricUnit: end?.unit,
      };
    });
