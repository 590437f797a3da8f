/*
 * Plays the part of a connected watch: it reports connecting, syncing, settings and firmware
 * progress as events, with pauses between the steps. Work that takes time goes through `run`,
 * where a broken link ends it by the thrown `LINK_LOST` and becomes the result false. `start` goes
 * on to `sync`, which may record an activity, uploads it in `handOver` and then updates satellites
 * and files. A connection that has been ended stays so; connecting again takes a new object.
 */
import { phone } from "../../controls";
import { type DaemonContext, wait } from "../DaemonContext";
import {
  BAND,
  type DeviceSettings,
  GOLF_WATCH,
  recordSomething,
  WATCH,
  type WatchRecord,
} from "../WatchRecord";
import { registerWatch, uploadRecording } from "./webService";

const QUARTERS = [0, 25, 50, 75, 100];
const UPLOAD_TIME = 30_000;
/**
 * One shared object, because `run` recognises it by identity; other errors are thrown on.
 */
const LINK_LOST = new Error("The link to the watch is lost.");

/** What each family downloads from the account after its activities have been uploaded. */
const FILES: Record<WatchRecord["typeId"], string[]> = {
  [WATCH]: ["manifestable-files", "syncing-trails", "syncing-races"],
  [BAND]: [],
  [GOLF_WATCH]: ["golf-manifestable-files"],
};

/** The connection to a paired watch. If it breaks, everything that uses it ends. */
export class Connection {
  private isLost = false;
  private isSyncing = false;
  private wantedSettings: DeviceSettings | null = null;

  constructor(
    private readonly watch: WatchRecord,
    private readonly context: DaemonContext,
    private readonly onTrouble: () => void,
  ) {}

  end() {
    this.isLost = true;
  }

  /** Completes with false if the connection broke before. A sync follows automatically. */
  start() {
    return this.run(async () => {
      this.tell("Connection", { status: "connecting" });
      await this.step(1200);
      this.watch.lastConnection = Date.now();
      this.context.save();
      this.tell("Connection", { status: "connected" });
      this.tellState();
      // Not awaited, so `start` completes once the watch is connected and not after the sync.
      void this.sync();
    });
  }

  sync() {
    return this.runSync(async () => {
      const { session } = this.context;
      // Not awaited: a slow or failed registration does not hold up the sync.
      if (session && !this.context.mustWaitForWifi()) void registerWatch(session, this.watch);
      recordSomething(this.watch);
      this.context.save();
      for (const status of ["preparation-for-sync-started", "sync-started"]) await this.tellSync(status, 0);
      for (const progress of QUARTERS) await this.tellSync("syncing", progress);
      if (this.breaksAt("sync")) return this.tell("Sync", { status: "sync-failed", syncProgress: 0 });

      const obstacle = await this.handOver();
      if (obstacle) return this.tell("Sync", { status: obstacle, syncProgress: 0 });

      await this.updateSatellites();
      for (const status of [...FILES[this.watch.typeId], "settings-sync", "tidying-up"])
        await this.tellSync(status, 100);
      this.watch.lastSync = Date.now();
      // 84 becomes 83, 13 becomes 12, and from 12 it is charged to 100.
      this.watch.battery = this.watch.battery > 12 ? this.watch.battery - 1 : 100;
      this.context.save();
      await this.tellSync("synced", 100);
      await this.tellSync("sync-finished", 100);
      this.tellState();
    });
  }

  syncSettings() {
    return this.runSync(async () => {
      await this.tellSync("settings-sync", 100);
      this.tell("Settings", this.watch.settings);
      await this.tellSync("sync-finished", 100);
    });
  }

  /** Of several quick changes only the last one is reported. */
  changeSettings(settings: DeviceSettings) {
    this.wantedSettings = settings;
    return this.run(async () => {
      await this.step(900);
      // Compared by reference: if a second change came within the pause, the first one ends here
      // and the second reports.
      if (this.wantedSettings !== settings) return;
      if (this.breaksAt("setDeviceSettings")) {
        this.tell("SettingsFailed");
        await this.step(5000);
      } else {
        this.watch.settings = settings;
        this.context.save();
      }
      // After a failure these are still the old settings, so the app hears which ones the watch
      // kept.
      this.tell("Settings", this.watch.settings);
    });
  }

