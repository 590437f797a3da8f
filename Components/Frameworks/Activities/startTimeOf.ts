import { AppState } from "react-native";
import type { ActivityRecord } from "../Records/ActivityRecord";

let times = new WeakMap<ActivityRecord, number>();

/** The phone may have come to another zone, where the user's clock time is another moment. */
AppState.addEventListener("change", () => {
  times = new WeakMap();
});

/** In milliseconds; no number where the record has no readable one. Thousands are compared again and again. */
export function startTimeOf(activity: ActivityRecord): number {
  let time = times.get(activity);
  if (time === undefined) {
    time = Date.parse(activity.start_datetime_user);
    times.set(activity, time);
  }
  return time;
}
