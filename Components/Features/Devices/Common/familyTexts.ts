/*
 * Collects the texts and tutorial pages that differ between device families. The family's noun is
 * built into the string keys, so a new noun needs a translation under each of these keys. The
 * pages for pairing and for troubleshooting share their format, and the latter reuse a page of the
 * former.
 */
import type { AppImpl, DeviceRecord } from "@framework";
import type { TutorialMessage } from "@ui/Controls/Tutorials/TutorialMessage";
import type { DeviceStrings } from "@ui/DeviceFeature";
import type { DeviceFamily } from "./DeviceFamily";
import { scenes } from "./Drawing/scenes";

export function familyStrings(
  app: AppImpl,
  { noun, syncNoun, reconnectTitle }: DeviceFamily,
  device: DeviceRecord | null,
): DeviceStrings {
  const strings = app.strings();
  // Sync texts use a noun of their own, which may depend on the device. The function also has to
  // cope with null, as texts can be requested without a device.
  const sync = syncNoun(device);
  return {
    BluetoothOffAssistiveCardTitle: strings[`settings_bluetooth_off_label_description_${noun}`],
    NotSyncedDeviceCardTitle: strings[`device_status__sync_waiting_title_${noun}`],
    NotSyncedDeviceCardDescription: strings[`device_status__sync_waiting_description_${sync}`],
    OutOfSyncAssistiveCardDescription: strings[`out_of_sync_assistive_card_description_${sync}`],
    OutOfSyncDeviceCardTitle: strings[`device_status__out_of_sync_title_${noun}`],
    updateAvailableDescription: strings[`device__firmware_update_available_description_${noun}`],
    otaUpdateAvailableDescription: strings[`device__firmware_ota_update_available_description_${noun}`],
    deviceTypeLabelCapitalised: strings[`device_type_label__${noun}_capitalised`],
    reconnectHintsTitle: strings[reconnectTitle].toUpperCase(),
  };
}

/** Shown before the search starts. */
export const pairingTips = (app: AppImpl, { noun, pairingFilms }: DeviceFamily): TutorialMessage[] => {
  const strings = app.strings();
  // The constant tuple keeps the page numbers as literal types, so the compiler can check the
  // string keys. Pages count from 1 and films from 0: page 2 takes pairingFilms[1].
  return ([1, 2, 3] as const).map((page) => ({
    title: strings.pairing_tips_tutorial_page__page_title,
    subtitle: strings[`pairing_tips_tutorial_${noun}_page__message_${page}`],
    graphic: pairingFilms[page - 1],
    isVideo: true,
  }));
};

/** Shown if searching or pairing has failed several times. */
export function troubleshootingTips(app: AppImpl, family: DeviceFamily): TutorialMessage[] {
  const strings = app.strings();
  // The order is the order of the pages: update the software, forget the old pairing, then the
  // first pairing tip once more. Only the picture for forgetting depends on the platform, and
  // anything but "ios" gets the Android one.
  return [
    {
      title: strings.pairing_tip_software_title,
      subtitle: strings[`pairing_tip_software_description_${family.noun}`],
      graphic: scenes.updateByComputer,
    },
    {
      title: strings.pairing_tip_forget_title,
      subtitle: strings.pairing_tip_forget_description,
      graphic: app.getPlatform() === "ios" ? scenes.forgetOnIos : scenes.forgetOnAndroid,
    },
    pairingTips(app, family)[0],
  ];
}
