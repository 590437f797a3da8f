/*
 * Checks how daemon reports and renewed information change a device record, and when the health
 * check marks one. Most cases start from two shared records: `fresh`, built from sparse
 * information, and `busy`, which is connected and in the middle of a sync and a firmware update.
 * The functions under test return new records, so the tests can share these without disturbing
 * each other. The health cases pass in a fixed `now` and depend on the time zone set below.
 */
import { dayjs } from "@framework/Periods/dayjs";
import { expect, test, vi } from "vitest";
import type { DaemonDeviceInfo } from "../Daemon/Daemon";
import { type DeviceRecord, newDeviceRecord, renewedRecord } from "../DeviceRecord";
import { TARVIK_DEVICE_TYPE } from "../DeviceType";
import { withFirmwareProgress, withStatus } from "./deviceReports";
import { healthMarks } from "./healthCheck";

// West of UTC, where a late evening belongs to the next day elsewhere.
vi.hoisted(() => {
  // `vi.hoisted` runs this before the imports, so the zone is in force before any module works
  // with dates.
  process.env.TZ = "America/New_York";
});

/**
 * `capabilities` and `lastConnection` are left out and `lastSync` is 0, so the builder has to fill
 * the gaps.
 */
const info: DaemonDeviceInfo = {
  id: "W1",
  name: "Watch",
  systemId: "s1",
  modelNumber: "m1",
  serialNumber: "HX1",
  manufacturerName: "Halvex",
  hardwareRevision: "2019",
  softwareRevision: "1.0",
  lastSync: 0,
};
const fresh = newDeviceRecord("W1", TARVIK_DEVICE_TYPE, info);
/**
 * Its values differ from the neutral ones, so that a reset shows. `sync` has no `lastSync`, which
 * a later test relies on.
 */
const busy: DeviceRecord = {
  ...fresh,
  connection: { status: "connected", lastConnection: dayjs() },
  sync: { status: "syncing", progress: 40 },
  battery: { charge: 80, charging: false },
  ziduvEze: { status: "updating", progress: 30 },
  software: {
    ...fresh.software,
    updateAvailable: true,
    updateVersion: "2.0",
    firmwareUpdate: { status: "firmware-update-in-progress", progress: 20 },
  },
};

test("a device that says little is known with neutral values", () => {
  expect(fresh.sync.lastSync).toBeUndefined();
  // The set folds equal values together, so a single false in it proves that no flag is true or
  // undefined.
  expect(new Set(Object.values(fresh.capabilities))).toEqual(new Set([false]));
});

test("news about a device change what it is, not how it does", () => {
  const renewed = renewedRecord(busy, {
    ...info,
    softwareRevision: "1.1",
    capabilities: { heartRate: true },
  });
  // The update to 2.0 must stay on offer although the installed version moved from 1.0 to 1.1.
  expect(renewed).toMatchObject({
    connection: { status: "connected" },
    sync: { status: "syncing", progress: 40 },
    battery: { charge: 80 },
    software: { version: "1.1", updateVersion: "2.0" },
    capabilities: { heartRate: true },
  });
});

// Both statuses reset the same fields, but only the completed disconnection turns a running
// firmware update into a failed one.
test.each([
  ["disconnecting", "firmware-update-in-progress"],
  ["disconnected", "firmware-update-failed"],
])("%s leaves the device disconnected and its firmware update %s", (status, firmware) => {
  expect(withStatus(busy, { status })).toMatchObject({
    connection: { status: "disconnected" },
    sync: { status: "not-synced" },
    battery: { charge: 0 },
    ziduvEze: { status: "unknown" },
    software: { updateAvailable: false, updateVersion: null, firmwareUpdate: { status: firmware } },
  });
});

test("waiting for Wi-Fi keeps the progress, and a finished sync ends the waiting", () => {
  // The report carries no `syncProgress`, so the held 40 has to survive.
  const waiting = withStatus(busy, { status: "waiting-for-wifi" })!;
  expect(waiting).toMatchObject({ sync: { progress: 40 }, internetConnectionStatus: "waiting-for-wifi" });
  const finished = withStatus(waiting, { status: "sync-finished", syncProgress: 100 })!;
  expect(finished).toMatchObject({ sync: { progress: 100 }, internetConnectionStatus: "ok" });
  // `sync-finished` does not set the time of the last sync; `synced` does.
  expect(finished.sync.lastSync).toBeUndefined();
  expect(withStatus(busy, { status: "synced" })!.sync.lastSync).toBeDefined();
  expect(withStatus(busy, { status: "something-new" })).toBeNull();
});

test("after a cancelled firmware update only the end of it is heard", () => {
  const canceled = withFirmwareProgress(busy, { status: "firmware-update-canceled", updateProgress: 0 })!;
  expect(
    withFirmwareProgress(canceled, { status: "firmware-update-in-progress", updateProgress: 30 }),
  ).toBeNull();
  // `idle` must get through, or the record would stay cancelled and ignore the next update as
  // well.
  expect(withFirmwareProgress(canceled, { status: "idle", updateProgress: 0 })).not.toBeNull();
});

const HOUR = 3_600_000;
/**
 * Half past midnight makes hours and calendar days disagree. 72 hours earlier is 00:30 on 7 May,
 * three days back, while 73 hours earlier is 23:30 on 6 May, four days back. Counted in UTC, both
 * would fall on 7 May.
 */
const now = dayjs("2024-05-10T00:30:00");

// Exactly six hours is still in order, and one millisecond more is not.
test.each([
  ["synced 6 hours ago", 6 * HOUR, 0, "disconnected", []],
  ["synced a moment longer ago", 6 * HOUR + 1, 0, "disconnected", ["out-of-sync"]],
  ["seen 3 days ago", 0, 72 * HOUR, "disconnected", []],
  ["seen 4 days ago by the calendar", 0, 73 * HOUR, "disconnected", ["trouble-reconnecting"]],
  ["connected for days", 0, 120 * HOUR, "connected", []],
  ["lost altogether", 7 * HOUR, 120 * HOUR, "disconnected", ["out-of-sync", "trouble-reconnecting"]],
] as const)("health of a device %s", (_, sinceSync, sinceConnection, status, marks) => {
  const device: DeviceRecord = {
    ...fresh,
    sync: { status: "synced", progress: 100, lastSync: now.subtract(sinceSync) },
    connection: { status, lastConnection: now.subtract(sinceConnection) },
  };
  // A mark holds either `sync` or `connection`, and `??` picks the one that is there. The order
  // counts: the sync mark comes first.
  expect(healthMarks(device, now).map(({ sync, connection }) => (sync ?? connection)?.status)).toEqual(marks);
});
