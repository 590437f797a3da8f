import type { AppImpl } from "@framework";

/**
 * Completes with true if the app may use the phone's pictures. Only a check tells: the request also agrees
 * when the phone will not ask again.
 */
export async function requestGallery(app: AppImpl) {
  const { gallery_permission_alert_title, gallery_permission_alert_message } = app.strings();
  const permissions = app.getPermissionManager();
  if (await permissions.checkGalleryPermission()) return true;
  await permissions.requestGalleryPermission(
    gallery_permission_alert_title,
    gallery_permission_alert_message,
  );
  return permissions.checkGalleryPermission();
}
