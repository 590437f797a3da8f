/*
 * Brings a database to the wanted schema version by running the steps `migration_N` in rising
 * order, then writes the new number into it. A database at version 0 gets the number alone.
 */
import type { SqlDatabase } from "#phone/database";
import { taggedLog } from "../Native/Log";
import { quoted } from "./Collections/patterns";
import { getStoreSchemas } from "./schemas";

const { log } = taggedLog("StoreSchemaManager");

export const getSchemaVersion = () => 2;

type Migration = (parts: { db: SqlDatabase }) => Promise<void>;

/** Each step updates a database from the version before. */
const MIGRATIONS: Record<string, Migration> = {
  /** Tables are created again when first used, and the next sync fills them. */
  async migration_2({ db }) {
    const tables = getStoreSchemas().map(({ name }) => quoted(name));
    await db.transaction(tables.map((table) => ({ sql: `drop table if exists ${table}` })));
  },
};

export async function updateCurrentSchemaVersion(db: SqlDatabase, version: number) {
  log(`Setting current Schema Version = ${version}`);
  await db.transaction([{ sql: `PRAGMA user_version = ${version}` }]);
}

/** Completes with true if there was anything to do. */
export async function migrateDbIfNeeded(db: SqlDatabase, version: number): Promise<boolean> {
  const current = db.version;
  if (current === version) return false;
  // Steps only lead upwards, so a newer database is refused.
  if (current > version) throw new Error("Current Schema Version > Expected Schema Version");
  if (current > 0) await migrate(db, current, version);
  // Written after the last step: if one throws, the old number stays and the next start repeats
  // the work. A step must therefore bear a second run, as `drop table if exists` does.
  await updateCurrentSchemaVersion(db, version);
  return current > 0;
}

async function migrate(db: SqlDatabase, current: number, version: number) {
  for (let next = current + 1; next <= version; next++) {
    log(`Migrating DB to Schema Version: ${next}`);
    const step = MIGRATIONS[`migration_${next}`];
    if (!step) throw new Error(`Missing Schema Migration ${next}`);
    await step({ db });
  }
}
