/*
 * Plays whole stories of watches on a simulated phone: signing in, searching, pairing, syncing,
 * updating and losing contact. A test acts through the connector or changes the phone with
 * `world.phone.set`, lets simulated time go by with `pass`, and then reads what the connector
 * published. `state()` gives the latest state, `states` the deliveries so far, which matters where
 * something shows only briefly. The waits are part of what is tested: many stop just before or
 * after a limit, so changing a duration in the connector can require changing them here.
 */
import { beforeEach, expect, test } from "vitest";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { FAIRLO_DEVICE_TYPE, MERILO_DEVICE_TYPE } from "./DeviceType";
import { newTestPhone, pass } from "./newTestPhone";

/**
 * Both are made anew before each test, so paired watches and failure counts do not carry over.
 */
let world: Awaited<ReturnType<typeof newTestPhone>>;
let watches: Awaited<ReturnType<typeof world.addConnector>>;

beforeEach(async () => {
  world = await newTestPhone();
  watches = await world.addConnector();
});

/**
 * Undefined both without an error and for an error that carries no failure code.
 */
const failureCode = () => watches.state().error?.failure?.code.replace("connector-failure.", "");

/**
 * This account already owns the watch W1. Twenty seconds are enough for it to connect and, if
 * nothing is set to go wrong, to finish its sync. The result is a snapshot; later changes have to
 * be read from `state()`.
 */
async function signInWithWatch() {
  await world.signIn("runner@example.com");
  await pass(20);
  return watches.state().paired[0];
}

test("a known watch reports itself to its own connector, syncs, and brings its activity before the news of it", async () => {
  // A second connector for another type of device, which must not pick up W1.
  const bands = await world.addConnector(MERILO_DEVICE_TYPE);
  await world.signIn("runner@example.com");
  await pass(20);

  const [watch] = watches.state().paired;
  expect(watch).toMatchObject({
    id: "W1",
    connection: { status: "connected" },
    settings: { heartRate: "on" },
  });
  expect(bands.state().paired).toEqual([]);

  // A status is delivered again whenever anything else in the state changes, so the set reduces
  // the list to the first appearance of each, in order. The slice drops what came before the sync.
  const seen = watches.states.map(({ paired }) => paired[0]?.sync.status);
  expect([...new Set(seen.slice(seen.indexOf("sync-started")))]).toEqual([
    "sync-started",
    "syncing",
    "syncing-activities",
    "updating-ziduvEZE",
    "manifestable-files",
    "syncing-trails",
    "syncing-races",
    "settings-sync",
    "tidying-up",
    "synced",
    "sync-finished",
  ]);
  const upload = world.requests.filter(({ url }) => url.endsWith("/upload"));
  // The outer array also demands that there was exactly one upload.
  expect(upload.map(({ body }) => JSON.parse(body!))).toEqual([
    expect.objectContaining({ device_id: "W1", duration_seconds: expect.any(Number) }),
  ]);
  expect(watches.state().lastRefreshReady).not.toBeNull();
});

test("a renewed token keeps the devices, signing out forgets them, and the next account sees only its own", async () => {
  await signInWithWatch();
  // The same account with another token; this must not be taken for a change of user.
  await world.signIn("runner@example.com", "renewed");
  await pass(1);
  expect(watches.state().paired).toHaveLength(1);
  world.signOut();
  await pass(1);
  expect(watches.state()).toMatchObject({ paired: [], status: "idle", error: null });
  // W1 belongs to the first account, so it must not turn up here even after enough time for a
  // sync.
  await world.signIn("new@example.com");
  await pass(20);
  expect(watches.state().paired).toEqual([]);
});

test("a watch pairs with the PIN on its face, after a wrong one too", async () => {
  const { connector, state } = watches;
  await world.signIn("new@example.com");
  await connector.discover();
  await pass(2);
  // The search delivers its finds bit by bit: W2 alone after two seconds, more than three watches
  // after five.
  expect(state().discovered.map(({ id }) => id)).toEqual(["W2"]);
  await pass(3);
  expect(state().discovered.length).toBeGreaterThan(3);
  await connector.stopDiscoveryAsync();

  await connector.connect("W2");
  expect(state().status).toBe("pairing");
  await pass(2);
  // Here the code is a request and not the end: the attempt goes on until the PIN is sent or the
  // time is up.
  expect(failureCode()).toBe("pin-required");
  // Each wrong PIN ends the attempt and raises the count of failures in a row. `pair` can follow
  // directly, without another `connect`.
  for (const occurrence of [1, 2]) {
    await connector.pair("W2", 11);
    await pass(30);
    expect(state()).toMatchObject({ status: "idle", error: { subsequentErrorOccurrence: occurrence } });
    expect(failureCode()).toBe("wrong-pin");
  }
  await connector.pair("W2", Number(world.pinOf("W2")));
  await pass(60);
  expect(state()).toMatchObject({ status: "idle", error: null, paired: [{ id: "W2" }] });
  expect(state().paired[0].battery.charge).toBeGreaterThan(0);
  // The watch stops showing a PIN once it is paired.
  expect(world.pinOf("W2")).toBeUndefined();

  await connector.unpair(state().paired[0]);
  await pass(1);
  expect(state().paired).toEqual([]);
});

