import { type AppImpl, StoreManagerKeys } from "@framework";
import { expect, test } from "vitest";
import { Theme } from "./Theme";

function newAppWithStore(items: Record<string, unknown> = {}) {
  const store = {
    getItem: async (key: string) => items[key] ?? null,
    setItem: async (key: string, value: unknown) => void Object.assign(items, { [key]: value }),
  };
  return { items, app: { getStoreManager: () => store } as unknown as AppImpl };
}

test("the profile colour is drawn at the first start and kept", async () => {
  const { app, items } = newAppWithStore();
  await Theme.initialise(app);
  const index = Theme.getProfileColor();
  expect(Theme.getDeviceColors()[index]).toBeDefined();
  expect(items[StoreManagerKeys.ProfileColor]).toEqual({ index });
  for (let start = 0; start < 5; start++) await Theme.initialise(app);
  expect(Theme.getProfileColor()).toBe(index);
});

test("a device keeps the colour that it got when it was paired", async () => {
  const { app, items } = newAppWithStore({ [StoreManagerKeys.DeviceColor]: { W1: 3 } });
  await Theme.storeDeviceColor(app, "W2", 4);
  expect(items[StoreManagerKeys.DeviceColor]).toEqual({ W1: 3, W2: 4 });
  await Theme.initialise(app);
  expect(["W1", "W2", "W3"].map(Theme.getDeviceColor)).toEqual([3, 4, 0]);

  await Theme.initialise(newAppWithStore({ [StoreManagerKeys.DeviceColor]: "broken" }).app);
  expect(Theme.getDeviceColor("W1")).toBe(0);
});

test.each([
  ["heat", 50, "#940a80"],
  ["heat", undefined, "#2900ff"],
  ["progress", 100, "#08b26b"],
  ["personal_best", 30, "#ffb619"],
  [undefined, 50, "#ffffff"],
])("a table bar of type %s at %s percent is %s", (type, percentage, color) => {
  expect(Theme.getTableMetricColor(type, percentage)).toBe(color);
});
