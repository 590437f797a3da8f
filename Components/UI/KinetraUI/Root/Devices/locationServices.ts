import type { AppImpl } from "@framework";
import { Alert } from "react-native";

/**
 * If they are off, an alert leads to the phone's settings. `whenOpened` is called when the settings have been
 * opened.
 */
export async function areLocationServicesOn(app: AppImpl, whenOpened: () => void) {
  const [connector] = app.getConnectors();
  if (!connector) return false;
  if (!(await connector.shouldEnableLocationServices())) return true;
  const strings = app.strings();
  const openSettings = async () => {
    if (await connector.openLocationSettings()) whenOpened();
  };
  Alert.alert(
    strings.device_status_android_location_services_switch_on_alert_title,
    strings.device_status_android_location_services_switch_on_alert_message,
    [
      { text: strings.cancel_button, style: "cancel" },
      { text: strings.ok_button, onPress: () => void openSettings() },
    ],
  );
  return false;
}
