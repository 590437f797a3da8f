/*
 * Runs the tab view with both of its bars in a browser and checks which pages are drawn, kept and
 * selected. Each test draws a set of tabs through `show`, then clicks or draws again with other
 * tabs through `draw`. Pages report to the shared mock `drawn`, so its calls tell a first drawing
 * from a page that was merely hidden and shown again.
 */
import { type ReactElement, useEffect } from "react";
import { Text, View } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraImageTabBar } from "./KinetraImageTabBar";
import { KinetraTabView, type KinetraTabViewProps } from "./KinetraTabView";
import { KinetraTextTabBar } from "./KinetraTextTabBar";
import type { TabDescriptor } from "./TabDescriptor";

/**
 * Shared by the tests and cleared only where a test does so itself. The first test counts from an
 * empty list.
 */
const drawn = vi.fn();

/**
 * The effect runs on mounting and when the name changes, so a page that is kept does not report
 * twice.
 */
function Page({ tabLabel }: { tabLabel: TabDescriptor }) {
  useEffect(() => drawn(tabLabel.name), [tabLabel.name]);
  return <Text>{tabLabel.name} page</Text>;
}

/**
 * The fixed size gives the view, which fills its parent, some room. The name as key lets the tab
 * view recognise a page after the list has changed.
 */
const draw = (bar: ReactElement, tabs: TabDescriptor[], props: Partial<KinetraTabViewProps> = {}) => (
  <View style={{ height: 600, width: 360 }}>
    <KinetraTabView {...props} renderTabBar={() => bar}>
      {tabs.map((tabLabel) => (
        <Page key={tabLabel.name} tabLabel={tabLabel} />
      ))}
    </KinetraTabView>
  </View>
);

const show = (...view: Parameters<typeof draw>) => render(draw(...view));

test("a page is drawn at its first visit and kept, and only the current one can be reached", async () => {
  const onPageChange = vi.fn();
  const onPress = vi.fn(() => true);
  const tabs = [{ name: "Summary" }, { name: "Splits" }, { name: "Graphs", onPress }];
  await show(<KinetraTextTabBar />, tabs, { onPageChange });
  await expect.element(page.getByText("Summary page")).toBeVisible();
  // Splits and Graphs are not drawn before they are visited.
  expect(drawn.mock.calls.flat()).toEqual(["Summary"]);

  await page.getByRole("tab", { name: "Graphs" }).click();
  await expect.element(page.getByText("Graphs page")).toBeInViewport();
  await expect.element(page.getByText("Summary page")).not.toBeVisible();
  await page.getByRole("tab", { name: "Summary" }).click();
  // The second press is on the page already shown, so it must not add a call to `onPageChange`.
  await page.getByRole("tab", { name: "Summary" }).click();
  await expect.element(page.getByRole("tab", { selected: true })).toHaveAccessibleName("Summary");
  expect(drawn.mock.calls.flat()).toEqual(["Summary", "Graphs"]);
  // Graphs is index 2 although its `onPress` returned true: the text bar ignores that result.
  expect(onPageChange.mock.calls.flat()).toEqual([2, 0]);
});

test("when the page on screen is no longer there, the last one is shown", async () => {
  const tabs = [{ name: "Summary" }, { name: "Splits" }, { name: "Graphs" }];
  const { rerender } = await show(<KinetraTextTabBar />, tabs, { initialPage: 2 });
  // Index 2 is gone, so the view falls back to min(2, 2 - 1) = 1, which is Splits.
  await rerender(draw(<KinetraTextTabBar />, tabs.slice(0, 2), { initialPage: 2 }));
  await expect.element(page.getByText("Splits page")).toBeInViewport();
  await expect.element(page.getByRole("tab", { selected: true })).toHaveAccessibleName("Splits");
});

test("a page that joins before the one on screen leaves that where it is", async () => {
  const tabs = [{ name: "Latest" }, { name: "Trends" }, { name: "Manage" }];
  const { rerender } = await show(<KinetraTextTabBar />, tabs, { initialPage: 2 });
  drawn.mockClear();
  const [latest, ...others] = tabs;
  // Manage moves from index 2 to 3, and the view has to follow its key, not its index.
  await rerender(draw(<KinetraTextTabBar />, [latest, { name: "Score" }, ...others], { initialPage: 2 }));
  await expect.element(page.getByRole("tab", { selected: true })).toHaveAccessibleName("Manage");
  await expect.element(page.getByText("Manage page")).toBeInViewport();
  await page.getByRole("tab", { name: "Latest" }).click();
  await expect.element(page.getByText("Latest page")).toBeInViewport();
  // Manage is missing from the list because it was kept, Score and Trends because they were never
  // visited.
  expect(drawn.mock.calls.flat()).toEqual(["Latest"]);
});

test("on the image bar a press that was handled keeps the page", async () => {
  const tabs = [
    { name: "Latest" },
    { name: "Score", onPress: async () => true },
    { name: "Me", onPress: async () => {} },
  ];
  // Score resolves to true and stays on Latest; Me resolves to undefined and lets the page change.
  await show(<KinetraImageTabBar />, tabs);
  const selected = page.getByRole("tab", { selected: true });
  await page.getByRole("tab", { name: "Score" }).click();
  await expect.element(selected).toHaveAccessibleName("Latest");
  await page.getByRole("tab", { name: "Me" }).click();
  await expect.element(selected).toHaveAccessibleName("Me");
});

test("the image bar shows all titles or none", async () => {
  const [latest, me] = [{ name: "Latest" }, { name: "Me" }];
  const wide = { name: "A title that is by far too wide for its share of the bar" };
  // These have their own component, so their names are not measured. They hide the titles only by
  // leaving each tab less room.
  const pictured = Array.from({ length: 9 }, (_, at) => ({ name: `Picture ${at}`, component: View }));
  const { rerender } = await show(<KinetraImageTabBar />, [latest, me]);
  // The expected result flips at each step, so a bar left over from the step before cannot pass.
  for (const [tabs, haveTitles] of [
    [[latest, wide], false],
    [[latest, me], true],
    [[latest, me, ...pictured], false],
  ] as const) {
    await rerender(draw(<KinetraImageTabBar />, [...tabs]));
    await expect.element(page.getByRole("tab", { name: "Latest" })).toBeVisible();
    // The exact match skips the text "Latest page".
    const title = page.getByText("Latest", { exact: true }).first();
    await expect.poll(() => title.query() !== null).toBe(haveTitles);
  }
});
