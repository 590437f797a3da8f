/*
 * Kills a browser in the middle of database writes and checks, after each restart, what its
 * profile still holds. The page's write reports each finished transaction through tellCommitted,
 * and the next browser's read must show at least that change. The profile passes from browser to
 * browser, so each round builds on what the last one left.
 */
import { setTimeout as wait } from "node:timers/promises";
import { createServer, type ViteDevServer } from "vite";
import { afterAll, beforeAll, expect, test } from "vitest";
import { startPhone } from "./phone";

const KILLS = 5;

/**
 * Each change rewrites all rows. The small cache forces the database to write to the file before the change
 * is complete.
 */
const SCRIPT = `
  const { openDatabase } = await import("/phone/database/browser.ts");
  const database = await openDatabase("killed");
  await database.query("pragma cache_size = 10");
  await database.transaction([{ sql: "create table if not exists rows(id integer primary key, change, text)" }]);
  window.read = async () => {
    const found = await database.query("select change, count(*) as rows from rows group by change, substr(text, -1)");
    const [{ integrity_check }] = await database.query("pragma integrity_check");
    return { found, integrity_check };
  };
  window.write = async (change) => {
    const rows = Array.from({ length: 100 }, (_, id) => [id, change, String(change % 10).repeat(50_000)]);
    await database.transaction([{ sql: "insert or replace into rows values(?, ?, ?)", rows }]);
    tellCommitted(change);
    return write(change + 1);
  };`;

type Stored = { found: { change: number; rows: number }[]; integrity_check: string };

let server: ViteDevServer;
beforeAll(async () => {
  // One server stays for all rounds. Browsers store data by origin, so another port would show an
  // empty database.
  server = await createServer({
    logLevel: "error",
    server: { port: 0, host: "127.0.0.1", hmr: false },
    optimizeDeps: { noDiscovery: true },
  });
  await server.listen();
});
afterAll(() => server.close());

test("a browser killed while it writes keeps every committed change whole, and no half one", async () => {
  const address = `${server.resolvedUrls?.local[0]}empty`;
  let phone = await startPhone();
  let committed = 0;
  // Five kills need six rounds: round 0 finds no rows, and round 5 only checks what the last kill
  // left.
  for (let kills = 0; ; kills++) {
    const [page] = phone.context.pages();
    await page.route(address, (route) => route.fulfill({ contentType: "text/html", body: "" }));
    await page.exposeFunction("tellCommitted", (change: number) => {
      committed = change;
    });
    await page.goto(address);
    await page.evaluate(`(async () => {${SCRIPT}})()`);

    const { found, integrity_check } = await page.evaluate<Stored>("read()");
    const change = found[0]?.change ?? 0;
    // A kill can come after the commit but before its report, so the stored change may be ahead of
    // the reported one, never behind.
    expect(change).toBeGreaterThanOrEqual(committed);
    // Rows from two changes would form two groups, and lost rows would give a count below 100.
    expect(found).toEqual(kills ? [{ change, rows: 100 }] : []);
    expect(integrity_check).toBe("ok");
    if (kills === KILLS) break;

    page.evaluate(`write(${change + 1})`).catch(() => {});
    while (committed < change + 2) await wait(1);
    // The pause grows from 0 to 20 ms, so that the kills hit different moments of a write.
    await wait(kills * 5);
    await phone.kill();
    phone = await startPhone(phone.profile);
  }
  await phone.remove();
});
