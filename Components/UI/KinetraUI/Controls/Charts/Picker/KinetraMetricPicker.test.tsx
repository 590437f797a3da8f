import { createRef } from "react";
import { expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { KinetraMetricPicker } from "./KinetraMetricPicker";
import { ROW_HEIGHT } from "./rowPlaces";

const availableMetrics = ["Speed", "Heart rate", "Cadence"].map((label) => ({
  label,
  value: "12",
  unit: "u",
}));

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
  const chosen = () =>
    getByRole("radio", { checked: true })
      .elements()
      .map((row) => row.getAttribute("aria-label"));
  expect(chosen()).toEqual(["Heart rate 12 u", "Speed 12 u"]);

  picker.current?.setValues({ primaryValues: { value: "151", unit: "bpm", label: "Heart rate" } });
  await expect.poll(chosen).toEqual(["Heart rate 151 bpm", "Speed 12 u"]);

  await getByRole("radio", { name: "Cadence" }).nth(1).click();
  await expect.poll(chosen).toEqual(["Heart rate 12 u", "Cadence 12 u"]);
  expect(onRight).toHaveBeenLastCalledWith(availableMetrics[2]);
  expect(onLeft).not.toHaveBeenCalled();

  const column = getByRole("radiogroup").nth(1).element();
  column.scrollTop = column.scrollHeight;
  expect(column.scrollTop).toBe(2 * ROW_HEIGHT);
});
