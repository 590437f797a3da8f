import { activityTypeOfSport } from "../Activities/activityTypes";
import type { ActivityRecord } from "../Records/ActivityRecord";

/**
 * Other users' activities have only the full name of their sport, so its id is added. Null if the app does
 * not know the sport.
 */
export function ofKnownSport(activity: ActivityRecord): ActivityRecord | null {
  const sport = activityTypeOfSport(activity.full_type ?? "");
  return sport ? { ...activity, activity_type_id_hx: sport.activityId } : null;
}
