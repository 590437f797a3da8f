/*
 * Picks the badge of a device: Bluetooth being off goes first, then the sync status, and the
 * connection counts only if that status has no entry in SYNC_BADGES.
 */
import type { DeviceRecord } from "@framework";
import type { DeviceBadge } from "./DeviceFeature";

const SYNC_BADGES: Partial<Record<DeviceRecord["sync"]["status"], DeviceBadge>> = {
  "sync-failed": "error",
  "out-of-sync": "error",
  syncing: "loading",
  "sync-started": "loading",
  "syncing-activities": "loading",
};

/** The sign on the display of a paired device. */
export function deviceBadge(isBluetoothOn: boolean, { sync, connection }: DeviceRecord): DeviceBadge {
  if (!isBluetoothOn) return "error";
  return SYNC_BADGES[sync.status] ?? (connection.status === "trouble-reconnecting" ? "error" : "done");
}
