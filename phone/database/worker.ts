import type { SAHPoolUtil, Sqlite3Static } from "@sqlite.org/sqlite-wasm";
import { type Core, createCore, toFailure } from "./engine/core";
import { createMemoryFiles } from "./engine/memoryFiles";
import { createPoolFiles, installPool, isHeldElsewhere, storedDatabases, takeOwnership } from "./engine/pool";
import { loadSqlite } from "./engine/sqlite";
import { type Answer, isRefused, type Request, ResultCode, SqlError } from "./types";
import type { WorkerMessage } from "./workerLink";

const tell = (message: WorkerMessage, moved: Transferable[] = []) =>
  postMessage(message, { transfer: moved });

tell({ event: "started" });

let pool: SAHPoolUtil | undefined;
let core: Core | undefined;
let lost = false;

function letGo() {
  lost = true;
  core?.closeAll();
  pool?.pauseVfs();
  tell({ event: "taken" });
}

/** Undefined if the browser stores no files: in a private window, on a page without https, or because it is too old. */
async function openPool(sqlite3: Sqlite3Static) {
  try {
    await navigator.storage.getDirectory();
    await takeOwnership(letGo);
    return await installPool(sqlite3, () => lost);
  } catch (error) {
    if (lost || isHeldElsewhere(error)) throw error;
    return undefined;
  }
}

async function start() {
  const sqlite3 = await loadSqlite();
  pool = await openPool(sqlite3);
  if (lost) pool?.pauseVfs();
  core = createCore(sqlite3, pool ? createPoolFiles(pool) : createMemoryFiles(sqlite3));
  if (!lost) tell({ event: "ready", persistent: pool !== undefined });
  if (pool && !lost) openAhead(core, storedDatabases(pool));
  return core;
}

/** The app will ask for them soon. If one cannot be opened, it is told then. */
function openAhead({ handle }: Core, names: string[]) {
  for (const name of names)
    try {
      handle({ op: "open", name });
    } catch {}
}

export const started = start();
started.catch(
  (error) => lost || tell({ event: "failed", missing: isHeldElsewhere(error) ? "data" : "code" }),
);

/** What requests wait for: the start, or files that are being opened again. */
let ready = started;

async function readyCore() {
  const current = await ready.catch((error) => {
    throw new SqlError(String(error), ResultCode.busy);
  });
  if (lost) throw new SqlError("The databases are open in another window.", ResultCode.busy);
  return current;
}

/** The browser may have closed the files, as some do while a page rests. */
async function reopenFiles(files: SAHPoolUtil, current: Core) {
  try {
    current.closeFiles();
    files.pauseVfs();
    await files.unpauseVfs();
    if (lost) files.pauseVfs();
  } catch {} // the next request tries again
  return current;
}

/** Files are reopened only if they cannot be read either: on a full disk, closing one may never end. */
async function repeatRefused(request: Request, failure: unknown, files: SAHPoolUtil, current: Core) {
  try {
    return current.handleRefused(request, failure);
  } catch (error) {
    if (!(isRefused(error) || files.isPaused())) throw error;
    ready = reopenFiles(files, current);
    return (await readyCore()).handleRefused(request, error);
  }
}

async function run(request: Request) {
  const current = await readyCore();
  try {
    return current.handle(request);
  } catch (error) {
    if (!pool || !(isRefused(error) || pool.isPaused())) throw error;
    return repeatRefused(request, error, pool, current);
  }
}

async function answer(request: Request): Promise<Answer> {
  try {
    return { result: await run(request) };
  } catch (error) {
    return { error: toFailure(error) };
  }
}

/** Results in bytes are transferred, which is faster than copying. */
const bytesOf = (given: Answer) =>
  "result" in given
    ? (given.result?.rows ?? []).flat().flatMap((value) => (value instanceof Uint8Array ? value.buffer : []))
    : [];

self.onmessage = async ({ data }: MessageEvent<{ id: number; request: Request }>) => {
  const given = await answer(data.request);
  tell({ id: data.id, answer: given }, bytesOf(given));
};
