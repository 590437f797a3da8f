import type { AppImpl, DeviceRecord } from "@framework";
import { deviceFeatureOf } from "./deviceFeatureOf";

/** Asks for the permissions that a device needs to show calls and messages. The app works without them as well. */
export async function askForNotifications(app: AppImpl, { type }: Pick<DeviceRecord, "type">) {
  const isAllowed =
    (await app.getPermissionManager().checkPhoneNotificationPermission()) ||
    (await askForCallsAndMessages(app));
  if (isAllowed) await askForContacts(app, type);
}

export const askForCallsAndMessages = (app: AppImpl) =>
  app
    .getPermissionManager()
    .requestPhoneNotificationPermission(
      app.strings().permissions_notifications_title,
      app.strings().permissions_watch_notifications_description,
    );

export async function askForContacts(app: AppImpl, type: DeviceRecord["type"]) {
  if (!deviceFeatureOf(app, type)?.getRequiredPermissions().includes("contacts")) return;
  const permissions = app.getPermissionManager();
  if (!(await permissions.checkContactsPermission())) await permissions.requestContactsPermission();
}
