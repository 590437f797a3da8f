import type { AppImpl } from "@framework";

export function requestGallery(app: AppImpl) {
  const { gallery_permission_alert_title, gallery_permission_alert_message } = app.strings();
  return app
    .getPermissionManager()
    .requestGalleryPermission(gallery_permission_alert_title, gallery_permission_alert_message);
}
