/*
 * Presents the settings page of one device and passes changes on to the connector of its type.
 * Once bound, it checks the phone's notification permission and then follows the connector's
 * state. Each state goes through take, which renews the device record and derives the rows from
 * the previous ones, before presenting again. Toggling a row only sends a request; the row changes
 * with the states that follow. Unpairing works the same way, as the page closes when a state
 * arrives without the device.
 */
import type { AppImpl, ConnectorState, DeviceRecord, Picture } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import type { KinetraListItemProps } from "@ui/Controls/Lists/KinetraListItem";
import { deviceBadge } from "@ui/deviceBadge";
import { getUi } from "@ui/getUi";
import type { Screens } from "@ui/Navigation/Screens";
import { Theme } from "@ui/Theme/Theme";
import { Alert } from "react-native";
import { askForCallsAndMessages, askForContacts } from "../askForNotifications";
import { deviceFeatureOf } from "../deviceFeatureOf";
import { type SettingChanges, settingItems } from "./settingItems";
import { FIRST_ROWS, nextRows } from "./settingRows";

export type DeviceSettingsProps = {
  heading: string;
  /** The device and its badge. */
  deviceImages: Picture[];
  firmwareUpdateAvailable: boolean;
  deviceStatus?: PresenterAndView;
  deviceExtensionCard: PresenterAndView | null;
  settings: KinetraListItemProps[];
  deviceSpecificSettings?: PresenterAndView | null;
  /**
   * Null on platforms other than Android, and on Android until the setting has been loaded.
   */
  androidSetting: KinetraListItemProps | null;
  forgetLabel: string;
  isUnpairing: boolean;
  onForget(): void;
  onBack(): void;
};

const TAG = "DeviceSettingsPresenter";

/** Shows what the device reports, so a switch moves only when the device has accepted the change. */
export class DeviceSettingsPresenter extends BasePresenter<DeviceSettingsProps> {
  static override readonly missingApp = `${TAG}: app parameter is required`;
  private readonly connector;
  private readonly deviceStatus;
  private readonly deviceSpecificSettings;
  private readonly onDeviceUnpaired;
  /**
   * Renewed by follow with each state that contains the device. The change handlers read it when
   * they run, so they send the latest record.
   */
  private device: DeviceRecord;
  /**
   * Kept between states, because nextRows works out the new rows from the ones shown before.
   */
  private rows = FIRST_ROWS;
  private isBluetoothOn = true;
  private isPhoneAllowed = false;
  private isUnpairing = false;
  /**
   * Null means not loaded yet, which keeps the row off the page instead of showing a guess.
   */
  private isAndroidNotificationOn: boolean | null = null;

  constructor({
    app,
    device,
    deviceSpecificSettings,
    onDeviceUnpaired,
  }: { app: AppImpl } & Screens["DeviceSettingsView"]) {
    super({ app });
    if (!device) throw new Error(`${TAG}: device parameter is required`);
    this.device = device;
    this.deviceSpecificSettings = deviceSpecificSettings;
    this.onDeviceUnpaired = onDeviceUnpaired;
    // There may be no connector for a type. The calls below allow for that, and the changes then
    // do nothing.
    this.connector = app.getConnectorForType(device.type);
    this.deviceStatus = getUi(app).getResolver().resolveDeviceStatus(device);
    // Must come after the connector is set, because loadAndroidSetting runs at once up to its
    // first await and gives up if there is no connector.
    if (app.getPlatform() === "android") void this.loadAndroidSetting();
  }

  presentedData(): DeviceSettingsProps {
    const strings = this.app.strings();
    const { device, isBluetoothOn } = this;
    const feature = deviceFeatureOf(this.app, device.type);
    return {
      heading: strings.device_settings_page__page_heading.toUpperCase(),
      deviceImages: feature
        ? [
            feature.getIconLarge(device, Theme.getDeviceColor(device.id)),
            feature.getIconForStatus(deviceBadge(isBluetoothOn, device)),
          ]
        : [],
      firmwareUpdateAvailable: device.software.updateAvailable,
      deviceStatus: this.deviceStatus,
      deviceExtensionCard: feature?.getDeviceExtensionCard(isBluetoothOn, device) ?? null,
      settings: settingItems(strings, device.capabilities, this.rows, this.changes),
      deviceSpecificSettings: this.deviceSpecificSettings,
      androidSetting: this.describeAndroidSetting(),
      forgetLabel: strings.device_settings_page__forget_device,
      isUnpairing: this.isUnpairing,
      onForget: this.onForget,
      onBack: this.onBack,
    };
  }

  protected override onBound() {
    const { connector } = this;
    // The permission is looked up before the query begins, so that the first state already meets
    // the real value. Otherwise the first rows would be derived from the initial false.
    this.queries.follow(connector && this.checkPermission().then(() => connector.query()), (state) =>
      this.take(state),
    );
  }

  private async checkPermission() {
    this.isPhoneAllowed = await this.app.getPermissionManager().checkPhoneNotificationPermission();
  }

