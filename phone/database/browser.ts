import { createClient } from "./client";
import { tellDatabaseEvent } from "./events";
import { linkWorker } from "./workerLink";

export type { SqlDatabase, SqlValue, Step } from "./types";
export { SqlError } from "./types";

const LONGEST_START_MS = 100;

const worker = new Worker(new URL("./worker.ts", import.meta.url), { type: "module" });
void navigator.storage?.persist?.();

export const { openDatabase, deleteDatabase } = createClient(linkWorker(worker, tellDatabaseEvent));

/**
 * Completes when the worker runs. Its code is loaded through the page, so the page should not be busy before:
 * then the worker and the app start at the same time.
 */
export const workerRuns = new Promise<void>((resolve) => {
  worker.addEventListener("message", () => resolve(), { once: true });
  setTimeout(resolve, LONGEST_START_MS);
});
