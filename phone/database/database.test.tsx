/*
 * Tests the databases with real workers and the browser's real files. Each call of `openWindow`
 * starts a worker with its own client and list of events, and so plays one browser window. Files
 * outlive the workers, which is why tests delete a database before they use it and open a second
 * window to see what was really stored. Faults of the browser are staged by a script that replaces
 * browser functions before the worker's own code is loaded.
 */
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
    // Ends the worker without any request to close, so the databases are left as they are at that
    // moment.
    stop: () => worker.terminate(),
  };
}

afterEach(() => {
  // `splice` empties the list while it hands over the workers, so a later test does not stop them
  // again.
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
  // There is no CREATE here: the insert works because the newer window finds the table that the
  // older one stored.
  await after.transaction([insert("newer")]);
  expect(await after.query("select value from t")).toEqual([{ value: "older" }, { value: "newer" }]);
  expect(older.events.at(-1)).toEqual({ event: "taken" });
  // 5 is SQLite's code for busy. The older window's connection must refuse the change instead of
  // writing beside the new owner.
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
  // The failed open has left no connection behind. Deleting does not need one: it removes the
  // files by name.
  await second.deleteDatabase("damaged");
  await (await second.openDatabase("damaged")).transaction([CREATE]);
});

/**
 * Gives a script an address of its own, which a worker can start from and a module can import.
 */
const scriptAddress = (script: string) =>
  URL.createObjectURL(new Blob([script], { type: "text/javascript" }));

/** Opens a window whose database worker runs `script` first. */
const openWindowAfter = (script: string) =>
  openWindow(scriptAddress(`import "${scriptAddress(script)}"; import "${workerAddress}";`));

test("on a disk without room for one more file, what is stored makes room and does not return", async () => {
  const first = openWindow();
  await first.deleteDatabase("kept");
  await (await first.openDatabase("kept")).transaction([CREATE, insert("a")]);
  first.stop();

  // Requests for a file fail as on a full disk while the folder `.kinetra` exists. The first one
  // after the folder has been deleted puts the real function back, so the start can succeed only
  // by giving up the stored databases.
  const full = openWindowAfter(`
    const { getFileHandle } = FileSystemDirectoryHandle.prototype;
    FileSystemDirectoryHandle.prototype.getFileHandle = async function (...given) {
      const root = await navigator.storage.getDirectory();
      for await (const name of root.keys())
        if (name === ".kinetra") throw new DOMException("full", "QuotaExceededError");
      FileSystemDirectoryHandle.prototype.getFileHandle = getFileHandle;
      return getFileHandle.apply(this, given);
    };`);
  await (await full.openDatabase("shared")).transaction([CREATE, insert("b")]);
  expect(full.events.at(-1)).toEqual({ event: "ready", persistent: true });
  full.stop();

  const next = openWindow();
  // Opening works, because it creates a new, empty database. That the old content is gone shows in
  // the missing table.
  await expect((await next.openDatabase("kept")).query("select * from t")).rejects.toThrow("no such table");
  expect(await (await next.openDatabase("shared")).query("select value from t")).toEqual([{ value: "b" }]);
});

/** Opens a window whose files do what is asked through `tell`: "close" them, write "nothing", write "all". */
function openWindowWithFiles() {
  // The script keeps the file handles that the worker creates, so that it can close them behind
  // the worker's back. While the order is "nothing", a write reports 0 bytes written. "all" also
  // moves the clock 60 seconds ahead, past the 10 seconds that must lie between two attempts to
  // return from memory to the file.
  const window = openWindowAfter(`
    const { createSyncAccessHandle } = FileSystemFileHandle.prototype;
    const { write } = FileSystemSyncAccessHandle.prototype;
    const { now } = Date;
    const handles = [];
    let order;
    FileSystemFileHandle.prototype.createSyncAccessHandle = async function () {
      const handle = await createSyncAccessHandle.call(this);
      handles.push(handle);
      return handle;
    };
    FileSystemSyncAccessHandle.prototype.write = function (...given) {
      return order === "nothing" ? 0 : write.apply(this, given);
    };
    new BroadcastChannel("files").onmessage = ({ data }) => {
      order = data;
      if (order === "close") for (const handle of handles.splice(0)) handle.close();
      if (order === "all") Date.now = () => now() + 60_000;
      new BroadcastChannel("done").postMessage(order);
    };`);
  const [files, done] = [new BroadcastChannel("files"), new BroadcastChannel("done")];
  const tell = (order: "close" | "nothing" | "all") =>
    new Promise((resolve) => {
      // The handler is set before the order goes out, and the answer comes after the order was
      // carried out. A request sent after `tell` completes therefore meets the changed files.
      done.onmessage = resolve;
      files.postMessage(order);
    });
  return { ...window, tell };
}

