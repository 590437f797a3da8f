/*
 * Keeps items in memory, so they last only as long as the process.
 */
import type { Storage } from "./types";

const items = new Map<string, string>();

export const storage: Storage = {
  async getItem(key) {
    // Only an unknown key gives null; an empty text is returned as it is.
    return items.get(key) ?? null;
  },
  async setItem(key, value) {
    items.set(key, value);
  },
  async removeItem(key) {
    items.delete(key);
  },
  async multiRemove(keys) {
    for (const key of keys) items.delete(key);
  },
  async getAllKeys() {
    return [...items.keys()];
  },
};
