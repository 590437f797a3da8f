import type { Picture } from "@framework/Pictures/icon";

export type SummaryType =
  | "active_time_total"
  | "moving_time_total"
  | "distance_total"
  | "trail_distance_total"
  | "metabolic_energy_total"
  | "speed_avg"
  | "max_speed"
  | "max_altitude"
  | "climb_total"
  | "descent_total"
  | "heartrate_avg"
  | "run_count"
  | "gradient"
  | "strokes_per_min"
  | "cadence_avg"
  | "steps_total"
  | "strides_per_min"
  | "activity_score"
  | "golf_par"
  | "golf_score"
  | "golf_longest_shot_distance"
  | "golf_gir"
  | "golf_avg_putts_per_hole"
  | "golf_putts_per_round"
  | "sleep"
  | "fat_percentage"
  | "muscle_percentage"
  | "weight"
  | "vo2_max"
  | "fit_age";

/** One labelled value of an activity, a day or a golf round. Screens find it by its type. */
export type SummaryMetricEntry = {
  type: SummaryType;
  value: string;
  rawValue: number;
  unit: string;
  label: string;
  icon: Picture;
  /** Also shown when the value is 0 or less. */
  canBeNegative?: boolean;
  /** A tap shows how the value developed through the day. */
  clickable?: boolean;
};
