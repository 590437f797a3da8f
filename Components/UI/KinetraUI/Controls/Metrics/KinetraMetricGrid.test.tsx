/*
 * The tests render the grid in a browser, where real layout yields its width. They check how many
 * cells of which width fill it, and which metrics react to a press.
 */
import { View } from "react-native";
import { expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { KinetraMetricGrid } from "./KinetraMetricGrid";

const metrics = ["Steps", "Sleep", "Weight"].map((label) => ({
  label,
  value: "1",
  clickable: label !== "Weight",
}));

// Width, number of metrics, expected cells. 360 has room for two columns of 180, so three metrics
// need one filler. At 500 a lone metric gets two fillers and an empty row of three.
test.each([
  [360, 3, [180, 180, 180, 180]],
  [500, 3, [500 / 3, 500 / 3, 500 / 3]],
  [500, 1, [500 / 3, 500 / 3, 500 / 3, 500 / 3, 500 / 3, 500 / 3]],
  [100, 1, [100]],
])("fills %i points with %i metrics", async (width, count, cells) => {
  const { getByTestId } = await render(
    <View style={{ width }}>
      <View testID="frame">
        <KinetraMetricGrid metrics={metrics.slice(0, count)} />
      </View>
    </View>,
  );
  const grid = getByTestId("frame").element().firstElementChild!;
  // The cells appear after the grid has been measured, so their number has to be awaited.
  await expect.poll(() => grid.children.length).toBe(cells.length);
  const widths = [...grid.children].map((cell) => cell.getBoundingClientRect().width);
  for (const [index, cell] of cells.entries()) expect(widths[index]).toBeCloseTo(cell, 1);
});

test("only clickable metrics can be pressed", async () => {
  const onMetricClicked = vi.fn();
  const { getByRole } = await render(
    <KinetraMetricGrid metrics={metrics} onMetricClicked={onMetricClicked} />,
  );
  await getByRole("button", { name: "Sleep" }).click();
  // Sleep is at index 1. Weight is not clickable, which leaves two buttons.
  expect(onMetricClicked.mock.calls).toEqual([[1]]);
  expect(getByRole("button").elements()).toHaveLength(2);
});
