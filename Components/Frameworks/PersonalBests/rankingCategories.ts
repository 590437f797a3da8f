import type { Rankings, ZonedBestSpeeds } from "../Records/Rankings";

const RUN_DISTANCES =
  "5km 10km 5mi 10mi 13mi 26mi 0-1km 1-3km 3-6km 6-12km 12-24km 24-48km 48-km 0-1mi 1-2mi 2-4mi 4-8mi 8-15mi 15-30mi 30-mi";
const RIDE_DISTANCES =
  "50km 100km 150km 30mi 80mi 100mi 0-5km 5-15km 15-50km 10-50km 50-100km 100-150km 150-km 0-3mi 3-10mi 10-30mi 30-80mi 80-100mi 100-mi";

type Category = {
  /** What its ranking by speed is shown in. */
  metricType: "pace" | "speed";
  /** Only rankings over these distances count. */
  distances: ReadonlySet<string>;
};

const run: Category = { metricType: "pace", distances: new Set(RUN_DISTANCES.split(" ")) };
const ride: Category = { metricType: "speed", distances: new Set(RIDE_DISTANCES.split(" ")) };

export const rankingCategories: Partial<Record<string, Category>> = { RUN: run, RUN_TRAIL: run, CYCLE: ride };

/** For each sport, whether pauses are taken out automatically. Null until the profile is known. */
export type AutoPauses = Partial<Record<string, boolean>> | null;

/** Without automatic pauses speeds are ranked by the whole time, if the service has such a ranking. */
export function speedRankingsOf(
  rankings: Rankings,
  category: string,
  autoPauses: AutoPauses,
): ZonedBestSpeeds {
  const { zoned_best_speeds = [], zoned_best_speeds_no_autopause } = rankings[category] ?? {};
  const pausesByHand = autoPauses !== null && !autoPauses[category];
  return (pausesByHand && zoned_best_speeds_no_autopause) || zoned_best_speeds;
}
