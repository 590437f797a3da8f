/*
 * Takes one button through a series of modes in a real browser. It checks that a press is ignored
 * while submitting, that a change to "error" opens the bubble, and that a closed bubble stays
 * closed until the next such change.
 */
import { pictures } from "@ui/Pictures/pictures";
import { View } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraDropDownButton, type KinetraDropDownButtonProps } from "./KinetraDropDownButton";

test("a new error opens its bubble once, below the mark", async () => {
  const onPress = vi.fn();
  const view = (mode: KinetraDropDownButtonProps["mode"]) => (
    <View style={{ paddingTop: 100 }}>
      <KinetraDropDownButton
        icon={pictures.check}
        aria-label="Sport"
        errorText="No network"
        {...{ mode, onPress }}
      />
    </View>
  );
  const bubble = page.getByText("No network");
  const button = page.getByRole("button", { name: "Sport" });
  const { rerender } = await render(view("submitting"));
  // The button is disabled in this mode, and an ordinary click would wait for it to become
  // enabled.
  await button.click({ force: true });
  expect(onPress).not.toHaveBeenCalled();

  await rerender(view("error"));
  await expect.element(bubble).toBeVisible();
  expect(bubble.element().getBoundingClientRect().top).toBeGreaterThan(
    button.element().getBoundingClientRect().bottom,
  );
  // The bubble lets pointer events through, so the click has to be forced. It lands on the surface
  // behind, which closes the bubble.
  await bubble.click({ force: true });
  await expect.element(bubble).not.toBeInTheDocument();
  await button.click();
  expect(onPress).toHaveBeenCalledOnce();
  // Rendering "error" after "error" is no change of mode and must not open the bubble again.
  await rerender(view("error"));
  await expect.element(bubble).not.toBeInTheDocument();

  // Leaving the error mode makes the following "error" count as new.
  await rerender(view("static"));
  await rerender(view("error"));
  await expect.element(bubble).toBeVisible();
});