test("files that the browser has closed are opened again, and no change is lost or made twice", async () => {
  const window = openWindowWithFiles();
  await window.deleteDatabase("kept");
  const database = await window.openDatabase("kept");
  await database.transaction([CREATE, insert("a")]);
  await window.tell("close");
  // The second change is sent before the first is answered, so recovery from the closed files has
  // to run both once and in their order.
  await Promise.all([database.transaction([insert("b")]), database.transaction([insert("c")])]);
  window.stop();
  const next = await openWindow().openDatabase("kept");
  expect(await next.query("select value from t")).toEqual([{ value: "a" }, { value: "b" }, { value: "c" }]);
});

test("what the disk refuses is there until it takes it", async () => {
  const window = openWindowWithFiles();
  await window.deleteDatabase("kept");
  const database = await window.openDatabase("kept");
  await database.transaction([CREATE, insert("a")]);
  await window.tell("nothing");
  // The file refuses this change, so the content moves to memory and the change is made there. The
  // next insert goes to memory directly.
  await database.transaction([{ sql: "create table u(value)" }, insert("b")]);
  await database.transaction([insert("c")]);
  // The subquery has one row, so n is the number of rows in t: a, b and c. It also fails if the
  // table u is missing.
  expect(await database.query("select count(*) as n from t, (select count(*) from u)")).toEqual([{ n: 3 }]);
  // Another database can be opened, changed and deleted in the meantime.
  await (await window.openDatabase("shared")).transaction([CREATE]);
  await window.deleteDatabase("shared");
  await window.tell("all");
  // Is made in memory like the two before. Then enough time seems to have passed, and the whole
  // copy is written to the file, which the next window reads.
  await database.transaction([insert("d")]);
  window.stop();
  const next = await openWindow().openDatabase("kept");
  expect(await next.query("select group_concat(value) as all_ from t")).toEqual([{ all_: "a,b,c,d" }]);
  expect(await next.query("pragma integrity_check")).toEqual([{ integrity_check: "ok" }]);
});

/** Leaves it as after a change that was broken off. */
async function damageJournal(name: string) {
  // The pool gives its files names that say nothing, but writes the path at the start of their
  // content, so the journal is found by that. The seven bytes go behind this header: a journal
  // that is not empty makes the next open check the whole database.
  const root = await navigator.storage.getDirectory();
  const pool = await (await root.getDirectoryHandle(".kinetra")).getDirectoryHandle(".opaque");
  for await (const [, handle] of pool as unknown as AsyncIterable<[string, FileSystemFileHandle]>) {
    const content = await (await handle.getFile()).text();
    if (!content.startsWith(`/${name}-journal`)) continue;
    // Without `keepExistingData` the file would start empty and lose the path by which the pool
    // knows it.
    const file = await handle.createWritable({ keepExistingData: true });
    await file.write({ type: "write", position: 4096, data: "damaged" });
    await file.close();
  }
}

test("a database whose last change was broken off is refused if its table and index disagree", async () => {
  const first = openWindow();
  for (const name of ["kept", "shared", "damaged"]) await first.deleteDatabase(name); // the pool has few files
  const database = await first.openDatabase("damaged");
  const create = (name: string) => ({ sql: `create table ${name}(key text primary key)` });
  await database.transaction([create("t"), create("empty"), { sql: "insert into t values('a')" }]);
  await database.query("pragma writable_schema = on");
  // Lets t use the root page of the empty table, while the index of its primary key still holds
  // 'a'. The schema stays readable, so reading it does not reveal the damage; the integrity check
  // does.
  const root = "(select rootpage from sqlite_schema where name = 'empty')";
  await database.transaction([{ sql: `update sqlite_schema set rootpage = ${root} where name = 't'` }]);
  first.stop();

  // Has to wait until the first window has stopped, since a file cannot be opened for writing here
  // while a worker holds its handle.
  await damageJournal("damaged");
  const second = openWindow();
  await expect(second.openDatabase("damaged")).rejects.toMatchObject({ resultCode: 11 });
  await second.deleteDatabase("damaged");
  await (await second.openDatabase("damaged")).transaction([create("t")]);
});

test("where the browser keeps no files, the databases live in memory", async () => {
  const window = openWindowAfter(
    "navigator.storage.getDirectory = () => Promise.reject(new Error('private window'));",
  );
  const database = await window.openDatabase("fleeting");
  await database.transaction([CREATE, insert("a")]);
  expect(await database.query("select value from t")).toEqual([{ value: "a" }]);
  expect(window.events.at(-1)).toEqual({ event: "ready", persistent: false });
});

test("a worker that cannot start fails every request", async () => {
  const window = openWindow(scriptAddress("nonsense("));
  await expect(window.openDatabase("a")).rejects.toThrow();
  // The first request may fail while the worker is starting; this one is sent when that failure is
  // already known, and must not wait forever.
  await expect(window.openDatabase("a")).rejects.toThrow();
  await vi.waitFor(() => expect(window.events[0].event).toBe("failed"));
});
