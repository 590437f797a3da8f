/*
 * Drives the databases through their public interface, down to SQLite itself. Before a test
 * starts, the database is deleted and opened again with one empty table, so nothing from an
 * earlier test is left in it.
 */
import { beforeEach, expect, test } from "vitest";
import { deleteDatabase, openDatabase, type SqlDatabase } from "#phone/database";

let database: SqlDatabase;

beforeEach(async () => {
  await deleteDatabase("test");
  database = await openDatabase("test");
  await database.transaction([{ sql: "create table t(key text primary key, value) without rowid" }]);
});

const insert = (...rows: (string | number | null | Uint8Array)[][]) => ({
  sql: "insert into t values(?, ?)",
  rows,
});

test("a transaction that fails changes nothing and names SQLite's number and the statement", async () => {
  await database.transaction([insert(["a", 1])]);
  // The delete and the first row succeed before the second row repeats the key b. 1555 is SQLite's
  // code for a primary key that is not unique.
  const twice = insert(["b", 1], ["b", 2]);
  await expect(database.transaction([{ sql: "delete from t" }, twice])).rejects.toMatchObject({
    name: "SqlError",
    resultCode: 1555,
    sql: twice.sql,
  });
  expect(await database.query("select * from t")).toEqual([{ key: "a", value: 1 }]);
  // Would fail if the broken transaction were still open or had left its first row behind.
  await database.transaction([insert(["b", 1])]);
});

test("values come back as they were, whatever their size and signs", async () => {
  // The 3,000,000 é take 6,000,000 bytes in UTF-8, far more than the first block of 65,536 bytes
  // for texts.
  const rows = [
    ["Łódź 漢字 \u{1F600} \"'", "\0x"],
    ["big", "é".repeat(3_000_000)],
    ["bytes", new Uint8Array([1, 0, 255])],
    ["empty", ""],
    ["none", null],
    ["number", 2 ** 40 + 0.5],
  ];
  await database.transaction([insert(...rows)]);
  const stored = await database.query("select * from t");
  // Compared by key, since a table without rowid returns its rows in key order, not as inserted.
  expect(new Map(stored.map(({ key, value }) => [key, value]))).toEqual(new Map(rows as [string, unknown][]));
});

test("a text arrives whole behind bytes that make SQLite's memory grow", async () => {
  // The bytes are bound before the text is copied, so a view of the memory taken before them would
  // be out of date.
  const params = [new Uint8Array(50_000_000), "text"];
  await database.transaction([{ sql: "insert into t values(length(?), ?)", params }]);
  expect(await database.query("select value from t")).toEqual([{ value: "text" }]);
});

test("a closed database keeps what it held, a deleted one does not", async () => {
  await database.transaction([insert(["a", 1])]);
  await database.query("pragma user_version = 3");
  await database.close();
  await expect(database.query("select 1")).rejects.toThrow("not open");
  database = await openDatabase("test");
  expect(await database.query("pragma user_version")).toEqual([{ user_version: 3 }]);
  expect(await database.query("select value from t")).toEqual([{ value: 1 }]);
  await deleteDatabase("test");
  database = await openDatabase("test");
  await expect(database.query("select * from t")).rejects.toThrow("no such table");
});