  /** Completes with false if the watch has not received everything. */
  async sendFirmware() {
    let isRefused = false;
    const isSent = await this.run(async () => {
      for (let progress = 0; progress <= 100 && !isRefused; progress += 10) {
        this.tell("FirmwareUpdate", { status: "firmware-update-in-progress", updateProgress: progress });
        await this.step(700);
        // Asked once, halfway: a refusal after the report of 50 ends the loop, so 60 to 100 are
        // not reported.
        isRefused = progress === 50 && this.breaksAt("updateFirmware");
      }
    });
    return isSent && !isRefused;
  }

  tellBattery() {
    this.tell("BatteryLevel", { batteryLevel: phone.state.watchBattery ?? this.watch.battery });
  }

  private tellState() {
    const { softwareRevision, otaUpdateSupported } = this.watch;
    const { newSoftware } = phone.state;
    this.tellBattery();
    this.tell("Settings", this.watch.settings);
    if (newSoftware && newSoftware !== softwareRevision)
      this.tell("FirmwareUpdateAvailable", { updateVersion: newSoftware, otaUpdateSupported });
  }

  private tell(kind: string, payload?: unknown) {
    // Work that is still between two steps stays quiet once the connection has ended.
    if (!this.isLost) this.context.tellOf(this.watch.id, kind, payload);
  }

  private async tellSync(status: string, syncProgress: number) {
    this.tell("Sync", { status, syncProgress });
    await this.step(250);
  }

  private async updateSatellites() {
    if (this.context.troubleAt("updateSatellites"))
      return this.tell("ZiduvEZE", { status: "not-updated", syncProgress: 0 });
    for (const syncProgress of QUARTERS) {
      this.tell("ZiduvEZE", { status: "updating", syncProgress });
      await this.tellSync("updating-ziduvEZE", syncProgress);
    }
    this.tell("ZiduvEZE", { status: "updated", syncProgress: 100 });
  }

  /** Uploads what the watch has recorded. Completes with a sync status if something went wrong, else with null. */
  private async handOver(): Promise<string | null> {
    const { watch, context } = this;
    const { recorded } = watch;
    await this.tellSync("syncing-activities", 0);
    if (context.mustWaitForWifi()) return "waiting-for-wifi";
    // With nothing recorded or nobody signed in, the step still completes and the sync goes on.
    if (recorded && context.session) {
      // An upload without an answer counts as refused after 30 seconds. The recording stays on the
      // watch, and a later sync sends it again.
      const tooLate = wait(UPLOAD_TIME).then(() => "refused" as const);
      const outcome = await Promise.race([uploadRecording(context.session, watch.id, recorded), tooLate]);
      if (outcome === "refused") return "sync-failed";
      if (outcome === "offline") return context.isWifiOnly ? "waiting-for-wifi" : "waiting-for-internet";
      // Cleared only after a finished upload; until then `recordSomething` adds no other activity.
      watch.recorded = null;
      context.save();
      context.tell("ActivitiesRefreshEvent");
    }
    await this.tellSync("syncing-activities", 100);
    return null;
  }

  /** Returns true if the step should fail. If the connection should break, it throws. */
  private breaksAt(step: "sync" | "setDeviceSettings" | "updateFirmware") {
    const trouble = this.context.troubleAt(step);
    // Lets `Connections` end this connection and connect again later. Silence only stops the
    // current work and leaves the connection open.
    if (trouble === "disconnect") this.onTrouble();
    if (trouble === "disconnect" || trouble === "silence") throw LINK_LOST;
    return trouble !== undefined;
  }

  private async step(milliseconds: number) {
    await this.context.pause(milliseconds);
    // The link can break during the pause, so it is checked afterwards; work without steps would
    // not notice.
    if (this.isLost) throw LINK_LOST;
  }

  /** Completes with false if the connection broke. */
  private async run(work: () => Promise<unknown>) {
    try {
      await work();
      return true;
    } catch (error) {
      if (error !== LINK_LOST) throw error;
      return false;
    }
  }

  /**
   * `sync` and `syncSettings` share the flag: a call made while either runs is dropped, not
   * queued, and completes at once.
   */
  private async runSync(work: () => Promise<unknown>) {
    if (this.isSyncing) return;
    this.isSyncing = true;
    await this.run(work);
    this.isSyncing = false;
  }
}
