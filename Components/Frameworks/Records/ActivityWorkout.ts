/*
 * Describes the workout attached to an activity. A pattern consists of actions, each with its
 * segments, and its names are numeric keys whose texts stand in string_map.
 */
import type { WorkoutText } from "./WorkoutText";

export type IntervalCriterion = Partial<
  Record<
    "hr_zone_index" | "distance_in_mm" | "speed_mm_sec" | "duration_in_seconds" | "pace_ms_km" | "cadence",
    number
  >
> & { manual_complete?: unknown };

/**
 * The same kind of criterion says when a segment ends and how hard it should be; either can be
 * absent.
 */
export type IntervalSegment = {
  name_key?: number;
  description_key?: number;
  segment_id: number;
  segment_type: string;
  exit_criteria?: IntervalCriterion;
  intensity_goal?: IntervalCriterion;
};

export type IntervalPattern = {
  name_key: number;
  description_summary_key: number;
  unique_id: string;
  goal: string;
  type: string;
  user_difficulty?: number;
  actions: { sets?: number; segments: IntervalSegment[] }[];
};

export type ActivityWorkout = {
  links: { self: string };
  string_map?: WorkoutText[];
  interval_pattern?: IntervalPattern;
};
