import type { Database, PreparedStatement, Sqlite3Static } from "@sqlite.org/sqlite-wasm";
import {
  type Failure,
  type Request,
  ResultCode,
  type Rows,
  SqlError,
  type SqlValue,
  type Step,
} from "./types";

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

const UTF8_BYTES_PER_UNIT = 3;
const FIRST_SCRATCH = 1 << 16;

const textBytes = (row: SqlValue[]) =>
  row.reduce<number>(
    (sum, value) => sum + (typeof value === "string" ? value.length * UTF8_BYTES_PER_UNIT : 0),
    0,
  );

/** Runs requests one after the other. None is interrupted by the next. */
export function createCore(sqlite3: Sqlite3Static, files: DatabaseFiles) {
  const { capi, wasm } = sqlite3;
  const bindText: (
    statement: unknown,
    index: number,
    at: number,
    length: number,
    lifetime: number,
  ) => number = wasm.exports.sqlite3_bind_text;
  const encoder = new TextEncoder();
  const databases = new Map<string, Database>();

  function opened(name: string) {
    const database = databases.get(name);
    if (!database) throw new SqlError(`The database ${name} is not open.`, ResultCode.misuse);
    return database;
  }

  function open(name: string) {
    if (databases.has(name)) return;
    const database = files.open(name);
    try {
      const isEmpty = database.selectValue("pragma page_count") === 0;
      for (const pragma of isEmpty ? [...FORM, ...PRAGMAS] : PRAGMAS) database.exec(pragma);
      database.selectValue("select count(*) from sqlite_schema");
    } catch (error) {
      files.close(database);
      throw error;
    }
    databases.set(name, database);
  }

  function close(name: string) {
    const database = databases.get(name);
    databases.delete(name);
    if (database) files.close(database);
  }

  function query(database: Database, sql: string, params: SqlValue[]): Rows {
    const columns: string[] = [];
    const bind = params.length ? params : undefined;
    const rows = database.exec({
      sql,
      bind,
      rowMode: "array",
      returnValue: "resultRows",
      columnNames: columns,
    });
    return { columns, rows: rows as SqlValue[][] };
  }

  /** Copies texts into one block of SQLite's memory, which is 1.5 times as fast as binding them one by one. */
  function runRows(database: Database, sql: string, rows: SqlValue[][]) {
    const statement: PreparedStatement = database.prepare(sql);
    let size = FIRST_SCRATCH;
    let scratch = wasm.alloc(size);

    const bindRow = (row: SqlValue[]) => {
      const needed = textBytes(row);
      if (needed > size) {
        wasm.dealloc(scratch);
        scratch = 0;
        scratch = wasm.alloc(needed);
        size = needed;
      }
      let at = scratch;
      for (const [i, value] of row.entries()) {
        if (typeof value !== "string") {
          statement.bind(i + 1, value);
          continue;
        }
        const memory = wasm.heap8u(); // is replaced when the memory grows
        const { written } = encoder.encodeInto(value, memory.subarray(at, scratch + size));
        database.checkRc(bindText(statement.pointer, i + 1, at, written, capi.SQLITE_STATIC));
        at += written;
      }
    };

    try {
      for (const row of rows) {
        bindRow(row);
        statement.stepReset();
      }
    } finally {
      statement.finalize();
      if (scratch) wasm.dealloc(scratch);
    }
  }

  function transaction(database: Database, steps: Step[]) {
    database.exec("begin immediate");
    try {
      for (const { sql, rows, params = [] } of steps)
        namingStatement(sql, () => runRows(database, sql, rows ?? [params]));
      database.exec("commit");
    } catch (error) {
      const rolledBackByItself = capi.sqlite3_get_autocommit(database);
      if (!rolledBackByItself) database.exec("rollback");
      throw error;
    }
  }

  function handle(request: Request): Rows | undefined {
    switch (request.op) {
      case "open":
        open(request.name);
        return query(opened(request.name), "pragma user_version", []);
      case "close":
        close(request.name);
        return;
      case "remove":
        close(request.name);
        files.remove(request.name);
        return;
      case "transaction":
        transaction(opened(request.name), request.steps);
        return;
      case "query":
        return namingStatement(request.sql, () => query(opened(request.name), request.sql, request.params));
    }
  }

  return {
    handle,
    opened,
    closeAll() {
      for (const name of [...databases.keys()]) close(name);
    },
  };
}

export type Core = ReturnType<typeof createCore>;

/** Adds the statement to errors that it causes. */
function namingStatement<T>(sql: string, run: () => T): T {
  try {
    return run();
  } catch (error) {
    throw Object.assign(error as Error, { sql });
  }
}

export function toFailure(error: unknown): Failure {
  const { message, resultCode, sql } = error as Partial<Failure>;
  return { message: message ?? String(error), resultCode: resultCode ?? ResultCode.error, sql };
}
