/*
 * Draws a number input near the bottom of a page, raises a simulated keyboard of 300 and checks
 * that the input's lower edge ends up above it.
 */
import { createRef } from "react";
import { View } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraInputNumber } from "../Numbers/KinetraInputNumber";
import { KinetraKeyboardAwareScrollView } from "./KinetraKeyboardAwareScrollView";

// Keeps the keyboard height from carrying over into a following test.
afterEach(() => window.phone.set({ keyboard: 0 }));

test("the field in use is lifted above the keyboard, also from the end of the page", async () => {
  const input = createRef<KinetraInputNumber>();
  const number = { value: 5, unit: "kg", step: 1, minValue: 0, maxValue: 9, formatter: String };
  await render(
    <View style={{ position: "absolute", inset: 0 } as object}>
      <KinetraKeyboardAwareScrollView input={input}>
        <View style={{ height: window.innerHeight - 80 }} />
        <KinetraInputNumber ref={input} {...number} onChangeValue={() => {}} />
      </KinetraKeyboardAwareScrollView>
    </View>,
  );
  // Set after drawing, because the scroll view starts to listen for the keyboard in an effect.
  window.phone.set({ keyboard: 300 });
  const bottom = () => page.getByRole("textbox").element().getBoundingClientRect().bottom;
  // Measuring and scrolling are asynchronous, so the position is polled until it fits.
  await vi.waitFor(() => expect(bottom()).toBeLessThan(window.innerHeight - 300));
});
