/*
 * Keeps files in the browser's private file system, or in memory where that cannot be used. The
 * choice is made once, on loading, and each operation waits for it. Changes are refused after
 * another window has taken over, while reading stays possible.
 */
import { refuseWhenTaken } from "../database/events";
import { createMemoryDisk } from "./memoryDisk";
import type { Disk } from "./types";

/**
 * "/documents/a.txt" gives the folders ["documents"] and the name "a.txt". The empty part before
 * the first slash is dropped.
 */
const split = (path: string) => {
  const names = path.split("/").filter(Boolean);
  return { folders: names.slice(0, -1), name: names.at(-1) ?? "" };
};

/**
 * With `create`, missing folders are made on the way down. Otherwise the first missing one throws
 * NotFoundError.
 */
async function open(root: FileSystemDirectoryHandle, folders: string[], create = false) {
  let folder = root;
  for (const name of folders) folder = await folder.getDirectoryHandle(name, { create });
  return folder;
}

/** Returns undefined if the file or folder does not exist. */
async function ifThere<T>(work: () => Promise<T>) {
  try {
    return await work();
  } catch (error) {
    if ((error as Error).name === "NotFoundError") return undefined;
    throw error;
  }
}

const createDisk = (root: FileSystemDirectoryHandle): Disk => ({
  async list(path) {
    const folder = await ifThere(() => open(root, path.split("/").filter(Boolean)));
    if (!folder) return [];
    const names: string[] = [];
    // Folders inside are left out, as the memory disk does too.
    for await (const [name, entry] of folder.entries()) if (entry.kind === "file") names.push(name);
    return names;
  },
  read: (path) =>
    ifThere(async () => {
      const { folders, name } = split(path);
      const file = await (await open(root, folders)).getFileHandle(name);
      return new Uint8Array(await (await file.getFile()).arrayBuffer());
    }),
  async write(path, bytes) {
    refuseWhenTaken();
    const { folders, name } = split(path);
    const file = await (await open(root, folders, true)).getFileHandle(name, { create: true });
    // The new content replaces the old one only when the writer is closed, so closing must be
    // awaited.
    const writer = await file.createWritable();
    await writer.write(bytes as Uint8Array<ArrayBuffer>);
    await writer.close();
  },
  async remove(path) {
    refuseWhenTaken();
    const { folders, name } = split(path);
    // Removing a file that does not exist counts as success.
    await ifThere(async () => (await open(root, folders)).removeEntry(name));
  },
});

/** Uses the browser's file system. If pages cannot write there, files are kept in memory. */
async function findDisk() {
  try {
    if (!("createWritable" in FileSystemFileHandle.prototype)) return createMemoryDisk();
    return createDisk(await navigator.storage.getDirectory());
  } catch {
    return createMemoryDisk();
  }
}

/**
 * Both failures and missing support end in a memory disk, so this promise does not reject.
 */
const found = findDisk();

export const browserDisk: Disk = {
  list: async (folder) => (await found).list(folder),
  read: async (path) => (await found).read(path),
  write: async (path, bytes) => (await found).write(path, bytes),
  remove: async (path) => (await found).remove(path),
};
