/*
 * Runs the UI in a browser and checks what lies over or beside the screens: prompts, the waiting
 * cover, migration pages and root extensions. A typical test gets state holders and mocks from
 * newTestUi, renders with show, and then sets states in place of the framework. The page is read
 * and clicked as a user would do it. Since rendering may lag behind a state, the element
 * expectations retry until they hold.
 */
import {
  ConnectorFailures,
  type DeviceRecord,
  type FirmwareUpdateStatus,
  TARVIK_DEVICE_TYPE,
  type UserRecord,
} from "@framework";
import { BackHandler, Linking } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { PureComponent } from "../Binding/PureComponent";
import { newTestUi } from "../newTestUi";
import { Theme } from "../Theme/Theme";

/**
 * Has just the fields that the tests touch, hence the cast. Each call makes a new object, so
 * setting the same watch twice delivers a new record with equal content.
 */
const watch = (status: FirmwareUpdateStatus = "idle", progress = 0) =>
  ({
    id: "W1",
    type: TARVIK_DEVICE_TYPE,
    software: { firmwareUpdate: { status, progress } },
  }) as DeviceRecord;

/**
 * The error is what makes a sign-out a forced one; the status alone stands for one that the user
 * asked for.
 */
const user = (status: UserRecord["loginState"]["status"], isForced = false) =>
  ({
    loginState: { status, error: isForced ? { code: "web-failure.unauthorized", message: "" } : null },
  }) as Partial<UserRecord>;

const button = (name: string) => page.getByRole("button", { name });
const text = (part: string) => page.getByText(part);

/**
 * Reads the width while rendering, so its text goes stale unless it is rendered again when the
 * window changes.
 */
class Ruler extends PureComponent {
  override render() {
    return `${Theme.screenWidth()} wide`;
  }
}

test("a device given up by the daemon is offered to be paired again", async () => {
  const startPairingFlow = vi.fn();
  const { devices, show } = await newTestUi({ hooks: { startPairingFlow } });
  await show();
  const error = { subsequentErrorOccurrence: -1, pairingProblemsRepeated: false };
  // A different failure comes first, to show that an error as such does not bring up the prompt.
  devices.setState({ error: { ...error, failure: ConnectorFailures.noDevicesFound } });
  await expect.element(text("Trouble connecting")).not.toBeInTheDocument();
  devices.setState({ error: { ...error, failure: ConnectorFailures.pairAgain } });
  await expect.element(text("Please pair it again.")).toBeVisible();
  await button("Try again").click();
  expect(startPairingFlow).toHaveBeenCalledOnce();
  await expect.element(text("Trouble connecting")).not.toBeInTheDocument();
});

test("a device given up beside another one is told of once", async () => {
  const { ui, devices, show } = await newTestUi();
  // The calls are counted because a second prompt with the same text would look no different on
  // the page.
  const tell = vi.spyOn(ui, "showActionOverlay");
  await show();
  devices.setState({ paired: [watch()] });
  await expect.element(text("Trouble connecting")).not.toBeInTheDocument();
  const error = { subsequentErrorOccurrence: -1, pairingProblemsRepeated: false };
  devices.setState({ error: { ...error, failure: ConnectorFailures.pairAgain } });
  await button("Try again").click();
  // The error is still set when the devices change again, and that must not bring the prompt back.
  devices.setState({ paired: [watch()] });
  expect(tell).toHaveBeenCalledOnce();
});

test("Tab does not reach the screens below a prompt, and the back key only declines it", async () => {
  const { ui, show } = await newTestUi();
  await show();
  // Stands for a screen below that would handle the back key; returning true reports it as
  // handled.
  const below = vi.fn(() => true);
  const backKey = BackHandler.addEventListener("hardwareBackPress", below);
  const screen = document.createElement("button");
  // The button lies outside the prompt and ahead of it in the document, where a Tab that left the
  // prompt could land. It has the focus at first, so the end of the test can check that the focus
  // returns.
  document.body.prepend(screen);
  screen.focus();
  const decline = vi.fn();
  ui.showActionOverlay({
    title: "Question",
    primaryButtonText: "Yes",
    secondaryButtonText: "No",
    onSecondaryButtonPressed: decline,
  });
  await expect.element(text("Question")).toBeVisible();
  // With two buttons, the third Tab is on the first again only if the focus goes round inside the
  // prompt: Yes, No, Yes.
  await userEvent.keyboard("{Tab}{Tab}{Tab}");
  await expect.element(button("Yes")).toHaveFocus();
  await userEvent.keyboard("{Escape}");
  expect(below).not.toHaveBeenCalled();
  expect(decline).toHaveBeenCalledOnce();
  await expect.element(page.elementLocator(screen)).toHaveFocus();
  // The prompt is gone now, so the same key has to reach the listener below.
  await userEvent.keyboard("{Escape}");
  expect(below).toHaveBeenCalledOnce();
  // Button and listener were added by hand, so they would stay for later tests if they were not
  // removed here.
  screen.remove();
  backKey.remove();
});

