/*
 * Ranks outdoor activities per type, by distance and by speed within each distance range. The
 * results hold only ids, best first.
 */
import type { Activity, Rankings, SportRankings } from "../types";
import { bucketsFor, RANKED_TYPES } from "./buckets";

type Speed = "moving_speed_avg" | "speed_avg";

const ids = (activities: Activity[]) => activities.map(({ id }) => id);

/**
 * Sorts copies, because the same lists are used for both kinds of speed. A missing speed counts as
 * 0 and ends up last.
 */
function fastest(zones: Map<string, Activity[]>, speed: Speed): SportRankings["zoned_best_speeds"] {
  return [...zones].map(([zone, activities]) => ({
    zone,
    best_results: ids(activities.toSorted((a, b) => (b.aggregates[speed] ?? 0) - (a.aggregates[speed] ?? 0))),
  }));
}

function rank(activities: Activity[]): SportRankings {
  const zones = new Map<string, Activity[]>();
  for (const activity of activities) {
    const buckets = bucketsFor(activity.full_type, activity.aggregates.distance_total ?? 0);
    // One activity can be in three zones at once: an exact distance, a kilometre range and a mile
    // range.
    for (const bucket of [buckets.fixed, buckets.km, buckets.mi]) {
      if (!bucket) continue;
      const members = zones.get(bucket);
      if (members) members.push(activity);
      else zones.set(bucket, [activity]);
    }
  }
  return {
    distance: ids(
      activities.toSorted((a, b) => (b.aggregates.distance_total ?? 0) - (a.aggregates.distance_total ?? 0)),
    ),
    zoned_best_speeds: fastest(zones, "moving_speed_avg"),
    zoned_best_speeds_no_autopause: fastest(zones, "speed_avg"),
  };
}

/** Only for outdoor activities. */
export function rankingsOf(activities: Activity[]): Rankings {
  const ranked = RANKED_TYPES.map((type) => {
    // The bounding box is what marks an activity as outdoor here. Types left without activities
    // get no entry at all.
    const ofType = activities.filter(({ full_type, bounding_box }) => full_type === type && bounding_box);
    return [type, ofType] as const;
  });
  return Object.fromEntries(
    ranked.filter(([, ofType]) => ofType.length > 0).map(([type, ofType]) => [type, rank(ofType)]),
  );
}
