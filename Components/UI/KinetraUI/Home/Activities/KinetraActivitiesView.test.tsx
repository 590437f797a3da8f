/*
 * Runs the tab in a real browser with 5,000 activities, to check what only layout, scrolling and
 * focus can show. showTab fills the store, draws the presenter in a box 700 high and waits for the
 * newest row, so each test begins with a list on screen.
 */
import { CYCLE, newActivity, newTestTab, RUN } from "@features/Activities/newTestTab";
import { Presented } from "@ui/Binding/Presented";
import { View } from "react-native";
import { beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { deleteDatabase } from "#phone/database";
import { KinetraActivitiesView } from "./KinetraActivitiesView";

const HOUR = 60 * 60 * 1000;
const COUNT = 5000;

beforeEach(() => deleteDatabase("sport.db"));

async function showTab() {
  const { presenter, store } = newTestTab();
  await store(
    Array.from({ length: COUNT }, (_, at) => {
      // Each activity starts 7 hours before the previous one, so Number 0 is on top and Number
      // 4999 at the very end.
      const start = new Date(Date.now() - at * 7 * HOUR).toISOString();
      // Every tenth one is a ride: Number 0, 10, 20 and so on.
      return newActivity(at % 10 ? RUN : CYCLE, start, { labels: { name: `Number ${at}` } });
    }),
  );
  await render(
    <View style={{ height: 700 }}>
      <Presented presenter={presenter} presentedComponent={KinetraActivitiesView} />
    </View>,
  );
  await expect.element(page.getByText("Number 0", { exact: true })).toBeVisible();
}

const rows = () => document.querySelectorAll("[role=button]").length;

test("of 5,000 activities only those near the screen are drawn", async () => {
  await showTab();
  // The list is found by its size alone: as high as the box, with content higher than 5,000 times
  // 80, or 400,000.
  const list = [...document.querySelectorAll("div")].find(
    ({ scrollHeight, clientHeight }) => scrollHeight > COUNT * 80 && clientHeight === 700,
  )!;
  list.scrollTop = list.scrollHeight;
  await expect.element(page.getByText(`Number ${COUNT - 1}`, { exact: true })).toBeVisible();
  await vi.waitFor(() => expect(rows()).toBeLessThan(200));
});

test("the panel slides open, a sport is chosen, and a touch on the list only closes the panel", async () => {
  await showTab();
  await page.getByRole("button", { name: "Filter" }).click();
  await page.getByRole("checkbox", { name: "Cycle" }).click();
  await expect.element(page.getByText("Number 1", { exact: true })).not.toBeInTheDocument();
  // Number 10 is a ride, so it is still listed. `force` skips the check that nothing lies over it.
  await page.getByText("Number 10", { exact: true }).click({ force: true });
  await expect.element(page.getByRole("checkbox", { name: "Cycle" })).not.toBeInTheDocument();
  // The choice outlives the panel, and the button still counts one sport.
  await expect.element(page.getByRole("button", { name: "Filter" })).toHaveTextContent("1");
});

test("while the panel is open, the Tab key does not reach the list below", async () => {
  await showTab();
  const filter = page.getByRole("button", { name: "Filter" });
  await filter.click();
  await expect.element(page.getByRole("checkbox", { name: "Cycle" })).toBeVisible();
  // Focus begins on the button, so the next Tab stop tells whether the list can be reached.
  (filter.element() as HTMLElement).focus();
  await userEvent.tab();
  expect(filter.element().parentElement!.contains(document.activeElement)).toBe(false);
});
