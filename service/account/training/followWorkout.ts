/*
 * Translates a catalogue workout into the efforts that the simulated athlete makes, step by step.
 * The sets are written out in full, then each segment gets an intensity from `effortFor` and an
 * end from `endOf`. The efforts and the segment ids are returned as parallel lists.
 */
import { type Athlete, topSpeedOn, zoneLimits } from "../athlete";
import type { EffortStep } from "../physics/Session";
import { SPORTS, type Sport } from "../physics/sports";
import type { IntervalCriterion, IntervalSegment } from "../types";
import { createTraining } from "./catalogue";

/**
 * Built once and shared by later calls, so it must not be changed here.
 */
const { workouts } = createTraining();

/** Running workouts in which every step ends after a time. */
export const TIMED_WORKOUTS = ["501", "502", "503", "504"];

/**
 * The index is the heart rate zone; 0 serves steps without a goal.
 */
const EFFORT_IN_ZONE = [0.5, 0.42, 0.51, 0.64, 0.79, 0.96];
const UNTIL_PRESSED = 240;
const UNTIL_SKIPPED = 7;

/**
 * The first criterion present wins, and a zero counts as absent.
 */
function endOf(exit: IntervalCriterion, limits: number[]): Omit<EffortStep, "effort"> {
  if (exit.duration_in_seconds) return { seconds: exit.duration_in_seconds };
  if (exit.distance_in_mm) return { metres: exit.distance_in_mm / 1000 };
  if (exit.hr_zone_index) return { heartRate: limits[exit.hr_zone_index] };
  return { seconds: UNTIL_PRESSED };
}

function effortFor({ segment_type, intensity_goal = {} }: IntervalSegment, topSpeed: number): number {
  const { pace_ms_km, speed_mm_sec, hr_zone_index, cadence } = intensity_goal;
  // 240,000 ms per km is 1,000,000 / 240,000 = 4.17 m/s, then taken as a fraction of the top
  // speed.
  if (pace_ms_km) return 1_000_000 / pace_ms_km / topSpeed;
  if (speed_mm_sec) return speed_mm_sec / 1000 / topSpeed;
  if (cadence) return EFFORT_IN_ZONE[segment_type.endsWith("WORK") ? 4 : 1];
  return EFFORT_IN_ZONE[hr_zone_index ?? 0];
}

type Choice = { sport?: Sport; skippedStep?: number };

/** The efforts of a user who follows the workout. */
export function followWorkout(
  id: string,
  athlete: Athlete,
  start: number,
  { sport = SPORTS.run, skippedStep }: Choice = {},
) {
  const topSpeed = topSpeedOn(athlete, start) * sport.speed;
  // Workout 506 becomes 1 + 10 × 2 + 1 = 22 steps, in which index 9 is the fifth fast lap.
  // Repeated sets repeat their segment ids.
  const segments = workouts[id].interval_pattern.actions.flatMap((action) =>
    Array.from({ length: action.sets }, () => action.segments).flat(),
  );
  const efforts = segments.map(
    (segment, index): EffortStep => ({
      effort: effortFor(segment, topSpeed),
      cadence: segment.intensity_goal?.cadence,
      ...(index === skippedStep
        ? { seconds: UNTIL_SKIPPED }
        : endOf(segment.exit_criteria, zoneLimits(athlete))),
    }),
  );
  return { efforts, segments: segments.map(({ segment_id }) => segment_id) };
}
