/*
 * Checks both permission managers against a simulated phone, whose platform and answers are set
 * with phone.set(). The test app's overlay only keeps the props it is given, so a button is
 * pressed by calling the kept handler. The order matters: start a request, let it get as far as
 * the overlay, then press and await the answer.
 */
import { type PermissionAnswer, type Platform, phone } from "@phone/controls";
import { newTestApp } from "@tests/newTestApp";
import { beforeEach, expect, test } from "vitest";
import { storage } from "#phone/storage";
import type { ActionOverlayProps } from "../Application/UserInterface";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { newPermissionManager, type PermissionManager } from "./PermissionManager";
import { showPermissionAlert } from "./permissionAlert";

/**
 * Props of the latest overlay. Null means that none has been shown since the test began.
 */
let explanation: ActionOverlayProps | null = null;

const app = newTestApp({
  // Read at each call, but a manager's class is chosen when it is made, so a test sets the
  // platform before it calls newPermissionManager.
  getPlatform: () => phone.state.platform,
  getUi: () => ({
    showActionOverlay(props: ActionOverlayProps) {
      explanation = props;
    },
  }),
});
const store = app.getStoreManager();

beforeEach(async () => {
  explanation = null;
  phone.set({ platform: "android", permissions: "granted", failing: [] });
  await emptyTestPhone();
});

/**
 * explainAndRequest() reads the store before it opens the overlay. Without this pause a press
 * would find no handler, or the one of the previous overlay.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

/**
 * Gives the first button's label and the answer. The request is awaited after the press, because
 * it cannot end before.
 */
async function press(request: Promise<boolean>, button: "Primary" | "Secondary" = "Primary") {
  await settle();
  const label = explanation?.primaryButtonText;
  explanation?.[`on${button}ButtonPressed`]?.();
  return [label, await request];
}

test.each<[PermissionAnswer, boolean, string]>([
  ["granted", true, "Ok"],
  ["denied", false, "Ok"],
  ["never_ask_again", true, "Settings"],
])(
  "a location request that is %s gives %s; the next explanation leads to %s",
  async (answer, given, next) => {
    phone.set({ permissions: answer });
    const permissions = newPermissionManager({ app });
    const request = () => permissions.requestLocationServicePermission("Title", "Text");
    expect(await press(request())).toEqual(["Ok", given]);
    expect(explanation).toMatchObject({
      mode: "info",
      title: "Title",
      primaryText: "Text",
      hideAfterAction: true,
    });
    // Opening the settings gives false. So "never_ask_again" gives true the first time, when the
    // refusal is stored, and false the second time, when the button says Settings.
    expect(await press(request())).toEqual([next, next === "Ok" && given]);
    expect(await press(request(), "Secondary")).toEqual([next, false]);
  },
);

test("permissions refused for good are all remembered, each once, also after a damaged list", async () => {
  // Whether reading this fails or gives something other than a list, it counts as an empty list,
  // to which names can be added.
  await storage.setItem(StoreManagerKeys.UserPermissionsStatus, "{");
  phone.set({ permissions: "never_ask_again" });
  const permissions = newPermissionManager({ app });
  // Two rounds, one for each character of the string. The second must not add the names again.
  for (const _ of "12") expect(await permissions.requestPhoneNotificationPermissionWithoutInfo()).toBe(true);
  expect(await store.getItem(StoreManagerKeys.UserPermissionsStatus)).toEqual([
    "android.permission.RECEIVE_SMS",
    "android.permission.READ_PHONE_STATE",
  ]);
});

test.each<[Platform, keyof PermissionManager, string]>([
  ["ios", "requestCameraPermission", "cameraAuthorization"],
  ["ios", "requestGalleryPermission", "photoLibraryAuthorization"],
])("%s asks once: %s", async (platform, operation, name) => {
  phone.set({ platform, permissions: "denied" });
  const permissions = newPermissionManager({ app });
  const request = () => (permissions[operation] as PermissionManager["requestCameraPermission"])("", "");
  expect(await press(request(), "Secondary")).toEqual(["Ok", false]);
  // The second button above stored nothing, so the label is still Ok. This press stores the name,
  // and the next explanation says Settings although the answer was a plain "denied".
  expect(await press(request())).toEqual(["Ok", false]);
  expect(await store.getItem(StoreManagerKeys.UserPermissionsStatus)).toEqual([name]);
  expect(await press(request())).toEqual(["Settings", false]);
});

test("a permission already given is not asked for, and on iOS the system asks for location itself", async () => {
  const android = newPermissionManager({ app });
  // No button is pressed in this test, so an explanation that opened by mistake would keep this
  // waiting for ever.
  expect(await android.checkAndRequestWriteExternalStoragePermission("", "")).toBe(true);
  phone.set({ platform: "ios", permissions: "denied" });
  const ios = newPermissionManager({ app });
  expect(await ios.requestLocationServicePermission("", "")).toBe(true);
  expect(await ios.checkCoreLocationPermission()).toBe("Unavailable");
  expect(explanation).toBeNull();
});

test("an action that fails at once does not leave its caller waiting", async () => {
  const request = showPermissionAlert(app, "", "", "OK", null, () => {
    throw new Error("broken");
  });
  // The overlay opens while the promise is being made, so no settle() is needed before the press.
  explanation?.onPrimaryButtonPressed?.();
  await expect(request).rejects.toBe(false);
});
