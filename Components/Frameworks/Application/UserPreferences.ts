/*
 * Derives units and formats from a user profile. Each preference is looked up on its own, and null
 * or undefined falls back to the default, also when `user_prefs` is absent altogether. A profile
 * with nothing but the weight unit "lbs" gives lbs together with km, kcal and the other defaults.
 */
import type { UserProfile } from "../Records/UserProfile";

export type UserPreferences = {
  unitOfLength: "km" | "mi";
  unitOfEnergy: "kcal" | "kJ";
  unitOfMass: "kg" | "lbs";
  timeFormat: "24hr" | "12hr";
  dateFormat: string;
  weekStartDay: string;
};

export const DEFAULT_PREFERENCES: UserPreferences = {
  unitOfLength: "km",
  unitOfEnergy: "kcal",
  unitOfMass: "kg",
  timeFormat: "24hr",
  dateFormat: "DD/MM/YYYY",
  weekStartDay: "monday",
};

/** A preference that the profile lacks keeps its default. */
export const preferencesOf = ({ user_prefs: prefs }: UserProfile): UserPreferences => ({
  unitOfLength: prefs?.default?.distance ?? DEFAULT_PREFERENCES.unitOfLength,
  unitOfEnergy: prefs?.default?.energy ?? DEFAULT_PREFERENCES.unitOfEnergy,
  unitOfMass: prefs?.weight ?? DEFAULT_PREFERENCES.unitOfMass,
  timeFormat: prefs?.clock ?? DEFAULT_PREFERENCES.timeFormat,
  dateFormat: prefs?.date ?? DEFAULT_PREFERENCES.dateFormat,
  weekStartDay: prefs?.week_start_day ?? DEFAULT_PREFERENCES.weekStartDay,
});
