/*
 * Gives device families a shared feature: routes, cards, details page, status, settings and
 * pairing work here, while texts, pictures and tips have neutral answers for subclasses to
 * replace. The helpers for cards and the details page receive `this`, so what they ask of it is
 * answered by the subclass. `isOwn` decides whether a device belongs to this feature; for a device
 * of another type, the card, status and settings methods return null.
 */
import {
  BaseComponent,
  type ComponentParts,
  type DeviceRecord,
  type DeviceType,
  type FeatureOptions,
  type FeedDocument,
  type Picture,
  type RequiredPermission,
  setCardShown,
} from "@framework";
import { type PresenterAndView, presenterAndView } from "@ui/Binding/Presenter";
import type { TutorialMessage } from "@ui/Controls/Tutorials/TutorialMessage";
import type {
  DeviceBadge,
  DeviceCardKind,
  DeviceCardStatus,
  DeviceFeature,
  DeviceLook,
  DeviceStrings,
  DeviceTip,
  DeviceTraits,
} from "@ui/DeviceFeature";
import { newDeviceCard } from "./deviceCards";
import { openDeviceDetails } from "./deviceDetails";
import { deviceRoutes } from "./deviceRoutes";
import { newExtensionCard } from "./extensionCard";
import { DeviceStatusPresenter } from "./Status/DeviceStatusPresenter";
import { DeviceStatusView } from "./Status/DeviceStatusView";
import { openPairing, warnOfPhone } from "./startPairing";
import { isPhoneSupported } from "./unsupportedPhones";

export type DeviceFeatureParts = ComponentParts & { deviceType: DeviceType };

/**
 * A single object is handed out by all the picture getters below, so a receiver must not change
 * it. The same goes for `NO_STRINGS`.
 */
const NO_PICTURE: Picture = { uri: "", width: 0, height: 0 };
const NO_STRINGS: DeviceStrings = {
  BluetoothOffAssistiveCardTitle: "",
  NotSyncedDeviceCardTitle: "",
  NotSyncedDeviceCardDescription: "",
  OutOfSyncAssistiveCardDescription: "",
  OutOfSyncDeviceCardTitle: "",
  updateAvailableDescription: "",
  otaUpdateAvailableDescription: "",
  deviceTypeLabelCapitalised: "",
  reconnectHintsTitle: "",
};

/** What all devices have in common. By itself it knows no texts and no pictures. */
export class BaseDeviceFeature extends BaseComponent implements DeviceFeature {
  private readonly deviceType: DeviceType;

  constructor({ deviceType, ...parts }: DeviceFeatureParts) {
    super(parts);
    this.deviceType = deviceType;
  }

  routes() {
    return deviceRoutes;
  }

  traits() {
    return ["device"];
  }

  /**
   * Compares descriptions, whereas `isOwn` compares ids. Both fields of the device type must be
   * right for the feature to match and then to accept its devices.
   */
  match({ deviceTypeDescription }: FeatureOptions) {
    return deviceTypeDescription === this.deviceType.description;
  }

  getDeviceType() {
    return this.deviceType;
  }

  /** Leaves documents about other families' devices to their own features. */
  newCard(document: FeedDocument) {
    // Some documents carry no device. Those go on to `newDeviceCard`; only a device of another
    // type gives null here.
    const device = "device" in document.data ? document.data.device : undefined;
    return device && !this.isOwn(device) ? null : newDeviceCard(this, document);
  }

  openDetailsPage(document: FeedDocument) {
    return openDeviceDetails(this, document);
  }

  deviceStatus(device: DeviceRecord) {
    if (!this.isOwn(device)) return null;
    return presenterAndView(new DeviceStatusPresenter({ app: this.getApp(), device }), DeviceStatusView);
  }

  deviceSettings(device: DeviceRecord) {
    if (!this.isOwn(device)) return null;
    // `deviceSpecificSettings` is called on `this`, so a subclass adds its own settings by
    // overriding that one method. Undefined means that there are none.
    const params = {
      device,
      deviceSpecificSettings: this.deviceSpecificSettings(device),
      onDeviceUnpaired: () => setCardShown(this.getApp(), "add-device", true),
    };
    // `as const` keeps the type of the route name literal instead of widening it to string.
    return { routeName: "DeviceSettingsView" as const, params };
  }

  /**
   * The check goes through `this` as well, so an override of `isMobileDeviceSupported` also
   * decides whether pairing opens or the user gets the warning.
   */
  startPairingFlow() {
    if (this.isMobileDeviceSupported()) openPairing(this.getApp());
    else warnOfPhone(this.getApp());
  }

  isMobileDeviceSupported() {
    return isPhoneSupported(this.getApp());
  }

  getDeviceExtensionCard(isBluetoothOn: boolean, device: DeviceRecord) {
    return newExtensionCard(this, isBluetoothOn, device);
  }

  /** `FamilyFeature` has its own answer to this and to all below. */
  getRequiredPermissions(): RequiredPermission[] {
    return [];
  }

  /**
   * The return type has to be written out. Inferred from the body it would be just undefined, and
   * no override could return a view.
   */
  deviceSpecificSettings(_device: DeviceRecord): PresenterAndView | undefined {
    return undefined;
  }

  getDeviceStrings(_device: DeviceRecord | null): DeviceStrings {
    return NO_STRINGS;
  }

  getDeviceTraits(_device: DeviceLook): DeviceTraits {
    return { hasBIA: false, isVeskWatch: false };
  }

  getDeviceTips(_kind: string, _device: DeviceRecord | null): DeviceTip[] {
    return [];
  }

  getHappyFlowPairingTutorialMessages(): TutorialMessage[] {
    return [];
  }

  getTroubleshootingPairingTutorialMessages(): TutorialMessage[] {
    return [];
  }

  getIconsDiscovery(): Picture[] {
    return [];
  }

  /**
   * The type inferred here is `Picture`, from the annotation of `NO_PICTURE`, so overrides may
   * return any picture.
   */
  getIconPlaceholder() {
    return NO_PICTURE;
  }

  getIconSearching() {
    return NO_PICTURE;
  }

  getIconMedium(_device: DeviceLook, _colorIndex: number) {
    return NO_PICTURE;
  }

  getIconLarge(_device: DeviceLook, _colorIndex: number) {
    return NO_PICTURE;
  }

  getIconForStatus(_status: DeviceBadge) {
    return NO_PICTURE;
  }

  getIconSmallForStatus(_status: DeviceCardStatus, _colorIndex: number) {
    return NO_PICTURE;
  }

  getIconForAssistiveCard(_device: DeviceLook, _kind: DeviceCardKind) {
    return NO_PICTURE;
  }

  getIconReconnecting() {
    return NO_PICTURE;
  }

  /**
   * Compares ids rather than objects, so a record may carry its own copy of the device type.
   */
  private isOwn({ type }: DeviceRecord) {
    return type.id === this.deviceType.id;
  }
}

export const newBaseDeviceFeature = (parts: DeviceFeatureParts) => new BaseDeviceFeature(parts);
