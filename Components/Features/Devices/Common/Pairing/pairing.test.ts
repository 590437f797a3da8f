/*
 * Drives the pairing flow from end to end against the simulated phone that newTestPairing sets up,
 * and checks what each step presents. The helpers lead from the choice of a type through the
 * tutorial and the discovery to one watch, and the tests go on from there. Time is moved on with
 * pass, and the props are read anew through pairing.step after a change, because they belong to
 * the step shown at that moment.
 */
import { StoreManagerKeys } from "@framework";
import { pass } from "@framework/Devices/newTestPhone";
import type { KinetraTutorialViewProps } from "@ui/Controls/Tutorials/KinetraTutorialView";
import { Alert, type AlertButton } from "react-native";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { DiscoverDeviceProps } from "./DiscoverDevicePresenter";
import { newTestPairing } from "./newTestPairing";
import type { PairDeviceProps } from "./PairDevicePresenter";
import type { SelectTypeProps } from "./SelectTypePresenter";

/**
 * Assigned anew before each test. The helpers read it when they are called, so they act on the
 * flow of the running test.
 */
let pairing: Awaited<ReturnType<typeof newTestPairing>>;
/**
 * The spy is made once for the whole file, so its calls have to be cleared before each test for
 * the exact call counts to hold. Its empty body leaves the buttons unpressed until a test presses
 * one itself.
 */
const alert = vi.spyOn(Alert, "alert").mockImplementation(() => {});

beforeEach(async () => {
  alert.mockClear();
  pairing = await newTestPairing();
});
afterEach(() => void vi.useRealTimers());

/**
 * Takes the first type on offer, lets pending work settle, then skips the tutorial. The order
 * matters, since onSkip exists only in the props of the tutorial step.
 */
async function search() {
  const { onSelectedType, types } = pairing.step<SelectTypeProps>();
  onSelectedType(types[0].type);
  await pass(0);
  pairing.step<KinetraTutorialViewProps>().onSkip(0);
  pairing.step();
}

/**
 * The name must be that of a device found within the wait of 5, because the assertion after find
 * checks nothing at run time. The default colour index of 2 is what the first test later finds
 * stored as { W2: 2 }.
 */
async function choose(name: string, colorIndex = 2) {
  await search();
  await pass(5);
  const { devices, onSelectedDevice } = pairing.step<DiscoverDeviceProps>();
  onSelectedDevice(devices.find((device) => device.name === name)!, colorIndex);
  await pass(0);
  pairing.step();
  await pass(2);
}

/**
 * A function and not a value, because title, pinLength and errorScreen change with the stage and a
 * kept object would go stale.
 */
const attempt = () => pairing.step<PairDeviceProps>();

test("from the family to a paired watch that keeps the colour of its tile, after a wrong PIN", async () => {
  await choose("Watch 3072");
  expect(attempt()).toMatchObject({ title: "ENTER THE PIN", pinLength: 6, isWrongPin: false });
  // 1 is not the PIN of this watch. The field goes away while connecting (pinLength null) and is
  // back with 6 digits once the PIN has been refused.
  attempt().onPinInserted(1);
  expect(attempt()).toMatchObject({ title: "CONNECTING", pinLength: null });
  await pass(2);
  expect(attempt()).toMatchObject({ title: "WRONG PIN", pinLength: 6, isWrongPin: true });

  attempt().onPinInserted(Number(pairing.pinOf("W2")));
  await pass(2);
  expect(attempt()).toMatchObject({ title: "PAIRING SUCCESSFUL", successColor: "#ffdc51" });
  await pass(2);
  const { success } = pairing.addDeviceCallback;
  expect(success).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: "W2" }));
  expect(await pairing.store.getItem(StoreManagerKeys.DeviceColor)).toEqual({ W2: 2 });
  // insertPin occurs twice, once for the refused PIN and once for the right one. The refusal adds
  // no event of its own.
  expect(pairing.events.join()).toBe(
    "Selected,startDiscovery,stopDiscovery,selectedDevice,insertPin,insertPin,pairSucceed",
  );
});

test("the field for the PIN stays while another watch is updated", async () => {
  await choose("Watch 3072");
  attempt().onPinInserted(Number(pairing.pinOf("W2")));
  await pass(4);
  pairing.container.onHardwareBack();
  await choose("Watch 5519");
  // Not awaited, so that the update of W2 runs while Watch 5519 is still waiting for its PIN.
  void pairing.connector.updateFirmware("W2");
  await pass(15);
  const [{ software }] = pairing.connector.getPairedDevices();
  expect(software.firmwareUpdate.status).toBe("firmware-update-success");
  expect(attempt().pinLength).toBe(6);
});

