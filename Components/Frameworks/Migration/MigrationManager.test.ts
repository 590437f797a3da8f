/*
 * Plays whole imports through a migration manager, against a simulated phone, a running service
 * and a mocked device import. `startApp` builds a fresh app and records the states it passes
 * through; a second call within a test acts as a restart, because what the first run stored is
 * still there. The phone is reset before each test, but the service and its account are shared, so
 * changes to the account last. Where an import is tested, its offer is awaited first.
 */
import { phone } from "@phone/controls";
import type { EarlierApp } from "@phone/earlierApps";
import { startService } from "@service";
import { DeviceEventEmitter, NativeModules } from "react-native";
import { afterAll, afterEach, beforeEach, expect, test, vi } from "vitest";
import { storage } from "#phone/storage";
import { FAIRLO_DEVICE_TYPE, TARVIK_DEVICE_TYPE } from "../Devices/DeviceType";
import { newPermissionManager } from "../Permissions/PermissionManager";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { startTestUser } from "../User/startTestUser";
import { newMigrationManager } from "./MigrationManager";
import type { MigrationState } from "./MigrationState";

const PASSWORD = "sample-password";
const { watch, golf, golfStays, tooOld } = phone.earlierApps;
/**
 * Names of native methods: the test of failing questions puts the module name in front of them.
 */
const QUESTIONS = ["isSkerraInstalled", "doesSkerraSupportMigration", "doesSkerraSupportFairloMigration"];
const native = NativeModules.KinetraMigrationModule;
/**
 * Kept because some tests replace these two with functions that do nothing; `beforeEach` puts them
 * back.
 */
const { startMigration, completeMigration } = native;

/**
 * Port 0 lets the system pick a free port, so the address has to be read from `service.url`.
 */
const service = await startService({
  port: 0,
  settings: { password: PASSWORD, earlierAppToken: "", activities: 5, faults: [] },
});
afterAll(() => service.close());
const [account] = service.accounts;

const WORLD = { network: true, permissions: "granted", failing: [], earlierApp: null } as const;
const importDevice = vi.fn(async (_data: object) => {});

beforeEach(async () => {
  // A new `failing` array for each test keeps the one in WORLD from being shared.
  phone.set({ ...WORLD, failing: [] });
  // The reset also drops one-time results that a test queued but did not use up.
  importDevice.mockReset().mockResolvedValue();
  Object.assign(native, { startMigration, completeMigration });
  await emptyTestPhone();
});

// Runs after a failed test too, so fake timers cannot leak into the next one.
afterEach(() => void vi.useRealTimers());

async function storeOutcome(outcome: string) {
  await storage.setItem(StoreManagerKeys.MigrationStatus, JSON.stringify(outcome));
}

/** Events of the phone no longer reach the app that ran before. */
function startApp() {
  // Without this, the manager of an earlier run would answer the same native events and write its
  // own outcome.
  DeviceEventEmitter.removeAllListeners();
  const run = startTestUser(service.url);
  const types = [TARVIK_DEVICE_TYPE, FAIRLO_DEVICE_TYPE];
  const app = Object.assign(run.app, {
    getPlatform: () => "android",
    // Location and contacts are needed, phone is not: with everything denied, the import stops at
    // location first.
    getDeviceFeatureByTypeDescription: () => ({ getRequiredPermissions: () => ["location", "contacts"] }),
    // Both connectors share one mock, so its call count covers either kind of watch.
    getConnectors: () => types.map((type) => ({ supportedType: () => type, importDevice })),
    // `permissions` is assigned further down; the getter reads it only when called.
    getPermissionManager: () => permissions,
  });
  const permissions = newPermissionManager({ app });
  const migration = newMigrationManager({ app });
  const states: MigrationState[] = [];
  // Observed before the start, so that "idle" is the first state in the list.
  migration.query().observe({ changed: (state) => void states.push(state) });
  migration.start();
  // Looks at the latest state only: a status that is passed quickly can be missed here, but stays
  // in `states`.
  const reach = (status: string) => vi.waitFor(() => expect(states.at(-1)?.status).toBe(status));
  return { ...run, migration, states, reach, state: () => states.at(-1) };
}

/** The earlier app with a sign-in that the service knows. */
async function withSignIn(earlierApp: EarlierApp): Promise<EarlierApp> {
  const { connector, signIn } = startTestUser(service.url);
  // A real sign-in gives a token that the service will accept again later.
  await signIn(account.profile, PASSWORD);
  const { token, token_type } = connector.getToken()!;
  // Removes what this sign-in stored. Otherwise the app under test would start with a signed-in
  // user and get no offer.
  await storage.multiRemove(await storage.getAllKeys());
  await NativeModules.KinetraSecureStorage.removeStringForKey("com.halvex.kinetraapp.user.token");
  // The user id must not be empty: without one the manager leaves the watch out of the import.
  const userData = { userId: "u1", authToken: token, authTokenType: token_type };
  return { ...earlierApp, data: { ...earlierApp.data, userData } };
}

