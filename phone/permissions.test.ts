/*
 * Requests permissions through React Native's interface and plays the user who answers. The
 * dialogs are found in `shown`, where `answer` waits for one and presses the button with the given
 * label. Stored answers last from one test to the next, so each test uses a permission of its own.
 */
import { Alert, PermissionsAndroid } from "react-native";
import { expect, test, vi } from "vitest";
import { phone } from "./controls";
import type { ShownAlert } from "./toolkit/headless";

const { shown } = Alert as unknown as { shown: ShownAlert[] };

async function answer(label: string) {
  // The request imports `Alert` before it opens the dialog, so the dialog is not there right after
  // the call.
  await vi.waitFor(() => expect(shown).toHaveLength(1));
  // Taken off the list, so that the next call finds exactly one dialog again.
  const { buttons } = shown.pop()!;
  buttons.find(({ text }) => text === label)!.onPress!();
}

test("a permission is asked for until it is granted or refused for good", async () => {
  phone.set({ permissions: "ask" });
  const camera = PermissionsAndroid.PERMISSIONS.CAMERA;
  const request = async (label: string) => {
    const result = PermissionsAndroid.request(camera);
    await answer(label);
    return result;
  };
  expect(await request("Deny")).toBe("denied");
  // This button is offered only after a refusal, so "Deny" has to come first.
  expect(await request("Don't ask again")).toBe("never_ask_again");
  expect(await PermissionsAndroid.request(camera)).toBe("never_ask_again");
  expect(shown).toHaveLength(0);
  expect(await PermissionsAndroid.check(camera)).toBe(false);
});

test("an answer that a developer has fixed is forgotten with the setting", async () => {
  const contacts = PermissionsAndroid.PERMISSIONS.READ_CONTACTS;
  phone.set({ permissions: "never_ask_again" });
  expect(await PermissionsAndroid.request(contacts)).toBe("never_ask_again");
  phone.set({ permissions: "ask" });
  const result = PermissionsAndroid.request(contacts);
  await answer("Allow");
  expect(await result).toBe("granted");
});
