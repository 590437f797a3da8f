import type { Owner } from "../activities";
import { isTracking } from "../daily/trackingDays";
import { DAY } from "../localTime";
import type { Account, Activity, Aggregates } from "../types";
import { compareWeek } from "./cohorts";

/** Weeks begin on Mondays. */
const weekOf = ({ start_datetime_user }: Activity) =>
  Math.floor((Date.parse(start_datetime_user.slice(0, 10)) / DAY + 3) / 7);

/**
 * True for a Monday's tracking day. It has the comparison of the last week until the first activity of the
 * new week.
 */
const opensWeek = (activity: Activity) =>
  isTracking(activity) && new Date(activity.start_datetime_user.slice(0, 10)).getUTCDay() === 1;

const TOTALS = ["active_time_total", "distance_total", "steps_total", "metabolic_energy_total"] as const;

function totalsByWeek(days: Activity[]) {
  const weeks = new Map<number, Aggregates>();
  for (const day of days) {
    const week = weeks.get(weekOf(day)) ?? {};
    for (const name of TOTALS) week[name] = (week[name] ?? 0) + (day.aggregates[name] ?? 0);
    weeks.set(weekOf(day), week);
  }
  return weeks;
}

/** Adds a comparison of the last whole week to each activity, and to the tracking day of each Monday. */
export function addWeeks(account: Account, { athlete }: Owner) {
  const weeks = totalsByWeek(account.activities.filter(isTracking));
  for (const activity of account.activities) {
    const cohorts = activity.cohorts ?? (opensWeek(activity) ? [] : undefined);
    const lastWeek = weeks.get(weekOf(activity) - 1);
    if (!cohorts || !lastWeek || cohorts.some(({ cohort }) => cohort === "week")) continue;
    activity.cohorts = [compareWeek(athlete, Date.parse(activity.start_datetime), lastWeek), ...cohorts];
  }
}
