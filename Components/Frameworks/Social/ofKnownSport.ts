import { activityTypeOfSport } from "../Activities/activityTypes";
import type { ActivityRecord } from "../Records/ActivityRecord";

/** Others' activities name their sport in full only; null for one that the app does not know. */
export function ofKnownSport(activity: ActivityRecord): ActivityRecord | null {
  const sport = activityTypeOfSport(activity.full_type ?? "");
  return sport ? { ...activity, activity_type_id_hx: sport.activityId } : null;
}
