import type { AppImpl } from "@framework";

/** The phone asks in its own words, after the app has said why. */
export function requestGallery(app: AppImpl) {
  const { gallery_permission_alert_title, gallery_permission_alert_message } = app.strings();
  return app
    .getPermissionManager()
    .requestGalleryPermission(gallery_permission_alert_title, gallery_permission_alert_message);
}
