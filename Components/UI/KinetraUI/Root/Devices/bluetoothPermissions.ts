import type { AppImpl, StringTable } from "@framework";

const withAppName = (app: AppImpl, text: string) =>
  app.getLocalizer().substituteKey(text, "appName", app.getAppInfo().appName);

export const locationQuestion = (app: AppImpl) => {
  const strings = app.strings();
  return {
    title: withAppName(app, strings.device_status_android_location_service_permission_alert_title),
    text: strings.device_status_android_location_service_permission_alert_message,
  };
};

/** Android finds Bluetooth devices only with this permission. Completes with true if it is granted. */
export async function askForLocation(app: AppImpl) {
  const permissions = app.getPermissionManager();
  if (await permissions.checkLocationServicePermission()) return true;
  const { title, text } = locationQuestion(app);
  return permissions.requestLocationServicePermission(title, text);
}

/** By default for files from the device. Completes with true if it is granted. */
export function askForStorage(
  app: AppImpl,
  reason: keyof StringTable = "root_view_android_write_external_storage_permission_alert_message_for_activity_sync",
) {
  const strings = app.strings();
  return app
    .getPermissionManager()
    .checkAndRequestWriteExternalStoragePermission(
      withAppName(app, strings.root_view_android_write_external_storage_permission_alert_title),
      strings[reason],
    );
}
