/*
 * Maps a percentile to the tier that supplies the wording, icons and colours for both the activity
 * texts and the weekly texts. A percentile below the lowest threshold has no tier, so both callers
 * bring their own "about average" fallback.
 */
import type { Picture, StringTable } from "@framework";
import { Theme } from "@ui/Theme/Theme";
import { COHORT_GROUND } from "./CohortText";
import { cohortPictures } from "./cohortPictures";

export type CohortTier = {
  /** Lowest percentile of the tier: the share of people who are behind the user. */
  from: number;
  level: string;
  activityTitle: keyof StringTable;
  activityIcon: Picture;
  /**
   * Set for "aboveAverage" alone; the medal tiers leave it out and their texts then have no
   * background colour.
   */
  activityGround?: string;
  small: { iconSmall: Picture; color: string };
  weekLevel: keyof StringTable;
  weekIcon: Picture;
};

const { gold, silver, bronze } = Theme.colors.medalColors;
const { ic_cohort_white, ic_cohort_dark_gray24 } = cohortPictures;

/**
 * Keep this sorted from the highest threshold down: 96 also passes 55, so with that entry first it
 * would be "aboveAverage".
 */
const TIERS: CohortTier[] = [
  {
    from: 95,
    level: "elite",
    activityTitle: "activity_footer_cohort_1_title",
    activityIcon: cohortPictures.ic_cohort_gold_40,
    small: { iconSmall: ic_cohort_white, color: gold },
    weekLevel: "trend_cohort_level_elite",
    weekIcon: cohortPictures.ic_cohort_gold_40,
  },
  {
    from: 90,
    level: "top",
    activityTitle: "activity_footer_cohort_2_title",
    activityIcon: cohortPictures.ic_cohort_silver_40,
    small: { iconSmall: ic_cohort_white, color: silver },
    weekLevel: "trend_cohort_level_top",
    weekIcon: cohortPictures.ic_cohort_silver_40,
  },
  {
    from: 75,
    level: "high",
    activityTitle: "activity_footer_cohort_3_title",
    activityIcon: cohortPictures.ic_cohort_bronze_40,
    small: { iconSmall: ic_cohort_white, color: bronze },
    weekLevel: "trend_cohort_level_high",
    weekIcon: cohortPictures.ic_cohort_bronze_40,
  },
  {
    from: 55,
    level: "aboveAverage",
    activityTitle: "activity_footer_cohort_4_title",
    activityIcon: ic_cohort_dark_gray24,
    activityGround: COHORT_GROUND,
    small: { iconSmall: ic_cohort_dark_gray24, color: COHORT_GROUND },
    weekLevel: "trend_cohort_level_aboveavg",
    weekIcon: cohortPictures.ic_cohort_average_40,
  },
];

/**
 * Thresholds are inclusive: 75 gives "high", 92 fails 95 and gives "top", 54.9 gives undefined.
 */
export const tierOf = (percentile: number) => TIERS.find(({ from }) => percentile >= from);
