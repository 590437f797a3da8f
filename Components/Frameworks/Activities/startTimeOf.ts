import type { ActivityRecord } from "../Records/ActivityRecord";

const times = new WeakMap<ActivityRecord, number>();

/** In milliseconds; no number where the record has no readable one. Thousands are compared again and again. */
export function startTimeOf(activity: ActivityRecord): number {
  let time = times.get(activity);
  if (time === undefined) {
    time = Date.parse(activity.start_datetime_user);
    times.set(activity, time);
  }
  return time;
}
