/*
 * Tests a profile for four details and returns the set of those that fail. A null profile gives an
 * empty set, so an empty result can also mean that no profile is there yet.
 */
import { WeightHeightHelper } from "../Localization/WeightHeightHelper";
import { BirthDateHelper } from "../Periods/BirthDateHelper";
import type { UserProfile } from "../Records/UserProfile";

export type Detail = "gender" | "birthDate" | "weight" | "height";

const isMissing: Record<Detail, (profile: UserProfile) => boolean> = {
  gender: ({ gender }) => !gender,
  birthDate: ({ birthdate }) => !BirthDateHelper.isBirthDateValid(birthdate),
  weight: ({ user_metrics, user_prefs }) =>
    !WeightHeightHelper.isWeightValid(user_metrics?.weight_kg, user_prefs?.weight),
  // A height of 0 counts as missing too.
  height: ({ user_metrics }) => !user_metrics?.height_metres,
};

/** Details that the app cannot do without, and that the profile lacks. */
export const findMissingDetails = (profile: UserProfile | null): ReadonlySet<Detail> =>
  new Set(profile ? (Object.keys(isMissing) as Detail[]).filter((detail) => isMissing[detail](profile)) : []);
