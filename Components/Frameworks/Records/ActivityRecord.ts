/*
 * Describes a recorded activity and its comparison with similar users. ActivityRecord carries the
 * identity, times, links and optional aggregates of one activity. ActivityCohortRecord points back
 * to it by activity_id and adds the medians and percentiles of a cohort.
 */
import type { BoundingBox } from "./BoundingBox";

/** Totals and averages in base units; a device may leave out any of them. */
export type ActivityAggregates = Partial<
  Record<
    | "active_time_total"
    | "moving_time_total"
    | "elapsed_time_total"
    | "distance_total"
    | "trail_distance_total"
    | "climb_total"
    | "descent_total"
    | "lengths_total"
    | "metabolic_energy_total"
    | "speed_avg"
    | "moving_speed_avg"
    | "speed_3d_max"
    | "heartrate_avg"
    | "cadence_avg"
    | "steps_total"
    | "gradient_min"
    | "snowsport_run_count"
    | "activity_score"
    | "hrz_none"
    | "green_in_regulation"
    | "round_strokes"
    | "round_putts"
    | "sleep_asleep_daily"
    | "fat_daily"
    | "muscle_daily"
    | "weight_daily"
    | "vo2_max"
    | "fit_age",
    number
  >
> & { hrz_dist?: number[] };

/**
 * Only self is certain to be there; check the others before use. As self changes with the
 * activity, it suits as a key for data that must expire on a change, but not as a lasting
 * identity.
 */
export type ActivityLinks = {
  /** Identifies this version of the activity: each change gives it a new link. */
  self: string;
  image?: string;
  webview?: string;
  share?: string;
  workout?: string;
};

/**
 * Aggregates can be missing as a whole as well as one by one, so a total needs a check at both
 * levels.
 */
export type ActivityRecord = {
  id: number;
  activity_type_id_hx: number;
  full_type?: string;
  start_datetime: string;
  start_datetime_user: string;
  display_offset_seconds?: number;
  labels?: { name?: string };
  bounding_box?: BoundingBox;
  zones?: number[];
  aggregates?: ActivityAggregates;
  links: ActivityLinks;
  course_id?: number;
  course_name?: string;
  course_par?: string;
  round_id?: number;
  stableford_system?: string;
};

/**
 * Medians and percentiles share these keys, which are also names of aggregates, so one key finds a
 * user's value, the median and the percentile. Any of the three may be absent.
 */
export type CohortValues = Partial<
  Record<
    "active_time_total" | "distance_total" | "steps_total" | "metabolic_energy_total" | "moving_speed_avg",
    number
  >
>;

export type Cohort = {
  cohort: string;
  features: { age?: string; gender?: string; distance?: string };
  medians: CohortValues;
  percentiles: CohortValues;
};

/** How one activity compares with those of similar users. */
export type ActivityCohortRecord = Cohort & {
  id: string;
  activity_id: number;
  start_datetime_user: string;
  links: { self: string };
};
