/*
 * Runs the metric picker in a real browser and checks which scrolls count as a choice and what the
 * rows then say. Scroll positions are set directly on the columns, and results are awaited,
 * because the picker reacts to scroll events that arrive later.
 */
import { createRef } from "react";
import { expect, onTestFinished, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { KinetraMetricPicker } from "./KinetraMetricPicker";
import { ROW_HEIGHT } from "./rowPlaces";

const availableMetrics = ["Speed", "Heart rate", "Cadence"].map((label) => ({
  label,
  value: "12",
  unit: "u",
}));

test("on iOS a wheel chooses like a finger, the first place does not", async () => {
  window.phone.set({ platform: "ios" });
  // Puts the platform back even if the test fails, so that later tests do not run as iOS.
  onTestFinished(() => window.phone.set({ platform: "android" }));
  const onLeft = vi.fn();
  const { getByRole } = await render(
    <KinetraMetricPicker
      availableMetrics={availableMetrics}
      numberOfMetrics={1}
      primaryMetricIndex={1}
      onLeftMetricChanged={onLeft}
      onRightMetricChanged={() => {}}
    />,
  );
  const column = getByRole("radiogroup").element();
  // Waits until the column has moved to its first row, index 1. That scroll must not report a
  // choice.
  await expect.poll(() => column.scrollTop).toBeGreaterThan(0);
  column.dispatchEvent(new WheelEvent("wheel", { bubbles: true }));
  // The browser limits this to the end of the column, so the last metric, index 2, is chosen.
  column.scrollTop = 1000;
  // Exactly one call also proves that the first placement was not reported.
  await vi.waitFor(() => expect(onLeft.mock.calls).toEqual([[availableMetrics[2]]]));
});

test("the row in the middle is the chosen one, and shows live values until another is chosen", async () => {
  const picker = createRef<KinetraMetricPicker>();
  const [onLeft, onRight] = [vi.fn(), vi.fn()];
  const { getByRole } = await render(
    <KinetraMetricPicker
      ref={picker}
      availableMetrics={availableMetrics}
      numberOfMetrics={2}
      primaryMetricIndex={1}
      secondaryMetricIndex={0}
      onLeftMetricChanged={onLeft}
      onRightMetricChanged={onRight}
    />,
  );
  // Reads the checked row of each column, left before right.
  const chosen = () =>
    getByRole("radio", { checked: true })
      .elements()
      .map((row) => row.getAttribute("aria-label"));
  expect(chosen()).toEqual(["Heart rate 12 u", "Speed 12 u"]);

  picker.current?.setValues({ primaryValues: { value: "151", unit: "bpm", label: "Heart rate" } });
  await expect.poll(chosen).toEqual(["Heart rate 151 bpm", "Speed 12 u"]);

  await getByRole("radio", { name: "Cadence" }).nth(1).click();
  // A choice in one column clears the live values of both, so the left row goes back from 151 to
  // its own 12.
  await expect.poll(chosen).toEqual(["Heart rate 12 u", "Cadence 12 u"]);
  expect(onRight).toHaveBeenLastCalledWith(availableMetrics[2]);
  expect(onLeft).not.toHaveBeenCalled();

  const column = getByRole("radiogroup").nth(1).element();
  column.scrollTop = column.scrollHeight;
  // With three rows the column can scroll by two row heights at most, which puts the last row in
  // the middle.
  expect(column.scrollTop).toBe(2 * ROW_HEIGHT);
});
