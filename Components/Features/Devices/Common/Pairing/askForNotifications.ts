/*
 * Asks for the permission to read notifications and, once that is granted, for contacts if the
 * device type requires them. Both are checked before they are requested, so a permission already
 * granted brings up no question.
 */
import type { AppImpl, DeviceRecord } from "@framework";
import { deviceFeatureOf } from "../deviceFeatureOf";

/** Asks for what a device needs to show who is calling or writing. A refusal changes nothing else. */
export async function askForNotifications(app: AppImpl, { type }: Pick<DeviceRecord, "type">) {
  const strings = app.strings();
  const permissions = app.getPermissionManager();
  const isAllowed =
    (await permissions.checkPhoneNotificationPermission()) ||
    (await permissions.requestPhoneNotificationPermission(
      strings.permissions_notifications_title,
      strings.permissions_watch_notifications_description,
    ));
  if (isAllowed) await askForContacts(app, type);
}

export async function askForContacts(app: AppImpl, type: DeviceRecord["type"]) {
  // A type without a feature counts as not needing contacts.
  if (!deviceFeatureOf(app, type)?.getRequiredPermissions().includes("contacts")) return;
  const permissions = app.getPermissionManager();
  if (!(await permissions.checkContactsPermission())) await permissions.requestContactsPermission();
}
