/*
 * Checks with a simulated iOS keyboard that the view reports its overlap once when the keyboard
 * rises, and nothing when it falls.
 */
import { View } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { KinetraKeyboardAwareView } from "./KinetraKeyboardAwareView";

afterEach(() => window.phone.set({ platform: "android" }));

test("on iOS a rising keyboard tells how far it will cover the view", async () => {
  window.phone.set({ platform: "ios" });
  const covered = vi.fn();
  // The view ends at the window's lower edge, so a keyboard of 300 covers it by 300, and the
  // margin of 20 makes 320.
  await render(
    <View style={{ position: "absolute", top: 0, left: 0, height: window.innerHeight, width: 300 }}>
      <KinetraKeyboardAwareView style={{ marginTop: "auto", height: 50 }} onCoveredByKeyboard={covered} />
    </View>,
  );
  window.phone.set({ keyboard: 300 });
  await expect.poll(() => covered.mock.calls).toEqual([[320]]);
  window.phone.set({ keyboard: 0 });
  // Leaves time for an unwanted second report to arrive.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(covered).toHaveBeenCalledOnce();
});
