import type { DeviceRecord, DeviceType, Picture, RequiredPermission } from "@framework";
import type { PresenterAndView } from "./Binding/Presenter";
import type { TutorialMessage } from "./Controls/Tutorials/TutorialMessage";
import type { FeatureComponent } from "./FeatureComponent";

/** The sign on the display of a drawn device. */
export type DeviceBadge = "done" | "loading" | "error" | "bluetooth";
/** The state that the small picture on a device's card shows. */
export type DeviceCardStatus = "loading" | "done" | "error" | "outOfSync" | "upToDate";
export type DeviceCardKind = "RestingHeartRate" | "Sleep" | "FirmwareUpdate";

export type DeviceTraits = {
  /** Can measure body composition. */
  hasBIA: boolean;
  isVeskWatch: boolean;
};

/** Decides how a device is drawn. Unknown until the device has been connected. */
export type DeviceLook = Partial<Pick<DeviceRecord, "hardwareRevision">>;

export type DeviceTip = { label: string; image: Picture; onPress?(): void };

/** Texts that name the device, such as "watch" or "band". */
export type DeviceStrings = {
  BluetoothOffAssistiveCardTitle: string;
  NotSyncedDeviceCardTitle: string;
  NotSyncedDeviceCardDescription: string;
  OutOfSyncAssistiveCardDescription: string;
  OutOfSyncDeviceCardTitle: string;
  updateAvailableDescription: string;
  otaUpdateAvailableDescription: string;
  deviceTypeLabelCapitalised: string;
  reconnectHintsTitle: string;
};

/** The feature of a device family: pictures, texts, tips and screens for its devices. */
export interface DeviceFeature extends FeatureComponent {
  getDeviceType(): DeviceType;
  getRequiredPermissions(): RequiredPermission[];
  /** False for phones that are known to have trouble with the devices. */
  isMobileDeviceSupported(): boolean;

  getDeviceStrings(device: DeviceRecord | null): DeviceStrings;
  getDeviceTraits(device: DeviceLook): DeviceTraits;
  getDeviceTips(kind: string, device: DeviceRecord | null): DeviceTip[];
  getHappyFlowPairingTutorialMessages(): TutorialMessage[];
  getTroubleshootingPairingTutorialMessages(): TutorialMessage[];
  /** A card below the device, for example about an update. Null if there is nothing to say. */
  getDeviceExtensionCard(isBluetoothOn: boolean, device: DeviceRecord): PresenterAndView | null;

  /** One picture for each colour. */
  getIconsDiscovery(): Picture[];
  getIconPlaceholder(): Picture;
  getIconSearching(): Picture;
  getIconMedium(device: DeviceLook, colorIndex: number): Picture;
  getIconLarge(device: DeviceLook, colorIndex: number): Picture;
  getIconForStatus(status: DeviceBadge): Picture;
  getIconSmallForStatus(status: DeviceCardStatus, colorIndex: number): Picture;
  getIconForAssistiveCard(device: DeviceLook, kind: DeviceCardKind): Picture;
  getIconReconnecting(): Picture;
}
