/*
 * Runs the search for devices of one type and turns the connector's reports into props for the
 * page. Once bound, it follows the connector, starts the search and checks the location
 * permission, and each result presents the page again. The page ends through one of three
 * callbacks: a device was chosen, the user went back, or repeated searches found nothing. A
 * missing location permission changes the explanation of a failure and adds a way to the settings.
 */
import {
  type AppImpl,
  type ConnectorState,
  type DeviceType,
  type DiscoveredDevice,
  openSettings,
  type Picture,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { locationQuestion } from "@ui/Root/Devices/bluetoothPermissions";
import { deviceFeatureOf } from "../deviceFeatureOf";
import { openPairingHelp, trackPairing } from "./pairingEvents";

export type DiscoverDeviceProps = {
  texts: Record<"searching" | "searchingTip" | "finding" | "found", string> &
    Record<"failed" | "failedSubtitle" | "failedTip" | "tryAgain", string>;
  /** Set when only the phone's settings can help. */
  settingsLabel: string | null;
  devices: DiscoveredDevice[];
  isDiscovering: boolean;
  /** By index of the colour. */
  deviceIcons: Picture[];
  /**
   * Missing when the device type has no feature, so the view must do without it.
   */
  placeHolderDeviceIcon?: Picture;
  deviceImagesSearching: Picture[];
  onSelectedDevice(device: DiscoveredDevice, colorIndex: number): void;
  openSettingsScreen(): void;
  onHelp(): void;
  onBack(): void;
};

type Parts = {
  app: AppImpl;
  deviceType: DeviceType;
  deviceSelectedCallback: {
    deviceSelected(device: DiscoveredDevice, colorIndex: number): void;
    cancelled(): void;
    noDeviceFound(): void;
  };
};

/** Searches as long as its page is shown. */
export class DiscoverDevicePresenter extends BasePresenter<DiscoverDeviceProps> {
  static override readonly missingApp = "DiscoverDevicePresenterApp parameter is required";
  private readonly callback: Parts["deviceSelectedCallback"];
  private readonly connector;
  private readonly feature;
  private devices: DiscoveredDevice[] = [];
  private isDiscovering = false;
  /**
   * Set by the first choice of a device and not reset, so one presenter hands over at most one
   * device.
   */
  private isLeaving = false;
  /** Without this permission an Android phone finds no Bluetooth devices. */
  private isLocationAllowed = true;

  constructor({ app, deviceType, deviceSelectedCallback }: Parts) {
    super({ app });
    this.callback = deviceSelectedCallback;
    this.connector = app.getConnectorForType(deviceType);
    // May be absent, as presentedData allows for: the texts stay the same, and the lists of
    // pictures become empty.
    this.feature = deviceFeatureOf(app, deviceType);
  }

  presentedData(): DiscoverDeviceProps {
    const strings = this.app.strings();
    const { feature } = this;
    return {
      texts: {
        searching: strings.discover_device_page__title.toUpperCase(),
        searchingTip: strings.discover_device_page__finding_description,
        finding: strings.discover_device_page__finding,
        found: strings.discover_device_page__devices_found.toUpperCase(),
        failed: strings.pairing_fail_title.toUpperCase(),
        ...this.explainFailure(),
        tryAgain: strings.discover_device_page__try_again,
      },
      settingsLabel: this.isLocationAllowed ? null : strings.settings_label,
      devices: this.devices,
      isDiscovering: this.isDiscovering,
      deviceIcons: feature?.getIconsDiscovery() ?? [],
      placeHolderDeviceIcon: feature?.getIconPlaceholder(),
      deviceImagesSearching: feature
        ? [feature.getIconSearching(), feature.getIconForStatus("bluetooth")]
        : [],
      onSelectedDevice: this.onSelectedDevice,
      // Opens the phone's general settings through the framework, not the Bluetooth page of a
      // connector.
      openSettingsScreen: () => void openSettings(),
      onHelp: () => openPairingHelp(this.app, "discoverDeviceHelp"),
      onBack: this.onBack,
    };
  }

  protected override onBound() {
    trackPairing(this.app, "startDiscovery");
    // Following comes before discover, so that the reports of the new search find a listener.
    this.queries.follow(this.connector?.query(), (state) => this.take(state));
    void this.connector?.discover();
    void this.checkLocation();
  }

  /**
   * Returns true because the press is fully handled: it does the same as the page's own back
   * button.
   */
  onHardwareBack() {
    this.onBack();
    return true;
  }

  private async checkLocation() {
    // A mock connector skips the check and isLocationAllowed stays true, so the page offers no
    // settings.
    if (this.connector?.isMockActive()) return;
    // Until the answer arrives the permission counts as granted. The page is presented again
    // afterwards, because both the settings label and the failure texts depend on it.
    this.isLocationAllowed = await this.app.getPermissionManager().checkLocationServicePermission();
    this.present();
  }

  private explainFailure() {
    const strings = this.app.strings();
    // With the permission in place, the usual advice on failed pairing applies.
    if (this.isLocationAllowed)
      return { failedSubtitle: strings.pairing_fail_subtitle, failedTip: strings.pairing_fail_description };
    // Otherwise the question about location becomes the subtitle and its text the tip, followed by
    // the hint about permissions on a line of its own.
    const { title, text } = locationQuestion(this.app);
    return {
      failedSubtitle: title,
      failedTip: `${text}\n${strings.phone_notifications__error_permission_subtitle}`,
    };
  }

  private take({ discovered, status, error }: ConnectorState) {
    this.devices = discovered;
    this.isDiscovering = status === "discovering";
    // Picks out the one failure that means an empty search. Other errors do not lead to
    // troubleshooting from here.
    const isFruitless = error?.failure?.code === "connector-failure.no-devices-found";
    // A single empty search stays on this page, where the user can try again. Troubleshooting
    // needs repeated problems and a granted location permission, because without that permission
    // the page already names a likely cause.
    if (isFruitless && error.pairingProblemsRepeated && this.isLocationAllowed) this.callback.noDeviceFound();
    this.present();
  }

  private onSelectedDevice = async (device: DiscoveredDevice, colorIndex: number) => {
    // A second tap while the search is being stopped would otherwise hand over a device twice and
    // start two pairings.
    if (this.isLeaving) return;
    this.isLeaving = true;
    trackPairing(this.app, "stopDiscovery");
    // Waits for the search to end before the device is handed over, so that pairing does not begin
    // while the search still runs.
    await this.connector?.stopDiscoveryAsync();
    // The user may have left the page during the wait. Going on would then pull them from the step
    // they went back to into pairing.
    if (!this.view) return;
    trackPairing(this.app, "selectedDevice");
    this.callback.deviceSelected(device, colorIndex);
  };

  /**
   * Unlike a choice of device, going back does not wait for the search to stop, so the page closes
   * at once.
   */
  private onBack = () => {
    trackPairing(this.app, "stopDiscovery");
    void this.connector?.stopDiscoveryAsync();
    this.callback.cancelled();
  };
}
