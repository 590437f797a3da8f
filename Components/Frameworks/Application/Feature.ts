import type { DeviceType } from "../Devices/DeviceType";
import type { FeedDocument } from "../Feed/FeedDocument";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { BaseComponent } from "./BaseComponent";

/** What a caller looks for; a feature answers whether it is meant. */
export type FeatureOptions = {
  activityTypeId?: number;
  deviceTypeDescription?: string;
  documentType?: string;
};

export type RequiredPermission = "location" | "phone" | "contacts";

/** As far as the framework knows a feature; the screens know more of it. */
export interface Feature extends BaseComponent {
  match(options: FeatureOptions): boolean;
  traits(): string[];
  /** True while the screen that the document's card leads to is still to be built. */
  hidesCard?(document: FeedDocument): boolean;
  /** Only sports have it. */
  matchesActivityRecord?(activity: ActivityRecord): boolean;
  /** Only device features have these. */
  getDeviceType?(): DeviceType;
  getRequiredPermissions?(): RequiredPermission[];
  isMobileDeviceSupported?(): boolean;
}
