/*
 * Presents the sync state of a device as title, description, progress and picture, or a Bluetooth
 * notice when there is no device. `presentedData` gets the texts together with a status from one
 * of two report methods, keeps the status, and uses it to ask the device's feature for the
 * picture. The kept status feeds into the next report, so what is shown depends on the previous
 * presentation as well as on the device.
 */
import {
  type AppImpl,
  type DeviceRecord,
  type Picture,
  type StringTable,
  type SyncStatus,
  TARVIK_DEVICE_TYPE,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { DeviceCardStatus } from "@ui/DeviceFeature";
import { Theme } from "@ui/Theme/Theme";
import { deviceFeatureOf } from "../deviceFeatureOf";

export type DeviceStatusCardProps = {
  title: string;
  description?: string;
  /** From 0 to 1. */
  progress?: number;
  deviceImages: Picture[];
};

/**
 * The status travels with the texts but is split off before they are presented; the view gets only
 * the picture chosen by it.
 */
type Report = Omit<DeviceStatusCardProps, "deviceImages"> & { status: DeviceCardStatus };

/**
 * Statuses listed here are phases of a running sync and are shown with progress. One that is
 * missing falls through to the switch in `report`.
 */
const PHASES: Partial<Record<SyncStatus, keyof StringTable>> = {
  syncing: "device_status__syncing",
  "syncing-activities": "device_status__syncing_activities",
  "updating-ziduvEZE": "device_status__sync_updating_ziduvEZE",
  "syncing-races": "device_status__syncing_races",
  "syncing-trails": "device_status__syncing_trails",
  "manifestable-files": "device_status__sync_manifestable_fails",
  "golf-manifestable-files": "device_status__sync_golf_manifestable_files",
  "settings-sync": "device_status__settings_sync",
  "tidying-up": "device_status__tidying_up",
};

/** How long the card says that a sync has finished, in milliseconds. */
const DONE_TIME = 4000;

export class DeviceStatusCardPresenter extends BasePresenter<DeviceStatusCardProps> {
  static override readonly missingApp = "DeviceStatusCardPresenter: app parameter is required";
  private readonly device: DeviceRecord | null;
  /**
   * One session serves both `report`, which words the last sync with it, and `onBound`, which
   * passes it on together with `present`.
   */
  private readonly relativeTime;
  private status: DeviceCardStatus = "loading";

  constructor({ app, device = null }: { app: AppImpl; device?: DeviceRecord | null }) {
    super({ app });
    this.device = device;
    this.relativeTime = app.getRelativeTime().session();
  }

  presentedData(): DeviceStatusCardProps {
    const { device } = this;
    const { status, ...texts } = device ? this.report(device) : this.reportBluetoothOff();
    // Must come after the report, which reads the status of the previous presentation from this
    // field.
    this.status = status;
    if (status === "done") setTimeout(() => this.present(), DONE_TIME);
    // Without a device, the feature of `TARVIK_DEVICE_TYPE` supplies the picture, in colour 0. If
    // no feature is found, the list of images is empty.
    const feature = deviceFeatureOf(this.app, device?.type ?? TARVIK_DEVICE_TYPE);
    const color = device ? Theme.getDeviceColor(device.id) : 0;
    return { ...texts, deviceImages: feature ? [feature.getIconSmallForStatus(status, color)] : [] };
  }

  protected override onBound() {
    this.queries.followTime(this.relativeTime, this.present);
  }

  /**
   * A missing device is taken to mean that Bluetooth is off.
   */
  private reportBluetoothOff(): Report {
    const strings = this.app.strings();
    return {
      title: strings.bluetooth_off_card_title,
      description: strings.bluetooth_off_card_description,
      status: "error",
    };
  }

  private report(device: DeviceRecord): Report {
    const strings = this.app.strings();
    const { connection, sync } = device;
    const own = deviceFeatureOf(this.app, device.type)?.getDeviceStrings(device);
    const isAway = connection.status === "disconnected" || connection.status === "trouble-reconnecting";
    // Comes before the phases, so a lost connection outweighs the sync status: a disconnected
    // device gets the not-synced texts even while its status says "syncing".
    if (isAway || sync.status === "not-synced")
      return {
        title: own?.NotSyncedDeviceCardTitle ?? "",
        description: own?.NotSyncedDeviceCardDescription,
        status: "loading",
      };

    const phase = PHASES[sync.status];
    // Progress arrives as a percentage: 40 becomes 0.4, and a missing value becomes 0.
    if (phase) return { title: strings[phase], progress: (sync.progress || 0) / 100, status: "loading" };

    const lastSync = sync.lastSync ? this.relativeTime.getRelativeTimeSubscribeIfSooner(sync.lastSync) : "";
    switch (sync.status) {
      case "sync-failed":
      case "waiting-for-wifi":
      case "waiting-for-internet":
        return {
          title: strings.device_status__sync_failed_title,
          description: strings.device_status__sync_failed_description,
          status: "outOfSync",
        };
      case "sync-started":
      case "preparation-for-sync-started":
        return {
          title: strings.device_status__syncing_title,
          description: strings.device_status__syncing_description,
          status: "loading",
        };
      // The description has two lines: the time of the last sync, then the hint. A device that has
      // never synced leaves the time blank.
      case "out-of-sync":
        return {
          title: own?.OutOfSyncDeviceCardTitle ?? "",
          description: `${strings.device_status__last_synced} ${lastSync}\n${strings.device_status_out_of_sync}`,
          status: "outOfSync",
        };
      case "synced":
      case "sync-finished":
        return {
          title: strings.device_status__sync_finished_title,
          description: lastSync,
          status: this.status === "done" ? "upToDate" : "done",
        };
      // A status that no branch knows shows the device's name and keeps the previous status, so
      // the kind of picture does not change.
      default:
        return {
          title: device.name,
          description: strings.latest__device_status_disconnected_label,
          status: this.status,
        };
    }
  }
}