// The same stored "completedFairlo" leads to two results: `golfStays` keeps it, while `golf` turns
// it into a new offer because its golf watch can now be handed over.
test.each<[string, EarlierApp | null, string | null, MigrationState]>([
  ["no earlier app", null, null, { status: "notAvailable", error: null }],
  ["an earlier app", watch, null, { status: "availableWithFairlo", error: null }],
  ["one that keeps golf watches", golfStays, null, { status: "available", error: null }],
  ["one that is too old", tooOld, null, { status: "cannotMigrate", error: "migrationNotSupported" }],
  ["an import that was skipped", watch, "skipped", { status: "skipped", error: null }],
  ["a golf watch left behind", golfStays, "completedFairlo", { status: "completedFairlo", error: null }],
  ["a golf watch that can follow", golf, "completedFairlo", { status: "availableWithFairlo", error: null }],
  ["an outcome that nobody knows", null, "finished", { status: "notAvailable", error: null }],
])("%s is found at the start", async (_, earlierApp, stored, expected) => {
  phone.set({ earlierApp });
  if (stored) await storeOutcome(stored);
  const { states, state } = startApp();
  // Two states are "idle" and the one that was found; waiting for the count also works where no
  // status is known beforehand.
  await vi.waitFor(() => expect(states).toHaveLength(2));
  expect(state()).toEqual(expected);
});

// A failed question counts as no, and an outcome that cannot be read counts as none, so both cases
// end without an offer.
test.each([
  ["fail", () => phone.set({ failing: QUESTIONS.map((name) => `KinetraMigrationModule.${name}`) })],
  ["find an outcome that cannot be read", () => storage.setItem(StoreManagerKeys.MigrationStatus, "{")],
])("questions that %s hold nobody up", async (_, spoil) => {
  await spoil();
  await startApp().reach("notAvailable");
});

test("an import brings the watch, signs in and is not offered again", async () => {
  phone.set({ earlierApp: await withSignIn(watch) });
  // Only an explicit false makes the manager update the flag. The account is shared, so an earlier
  // import may have left it true.
  account.profile.display_flags.mobile_app_migrated_to_corvane = false;
  const { migration, reach, states, untilStatus } = startApp();
  await reach("availableWithFairlo");
  migration.startMigration();
  await reach("success");
  expect(importDevice).toHaveBeenCalledExactlyOnceWith(phone.state.earlierApp?.data);
  expect((await untilStatus("loggedIn")).loginId).toBe(account.profile.email);
  await vi.waitFor(() => expect(account.profile.display_flags.mobile_app_migrated_to_corvane).toBe(true));
  await migration.startMigratedApp();
  // The second call finds "completed" instead of "success" and changes nothing.
  await migration.startMigratedApp();
  // Once the outcome is shown, late events must not reopen the import; the list of statuses below
  // would show it.
  for (const lateAnswer of ["MigrationFailed", "MigrationCompleted", "MigrationSkipped"])
    DeviceEventEmitter.emit(lateAnswer);
  // Folds repeats in a row into one: several steps set "inProgress" again, so [inProgress,
  // inProgress, success] becomes [inProgress, success].
  const statuses = states.map(({ status }) => status).filter((one, index, all) => one !== all[index - 1]);
  expect(statuses).toEqual(["idle", "availableWithFairlo", "inProgress", "success", "completed"]);
  // The new run has only the stored outcome to go by.
  await startApp().reach("completed");
});

test.each<[string, () => void, Partial<MigrationState>]>([
  [
    "there is no network",
    () => phone.set({ network: false }),
    { status: "cannotMigrate", error: "noConnection" },
  ],
  [
    "the earlier app fails",
    () => phone.set({ earlierApp: { ...phone.state.earlierApp!, failing: ["start"] } }),
    { status: "failed", error: "migrationFailed" },
  ],
  [
    "the earlier app cannot be asked",
    () => phone.set({ failing: ["KinetraMigrationModule.startMigration"] }),
    { status: "failed", error: "migrationFailed" },
  ],
  [
    "a permission is refused",
    () => phone.set({ permissions: "denied" }),
    { status: "cannotMigrate", error: "locationPermissionNotGranted" },
  ],
  [
    "the watch does not come over",
    () => importDevice.mockRejectedValueOnce({ code: "deviceImportError" }),
    { status: "failed", error: "importDeviceError" },
  ],
])("when %s the user is told, and the next try works", async (_, spoil, expected) => {
  const earlierApp = await withSignIn(watch);
  phone.set({ earlierApp });
  const { migration, reach, state } = startApp();
  await reach("availableWithFairlo");
  // Spoiled after the offer is found, so that the fault hits the import and not the search for an
  // offer.
  spoil();
  migration.startMigration();
  await vi.waitFor(() => expect(state()).toEqual(expected));
  // `earlierApp` comes last because WORLD would set it to null.
  phone.set({ ...WORLD, failing: [], earlierApp });
  // After a refused permission the manager still holds the data and goes on from there; the other
  // cases start from the beginning.
  if (expected.error === "locationPermissionNotGranted") migration.askForLocationPermissions(true);
  else migration.startMigration();
  await reach("success");
});

