/*
 * Sets the keyboard's height in the phone's controls and checks what listeners hear and where a
 * view that avoids it ends up.
 */
import { Keyboard, KeyboardAvoidingView, type KeyboardEventName, Text, View } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { phone } from "../../controls";

// The height outlives a test. If it stayed at 300, setting 300 again would be no change and cause
// no event.
afterEach(() => phone.set({ keyboard: 0 }));

test("the keyboard tells its place when it comes and goes", () => {
  const events: [string, number][] = [];
  const names: KeyboardEventName[] = ["keyboardWillChangeFrame", "keyboardDidShow", "keyboardDidHide"];
  const listeners = names.map((name) =>
    Keyboard.addListener(name, ({ endCoordinates }) => events.push([name, endCoordinates.screenY])),
  );
  phone.set({ keyboard: 300 });
  phone.set({ keyboard: 0 });
  // The listeners are called within `set`, so nothing is awaited. The frame changes before the
  // keyboard shows or hides, and a hidden one begins at the bottom edge.
  expect(events).toEqual([
    ["keyboardWillChangeFrame", window.innerHeight - 300],
    ["keyboardDidShow", window.innerHeight - 300],
    ["keyboardWillChangeFrame", window.innerHeight],
    ["keyboardDidHide", window.innerHeight],
  ]);
  for (const listener of listeners) listener.remove();
});

test("a view that avoids the keyboard keeps its last line above it", async () => {
  await render(
    <KeyboardAvoidingView style={{ position: "absolute", inset: 0 }}>
      <View style={{ flex: 1 }} />
      <Text>Last line</Text>
    </KeyboardAvoidingView>,
  );
  const bottom = () => page.getByText("Last line").element().getBoundingClientRect().bottom;
  phone.set({ keyboard: 300 });
  // The padding only arrives with the next render.
  await vi.waitFor(() => expect(bottom()).toBe(window.innerHeight - 300));
  phone.set({ keyboard: 0 });
  await vi.waitFor(() => expect(bottom()).toBe(window.innerHeight));
});
