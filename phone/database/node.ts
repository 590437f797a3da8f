/*
 * Runs the database engine in the caller's own thread, with databases held in memory. The client
 * passes its requests to a function that starts the engine on first use.
 */
import { createClient, type Send } from "./client";
import { type Core, createCore, toFailure } from "./engine/core";
import { createMemoryFiles } from "./engine/memoryFiles";
import { loadSqlite } from "./engine/sqlite";

export type { SqlDatabase, SqlValue, Step } from "./types";
export { SqlError } from "./types";

let core: Promise<Core> | undefined;

async function startCore() {
  const sqlite3 = await loadSqlite();
  return createCore(sqlite3, createMemoryFiles(sqlite3));
}

/** Copies requests and answers, as the browser does between page and worker. */
const send: Send = async (request) => {
  // Taken before the first await, so later changes by the caller have no effect.
  const copy = structuredClone(request);
  // Keeps the promise, so requests made during the start share one engine.
  core ??= startCore();
  const { handle } = await core;
  try {
    return structuredClone({ result: handle(copy) });
  } catch (error) {
    return { error: toFailure(error) };
  }
};

export const { openDatabase, deleteDatabase } = createClient(send);
