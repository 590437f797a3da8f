import type { SAHPoolUtil, Sqlite3Static } from "@sqlite.org/sqlite-wasm";
import type { DatabaseFiles } from "./core";

const NAME = "kinetra";
/** The database, its journal, and room for the temporary files of a vacuum. */
const FILES = 6;
const RETRY_MS = 50;
const RETRIES = 60;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Safari has a name of its own for it. */
const HELD = ["NoModificationAllowedError", "InvalidStateError"];

export const isHeldElsewhere = (error: unknown) => HELD.includes((error as Error).name);
const isDiskFull = (error: unknown) => (error as Error).name === "QuotaExceededError";

/** The newest window owns the databases: it breaks the older one's lock, whose worker then lets go of the files. */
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
  preserveOnInitFailure: true, // else a failed start deletes the stored databases
  forceReinitIfPreviouslyFailed: true,
};

/**
 * On a full disk the pool cannot even create the file that it first tries. What it holds makes room: the app fetches
 * it again, while a database out of reach would outlive a sign-out.
 */
async function makeRoom() {
  const root = await navigator.storage.getDirectory();
  await root.removeEntry(`.${NAME}`, { recursive: true });
}

/** The older owner, or a page that is just being reloaded, may hold the files a moment longer. */
export async function installPool(sqlite3: Sqlite3Static, isLost: () => boolean): Promise<SAHPoolUtil> {
  let isFull = false;
  for (let tries = 1; ; tries++) {
    try {
      if (isFull) await makeRoom();
      const pool = await sqlite3.installOpfsSAHPoolVfs(OPTIONS);
      await pool.reserveMinimumCapacity(FILES); // a browser killed during its first start has left fewer
      return pool;
    } catch (error) {
      const canMakeRoom: boolean = isDiskFull(error) && !isFull;
      if (isLost() || !(isHeldElsewhere(error) || canMakeRoom) || tries > RETRIES) throw error;
      isFull ||= canMakeRoom;
      await pause(RETRY_MS);
    }
  }
}

export function createPoolFiles(pool: SAHPoolUtil): DatabaseFiles {
  return {
    open: (name) => new pool.OpfsSAHPoolDb(`/${name}`),
    close: (database) => database.close(),
    remove(name) {
      for (const suffix of ["", "-journal"]) pool.unlink(`/${name}${suffix}`);
    },
  };
}
