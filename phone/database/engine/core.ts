/*
 * Carries out requests on the open databases. `handle` finds the connection by name and runs the
 * request; one that the file has refused can then be given to `handleRefused`, which repeats it
 * and, for a change, falls back to a copy in memory. On the way up, errors collect the statement
 * and whether the change may have been stored, and the repetition depends on that mark.
 */
import type { Database, PreparedStatement, Sqlite3Static } from "@sqlite.org/sqlite-wasm";
import {
  codeOf,
  type Failure,
  isRefused,
  type Request,
  ResultCode,
  type Rows,
  type SqlValue,
  type Step,
} from "../types";
import { createConnections, type DatabaseFiles } from "./connections";

/**
 * The most that one UTF-16 unit can need: 漢 is one unit and 3 bytes, an emoji is two units and 4
 * bytes.
 */
const UTF8_BYTES_PER_UNIT = 3;
const FIRST_SCRATCH = 1 << 16;

/**
 * An upper bound, found without encoding: "text" counts as 12 bytes but takes 4. With too little
 * room `encodeInto` would cut a text off without an error.
 */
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
  const connections = createConnections(sqlite3, files);
  const { opened } = connections;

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
        // If the next allocation throws, the cleanup below must not free the old block a second
        // time.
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
        // SQLITE_STATIC means that SQLite does not copy the text. It must stay in place until the
        // row has been run, so the block is reused only for the next row.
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
      // The statement goes first, as its bindings still point into the block.
      statement.finalize();
      if (scratch) wasm.dealloc(scratch);
    }
  }

  function transaction(database: Database, steps: Step[]) {
    // Becomes true just before the commit: an earlier error cannot have stored anything, while a
    // failed commit leaves it open.
    let mayBeStored = false;
    database.exec("begin immediate");
    try {
      // A step without `rows` runs once with its `params`, or with an empty row if it has none. An
      // empty `rows` runs nothing.
      for (const { sql, rows, params = [] } of steps)
        namingStatement(sql, () => runRows(database, sql, rows ?? [params]));
      mayBeStored = true;
      database.exec("commit");
    } catch (error) {
      // After some errors, such as a full disk, SQLite has already ended the transaction. Another
      // rollback would then fail and hide the real error.
      const rolledBackByItself = capi.sqlite3_get_autocommit(database);
      if (!rolledBackByItself) database.exec("rollback");
      throw Object.assign(error as Error, { mayBeStored });
    }
  }

  function handle(request: Request): Rows | undefined {
    switch (request.op) {
      case "open":
        connections.open(request.name);
        return query(opened(request.name), "pragma user_version", []);
      case "close":
        connections.close(request.name);
        return;
      case "remove":
        connections.close(request.name);
        files.remove(request.name);
        return;
      case "transaction":
        transaction(opened(request.name), request.steps);
        // Comes after the commit, so that a copy in memory is written to the file with this change
        // included.
        connections.returnToFile(request.name);
        return;
      case "query":
        return namingStatement(request.sql, () => query(opened(request.name), request.sql, request.params));
    }
  }

  /** If the attempt that failed was stored all the same, its rows are in the way now. */
  function repeat(request: Request, failure: unknown) {
    try {
      return handle(request);
    } catch (error) {
      // Example: the commit of a new key reports an error but was stored. The repetition then
      // violates the constraint, which counts as success. For other errors the mark is passed on,
      // because the second attempt may have failed before its own commit.
      const { mayBeStored } = failure as { mayBeStored?: boolean };
      if (mayBeStored && codeOf(error) === ResultCode.constraint) return;
      throw Object.assign(error as Error, mayBeStored && { mayBeStored });
    }
  }

  return {
    handle,
    opened,

    /** Repeats a request that the file has refused. A change that it still refuses is made in memory. */
    handleRefused(request: Request, failure: unknown) {
      try {
        return repeat(request, failure);
      } catch (error) {
        if (request.op !== "transaction" || !isRefused(error)) throw error;
        // From here on `opened` returns the copy in memory. The newer error is passed to the last
        // attempt, since it carries the mark of both earlier ones.
        connections.moveToMemory(request.name);
        return repeat(request, error);
      }
    },

    closeFiles: connections.closeFiles,
    closeAll: connections.closeAll,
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
  // Picks plain fields, and gives errors that did not come from SQLite the general code.
  const { message, resultCode, sql } = error as Partial<Failure>;
  return { message: message ?? String(error), resultCode: resultCode ?? ResultCode.error, sql };
}
