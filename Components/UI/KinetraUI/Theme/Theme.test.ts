/*
 * Checks that `Theme` keeps profile and device colours across starts, and that it picks the right
 * colour for a table bar. The tests share one app and one store, so the phone is emptied before
 * each of them. `Theme` keeps its colours in memory as well, which is why the tests call
 * `Theme.initialise` again to simulate a start.
 */
import { StoreManagerKeys } from "@framework";
import { emptyTestPhone } from "@framework/Store/emptyTestPhone";
import { newTestApp } from "@tests/newTestApp";
import { beforeEach, expect, test } from "vitest";
import { storage } from "#phone/storage";
import { Theme } from "./Theme";

const { ProfileColor, DeviceColor } = StoreManagerKeys;
const app = newTestApp();
const store = app.getStoreManager();

beforeEach(emptyTestPhone);

test("the profile colour is drawn at the first start and kept", async () => {
  await Theme.initialise(app);
  const index = Theme.getProfileColor();
  expect(Theme.getDeviceColors()[index]).toBeDefined();
  expect(await store.getItem(ProfileColor)).toEqual({ index });
  // Later starts must find the stored index instead of drawing a new one.
  for (let start = 0; start < 5; start++) await Theme.initialise(app);
  expect(Theme.getProfileColor()).toBe(index);
});

test("a device keeps the colour that it got when it was paired", async () => {
  await store.setItem(DeviceColor, { W1: 3 });
  await Theme.storeDeviceColor(app, "W2", 4);
  expect(await store.getItem(DeviceColor)).toEqual({ W1: 3, W2: 4 });
  await Theme.initialise(app);
  // W3 was never stored, so it gets the fallback 0.
  expect(["W1", "W2", "W3"].map(Theme.getDeviceColor)).toEqual([3, 4, 0]);

  // Goes around the store manager to leave a string where an object is expected.
  await storage.setItem(DeviceColor, JSON.stringify("broken"));
  await Theme.initialise(app);
  expect(Theme.getDeviceColor("W1")).toBe(0);
});

// Heat at 50 percent lies halfway from #2900ff to #ff1400: red 41 to 255 gives 148, green 0 to 20
// gives 10, and blue 255 to 0 gives 127.5, rounded to 128, hence #940a80.
test.each([
  ["heat", 50, "#940a80"],
  ["heat", undefined, "#2900ff"],
  ["progress", 100, "#08b26b"],
  ["personal_best", 30, "#ffb619"],
  [undefined, 50, "#ffffff"],
])("a table bar of type %s at %s percent is %s", (type, percentage, color) => {
  expect(Theme.getTableMetricColor(type, percentage)).toBe(color);
});