test("a link to the device settings waits for a device, and forgets it with the account", async () => {
  const deviceSettings = vi.fn();
  const { devices, show } = await newTestUi({ hooks: { deviceSettings } });
  // The app is opened by the link before any device is paired, so the link has to be kept until
  // there is one.
  vi.spyOn(Linking, "getInitialURL").mockResolvedValue("comhalvexkinetra://devicesettings");
  const opened = vi.spyOn(Linking, "addEventListener");
  await show();
  // Waits until the app listens for links, because the handler is taken from this call further
  // down.
  await vi.waitFor(() => expect(opened).toHaveBeenCalled());
  expect(deviceSettings).not.toHaveBeenCalled();
  devices.setState({ paired: [watch()] });
  // The second record must not open the settings again: the link is used up by the first.
  devices.setState({ paired: [watch()] });
  expect(deviceSettings).toHaveBeenCalledOnce();
  devices.setState({ paired: [] });
  // The second argument of the first call is the handler, so this acts like a link that arrives
  // while the app runs. With no device left, the count stays at one.
  opened.mock.calls[0][1]({ url: "comhalvexkinetra://devicesettings" });
  expect(deviceSettings).toHaveBeenCalledOnce();
  vi.restoreAllMocks();
});

test("a signed-in app syncs whenever it comes to the front", async () => {
  const { user: account, sync, show } = await newTestUi();
  await show();
  window.phone.set({ appState: "background" });
  window.phone.set({ appState: "active" });
  // Coming to the front has no effect yet, because nobody is signed in.
  expect(sync).not.toHaveBeenCalled();
  account.setState(user("loggedIn"));
  // Changes the record but not the login status. The single call with true therefore belongs to
  // the sign-in.
  account.setState({ loginId: "jo" });
  expect(sync.mock.calls).toEqual([[true]]);
  window.phone.set({ appState: "background" });
  window.phone.set({ appState: "active" });
  expect(sync).toHaveBeenCalledTimes(2);
});

test("refused permissions are asked for once", async () => {
  const { devices, permissions, show } = await newTestUi();
  await show();
  devices.setState({ paired: [watch()] });
  // The requests are made asynchronously, so the test waits for this one before it sets the
  // devices again.
  await vi.waitFor(() =>
    expect(permissions.checkAndRequestWriteExternalStoragePermission).toHaveBeenCalledOnce(),
  );
  devices.setState({ paired: [watch()] });
  devices.setState({ paired: [watch()] });
  expect(permissions.requestLocationServicePermission).toHaveBeenCalledOnce();
  // The arguments of the first call form an array, so one of them has to equal this text in full,
  // at whatever position.
  expect(permissions.requestLocationServicePermission.mock.calls[0]).toContain(
    "Kinetra would like to use your location",
  );
});

test("an update shows its progress and tells its result once", async () => {
  const { devices, show } = await newTestUi();
  await show();
  // An idle device stands first in the list, so looking only at the first entry would miss the
  // update.
  const other = { ...watch(), id: "W2" };
  devices.setState({ paired: [other, watch("firmware-update-in-progress", 40)] });
  await expect.element(page.getByRole("progressbar")).toHaveAttribute("aria-valuenow", "40");
  const updated = watch("firmware-update-success", 100);
  devices.setState({ paired: [other, updated] });
  await expect.element(text("Update complete")).toBeVisible();
  // An unrelated change while the result is up must not make it appear a second time after OK.
  devices.setState({ connectionAvailable: true });
  await button("OK").click();
  await expect.element(text("Update complete")).not.toBeInTheDocument();
  // The status is reset on the very object that was put into the state, which is why the test
  // keeps it in a variable.
  expect(updated.software.firmwareUpdate.status).toBe("idle");
});

// Covers the ways in which an update stops without a result to tell. The last row has no device at
// all, so there is no status left to read.
test.each([
  ["is cancelled", [watch("firmware-update-canceled")]],
  ["falls back to idle", [watch()]],
  ["loses its device", []],
])("an update that %s leaves the app free", async (_, paired) => {
  const { devices, show } = await newTestUi();
  await show();
  devices.setState({ paired: [watch("firmware-update-in-progress", 40)] });
  await expect.element(text("Updating your device")).toBeVisible();
  devices.setState({ paired });
  await expect.element(text("Updating your device")).not.toBeInTheDocument();
});

test("a sign-out that the user did not ask for is told, and has to be confirmed", async () => {
  const { ui, user: account, show } = await newTestUi();
  await show();
  // First the ordinary case: there is no error, so the cover goes by itself once the user is
  // signed out.
  account.setState(user("loggingOut"));
  await expect.element(text("Signing out, please wait...")).toBeVisible();
  account.setState(user("loggedOut"));
  await expect.element(text("Signing out, please wait...")).not.toBeInTheDocument();

  // A loader is already shown when the forced sign-out begins, and more loader calls follow after
  // it. Neither may replace or remove the message before OK is pressed.
  ui.showLoader(true);
  account.setState(user("loggingOut", true));
  account.setState(user("loggedOut"));
  ui.showLoader(true);
  ui.showLoader(false);
  await expect.element(text("Your session has ended")).toBeVisible();
  await button("OK").click();
  await expect.element(text("Your session has ended")).not.toBeInTheDocument();
});

