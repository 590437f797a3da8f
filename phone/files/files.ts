/*
 * Builds the file functions on top of a disk, which deals only in bytes and plain paths. Text is
 * converted to and from UTF-8 here.
 */
import type { Disk, Files } from "./types";

const plain = (path: string) => path.replace(/^file:\/\//, "").replace(/\/+$/, "");

export function createFiles(disk: Disk, readAsset: Files["readAsset"]): Files {
  async function readBytes(path: string) {
    const bytes = await disk.read(plain(path));
    if (!bytes) throw new Error(`There is no file ${path}.`);
    return bytes;
  }

  return {
    documents: "/documents",
    caches: "/caches",
    list: (folder) => disk.list(plain(folder)),
    // An empty file exists too: only undefined means that there is none.
    exists: async (path) => (await disk.read(plain(path))) !== undefined,
    remove: (path) => disk.remove(plain(path)),
    readBytes,
    writeBytes: (path, bytes) => disk.write(plain(path), bytes),
    readText: async (path) => new TextDecoder().decode(await readBytes(path)),
    writeText: (path, text) => disk.write(plain(path), new TextEncoder().encode(text)),
    readAsset,
  };
}