test("a PIN that nobody types ends the attempt", async () => {
  await world.signIn("new@example.com");
  await watches.connector.connect("W2");
  // The limit lies between 41 and 42 seconds after `connect`: at 41 the PIN is still awaited, one
  // second later the attempt has timed out.
  await pass(41);
  expect(failureCode()).toBe("pin-required");
  await pass(1);
  expect(failureCode()).toBe("connection-timeout");
  // A first failure, so it is not yet reported as a repeated problem.
  expect(watches.state().error).toMatchObject({
    subsequentErrorOccurrence: 1,
    pairingProblemsRepeated: false,
  });
});

test.each([
  ["disconnecting", () => watches.connector.disconnect("W2")],
  ["signing out", () => world.signOut()],
])("%s ends a pairing for good, whatever it waits for", async (_, leave) => {
  // The first round leaves while the PIN is awaited, the second after it was sent. Signing in is
  // part of the loop because one of the two ways to leave ends the session.
  for (const isPinSent of [false, true]) {
    await world.signIn("new@example.com");
    await watches.connector.connect("W2");
    await pass(2);
    if (isPinSent) await watches.connector.pair("W2", world.pinOf("W2")!);
    await leave();
    // Longer than the 42 seconds of the PIN timeout, so a timer left running would show up as an
    // error.
    await pass(60);
    expect(watches.state()).toMatchObject({ status: "idle", error: null, paired: [] });
  }
});

test("a watch of another account is taken over only after the question", async () => {
  const { connector, state } = watches;
  await world.signIn("new@example.com");
  await connector.connect("W3");
  await pass(2);
  await connector.pair("W3", world.pinOf("W3")!);
  // The question may stay open for minutes; the time limit of pairing must not end it.
  await pass(200);
  expect(failureCode()).toBe("device-is-linked-with-another-account");
  // The watch is not listed as paired before the user agrees.
  expect(state()).toMatchObject({ status: "pairing", paired: [] });
  // No search ran in this test, so the list of finds may be empty, and the id alone has to do.
  await connector.takeDeviceOwnership(state().discovered[0] ?? { id: "W3" });
  await pass(3);
  expect(state()).toMatchObject({ status: "idle", error: null, paired: [{ id: "W3" }] });
});

// Each row names the step that goes wrong, how the daemon misbehaves, and the failure code
// expected. An answer that the connector does not know still ends the attempt, but without a code.
test.each([
  ["connect", "silence", "connection-timeout"],
  ["connect", "disconnectOnPairing", "disconnected-on-pairing"],
  ["pair", "silence", "connection-timeout"],
  ["pair", "deviceNeedToPairAgain", "device-need-to-pair-again"],
  ["pair", "somethingNew", undefined],
])(
  "when the daemon answers %s with %s the attempt ends, and the next one works",
  async (step, trouble, code) => {
    const { connector, state } = watches;
    const tryPairing = async () => {
      await connector.connect("W2");
      await pass(2);
      // If `connect` is the step that fails, the watch may show no PIN, and there is nothing to
      // send.
      if (world.pinOf("W2")) await connector.pair("W2", world.pinOf("W2")!);
      // Leaves room for the slowest outcome of either step, a timeout, as well as for a complete
      // pairing.
      await pass(121);
    };
    await world.signIn("new@example.com");
    world.phone.set({ watchTrouble: { [step]: trouble } });
    await tryPairing();
    expect(state()).toMatchObject({ status: "idle", paired: [], error: {} });
    expect(failureCode()).toBe(code);

    world.phone.set({ watchTrouble: {} });
    await connector.disconnect("W2");
    await tryPairing();
    expect(state()).toMatchObject({ status: "idle", error: null, paired: [{ id: "W2" }] });
  },
);

