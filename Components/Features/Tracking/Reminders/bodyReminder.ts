/*
 * Decides whether a body measurement is overdue and builds the card that says so. The two
 * functions are linked by the stored dismissal: the card saves the time of the measurement it was
 * about, and the search stays silent while the last measurement still has that time.
 */
import { deviceFeatureOf } from "@features/Devices/Common/deviceFeatureOf";
import {
  type AppImpl,
  type BodyGoal,
  type Dayjs,
  type DeviceRecord,
  type DismissedCardEntry,
  dayjs,
  daysBetween,
  findDismissal,
  metricPictures,
  setCardShown,
} from "@framework";
import { newAssistiveCard } from "@ui/Assistive";
import { trackingPictures } from "../Pictures/trackingPictures";

const KIND = "body_composition_reminder";
const TYPES = ["muscle_percentage", "fat_percentage"];
/**
 * Three days are not yet due, since the comparison includes this number. The reminder starts on
 * the fourth day.
 */
const DAYS_UNTIL_DUE = 3;

type Parts = {
  app: AppImpl;
  body: BodyGoal;
  device: DeviceRecord | null;
  dismissals: DismissedCardEntry[];
};

/** The time of the last measurement if the user should be reminded of it, else null. */
export function findOverdueMeasurement({ app, body, device, dismissals }: Parts) {
  const { goal, isMeasuredAlong } = body;
  const traits = device && deviceFeatureOf(app, device.type)?.getDeviceTraits?.(device);
  // Without a device, or without its traits, there is no reminder, as the user could not follow
  // it.
  if (!traits?.hasBIA || !TYPES.includes(goal.type) || isMeasuredAlong) return null;
  const last = app.getGoals().getTimeOfLastData(goal.activityGoal);
  // Someone who has never measured gets no reminder either.
  if (!last || daysBetween(last, dayjs()) <= DAYS_UNTIL_DUE) return null;
  return findDismissal(dismissals, KIND)?.value === last.valueOf() ? null : last;
}

/** A dismissed reminder returns only after a newer measurement has become old as well. */
export function newReminderCard(app: AppImpl, measured: Dayjs, onDismissed: () => void) {
  const strings = app.strings();
  return newAssistiveCard(app, "TextBlock", {
    title: strings.body_composition_reminder_title,
    subtitle: "",
    text: strings.body_composition_reminder_text,
    icon: metricPictures.fat.light,
    image: trackingPictures.graphic_body_reminder,
    onCardDismissed() {
      // Saved in milliseconds, the form in which findOverdueMeasurement compares it.
      setCardShown(app, KIND, false, { value: measured.valueOf() });
      onDismissed();
    },
  });
}
