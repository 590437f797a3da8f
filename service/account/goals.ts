/*
 * Creates the fixed set of goals for an account from three tables: daily, sports and body. The
 * tables are joined in that order, and a goal's position in the joined list decides its id, its
 * link and its time. A row inserted or moved therefore changes these for every goal behind it.
 */
import { DAY, utcText } from "./localTime";
import type { Goal } from "./types";

type Source = Goal["full_type"]["source"];
type Period = Goal["full_type"]["period"];
type Wanted = [
  active: boolean,
  source: Source,
  period: Period,
  activity: string,
  metric: string,
  value: number,
];

/**
 * These come first, so the step goal has the id 11 and the sports goals begin at 16.
 */
const DAILY: Wanted[] = [
  [true, "watch", "daily", "all", "steps_sum", 10_000],
  [false, "watch", "daily", "all", "distance_sum", 8000],
  [false, "watch", "daily", "all", "active_time_sum", 3600],
  [false, "watch", "daily", "all", "energy_sum", 10_467_000],
  [false, "watch", "daily", "all", "pas_sum", 0],
];

/** `activity` is the number of a sport. */
const SPORTS: Wanted[] = [
  [false, "web", "weekly", "all", "activities_sum", 4],
  [false, "web", "monthly", "1", "distance_sum", 150_000],
  [false, "web", "monthly", "all", "active_time_sum", 72_000],
  [false, "web", "monthly", "0", "distance_sum", 120_000],
  [false, "web", "weekly", "all", "distance_sum", 60_000],
  [false, "web", "weekly", "9", "active_time_sum", 5400],
  [false, "web", "weekly", "2", "activities_sum", 1],
  [false, "web", "weekly", "7", "distance_sum", 8000],
  [false, "web", "weekly", "8", "activities_sum", 1],
  [false, "web", "monthly", "10", "activities_sum", 2],
  [false, "web", "weekly", "11", "active_time_sum", 3600],
  [false, "web", "monthly", "14", "distance_sum", 25_000],
  [true, "web", "weekly", "0", "distance_sum", 30_000],
];

const BODY = { weight: 72, fat_percentage: 15, muscle_percentage: 46 };
export type BodyGoal = keyof typeof BODY;

/**
 * Exactly one body goal is active, because the chosen name is always a key of `BODY`.
 */
const bodyGoals = (active: BodyGoal): Wanted[] =>
  Object.entries(BODY).map(([metric, value]) => [metric === active, "body", "yearly", "all", metric, value]);

/**
 * The first goal is set 8 hours after `since`, and each further one 19 days later. The first body
 * goal, at index 18, follows 342 days after the step goal.
 */
const DAYS_APART = 19 * DAY;

/** Goals that are switched off keep their last target. */
export const createGoals = (since: number, bodyGoal: BodyGoal = "weight"): Goal[] =>
  [...DAILY, ...SPORTS, ...bodyGoals(bodyGoal)].map(
    ([active, source, period, activity, metric, value], index) => ({
      active,
      type: metric,
      full_type: { activity, metric, period, source },
      targets: [{ value: String(value) }],
      time: utcText(since + 8 * 3_600_000 + index * DAYS_APART),
      muid: String(index + 11),
      links: { self: `/service/webapi/v2/goal/${index + 11}` },
    }),
  );