test("a search without a find says so in one delivery; from the second time on it offers more help", async () => {
  const { connector, states, state } = watches;
  world.phone.set({ watches: "away" });
  for (const isRepeated of [false, true]) {
    // Marks where this round begins, so that the error of the round before is not counted again.
    const from = states.length;
    await connector.discover();
    await pass(41);
    // States without an error vanish here, so the next line proves that the error came in a single
    // delivery. Afterwards the state is free of it again.
    const errors = states.slice(from).flatMap(({ error }) => error ?? []);
    expect(errors).toEqual([expect.objectContaining({ pairingProblemsRepeated: isRepeated })]);
    expect(state()).toMatchObject({ status: "idle", error: null });
  }
  // The count is kept in the store, and each of the two searches raised it by one.
  expect(await world.store.getItem(StoreManagerKeys.DevicePairingProblemsCount)).toBe(2);
});

test("signing out ends the search, which then counts as no failure", async () => {
  const { connector, states } = watches;
  world.phone.set({ watches: "away" });
  await world.signIn("new@example.com");
  await connector.discover();
  world.signOut();
  // Well past the 41 seconds after which the search in the test above had failed.
  await pass(60);
  expect(states.filter(({ error }) => error)).toEqual([]);
  // Null rather than 0: the count was never written.
  expect(await world.store.getItem(StoreManagerKeys.DevicePairingProblemsCount)).toBeNull();
});

test("a watch that restarts with new firmware does not come back after the sign-out", async () => {
  await signInWithWatch();
  await watches.connector.updateFirmware("W1");
  // Signs out in the middle of the update. The connection that the watch makes afterwards must not
  // put it back on the list.
  await pass(9);
  world.signOut();
  await pass(20);
  expect(watches.state().paired).toEqual([]);
});

test("a second toggle does not undo the first one", async () => {
  const watch = await signInWithWatch();
  expect(watch.settings).toMatchObject({ heartRate: "on", phoneNotification: "off" });
  await watches.connector.changePhoneNotifcationDeviceSettings(watch);
  // Takes the watch from the state as the first toggle left it, not the older snapshot. Both
  // settings must then be in progress together.
  await watches.connector.changeHeartRateDeviceSettings(watches.state().paired[0]);
  expect(watches.state().paired[0].settings).toMatchObject({
    heartRate: "in-progress",
    phoneNotification: "in-progress",
  });
  await pass(2);
  // Each setting ends at the opposite of where it began: heart rate from on to off, notifications
  // from off to on.
  expect(watches.state().paired[0].settings).toMatchObject({ heartRate: "off", phoneNotification: "on" });
});

test("a watch that cannot apply its settings says so, and then how they stand", async () => {
  const watch = await signInWithWatch();
  world.phone.set({ watchTrouble: { setDeviceSettings: "failed" } });
  await watches.connector.changeGlanceGestureDeviceSettings(watch);
  await pass(1);
  expect(watches.state().paired[0].settings.glanceGesture).toBe("failed");
  await pass(6);
  // "failed" is a passing notice; a few seconds later the settings are exactly those from before
  // the attempt.
  expect(watches.state().paired[0].settings).toEqual(watch.settings);
});

test("new firmware is offered, installed and then no longer offered", async () => {
  // Set before the sign-in, so that the watch already offers the update when it first reports.
  world.phone.set({ newSoftware: "1.7.60" });
  const { software } = await signInWithWatch();
  expect(software).toMatchObject({ version: "1.7.53", updateAvailable: true, updateVersion: "1.7.60" });
  await watches.connector.updateFirmware("W1");
  await pass(4);
  const { status, progress } = watches.state().paired[0].software.firmwareUpdate;
  // Four seconds in, the progress must lie strictly between its two ends.
  expect([status, progress > 0 && progress < 100]).toEqual(["firmware-update-in-progress", true]);
  await pass(20);
  expect(watches.state().paired[0].software).toMatchObject({
    version: "1.7.60",
    updateAvailable: false,
    firmwareUpdate: { status: "firmware-update-success" },
  });
});

test("a watch that goes out of reach in the middle of things comes back and can do them again", async () => {
  await signInWithWatch();
  await watches.connector.updateFirmware("W1");
  await watches.connector.sync(watches.state().paired[0]);
  // Update and sync are both under way when contact is lost. Each has to reach an end of its own,
  // or it would block the next try.
  await pass(1);
  world.phone.set({ watches: "away" });
  await pass(1);
  expect(watches.state().paired[0]).toMatchObject({
    connection: { status: "disconnected" },
    sync: { status: "not-synced" },
    software: { firmwareUpdate: { status: "firmware-update-failed" } },
  });
  world.phone.set({ watches: "near" });
  // The test asks for nothing here: reconnecting and syncing must start by themselves.
  await pass(20);
  expect(watches.state().paired[0]).toMatchObject({
    connection: { status: "connected" },
    sync: { status: "sync-finished" },
  });
});

