/*
 * Ties each permission a watch may need to its check, its request and the error shown when it is
 * missing. `findMissingPermission` walks through this table for one device type, and the entry it
 * returns tells the caller what to report.
 */
import type { AppImpl } from "../Application/AppImpl";
import type { RequiredPermission } from "../Application/Feature";
import type { PermissionManager } from "../Permissions/PermissionManager";
import type { MigrationError } from "./MigrationState";

export type WatchPermission = {
  id: RequiredPermission;
  /** For the log. */
  name: string;
  /**
   * Sent to analytics when the request is refused.
   */
  label: string;
  error: MigrationError;
  check(permissions: PermissionManager): Promise<boolean>;
  /**
   * Resolves to false on refusal, which puts `error` into the migration state.
   */
  request(permissions: PermissionManager): Promise<boolean>;
};

/**
 * The order of the entries is the order in which missing permissions are reported.
 */
export const WATCH_PERMISSIONS: Record<RequiredPermission, WatchPermission> = {
  location: {
    id: "location",
    name: "Location permissions",
    label: "Location",
    error: "locationPermissionNotGranted",
    check: (permissions) => permissions.checkLocationServicePermission(),
    request: (permissions) => permissions.checkAndRequestLocationServicePermission(),
  },
  phone: {
    id: "phone",
    name: "Phone permissions",
    label: "Phone",
    error: "phonePermissionNotGranted",
    check: (permissions) => permissions.checkPhoneNotificationPermission(),
    request: (permissions) => permissions.requestPhoneNotificationPermissionWithoutInfo(),
  },
  contacts: {
    id: "contacts",
    name: "Contacts permission",
    label: "Contact",
    error: "contactsPermissionNotGranted",
    check: (permissions) => permissions.checkContactsPermission(),
    request: (permissions) => permissions.requestContactsPermission(),
  },
};

/** The first permission that a watch of this family needs and the app lacks. */
export async function findMissingPermission(app: AppImpl, deviceTypeDescription: string) {
  const feature = app.getDeviceFeatureByTypeDescription(deviceTypeDescription);
  // An unknown device type, or a feature without this method, needs no permissions, so the result
  // is null.
  const required = feature?.getRequiredPermissions?.() ?? [];
  for (const permission of Object.values(WATCH_PERMISSIONS)) {
    if (!required.includes(permission.id)) continue;
    // Stops at the first one missing: if location and contacts are both refused, location is
    // returned and contacts is not checked.
    if (!(await permission.check(app.getPermissionManager()))) return permission;
  }
  return null;
}
