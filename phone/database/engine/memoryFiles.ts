import type { Database, Sqlite3Static } from "@sqlite.org/sqlite-wasm";
import type { DatabaseFiles } from "./connections";

/** Databases in memory. They keep their content when they are closed, until the process ends. */
export function createMemoryFiles(sqlite3: Sqlite3Static): DatabaseFiles {
  const databases = new Map<string, Database>();
  return {
    open(name) {
      const database = databases.get(name) ?? new sqlite3.oo1.DB(":memory:");
      databases.set(name, database);
      return database;
    },
    close() {},
    remove(name) {
      databases.get(name)?.close();
      databases.delete(name);
    },
  };
}
