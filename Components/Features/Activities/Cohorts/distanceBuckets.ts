/*
 * Links the distance labels of cohort records to texts and selects the record that fits an
 * activity. The table for each sport is the list of labels that are supported, so it does more
 * than supply wording: a record whose label is missing from it is ignored for that sport. The
 * weekly comparison relies on the same tables in reverse, taking a label that neither sport knows
 * as a week. Adding or removing a label therefore affects both kinds of comparison.
 */
import { type ActivityCohortRecord, BucketUtility, type StringTable, type UserPreferences } from "@framework";
import { debug, isComparison } from "./CohortText";

/**
 * Every sport named here needs its own table of buckets. It also selects the wording of the texts
 * and whether speed or pace is shown.
 */
export type CohortSport = "running" | "cycling";

/**
 * The second key names the text for men; callers pass it through keyForGender, so
 * "activity_footer_cohort_a_men_metric" becomes "activity_footer_cohort_a_women_metric". A title
 * may serve several distances: runs of 12-24 km and 24-48 km share one but have their own
 * descriptions.
 */
type BucketKeys = [title: keyof StringTable, descriptionForMen: keyof StringTable];

/** Activities are compared with others over about the same distance. */
const BUCKETS: Record<CohortSport, Partial<Record<string, BucketKeys>>> = {
  running: {
    "5km": ["activity_footer_cohort_5kpace_title", "activity_footer_cohort_5kpace_men"],
    "10km": ["activity_footer_cohort_10kpace_title", "activity_footer_cohort_10kpace_men"],
    "5mi": ["activity_footer_cohort_5mipace_title", "activity_footer_cohort_5mipace_men"],
    "10mi": ["activity_footer_cohort_10mipace_title", "activity_footer_cohort_10mipace_men"],
    "13mi": ["activity_footer_cohort_halfmarpace_title", "activity_footer_cohort_halfmarpace_men"],
    "26mi": ["activity_footer_cohort_marathonpace_title", "activity_footer_cohort_marathonpace_men"],
    "0-1km": ["activity_footer_cohort_short_title", "activity_footer_cohort_a_men_metric"],
    "1-3km": ["activity_footer_cohort_short_title", "activity_footer_cohort_b_men_metric"],
    "3-6km": ["activity_footer_cohort_medium_title", "activity_footer_cohort_c_men_metric"],
    "6-12km": ["activity_footer_cohort_longrun_title", "activity_footer_cohort_d_men_metric"],
    "12-24km": ["activity_footer_cohort_verylong_title", "activity_footer_cohort_e_men_metric"],
    "24-48km": ["activity_footer_cohort_verylong_title", "activity_footer_cohort_f_men_metric"],
    "48-km": ["activity_footer_cohort_epicrun_title", "activity_footer_cohort_g_men_metric"],
    "0-1mi": ["activity_footer_cohort_short_title", "activity_footer_cohort_a_men_imperial"],
    "1-2mi": ["activity_footer_cohort_short_title", "activity_footer_cohort_b_men_imperial"],
    "2-4mi": ["activity_footer_cohort_medium_title", "activity_footer_cohort_c_men_imperial"],
    "4-8mi": ["activity_footer_cohort_longrun_title", "activity_footer_cohort_d_men_imperial"],
    "8-15mi": ["activity_footer_cohort_verylong_title", "activity_footer_cohort_e_men_imperial"],
    "15-30mi": ["activity_footer_cohort_verylong_title", "activity_footer_cohort_f_men_imperial"],
    "30-mi": ["activity_footer_cohort_epicrun_title", "activity_footer_cohort_g_men_imperial"],
  },
  cycling: {
    "50km": ["activity_footer_cohort_50kcycle_title", "activity_footer_cohort_50kcycle_men_metric"],
    "100km": ["activity_footer_cohort_100kcycle_title", "activity_footer_cohort_100kcycle_men_metric"],
    "150km": ["activity_footer_cohort_150kcycle_title", "activity_footer_cohort_150kcycle_men_metric"],
    "30mi": ["activity_footer_cohort_30micycle_title", "activity_footer_cohort_30micycle_men_imperial"],
    "80mi": ["activity_footer_cohort_80micycle_title", "activity_footer_cohort_80micycle_men_imperial"],
    "100mi": ["activity_footer_cohort_100micycle_title", "activity_footer_cohort_100micycle_men_imperial"],
    "0-5km": ["activity_footer_cohort_quickcycle_title", "activity_footer_cohort_quickcycle_men_metric"],
    "5-15km": ["activity_footer_cohort_shortcycle_title", "activity_footer_cohort_shortcycle_men_metric"],
    "15-50km": ["activity_footer_cohort_mediumcycle_title", "activity_footer_cohort_mediumcycle_men_metric"],
    "10-50km": ["activity_footer_cohort_mediumcycle_title", "activity_footer_cohort_mediumcycle_men_metric"],
    "50-100km": ["activity_footer_cohort_longcycle_title", "activity_footer_cohort_longcycle_men_metric"],
    "100-150km": ["activity_footer_cohort_vlongcycle_title", "activity_footer_cohort_vlongcycle_men_metric"],
    "150-km": ["activity_footer_cohort_epiccycle_title", "activity_footer_cohort_epiccycle_men_metric"],
    "0-3mi": ["activity_footer_cohort_quickcycle_title", "activity_footer_cohort_quickcycle_men_imperial"],
    "3-10mi": ["activity_footer_cohort_shortcycle_title", "activity_footer_cohort_shortcycle_men_imperial"],
    "10-30mi": [
      "activity_footer_cohort_mediumcycle_title",
      "activity_footer_cohort_mediumcycle_men_imperial",
    ],
    "30-80mi": ["activity_footer_cohort_longcycle_title", "activity_footer_cohort_longcycle_men_imperial"],
    "80-100mi": ["activity_footer_cohort_vlongcycle_title", "activity_footer_cohort_vlongcycle_men_imperial"],
    "100-mi": ["activity_footer_cohort_epiccycle_title", "activity_footer_cohort_epiccycle_men_imperial"],
  },
};

