/*
 * Defines what the app holds about one paired device and builds that record from the information a
 * daemon gives. `newDeviceRecord` fills in neutral values for what the information does not tell.
 * `renewedRecord` runs the same builder and then lays the changing parts of the held record over
 * the result. Both return a new object and leave the held one alone, and `isReachable` only reads
 * the connection and sync statuses.
 */
import { type Dayjs, dayjs } from "../Periods/dayjs";
import type { DaemonDeviceInfo, DaemonTime, DeviceCapabilities } from "./Daemon/Daemon";
import { DEFAULT_SETTINGS, type DeviceSettingsState } from "./DeviceSettings";
import type { DeviceType } from "./DeviceType";

/**
 * `trouble-reconnecting` has two sources: a report from the daemon, and the health check when the
 * last connection is too many days back.
 */
export type ConnectionStatus = "disconnected" | "connecting" | "connected" | "trouble-reconnecting";

/**
 * The steps of a running sync are also listed in `SYNC_STEPS`. A new step has to be added there as
 * well, or a report of it is ignored. `out-of-sync` is set by the health check.
 */
export type SyncStatus =
  | "not-synced"
  | "preparation-for-sync-started"
  | "sync-started"
  | "syncing"
  | "syncing-activities"
  | "updating-ziduvEZE"
  | "manifestable-files"
  | "golf-manifestable-files"
  | "syncing-trails"
  | "syncing-races"
  | "settings-sync"
  | "tidying-up"
  | "synced"
  | "sync-failed"
  | "sync-finished"
  | "waiting-for-wifi"
  | "waiting-for-internet"
  | "out-of-sync";

export type FirmwareUpdateStatus =
  | "idle"
  | "firmware-update-in-progress"
  | "firmware-update-rebooting"
  | "firmware-update-success"
  | "firmware-update-failed"
  | "firmware-update-canceled";

export type DeviceRecord = {
  id: string;
  name: string;
  type: DeviceType;
  systemId: string;
  modelNumber: string;
  serialNumber: string;
  manufacturerName: string;
  hardwareRevision: string;
  software: {
    version: string;
    updateAvailable: boolean;
    updateVersion: string | null;
    otaUpdateSupported: boolean;
    firmwareUpdate: { status: FirmwareUpdateStatus; progress: number };
  };
  /**
   * `lastConnection` is missing as long as no connection is known, and the health check then draws
   * no conclusion from it.
   */
  connection: { status: ConnectionStatus; lastConnection?: Dayjs };
  sync: { status: SyncStatus; lastSync?: Dayjs; progress: number };
  battery: { charge: number; charging: boolean };
  ziduvEze: { status: "unknown" | "updating" | "updated" | "not-updated"; progress?: number };
  capabilities: DeviceCapabilities;
  settings: DeviceSettingsState;
  error: null;
  /**
   * Outlives the waiting values of `sync.status`: a later `syncing` report changes the sync alone,
   * and this field returns to `ok` with `sync-finished`.
   */
  internetConnectionStatus: "ok" | "waiting-for-wifi" | "waiting-for-internet";
};

/**
 * Zero counts as no time, like undefined. Otherwise a `lastSync` of 0 would show as a sync in 1970
 * and the health check would call the device out of sync.
 */
const toTime = (time: DaemonTime | undefined) => (time ? dayjs(time) : undefined);

/**
 * `Boolean(...)` turns a missing `capabilities` object, or a missing flag in it, into false.
 * `DEFAULT_SETTINGS` has no `alwaysOnConnection`, so it is added here as `failed` and stands until
 * the daemon's settings arrive.
 */
export const newDeviceRecord = (id: string, type: DeviceType, info: DaemonDeviceInfo): DeviceRecord => ({
  id,
  name: info.name,
  type,
  systemId: info.systemId,
  modelNumber: info.modelNumber,
  serialNumber: info.serialNumber,
  manufacturerName: info.manufacturerName,
  hardwareRevision: info.hardwareRevision,
  software: {
    version: info.softwareRevision,
    updateAvailable: false,
    updateVersion: null,
    otaUpdateSupported: false,
    firmwareUpdate: { status: "idle", progress: 0 },
  },
  connection: { status: "disconnected", lastConnection: toTime(info.lastConnection) },
  sync: { status: "not-synced", lastSync: toTime(info.lastSync), progress: 0 },
  battery: { charge: 0, charging: false },
  ziduvEze: { status: "unknown" },
  capabilities: {
    settingsSync: Boolean(info.capabilities?.settingsSync),
    phoneNotifications: Boolean(info.capabilities?.phoneNotifications),
    heartRate: Boolean(info.capabilities?.heartRate),
    glanceGesture: Boolean(info.capabilities?.glanceGesture),
    wristPlacement: Boolean(info.capabilities?.wristPlacement),
    alwaysOnConnection: Boolean(info.capabilities?.alwaysOnConnection),
  },
  settings: { ...DEFAULT_SETTINGS, alwaysOnConnection: "failed" },
  error: null,
  internetConnectionStatus: "ok",
});

/** Takes from `info` what the device is, and keeps how it is doing (connection, sync, battery). */
export function renewedRecord(held: DeviceRecord, info: DaemonDeviceInfo): DeviceRecord {
  // Identity and type come from the held record, so `info` cannot turn it into another device. In
  // the spreads below the later entry wins: a held version 1.0 with update 2.0 on offer, renewed
  // with 1.1, becomes version 1.1 with 2.0 still on offer. Both times come from `info`, so one
  // that it lacks becomes undefined.
  const fresh = newDeviceRecord(held.id, held.type, info);
  return {
    ...fresh,
    software: { ...held.software, version: fresh.software.version },
    connection: { ...fresh.connection, status: held.connection.status },
    sync: { ...held.sync, lastSync: fresh.sync.lastSync },
    battery: { ...fresh.battery, charge: held.battery.charge },
    ziduvEze: { status: held.ziduvEze.status },
    settings: held.settings,
    internetConnectionStatus: held.internetConnectionStatus,
  };
}

/** Whether the device can be asked for something now. */
export const isReachable = ({ connection, sync }: DeviceRecord) =>
  connection.status === "connected" && sync.status !== "syncing" && sync.status !== "syncing-activities";
