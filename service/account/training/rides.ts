/*
 * Gives a cyclist's week, in which the weekday alone decides length, start, route and effort.
 */
import type { Athlete } from "../athlete";
import { timeOn, weekdayOf } from "../localTime";
import { routeNear } from "../physics/Route";
import type { Session } from "../physics/Session";
import { SPORTS } from "../physics/sports";

/**
 * Keys are weekdays counted from Monday as 0. More than 200 minutes selects the early start, the
 * coast and the lower effort.
 */
const MINUTES: Record<number, number> = { 2: 100, 5: 315 };

/** Rides on Wednesday evenings and all day on Saturdays, and no other sports. */
export function ridesOn({ home, timeZone }: Athlete, day: number): Session[] {
  const minutes = MINUTES[weekdayOf(day)];
  // Other weekdays have no entry.
  if (!minutes) return [];
  return [
    {
      id: day * 10,
      seed: day,
      start: timeOn(day, (minutes > 200 ? 9 : 17) * 3600, timeZone),
      sport: SPORTS.cycle,
      route: routeNear(home, minutes > 200 ? "coast" : "polder"),
      seconds: minutes * 60,
      efforts: [{ effort: minutes > 200 ? 0.5 : 0.64 }],
    },
  ];
}
