/*
 * Applies daemon reports to the `paired` list in the connector's state. `observe` subscribes to a
 * device, and its callbacks turn reports into changes of one record, which `update` writes back in
 * place and `moveToEnd` at the end of the list. Status reports go through `onStatus`, which can
 * drop the device altogether and otherwise looks after a timer for a silent sync. The list in the
 * state is the only copy of the records, and it is replaced, not modified.
 */
import { Log } from "@framework/Native/Log";
import type { Queryable } from "@framework/Queries/Queryable";
import {
  type ConnectorFailure,
  type ConnectorState,
  TROUBLE_RECONNECTING_PAIR_AGAIN,
  TROUBLE_RECONNECTING_PAIR_FROM_SCRATCH,
} from "../ConnectorState";
import { ANSWER_TIME, Countdown } from "../Countdown";
import type { Daemon, DaemonDeviceInfo, DeviceStatusReport } from "../Daemon/Daemon";
import { type DeviceRecord, newDeviceRecord, renewedRecord } from "../DeviceRecord";
import { DEFAULT_SETTINGS, FAILED_SETTINGS, settingsFromDaemon } from "../DeviceSettings";
import type { DeviceType } from "../DeviceType";
import { isSyncing, withFirmwareProgress, withStatus } from "./deviceReports";
import { healthMarks } from "./healthCheck";

/**
 * Null means that the report changes nothing, and then no state is written.
 */
type Change = (held: DeviceRecord) => DeviceRecord | null;

const SETTLED = { error: null, status: "idle" } as const;

/** Statuses with which the daemon gives a device up. */
const GIVEN_UP: Record<string, ConnectorFailure> = {
  "trouble-reconnecting-pair-again": TROUBLE_RECONNECTING_PAIR_AGAIN,
  "trouble-reconnecting-pair-from-scratch": TROUBLE_RECONNECTING_PAIR_FROM_SCRATCH,
};

/**
 * Compared with the status that the daemon reports. When the health check marks a device as
 * `trouble-reconnecting`, its settings therefore stay.
 */
const LOSES_SETTINGS = ["disconnected", "trouble-reconnecting"];

/** The `paired` list of a connector's state, kept up to date by what the daemon reports. */
export class PairedDevices {
  /**
   * Kept per daemon, because a subscription with the mock daemon says nothing about the real one.
   * The weak keys do not keep a daemon alive.
   */
  private readonly observed = new WeakMap<Daemon, Set<string>>();
  private readonly syncTimers = new Map<string, Countdown>();

  constructor(
    private readonly state: Queryable<ConnectorState>,
    private readonly type: DeviceType,
    private readonly tag: string,
  ) {}

  find(id: string) {
    return this.list().find((device) => device.id === id);
  }

  /** Adds the device, or renews what is known of it. */
  put(id: string, info: DaemonDeviceInfo) {
    const held = this.find(id);
    const record = held ? renewedRecord(held, info) : newDeviceRecord(id, this.type, info);
    // The old record is taken out before the new one is added, so an id appears once. Putting A
    // into [A, B, C] gives [B, C, A].
    this.state.setState({ paired: [...this.without(id), record], ...SETTLED });
  }

  forget(id: string, failure?: ConnectorFailure) {
    const error = failure ? { failure, subsequentErrorOccurrence: -1, pairingProblemsRepeated: false } : null;
    // `error` comes after `...SETTLED`, so that a failure replaces the null in it.
    this.state.setState({ paired: this.without(id), ...SETTLED, error });
  }

  /** The device keeps its place in the list. */
  update(id: string, change: Change) {
    const held = this.find(id);
    const changed = held && change(held);
    // The comparison by identity works because `held` was taken from this same list, with no await
    // in between.
    if (changed) this.state.setState({ paired: this.list().map((one) => (one === held ? changed : one)) });
  }

  checkHealth() {
    // The loop runs over the list as it was at the start, while `moveToEnd` publishes new ones.
    // Each mark is merged into the record as it is by then, so a device with two marks keeps both.
    for (const device of this.list())
      for (const mark of healthMarks(device))
        this.moveToEnd(device.id, (held) => ({ ...held, ...mark }), SETTLED);
  }

  /** Subscriptions last for the rest of the run, so a device that comes back has them already. */
  observe(id: string, daemon: Daemon) {
    const known = this.observed.get(daemon) ?? new Set();
    this.observed.set(daemon, known);
    // A second subscription would handle each report twice.
    if (known.has(id)) return;
    known.add(id);
    // The callbacks are told apart by position, so their order must match `observeDevice`. They
    // look the device up when they run: for one that has been forgotten, the list changes only on
    // new device information, which adds it again through `put`.
    daemon.observeDevice(
      id,
      (_, report) => this.onStatus(id, report),
      (_, info) => this.put(id, info),
      (_, charge) => this.moveToEnd(id, (held) => ({ ...held, battery: { ...held.battery, charge } })),
      (_, updateVersion, otaUpdateSupported) =>
        this.moveToEnd(id, (held) => ({
          ...held,
          software: { ...held.software, updateAvailable: true, updateVersion, otaUpdateSupported },
        })),
      (_, report) => this.moveToEnd(id, (held) => withFirmwareProgress(held, report)),
      (_, payload) => this.update(id, (held) => ({ ...held, settings: settingsFromDaemon(payload) })),
      () => this.update(id, (held) => ({ ...held, settings: FAILED_SETTINGS })),
    );
  }

  private onStatus(id: string, report: DeviceStatusReport) {
    if (Log.P) Log.p(this.tag, `Device status changed to: ${report.status}`);
    const failure = GIVEN_UP[report.status];
    // The steps below need the record, which is gone after `forget`.
    if (failure) return this.forget(id, failure);
    this.update(id, (held) => withStatus(held, report));
    if (LOSES_SETTINGS.includes(report.status))
      this.update(id, (held) => ({ ...held, settings: { ...held.settings, ...DEFAULT_SETTINGS } }));
    this.limitSync(id);
  }

  /** Ends a sync that has gone silent, so that the next one can start. */
  private limitSync(id: string) {
    const timer = this.syncTimers.get(id) ?? new Countdown();
    this.syncTimers.set(id, timer);
    const device = this.find(id);
    // The countdown is started again on each status report during a sync, so a long sync may go on
    // as long as it keeps reporting. When time runs out, `sync-failed` takes the normal path
    // through `onStatus`, and as it is no sync step, the timer is then cancelled.
    if (device && isSyncing(device))
      timer.start(ANSWER_TIME, () => this.onStatus(id, { status: "sync-failed" }));
    else timer.cancel();
  }

  private moveToEnd(id: string, change: Change, also: Partial<ConnectorState> = {}) {
    const held = this.find(id);
    const changed = held && change(held);
    // `also` goes into the same write as the list, so observers do not see one without the other.
    if (changed) this.state.setState({ paired: [...this.without(id), changed], ...also });
  }

  private list() {
    return this.state.getState().paired;
  }

  private without(id: string) {
    return this.list().filter((device) => device.id !== id);
  }
}
