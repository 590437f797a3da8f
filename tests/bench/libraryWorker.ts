/*
 * Extends the app's database worker with a request that runs SQL directly on an opened database.
 * The new message handler answers such requests itself and hands all others to the app's handler.
 */
import type { Request, Rows, SqlValue } from "@phone/database/types";
import { started } from "@phone/database/worker";

/** With `rows`, the statement runs once for each row. Otherwise it selects bytes. */
export type LibraryRequest = { op: "library"; name: string; sql: string; rows?: string[][] };

const encoder = new TextEncoder();

async function run({ name, sql, rows }: LibraryRequest): Promise<Rows | undefined> {
  const database = (await started).opened(name);
  if (!rows) return { columns: ["list"], rows: [[database.selectValue(sql) as SqlValue]] };
  database.transaction(() => {
    const statement = database.prepare(sql);
    for (const row of rows) statement.bind(row.map((text) => encoder.encode(text))).stepReset();
    statement.finalize();
  });
}

/**
 * Must be read before the assignment below, or the new handler would call itself.
 */
const answerApp = self.onmessage!;

self.onmessage = async (event: MessageEvent<{ id: number; request: Request | LibraryRequest }>) => {
  const { id, request } = event.data;
  if (request.op !== "library") return answerApp.call(self, event);
  const result = await run(request);
  // The bytes are moved to the page instead of copied. A write has no rows, so nothing is moved.
  const moved = (result?.rows ?? []).flat().map((value) => (value as Uint8Array).buffer);
  postMessage({ id, answer: { result } }, { transfer: moved });
};
