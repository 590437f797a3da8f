import type { AppImpl } from "@framework";

/** Asks for what a real device needs of the phone: once a run, one after another. */
export class PermissionPrompts {
  private stage: "unasked" | "asking" | "asked" = "unasked";

  constructor(private readonly app: AppImpl) {}

  isAsking() {
    return this.stage === "asking";
  }

  areAsked() {
    return this.stage === "asked";
  }

  async ask() {
    this.stage = "asking";
    await this.askForLocation();
    await this.askForStorage();
    this.stage = "asked";
  }

  private async askForLocation() {
    const permissions = this.app.getPermissionManager();
    if (await permissions.checkLocationServicePermission()) return;
    const strings = this.app.strings();
    await permissions.requestLocationServicePermission(
      this.withAppName(strings.device_status_android_location_service_permission_alert_title),
      strings.device_status_android_location_service_permission_alert_message,
    );
  }

  private askForStorage() {
    const strings = this.app.strings();
    return this.app
      .getPermissionManager()
      .checkAndRequestWriteExternalStoragePermission(
        this.withAppName(strings.root_view_android_write_external_storage_permission_alert_title),
        strings.root_view_android_write_external_storage_permission_alert_message_for_activity_sync,
      );
  }

  private withAppName(text: string) {
    return this.app.getLocalizer().substituteKey(text, "appName", this.app.getAppInfo().appName);
  }
}
