import type { DeviceRecord, DeviceType, Picture, RequiredPermission } from "@framework";
import type { PresenterAndView } from "./Binding/Presenter";
import type { TutorialMessage } from "./Controls/Tutorials/TutorialMessage";
import type { FeatureComponent } from "./FeatureComponent";

/** What the face of a drawn device tells. */
export type DeviceBadge = "done" | "loading" | "error" | "bluetooth";
/** What the small picture on a device's card tells. */
export type DeviceCardStatus = "loading" | "done" | "error" | "outOfSync" | "upToDate";
export type DeviceCardKind = "RestingHeartRate" | "Sleep" | "FirmwareUpdate";

export type DeviceTraits = {
  /** Measures body composition. */
  hasBIA: boolean;
  isVeskWatch: boolean;
};

/** What tells how a device looks; one that was only discovered has not told it yet. */
export type DeviceLook = Partial<Pick<DeviceRecord, "hardwareRevision">>;

export type DeviceTip = { label: string; image: Picture; onPress?(): void };

/** What is said of a device in the words of its family. */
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

/** The feature of a device family: the pictures, texts and tips of its devices, and the screens about them. */
export interface DeviceFeature extends FeatureComponent {
  getDeviceType(): DeviceType;
  getRequiredPermissions(): RequiredPermission[];
  /** Whether the phone itself is known to work with the devices. */
  isMobileDeviceSupported(): boolean;

  getDeviceStrings(device: DeviceRecord | null): DeviceStrings;
  getDeviceTraits(device: DeviceLook): DeviceTraits;
  getDeviceTips(kind: string, device: DeviceRecord | null): DeviceTip[];
  getHappyFlowPairingTutorialMessages(): TutorialMessage[];
  getTroubleshootingPairingTutorialMessages(): TutorialMessage[];
  /** What there is to say below a device, such as that it can be updated. */
  getDeviceExtensionCard(isBluetoothOn: boolean, device: DeviceRecord): PresenterAndView | null;

  /** By the index of the colour. */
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
