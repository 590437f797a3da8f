/*
 * Turns the rankings inside out: they list the best activities for each distance, while callers
 * ask for the distance of one activity. All the work happens once in the constructor, so a lookup
 * is a single map access.
 */
import type { UserPreferences } from "@framework/Application/UserPreferences";
import { BucketUtility } from "@framework/PersonalBests/BucketUtility";
import {
  type AutoPauses,
  rankingCategories,
  speedRankingsOf,
} from "@framework/PersonalBests/rankingCategories";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { Rankings } from "@framework/Records/Rankings";

/** Finds the ranked distance, such as "10km", that an activity belongs to. */
export class RankedDistances {
  private readonly distances = new Map<number, string>();

  constructor(rankings: Rankings, autoPauses: AutoPauses, unit: UserPreferences["unitOfLength"]) {
    for (const name of Object.keys(rankings).filter((one) => one === "RUN" || one === "CYCLE"))
      for (const { zone, best_results } of speedRankingsOf(rankings, name, autoPauses)) {
        // Variable distances count only in the user's own unit; fixed ones count for everybody.
        const isOfUser =
          BucketUtility.isFixedBucketDistance(zone) ||
          BucketUtility.isVariableBucketWithUserUnits(zone, unit);
        if (!isOfUser || !rankingCategories[name]?.distances.has(zone)) continue;
        // An activity can rank at several distances. The first one met is kept, so the order of
        // the speed rankings decides.
        for (const id of best_results) if (!this.distances.has(id)) this.distances.set(id, zone);
      }
  }

  of(activity: ActivityRecord | undefined): string | null {
    return (activity && this.distances.get(activity.id)) ?? null;
  }
}
