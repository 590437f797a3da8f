import { DAY, utcText } from "./localTime";
import type { Goal } from "./types";

type Wanted = [
  active: boolean,
  source: "watch" | "web" | "body",
  period: Goal["full_type"]["period"],
  activity: string,
  metric: string,
  value: number,
];

const GOALS: Wanted[] = [
  [true, "watch", "daily", "all", "steps_sum", 10_000],
  [false, "watch", "daily", "all", "distance_sum", 8000],
  [false, "watch", "daily", "all", "active_time_sum", 3600],
  [false, "watch", "daily", "all", "energy_sum", 10_467_000],
  [true, "web", "weekly", "0", "distance_sum", 30_000],
  [true, "web", "weekly", "all", "activities_sum", 4],
  [true, "web", "monthly", "1", "distance_sum", 150_000],
  [false, "web", "monthly", "all", "active_time_sum", 72_000],
  [true, "body", "yearly", "all", "weight", 72],
  [false, "body", "yearly", "all", "fat_percentage", 15],
];

const DAYS_APART = 19 * DAY;

/** Inactive goals remember their last target. */
export const createGoals = (since: number): Goal[] =>
  GOALS.map(([active, source, period, activity, metric, value], index) => ({
    active,
    type: metric,
    full_type: { activity, metric, period, source },
    targets: [{ value: String(value) }],
    time: utcText(since + 8 * 3_600_000 + index * DAYS_APART),
    muid: String(index + 11),
    links: { self: `/service/webapi/v2/goal/${index + 11}` },
  }));
