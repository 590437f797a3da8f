import { onNewTimeZone } from "../Periods/timeZone";
import type { ActivityRecord } from "../Records/ActivityRecord";

let times = new WeakMap<ActivityRecord, number>();

/** There the same clock time is another moment. */
onNewTimeZone(() => {
  times = new WeakMap();
});

/** In milliseconds, or NaN. Remembered, because long lists compare the same start times again and again. */
export function startTimeOf(activity: ActivityRecord): number {
  let time = times.get(activity);
  if (time === undefined) {
    time = Date.parse(activity.start_datetime_user);
    times.set(activity, time);
  }
  return time;
}
