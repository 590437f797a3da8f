/*
 * Compares the last sync and the last connection of a record with the present and returns a patch
 * for each that is too old, leaving the record itself unchanged.
 */
import { type Dayjs, dayjs } from "@framework/Periods/dayjs";
import { daysBetween } from "@framework/Periods/periods";
import type { DeviceRecord } from "../DeviceRecord";

const SYNC_HOURS = 6;
const CONNECTION_DAYS = 3;

/**
 * Without a `lastSync` the difference is 0, so the device is not marked. `true` asks for fractions
 * of an hour; whole hours would let 6.9 pass as 6.
 */
const isOutOfSync = ({ sync }: DeviceRecord, now: Dayjs) =>
  sync.status !== "out-of-sync" && now.diff(sync.lastSync ?? now, "hour", true) > SYNC_HOURS;

function hasLostTouch({ connection: { status, lastConnection } }: DeviceRecord, now: Dayjs) {
  // `lastConnection` is when the connection began, so it may be days old on a connected device.
  if (status === "connected" || !lastConnection) return false;
  return daysBetween(lastConnection, now) > CONNECTION_DAYS;
}

/** One change of the record for each trouble that is found. */
export function healthMarks(held: DeviceRecord, now = dayjs()): Partial<DeviceRecord>[] {
  const marks: Partial<DeviceRecord>[] = [];
  if (isOutOfSync(held, now)) marks.push({ sync: { ...held.sync, status: "out-of-sync" } });
  if (hasLostTouch(held, now))
    marks.push({ connection: { ...held.connection, status: "trouble-reconnecting" } });
  return marks;
}
