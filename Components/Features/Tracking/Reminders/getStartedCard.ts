/*
 * Builds the card that invites the user to a first measurement. The types of the document select
 * an entry of the table, which names the texts, the icon and the kind of device picture, and the
 * device's own feature supplies that picture. Dismissing the card stores the types through
 * hideGetStarted.
 */
import { deviceFeatureOf } from "@features/Devices/Common/deviceFeatureOf";
import { type AppImpl, type DeviceRecord, metricPictures, type Picture, type StringTable } from "@framework";
import { newAssistiveCard } from "@ui/Assistive";
import type { DeviceCardKind } from "@ui/DeviceFeature";
import { hideGetStarted } from "./dismissals";

type GetStartedItem = {
  types: string[];
  title: keyof StringTable;
  text: keyof StringTable;
  icon: Picture;
  /** Absent for body composition, of which there is no picture of a device. */
  imageType?: DeviceCardKind;
};

const items: GetStartedItem[] = [
  {
    types: ["fat_percentage", "muscle_percentage"],
    title: "progress_metric_body_composition",
    text: "goal_body_comp_assistive_text",
    icon: metricPictures.fat.light,
  },
  {
    types: ["sleep"],
    title: "progress_metric_sleep",
    text: "tracking_sleep_assistive_text",
    icon: metricPictures.sleep.light,
    imageType: "Sleep",
  },
  {
    types: ["resting_heartrate"],
    title: "progress_metric_resting_heart_rate",
    text: "tracking_resting_heart_rate_assistive_text",
    icon: metricPictures.heartrate.light,
    imageType: "RestingHeartRate",
  },
];

/**
 * The first type that has an entry wins, so the order of muscle and fat makes no difference: both
 * lead to body composition.
 */
function findItem(types: string[]) {
  for (const type of types) {
    const item = items.find((one) => one.types.includes(type));
    if (item) return item;
  }
  // An unknown type is an error rather than a card without text.
  throw new Error(`Unknown tracking types ${types.join(",")}`);
}

/** Explains how to measure something that the user's device can measure but never has. */
export function newGetStartedCard(app: AppImpl, types: string[], device?: DeviceRecord) {
  const { title, text, icon, imageType } = findItem(types);
  const feature = device && deviceFeatureOf(app, device.type);
  // Body composition ends here for want of an imageType, as does a device that is absent or has no
  // feature. Unknown types have already thrown in findItem.
  if (!feature || !imageType) return null;
  const strings = app.strings();
  return newAssistiveCard(app, "TextBlock", {
    title: strings[title],
    subtitle: strings.assistive_card__get_started_card_title,
    text: strings[text],
    icon,
    image: feature.getIconForAssistiveCard(device, imageType),
    // Stores the types as the document listed them, not those of the table entry, so a later
    // dismissal of the same list replaces this one.
    onCardDismissed: () => hideGetStarted(app, types),
  });
}