test.each(["silence", "disconnect", "failure"])(
  "after a sync that ended in %s the next one works",
  async (trouble) => {
    world.phone.set({ watchTrouble: { sync: trouble } });
    await signInWithWatch();
    // Gives the failed sync time to end, also in the case of silence, where no answer ever ends
    // it.
    await pass(120);
    world.phone.set({ watchTrouble: {} });
    await pass(10);
    await watches.connector.sync(watches.state().paired[0]);
    await pass(20);
    expect(watches.state().paired[0].sync.status).toBe("sync-finished");
    // The activity arrives once in spite of two syncs, neither lost nor sent twice.
    expect(world.requests.filter(({ url }) => url.endsWith("/upload"))).toHaveLength(1);
  },
);

test("an activity waits on the watch while the phone has no network", async () => {
  world.phone.set({ network: false });
  const watch = await signInWithWatch();
  expect(watch).toMatchObject({ internetConnectionStatus: "waiting-for-internet" });
  // Nothing has been uploaded, so there is nothing new to refresh for.
  expect(watches.state().lastRefreshReady).toBeNull();
  world.phone.set({ network: true });
  // The return of the network alone has to resume the upload; the test does not call `sync`.
  await pass(20);
  expect(watches.state().paired[0].internetConnectionStatus).toBe("ok");
  expect(world.requests.filter(({ url }) => url.endsWith("/upload"))).toHaveLength(1);
});

test("a watch that stays away is noticed hour by hour", async () => {
  await signInWithWatch();
  world.phone.set({ watches: "away" });
  // `pass` counts in seconds. After five hours the watch is merely not synced, after eight it is
  // out of sync, and after five more days the connection itself is in trouble.
  await pass(5 * 3600);
  expect(watches.state().paired[0].sync.status).toBe("not-synced");
  await pass(3 * 3600);
  expect(watches.state().paired[0].sync.status).toBe("out-of-sync");
  await pass(5 * 86_400);
  expect(watches.state().paired[0].connection.status).toBe("trouble-reconnecting");
});

test("a watch that the phone gives up is forgotten with the reason", async () => {
  await signInWithWatch();
  world.phone.set({ watches: "trouble-reconnecting-pair-again" });
  await pass(1);
  // The count is -1 because this failure belongs to no pairing attempt; those count from 1.
  expect(watches.state()).toMatchObject({ paired: [], error: { subsequentErrorOccurrence: -1 } });
  expect(failureCode()).toBe("trouble-reconnecting-pair-again");
});

test("the simulated daemon is chosen while signed out, outlives a restart, and its news are heard", async () => {
  const { connector } = watches;
  // Must come before the sign-in, as the refusal further down shows.
  await connector.switchMockDaemon(true);
  await world.signIn("runner@example.com");
  await pass(20);
  expect(watches.state()).toMatchObject({ mockDaemonActive: true, paired: [{ id: "W1" }] });
  expect(watches.state().lastRefreshReady).not.toBeNull();
  await expect(connector.switchMockDaemon(false)).rejects.toThrow("cannot switch daemon when not logged out");

  // A second connector on the same phone plays the restarted app. It begins without the simulated
  // daemon and turns to it once the stored choice has been read.
  const restarted = await world.addConnector();
  expect(restarted.states[0].mockDaemonActive).toBe(false);
  expect(restarted.state().mockDaemonActive).toBe(true);
});

test("an imported golf watch belongs to whoever signs in next", async () => {
  const golf = await world.addConnector(FAIRLO_DEVICE_TYPE);
  const deviceData = { deviceType: "fairlo", id: "E2", name: "Earlier golf watch", serialNumber: "HX0902" };
  // An import without device data is refused with a code that callers can check.
  await expect(golf.connector.importDevice({})).rejects.toMatchObject({ code: "deviceImportError" });
  // Imported while nobody is signed in, so the watch has no owner until the sign-in below.
  await golf.connector.importDevice({ deviceData });
  await golf.connector.setGolfWatchesConnectionEnabled(true);
  await world.signIn("new@example.com");
  await pass(5);
  expect(golf.state().paired).toMatchObject([{ id: "E2", connection: { status: "connected" } }]);
});

test("upgrade notices reach the kill-switch manager; Bluetooth and location reach the state", async () => {
  // Nobody signs in during this test: notices, Bluetooth and location have to arrive without an
  // account.
  await watches.connector.initiateKillSwitch();
  const upgrade = { name: "info:app_upgrade", required: "UPDATE_NOW" } as const;
  world.phone.set({ upgrade, bluetooth: false, locationServices: false });
  await pass(1);
  // The connector passes both words on untranslated; their meaning is settled in the manager.
  expect(world.upgradeEventReceived).toHaveBeenCalledWith("info:app_upgrade", "UPDATE_NOW");
  expect(watches.state()).toMatchObject({ connectionAvailable: false, locationAvailable: false });
});
