/*
 * Tests the device features from outside, through the resolver that the app asks for cards,
 * details and pairing. Most tests share one signed-in watch with a mocked UI, and the last sets up
 * a band of its own. Recorded calls are cleared before each test, but changes to the shared
 * objects remain.
 */
import {
  type DeviceRecord,
  MERILO_DEVICE_TYPE,
  newAssistiveDocument,
  newDeviceDocument,
  StoreManagerKeys,
} from "@framework";
import { pass } from "@framework/Devices/newTestPhone";
import { newTestView } from "@ui/Binding/newTestView";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import type { ConnectionTipProps } from "./Cards/ConnectionTipCardPresenter";
import type { DeviceStatusCardProps } from "./Cards/DeviceStatusCardPresenter";
import { newTestDevices } from "./newTestDevices";
import { openPairing } from "./startPairing";

/**
 * Without a type the default device, a watch, is set up. The account to sign in with differs
 * between the two cases.
 */
async function withDevice(deviceType?: typeof MERILO_DEVICE_TYPE) {
  const devices = await newTestDevices(deviceType);
  await devices.signIn(deviceType ? "miles@example.com" : "runner@example.com");
  // Signing in alone isn't enough: time has to pass before the paired devices are read.
  await pass(20);
  const [device] = devices.connector.getPairedDevices();
  return { ...devices, device };
}

let watch: Awaited<ReturnType<typeof withDevice>>;
beforeAll(async () => {
  watch = await withDevice();
});
// Several tests read the first recorded call or expect exactly one, which calls left from an
// earlier test would spoil.
beforeEach(() => void vi.clearAllMocks());
afterAll(() => void vi.useRealTimers());

/**
 * The returned function reads the current props at each call. The card is asserted to exist, so a
 * missing one fails here.
 */
const shown = <Props extends object>(card: PresenterAndView | undefined) =>
  newTestView(card!.presenter) as () => Props;

// Each case holds the changed part of the sync state, then the expected title and description.
test.each<[Partial<DeviceRecord["sync"]>, string, string | undefined]>([
  [{ status: "syncing", progress: 37 }, "Syncing...", undefined],
  [{ status: "sync-failed" }, "Sync failed", "Check your internet connection and try again."],
  [{ status: "out-of-sync" }, "Your watch needs to sync", "Last sync: Just now\nOut of sync"],
  [{ status: "not-synced" }, "Waiting for your watch", "Keep your watch close to your phone to sync."],
  [{ status: "sync-finished" }, "All synced", "Just now"],
])("the card of a watch in %o says %s", (sync, title, description) => {
  // The record is copied, not changed, because the other tests use the same device.
  const { device, resolver } = watch;
  const changed = { ...device, sync: { ...device.sync, ...sync } };
  const card = shown<DeviceStatusCardProps>(resolver.resolveLatestCard(newDeviceDocument(changed)));
  expect(card()).toMatchObject({ title });
  expect(card().description).toBe(description);
  // Trouble with the connection wins over whatever the sync state says, so the title is the same
  // in all cases.
  const away = { ...changed, connection: { status: "trouble-reconnecting" as const } };
  const other = shown<DeviceStatusCardProps>(resolver.resolveLatestCard(newDeviceDocument(away)));
  expect(other().title).toBe("Waiting for your watch");
});

test("a failed sync leads to tips, any other card of a device to its settings", () => {
  const { device, resolver, ui } = watch;
  resolver.resolveOpenDetailsPage(newDeviceDocument(device));
  const failed = { ...device, sync: { ...device.sync, status: "sync-failed" as const } };
  resolver.resolveOpenDetailsPage(newDeviceDocument(failed));
  // Both calls are compared at once, so the order of the screens counts too.
  expect(ui.startScreen.mock.calls.map(([route]) => route)).toEqual([
    "DeviceSettingsView",
    "DeviceHintsView",
  ]);
});

test("a phone that is known for trouble is told so first", () => {
  const { resolver, ui, deviceInfo } = watch;
  // Changes the shared phone data, and nothing sets it back afterwards.
  Object.assign(deviceInfo, { manufacturer: "Samsung", model: "SM-G901F" });
  resolver.resolveStartPairingFlow();
  expect(ui.startScreen).not.toHaveBeenCalled();
  // Pairing starts only after the warning's button has been pressed.
  ui.showActionOverlay.mock.calls[0][0].onPrimaryButtonPressed();
  expect(ui.startScreen).toHaveBeenCalledWith("DevicePairContainerView", expect.anything());
  // The model is compared with regard to case: in lower case it is no longer recognised, and the
  // overlay count stays at one.
  deviceInfo.model = "sm-g901f";
  resolver.resolveStartPairingFlow();
  expect(ui.showActionOverlay).toHaveBeenCalledOnce();
});

test("who leaves right after the pairing loses no other screen when it reports its success", () => {
  const { app, ui, device } = watch;
  openPairing(app);
  // The pairing screen receives its callbacks as parameters, so the test can play the part of that
  // screen.
  const [, { addDeviceCallback }] = ui.startScreen.mock.calls[0];
  addDeviceCallback.cancelled();
  addDeviceCallback.success(device);
  // Cancelling has already gone back to the bookmark. A second jump would close a screen opened
  // since.
  expect(ui.popToBookmark).toHaveBeenCalledOnce();
});

test("a document about a band gets the band's card, one about no device the watch's", async () => {
  const { device, resolver, store } = await withDevice(MERILO_DEVICE_TYPE);
  const tip = shown<ConnectionTipProps>(
    resolver.resolveLatestCard(newAssistiveDocument({ type: "out-of-sync", device })),
  );
  expect(tip().text).toMatch(/^Your band hasn't synced/);
  // Item 0 of the card's menu dismisses it. The short wait lets the store be written before it is
  // read.
  tip().onContextMenuItemSelected?.(0);
  await pass(1);
  expect(await store.getItem(StoreManagerKeys.DismissedCards)).toEqual([
    { types: "out-of-sync", showCard: false },
  ]);
  const bluetooth = resolver.resolveLatestCard(newAssistiveDocument({ type: "bluetooth-off" }));
  expect(shown<DeviceStatusCardProps>(bluetooth)().title).toBe("Bluetooth is off");
  // No device card exists for this kind, so the resolver has nothing to return.
  expect(resolver.resolveLatestCard(newAssistiveDocument({ type: "auto-pauses" }))).toBeUndefined();
});
