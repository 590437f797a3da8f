export type SqlValue = string | number | null | Uint8Array;

/** With `rows`, the statement runs once for each row. */
export type Step = { sql: string; params?: SqlValue[]; rows?: SqlValue[][] };

export interface SqlDatabase {
  /** The `user_version` that it had when it was opened. */
  readonly version: number;
  /** One statement outside a transaction: select, pragma, vacuum. */
  query<R = Record<string, SqlValue>>(sql: string, params?: SqlValue[]): Promise<R[]>;
  /** Runs all steps or none. They are sent as one message, so that no other statement can run in between. */
  transaction(steps: Step[]): Promise<void>;
  close(): Promise<void>;
}

export const ResultCode = {
  error: 1,
  busy: 5,
  ioError: 10,
  corrupt: 11,
  full: 13,
  cannotOpen: 14,
  constraint: 19,
  misuse: 21,
};

/** `resultCode` is SQLite's own. There is no text `code`, so that nobody takes it for a failure of the web service. */
export class SqlError extends Error {
  override name = "SqlError";
  readonly resultCode: number;
  readonly sql?: string;

  constructor(message: string, resultCode: number, sql?: string) {
    super(message);
    this.resultCode = resultCode;
    this.sql = sql;
  }
}

export type Request =
  | { op: "open" | "remove" | "close"; name: string }
  | { op: "query"; name: string; sql: string; params: SqlValue[] }
  | { op: "transaction"; name: string; steps: Step[] };

export type Rows = { columns: string[]; rows: SqlValue[][] };
export type Failure = { message: string; resultCode: number; sql?: string };
export type Answer = { result: Rows | undefined } | { error: Failure };

export const codeOf = (error: unknown) => ((error as Partial<Failure>).resultCode ?? 0) & 0xff;

/** The disk is full, or the browser has closed the file. */
export const isRefused = (error: unknown) =>
  [ResultCode.ioError, ResultCode.full, ResultCode.cannotOpen].includes(codeOf(error));
