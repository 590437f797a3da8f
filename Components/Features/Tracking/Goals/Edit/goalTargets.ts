/*
 * Works out what a goal editor offers as a target, with its limits and step, and converts targets
 * between the stored unit and the user's unit. Source, activity, metric and unit preferences form
 * a name that is looked up in one table; a monthly goal takes the weekly entry times four. The two
 * conversions run in opposite directions over the same table of scales, so a metric listed there
 * is handled both ways. Active time is the exception, with its own branch in both.
 */
import {
  activityTypeOf,
  type GoalRecord,
  type StringTable,
  Units,
  type UserPreferences,
  WeightHeightHelper,
} from "@framework";

/** Identifies a goal. */
export type GoalIdentity = GoalRecord["full_type"];

/** Limits for the target, in the user's unit. */
export type TargetSpec = {
  title: keyof StringTable;
  unit: keyof StringTable;
  initial: number;
  min: number;
  max: number;
  step: number;
};

const target = (
  title: keyof StringTable,
  unit: keyof StringTable,
  initial: number,
  [min, max]: [number, number],
  step: number,
): TargetSpec => ({ title, unit, initial, min, max, step });

const weight = WeightHeightHelper;

/** Goals that can be set for a week or a month have the values for a week here. */
const targets = {
  activities_sum: target("goal", "unit_activities", 4, [1, 30], 1),
  distanceShort_km: target("goals_metric_distance", "unit_km", 10, [1, 80], 1),
  distanceShort_mi: target("goals_metric_distance", "unit_miles", 6, [1, 50], 0.5),
  distanceLong_km: target("goals_metric_distance", "unit_km", 40, [1, 300], 5),
  distanceLong_mi: target("goals_metric_distance", "unit_miles", 25, [1, 200], 5),
  distanceTracking_km: target("goals_metric_distance", "unit_km", 40, [1, 200], 5),
  distanceTracking_mi: target("goals_metric_distance", "unit_miles", 25, [1, 200], 5),
  active_time_sum: target("goals_metric_active_time", "unit_minutes_ext", 110, [10, 1800], 30),
  energy_kcal: target("goals_metric_energy", "unit_kcal", 2300, [1, 99999], 50),
  energy_kJ: target("goals_metric_energy", "unit_kJ", 9600, [1, 99999], 100),
  steps_sum: target("goals_metric_steps", "unit_steps", 10000, [1, 99999], 500),
  weight_kg: target(
    "goals_metric_weight",
    "unit_kg",
    weight.DEFAULT_WEIGHT_IN_KG,
    [weight.WEIGHT_MIN_KG, weight.WEIGHT_MAX_KG],
    0.1,
  ),
  weight_lbs: target(
    "goals_metric_weight",
    "unit_lb",
    weight.DEFAULT_WEIGHT_IN_LB,
    [weight.WEIGHT_MIN_LB, weight.WEIGHT_MAX_LB],
    1,
  ),
  fat_percentage: target("goals_metric_body_fat", "unit_percentage", 24.5, [3, 50], 0.1),
  muscle_percentage: target("goals_metric_muscle", "unit_percentage", 36.5, [25, 60], 0.1),
};

/**
 * Goals of the watch share one range whatever the activity. "all" is tested before the lookup
 * because Number("all") is NaN.
 */
function distanceOf({ source, activity }: GoalIdentity) {
  if (source === "watch") return "distanceTracking";
  const isLong = activity === "all" || activityTypeOf(Number(activity)).goal?.distance === "long";
  return isLong ? "distanceLong" : "distanceShort";
}

/**
 * The result must match a key of `targets` letter for letter: a distance goal of the watch in
 * miles becomes "distanceTracking_mi". Metrics without a choice of unit, such as "steps_sum", are
 * keys as they stand.
 */
function nameOf(goal: GoalIdentity, { unitOfLength, unitOfEnergy, unitOfMass }: UserPreferences) {
  if (goal.metric === "distance_sum") return `${distanceOf(goal)}_${unitOfLength}`;
  if (goal.metric === "energy_sum") return `energy_${unitOfEnergy}`;
  return goal.metric === "weight" ? `weight_${unitOfMass}` : goal.metric;
}

const WEEKS_A_MONTH = 4;

/** Undefined for fitness points, whose target is fixed. */
export function findTarget(goal: GoalIdentity, preferences: UserPreferences): TargetSpec | undefined {
  // The cast admits names without an entry, such as "pas_sum", which give undefined.
  const found = (targets as Partial<Record<string, TargetSpec>>)[nameOf(goal, preferences)];
  if (!found || goal.period !== "monthly") return found;
  const { initial, min, max } = found;
  // The step is not multiplied: four activities a week within 1 to 30 become 16 a month within 4
  // to 120, still in steps of 1.
  return {
    ...found,
    initial: WEEKS_A_MONTH * initial,
    min: WEEKS_A_MONTH * min,
    max: WEEKS_A_MONTH * max,
  };
}

/**
 * `period` is the one being switched to, and `value` belongs to the other. The way back to a week
 * rounds: 20 becomes 5, but so does 18, which would then return as 20.
 */
export const toPeriod = (period: string, value: number) =>
  period === "monthly" ? WEEKS_A_MONTH * value : Math.round(value / WEEKS_A_MONTH);

const round = (value: number, digits: number) => Math.round(value * 10 ** digits) / 10 ** digits;

type Scale = {
  kind: "energy" | "length" | "mass";
  stored: string;
  shown(preferences: UserPreferences): string;
  digits: number;
};

const scales: Partial<Record<string, Scale>> = {
  energy_sum: { kind: "energy", stored: "J", shown: ({ unitOfEnergy }) => unitOfEnergy, digits: 0 },
  distance_sum: { kind: "length", stored: "m", shown: ({ unitOfLength }) => unitOfLength, digits: 1 },
  weight: { kind: "mass", stored: "kg", shown: ({ unitOfMass }) => unitOfMass, digits: 1 },
};

/** Converts a stored target to the user's unit. */
export function toShown(metric: string, value: number, preferences: UserPreferences): number {
  // Active time is stored in seconds and shown in minutes, so 6600 becomes 110.
  if (metric === "active_time_sum") return Math.round(value / 60);
  const scale = scales[metric];
  if (!scale) return value;
  return round(Units.convert(scale.kind, value, scale.stored, scale.shown(preferences)), scale.digits);
}

/**
 * The digits of a scale apply to the stored value too: 150 lbs are kept as 68 kg and 25 miles as
 * 40233.6 m. Metrics without a scale are only rounded, percentages to one decimal and others to
 * whole numbers.
 */
export function toStored(metric: string, value: number, preferences: UserPreferences): number {
  if (metric === "active_time_sum") return 60 * Math.round(value);
  const scale = scales[metric];
  if (!scale) return round(value, metric.endsWith("_percentage") ? 1 : 0);
  return round(Units.convert(scale.kind, value, scale.shown(preferences), scale.stored), scale.digits);
}
