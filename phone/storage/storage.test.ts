/*
 * Checks the storage on top of a database that is deleted before each test, including what happens
 * when the database itself refuses a write.
 */
import { beforeEach, expect, test } from "vitest";
import { deleteDatabase, openDatabase } from "#phone/database";
import { createStorage } from "./storage";

const open = () => openDatabase("items");
beforeEach(() => deleteDatabase("items"));

test("items outlive the one who wrote them", async () => {
  const first = createStorage(open);
  // Nothing waits between the two writes to "a", yet the later one must win.
  await Promise.all([first.setItem("a", "1"), first.setItem("b", "2"), first.setItem("a", "3")]);
  await first.setItem("c", "4");
  await first.multiRemove(["b", "c", "unknown"]);
  // A second storage has seen none of the writes, so what it returns comes from the database.
  const second = createStorage(open);
  expect(await second.getAllKeys()).toEqual(["a"]);
  expect([await second.getItem("a"), await second.getItem("b")]).toEqual(["3", null]);
});

test("a write that fails says so and is not read back", async () => {
  const storage = createStorage(open);
  await storage.setItem("a", "kept");
  // From here on each insert into the table is aborted, while reading still works.
  await (await open()).transaction([
    { sql: "create trigger full before insert on items begin select raise(abort, 'full'); end" },
  ]);
  await expect(storage.setItem("a", "lost")).rejects.toThrow("full");
  expect(await storage.getItem("a")).toBe("kept");
});
