/*
 * Drives the home presenter through a test view, with stubs put on the app's UI for the calls it
 * makes there. The cases cover a tab that joins late, a tutorial that takes the tap, and two quick
 * changes of page. Tabs are looked up by name or id at the time of use, because the score's tab
 * shifts the ones behind it.
 */
import { newTestTab } from "@features/Activities/newTestTab";
import { StoreManagerKeys } from "@framework";
import { expect, test, vi } from "vitest";
import { newTestView } from "../Binding/newTestView";
import { KinetraHomePresenter } from "./KinetraHomePresenter";

test("the score's tab joins without a change of page", async () => {
  const { app } = newTestTab();
  const onHomeTabChange = vi.fn();
  Object.assign(app.getUi(), { onHomeTabChange });
  const props = newTestView(new KinetraHomePresenter({ app }));
  const open = (name: string) => props().onPageChange(props().tabs.findIndex((tab) => tab.name === name));

  await open("Manage");
  await app.getStoreManager().setItem(StoreManagerKeys.VantaroEnabled, true);
  await vi.waitFor(() => expect(props().tabs).toHaveLength(5));
  // Manage has moved from index 3 to 4 and is still the current page, so this change reports
  // nothing.
  await open("Manage");
  await open("Trends");
  expect(onHomeTabChange.mock.calls.flat()).toEqual(["Latest", "Manage", "Trends"]);
});

const newHome = () => {
  const { app } = newTestTab();
  const startScreen =
    vi.fn<(name: string, params: { startPage: number; onExit(page: number): void }) => void>();
  Object.assign(app.getUi(), { onHomeTabChange() {}, startScreen });
  const props = newTestView(new KinetraHomePresenter({ app }));
  const tab = (id: string) => props().tabs.findIndex((one) => one.id === id);
  return { app, props, tab, startScreen };
};

test("the score's tutorial comes before its page, and goes on where it was left", async () => {
  const { app, props, tab, startScreen } = newHome();
  await app.getStoreManager().setItem(StoreManagerKeys.VantaroEnabled, true);
  await vi.waitFor(() => expect(tab("vantaro")).toBe(2));
  const press = () => props().tabs[tab("vantaro")].onPress?.();
  expect(press()).toBe(true);
  // Leaving at page 3 stores that page, and the next press hands it back as startPage. Only -1
  // ends the tutorial and lets the press through.
  startScreen.mock.calls[0][1].onExit(3);
  expect(press()).toBe(true);
  expect(startScreen.mock.calls[1][1].startPage).toBe(3);
  startScreen.mock.calls[1][1].onExit(-1);
  expect(press()).toBe(false);
  expect(await app.getStoreManager().getItem(StoreManagerKeys.FitScoreTutorialPage)).toBe(-1);
});

test("of two taps while a page is leaving, the last counts", async () => {
  const { props, tab } = newHome();
  let leave = () => {};
  const shown = vi.fn();
  for (const { id, page } of props().tabs)
    page.presenter.onTabPageVisibility = (visible) => {
      if (visible) shown(id);
      else return new Promise<void>((resolve) => (leave = resolve));
    };
  // Both calls run up to the same wait before leave is called. On waking, the first finds a newer
  // change and gives false, so its page is not told to show.
  const changes = ["me", "insights"].map((id) => props().onPageChange(tab(id)));
  leave();
  expect(await Promise.all(changes)).toEqual([false, true]);
  expect(shown.mock.calls.flat()).toEqual(["insights"]);
});
