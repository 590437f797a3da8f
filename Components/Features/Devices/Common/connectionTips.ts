/*
 * Builds the tips about a broken connection. A kind selects an entry of the table, which makes the
 * title, text and image from the app's strings and the device family. The same presenter and view
 * then serve both as a card and as a plain block, depending on whether a dismissal callback is
 * given.
 */
import type { DeviceRecord, StringTable } from "@framework";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { DeviceFeature } from "@ui/DeviceFeature";
import { ConnectionTipCardPresenter, type ConnectionTipData } from "./Cards/ConnectionTipCardPresenter";
import { ConnectionTipCardView } from "./Cards/ConnectionTipCardView";
import { scenes } from "./Drawing/scenes";

type Device = DeviceRecord | null;
type Content = Pick<ConnectionTipData, "title" | "text" | "image">;

/**
 * Checked with satisfies instead of a type annotation, so the keys stay literal and
 * newConnectionTip accepts only kinds that exist here.
 */
const TIPS = {
  // Works without a device too: the family then supplies its text for null, and there is no image.
  out_of_sync: (strings, feature, device) => ({
    title: strings.out_of_sync_assistive_card_header,
    text: feature.getDeviceStrings(device).OutOfSyncAssistiveCardDescription,
    image: device && feature.getIconReconnecting(),
  }),
  trouble_reconnecting: (strings) => ({
    title: strings.trouble_reconnecting_card_title,
    text: strings.trouble_reconnecting_description,
    image: scenes.tryAgain,
  }),
  no_internet_connection: (strings) => ({
    title: strings.no_network_assitive_card_title,
    text: strings.no_internet_assistive_card_text,
    image: scenes.phoneOffline,
  }),
  no_wifi_internet_connection: (strings) => ({
    title: strings.no_network_assitive_card_title,
    text: strings.no_wifi_internet_assistive_card_text,
    image: scenes.phoneOffline,
  }),
} satisfies Record<string, (strings: StringTable, feature: DeviceFeature, device: Device) => Content>;

/** Tells what to do about a broken connection: on a card that can be dismissed, or as a plain block on a page. */
export function newConnectionTip(
  feature: DeviceFeature,
  kind: keyof typeof TIPS,
  device: Device = null,
  onCardDismissed?: () => void,
) {
  const app = feature.getApp();
  const content: Content = TIPS[kind](app.strings(), feature, device);
  // The callback alone decides the mode. Passing one, even an empty function, makes the tip a
  // card.
  const data = { ...content, onCardDismissed, cardMode: onCardDismissed !== undefined };
  return presenterAndView(new ConnectionTipCardPresenter({ app, data }), ConnectionTipCardView);
}