/**
 * Undefined if the sport has no texts for the distance: "50km" is known for cycling but not for
 * running.
 */
export const bucketKeysOf = (sport: CohortSport, { features }: ActivityCohortRecord) =>
  BUCKETS[sport][features.distance ?? ""];

/** True for the record of a whole week: no activity has such a distance. */
export const isOfWeek = (record: ActivityCohortRecord) =>
  Boolean(record.features.distance) && !bucketKeysOf("running", record) && !bucketKeysOf("cycling", record);

/**
 * Prefers a record for an exact distance, in either unit. Otherwise it is the last one for a range in the
 * user's unit.
 */
export function findBucketRecord(
  sport: CohortSport,
  records: ActivityCohortRecord[],
  unit: UserPreferences["unitOfLength"],
) {
  // Drops records without age, gender or medians, and those for a week or for all distances, which
  // have no bucket. What remains is sure to have a title and a description key.
  const accepted = records.filter((record) => isComparison(record) && bucketKeysOf(sport, record));
  const distanceOf = ({ features }: ActivityCohortRecord) => features.distance ?? "";
  // The unit is not checked here, so a user with kilometres can be compared over "5mi". With
  // several exact distances the first in the list wins.
  const fixed = accepted.find((record) => BucketUtility.isFixedBucketDistance(distanceOf(record)));
  // Ranges are searched from the end, so of two ranges in the user's unit the later one wins. The
  // order in which the records arrive thus matters.
  const found =
    fixed ??
    accepted.findLast((record) => BucketUtility.isVariableBucketWithUserUnits(distanceOf(record), unit));
  if (found)
    debug(
      `found ${fixed ? "fixed distance bucket" : "variable bucket with user units"}: ${distanceOf(found)}`,
    );
  // Undefined if there is neither an exact distance nor a range in the user's unit; the activity
  // then gets no comparison text.
  return found;
}
