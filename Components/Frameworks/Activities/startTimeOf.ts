import { AppState } from "react-native";
import type { ActivityRecord } from "../Records/ActivityRecord";

let times = new WeakMap<ActivityRecord, number>();

/** In another time zone the same clock time is another moment. */
AppState.addEventListener("change", () => {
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
