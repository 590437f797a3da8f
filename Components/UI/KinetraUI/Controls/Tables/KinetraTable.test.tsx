/*
 * Renders the table in a browser to check selection, row presses and the golf variant, and calls
 * getBarColor directly for the colours. The tests share one small table, which the golf test
 * copies with another type.
 */
import type { SplitCell } from "@framework";
import { expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { getBarColor } from "./getBarColor";
import { KinetraTable, type TableContent } from "./KinetraTable";

const cell = (formatted: string, percentage = 0): SplitCell => ({
  data: { type: "value", raw: 0, formatted },
  percentage,
});

/**
 * Index 0 is the badge column in headers, rows and averages alike, so "Pace" is column 1 and
 * "Climb" column 2.
 */
const table: TableContent = {
  type: "runs",
  headers: [
    { label: "#", color_type: "none" },
    { label: "Pace", color_type: "progress" },
    { label: "Climb", color_type: "none" },
  ],
  rows: [
    { endTime: 1, data: [cell("1"), cell("5:01", 90), cell("12")] },
    { endTime: 1, data: [cell("2"), cell("5:02", 80), cell("13")] },
  ],
  averages: [cell("avg"), cell("5:03"), cell("14")],
};

test("a column is selected by its title, and a row tells which it is", async () => {
  const [onColumnSelected, onRowPressed] = [vi.fn(), vi.fn()];
  const { getByRole, getByText } = await render(
    <KinetraTable tableMetric={table} {...{ onColumnSelected, onRowPressed }} />,
  );
  // Alignment tells whether a column is selected: its values move to the left, in the rows and in
  // the footer.
  const isLeft = (text: string) => getComputedStyle(getByText(text).element()).textAlign === "left";
  expect(["5:01", "12"].map(isLeft)).toEqual([false, false]);
  await getByRole("radio", { name: "Pace" }).click();
  expect(["5:01", "12", "5:03"].map(isLeft)).toEqual([true, false, true]);
  await getByText("13").click();
  // Both calls report 1, but columns count the badge as 0, while "13" stands in the second row,
  // counted from 0.
  expect(onColumnSelected.mock.calls).toEqual([[1]]);
  expect(onRowPressed.mock.calls).toEqual([[1]]);
});

test("a golf table shows the bars of its first column only", async () => {
  const { getByText, getByRole } = await render(
    <KinetraTable tableMetric={{ ...table, type: "avg-tee-distances" }} />,
  );
  // Column 1 is selected from the start with its values hidden, and its title is no radio button
  // because it cannot be pressed.
  expect(getByText("5:01").elements()).toEqual([]);
  expect(getByText("5:03").elements()).toEqual([]);
  await expect.element(getByText("12")).toBeVisible();
  expect(getByRole("radio").elements()).toEqual([]);
});

test("bars tell of the heart rate, the heat or the way through the activity", () => {
  // The percentages lie at opposite ends, so the colour shows whether the cell or the badge was
  // used: "progress" follows the badge's 100, "heat" the cell's own 0.
  const [slow, badge] = [cell("", 0), cell("", 100)];
  const best: SplitCell = { ...badge, color_type: "personal_best" };
  const heart: SplitCell = { ...slow, color: { color_type: "heartrate", percentage: 100 } };
  expect([
    getBarColor("progress", slow, badge),
    getBarColor("progress", slow, best),
    getBarColor("heat", slow, badge),
    getBarColor("heartrate", heart, badge),
    getBarColor("heartrate", slow, badge),
    getBarColor("none", slow, badge),
  ]).toEqual(["#08b26b", "#ffb619", "#2900ff", "#ff1400", "#ffffff", "#ffffff"]);
});
