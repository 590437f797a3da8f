/*
 * Feeds the Me screen from the user profile, the Social configuration and the state of each
 * connector. Each query's callback stores its answer in fields and calls present, and
 * presentedData assembles the props from those fields. The device rows are rebuilt from the lists
 * of all connectors together when a list or the Bluetooth state changes. Presses lead to the
 * profile, the pairing flow or a device's settings, and are tracked before the next screen starts.
 */
import type { AppImpl, DeviceRecord } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { DeviceFeature } from "@ui/DeviceFeature";
import { deviceBadge } from "@ui/deviceBadge";
import { getUi } from "@ui/getUi";
import { Theme } from "@ui/Theme/Theme";
import type { DeviceRow } from "./KinetraDevicesView";
import type { KinetraMeProps } from "./KinetraMeView";
import { newMenuRows } from "./menuRows";

/** Who is signed in, the phone's devices, and the ways to all settings. */
export class KinetraMePresenter extends BasePresenter<KinetraMeProps> {
  static override readonly missingApp = "KinetraMePresenterApp parameter is required";
  /**
   * Built once in the constructor, so the row texts are those of the string table at that time.
   */
  private readonly menu;
  private fullName = "";
  private opaqueId = "";
  /**
   * Until the configuration value is exactly true, the header can't be pressed and the opaque id
   * is held back as an empty string.
   */
  private isSocial = false;
  /**
   * One flag for all connectors: the last state to arrive sets it.
   */
  private isBluetoothOn = true;
  /** By identifier of the connector. */
  private readonly paired = new Map<string, DeviceRecord[]>();
  /**
   * Replaced only when a connector reports a change, so a present caused by the profile passes on
   * the same array.
   */
  private devices: DeviceRow[] = [];

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    this.menu = newMenuRows(app);
  }

  presentedData(): KinetraMeProps {
    const { fullName, devices, menu, isSocial, opaqueId } = this;
    const { device_status__add_new_device, device_status__add_new_device_description } = this.app.strings();
    return {
      fullName,
      opaqueId: isSocial ? opaqueId : "",
      profileColorIndex: Theme.getProfileColor(),
      onPressProfile: isSocial ? this.openProfile : undefined,
      devices,
      addNewDevice: device_status__add_new_device,
      addNewDeviceDescription: device_status__add_new_device_description,
      onAddDevice: this.addDevice,
      menu,
    };
  }

  protected override onBound() {
    const { app, queries, paired } = this;
    queries.follow(app.getUserManager().query(), ({ profileInfo: { content } }) => {
      if (!content) return;
      // A missing name drops out before the join, so a first name alone leaves no trailing space.
      this.fullName = [content.first_name, content.last_name].filter(Boolean).join(" ");
      this.opaqueId = content.opaque_id ?? "";
      this.present();
    });
    queries.follow(app.getConfigurationManager().queryConfiguration("Social"), ({ value }) => {
      this.isSocial = value === true;
      this.present();
    });
    for (const connector of app.getConnectors())
      queries.follow(connector.query(), (state) => {
        const id = connector.getIdentifier();
        // The lists are compared by reference. A state with the same array and the same Bluetooth
        // flag is skipped, which saves rebuilding the rows; a list changed in place would
        // therefore go unnoticed.
        if (paired.get(id) === state.paired && this.isBluetoothOn === state.connectionAvailable) return;
        paired.set(id, state.paired);
        this.isBluetoothOn = state.connectionAvailable;
        // Every row is rebuilt, not just this connector's, because the icons and extension cards
        // depend on the shared Bluetooth flag. A Map keeps the place of a key that is set again,
        // so the connectors stay in the order of their first answers.
        this.devices = [...paired.values()].flat().map(this.newRow);
        this.present();
      });
    void app.getWebConnector().self();
  }

  async onTabPageVisibility() {}

  /**
   * An arrow property, because it is passed to map on its own and still needs this.
   */
  private readonly newRow = (device: DeviceRecord): DeviceRow => {
    const { type, id, software } = device;
    // Undefined when the device type has no feature; the row then has no pictures and no
    // extension, but keeps its status and can still be pressed.
    const feature = this.app.getDeviceFeatureByTypeDescription(type.description) as DeviceFeature | undefined;
    return {
      id,
      images: feature
        ? [
            feature.getIconMedium(device, Theme.getDeviceColor(id)),
            feature.getIconForStatus(deviceBadge(this.isBluetoothOn, device)),
          ]
        : [],
      isUpdateAvailable: Boolean(software.updateAvailable),
      status: getUi(this.app).getResolver().resolveDeviceStatus(device),
      extension: feature?.getDeviceExtensionCard(this.isBluetoothOn, device),
      onPressed: () => this.openSettings(device),
    };
  };

  private readonly openProfile = () => {
    this.track("Manage", "Enter", "SocialProfile");
    getUi(this.app).startScreen("KinetraSocialProfileMeView");
  };

  private readonly addDevice = () => {
    this.track("Manage", "Enter", "add-device");
    getUi(this.app).getResolver().resolveStartPairingFlow();
  };

  private openSettings(device: DeviceRecord) {
    const ui = getUi(this.app);
    const settings = ui.getResolver().resolveDeviceSettings(device);
    // Without a settings route the press is neither tracked nor acted on.
    if (!settings) return;
    this.track("Manage", "Enter", "DeviceSettings");
    ui.startScreen(settings.routeName, settings.params);
    ui.pushBookmark();
  }
}
