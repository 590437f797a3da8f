import {
  type ActivityCohortRecord,
  type FormattedValue,
  type Picture,
  substituteKey,
  taggedLog,
  type UserProfile,
} from "@framework";

export const { debug } = taggedLog("CohortUtilities");

/** How the user compares with people of the same age and gender, in words. */
export type CohortText = {
  title: string;
  subtitle?: string;
  description: string;
  icon?: Picture;
  iconBackgroundColor?: string;
  quantity?: FormattedValue;
  /** For those who are ahead of most. */
  upperTier?: { level: string; iconSmall: Picture; color: string };
};

export const COHORT_GROUND = "#BDD731";

export const isComparison = ({ features, medians }: ActivityCohortRecord) =>
  Boolean(features?.age && features.gender && medians);

/** Of the key of a text about men. */
export const keyForGender = (key: string, gender: string | undefined) =>
  gender === "M" ? key : key.replace(/_men(?=_|$)/, "_women");

/** In percent, from the share of people who are behind. */
export const topPercentage = (percentile: number) => String(Math.ceil(100 - percentile));

/** A value brings its own unit: of two values in one text, one may be in hours and the other in minutes. */
export function fillQuantity(text: string, key: string, { value, unit }: FormattedValue) {
  const withUnit = new RegExp(`(\\{${key}\\}[^{]*)\\{unit\\}`, "g");
  return substituteKey(
    text.replace(withUnit, (_, before) => before + unit),
    key,
    value,
  );
}

/** Only who shares with others is compared with them. */
export const areCohortsAllowed = (profile: UserProfile | null | undefined) =>
  Boolean(profile?.user_prefs?.cohort_use_permitted && profile.user_prefs.anonymous_upload_enabled);
