/*
 * Turns rankings, lists of activity ids with the best first, into one record per activity. For
 * each sport the distance medals are entered first and the speed medals are then merged into them.
 * This order matters, since the distance step writes a whole new record and would wipe out a speed
 * entry of the same sport.
 */
import type { UserPreferences } from "../Application/UserPreferences";
import type { Rankings } from "../Records/Rankings";
import { BucketUtility } from "./BucketUtility";
import type { Medal, PersonalBestEntry, PersonalBestRecords } from "./PersonalBestRecord";
import { type AutoPauses, rankingCategories, speedRankingsOf } from "./rankingCategories";

const MEDALS: Medal[] = ["gold", "silver", "bronze"];
/**
 * Applies to the longest distances and to ranges; an exact distance needs only one activity.
 */
const FEWEST_RANKED = 3;

type Ranking = Pick<PersonalBestEntry, "type" | "name" | "activityType" | "metricType"> & { ids: number[] };

/**
 * Each place is compared with the next better one, and the first with the second: for ids 7, 8, 9
 * the partners are 8, 7, 8. A single id has no partner, so comparableActivityId is undefined.
 */
const entriesOf = ({ ids, ...ranking }: Ranking): PersonalBestEntry[] =>
  ids.slice(0, MEDALS.length).map((activityId, position) => ({
    ...ranking,
    position,
    medal: MEDALS[position],
    activityId,
    comparableActivityId: ids[position === 0 ? 1 : position - 1],
    only: ranking.type === "zone" && ids.length === 1,
  }));

/** A medal for an exact distance replaces one for a range such as "6-12km". */
function addSpeedMedal(records: PersonalBestRecords, entry: PersonalBestEntry) {
  const record = records[entry.activityId];
  if (!record) {
    records[entry.activityId] = { overall: "zone", zone: entry };
    return;
  }
  // A later range does not replace an earlier one, so among ranges the order of the list decides.
  if (!record.zone || BucketUtility.isFixedBucketDistance(entry.name)) record.zone = entry;
  // Position 2 by distance and 0 by speed shows the speed. Equal positions stay with the distance.
  if (record.distance && record.overall === "distance" && record.distance.position > entry.position)
    record.overall = "zone";
}

/** How many activities must be ranked before there are medals. A range in the other unit of length never gives any. */
function fewestRanked(zone: string, unit: UserPreferences["unitOfLength"]) {
  if (BucketUtility.isFixedBucketDistance(zone)) return 1;
  // No list is as long as Infinity, so the caller's length test rejects the range.
  return BucketUtility.isVariableBucketWithUserUnits(zone, unit) ? FEWEST_RANKED : Infinity;
}

/** Medals by activity, from the service's rankings. */
export function awardMedals(
  rankings: Rankings,
  autoPauses: AutoPauses,
  unit: UserPreferences["unitOfLength"],
): PersonalBestRecords {
  const records: PersonalBestRecords = {};
  for (const [name, { distance = [] }] of Object.entries(rankings)) {
    const category = rankingCategories[name];
    // Sports without a category get no medals, however many activities are ranked.
    if (!category) continue;
    const activityType = name.toLowerCase();
    if (distance.length >= FEWEST_RANKED)
      for (const entry of entriesOf({
        type: "distance",
        name,
        activityType,
        metricType: "distance",
        ids: distance,
      }))
        records[entry.activityId] = { overall: "distance", distance: entry };
    for (const { zone, best_results: ids } of speedRankingsOf(rankings, name, autoPauses)) {
      // An empty list is skipped for an exact distance too, as 0 is less than 1.
      if (!category.distances.has(zone) || ids.length < fewestRanked(zone, unit)) continue;
      const { metricType } = category;
      for (const entry of entriesOf({ type: "zone", name: zone, activityType, metricType, ids }))
        addSpeedMedal(records, entry);
    }
  }
  return records;
}
