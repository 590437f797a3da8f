/*
 * Checks how stored overrides, defaults and changes of feature switches work together, and which
 * upgrade notices get through. The tests share one app and store, so the phone is emptied before
 * each; every test makes its own manager. The switch tests use a small feature list instead of a
 * real build's.
 */
import { newTestApp } from "@tests/newTestApp";
import { beforeEach, expect, test } from "vitest";
import { storage } from "#phone/storage";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { newConfigurationManager } from "./ConfigurationManager";
import type { ConfiguredFeature, FeatureName } from "./defaultConfigurations";
import { newKillSwitchManager } from "./KillSwitchManager";

const KEY = StoreManagerKeys.UserConfiguredFeatures;
const app = newTestApp();
const store = app.getStoreManager();

/**
 * A known name, but listed below with a null default, so it has no value to give.
 */
const GONE = "Use Native Rating if available";
/**
 * The cast gets a name past the type check that no list contains.
 */
const UNKNOWN = "Unknown" as FeatureName;
const features: ConfiguredFeature[] = [
  { id: "Social", default: false },
  { id: "Vantaro Fake Data", default: true },
  { id: "Workouts Fake Data", default: "a", values: ["a", "b"] },
  { id: GONE, default: null },
];

function startConfiguration() {
  const configuration = newConfigurationManager({ app, defaultConfiguration: { features } });
  configuration.start();
  const shown: unknown[] = [];
  // Observes while the stored overrides are still being read, so the first entry is the default.
  configuration.queryConfiguration("Social").observe({ changed: (state) => void shown.push(state) });
  return { configuration, shown };
}

beforeEach(emptyTestPhone);

test("a switch shows its default until the stored override has been read, which later changes keep", async () => {
  await store.setItem(KEY, [{ feature: "Social", value: true }]);
  const { configuration, shown } = startConfiguration();
  // This change waits for the reading to end, which guarantees that the stored override has been
  // published by the next line.
  await configuration.setConfigurationAsync("Vantaro Fake Data", false);
  // Later entries are left out, because each change publishes every override again.
  expect(shown.slice(0, 2)).toEqual([
    { value: false, edited: false },
    { value: true, edited: true },
  ]);
  await configuration.setConfigurationAsync("Social", false);
  // "Social" was first in the stored list; changing it removed the entry and appended a new one.
  expect(await store.getItem(KEY)).toEqual([
    { feature: "Vantaro Fake Data", value: false },
    { feature: "Social", value: false },
  ]);
  // The value equals the default again, yet it counts as edited because an override exists.
  expect(shown.at(-1)).toEqual({ value: false, edited: true });
  expect(configuration.getConfiguration("Vantaro Fake Data")).toBe(false);
});

test("a list of overrides that cannot be read leaves the switches usable", async () => {
  // Goes around the store manager to leave text that is not valid JSON.
  await storage.setItem(KEY, "{");
  const { configuration, shown } = startConfiguration();
  await configuration.setConfigurationAsync("Social", true);
  expect(shown.at(-1)).toEqual({ value: true, edited: true });
});

test("wrong values and unknown features are refused and change nothing", async () => {
  const { configuration } = startConfiguration();
  await expect(configuration.setConfigurationAsync("Social", "On")).rejects.toThrow("bad config value type");
  for (const id of [GONE, UNKNOWN] as const)
    expect(() => configuration.queryConfiguration(id)).toThrow(`Configured Feature does not exist: ${id}`);
  expect(() => configuration.getOptions(UNKNOWN)).toThrow("Configured Feature does not exist: Unknown");
  expect(configuration.getOptions("Workouts Fake Data")).toEqual(["a", "b"]);
  // The refusal came before anything was written, so the key is still absent.
  expect(await store.getItem(KEY)).toBeNull();
});

test("only complete upgrade notices are shown, the last one stays", () => {
  const manager = newKillSwitchManager({ app });
  const shown: unknown[] = [];
  manager.query().observe({ changed: ({ upgradeType }) => void shown.push(upgradeType) });
  manager.upgradeEventReceived("info:app_upgrade", "UPDATE_SOON");
  manager.upgradeEventReceived("info:app_upgrade", "");
  // Every plain object has a "constructor", so a lookup in one would wrongly find something here.
  manager.upgradeEventReceived("constructor", "UPDATE_NOW");
  manager.upgradeEventReceived("info:device_upgrade", "UPDATE_NOW");
  // The leading undefined is the idle state, delivered on observing. The two incomplete notices
  // add nothing.
  expect(shown).toEqual([undefined, { name: "app", required: "soon" }, { name: "device", required: "now" }]);
});
