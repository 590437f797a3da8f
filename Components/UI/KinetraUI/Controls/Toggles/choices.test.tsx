/*
 * Drives the choice controls and the PIN pad in a real browser and compares what they show with
 * what their callbacks receive. Most steps go through the page's own clicks and keys; raw mouse
 * events serve where a press must end elsewhere or a finger must slide. The platform is shared
 * through window.phone, so it is put back after each test.
 */
import { View } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraPINPad } from "../Inputs/KinetraPINPad";
import { KinetraCheckBox } from "./KinetraCheckBox";
import { KinetraRadioButton } from "./KinetraRadioButton";
import { KinetraToggleButton } from "./KinetraToggleButton";
import { StarsRatingView } from "./StarsRatingView";

// The iOS test changes the platform, and without this the Android test after it would get the
// sliding band.
afterEach(() => window.phone.set({ platform: "android" }));

/**
 * Events bubble so that handlers above the target see them too. No button is held any more on
 * mouseup, hence 0.
 */
const mouse = (type: string, target: Element, clientX: number, clientY = 0) =>
  target.dispatchEvent(
    new MouseEvent(type, {
      bubbles: true,
      cancelable: true,
      buttons: type === "mouseup" ? 0 : 1,
      clientX,
      clientY,
    }),
  );

test("a check box changes on a completed press only, and follows its owner", async () => {
  const onChange = vi.fn();
  const box = page.getByRole("checkbox", { name: "Include logs" });
  const view = (initialChecked: boolean, disabled = false) => (
    <KinetraCheckBox {...{ initialChecked, disabled, onChange }}>Include logs</KinetraCheckBox>
  );
  const { rerender } = await render(view(false));

  // The press begins on the box but ends far away, so it must not count.
  mouse("mousedown", box.element(), 5, 5);
  mouse("mousemove", document.body, 300, 300);
  mouse("mouseup", document.body, 300, 300);
  await expect.element(box).not.toBeChecked();
  expect(onChange).not.toHaveBeenCalled();

  await box.click();
  expect(onChange).toHaveBeenLastCalledWith(true);
  await expect.element(box).toBeChecked();
  // The owner passes the same false as before, and that is enough to undo the user's check.
  await rerender(view(false));
  await expect.element(box).not.toBeChecked();

  await rerender(view(true, true));
  // force skips the wait for an enabled element, which would not end for a disabled box.
  await box.click({ force: true });
  await expect.element(box).toBeChecked();
  expect(onChange).toHaveBeenCalledOnce();
});

test("radio buttons report another choice only, and the arrow keys choose", async () => {
  const onSelectionChanged = vi.fn();
  await render(
    <KinetraRadioButton
      options={["One", "Two", "Three"]}
      selected={1}
      onSelectionChanged={onSelectionChanged}
    />,
  );
  // "Two" is selected already, so nothing is reported, but the click brings the focus that the
  // arrow keys need.
  await page.getByRole("radio", { name: "Two" }).click();
  expect(onSelectionChanged).not.toHaveBeenCalled();
  await userEvent.keyboard("{ArrowRight}");
  await expect.element(page.getByRole("radio", { name: "Three" })).toBeChecked();
  // From the last option the arrow wraps round to the first.
  await userEvent.keyboard("{ArrowRight}");
  await expect.element(page.getByRole("radio", { name: "One" })).toBeChecked();
  // Indexes are reported, not labels. The selected prop stays 1 throughout, so the control keeps
  // the choice itself.
  expect(onSelectionChanged.mock.calls).toEqual([[2], [0]]);
});

test("a toggle button keeps its selection when its first state changes, also while it looks disabled", async () => {
  const toggleChanged = vi.fn();
  const buttons = [{ label: "Weekly" }, { label: "Monthly" }];
  const view = (initialState: number) => (
    <KinetraToggleButton disabled {...{ buttons, initialState, toggleChanged }} />
  );
  const { rerender } = await render(view(1));
  // Only the first initialState counts: Monthly, index 1, stays selected.
  await rerender(view(0));
  const monthly = page.getByRole("radio", { name: "Monthly" });
  await expect.element(monthly).toBeChecked();
  await monthly.click();
  expect(toggleChanged).not.toHaveBeenCalled();
  // Despite disabled, choosing the other button is still reported.
  await page.getByRole("radio", { name: "Weekly" }).click();
  expect(toggleChanged.mock.calls).toEqual([[0]]);
});

test("on iOS a finger slides over the stars, which stay lit, while a scroll that begins there rates nothing", async () => {
  window.phone.set({ platform: "ios" });
  const rated = vi.fn();
  // With a width of 360 and margins of 30, each star is 60 wide.
  await render(
    <View style={{ width: 360 }}>
      <StarsRatingView ratingCallback={rated} />
    </View>,
  );
  const band = page.getByTestId("starsContainer").element();
  const { left } = band.getBoundingClientRect();
  const slide = async (...places: [x: number, y?: number][]) => {
    for (const [index, [x, y = 20]] of places.entries()) {
      mouse(index ? "mousemove" : "mousedown", band, left + x, y);
      // Lets timers and rendering started by one event run before the next one.
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
    const [x, y = 20] = places.at(-1)!;
    mouse("mouseup", band, left + x, y);
  };
  // 10 lies in the left margin, so it lights and rates no star.
  await slide([10]);
  // 5 across and 20 along makes this a scroll, and the later 90 across cannot change that.
  await slide([130], [135, 40], [220, 120]);
  expect(rated).not.toHaveBeenCalled();
  // 90 across and 10 along makes this a slide, so the later drop to 200 is ignored. It ends at
  // floor(190 / 60) + 1 = 4.
  await slide([40], [130, 30], [220, 200]);
  await expect.poll(() => rated.mock.calls).toEqual([[4]]);
});

test("on Android each star is a button", async () => {
  const rated = vi.fn();
  await render(<StarsRatingView ratingCallback={rated} />);
  await page.getByRole("button", { name: "3/5" }).click();
  expect(rated.mock.calls).toEqual([[3]]);
});

test("a PIN is reported as a number once it is complete, and can be cleared", async () => {
  const inserted = vi.fn();
  const { rerender } = await render(<KinetraPINPad onPinInserted={inserted} />);
  const field = page.getByRole("textbox", { name: "PIN" });
  // Three characters are not yet complete and bring no call. Of the four-character texts, "0042"
  // loses its zeros, "12.5" its fraction, and "a123" counts as -1.
  for (const text of ["004", "0042", "12.5", "a123"]) await field.fill(text);
  expect(inserted.mock.calls).toEqual([[42], [12], [-1]]);
  await rerender(<KinetraPINPad clear onPinInserted={inserted} />);
  await expect.element(field).toHaveValue("");
});
