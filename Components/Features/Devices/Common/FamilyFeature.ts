/*
 * Answers the app's questions about a kind of device by looking them up in a DeviceFamily object.
 * Texts and tips are made by shared helpers or by the family itself, and pictures are picked from
 * the family's tables by model, status and colour index. The class keeps no state besides the
 * family, so a new family needs a new object and no subclass.
 */
import type { DeviceRecord, RequiredPermission } from "@framework";
import type { DeviceBadge, DeviceCardKind, DeviceCardStatus, DeviceLook } from "@ui/DeviceFeature";
import { BaseDeviceFeature, type DeviceFeatureParts } from "./BaseDeviceFeature";
import type { DeviceFamily } from "./DeviceFamily";
import { familyStrings, pairingTips, troubleshootingTips } from "./familyTexts";

/**
 * Wraps an index that is past the end of the list: with 5 pictures, index 7 gives 7 % 5 = 2. The
 * list must not be empty and the index not negative, or the result is undefined.
 */
const inColor = <Picture>(pictures: Picture[], colorIndex: number) => pictures[colorIndex % pictures.length];

/** The feature of one device family. `DeviceFamily` holds everything in which families differ. */
export class FamilyFeature extends BaseDeviceFeature {
  private readonly family: DeviceFamily;

  /**
   * Takes the family out of the parts and leaves the rest for the base class, which does not
   * receive it.
   */
  constructor({ family, ...parts }: DeviceFeatureParts & { family: DeviceFamily }) {
    super(parts);
    this.family = family;
  }

  /**
   * The same for all families, since nothing here reads `family`.
   */
  override getRequiredPermissions(): RequiredPermission[] {
    return ["location", "contacts"];
  }

  /**
   * Gives undefined for a family without settings of its own, so callers must be ready for no
   * extra page.
   */
  override deviceSpecificSettings(device: DeviceRecord) {
    return this.family.ownSettings?.(this.getApp(), device);
  }

  override getDeviceStrings(device: DeviceRecord | null) {
    return familyStrings(this.getApp(), this.family, device);
  }

  override getDeviceTraits(device: DeviceLook) {
    return this.family.traits(device);
  }

  /**
   * Only "reconnect" has tips; another kind gets an empty list and not an error. The strings are
   * read anew on each call.
   */
  override getDeviceTips(kind: string, device: DeviceRecord | null) {
    return kind === "reconnect" ? this.family.tips(this.getApp().strings(), device) : [];
  }

  override getHappyFlowPairingTutorialMessages() {
    return pairingTips(this.getApp(), this.family);
  }

  override getTroubleshootingPairingTutorialMessages() {
    return troubleshootingTips(this.getApp(), this.family);
  }

  override getIconsDiscovery() {
    return this.family.pictures.discovery;
  }

  override getIconPlaceholder() {
    return this.family.pictures.placeholder;
  }

  override getIconSearching() {
    return this.family.pictures.searching;
  }

  /**
   * The model is looked up first and the colour second, because each model has its own list of
   * pictures.
   */
  override getIconMedium(device: DeviceLook, colorIndex: number) {
    return inColor(this.family.pictures.ofModel(device).medium, colorIndex);
  }

  override getIconLarge(device: DeviceLook, colorIndex: number) {
    return inColor(this.family.pictures.ofModel(device).large, colorIndex);
  }

  /**
   * Takes no colour index: a badge has one picture per status, unlike the card statuses below,
   * which have a list by colour.
   */
  override getIconForStatus(status: DeviceBadge) {
    return this.family.pictures.badges[status];
  }

  override getIconSmallForStatus(status: DeviceCardStatus, colorIndex: number) {
    return inColor(this.family.pictures.statuses[status], colorIndex);
  }

  /**
   * Cards have one picture for each kind and model, so the colour the user chose plays no part.
   */
  override getIconForAssistiveCard(device: DeviceLook, kind: DeviceCardKind) {
    return this.family.pictures.ofModel(device).cards[kind];
  }

  override getIconReconnecting() {
    return this.family.pictures.reconnecting;
  }
}
