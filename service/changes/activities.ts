/*
 * Applies changes to the activities of one account. Each handler finds the activity by its id,
 * alters it in place and then renews whatever depends on it, such as its link or the computed
 * values of the account. An unknown id or sport throws before anything is altered.
 */
import {
  type Account,
  countPhoneSteps,
  editHoles,
  type HoleEdit,
  type NewActivity,
  recompute,
  recordActivity,
  renewLink,
} from "../account";
import { SPORTS } from "../account/physics/sports";
import { owned } from "./step";

function find({ activities }: Account, wanted: number) {
  const activity = activities.find(({ id }) => id === wanted);
  if (!activity) throw new Error(`There is no activity ${wanted}.`);
  return activity;
}

export const activityChanges = {
  /** A second upload changes nothing, even if the activity was deleted meanwhile. */
  recorded: owned((account, recorded: NewActivity, { service: { uploads }, now }): number => {
    const { device_id, start_datetime } = recorded;
    // Parsing the start makes two notations of one moment equal: 16:20 with Z and 17:20 with
    // +01:00 give the same key.
    const key = JSON.stringify([account.profile.opaque_id, device_id, Date.parse(start_datetime)]);
    // The id stays in uploads after a deletion, so a repeated upload returns it without recording
    // anew.
    const id = uploads.get(key) ?? recordActivity(account, recorded, now).id;
    uploads.set(key, id);
    return id;
  }),

  phoneSteps: owned((account, { time, steps }: { time: number; steps: number }, { now }) =>
    countPhoneSteps(account, time, steps, now),
  ),

  named: owned((account, { id, name }: { id: number; name: string }, { now }) => {
    const activity = find(account, id);
    activity.labels = { ...activity.labels, name };
    renewLink(activity, now.getTime());
  }),

  sport: owned((account, { id, typeId }: { id: number; typeId: number }, { now }) => {
    const activity = find(account, id);
    // Looked up before the two assignments, so that id and full type come from the same sport.
    const sport = Object.values(SPORTS).find((sport) => sport.typeId === typeId);
    if (!sport) throw new Error(`There is no sport ${typeId}.`);
    activity.activity_type_id_hx = sport.typeId;
    activity.full_type = sport.fullType;
    renewLink(activity, now.getTime());
    recompute(account, now);
  }),

  shots: owned((account, { id, holes }: { id: number; holes: HoleEdit[] }) => editHoles(account, id, holes)),

  deleted: owned((account, id: number, { now }) => {
    // The find above throws for an unknown id, so splice gets no -1 here, which would delete the
    // last activity.
    account.activities.splice(account.activities.indexOf(find(account, id)), 1);
    recompute(account, now);
  }),
};
