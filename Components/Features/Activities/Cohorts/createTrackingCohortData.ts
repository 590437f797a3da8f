/*
 * Describes how the user's weekly total compares with the week record of the same age and gender.
 * The percentile decides the branch: below 45 the text tells the median and the shortfall, from 45
 * up it tells the user's own total and top share. The tracking type selects both the cohort value
 * and the set of texts. If any of these is lacking, the result is undefined.
 */
import { findText } from "@features/Common/findText";
import {
  type ActivityCohortRecord,
  type AppImpl,
  type CohortValues,
  substituteKey,
  type TrackingType,
} from "@framework";
import { type CohortText, fillQuantity, isComparison, keyForGender, topPercentage } from "./CohortText";
import { tierOf } from "./cohortTiers";
import { isOfWeek } from "./distanceBuckets";

type Level = "under" | "average" | "above";

const FIELDS: Partial<Record<string, keyof CohortValues>> = {
  active_time_sum: "active_time_total",
  distance_sum: "distance_total",
  steps_sum: "steps_total",
  energy_sum: "metabolic_energy_total",
};

/**
 * Steps and distance share these texts because value and unit are both filled in.
 */
const AMOUNT = {
  under: "trend_cohort_description_under_steps_dist_men",
  average: "trend_cohort_description_steps_or_dist_avg_men",
  above: "trend_cohort_description_steps_or_dist_men",
};

const DESCRIPTIONS: Partial<Record<string, Record<Level, string>>> = {
  active_time_sum: {
    under: "trend_cohort_description_under_time_men",
    average: "trend_cohort_description_time_avg_men",
    above: "trend_cohort_description_time_men",
  },
  distance_sum: AMOUNT,
  steps_sum: AMOUNT,
  energy_sum: {
    under: "trend_cohort_description_under_energy_men",
    average: "trend_cohort_description_energy_avg_men",
    above: "trend_cohort_description_energy_men",
  },
};

/**
 * Exclusive: 45 itself already counts as about average.
 */
const UNDER_AVERAGE = 45;

/** Compares the user's last whole week with that of people of the same age and gender. */
export function createTrackingCohortData(
  app: AppImpl,
  trackingType: TrackingType,
  records: ActivityCohortRecord[],
  userTotal: number,
): CohortText | undefined {
  const record = records.find((one) => isComparison(one) && isOfWeek(one));
  const field = FIELDS[trackingType];
  const descriptions = DESCRIPTIONS[trackingType];
  const metric = app.getMetrics().getMetricForTrackingType(trackingType);
  const gender = record?.features.gender;
  if (!record || !field || !descriptions || !metric || (gender !== "M" && gender !== "F")) return;
  const { [field]: percentile } = record.percentiles;
  const { [field]: median } = record.medians;
  // Tested against null so that a percentile of 0, the lowest rank, still gets its text.
  if (percentile == null || median == null) return;

  const strings = app.strings();
  const describe = (level: Level) => findText(app, keyForGender(descriptions[level], gender)) ?? "";
  if (percentile < UNDER_AVERAGE) {
    const quantity = metric.formatValue(median);
    const difference = metric.formatValue(median - userTotal);
    // The formatted values are compared, so a shortfall too small to be displayed as anything but
    // zero is not mentioned.
    const isBehind = median > userTotal && difference.value !== metric.formatValue(0).value;
    // Each call fills the unit that follows its own key, which allows "7:00 hrs" and "30 mins" in
    // one text.
    const text = fillQuantity(fillQuantity(describe("under"), "diff", difference), "median", quantity);
    return isBehind && text
      ? { title: strings.trend_cohort_week_subhead_under, quantity, description: text }
      : undefined;
  }

  // From 45 up to 55 there is no tier: the subtitle falls back to "about average" and the icon
  // stays undefined.
  const tier = tierOf(percentile);
  const text = substituteKey(
    describe(tier ? "above" : "average"),
    "top_percentage",
    topPercentage(percentile),
  );
  if (!text) return;
  return {
    title: strings.trend_cohort_week_subhead_over,
    subtitle: strings[tier?.weekLevel ?? "trend_cohort_level_aboutavg"],
    description: fillQuantity(text, "user_val", metric.formatValue(userTotal)),
    icon: tier?.weekIcon,
  };
}
