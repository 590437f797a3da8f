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
  await open("Manage");
  await open("Trends");
  expect(onHomeTabChange.mock.calls.flat()).toEqual(["Latest", "Manage", "Trends"]);
});
