/*
 * Picks at most one comparison text for a ride or a run, trying the most flattering first. A
 * percentile above the threshold gives a ranking; otherwise a distance near the overall median
 * gives the "popular distance" text; otherwise the median speed of the distance bucket is
 * described. The same bucket record feeds the ranking and the bucket text, while the popular
 * distance comes from the record without a distance. Undefined means that there is nothing to
 * show.
 */
import { findText } from "@features/Common/findText";
import {
  type ActivityCohortRecord,
  ActivityTypeConsts,
  type AppImpl,
  type BaseMetric,
  BucketUtility,
  formatDurationPattern,
  substituteKey,
  substituteKeys,
  Units,
} from "@framework";
import {
  COHORT_GROUND,
  type CohortText,
  debug,
  fillQuantity,
  isComparison,
  keyForGender,
  topPercentage,
} from "./CohortText";
import { tierOf } from "./cohortTiers";
import { bucketKeysOf, type CohortSport, findBucketRecord } from "./distanceBuckets";

const { cycling, running, trailRunning } = ActivityTypeConsts;

/**
 * An activity type that is not listed gets no comparison at all, even if it has records.
 */
const SPORTS: Partial<Record<number, CohortSport>> = {
  [cycling.activityId]: "cycling",
  [running.activityId]: "running",
  [trailRunning.activityId]: "running",
};

/**
 * Exclusive: 45 itself is not ranked.
 */
const RANKED_FROM = 45;
/** A distance is usual if it differs from the median by less than this share. */
const ABOUT = 0.2;

type Comparison = {
  app: AppImpl;
  sport: CohortSport;
  /** Speed for rides, pace for runs. */
  metric: BaseMetric;
  record: ActivityCohortRecord;
};

/**
 * For example, cycling with text 5 gives "activity_footer_cohort_5_desc_cycle_men", which
 * keyForGender can then turn into the key for women.
 */
const textKey = (sport: CohortSport, text: number) =>
  `activity_footer_cohort_${text}_desc_${sport === "cycling" ? "cycle" : "run"}_men`;

function rankingText({ app, sport, metric, record }: Comparison, percentile: number): CohortText {
  const strings = app.strings();
  // Undefined from above 45 up to 55: such users get the "about average" title and text 5. The
  // tiers share text 1 and differ in title, icon and colour.
  const tier = tierOf(percentile);
  // There are texts for men and women only.
  const key = keyForGender(textKey(sport, tier ? 1 : 5), record.features.gender);
  return {
    title: strings[tier?.activityTitle ?? "activity_footer_cohort_5_title"],
    description: substituteKey(findText(app, key), "x", topPercentage(percentile)),
    icon: tier?.activityIcon ?? metric.getIcon({ theme: "dark" }),
    iconBackgroundColor: tier ? tier.activityGround : COHORT_GROUND,
    upperTier: tier && { level: tier.level, ...tier.small },
  };
}

/**
 * The caller passes the median distance here, not the user's own, so the text says "about 10 km"
 * after a run of 10.5 km.
 */
function popularDistanceText({ app, sport, record }: Comparison, distance: number): CohortText | undefined {
  const metric = app.getMetrics().getMetricForType("distance");
  if (!metric) return;
  const description = findText(app, keyForGender(textKey(sport, 6), record.features.gender)) ?? "";
  const quantity = metric.formatValue(distance);
  debug(`_createPopularDistanceData ${quantity.unit}, ${quantity.value}`);
  return {
    title: app.strings().activity_footer_cohort_6_title,
    description: fillQuantity(description, "x", quantity),
    icon: metric.getIcon({ theme: "dark" }),
    iconBackgroundColor: COHORT_GROUND,
  };
}

/** How much faster the others are. Null if they are not. */
function gapText({ app, sport }: Comparison, unit: "km" | "mi", typical: number, speed: number) {
  if (sport === "cycling") {
    const gap = Units.convertSpeed(typical - speed, "m/s", unit === "km" ? "km/h" : "mph");
    const digits = { minimumFractionDigits: 2, maximumFractionDigits: 2 };
    // 0.005 is the smallest gap that two decimals can show as 0.01.
    return gap >= 0.005 ? app.getLocalizer().formatNumber(gap, digits) : null;
  }
  // Pace is the inverse of speed, so the user's term comes first to make a faster median positive.
  // With 2.4 against 2.5 m/s, the gap is about 0.0167 s/m, or 16.7 seconds per km.
  const seconds = 60 * Units.convertPace(1 / speed - 1 / typical, "s/m", `min/${unit}`);
  return seconds >= 1 ? formatDurationPattern(seconds, unit === "km" ? "mm:ss" : "m:ss") : null;
}

function bucketText(comparison: Comparison, speed: number | undefined): CohortText | undefined {
  const { app, sport, metric, record } = comparison;
  const { gender, distance = "" } = record.features;
  const typical = record.medians.moving_speed_avg;
  const keys = bucketKeysOf(sport, record);
  // A median of zero is rejected along with a missing one, because it is used as a divisor below.
  if (!keys || !typical || (gender !== "M" && gender !== "F")) return;
  const text = findText(app, keyForGender(keys[1], gender));
  const cohortText = (description: string): CohortText => ({
    title: app.strings()[keys[0]],
    description,
    icon: metric.getIcon({ theme: "dark" }),
    iconBackgroundColor: COHORT_GROUND,
  });

  const fixed = BucketUtility.getFixedBucketDistance(distance);
  // A range such as "3-6km" has no single distance to give a time for, so its text gets just the
  // median speed or pace. It does not need the user's speed.
  if (!fixed)
    return cohortText(
      substituteKey(text, "x", metric.formatValue(sport === "cycling" ? typical : 1 / typical).value),
    );

  // A missing or zero speed, or a user at least as fast as the median, leaves an exact distance
  // without a text.
  const gap = speed ? gapText(comparison, fixed.unit, typical, speed) : null;
  const duration = app.getMetrics().getMetricForType("duration");
  if (!gap || !duration) return;
  const metres = Units.convertLength(Number(fixed.distance), fixed.unit, "m");
  const time = duration.formatValue(metres / typical);
  const values = {
    x: time.value,
    time_unit: time.unit,
    y: gap,
    pace_unit: Units.toStringShort(app.strings(), `min/${fixed.unit}`),
  };
  return cohortText(substituteKeys(text, values));
}

/** Compares a run or a ride with those of people of the same age and gender. */
export function createActivityCohortData(
  app: AppImpl,
  activityTypeId: number,
  records: ActivityCohortRecord[],
  distance: number | undefined,
  movingSpeed: number | undefined,
): CohortText | undefined {
  const sport = SPORTS[activityTypeId];
  const metric = sport && app.getMetrics().getMetricForType(sport === "cycling" ? "speed" : "pace");
  const record = sport && findBucketRecord(sport, records, app.getUserPreferences().unitOfLength);
  if (!sport || !metric || !record) return;
  const comparison = { app, sport, metric, record };

  // A missing percentile counts as 0, so the texts that need medians alone can still be used.
  const percentile = record.percentiles?.moving_speed_avg ?? 0;
  if (percentile > RANKED_FROM) return rankingText(comparison, percentile);

  // The record without a distance covers the user's group as a whole; its median distance is what
  // counts as popular.
  const overall = records.find((one) => isComparison(one) && !one.features.distance);
  const popular = overall?.medians.distance_total;
  if (popular && distance && Math.abs(distance - popular) < popular * ABOUT)
    return popularDistanceText(comparison, popular);
  return bucketText(comparison, movingSpeed);
}
