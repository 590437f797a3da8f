/*
 * Checks the storage on top of a vault in the browser, above all when changes fail. A wrapper
 * around a real vault refuses changes on demand, and the vault is then read directly to see what
 * was truly stored. All tests share one vault, which is emptied before each.
 */
import { beforeEach, expect, test } from "vitest";
import { openVault, type Vault } from "../vault";
import { createStorage } from "./storage";

const NAME = "items-test";
const open = () => openVault(NAME);

/**
 * Asks anew before each change, so a test can switch the refusal on and off after opening. Reading
 * passes through untouched.
 */
async function openRefusing(isRefused: () => boolean): Promise<Vault> {
  const vault = await open();
  const ask = async () => {
    if (isRefused()) throw new Error("refused");
  };
  return {
    ...vault,
    set: (name, text) => ask().then(() => vault.set(name, text)),
    remove: (names) => ask().then(() => vault.remove(names)),
    replaceAll: (texts) => ask().then(() => vault.replaceAll(texts)),
  };
}

beforeEach(async () => {
  const vault = await open();
  await vault.remove([...(await vault.readAll()).keys()]);
});

test("items outlive the one who wrote them", async () => {
  const first = createStorage(open);
  // The first value has 800,000 characters and may take longer to store than the last one, which
  // must win all the same.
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

test("what the disk refuses is there all the same, and stored as soon as it takes changes again", async () => {
  let isFull = false;
  const storage = createStorage(() => openRefusing(() => isFull));
  await storage.setItem("a", "1");
  await storage.setItem("b", "1");
  isFull = true;
  // Neither call may reject, although the vault refuses both.
  await Promise.all([storage.setItem("a", "2"), storage.removeItem("b")]);
  expect([await storage.getItem("a"), await storage.getItem("b")]).toEqual(["2", null]);
  isFull = false;
  // This one write must also bring along the two refused changes: "a" becomes "2" and "b"
  // disappears.
  await storage.setItem("c", "3");
  expect(await (await open()).readAll()).toEqual(
    new Map([
      ["a", "2"],
      ["c", "3"],
    ]),
  );
});

test("a change that meets a closed database is stored at once", async () => {
  // The first opening yields a vault that refuses each change, the second a working one. The item
  // can only be stored if the storage opens again by itself.
  const vaults = [await openRefusing(() => true), await open()];
  await createStorage(async () => vaults.shift()!).setItem("a", "1");
  expect(await (await open()).readAll()).toEqual(new Map([["a", "1"]]));
});

test("an item damaged where it lies is lost alone", async () => {
  const vault = await open();
  await vault.set("a", "kept");
  await vault.set("b", "damaged");
  // Goes around the vault to reach its entries. Without a version number this opens the database
  // as it is, so the vault must have created it before.
  const opening = indexedDB.open(NAME);
  const database = await new Promise<IDBDatabase>((resolve) => {
    opening.onsuccess = () => resolve(opening.result);
  });
  const transaction = database.transaction("values", "readwrite");
  // Replaces the entry of "b" with one that the vault did not write and cannot read back.
  transaction.objectStore("values").put({ iv: new Uint8Array(12), data: new ArrayBuffer(40) }, "b");
  // The entry is certain to be stored only once the transaction completes, not when the put is
  // requested.
  await new Promise((resolve) => {
    transaction.oncomplete = resolve;
  });
  database.close();
  expect(await vault.readAll()).toEqual(new Map([["a", "kept"]]));
});
