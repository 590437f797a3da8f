import {
  type ActivityCohortRecord,
  type FormattedValue,
  type Picture,
  substituteKey,
  taggedLog,
  type UserProfile,
} from "@framework";

export const { debug } = taggedLog("CohortUtilities");

/** A text that compares the user with people of the same age and gender. */
export type CohortText = {
  title: string;
  subtitle?: string;
  description: string;
  icon?: Picture;
  iconBackgroundColor?: string;
  quantity?: FormattedValue;
  /** Set for users who are ahead of most others. */
  upperTier?: { level: string; iconSmall: Picture; color: string };
};

export const COHORT_GROUND = "#BDD731";

export const isComparison = ({ features, medians }: ActivityCohortRecord) =>
  Boolean(features?.age && features.gender && medians);

/** Turns the key of a text about men into the one for the user's gender. */
export const keyForGender = (key: string, gender: string | undefined) =>
  gender === "M" ? key : key.replace(/_men(?=_|$)/, "_women");

/** `percentile` is the share of people who are behind the user. */
export const topPercentage = (percentile: number) => String(Math.ceil(100 - percentile));

/**
 * Replaces a value together with its unit: a text with two durations can need hours for one and minutes for
 * the other.
 */
export function fillQuantity(text: string, key: string, { value, unit }: FormattedValue) {
  const withUnit = new RegExp(`(\\{${key}\\}[^{]*)\\{unit\\}`, "g");
  return substituteKey(
    text.replace(withUnit, (_, before) => before + unit),
    key,
    value,
  );
}

/** Only users who let their own data be compared see comparisons. */
export const areCohortsAllowed = (profile: UserProfile | null | undefined) =>
  Boolean(profile?.user_prefs?.cohort_use_permitted && profile.user_prefs.anonymous_upload_enabled);
