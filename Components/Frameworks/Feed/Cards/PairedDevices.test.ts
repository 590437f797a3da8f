/*
 * Checks two decisions of `PairedDevices` that depend on time: when a dismissed firmware update is
 * offered again, and when a sync counts as long. A queryable with one watch stands in for the
 * connector, and the prompts are mocks whose calls are compared. The clock is fake, so ten seconds
 * pass at once.
 */
import { newTestApp } from "@tests/newTestApp";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { ConnectorState } from "../../Devices/ConnectorState";
import { TARVIK_DEVICE_TYPE } from "../../Devices/DeviceType";
import { dayjs } from "../../Periods/dayjs";
import { newQueryable } from "../../Queries/Queryable";
import type { DismissedCardEntry } from "..";
import type { AssistivePrompts } from "./AssistivePrompts";
import { PairedDevices } from "./PairedDevices";

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const WATCH = {
  id: "watch",
  type: { description: "watch" },
  connection: { status: "connected" },
  sync: { status: "synced" },
  software: { updateAvailable: true, updateVersion: "2.0" },
};

/**
 * `changes` replace fields of the connected watch, and `dismissal` adds to an entry that is always
 * present, since without one no firmware offer is made.
 */
function start(changes: object, dismissal?: Partial<DismissedCardEntry>) {
  const state = newQueryable({ paired: [{ ...WATCH, ...changes }] } as unknown as ConnectorState, "watches");
  const connector = Object.assign(state, { supportedType: () => TARVIK_DEVICE_TYPE });
  const prompts = {
    update: vi.fn(),
    setShown: vi.fn(),
    getDismissals: () => [{ types: "firmware-update-available", ...dismissal }],
  };
  new PairedDevices({
    app: newTestApp({ getConnectors: () => [connector] }),
    prompts: prompts as unknown as AssistivePrompts,
    show() {},
    tellGoals() {},
  }).start();
  return {
    prompts,
    // Starts from `WATCH` again, not from the last device, so `setDevice({})` means a synced
    // watch.
    setDevice: (next: object) => state.setState({ paired: [{ ...WATCH, ...next }] as never }),
  };
}

/**
 * Runs while the table below is built, before the clock is faked. The fake clock starts at the
 * real time, so the day counts still hold.
 */
const daysAgo = (days: number) => dayjs().subtract(days, "day").toISOString();

// The limit lies between the first two rows: 15 days is not more than 15, 16 is.
test.each([
  [
    "this version, two weeks ago",
    { deviceId: "watch", updateVersion: "2.0", dismissDate: daysAgo(15) },
    false,
  ],
  ["this version, long ago", { deviceId: "watch", updateVersion: "2.0", dismissDate: daysAgo(16) }, true],
  ["another version", { deviceId: "watch", updateVersion: "1.9", dismissDate: daysAgo(1) }, true],
  ["another device", { deviceId: "band", updateVersion: "2.0", dismissDate: daysAgo(1) }, true],
])("a firmware update is offered again after the dismissal of %s: %s", (_, dismissal, isOffered) => {
  const { prompts } = start({}, dismissal);
  expect(prompts.setShown.mock.calls).toEqual(isOffered ? [["firmware-update-available", true]] : []);
});

test("only a sync of activities that takes long is explained", () => {
  const { prompts, setDevice } = start({ sync: { status: "syncing-activities" } });
  vi.advanceTimersByTime(9_999);
  expect(prompts.update).not.toHaveBeenCalledWith({ isLargeSync: true });
  // A progress report in the middle must not restart the countdown: 9,999 ms and 1 ms still make
  // ten seconds.
  setDevice({ sync: { status: "syncing-activities", progress: 50 } });
  vi.advanceTimersByTime(1);
  expect(prompts.update).toHaveBeenLastCalledWith({ isLargeSync: true });
  setDevice({});
  expect(prompts.update).toHaveBeenCalledWith({ isLargeSync: false });
});
