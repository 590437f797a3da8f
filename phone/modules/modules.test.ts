import { DeviceEventEmitter, NativeAppEventEmitter, NativeModules } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { files } from "#phone/files";
import { phone } from "../controls";

const start = structuredClone(phone.state);
afterEach(() => phone.set(structuredClone(start)));

test.each([
  ["nl-NL", { code: "NL", name: "Nederland" }, ",", ".", false],
  ["en-US", { code: "US", name: "United States" }, ".", ",", true],
  ["sv", { code: "SE", name: "Sverige" }, ",", "\u00a0", false],
  ["en-US@posix", { code: "US", name: "United States" }, ".", ",", true],
  ["", { code: "US", name: "United States" }, ".", ",", true],
])("the phone speaks %j", (language, country, decimal, grouping, imperial) => {
  phone.set({ language });
  const locale = NativeModules.KinetraLocaleModule;
  expect(locale.CURRENT_ISO_COUNTRY).toEqual(country);
  expect([locale.DECIMAL_SEPARATOR, locale.GROUPING_SEPARATOR]).toEqual([decimal, grouping]);
  expect(locale.DOES_LOCALE_USES_IMPERIAL_UNITS).toBe(imperial);
});

test("countries stand in the order of the phone's language", () => {
  phone.set({ language: "sv" });
  const names: string[] = NativeModules.KinetraLocaleModule.SORTED_ISO_COUNTRIES.map(
    (one: { name: string }) => one.name,
  );
  expect(names).toHaveLength(249);
  expect(names.indexOf("Österrike")).toBeGreaterThan(names.indexOf("Zimbabwe"));
});

test("the log file holds the newest lines, after a header", async () => {
  const { LoggerModule } = NativeModules;
  for (let i = 0; i < 9_000; i++) LoggerModule.p(`line ${i}, ${"x".repeat(40)}`, "Test");
  const log = await files.readText(await LoggerModule.getLogPath("App Info: Kinetra"));
  expect(log.length).toBeLessThanOrEqual(256 * 1024);
  expect(log).toMatch(/^\S+Z P Test: line \d+/);
  expect(log).toMatch(/line 8999, x+\nApp Info: Kinetra\n$/);

  LoggerModule.p("line 9000", "Test");
  await LoggerModule.clear();
  expect(await files.readText(await LoggerModule.getLogPath())).toBe("");
});

test("a log file that is written twice at a time ends with the newest line", async () => {
  const { LoggerModule } = NativeModules;
  const { writeText } = files;
  vi.spyOn(files, "writeText").mockImplementationOnce(async (path, text) => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    await writeText(path, text);
  });
  const [path] = await Promise.all([LoggerModule.getLogPath("first"), LoggerModule.getLogPath("second")]);
  expect(await files.readText(path)).toMatch(/first\nsecond\n$/);
});

test.each([
  ["android", DeviceEventEmitter],
  ["ios", NativeAppEventEmitter],
] as const)("on %s the earlier app answers by events, after the call", async (platform, emitter) => {
  phone.set({ platform, earlierApp: { ...phone.earlierApps.golf, failing: ["complete"] } });
  const next = (name: string) => new Promise((resolve) => emitter.addListener(name, resolve));
  NativeModules.KinetraMigrationModule.startMigration();
  expect(await next("MigrationDataReceived")).toMatchObject({
    migrationData: { deviceData: { deviceType: "fairlo" } },
  });
  NativeModules.KinetraMigrationModule.completeMigration();
  expect(await next("MigrationCompletionFailed")).toEqual({ error: expect.any(String) });
});

test("an operation fails when it is told to", async () => {
  phone.set({ failing: ["KinetraSecureStorage.getStringForKey"] });
  await NativeModules.KinetraSecureStorage.setStringForKey("token", "secret");
  await expect(NativeModules.KinetraSecureStorage.getStringForKey("token")).rejects.toThrow("failed");
  phone.set({ failing: [] });
  expect(await NativeModules.KinetraSecureStorage.getStringForKey("token")).toBe("secret");
});