  private take({ paired, connectionAvailable }: ConnectorState) {
    this.isBluetoothOn = connectionAvailable;
    const device = paired.find(({ id }) => id === this.device.id);
    // A missing device closes the page only if the user has asked to forget it. In other cases the
    // last known record stays on show. The queries are closed first, so that no further state
    // reaches a page that is on its way out.
    if (!device && this.isUnpairing) {
      this.queries.closeAll();
      getUi(this.app).exitScreenOf(this);
      return;
    }
    if (device) this.follow(device);
    this.present();
  }

  private follow(device: DeviceRecord) {
    this.device = device;
    this.rows = nextRows(this.rows, device, this.isPhoneAllowed);
  }

  private readonly changes: SettingChanges = {
    heartRate: () => void this.connector?.changeHeartRateDeviceSettings(this.device),
    phoneNotification: () => void this.togglePhoneNotifications(),
    glanceGesture: () => void this.connector?.changeGlanceGestureDeviceSettings(this.device),
    wristPlacement: () => this.openWristPlacement(),
  };

  /**
   * Turning on may first need the phone's permission, and a refusal ends it there. Suppose the
   * permission is missing and the device reports "on": the row shows off, the user grants the
   * permission, no change is sent, and only the contacts are asked for.
   */
  private async togglePhoneNotifications() {
    const { rows, connector } = this;
    // Taken from the rows as the user saw them, since asking for the permission replaces
    // this.rows.
    const isTurningOn = !rows.phoneNotification.value;
    const wasAllowed = this.isPhoneAllowed;
    if (!wasAllowed && !(await this.requestPhonePermission())) return;
    // If the device has it on already, only the phone's permission was missing, and there is nothing to switch.
    const isOn = this.device.settings.phoneNotification === "on";
    // With the permission in place from the start, the change is sent whichever way the switch
    // goes. If it has only just been granted, it is sent only when the device still has the
    // setting off.
    if (wasAllowed || !isOn) await connector?.changePhoneNotifcationDeviceSettings(this.device);
    if (isTurningOn) await askForContacts(this.app, this.device.type);
  }

  private async requestPhonePermission() {
    this.isPhoneAllowed = await askForCallsAndMessages(this.app);
    // The record is the same, but the rows depend on the permission as well and have to be derived
    // again before presenting.
    this.follow(this.device);
    this.present();
    return this.isPhoneAllowed;
  }

  private openWristPlacement() {
    const { wrist_placement_left } = this.app.strings();
    getUi(this.app).startScreen("WristPlacementView", {
      device: this.device,
      // The wrist screen answers with the translated text, so it is compared with the left label.
      // Any other text counts as right.
      onValueChanged: (text) => this.changeWrist(text === wrist_placement_left ? "left" : "right"),
    });
  }

  private changeWrist(wristPlacement: "left" | "right") {
    const { device } = this;
    if (device.settings.wristPlacement === wristPlacement) return;
    // Copies both the record and its settings, because others hold the same record and must go on
    // seeing what the watch last reported.
    const changed = { ...device, settings: { ...device.settings, wristPlacement } };
    void this.connector?.changeWristPlacementDeviceSettings(changed);
  }

  private describeAndroidSetting(): KinetraListItemProps | null {
    if (this.isAndroidNotificationOn === null) return null;
    const strings = this.app.strings();
    return {
      title: strings.android_notification_setting_title,
      subtitle: this.isAndroidNotificationOn
        ? strings.android_notification_setting_on_label
        : strings.android_notification_setting_off_label,
      action: "toggle",
      isToggleOn: this.isAndroidNotificationOn,
      onToggled: () => {
        void this.connector?.saveAndroidNotificationSetting(!this.isAndroidNotificationOn);
        void this.loadAndroidSetting();
      },
    };
  }

  private async loadAndroidSetting() {
    if (!this.connector) return;
    this.isAndroidNotificationOn = await this.connector.isAndroidNotificationSettingOn();
    this.present();
  }

  /**
   * An arrow function, because the view calls it as a plain prop and it would lose this as a
   * method.
   */
  private onForget = () => {
    const strings = this.app.strings();
    const text = this.app
      .getLocalizer()
      .substituteKey(strings.manage_device_page__unpair_device_text, "deviceName", this.device.name);
    Alert.alert(strings.manage_device_page__unpair_device_title, text, [
      { text: strings.cancel_button, style: "cancel" },
      { text: strings.ok_button, onPress: () => this.unpair() },
    ]);
  };

  private unpair() {
    // Nothing resets isUnpairing, so one page starts the unpairing at most once.
    if (!this.connector || this.isUnpairing) return;
    this.isUnpairing = true;
    // Presents before the connector is done, so that the busy state shows at once. The page itself
    // closes later, in take.
    this.present();
    void this.connector.unpair(this.device);
    this.track("PairingFlow", "Unpair", "Device");
    this.onDeviceUnpaired();
  }

  private onBack = () => getUi(this.app).exitScreen();
}
