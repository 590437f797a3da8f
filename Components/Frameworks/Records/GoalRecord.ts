/*
 * Describes a goal as it is read and as it is edited. An edit names its goal by full_type and
 * needs exactly one target when active, but has none when switching off.
 */
import type { TrackingType } from "../Goals/trackingTypes";

export type GoalSource = "watch" | "web" | "body";

export type GoalRecord = {
  active: boolean;
  type: TrackingType;
  full_type: { source: GoalSource; activity: string; period: string; metric: TrackingType };
  /**
   * Target values are strings, so convert them before calculating.
   */
  targets?: { value: string }[];
  time: string;
  muid: string;
  links: { self: string };
};

/** Sets, changes or switches off the goal with this `full_type`. */
export type GoalEditRecord = Pick<GoalRecord, "full_type" | "type"> &
  ({ active: true; targets: [{ value: string }] } | { active: false });

export type WeightMeasurementRecord = { weight_kg: number; datetime_user: string };
