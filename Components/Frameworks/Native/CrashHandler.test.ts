/*
 * Runs the crash handler against a real crash: Vite builds two small scripts with a source map,
 * and the error that the built code throws is kept for the tests. That happens once, as `folder`
 * and `crash` are shared; consent, failures and the stored map are set afresh before each test. A
 * test then hands an error to the global handler and looks at what the mocked reporter received.
 */
import { mkdtemp, readFile, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { phone } from "@phone/controls";
import { symbolMap } from "@phone/files/symbolMap";
import { NativeModules } from "react-native";
import { build } from "vite";
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { globalErrors } from "#phone/errors";
import { files } from "#phone/files";
import { initCrashHandler } from "./CrashHandler";

const SOURCES = {
  "main.ts": `
    export async function start() {
      const { openWatch } = await import("./watch");
      openWatch({ name: "first" });
    }`,
  "watch.ts": `
    type Watch = { name: string };
    function readBattery(watch: Watch): number {
      console.debug("reading", watch.name);
      throw new RangeError(watch.name + " is empty");
    }
    export function openWatch(watch: Watch) {
      console.debug("opening", watch.name);
      return readBattery(watch) + 1;
    }`,
};

const previous = vi.fn();
const reports = vi.fn();
let folder: string;
let crash: Error;

/** An error of shipped code, out of the second of its scripts. */
async function crashInBuild() {
  for (const [name, text] of Object.entries(SOURCES)) await writeFile(join(folder, name), text);
  await writeFile(join(folder, "package.json"), `{ "type": "module" }`);
  await build({
    root: folder,
    configFile: false,
    logLevel: "silent",
    plugins: [symbolMap],
    build: {
      sourcemap: "hidden",
      modulePreload: false,
      rolldownOptions: {
        input: join(folder, "main.ts"),
        preserveEntrySignatures: "strict",
        output: { entryFileNames: "main.js" },
      },
    },
  });
  const { start } = await import(/* @vite-ignore */ join(folder, "dist/main.js"));
  return start().catch((error: Error) => error);
}

async function report(error: unknown) {
  globalErrors.report(error);
  // The handler calls `previous` only after its report has ended, so the list read next is
  // complete; an empty one means that nothing was sent.
  await vi.waitFor(() => expect(previous).toHaveBeenCalledExactlyOnceWith(error, true));
  return reports.mock.calls;
}

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), "crash-"));
  crash = await crashInBuild();
  // Must come before `initCrashHandler`, which remembers the handler that it finds.
  globalErrors.setGlobalHandler(previous);
  initCrashHandler();
  NativeModules.NativeFabricModule.recordCustomException = reports;
});

afterAll(() => rm(folder, { recursive: true }));

beforeEach(async () => {
  previous.mockClear();
  reports.mockClear();
  phone.set({ failing: [] });
  await NativeModules.NativeFabricModule.setAnalyticsAndCrashlyticsEnabled(true);
  await files.writeText("/assets/source.map", await readFile(join(folder, "dist/source.map"), "utf8"));
});

test("a crash in shipped code is reported with its place in the source", async () => {
  const [[name, reason, frames]] = await report(crash);
  expect([name, reason]).toEqual(["RangeError", "first is empty"]);
  expect(frames.slice(0, 2)).toEqual([
    { fileName: "watch.ts@5,16", lineNumber: 5, columnNumber: 16, functionName: "RangeError" },
    { fileName: "main.ts@4,6", lineNumber: 4, columnNumber: 6, functionName: "openWatch" },
  ]);
});

test("a crash in code without symbols keeps the frames of its stack", async () => {
  // Sixteen frames of a script that the map does not know: none is translated, so the limit of ten
  // does not cut the list.
  const error = Object.assign(new Error("late"), {
    stack: `Error: late\n${"    at work (http://phone/other.js:3:7)\n".repeat(15)}    at http://phone/other.js:1:2`,
  });
  const [[name, , frames]] = await report(error);
  expect([name, frames.length]).toEqual(["work", 16]);
  expect(frames[15]).toEqual({
    fileName: "http://phone/other.js",
    lineNumber: 1,
    columnNumber: 2,
    functionName: "<unknown function name>",
  });
});

// The last two cases both end without symbols: "{" makes `JSON.parse` throw, which counts like a
// missing map.
test.each([
  [
    "the user allows no reports",
    () => NativeModules.NativeFabricModule.setAnalyticsAndCrashlyticsEnabled(false),
  ],
  ["the reporter fails", () => phone.set({ failing: ["NativeFabricModule.isCrashlyticsEnabled"] })],
  ["there is no symbol map", () => files.remove("/assets/source.map")],
  ["the symbol map is damaged", () => files.writeText("/assets/source.map", "{")],
])("an error goes on unreported when %s", async (_, prepare) => {
  await prepare();
  expect(await report(crash)).toEqual([]);
});

test("what is no error goes on as well", async () => {
  expect(await report(null)).toEqual([]);
  // `report` expects exactly one call, so the first must be forgotten.
  previous.mockClear();
  expect(await report({ code: "webfailure.failed", message: "Request failed" })).toEqual([]);
});