test("a permission refused once more keeps the question open; the import can go on without the watch", async () => {
  phone.set({ earlierApp: await withSignIn(watch), permissions: "denied" });
  const { migration, reach, state } = startApp();
  await reach("availableWithFairlo");
  migration.startMigration();
  await reach("cannotMigrate");
  // Location was refused first. Asking for contacts, which is refused too, replaces the error but
  // keeps the status "cannotMigrate".
  migration.askForContactsPermissions(true);
  await vi.waitFor(() => expect(state()?.error).toBe("contactsPermissionNotGranted"));
  // Goes straight to the completion, past the permission check and the import of the watch.
  migration.resumeMigrationWithoutPermissions();
  await reach("success");
  expect(importDevice).not.toHaveBeenCalled();
});

test("a sign-in that the service refuses leads to the sign-in screen", async () => {
  // No `withSignIn` here, so the service does not know the token that comes with this app.
  phone.set({ earlierApp: watch });
  const { migration, reach, state, untilStatus } = startApp();
  await reach("availableWithFairlo");
  migration.startMigration();
  await vi.waitFor(() => expect(state()).toEqual({ status: "failed", error: "loginError" }));
  // A failed sign-in is the one failure from which the app can be started: the import itself is
  // done and stored.
  await migration.startMigratedApp();
  expect(state()?.status).toBe("completed");
  await untilStatus("loggedOut");
});

test("a golf watch that the earlier app keeps stays there", async () => {
  // Denied permissions do not stop this import, since a watch that stays behind needs none.
  phone.set({ earlierApp: await withSignIn(golfStays), permissions: "denied" });
  const { migration, reach } = startApp();
  await reach("available");
  migration.startMigration();
  await reach("success");
  expect(importDevice).not.toHaveBeenCalled();
  await migration.startMigratedApp();
  await reach("completedFairlo");
});

test("news of a user who is signed in already are no success of the import", async () => {
  const earlierApp = await withSignIn(golf);
  const before = startTestUser(service.url);
  // This sign-in stays stored, so the app started below comes up with a user.
  await before.signIn(account.profile, PASSWORD);
  // A signed-in user gets an offer only with this outcome stored; without it the status would be
  // "notAvailable".
  await storeOutcome("completedFairlo");
  phone.set({ earlierApp });
  const { migration, connector, reach, state, statuses } = startApp();
  await reach("availableWithFairlo");
  let finishImport = () => {};
  // The promise hands out its `resolve` at once, which lets the test hold the import open until
  // `finishImport` is called.
  importDevice.mockReturnValueOnce(new Promise((resolve) => (finishImport = resolve)));
  migration.startMigration();
  await vi.waitFor(() => expect(importDevice).toHaveBeenCalled());
  // Brings a fresh user record with "loggedIn" in the middle of the import. The manager did not
  // ask for that sign-in and must not take it for success.
  await connector.syncAsync({});
  expect(state()?.status).toBe("inProgress");
  finishImport();
  await reach("success");
  // No second sign-in took place: the imported token is left unused when there is a user already.
  expect(statuses()).toEqual(["idle", "loggedIn"]);
});

// Each case holds one argument, the list of failing calls: first an empty one, then one with
// "skip".
test.each([[[]], [["skip"]]] as EarlierApp["failing"][][])(
  "an import that is skipped is over, also when the earlier app fails to %s",
  async (failing) => {
    phone.set({ earlierApp: { ...watch, failing } });
    const { migration, reach } = startApp();
    await reach("availableWithFairlo");
    migration.skipMigration();
    await reach("skipped");
    await startApp().reach("skipped");
  },
);

test.each<[string, () => void, string]>([
  ["to start", () => Object.assign(native, { startMigration() {} }), "migrationFailed"],
  ["to give the watch", () => importDevice.mockReturnValue(new Promise(() => {})), "importDeviceError"],
  ["to end", () => Object.assign(native, { completeMigration() {} }), "loginError"],
])("a phone that never gets %s does not keep the user waiting", async (_, spoil, error) => {
  phone.set({ earlierApp: watch });
  const { migration, reach, state } = startApp();
  await reach("availableWithFairlo");
  spoil();
  // Only these two are faked, and only once the offer is there; everything else keeps running as
  // usual.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  migration.startMigration();
  await vi.advanceTimersByTimeAsync(60_000);
  // The first minute must not end the wait, the second must.
  expect(state()?.status).toBe("inProgress");
  await vi.advanceTimersByTimeAsync(60_000);
  // The remaining steps, such as the sign-in at the service, run in real time again.
  vi.useRealTimers();
  await vi.waitFor(() => expect(state()).toEqual({ status: "failed", error }));
});
