import type { Database, Sqlite3Static } from "@sqlite.org/sqlite-wasm";
import { isRefused, ResultCode, SqlError } from "../types";

/** Where databases are stored: in the browser's file system, or in memory. */
export interface DatabaseFiles {
  open(name: string): Database;
  close(database: Database): void;
  remove(name: string): void;
}

/** Only for new files. An existing one ignores these settings, but the commands would still write to it. */
const FORM = [
  "pragma page_size = 32768", // fewer, larger writes
  "pragma auto_vacuum = incremental", // its page map finds a column behind a text of 6 MB without reading it
];

const PRAGMAS = [
  "pragma temp_store = file", // a vacuum in memory would make the heap grow for good
  "pragma locking_mode = exclusive",
  "pragma journal_mode = truncate",
  "pragma synchronous = full",
  "pragma secure_delete = on", // data that are deleted at a sign-out must not remain readable in the file
];

const RETURN_AFTER_MS = 10_000;

type Connection = {
  /** Null after its file was closed; it is opened again when needed. */
  file: Database | null;
  /** Takes the place of a file that refuses to be written, such as on a full disk. */
  memory?: Database;
  triedToReturn: number;
};

/** The open databases by name. */
export function createConnections({ capi, oo1 }: Sqlite3Static, files: DatabaseFiles) {
  const connections = new Map<string, Connection>();

  /** On a full disk the file has to do without. */
  function giveForm(database: Database) {
    try {
      for (const pragma of FORM) database.exec(pragma);
    } catch (error) {
      if (!isRefused(error)) throw error;
    }
  }

  function openFile(name: string) {
    const database = files.open(name);
    try {
      const isEmpty = database.selectValue("pragma page_count") === 0;
      if (isEmpty) giveForm(database);
      for (const pragma of PRAGMAS) database.exec(pragma);
      database.selectValue("select count(*) from sqlite_schema");
    } catch (error) {
      files.close(database);
      throw error;
    }
    return database;
  }

  function connectionOf(name: string) {
    const connection = connections.get(name);
    if (!connection) throw new SqlError(`The database ${name} is not open.`, ResultCode.misuse);
    return connection;
  }

  function fileOf(name: string) {
    const connection = connectionOf(name);
    connection.file ??= openFile(name);
    return connection.file;
  }

  /** Replaces the content as a whole or, if that fails, not at all. */
  function copy(from: Database, to: Database) {
    const backup = capi.sqlite3_backup_init(to, "main", from, "main");
    if (!backup) throw new SqlError("The database cannot be copied.", capi.sqlite3_errcode(to));
    const outcome = capi.sqlite3_backup_step(backup, -1);
    capi.sqlite3_backup_finish(backup);
    if (outcome !== capi.SQLITE_DONE) throw new SqlError("The database was not copied.", outcome);
  }

  function closeFile(connection: Connection) {
    if (connection.file) files.close(connection.file);
    connection.file = null;
  }

  function close(name: string) {
    const connection = connections.get(name);
    connections.delete(name);
    connection?.memory?.close();
    if (connection) closeFile(connection);
  }

  return {
    open(name: string) {
      if (!connections.has(name)) connections.set(name, { file: openFile(name), triedToReturn: 0 });
    },

    opened: (name: string) => connectionOf(name).memory ?? fileOf(name),

    close,

    closeAll() {
      for (const name of [...connections.keys()]) close(name);
    },

    /** They are opened again when needed. */
    closeFiles() {
      for (const connection of connections.values()) closeFile(connection);
    },

    moveToMemory(name: string) {
      const memory = new oo1.DB(":memory:");
      try {
        giveForm(memory);
        const file = fileOf(name);
        file.exec("pragma shrink_memory"); // a file that the browser has closed could be copied from the cache
        copy(file, memory);
      } catch (error) {
        memory.close();
        throw error;
      }
      Object.assign(connectionOf(name), { memory, triedToReturn: Date.now() });
    },

    /** Writes the copy in memory to the file, if there is one and the file takes it by now. */
    returnToFile(name: string) {
      const connection = connectionOf(name);
      const { memory, triedToReturn } = connection;
      if (!memory || Date.now() - triedToReturn < RETURN_AFTER_MS) return;
      connection.triedToReturn = Date.now();
      try {
        copy(memory, fileOf(name));
      } catch {
        return;
      }
      connection.memory = undefined;
      memory.close();
    },
  };
}
