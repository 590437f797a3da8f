import {
  BaseComponent,
  type ComponentParts,
  type DeviceRecord,
  type DeviceType,
  type FeatureOptions,
  type FeedDocument,
  type RequiredPermission,
  setCardShown,
} from "@framework";
import { presenterAndView } from "@ui/Binding/Presenter";
import type {
  DeviceBadge,
  DeviceCardKind,
  DeviceCardStatus,
  DeviceFeature,
  DeviceLook,
} from "@ui/DeviceFeature";
import type { DeviceFamily } from "./DeviceFamily";
import { newDeviceCard } from "./deviceCards";
import { openDeviceDetails } from "./deviceDetails";
import { deviceRoutes } from "./deviceRoutes";
import { newExtensionCard } from "./extensionCard";
import { familyStrings, pairingTips, troubleshootingTips } from "./familyTexts";
import { DeviceStatusPresenter } from "./Status/DeviceStatusPresenter";
import { DeviceStatusView } from "./Status/DeviceStatusView";
import { openPairing, warnOfPhone } from "./startPairing";
import { isPhoneSupported } from "./unsupportedPhones";

type Parts = ComponentParts & { deviceType: DeviceType; family: DeviceFamily };

const inColor = <Picture>(pictures: Picture[], colorIndex: number) => pictures[colorIndex % pictures.length];

/** The feature of one device family. `DeviceFamily` holds everything in which families differ. */
export class BaseDeviceFeature extends BaseComponent implements DeviceFeature {
  private readonly deviceType: DeviceType;
  private readonly family: DeviceFamily;

  constructor({ deviceType, family, ...parts }: Parts) {
    super(parts);
    this.deviceType = deviceType;
    this.family = family;
  }

  routes() {
    return deviceRoutes;
  }

  traits() {
    return ["device"];
  }

  match({ deviceTypeDescription }: FeatureOptions) {
    return deviceTypeDescription === this.deviceType.description;
  }

  getDeviceType() {
    return this.deviceType;
  }

  /** Leaves documents about other families' devices to their own features. */
  newCard(document: FeedDocument) {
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
    const params = {
      device,
      deviceSpecificSettings: this.family.ownSettings?.(this.getApp(), device),
      onDeviceUnpaired: () => setCardShown(this.getApp(), "add-device", true),
    };
    return { routeName: "DeviceSettingsView" as const, params };
  }

  startPairingFlow() {
    if (this.isMobileDeviceSupported()) openPairing(this.getApp());
    else warnOfPhone(this.getApp());
  }

  isMobileDeviceSupported() {
    return isPhoneSupported(this.getApp());
  }

  getRequiredPermissions(): RequiredPermission[] {
    return ["location", "contacts"];
  }

  getDeviceExtensionCard(isBluetoothOn: boolean, device: DeviceRecord) {
    return newExtensionCard(this, isBluetoothOn, device);
  }

  getDeviceStrings(device: DeviceRecord | null) {
    return familyStrings(this.getApp(), this.family, device);
  }

  getDeviceTraits(device: DeviceLook) {
    return this.family.traits(device);
  }

  getDeviceTips(kind: string, device: DeviceRecord | null) {
    return kind === "reconnect" ? this.family.tips(this.getApp().strings(), device) : [];
  }

  getHappyFlowPairingTutorialMessages() {
    return pairingTips(this.getApp(), this.family);
  }

  getTroubleshootingPairingTutorialMessages() {
    return troubleshootingTips(this.getApp(), this.family);
  }

  getIconsDiscovery() {
    return this.family.pictures.discovery;
  }

  getIconPlaceholder() {
    return this.family.pictures.placeholder;
  }

  getIconSearching() {
    return this.family.pictures.searching;
  }

  getIconMedium(device: DeviceLook, colorIndex: number) {
    return inColor(this.family.pictures.ofModel(device).medium, colorIndex);
  }

  getIconLarge(device: DeviceLook, colorIndex: number) {
    return inColor(this.family.pictures.ofModel(device).large, colorIndex);
  }

  getIconForStatus(status: DeviceBadge) {
    return this.family.pictures.badges[status];
  }

  getIconSmallForStatus(status: DeviceCardStatus, colorIndex: number) {
    return inColor(this.family.pictures.statuses[status], colorIndex);
  }

  getIconForAssistiveCard(device: DeviceLook, kind: DeviceCardKind) {
    return this.family.pictures.ofModel(device).cards[kind];
  }

  getIconReconnecting() {
    return this.family.pictures.reconnecting;
  }

  private isOwn({ type }: DeviceRecord) {
    return type.id === this.deviceType.id;
  }
}
