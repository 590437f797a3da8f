import type { DeviceType } from "../Devices/DeviceType";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { BaseComponent } from "./BaseComponent";

/** How to look up a feature; `match` tells whether it is the one. */
export type FeatureOptions = {
  activityTypeId?: number;
  deviceTypeDescription?: string;
  documentType?: string;
};

export type RequiredPermission = "location" | "phone" | "contacts";

/** What the framework needs to know of a feature. `FeatureComponent` has what the screens need. */
export interface Feature extends BaseComponent {
  match(options: FeatureOptions): boolean;
  traits(): string[];
  /** Only sports have it. */
  matchesActivityRecord?(activity: ActivityRecord): boolean;
  /** Only device features have these. */
  getDeviceType?(): DeviceType;
  getRequiredPermissions?(): RequiredPermission[];
  isMobileDeviceSupported?(): boolean;
}
