import type { SAHPoolUtil, Sqlite3Static } from "@sqlite.org/sqlite-wasm";
import { ResultCode, SqlError } from "../types";
import type { DatabaseFiles } from "./connections";

const NAME = "kinetra";
/** For the database, its journal, and the temporary files of a vacuum. */
const FILES = 6;
const RETRY_MS = 50;
const RETRIES = 60;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Names of the error for a file that is in use. Safari has its own. */
const HELD = ["NoModificationAllowedError", "InvalidStateError"];

export const isHeldElsewhere = (error: unknown) => HELD.includes((error as Error).name);
const isDiskFull = (error: unknown) => (error as Error).name === "QuotaExceededError";

/** Breaks the lock of an older window. Its worker then closes the files. */
export function takeOwnership(onLost: () => void) {
  return new Promise<void>((resolve, reject) => {
    let owner = false;
    const hold = () => {
      owner = true;
      resolve();
      return new Promise<never>(() => {});
    };
    navigator.locks
      .request(`databases-${NAME}`, { steal: true }, hold)
      .catch((error) => (owner ? onLost() : reject(error)));
  });
}

const OPTIONS = {
  name: NAME,
  verbosity: 0, // callers get all errors
  preserveOnInitFailure: true, // otherwise a failed start would delete the stored databases
  forceReinitIfPreviouslyFailed: true,
};

/**
 * On a full disk the pool cannot create even its first file, so the stored databases are deleted. The app
 * fetches the data again; left there, they could not be deleted at a sign-out.
 */
async function makeRoom() {
  const root = await navigator.storage.getDirectory();
  await root.removeEntry(`.${NAME}`, { recursive: true });
}

/** Tries again for a while: an older window, or a page that is being reloaded, may not have closed the files yet. */
export async function installPool(sqlite3: Sqlite3Static, isLost: () => boolean): Promise<SAHPoolUtil> {
  let isFull = false;
  for (let tries = 1; ; tries++) {
    try {
      if (isFull) await makeRoom();
      const pool = await sqlite3.installOpfsSAHPoolVfs(OPTIONS);
      await pool.reserveMinimumCapacity(FILES); // there are fewer if the browser was closed during its first start
      return pool;
    } catch (error) {
      const canMakeRoom: boolean = isDiskFull(error) && !isFull;
      if (isLost() || !(isHeldElsewhere(error) || canMakeRoom) || tries > RETRIES) throw error;
      isFull ||= canMakeRoom;
      await pause(RETRY_MS);
    }
  }
}

const JOURNAL = "-journal";

export const storedDatabases = (pool: SAHPoolUtil) =>
  pool
    .getFileNames()
    .filter((path) => !path.endsWith(JOURNAL))
    .map((path) => path.slice(1));

export function createPoolFiles(pool: SAHPoolUtil): DatabaseFiles {
  /** Their last change was broken off. If its journal was damaged, table and index may no longer agree. */
  const suspects = new Set<string>();

  function hasJournal(name: string) {
    const path = `/${name}${JOURNAL}`;
    return pool.getFileNames().includes(path) && pool.exportFile(path).length > 0;
  }

  return {
    open(name) {
      if (hasJournal(name)) suspects.add(name);
      const database = new pool.OpfsSAHPoolDb(`/${name}`);
      if (!suspects.has(name)) return database;
      try {
        const outcome = database.selectValue("pragma integrity_check(1)");
        if (outcome !== "ok") throw new SqlError(`The database is damaged: ${outcome}`, ResultCode.corrupt);
      } catch (error) {
        database.close();
        throw error;
      }
      suspects.delete(name);
      return database;
    },
    close: (database) => database.close(),
    remove(name) {
      suspects.delete(name);
      for (const suffix of ["", JOURNAL]) pool.unlink(`/${name}${suffix}`);
    },
  };
}
