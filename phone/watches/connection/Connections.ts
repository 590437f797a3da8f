/*
 * Keeps one `Connection` for each connected watch and follows the phone's simulated state: a
 * change of watches or Bluetooth opens or closes connections, and a network that comes back or
 * mobile data that is switched off starts a sync. A connection in trouble calls `reconnect`, which
 * drops it, waits and follows the state again.
 */
import { phone } from "../../controls";
import type { DaemonContext } from "../DaemonContext";
import { deviceInfoOf, GOLF_WATCH, type WatchRecord } from "../WatchRecord";
import { Connection } from "./Connection";

const RECONNECTION_TIME = 5000;

/** Connects the account's watches while they are near. */
export class Connections {
  private readonly open = new Map<string, Connection>();

  constructor(private readonly context: DaemonContext) {
    for (const key of ["watches", "bluetooth"] as const) phone.on(key, () => this.follow());
    phone.on("network", (isConnected) => isConnected && this.syncAll());
    phone.on("mobileData", (isMobile) => !isMobile && this.syncAll());
  }

  get(id: string) {
    return this.open.get(id);
  }

  /** Connects watches that have come near, and disconnects others. */
  follow() {
    for (const watch of this.context.ownWatches())
      if (this.context.isNear()) void this.connect(watch);
      else this.lose(watch);
  }

  async connect(watch: WatchRecord): Promise<boolean> {
    // Also true while that connection is still being set up.
    if (this.open.has(watch.id)) return true;
    if (!this.context.ownWatches().includes(watch)) return false;
    if (watch.typeId === GOLF_WATCH && !this.context.areGolfWatchesEnabled) return false;
    if (!this.context.isNear()) {
      this.lose(watch);
      return false;
    }
    const connection = new Connection(watch, this.context, () => void this.reconnect(watch));
    // Stored before `start` waits, so that a second call in the meantime does not open another.
    this.open.set(watch.id, connection);
    return connection.start();
  }

  /** Ends the connection without reporting it, because the watch no longer belongs to this phone. */
  end(id: string) {
    // Work under way notices this at its next step and stops.
    this.open.get(id)?.end();
    this.open.delete(id);
  }

  endAll() {
    for (const id of [...this.open.keys()]) this.end(id);
  }

  syncAll() {
    for (const connection of this.open.values()) void connection.sync();
  }

  async updateFirmware(watch: WatchRecord) {
    const { context } = this;
    const report = (status: string, updateProgress: number) =>
      context.tellOf(watch.id, "FirmwareUpdate", { status, updateProgress });
    const tell = (status: string, updateProgress: number) =>
      report(`firmware-update-${status}`, updateProgress);

    // Without an open connection this is undefined, which counts as a failure.
    if (!(await this.open.get(watch.id)?.sendFirmware())) {
      if (context.troubleAt("updateFirmware") !== "canceled") return tell("failed", 0);
      tell("canceled", 0);
      return report("idle", 0);
    }
    tell("rebooting", 100);
    // The old connection must be gone, or `connect` would find it and return true without starting
    // a new one.
    this.lose(watch);
    watch.softwareRevision = phone.state.newSoftware || watch.softwareRevision;
    context.save();
    await context.pause(3000);
    if (!(await this.connect(watch))) return tell("failed", 0);
    context.tellOf(watch.id, "Info", { deviceInfo: deviceInfoOf(watch) });
    tell("success", 100);
  }

  /** Connects again after some time if the watch is still near. */
  private async reconnect(watch: WatchRecord) {
    this.lose(watch);
    await this.context.pause(RECONNECTION_TIME);
    this.follow();
  }

  private lose(watch: WatchRecord) {
    this.end(watch.id);
    const { watches } = phone.state;
    // Near or away, the app just hears "disconnected"; a status of trouble is passed on as it is.
    // Of these, "trouble-reconnecting" keeps the owner, while "trouble-reconnecting-pair-again"
    // contains "pair", so the watch loses its owner and has to be paired anew.
    const status = watches === "near" || watches === "away" ? "disconnected" : watches;
    this.context.tellOf(watch.id, "Connection", { status });
    if (!status.includes("pair")) return;
    watch.owner = null;
    this.context.save();
  }
}