test("back leads to the choice of the family from every step, and only from there out", async () => {
  await choose("Watch 3072");
  expect(pairing.container.onHardwareBack()).toBe(true);
  // Waits well beyond the time a pairing takes in these tests, to show that the abandoned one does
  // not complete later.
  await pass(60);
  expect(pairing.connector.getPairedDevices()).toEqual([]);
  await search();
  pairing.container.onHardwareBack();
  expect(pairing.step<SelectTypeProps>().types).toHaveLength(1);
  expect(pairing.addDeviceCallback.cancelled).not.toHaveBeenCalled();
  pairing.container.onHardwareBack();
  expect(pairing.addDeviceCallback.cancelled).toHaveBeenCalledOnce();
});

test("whose watch it is, is asked once", async () => {
  await choose("Watch 5519");
  attempt().onPinInserted(Number(pairing.pinOf("W3")));
  await pass(2);
  // Changes the state of the phone while the question is still open. The alert must not come up a
  // second time because of it.
  pairing.phone.set({ locationServices: false });
  await pass(1);
  expect(alert).toHaveBeenCalledExactlyOnceWith("Already in use", expect.any(String), expect.anything());
  // The first button is skipped; the second one accepts and lets the pairing go on.
  const [, accept] = alert.mock.calls[0][2] as AlertButton[];
  accept.onPress?.();
  await pass(3);
  expect(attempt().title).toBe("PAIRING SUCCESSFUL");
});

// Each row holds the stage at which the watch fails, the code it fails with and the title
// expected. The code somethingNew checks that an unfamiliar one ends in the general "Connection
// error" at both stages.
test.each([
  ["connect", "disconnectOnPairing", "Connection lost"],
  ["connect", "somethingNew", "Connection error"],
  ["pair", "deviceNeedToPairAgain", "Connection lost"],
  ["pair", "pairingTimeout", "That took too long"],
  ["pair", "somethingNew", "Connection error"],
])("when the watch answers %s with %s, the page says what to do", async (stage, trouble, title) => {
  pairing.phone.set({ watchTrouble: { [stage]: trouble } });
  await choose("Watch 3072");
  // Trouble at the pair stage shows only after a PIN has been entered, while trouble at the
  // connect stage needs no input.
  if (stage === "pair") {
    attempt().onPinInserted(1);
    await pass(2);
  }
  expect(attempt().errorScreen).toMatchObject({ title, button: "Try again" });
  attempt().onFooterButtonPressed();
  expect(pairing.step<SelectTypeProps>().title).toBe("ADD A DEVICE");
});

test("a second search without a find leads to more tips, and those to another search", async () => {
  pairing.phone.set({ watches: "away" });
  await search();
  // By now the search has ended by itself, as isDiscovering being false confirms below.
  await pass(41);
  const { isDiscovering, devices, onBack } = pairing.step<DiscoverDeviceProps>();
  expect([isDiscovering, devices]).toEqual([false, []]);
  onBack();
  await search();
  await pass(41);
  const { tutorialMessages, onSkip } = pairing.step<KinetraTutorialViewProps>();
  expect(tutorialMessages.map(({ title }) => title)).toEqual([
    "Update your device",
    "Forget your device",
    "Pairing tips",
  ]);
  onSkip(-1);
  expect(pairing.step<DiscoverDeviceProps>().isDiscovering).toBe(true);
});

test("a search that the phone does not allow leads to its settings, however often it fails", async () => {
  pairing.permissions.checkLocationServicePermission.mockResolvedValue(false);
  pairing.permissions.requestLocationServicePermission.mockResolvedValue(true);
  pairing.phone.set({ permissions: "never_ask_again" });
  // Runs twice because a second search without a find otherwise leads to the tips, as the test
  // above shows. Without the permission both rounds must end at the settings.
  for (const _ of [1, 2]) {
    await search();
    await pass(41);
    const { texts, settingsLabel, onBack } = pairing.step<DiscoverDeviceProps>();
    expect(texts.failedSubtitle).toBe("Kinetra would like to use your location");
    expect(settingsLabel).toBe("Settings");
    onBack();
  }
});
