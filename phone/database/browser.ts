import { createClient } from "./client";
import { tellDatabaseEvent } from "./events";
import { linkWorker } from "./workerLink";

export type { SqlDatabase, SqlValue, Step } from "./types";
export { SqlError } from "./types";

const worker = new Worker(new URL("./worker.ts", import.meta.url), { type: "module" });
void navigator.storage?.persist?.();

export const { openDatabase, deleteDatabase } = createClient(linkWorker(worker, tellDatabaseEvent));
