import { vi } from "vitest";

/** The files of one browser share what it keeps. Workers of the file before may still hold theirs for a moment. */
async function removeFiles() {
  const root = await navigator.storage.getDirectory();
  for await (const name of root.keys()) await root.removeEntry(name, { recursive: true });
}

async function removeDatabases() {
  for (const { name } of await indexedDB.databases())
    await new Promise((resolve, reject) => {
      const removal = indexedDB.deleteDatabase(name!);
      removal.onsuccess = resolve;
      removal.onerror = reject;
    });
}

localStorage.clear();
await Promise.all([removeDatabases(), vi.waitFor(removeFiles)]);
