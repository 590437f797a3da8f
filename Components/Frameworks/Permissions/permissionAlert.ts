import type { AppImpl } from "../Application/AppImpl";
import { Log } from "../Native/Log";
import { SocialShareModule } from "../Native/SocialShareModule";
import { getPermissionStatus } from "./permissionStatus";

type Action = () => unknown;

/**
 * Explains why a permission is needed. Completes with the result of the first button's action, or with false
 * for the second button.
 */
export const showPermissionAlert = (
  app: AppImpl,
  title: string,
  text: string,
  primaryLabel: string,
  secondaryLabel: string | null,
  primaryAction: Action,
): Promise<boolean> =>
  new Promise((resolve, reject) => {
    app.getUi().showActionOverlay({
      mode: "info",
      title,
      primaryText: text,
      primaryButtonText: primaryLabel,
      secondaryButtonText: secondaryLabel,
      hideAfterAction: true,
      isLasting: true,
      onPrimaryButtonPressed() {
        try {
          resolve(primaryAction() as boolean | Promise<boolean>);
        } catch (error) {
          if (Log.P) Log.p("PermissionManager", `requestPermission failed with error  ${Log.inspect(error)}`);
          reject(false);
        }
      },
      onSecondaryButtonPressed: () => resolve(false),
    });
  });

export async function openSettings() {
  SocialShareModule.openSettings();
  return false;
}

/** If the system will not ask again, the first button opens its settings instead. */
export async function explainAndRequest(
  app: AppImpl,
  permission: string,
  title: string,
  text: string,
  request: () => Promise<boolean>,
): Promise<boolean> {
  const isSettled = await getPermissionStatus(app.getStoreManager(), permission);
  const { settings_label, ok_button, cancel_button } = app.strings();
  const [label, action] = isSettled ? [settings_label, openSettings] : [ok_button, request];
  return showPermissionAlert(app, title, text, label, cancel_button, action);
}
