/*
 * Keeps files in a map from full path to bytes, without real folders.
 */
import type { Disk } from "./types";

export function createMemoryDisk(): Disk {
  const stored = new Map<string, Uint8Array>();
  return {
    async list(folder) {
      const inside = [...stored.keys()].filter((path) => path.startsWith(`${folder}/`));
      // For "/a", the path "/a/b.txt" gives "b.txt", while "/a/c/d.txt" is left out.
      return inside.map((path) => path.slice(folder.length + 1)).filter((name) => !name.includes("/"));
    },
    read: async (path) => stored.get(path),
    async write(path, bytes) {
      // A copy, so the caller may reuse its array.
      stored.set(path, bytes.slice());
    },
    async remove(path) {
      stored.delete(path);
    },
  };
}
