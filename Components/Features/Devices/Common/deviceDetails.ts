/*
 * Decides which screen opens when a card is tapped. Status documents lead to the settings of the
 * device, or to reconnection tips after a failed sync; assistive documents go through a table by
 * kind. The boolean result travels back unchanged to the caller of openDeviceDetails.
 */
import type { AssistiveCard, DeviceRecord, FeedDocument, PromptKind } from "@framework";
import { Log } from "@framework";
import type { DeviceFeature } from "@ui/DeviceFeature";
import { getUi } from "@ui/getUi";
import { updateFirmware } from "./updateFirmware";

function openHints(feature: DeviceFeature, device: DeviceRecord | undefined) {
  // Prompts may come without a device, and the tips screen can't be opened without one.
  if (!device) return false;
  getUi(feature.getApp()).startScreen("DeviceHintsView", {
    deviceType: device.type,
    tipsType: "reconnect",
    device,
  });
  return true;
}

function openDevice(feature: DeviceFeature, device: DeviceRecord) {
  // Has to come before the settings, which would otherwise open for a failed sync as well.
  if (device.sync.status === "sync-failed") return openHints(feature, device);
  // A family may have no settings at all, or none for this device. Either way nothing is opened.
  const settings = feature.deviceSettings?.(device);
  if (!settings) return false;
  const ui = getUi(feature.getApp());
  ui.startScreen(settings.routeName, settings.params);
  ui.pushBookmark();
  return true;
}

/**
 * Kinds that are left out, such as "sync-large-files", have nothing to open and end as false.
 */
const assistiveCards: Partial<Record<PromptKind, (feature: DeviceFeature, card: AssistiveCard) => boolean>> =
  {
    "add-device"(feature) {
      feature.startPairingFlow?.();
      return true;
    },
    "trouble-reconnecting": (feature, { device }) => openHints(feature, device),
    "out-of-sync": (feature, { device }) => openHints(feature, device),
    "bluetooth-off"(feature) {
      // Bluetooth belongs to the phone, so the first connector will do. The result doesn't wait
      // for the system settings to open, and is false only if there is no connector.
      const [connector] = feature.getApp().getConnectors();
      void connector?.openBluetoothSettings();
      return connector !== undefined;
    },
    "firmware-update-available": (feature, { device }) =>
      device?.software.otaUpdateSupported
        ? updateFirmware(feature.getApp(), device, "Start firmware update")
        : false,
    "no-wifi-internet-connection"(feature) {
      getUi(feature.getApp()).startScreen("KinetraAppSettingsView");
      return true;
    },
  };

/** Opens what belongs to a card. Returns false if there is nothing to open. */
export function openDeviceDetails(feature: DeviceFeature, document: FeedDocument) {
  if (document.type !== "device_status" && document.type !== "assistive") return false;
  const kind = document.type === "device_status" ? "device status" : "assistive";
  // The check spares serialising the whole document when this log level is off.
  if (Log.P) Log.p("BaseDeviceFeature", `openDetailsPage for ${kind}:  ${JSON.stringify(document)}`);
  if (document.type === "device_status") return openDevice(feature, document.data.device);
  return assistiveCards[document.data.type]?.(feature, document.data) ?? false;
}
