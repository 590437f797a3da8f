/*
 * Turns feed documents into cards for one device family. Status documents become a status card if
 * the device is of the family's type, and assistive documents go through a table with one maker
 * for each kind of prompt. Makers receive a dismissal callback that hides their kind of card; some
 * ignore it or bring their own.
 */
import {
  type AssistiveCard,
  type DevicePromptKind,
  type DocumentOf,
  dayjs,
  type FeedDocument,
  type PromptKind,
  setCardShown,
} from "@framework";
import { newAssistiveCard } from "@ui/Assistive";
import { type PresenterAndView, presenterAndView } from "@ui/Binding/Presenter";
import type { DeviceFeature } from "@ui/DeviceFeature";
import { pictures } from "@ui/Pictures/pictures";
import { DeviceStatusCardPresenter } from "./Cards/DeviceStatusCardPresenter";
import { DeviceStatusCardView } from "./Cards/DeviceStatusCardView";
import { newConnectionTip } from "./connectionTips";
import { addDeviceIcon } from "./Drawing/addDeviceIcon";
import { scenes } from "./Drawing/scenes";

/**
 * A maker returns null if the card doesn't concern this family.
 */
type NewCard = (
  feature: DeviceFeature,
  card: AssistiveCard,
  onCardDismissed: () => void,
) => PresenterAndView | null;

/**
 * Without data the presenter gets nothing but the app, which is how the card for switched-off
 * Bluetooth is made.
 */
const newStatusCard = (feature: DeviceFeature, data: Partial<DocumentOf<"device_status">["data"]> = {}) =>
  presenterAndView(new DeviceStatusCardPresenter({ app: feature.getApp(), ...data }), DeviceStatusCardView);

/**
 * Fixes the kind first and returns a maker for the table. The callback is passed on, so the tip
 * comes as a card that can be dismissed.
 */
const connectionTip =
  (kind: Parameters<typeof newConnectionTip>[1]): NewCard =>
  (feature, { device = null }, onCardDismissed) =>
    newConnectionTip(feature, kind, device, onCardDismissed);

/**
 * The two types do different work: Partial allows a lookup with any kind of prompt, while
 * satisfies makes the compiler insist on an entry for each kind that concerns devices.
 */
const assistiveCards: Partial<Record<PromptKind, NewCard>> = {
  "add-device"(feature, _, onCardDismissed) {
    const strings = feature.getApp().strings();
    return newAssistiveCard(feature.getApp(), "Simple", {
      title: strings.assistive_card__get_started_card_title,
      text: strings.add_new_device_card_description,
      icon: addDeviceIcon,
      onCardDismissed,
    });
  },

  "bluetooth-off": (feature) => newStatusCard(feature),

  "firmware-update-available"(feature, { device }) {
    // This maker compares the types itself, since update texts and pictures differ by family. A
    // document without a device fails the comparison too, so the device is certain below.
    if (device?.type.id !== feature.getDeviceType().id) return null;
    const app = feature.getApp();
    const texts = feature.getDeviceStrings(device);
    const { otaUpdateSupported, updateVersion } = device.software;
    return newAssistiveCard(app, "TextBlockNoIcon", {
      title: app.strings().device__firmware_update_available_title,
      text: otaUpdateSupported ? texts.otaUpdateAvailableDescription : texts.updateAvailableDescription,
      image: feature.getIconForAssistiveCard(device, "FirmwareUpdate"),
      // Replaces the general dismissal callback in order to store when, for which device and for
      // which version the card was dismissed. A version of null is stored as undefined.
      onCardDismissed: () =>
        setCardShown(app, "firmware-update-available", false, {
          dismissDate: dayjs().toISOString(),
          deviceId: device.id,
          updateVersion: updateVersion ?? undefined,
        }),
    });
  },

  "trouble-reconnecting": connectionTip("trouble_reconnecting"),
  "out-of-sync": connectionTip("out_of_sync"),
  "no-internet-connection": connectionTip("no_internet_connection"),
  "no-wifi-internet-connection": connectionTip("no_wifi_internet_connection"),

  "sync-large-files"(feature) {
    // No callback is passed on here, so dismissing isn't handled by this card.
    const strings = feature.getApp().strings();
    return newAssistiveCard(feature.getApp(), "NoIcon", {
      title: strings.assistive_card_sync_large_title,
      text: strings.assistive_card_sync_large_description,
      image: scenes.tryAgain,
    });
  },

  "unsupported-phone"(feature, _, onCardDismissed) {
    const strings = feature.getApp().strings();
    return newAssistiveCard(feature.getApp(), "NoIcon", {
      title: strings.pairing_unsupported_title,
      text: strings.pairing_unsupported_description,
      image: pictures.graphic_tipcard,
      onCardDismissed,
    });
  },
} satisfies Record<DevicePromptKind, NewCard>;

/** Makes cards for documents about one of the family's devices, or about devices in general. */
export function newDeviceCard(feature: DeviceFeature, document: FeedDocument) {
  if (document.type === "device_status") {
    // Another family's device gives null, which leaves the document to that family's feature.
    const isOwn = document.data.device.type.id === feature.getDeviceType().id;
    return isOwn ? newStatusCard(feature, document.data) : null;
  }
  if (document.type !== "assistive") return null;
  const { type } = document.data;
  // Kinds without an entry give undefined instead of null. The callback hides the card by kind,
  // not by device.
  return assistiveCards[type]?.(feature, document.data, () => setCardShown(feature.getApp(), type, false));
}
