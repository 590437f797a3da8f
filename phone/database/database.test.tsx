import { afterEach, expect, test, vi } from "vitest";
import { createClient } from "./client";
import type { DatabaseEvent } from "./events";
import { linkWorker } from "./workerLink";

const workerAddress = new URL("./worker.ts", import.meta.url);
const workers: Worker[] = [];

function openWindow(address: URL | string = workerAddress) {
  const worker = new Worker(address, { type: "module" });
  const events: DatabaseEvent[] = [];
  workers.push(worker);
  return {
    ...createClient(linkWorker(worker, (event) => events.push(event))),
    events,
    stop: () => worker.terminate(),
  };
}

afterEach(() => {
  for (const worker of workers.splice(0)) worker.terminate();
});

const CREATE = { sql: "create table if not exists t(value)" };
const insert = (value: string) => ({ sql: "insert into t values(?)", params: [value] });

test("what was written is there after the window has gone", async () => {
  const first = openWindow();
  await first.deleteDatabase("kept");
  await (await first.openDatabase("kept")).transaction([CREATE, insert("a")]);
  first.stop();
  const second = openWindow();
  expect(await (await second.openDatabase("kept")).query("select value from t")).toEqual([{ value: "a" }]);
  expect(second.events.at(-1)).toEqual({ event: "ready", persistent: true });
});

test("the newest window takes the databases over, and the older one is told", async () => {
  const older = openWindow();
  await older.deleteDatabase("shared");
  const before = await older.openDatabase("shared");
  await before.transaction([CREATE, insert("older")]);

  const newer = openWindow();
  const after = await newer.openDatabase("shared");
  await after.transaction([insert("newer")]);
  expect(await after.query("select value from t")).toEqual([{ value: "older" }, { value: "newer" }]);
  expect(older.events.at(-1)).toEqual({ event: "taken" });
  await expect(before.transaction([insert("lost")])).rejects.toMatchObject({
    name: "SqlError",
    resultCode: 5,
  });
});

test("a damaged database is refused at once, and can be deleted", async () => {
  const first = openWindow();
  await first.deleteDatabase("damaged");
  const database = await first.openDatabase("damaged");
  await database.transaction([CREATE, insert("a")]);
  await database.query("pragma writable_schema = on");
  await database.transaction([{ sql: "update sqlite_schema set sql = 'nonsense'" }]);
  first.stop();

  const second = openWindow();
  await expect(second.openDatabase("damaged")).rejects.toMatchObject({ name: "SqlError", resultCode: 11 });
  await second.deleteDatabase("damaged");
  await (await second.openDatabase("damaged")).transaction([CREATE]);
});

test("where the browser keeps no files, the databases live in memory", async () => {
  const withoutFiles = "navigator.storage.getDirectory = () => Promise.reject(new Error('private window'));";
  const refuse = URL.createObjectURL(new Blob([withoutFiles], { type: "text/javascript" }));
  const start = `import "${refuse}"; import "${workerAddress}";`;
  const window = openWindow(URL.createObjectURL(new Blob([start], { type: "text/javascript" })));
  const database = await window.openDatabase("fleeting");
  await database.transaction([CREATE, insert("a")]);
  expect(await database.query("select value from t")).toEqual([{ value: "a" }]);
  expect(window.events.at(-1)).toEqual({ event: "ready", persistent: false });
});

test("a worker that cannot start fails every request", async () => {
  const window = openWindow(URL.createObjectURL(new Blob(["nonsense("], { type: "text/javascript" })));
  await expect(window.openDatabase("a")).rejects.toThrow();
  await expect(window.openDatabase("a")).rejects.toThrow();
  await vi.waitFor(() => expect(window.events[0].event).toBe("failed"));
});
