/*
 * Works out what a daemon report does to a device record and returns a new record, or null when
 * the report is to be ignored. `withStatus` looks the status up in the `CHANGES` table, whose
 * functions return only the parts that differ, and spreads them over the held record. The helpers
 * above the table build its entries for statuses that behave alike. Firmware progress has its own
 * function, because its effect depends on the status already held.
 */
import { dayjs } from "@framework/Periods/dayjs";
import type { DeviceStatusReport, FirmwareUpdateReport } from "../Daemon/Daemon";
import type { DeviceRecord, FirmwareUpdateStatus, SyncStatus } from "../DeviceRecord";

/**
 * Serves both the table below and `isSyncing`, which decides whether the silence timer runs. The
 * waiting statuses are not in it, so a device may wait for Wi-Fi without its sync being failed.
 */
const SYNC_STEPS: SyncStatus[] = [
  "preparation-for-sync-started",
  "sync-started",
  "syncing",
  "syncing-activities",
  "updating-ziduvEZE",
  "manifestable-files",
  "golf-manifestable-files",
  "syncing-trails",
  "syncing-races",
  "settings-sync",
  "tidying-up",
];

export const isSyncing = ({ sync }: DeviceRecord) => SYNC_STEPS.includes(sync.status);

/**
 * The result is spread at the top level only, so a nested part has to be returned whole: `{ sync:
 * { status } }` would lose `lastSync` and the progress.
 */
type Change = (held: DeviceRecord, report: DeviceStatusReport) => Partial<DeviceRecord>;

/**
 * The times of the last connection and the last sync are kept, since the health check measures
 * from them.
 */
function disconnected({ connection, sync, software, battery }: DeviceRecord): Partial<DeviceRecord> {
  return {
    connection: { ...connection, status: "disconnected" },
    sync: { ...sync, status: "not-synced" },
    ziduvEze: { status: "unknown" },
    battery: { ...battery, charge: 0 },
    software: { ...software, updateAvailable: false, updateVersion: null },
  };
}

function withFailedUpdate(software: DeviceRecord["software"]): DeviceRecord["software"] {
  const { status, progress } = software.firmwareUpdate;
  // Only an update in progress fails. A disconnection during `firmware-update-rebooting` leaves
  // the status alone.
  if (status !== "firmware-update-in-progress") return software;
  return { ...software, firmwareUpdate: { status: "firmware-update-failed", progress } };
}

const connection =
  (status: DeviceRecord["connection"]["status"]): Change =>
  (held) => ({ connection: { ...held.connection, status } });

/**
 * `??` lets a reported 0 replace a held 40, while a report without progress leaves the 40.
 */
const syncOf = (status: SyncStatus, { sync }: DeviceRecord, { syncProgress }: DeviceStatusReport) => ({
  ...sync,
  status,
  progress: syncProgress ?? sync.progress,
});

const syncing = (status: SyncStatus): [string, Change] => [
  status,
  (held, report) => ({ sync: syncOf(status, held, report) }),
];

const ziduvEze =
  (status: DeviceRecord["ziduvEze"]["status"]): Change =>
  (held, { ziduvEZEProgress }) => ({
    ziduvEze: { status, progress: ziduvEZEProgress ?? held.ziduvEze.progress },
  });

const waiting =
  (status: "waiting-for-wifi" | "waiting-for-internet"): Change =>
  ({ sync }) => ({ sync: { ...sync, status }, internetConnectionStatus: status });

/** What each status that the daemon reports does to the device's record. */
const CHANGES: Record<string, Change> = {
  connecting: connection("connecting"),
  // The time is taken when the connection begins and does not move while it lasts.
  connected: () => ({ connection: { status: "connected", lastConnection: dayjs() } }),
  disconnecting: disconnected,
  // The failed update is worked into `software` first, because `disconnected` copies the
  // `software` it is given into its result.
  disconnected: (held) => disconnected({ ...held, software: withFailedUpdate(held.software) }),
  "trouble-reconnecting": connection("trouble-reconnecting"),

  ...Object.fromEntries([...SYNC_STEPS, "sync-failed" as const].map(syncing)),
  // The only status that moves `lastSync`, and so the one that restarts the six hours of the
  // health check.
  synced: (held, report) => ({ sync: { ...syncOf("synced", held, report), lastSync: dayjs() } }),
  "sync-finished": (held, report) => ({
    sync: syncOf("sync-finished", held, report),
    internetConnectionStatus: "ok",
  }),
  "waiting-for-wifi": waiting("waiting-for-wifi"),
  "waiting-for-internet": waiting("waiting-for-internet"),

  updating: ziduvEze("updating"),
  updated: ziduvEze("updated"),
  "not-updated": ziduvEze("not-updated"),
};

/** Null for a status that means nothing to the app. */
export function withStatus(held: DeviceRecord, report: DeviceStatusReport): DeviceRecord | null {
  const change = CHANGES[report.status];
  return change ? { ...held, ...change(held, report) } : null;
}

/** After a cancellation the daemon's late progress is ignored, until it reports "idle". */
export function withFirmwareProgress(held: DeviceRecord, report: FirmwareUpdateReport): DeviceRecord | null {
  const { software } = held;
  if (software.firmwareUpdate.status === "firmware-update-canceled" && report.status !== "idle") return null;
  const status = report.status as FirmwareUpdateStatus;
  const firmwareUpdate = { status, progress: report.updateProgress };
  const isInstalled = status === "firmware-update-success";
  // A successful update withdraws the offer; otherwise the empty object leaves it as it is.
  // `version` is not touched here and changes with the next device information.
  const offer = isInstalled ? { updateAvailable: false, updateVersion: null } : {};
  return { ...held, software: { ...software, ...offer, firmwareUpdate } };
}
