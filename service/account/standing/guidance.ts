import { POINTS_PER_MINUTE } from "../physics/totals";
import type { Guidance } from "../types";

const ACTIVE_DAY = 100;
const IMPROVING_DAY = 500;

/** For each heart-rate zone: how many more seconds are needed for each threshold of today's score. */
export function guidanceFor(score: number, activityClass: number, date: string): Guidance {
  const zones = [2, 3, 4].map((zone) => {
    const points = [ACTIVE_DAY, IMPROVING_DAY]
      .filter((threshold) => threshold > score)
      .map((threshold) => ({
        threshold,
        seconds: 60 * Math.ceil((threshold - score) / POINTS_PER_MINUTE[zone - 1]),
      }));
    return [`zone${zone}`, { points }] as const;
  });
  return { activity_class: activityClass, date, rest_of_today: Object.fromEntries(zones) };
}
