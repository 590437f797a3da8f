/*
 * Checks when the phone's health data is sent to the account, and in which state the link is left
 * if that fails. `startTracking` starts the component, signs in if wanted and stores the switch as
 * on; each test then calls `sync` itself. The native module is shared, so `beforeEach` puts back
 * its availability function, ends the phone's failures and removes listeners of earlier instances.
 */
import { phone } from "@phone/controls";
import { startService } from "@service";
import { DeviceEventEmitter, NativeModules } from "react-native";
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { newNativeActivityTracking } from "./NativeActivityTracking";
import { startTestUser } from "./startTestUser";

const PASSWORD = "sample-password";
const SWITCH = StoreManagerKeys.NativeActivityTrackingEnabled;
const native = NativeModules.NativeActivityTrackingModule;
/**
 * Kept so that `beforeEach` can undo the case that replaces it.
 */
const { isNativeActivityTrackingAvailable } = native;
const service = await startService({
  port: 0,
  settings: { password: PASSWORD, activities: 5, faults: [] },
});
afterAll(() => service.close());

beforeEach(async () => {
  service.control({ faults: [] });
  phone.set({ platform: "android", failing: [], network: true });
  Object.assign(native, { isNativeActivityTrackingAvailable });
  DeviceEventEmitter.removeAllListeners();
  await emptyTestPhone();
});

async function startTracking(isSignedIn: boolean) {
  const run = startTestUser(service.url);
  const sync = vi.fn();
  const app = Object.assign(run.app, { getActivityManager: () => ({ sync }) });
  const tracking = newNativeActivityTracking({ app });
  tracking.start();
  if (isSignedIn) await run.signIn(service.accounts[0].profile, PASSWORD);
  // Written straight to the store, so the value in memory stays false until `sync` reads it.
  await run.store.setItem(SWITCH, true);
  return { ...run, tracking, sync };
}

test("what the health store holds reaches the account, and the app asks for it, until the user signs out", async () => {
  const { tracking, sync, users, untilStatus } = await startTracking(true);
  // Resolves with the argument that the upload event passes to the activity manager.
  const asked = new Promise((resolve) => sync.mockImplementation(resolve));
  await tracking.sync();
  expect(await asked).toBe(false);
  expect(tracking.isNativeActivityTrackingEnabled()).toBe(true);
  users.logout();
  await untilStatus("loggedOut");
  expect(tracking.isNativeActivityTrackingEnabled()).toBe(false);
});

// The last column says whether the switch stays on. Trouble with the health store turns it off; a
// failing service, no network or no sign-in leaves it on for a later try.
test.each<[string, boolean, () => void, boolean]>([
  [
    "there is no health store",
    true,
    () => Object.assign(native, { isNativeActivityTrackingAvailable: async () => false }),
    false,
  ],
  [
    "the export fails",
    true,
    () => phone.set({ failing: ["NativeActivityTrackingModule.startNativeActivityExport"] }),
    false,
  ],
  [
    "the service takes nothing",
    true,
    () => service.control({ faults: [{ path: "/", effect: "fail" }] }),
    true,
  ],
  ["the phone has no network", true, () => phone.set({ network: false }), true],
  ["nobody is signed in", false, () => {}, true],
])("when %s the link ends in a state that can be shown", async (_, isSignedIn, spoil, staysOn) => {
  const { tracking, store, sync } = await startTracking(isSignedIn);
  spoil();
  await tracking.sync();
  // The stored switch and the one in memory must agree.
  expect([await store.getItem(SWITCH), tracking.isNativeActivityTrackingEnabled()]).toEqual([
    staysOn,
    staysOn,
  ]);
  // Without a completed upload there is nothing new to fetch.
  expect(sync).not.toHaveBeenCalled();
});