test("questions come one after another, and none is lost to a prompt in between", async () => {
  const { ui, show } = await newTestUi();
  await show();
  const prompt = (title: string, isLasting: boolean) =>
    ui.showActionOverlay({ title, primaryButtonText: `Close ${title}`, hideAfterAction: true, isLasting });
  for (const title of ["Compare", "Location"]) prompt(title, true);
  await expect.element(button("Close Compare")).toBeVisible();
  // This one is not lasting, so it covers Compare without joining the queue. Closing it brings
  // back Compare, and closing that one lets Location have its turn.
  prompt("News", false);
  for (const title of ["News", "Compare", "Location"]) await button(`Close ${title}`).click();
  await expect.element(text("Location")).not.toBeInTheDocument();
});

test("a forced upgrade comes back after every other prompt, and after its own button", async () => {
  const { ui, upgrade, show } = await newTestUi();
  await show();
  // Replaced by a mock, so that the button opens no store page during the test.
  const openStore = vi.spyOn(ui, "showStoreWebsite").mockReturnValue();
  upgrade.setState({ state: "eventReceived", upgradeType: { name: "app", required: "now" } });
  await expect.element(text("Time to update")).toBeVisible();
  // An upgrade that is required now cannot be put off, so the second button has to be missing.
  expect(button("Later").query()).toBeNull();
  // Covers the upgrade prompt for a moment; it has to be back before Update now can be clicked.
  ui.showActionOverlay({ title: "Another", primaryButtonText: "Close", hideAfterAction: true });
  await button("Close").click();
  await button("Update now").click();
  expect(openStore).toHaveBeenCalledOnce();
  await expect.element(text("Time to update")).toBeVisible();
});

test("an optional upgrade that was put off stays away until it is asked for again", async () => {
  const { ui, upgrade, show } = await newTestUi();
  await show();
  const state = { state: "eventReceived", upgradeType: { name: "app", required: "soon" } } as const;
  upgrade.setState(state);
  await button("Later").click();
  // Closing another prompt is what brings a forced upgrade back, so the same steps show that the
  // optional one stays away.
  ui.showActionOverlay({ title: "Another", primaryButtonText: "Close", hideAfterAction: true });
  await button("Close").click();
  await expect.element(text("Time to update")).not.toBeInTheDocument();
  // Setting the state anew counts as asking again, even though its content is the same.
  upgrade.setState(state);
  await expect.element(text("Time to update")).toBeVisible();
});

test("an import whose sign-in failed says so, and the app goes on", async () => {
  const { uiState, migration, migrationManager, show } = await newTestUi();
  uiState.setState({ state: "migration" });
  migration.setState({ status: "available" });
  await show();
  await button("Transfer").click();
  expect(migrationManager.startMigration).toHaveBeenCalledOnce();
  // The state is set by hand, as the test does not count on the manager to bring the next one.
  migration.setState({ status: "failed", error: "loginError" });
  await expect.element(text("Login failed.")).toBeVisible();
  // This page has no buttons, so the app has to go on without a press.
  expect(page.getByRole("button").query()).toBeNull();
  await vi.waitFor(() => expect(migrationManager.startMigratedApp).toHaveBeenCalledOnce());
});

test("two extensions keep their own states when one goes", async () => {
  const { ui, show } = await newTestUi();
  await show();
  const extensions = ui.getRootExtensionManager();
  const extension = { renderRootExtension: (state?: string) => state };
  const other = { renderRootExtension: (state?: string) => state };
  // Both have to be added before their states are set, because a state for an unknown extension is
  // dropped. Adding alone causes no update; setting a state does.
  extensions.addRootExtension(extension);
  extensions.addRootExtension(other);
  extensions.setRootExtensionState(extension, "first state");
  extensions.setRootExtensionState(other, "second state");
  extensions.removeRootExtension(extension);
  await expect.element(text("second state")).toBeVisible();
  await expect.element(text("first state")).not.toBeInTheDocument();
});

test("a view with nothing new to show follows the window all the same", async () => {
  // Made once and returned for each render. React skips an element that is the same object as
  // before, so the new width can show only if the view itself reacts to the window.
  const ruler = <Ruler key="ruler" />;
  const { ui, show } = await newTestUi();
  await show();
  const extensions = ui.getRootExtensionManager();
  const extension = { renderRootExtension: () => ruler };
  extensions.addRootExtension(extension);
  // Any state will do here: setting it triggers the update that makes the added extension visible.
  extensions.setRootExtensionState(extension, {});
  await page.viewport(390, 844);
  await expect.element(text("390 wide")).toBeVisible();
  // Swaps width and height, as when a phone is turned, so the text has to go from 390 to 844.
  await page.viewport(844, 390);
  await expect.element(text("844 wide")).toBeVisible();
});
