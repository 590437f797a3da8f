import { createClient } from "@phone/database/client";
import type { Request } from "@phone/database/types";
import { linkWorker } from "@phone/database/workerLink";
import { openDatabase as openOwn } from "#phone/database";
import type { LibraryRequest } from "./libraryWorker";
import { timed } from "./measuring";

/** All groups use the same database, because browsers have room for few. */
export const NAME = "bench.db";

// The page's own worker must open its databases first. Otherwise it would take them from this one.
await openOwn(NAME);
const worker = new Worker(new URL("./libraryWorker.ts", import.meta.url), { type: "module" });
const send = linkWorker(worker, () => {}) as (
  request: Request | LibraryRequest,
) => ReturnType<ReturnType<typeof linkWorker>>;

/** The app's database, in a worker that also accepts direct calls of SQLite. */
export const { openDatabase, deleteDatabase } = createClient(send);

async function call(request: Omit<LibraryRequest, "op">) {
  const answer = await send({ op: "library", ...request });
  if ("error" in answer) throw new Error(answer.error.message);
  return answer.result;
}

/** The least that writing can take: copying the rows to the worker, and SQLite's own calls. */
export const writingBare = (name: string, sql: string, rows: string[][]) =>
  timed(() => call({ name, sql, rows }));

/** The least that reading can take: SQLite's own call, copying the result to the page, and parsing. */
export function readingBare(name: string, table: string) {
  const sql = `select cast('[' || group_concat(blob) || ']' as blob) from ${table}`;
  return timed(async () => {
    const answer = await call({ name, sql });
    return JSON.parse(new TextDecoder().decode(answer!.rows[0][0] as Uint8Array));
  });
}
