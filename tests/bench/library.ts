import { createClient } from "@phone/database/client";
import type { Request } from "@phone/database/types";
import { linkWorker } from "@phone/database/workerLink";
import { openDatabase as openOwn } from "#phone/database";
import type { LibraryRequest } from "./libraryWorker";
import { timed } from "./measuring";

/** One for all groups: the phone has room for few, and the app's own may be there as well. */
export const NAME = "bench.db";

// The page's own worker must have the databases first, or it would take them from this one.
await openOwn(NAME);
const worker = new Worker(new URL("./libraryWorker.ts", import.meta.url), { type: "module" });
const send = linkWorker(worker, () => {}) as (
  request: Request | LibraryRequest,
) => ReturnType<ReturnType<typeof linkWorker>>;

/** The app's database in a worker that also lets its library be called directly. */
export const { openDatabase, deleteDatabase } = createClient(send);

async function call(request: Omit<LibraryRequest, "op">) {
  const answer = await send({ op: "library", ...request });
  if ("error" in answer) throw new Error(answer.error.message);
  return answer.result;
}

/** What no layer can do without: one copy of the rows to the worker, and the library's calls there. */
export const writingBare = (name: string, sql: string, rows: string[][]) =>
  timed(() => call({ name, sql, rows }));

/** The library's call, one copy of its bytes to the page, and their parsing. */
export function readingBare(name: string, table: string) {
  const sql = `select cast('[' || group_concat(blob) || ']' as blob) from ${table}`;
  return timed(async () => {
    const answer = await call({ name, sql });
    return JSON.parse(new TextDecoder().decode(answer!.rows[0][0] as Uint8Array));
  });
}
