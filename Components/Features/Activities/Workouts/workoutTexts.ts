/*
 * Looks up the texts that describe a workout. Name and description are found through keys of its
 * interval pattern, the goal through a table that leads to the app's strings.
 */
import { type ActivityWorkout, type AppImpl, getWorkoutText, type StringTable } from "@framework";

/**
 * Partial, so that a lookup may be undefined and has to be checked.
 */
const GOALS: Partial<Record<string, keyof StringTable>> = {
  INTERVAL_PATTERN_GOAL_FAT_BURN: "workouts__goal_fat_burn",
  INTERVAL_PATTERN_GOAL_STAMINA: "workouts__goal_stamina",
  INTERVAL_PATTERN_GOAL_IMPROVE_FIT_AGE: "workouts__goal_fit_age",
  INTERVAL_PATTERN_GOAL_SPEED: "workouts__goal_speed",
  INTERVAL_PATTERN_GOAL_POWER: "workouts__goal_power",
  INTERVAL_PATTERN_GOAL_CUSTOM: "workouts__goal_custom",
};

export const getWorkoutName = (workout: ActivityWorkout) =>
  getWorkoutText(workout, workout.interval_pattern?.name_key);

export const getWorkoutDescription = (workout: ActivityWorkout) =>
  getWorkoutText(workout, workout.interval_pattern?.description_summary_key);

export function getWorkoutGoal(app: AppImpl, { interval_pattern }: ActivityWorkout) {
  const key = GOALS[interval_pattern?.goal ?? ""];
  // A goal without an entry has no key and gives undefined.
  return key && app.strings()[key];
}
