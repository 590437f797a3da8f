/*
 * Builds the bench pages and the app, runs the groups and walks whose names contain the filter
 * from the command line, and prints each figure beside its limit. The groups inside the page come
 * first, then the walks that drive the app from outside. Each walk is an async generator, so a
 * line is printed as soon as it is measured. Missed limits are counted along the way and decide
 * the exit code.
 */
import { join } from "node:path";
import { startService } from "@service";
import type { Page } from "playwright-core";
import { build } from "vite";
import { root } from "../../scripts/run.mjs";
import { type Phone, startPhone } from "../app/phone";
import { activities } from "./activities";
import { app } from "./app";
import { coldOpening } from "./coldOpening";
import type { Bench } from "./main";
import { screens } from "./screens";
import { sharing } from "./sharing";
import { trends } from "./trends";

declare const window: Bench;

type Line = { name: string; figure: number; limit: number; unit?: string };
/** Measurements from outside the page. Each continues where the one before ended. */
export type Walk = {
  settings?: object;
  walk(page: Page, origin: string, phone: Phone): AsyncGenerator<Line>;
};

const PAGES = ["bench/index.html", "bench/rows.html", "screens/phone.html"];
const dist = join(root, "node_modules/.bench");
const filter = process.argv[2] ?? "";
let missed = 0;

function report({ name, figure, limit, unit }: Line) {
  // A figure equal to its limit holds, which a limit of 0 needs. The exact figure is compared, not
  // the rounded one: 1.504 misses a limit of 1.5 although it is shown as 1.50.
  const isHeld = figure <= limit;
  if (!isHeld) missed++;
  const shown = `${figure.toFixed(figure < 10 ? 2 : 0)}${unit ? ` ${unit}` : ""}`;
  console.log(`${isHeld ? "✓" : "✗"} ${name.padEnd(68)} ${shown.padStart(10)}   limit ${limit}`);
}

/** Each group runs in a new page, so that groups do not influence one another. */
async function* parts(page: Page, origin: string): AsyncGenerator<Line> {
  const openBench = () => page.goto(`${origin}/tests/bench/index.html`);
  // This first visit only serves to read the names of the groups.
  await openBench();
  for (const group of await page.evaluate(() => window.groups)) {
    if (!group.includes(filter)) continue;
    await openBench();
    const lines = await page.evaluate((name) => window.linesOf(name), group);
    for (const [at, line] of lines.entries()) {
      // A function evaluated in the page takes a single argument, so group and index travel as a
      // pair.
      const measured = [group, at] as const;
      yield {
        ...line,
        figure: await page.evaluate(([from, index]) => window.measure(from, index), measured),
      };
    }
  }
}

async function reportAll({ settings, walk }: Walk) {
  // Port 0 lets the system choose a free port. The settings of a walk come last, so they can
  // replace the empty list of faults.
  const service = await startService({ port: 0, dist, settings: { faults: [], ...settings } });
  const phone = await startPhone();
  try {
    for await (const line of walk(await phone.open("about:blank"), service.url, phone)) report(line);
  } finally {
    await phone.remove();
    await service.close();
  }
}

process.env.NODE_ENV = "production";
await build({
  root,
  logLevel: "warn",
  build: {
    outDir: dist,
    emptyOutDir: true,
    rolldownOptions: { input: PAGES.map((page) => join(root, "tests", page)) },
  },
});
// The build comes after the other groups, because its service worker stores files.
await build({ root, logLevel: "warn", build: { outDir: dist, emptyOutDir: false } });

await reportAll({ walk: parts });
for (const [name, walk] of Object.entries({
  app,
  "app started anew": coldOpening,
  activities,
  screens,
  sharing,
  trends,
}))
  if (name.includes(filter)) await reportAll(walk);
process.exit(missed ? 1 : 0);
