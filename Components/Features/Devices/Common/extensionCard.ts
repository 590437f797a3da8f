/*
 * Chooses the one block to show about a device. The checks in newExtensionCard run from most to
 * least urgent and the first that applies wins, so their order is the priority. If none applies, a
 * block about the connection remains, or null if that has nothing to say either.
 */
import type { AppImpl, DeviceRecord } from "@framework";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { DeviceFeature } from "@ui/DeviceFeature";
import { TextBlockPresenter, type TextBlockProps } from "./Cards/TextBlockPresenter";
import { TextBlockView } from "./Cards/TextBlockView";
import { newConnectionTip } from "./connectionTips";
import { updateFirmware } from "./updateFirmware";

const newTextBlock = (app: AppImpl, data: TextBlockProps) =>
  presenterAndView(new TextBlockPresenter({ app, data }), TextBlockView);

/**
 * In other sync states, such as a running or failed sync, the link block is left out.
 */
const RESTING = ["synced", "sync-finished", "not-synced"];

/** Says whether the device is connected, and whether it syncs by itself. */
function newLinkBlock(
  feature: DeviceFeature,
  { type, sync, capabilities, settings, connection }: DeviceRecord,
) {
  const { alwaysOnConnection } = settings;
  const hasLink = capabilities.alwaysOnConnection && type.description !== "band";
  if (!hasLink || !RESTING.includes(sync.status) || alwaysOnConnection === "failed") return null;
  const app = feature.getApp();
  const strings = app.strings();
  // Anything but "on" counts as manual, including a change still in progress; "failed" has already
  // returned above. With "off" and no connection, the title key becomes
  // connection_status_manual_not_connected_title.
  const kind = alwaysOnConnection === "on" ? "syncing" : "manual";
  const state = connection.status === "connected" ? "connected" : "not_connected";
  return newTextBlock(app, {
    title: strings[`connection_status_${kind}_${state}_title`],
    text: strings[`connection_status_${kind}_${state}_text`],
  });
}

/** Of everything there is to say about a device, only the most urgent. */
export function newExtensionCard(feature: DeviceFeature, isBluetoothOn: boolean, device: DeviceRecord) {
  const app = feature.getApp();
  const strings = app.strings();
  const texts = feature.getDeviceStrings(device);
  const { software, sync, connection } = device;
  if (!isBluetoothOn)
    return newTextBlock(app, {
      title: strings.bluetooth_off_card_title,
      text: texts.BluetoothOffAssistiveCardTitle,
    });
  // Must precede the plain update check, which would also match here and show a block without the
  // button.
  if (software.updateAvailable && software.otaUpdateSupported)
    return newTextBlock(app, {
      title: strings.device__firmware_update_available_title,
      text: texts.otaUpdateAvailableDescription,
      buttonText: strings.update_button,
      onButtonPressed: () => updateFirmware(app, device, "Start firmware - OTA update"),
    });
  if (software.updateAvailable)
    return newTextBlock(app, {
      title: strings.device__firmware_update_available_title,
      text: texts.updateAvailableDescription,
    });
  // Neither a device nor a callback is passed, so the tip is a plain block with the family's
  // general text and no image.
  if (sync.status === "out-of-sync") return newConnectionTip(feature, "out_of_sync");
  // Reached only if the device isn't out of sync, so the two tips never compete.
  if (connection.status === "trouble-reconnecting") return newConnectionTip(feature, "trouble_reconnecting");
  return newLinkBlock(feature, device);
}
