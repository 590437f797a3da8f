/*
 * Decides group by group which body cards the feed gets. A group that needs a trait is skipped
 * when the held traits lack it. Otherwise active goals with a value win over measurements, and a
 * reminder is the last resort when a device is present. Building the documents can also write: a
 * measurement newer than its dismissal changes the stored dismissals.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import type { DeviceRecord } from "@framework/Devices/DeviceRecord";
import type { GoalProgress } from "@framework/Goals/goalProgress";
import type { TrackedValue, TrackingSeries } from "@framework/Goals/trackingSeries";
import { dayjs, type Time } from "@framework/Periods/dayjs";
import type { DismissedCardEntry } from "../DismissedCardEntry";
import {
  newKinetraTrackingAssistiveDocument,
  newKinetraTrackingGoalDocument,
  newKinetraTrackingProgressDocument,
} from "../Documents/goalDocuments";
import { changeDismissedCards, findDismissal } from "../dismissedCards";
import type { FeedDocument } from "../FeedDocument";

type Group = { types: string[]; trait?: string; hasReminder?: boolean };

const GROUPS: Group[] = [
  { types: ["muscle_percentage", "fat_percentage"], trait: "CanMeasureBIA", hasReminder: true },
  { types: ["weight"] },
  { types: ["sleep"] },
  { types: ["resting_heartrate"], hasReminder: true },
];

/**
 * `dismissals` is null until they have been read, which is not the same as an empty list.
 */
type Held = {
  goals: GoalProgress[];
  measured: TrackingSeries[];
  devices: DeviceRecord[];
  traits: string[];
  dismissals: DismissedCardEntry[] | null;
};

const timeOf = ({ value }: DismissedCardEntry) => (value as { time?: Time } | undefined)?.time;

/** Brings back what was dismissed once there is a new value. */
function showAgain(app: AppImpl, type: string, types: string[], value: TrackedValue) {
  changeDismissedCards(app, (entries) => {
    const ofGroup = types.map((one) => findDismissal(entries, one));
    const found = findDismissal(entries, type);
    // The lookups return elements of `entries` itself, so comparing by identity finds them. Only
    // the entry of `type` takes the new value; the others of the group are shown again with the
    // value they had.
    return entries.map((entry) => {
      if (entry === found) return { ...entry, showCard: true, value };
      return ofGroup.includes(entry) ? { ...entry, showCard: true } : entry;
    });
  });
}

function isShown(app: AppImpl, { dismissals }: Held, type: string, types: string[], value?: TrackedValue) {
  // Showing a card now could bring up one that turns out to be dismissed.
  if (!dismissals) return false;
  const entry = findDismissal(dismissals, type);
  if (!entry) return true;
  const time = timeOf(entry);
  // A dismissal without a time is older than any value. Dismissed with a value of 6 April, the
  // card stays hidden for that same value and returns with one of 7 April.
  const isNews = value && (!time || dayjs(time).isBefore(value.time));
  if (isNews) showAgain(app, type, types, value);
  return isNews || entry.showCard === true;
}

function documentsOf(app: AppImpl, { types, hasReminder }: Group, held: Held): FeedDocument[] {
  const goals = held.goals.filter(
    ({ type, active, value }) => types.includes(type) && active && value !== undefined,
  );
  if (goals.length > 0)
    return goals.map((goal, at) => newKinetraTrackingGoalDocument(goal, { isMeasuredAlong: at > 0 }));
  const series = types.flatMap((type) => {
    const one = held.measured.find((measured) => measured.type === type);
    const value = one?.values[0];
    return one && value && isShown(app, held, type, types, value) ? [one] : [];
  });
  // The group is shown whole or not at all. With fat but no muscle there is 1 series for 2 types,
  // so no progress card is made, and the next check rules out the reminder too.
  if (series.length === types.length) return [newKinetraTrackingProgressDocument(series)];
  const [device] = held.devices;
  // No value is passed here, so a dismissed reminder returns only through `showCard`, looked up
  // under the first type of the group.
  if (series.length > 0 || !hasReminder || !device || !isShown(app, held, types[0], types)) return [];
  return [newKinetraTrackingAssistiveDocument(types, device)];
}

/** The goals for the body, else what was last measured, else a reminder to measure. */
export const bodyDocuments = (app: AppImpl, held: Held) =>
  GROUPS.filter(({ trait }) => !trait || held.traits.includes(trait)).flatMap((group) =>
    documentsOf(app, group, held),
  );
