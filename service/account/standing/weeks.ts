import { type Owner, renewLink } from "../activities";
import { isTracking } from "../daily/trackingDays";
import { DAY, weekdayOf } from "../localTime";
import type { Account, Activity, Aggregates } from "../types";
import { compareWeek } from "./cohorts";

const WEEKDAYS = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"];

const TOTALS = ["active_time_total", "distance_total", "steps_total", "metabolic_energy_total"] as const;

const dayOf = ({ start_datetime_user }: Activity) => Date.parse(start_datetime_user.slice(0, 10)) / DAY;

/** Returns the first day of an activity's week. Weeks begin on the day that the user has chosen. */
function newCalendar({ profile }: Account) {
  const first = WEEKDAYS.indexOf(profile.user_prefs.week_start_day);
  return (activity: Activity) => {
    const day = dayOf(activity);
    return day - ((weekdayOf(day) - first + 7) % 7);
  };
}

function totalsByWeek(days: Activity[], weekOf: (day: Activity) => number) {
  const weeks = new Map<number, Aggregates>();
  for (const day of days) {
    const week = weeks.get(weekOf(day)) ?? {};
    for (const name of TOTALS) week[name] = (week[name] ?? 0) + (day.aggregates[name] ?? 0);
    weeks.set(weekOf(day), week);
  }
  return weeks;
}

/**
 * Adds a comparison of the last whole week to each activity, and to the first tracking day of each week, which
 * has it until the first activity of the new week. Clients fetch this week's again if they have changed.
 */
export function addWeeks(account: Account, { athlete }: Owner) {
  const weekOf = newCalendar(account);
  const weeks = totalsByWeek(account.activities.filter(isTracking), weekOf);
  for (const activity of account.activities) {
    const opensWeek = isTracking(activity) && weekOf(activity) === dayOf(activity);
    const cohorts = activity.cohorts ?? (opensWeek ? [] : undefined);
    const lastWeek = weeks.get(weekOf(activity) - 7);
    if (!cohorts || !lastWeek) continue;
    const known = cohorts.find(({ cohort }) => cohort === "week");
    const comparison = compareWeek(athlete, Date.parse(activity.start_datetime), lastWeek);
    activity.cohorts = [comparison, ...cohorts.filter((one) => one !== known)];
    const isShown = weekOf(activity) === weekOf(account.activities[0]);
    if (isShown && known && JSON.stringify(known) !== JSON.stringify(comparison)) renewLink(activity);
  }
}
