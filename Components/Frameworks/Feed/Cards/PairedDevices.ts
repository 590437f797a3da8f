/*
 * Collects the paired devices of all connectors into one list and derives device cards, prompts
 * and goals from it. Each report replaces the devices of its own family, and then the whole list
 * is evaluated again. The last device of the list drives the prompts about syncing, reconnecting
 * and firmware, while the first decides whether the phone is supported.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import {
  type ConnectorState,
  TROUBLE_RECONNECTING_PAIR_AGAIN,
  TROUBLE_RECONNECTING_PAIR_FROM_SCRATCH,
} from "@framework/Devices/ConnectorState";
import { Countdown } from "@framework/Devices/Countdown";
import type { DeviceRecord } from "@framework/Devices/DeviceRecord";
import { dayjs } from "@framework/Periods/dayjs";
import { newDeviceDocument } from "../Documents/cardDocuments";
import { findDismissal } from "../dismissedCards";
import type { FeedDocument } from "../FeedDocument";
import type { AssistivePrompts } from "./AssistivePrompts";

const LARGE_SYNC_TIME = 10_000;
const FIRMWARE_PAUSE_DAYS = 15;
const PAIR_AGAIN: (string | undefined)[] = [
  TROUBLE_RECONNECTING_PAIR_AGAIN.code,
  TROUBLE_RECONNECTING_PAIR_FROM_SCRATCH.code,
];

type Parts = {
  app: AppImpl;
  prompts: AssistivePrompts;
  /**
   * This and `tellGoals` are called detached from their object, so an implementation can't rely on
   * `this`.
   */
  show(documents: FeedDocument[]): void;
  tellGoals(devices: DeviceRecord[]): void;
};

/** The state of each paired device, and what it means for the prompts. */
export class PairedDevices {
  /** By device family, in the order in which their connectors first reported. */
  private readonly families = new Map<string, DeviceRecord[]>();
  private isBluetoothOn = false;
  private isSyncingLong = false;
  private readonly longSync = new Countdown();

  constructor(private readonly parts: Parts) {}

  start() {
    for (const connector of this.parts.app.getConnectors()) {
      const family = connector.supportedType().id;
      connector.query().observe({ changed: (state) => this.take(family, state) });
    }
  }

  all() {
    return [...this.families.values()].flat();
  }

  private take(family: string, { paired, connectionAvailable, error }: ConnectorState) {
    const { app, prompts, show, tellGoals } = this.parts;
    // Setting a known key again keeps its place in the map, so the order of devices stays stable
    // between reports.
    this.families.set(family, paired);
    const devices = this.all();
    this.followLast(devices.at(-1));
    show(this.isBluetoothOn ? devices.map(newDeviceDocument) : []);
    this.isBluetoothOn = connectionAvailable;
    if (PAIR_AGAIN.includes(error?.failure?.code)) prompts.setShown("add-device", true);
    const [first] = devices;
    const feature = first && app.getDeviceFeatureByTypeDescription(first.type.description);
    // Only an explicit `false` means unsupported. No device, no known feature or no such method
    // all count as supported.
    const isPhoneSupported = feature?.isMobileDeviceSupported?.() !== false;
    prompts.update({ devices, isBluetoothOn: connectionAvailable, isPhoneSupported });
    tellGoals(devices);
  }

  private followLast(device: DeviceRecord | undefined) {
    // Comes before the check for a device, so that removing the last one also ends a running
    // countdown.
    this.followLargeSync(device?.sync.status === "syncing-activities");
    if (!device) return;
    const { prompts } = this.parts;
    if (device.connection.status === "disconnected") {
      prompts.setShown("firmware-update-available", false);
      prompts.setShown("trouble-reconnecting", false);
    } else if (device.connection.status === "trouble-reconnecting")
      prompts.setShown("trouble-reconnecting", true);
    else if (this.isFirmwareNews(device)) prompts.setShown("firmware-update-available", true);
  }

  /**
   * Tells whether a dismissed firmware card should return. Without a dismissal there is nothing to
   * bring back, and the same goes for the time before the dismissals are read.
   */
  private isFirmwareNews({ id, software }: DeviceRecord) {
    const dismissal = findDismissal(this.parts.prompts.getDismissals() ?? [], "firmware-update-available");
    if (!software.updateAvailable || !dismissal) return false;
    const { deviceId, updateVersion, dismissDate } = dismissal;
    // One difference is enough. `diff` counts whole days, so 15 days and 23 hours are still 15,
    // and the card waits for the 16th.
    return (
      deviceId !== id ||
      updateVersion !== software.updateVersion ||
      dayjs().diff(dismissDate, "day") > FIRMWARE_PAUSE_DAYS
    );
  }

  /** Only a sync that takes long needs an explanation. */
  private followLargeSync(isSyncing: boolean) {
    // Every progress report of a sync comes through here. Without this check each would start the
    // countdown again. The flag is set as soon as a sync begins, not after the ten seconds.
    if (isSyncing === this.isSyncingLong) return;
    this.isSyncingLong = isSyncing;
    const { prompts } = this.parts;
    if (isSyncing) return this.longSync.start(LARGE_SYNC_TIME, () => prompts.update({ isLargeSync: true }));
    // A sync that ends after, say, 4 seconds must not raise the prompt 6 seconds later.
    this.longSync.cancel();
    prompts.update({ isLargeSync: false });
  }
}
