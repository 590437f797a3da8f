/*
 * Checks through the first connector whether location services need switching on, and shows at
 * most one alert at a time.
 */
import type { AppImpl } from "@framework";
import { Alert } from "react-native";

/** Asks the user to switch on the phone's location. Without it, the phone cannot find devices. */
export class LocationServicesAlert {
  private isShown = false;

  constructor(private readonly app: AppImpl) {}

  async check() {
    const [connector] = this.app.getConnectors();
    if (this.isShown || !connector) return;
    // Set before the await, so that a second check during the question to the connector stops at
    // the guard above.
    this.isShown = true;
    if (!(await connector.shouldEnableLocationServices())) {
      this.isShown = false;
      return;
    }
    const strings = this.app.strings();
    // Both buttons come through here, which permits the next alert and resets the connector's
    // location flag.
    const close = () => {
      this.isShown = false;
      connector.resetLocationAvailable();
    };
    const openSettings = () => {
      close();
      void connector.openLocationSettings();
    };
    Alert.alert(
      strings.device_status_android_location_services_switch_on_alert_title,
      strings.device_status_android_location_services_switch_on_alert_message,
      [
        { text: strings.cancel_button, onPress: close },
        { text: strings.ok_button, onPress: openSettings },
      ],
    );
  }
}
