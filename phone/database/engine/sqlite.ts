import init, { type Sqlite3Static } from "@sqlite.org/sqlite-wasm";

type Output = { print(text: string): void; printErr(text: string): void };
type ApiConfig = { warn(): void; disable: { vfs: Record<string, boolean> } };

/** SQLite must not print errors, which callers get anyway, nor start file systems that we do not use. */
export function loadSqlite(): Promise<Sqlite3Static> {
  const config: ApiConfig = { warn() {}, disable: { vfs: { opfs: true, "opfs-wl": true } } };
  Object.assign(globalThis, { sqlite3ApiConfig: config });
  return (init as (output: Output) => Promise<Sqlite3Static>)({ print() {}, printErr() {} });
}
