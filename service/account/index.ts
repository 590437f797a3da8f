import { ownerDuring, ownerOf, presentOwnerOf } from "./accounts";
import { activityFrom, detailsFrom, endOf, rescoreRound, workoutIdOf } from "./activities";
import { isTracking, trackDays, trackingDetailsFrom } from "./daily/trackingDays";
import { DAY, dayAt, localText } from "./localTime";
import { SPORTS } from "./physics/sports";
import { renewGuidance, renewStanding } from "./standing/renewStanding";
import { addWeeks } from "./standing/weeks";
import { trailDetailsFrom } from "./trails";
import { usualSession } from "./training/habits";
import type { Account, Activity, ActivityDetails, HoleEdit, NewActivity, Workout } from "./types";

export { addAccount, createAccounts } from "./accounts";
export { renewLink } from "./activities";
export { isTracking } from "./daily/trackingDays";
export { isKnownTo, isOpenTo, relationOf, shownToOthers } from "./people";
export type * from "./types";

const find = (account: Account, id: number) => account.activities.find((activity) => activity.id === id);

/** Details of an activity or trail. Undefined if the account has none with that id. */
export function detailsOf(account: Account, id: number): ActivityDetails | undefined {
  const { selected_trails, unselected_trails } = account.trails;
  const trail = selected_trails[`t${id}`] ?? unselected_trails[`t${id}`];
  if (trail) return trailDetailsFrom(trail, account.timeZone);
  const activity = find(account, id);
  if (!activity) return undefined;
  return isTracking(activity) ? trackingDetailsFrom(activity, account.timeZone) : detailsFrom(activity);
}

/** Undefined if the activity followed no workout. */
export function workoutOf(account: Account, activityId: number): Workout | undefined {
  const activity = find(account, activityId);
  const workoutId = activity && workoutIdOf(activity);
  return workoutId ? account.workouts[workoutId] : undefined;
}

/** Set while `inOneGo` runs: accounts whose tracking days and rankings must be updated at its end. */
let waiting: Set<Account> | undefined;

/** Updates tracking days and rankings only once, after all changes. */
export function inOneGo(makeChanges: () => void) {
  const changed = new Set<Account>();
  waiting = changed;
  try {
    makeChanges();
  } finally {
    waiting = undefined;
  }
  for (const account of changed) recompute(account);
}

const dayOf = ({ start_datetime }: Activity, { timeZone }: Account) =>
  dayAt(Date.parse(start_datetime), timeZone);

/** The first day of which something is known. After a restart, new users have no tracking days yet. */
function firstDayOf(account: Account): number {
  const { activities, wornDays, phoneSteps } = account;
  const tracked = activities.filter(isTracking).slice(-1);
  return [
    ...tracked.map((day) => dayOf(day, account)),
    ...wornDays,
    ...Object.keys(phoneSteps).map((date) => Date.parse(date) / DAY),
  ].reduce((first, day) => Math.min(first, day), Infinity);
}

/** Updates the tracking days until `now`, because today's totals grow. Call it before activities are sent. */
export function advance(account: Account, now = new Date()) {
  if (waiting) return void waiting.add(account);
  const newest = account.activities.find(isTracking);
  trackDays(account, ownerOf(account), newest ? dayOf(newest, account) : firstDayOf(account), now.getTime());
  const owner = presentOwnerOf(account);
  addWeeks(account, owner);
  renewGuidance(account, owner, now.getTime());
}

/** Updates tracking days, rankings and guidance. Call it after activities have been changed or deleted. */
export function recompute(account: Account, now = new Date()) {
  if (waiting) return void waiting.add(account);
  trackDays(account, ownerOf(account), firstDayOf(account), now.getTime());
  renewStanding(account, presentOwnerOf(account), now.getTime());
}

/** Stores the steps that the phone has counted on a day. The number can only grow. */
export function countPhoneSteps(account: Account, time: number, steps: number, now = new Date()) {
  const { phoneSteps, timeZone } = account;
  const date = localText(time, timeZone).slice(0, 10);
  phoneSteps[date] = Math.max(steps, phoneSteps[date] ?? 0);
  recompute(account, now);
}

function addWornDays({ wornDays, lastSyncs, timeZone }: Account, device: string, now: Date) {
  const today = dayAt(now.getTime(), timeZone);
  for (let day = Math.min(today, lastSyncs.get(device) ?? today); day <= today; day++) wornDays.add(day);
  lastSyncs.set(device, today);
}

/** Notes that a watch was synced. It counts as worn from its first sync to its last. */
export function syncWatch(account: Account, device: string, now: Date) {
  addWornDays(account, device, now);
  recompute(account, now);
}

export const wasSyncedToday = ({ lastSyncs, timeZone }: Account, device: string) =>
  lastSyncs.get(device) === dayAt(Date.now(), timeZone);

const recordedBy = new WeakMap<Activity, string>();

const overlap = (a: Activity, b: Activity) =>
  Date.parse(a.start_datetime) < endOf(b) && Date.parse(b.start_datetime) < endOf(a);

/**
 * True for activities that overlap. Also if one watch has recorded both within six hours: each phone has its
 * own copy of the same simulated watch.
 */
const isSameOuting = (known: Activity, activity: Activity, device: string) =>
  overlap(known, activity) ||
  (recordedBy.get(known) === device &&
    Math.abs(Date.parse(known.start_datetime) - Date.parse(activity.start_datetime)) < 6 * 3_600_000);

/**
 * Adds an activity from a watch and updates everything that depends on it. If several phones send the same
 * activity, it is added once. It replaces a sample activity at the same time.
 */
export function recordActivity(account: Account, recorded: NewActivity, now = new Date()): Activity {
  const { activity_type_id_hx, duration_seconds, device_id } = recorded;
  const start = Date.parse(recorded.start_datetime);
  const owner = ownerDuring(account, start);
  const session = usualSession(owner.athlete, activity_type_id_hx, start, duration_seconds);
  const activity = activityFrom(session, owner);
  const sports = account.activities.filter((one) => !isTracking(one));
  const known = sports.find((one) => recordedBy.has(one) && isSameOuting(one, activity, device_id));
  if (known) return known;
  const inTheWay = new Set(sports.filter((one) => overlap(one, activity)));
  account.activities = [activity, ...account.activities.filter((one) => !inTheWay.has(one))];
  recordedBy.set(activity, device_id);
  account.wornDays.add(dayOf(activity, account));
  // Golf watches are worn only for a round.
  if (activity_type_id_hx !== SPORTS.golf.typeId) addWornDays(account, device_id, now);
  recompute(account, now);
  return activity;
}

/** Changes the scores of a golf round, and its totals. */
export function editHoles(account: Account, activityId: number, edits: HoleEdit[]) {
  const activity = find(account, activityId);
  if (activity) rescoreRound(activity, edits);
}

/** No two weighings may have the same second, because the app identifies them by it. */
export function logWeight(account: Account, kilograms: number, now = new Date()) {
  const { weights, timeZone, profile } = account;
  const taken = new Set(weights.map(({ datetime_user }) => Date.parse(datetime_user)));
  let time = Math.floor(now.getTime() / 1000) * 1000;
  while (taken.has(time)) time += 1000;
  weights.push({ datetime_user: localText(time, timeZone), weight_kg: kilograms });
  weights.sort((a, b) => Date.parse(a.datetime_user) - Date.parse(b.datetime_user));
  profile.user_metrics.weight_kg = weights.at(-1)?.weight_kg;
  advance(account, now);
}
