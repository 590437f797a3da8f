import { deleteDatabase, openDatabase, type SqlDatabase } from "#phone/database";
import { splashScreen } from "#phone/splash";
import { Log, taggedLog } from "../Native/Log";
import { getSchemaVersion, migrateDbIfNeeded, updateCurrentSchemaVersion } from "./migration";

const FILE = "sport.db";
const { log } = taggedLog("StoreManager");
const WEEK_MS = 7 * 24 * 60 * 60 * 1000;
const WEEKS_BETWEEN_MAINTENANCE = 3;

const CORRUPT = 11;
const NOT_A_DATABASE = 26;

function isDamaged(error: unknown) {
  const { resultCode = 0 } = (error ?? {}) as { resultCode?: number };
  const primaryCode = resultCode & 0xff;
  return primaryCode === CORRUPT || primaryCode === NOT_A_DATABASE;
}

/** Where the time of the last clean-up is stored. */
type MaintenanceTime = { read(): Promise<number | null>; write(time: number): Promise<void> };

/** Opens the database with all collections. If it cannot be used, an empty one takes its place. */
export class SportDatabase {
  private opening: Promise<SqlDatabase> | null = null;
  private current: SqlDatabase | null = null;

  constructor(private readonly maintenanceTime: MaintenanceTime) {}

  open(): Promise<SqlDatabase> {
    return this.opening ?? this.follow(this.openExisting());
  }

  /** Deletes all documents. The next sync brings them back. */
  startAnew(): Promise<SqlDatabase> {
    this.current = null;
    return this.follow(this.recreate());
  }

  /** False on a disk that takes no more: then the file still holds what was deleted. */
  async isInFile() {
    const db = await this.open();
    const [{ file }] = await db.query<{ file: string }>("PRAGMA database_list");
    return file !== "";
  }

  async maintain(db: SqlDatabase) {
    try {
      await db.query("VACUUM;");
    } catch (error) {
      log(`DB Maintainance failed with error: ${Log.inspect(error)}.`);
    }
    await this.trackMaintenance();
  }

  /** If it cannot be opened, the next call tries again. */
  private follow(opening: Promise<SqlDatabase>) {
    this.opening = opening;
    opening.catch(() => {
      if (this.opening === opening) this.opening = null;
    });
    return opening;
  }

  private async openExisting() {
    let db: SqlDatabase | null = null;
    try {
      db = await openDatabase(FILE);
      await migrateDbIfNeeded(db, getSchemaVersion());
      this.maintainIfDue(db).catch((error) =>
        log(`DB Maintainance failed with error: ${Log.inspect(error)}.`),
      );
      return this.guard(db);
    } catch (error) {
      if (!db && !isDamaged(error)) throw error;
      log(`DB Migration failed with error: ${Log.inspect(error)}. Reinitialising DB.`);
      return this.recreate();
    }
  }

  private async recreate() {
    await deleteDatabase(FILE);
    const db = await openDatabase(FILE);
    await updateCurrentSchemaVersion(db, getSchemaVersion());
    await this.trackMaintenance();
    return this.guard(db);
  }

  private async maintainIfDue(db: SqlDatabase) {
    await splashScreen.gone();
    const last = await this.maintenanceTime.read();
    if (last === null) return this.trackMaintenance();
    const weeks = Math.floor((Date.now() - last) / WEEK_MS);
    if (weeks >= WEEKS_BETWEEN_MAINTENANCE) await this.maintain(db);
  }

  private trackMaintenance() {
    return this.maintenanceTime.write(Date.now());
  }

  /**
   * Damage may show only when a certain part of the file is read. Then the file is replaced, or the error
   * would come back forever.
   */
  private guard(db: SqlDatabase): SqlDatabase {
    const watch = async <R>(work: Promise<R>) => {
      try {
        return await work;
      } catch (error) {
        if (isDamaged(error) && this.current === guarded) this.replaceDamaged(error);
        throw error;
      }
    };
    const guarded: SqlDatabase = {
      version: db.version,
      query: (sql, params) => watch(db.query(sql, params)),
      transaction: (steps) => watch(db.transaction(steps)),
      close: () => db.close(),
    };
    this.current = guarded;
    return guarded;
  }

  private replaceDamaged(error: unknown) {
    log(`DB is damaged: ${Log.inspect(error)}. Reinitialising DB.`);
    void this.startAnew();
  }
}
