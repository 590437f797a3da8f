import type { Vault } from "../vault";
import type { Storage } from "./types";

type Items = Map<string, string>;

/** Reads all items once. A change is visible immediately, and stored when its call completes. */
export function createStorage(open: () => Promise<Vault>): Storage {
  let vault: Promise<Vault> | undefined;
  let items: Promise<Items> | undefined;
  let writes: Promise<unknown> = Promise.resolve();

  const openOnce = () => {
    vault ??= open();
    return vault;
  };

  function load() {
    items ??= writes
      .then(openOnce)
      .then((opened) => opened.readAll())
      .catch((error) => {
        vault = undefined;
        items = undefined;
        throw error;
      });
    return items;
  }

  /** Writes must stay in order, although encrypting a long text takes longer than a short one. */
  async function change(apply: (items: Items) => void, keep: (vault: Vault) => Promise<void>) {
    apply(await load());
    const kept = writes.then(async () => keep(await openOnce()));
    writes = kept.catch(() => {
      items = undefined;
    });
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
