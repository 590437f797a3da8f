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

test("a write that fails says so and is not read back", async () => {
  const isFull = { current: false };
  const storage = createStorage(async () => {
    const vault = await open();
    const set: Vault["set"] = (...args) =>
      isFull.current ? Promise.reject(new Error("full")) : vault.set(...args);
    return { ...vault, set };
  });
  await storage.setItem("a", "kept");
  isFull.current = true;
  await expect(storage.setItem("a", "lost")).rejects.toThrow("full");
  expect(await storage.getItem("a")).toBe("kept");
});
