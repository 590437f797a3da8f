import { beforeEach, expect, test } from "vitest";
import { openVault, type Vault } from "../vault";
import { createStorage } from "./storage";

const NAME = "items-test";
const open = () => openVault(NAME);

beforeEach(async () => {
  const vault = await open();
  await vault.remove([...(await vault.readAll()).keys()]);
});

test("items outlive the one who wrote them", async () => {
  const first = createStorage(open);
  await Promise.all([
    first.setItem("a", "long".repeat(200_000)),
    first.setItem("b", "2"),
    first.setItem("a", "3"),
  ]);
  await first.setItem("c", "4");
  await first.multiRemove(["b", "c", "unknown"]);
  const second = createStorage(open);
  expect(await second.getAllKeys()).toEqual(["a"]);
  expect([await second.getItem("a"), await second.getItem("b")]).toEqual(["3", null]);
});

test("a write that fails says so and is not read back, and the one after it is", async () => {
  const storage = createStorage(async () => {
    const vault = await open();
    const set: Vault["set"] = async (name, text) => {
      if (text === "lost") throw new Error("full");
      await new Promise((resolve) => setTimeout(resolve, 20));
      await vault.set(name, text);
    };
    return { ...vault, set };
  });
  await storage.setItem("a", "kept");
  const lost = storage.setItem("a", "lost");
  const written = storage.setItem("b", "written");
  await expect(lost).rejects.toThrow("full");
  expect(await storage.getItem("a")).toBe("kept");
  await written;
  expect(await storage.getItem("b")).toBe("written");
});

test("an item damaged where it lies is lost alone", async () => {
  const vault = await open();
  await vault.set("a", "kept");
  await vault.set("b", "damaged");
  const opening = indexedDB.open(NAME);
  const database = await new Promise<IDBDatabase>((resolve) => {
    opening.onsuccess = () => resolve(opening.result);
  });
  const transaction = database.transaction("values", "readwrite");
  transaction.objectStore("values").put({ iv: new Uint8Array(12), data: new ArrayBuffer(40) }, "b");
  await new Promise((resolve) => {
    transaction.oncomplete = resolve;
  });
  database.close();
  expect(await vault.readAll()).toEqual(new Map([["a", "kept"]]));
});
