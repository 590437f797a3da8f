/*
 * Turns a device record into the finished texts of a status block. Once bound, the presenter
 * follows both the clock and the connector of the device's type. A new record for the same device
 * replaces the held one and triggers a new presentation, which builds the texts from that record.
 * Two of the labels are also remembered between presentations, so what is shown can depend on
 * earlier states.
 */
import {
  type AppImpl,
  type ConnectorState,
  type DeviceRecord,
  formatPercentage,
  Log,
  type StringTable,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";

export type DeviceStatusProps = {
  device: DeviceRecord;
  /** Absent if there is nothing to say. */
  connectionLabel?: string;
  ziduvEZELabel?: string;
  batteryLabel: string;
  syncLabel: string;
  versionLabel: string;
  serialLabel: string;
};

const TAG = "DeviceStatusPresenter";
/** No line ends after it. */
const UNBROKEN_HYPHEN = "-\u2060";
const SYNCING = ["syncing-activities", "syncing", "sync-started"];

/**
 * A status without an entry, such as "unknown", yields no text.
 */
const satelliteTexts: Partial<Record<DeviceRecord["ziduvEze"]["status"], keyof StringTable>> = {
  updated: "device_status__ziduvEZE_up_to_date",
  updating: "device_status__syncing",
  "not-updated": "device_status__ziduvEZE_out_to_date",
};

/** Name, connection, last sync and battery of one device, kept up to date. */
export class DeviceStatusPresenter extends BasePresenter<DeviceStatusProps> {
  static override readonly missingApp = `${TAG}: app parameter is required`;
  private readonly relativeTime;
  private device: DeviceRecord;
  private connectionLabel?: string;
  private ziduvEZELabel?: string;

  constructor({ app, device }: { app: AppImpl; device: DeviceRecord }) {
    super({ app });
    if (!device) throw new Error(`${TAG}: device parameter is required`);
    this.device = device;
    this.relativeTime = app.getRelativeTime().session();
  }

  /**
   * Calling this also updates the two remembered labels. If a device goes from "connected" to
   * "trouble-reconnecting", the second call finds no new text and returns the "connected" label
   * again.
   */
  presentedData(): DeviceStatusProps {
    const strings = this.app.strings();
    const { device } = this;
    // Some states have no text. The last text then stays.
    this.connectionLabel = this.describeConnection() ?? this.connectionLabel;
    this.ziduvEZELabel = this.describeSatellites() ?? this.ziduvEZELabel;
    return {
      device,
      connectionLabel: this.connectionLabel,
      ziduvEZELabel: this.ziduvEZELabel,
      batteryLabel: `${strings.device_status__battery} ${formatPercentage(device.battery.charge)}`,
      syncLabel: `${strings.device_status__last_synced} ${this.describeSync()}`,
      versionLabel: `${strings.device_status__software_version} ${device.software.version}`,
      serialLabel: `${strings.device_serial_number} ${device.serialNumber.replaceAll("-", UNBROKEN_HYPHEN)}`,
    };
  }

  protected override onBound() {
    // The texts for the last connection and the last sync come from this same relativeTime, so
    // they are presented anew as time passes.
    this.queries.followTime(this.relativeTime, this.present);
    const connector = this.app.getConnectorForType(this.device.type);
    this.queries.follow(connector?.query(), (state) => this.take(state));
  }

  /** If the device is no longer paired, its last state stays on screen. */
  private take({ paired }: ConnectorState) {
    const device = paired.find(({ id }) => id === this.device.id);
    // Connector states that carry the very same record cause no new presentation, for instance
    // when only another device has changed.
    if (!device || device === this.device) return;
    this.device = device;
    this.present();
  }

  private describeConnection() {
    const strings = this.app.strings();
    const { status, lastConnection } = this.device.connection;
    switch (status) {
      case "connected":
        return strings.device_status__connected;
      case "connecting":
        return strings.device_status__connecting;
      case "disconnected":
        return lastConnection
          ? `${strings.device_status__last_connection} ${this.relativeTime.getRelativeTimeSubscribeIfSooner(lastConnection)}`
          : strings.device_status__never_connected;
      // "trouble-reconnecting" ends up here too. The result is undefined, which makes
      // presentedData fall back to the remembered label.
      default:
        if (Log.D) Log.d(TAG, `Unsupported device connection state: ${status}`);
    }
  }

  private describeSync() {
    const strings = this.app.strings();
    const { status, lastSync } = this.device.sync;
    // A running sync takes precedence over the time of the last one. A failed sync isn't in the
    // list, so it still shows that time.
    if (SYNCING.includes(status)) return strings.device_status__syncing;
    return lastSync
      ? this.relativeTime.getRelativeTimeSubscribeIfSooner(lastSync)
      : strings.device_status__never_synced;
  }

  private describeSatellites() {
    const strings = this.app.strings();
    const text = satelliteTexts[this.device.ziduvEze.status];
    // Stays undefined without a text, so that the ?? in presentedData can work.
    return text && `${strings.device_status__ziduvEZE_description} ${strings[text]}`;
  }
}
