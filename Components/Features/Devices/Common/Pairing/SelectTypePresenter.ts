/*
 * Offers the device families and passes on the chosen one when nothing stands in the way. A choice
 * runs through the permissions and the location services to select, the one place that calls
 * typeSelected. Meanwhile the query followed in onBound keeps isBluetoothOn up to date, which
 * decides both whether the notice is shown and whether select may go on.
 */
import { type AppImpl, type DeviceType, FAIRLO_DEVICE_TYPE, LinkProvider, type Picture } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { askForLocation, askForStorage } from "@ui/Root/Devices/bluetoothPermissions";
import { areLocationServicesOn } from "@ui/Root/Devices/locationServices";
import { deviceFeatureOf } from "../deviceFeatureOf";
import { type BluetoothNoticeProps, describeBluetoothOff } from "./BluetoothNotice";
import { openPairingHelp, trackPairing } from "./pairingEvents";

export type SelectTypeProps = {
  title: string;
  subtitle: string;
  types: { type: DeviceType; label: string; picture?: Picture }[];
  /** Set while Bluetooth is off. */
  bluetooth: BluetoothNoticeProps | null;
  noDeviceLabel: string;
  onSelectedType(type: DeviceType): void;
  onNoDevice(): void;
  onHelp(): void;
  onBack(): void;
};

type Parts = {
  app: AppImpl;
  typeSelectedCallback: { typeSelected(type: DeviceType): void; cancelled(): void };
};

/** Asks for the device family. The next step follows when the phone has Bluetooth and all permissions. */
export class SelectTypePresenter extends BasePresenter<SelectTypeProps> {
  static override readonly missingApp = "SelectTypePresenterApp parameter is required";
  private readonly callback: Parts["typeSelectedCallback"];
  /**
   * Taken to be on until the first state arrives, so the page does not open with a notice that may
   * be wrong.
   */
  private isBluetoothOn = true;
  private isChecking = false;

  constructor({ app, typeSelectedCallback }: Parts) {
    super({ app });
    this.callback = typeSelectedCallback;
  }

  presentedData(): SelectTypeProps {
    const strings = this.app.strings();
    return {
      title: strings.select_device_type_page__title.toUpperCase(),
      subtitle: strings.select_device_type_page__subtitle,
      types: this.describeTypes(),
      bluetooth: this.isBluetoothOn ? null : describeBluetoothOff(this.app),
      noDeviceLabel: strings.select_device_type_page__no_device,
      onSelectedType: this.onSelectedType,
      onNoDevice: this.onNoDevice,
      onHelp: () => openPairingHelp(this.app, "selectDeviceTypeHelp"),
      onBack: () => this.callback.cancelled(),
    };
  }

  protected override onBound() {
    this.queries.follow(this.firstConnector()?.query(), ({ connectionAvailable }) => {
      this.isBluetoothOn = connectionAvailable;
      this.present();
    });
  }

  onHardwareBack() {
    this.callback.cancelled();
    return true;
  }

  /** Any connector will do: they all use the same daemon. */
  private firstConnector() {
    // Undefined if there are no connectors, which is why the caller uses ?. on it.
    return this.app.getConnectors().at(0);
  }

  /** Leaves out the golf watch, which cannot be paired here: it comes with the account. */
  private describeTypes() {
    return this.app
      .getConnectorSupportedTypes()
      .filter(({ id }) => id !== FAIRLO_DEVICE_TYPE.id)
      .map((type, index) => {
        // A type without a feature stays in the list with an empty label and no picture. The
        // picture is chosen by the position after filtering, the same position from which the view
        // takes the colour of the tile.
        const feature = deviceFeatureOf(this.app, type);
        return {
          type,
          label: feature?.getDeviceStrings(null).deviceTypeLabelCapitalised ?? "",
          picture: feature?.getIconsDiscovery()[index],
        };
      });
  }

  private onSelectedType = async (type: DeviceType) => {
    // The questions below take time, and a second tap meanwhile would ask them again.
    if (this.isChecking) return;
    this.isChecking = true;
    const isAllowed = await this.askForPermissions();
    // Runs even if a permission was refused. The function passed along goes straight to select and
    // does not repeat the questions.
    const isLocationOn = await areLocationServicesOn(this.app, () => this.select(type));
    this.isChecking = false;
    // The page may have been left while the questions were open; without a view the choice is
    // dropped.
    if (isAllowed && isLocationOn && this.view) this.select(type);
  };

  private async askForPermissions() {
    // Mock connectors need no permissions. An empty list of connectors passes as well, since every
    // is true for it.
    if (this.app.getConnectors().every((connector) => connector.isMockActive())) return true;
    // The two questions come one after the other, and the second comes even after a refusal of the
    // first. Location granted and storage refused gives [true, false], and so false.
    const answers = [await askForLocation(this.app), await askForStorage(this.app)];
    return answers.every(Boolean);
  }

  /**
   * The choice is tracked even while Bluetooth is off, but it is not remembered: the user has to
   * tap again once Bluetooth is on.
   */
  private select(type: DeviceType) {
    trackPairing(this.app, "Selected", type.description);
    if (this.isBluetoothOn) this.callback.typeSelected(type);
  }

  private onNoDevice = () => {
    trackPairing(this.app, "GoToWebsite", "noDevicesFound");
    LinkProvider.openURL(LinkProvider.getProductWebsite());
  };
}
