import type { IntervalPattern } from "./ActivityWorkout";
import type { WorkoutText } from "./WorkoutText";

/** A workout on offer. */
export type WorkoutCrossReference = {
  unique_id: string;
  goal: string;
  bitfield_of_activity_types: string;
  name_key?: number;
  description_summary_key?: number;
};

export type WorkoutCatalogue = {
  interval_cross_references: WorkoutCrossReference[];
  /** The service's id of each workout, by `unique_id`. */
  id_mapping: Record<string, string>;
  string_map: WorkoutText[];
};

/** One workout of the catalogue, under the id by which it was asked for. */
export type WorkoutDetailsRecord = {
  id: string;
  string_map: WorkoutText[];
  interval_pattern?: IntervalPattern;
};

/** From easy to hard, with the standard in the middle. */
export const WORKOUT_DIFFICULTIES = [-10, -5, 0, 5, 10] as const;
export type WorkoutDifficulty = (typeof WORKOUT_DIFFICULTIES)[number];
