import { isTaken } from "../database/events";
import { createMemoryVault, type Vault } from "../vault";
import type { Storage } from "./types";

type Items = Map<string, string>;

/**
 * Reads all items once. A change is visible immediately, and stored when its call completes. What a full disk
 * refuses is stored with the first change that it takes again.
 */
export function createStorage(open: () => Promise<Vault>): Storage {
  let vault: Promise<Vault> | undefined;
  let items: Promise<Items> | undefined;
  let writes: Promise<void> = Promise.resolve();
  let isBehind = false;

  const openOnce = () => {
    vault ??= open();
    return vault;
  };

  async function read() {
    vault = openOnce().catch(createMemoryVault);
    return (await vault).readAll();
  }

  function load() {
    items ??= read().catch((error) => {
      vault = undefined;
      items = undefined;
      throw error;
    });
    return items;
  }

  /** After a failure the browser may have closed the vault, and even emptied it. So everything is stored anew. */
  async function write(all: Items, keep: (vault: Vault) => Promise<void>) {
    try {
      const opened = await openOnce();
      await (isBehind ? opened.replaceAll(all) : keep(opened));
      isBehind = false;
    } catch (error) {
      vault = undefined;
      if (isTaken()) {
        items = undefined;
        throw error;
      }
      if (isBehind) return;
      isBehind = true;
      await write(all, keep);
    }
  }

  /** Writes must stay in order, although encrypting a long text takes longer than a short one. */
  async function change(apply: (items: Items) => void, keep: (vault: Vault) => Promise<void>) {
    const all = await load();
    apply(all);
    const kept = writes.then(() => write(all, keep));
    writes = kept.catch(() => {});
    return kept;
  }

  const remove = (keys: string[]) =>
    change(
      (all) => keys.forEach((key) => void all.delete(key)),
      (kept) => kept.remove(keys),
    );

  return {
    getItem: async (key) => (await load()).get(key) ?? null,
    getAllKeys: async () => [...(await load()).keys()],
    setItem: (key, value) =>
      change(
        (all) => all.set(key, value),
        (kept) => kept.set(key, value),
      ),
    removeItem: (key) => remove([key]),
    multiRemove: remove,
  };
}
