import { join } from "node:path";
import type { Page } from "playwright-core";
import { build } from "vite";
import { root } from "../../scripts/run.mjs";
import { startService } from "../../service";
import { startPhone } from "../app/phone";
import { appLines } from "./app";

declare const window: {
  groups: string[];
  linesOf(group: string): Promise<{ name: string; limit: number; unit?: string }[]>;
  measure(group: string, at: number): Promise<number>;
};

const filter = process.argv[2] ?? "";
let missed = 0;

function report(name: string, figure: number, limit: number, unit = "") {
  const isHeld = figure <= limit;
  if (!isHeld) missed++;
  const shown = `${figure.toFixed(figure < 10 ? 2 : 0)}${unit && ` ${unit}`}`;
  console.log(`${isHeld ? "✓" : "✗"} ${name.padEnd(68)} ${shown.padStart(10)}   limit ${limit}`);
}

async function measureParts(page: Page) {
  for (const group of await page.evaluate(() => window.groups)) {
    if (!group.includes(filter)) continue;
    const lines = await page.evaluate((name) => window.linesOf(name), group);
    for (const [at, { name, limit, unit }] of lines.entries()) {
      const figure = await page.evaluate(([from, index]) => window.measure(from, index), [
        group,
        at,
      ] as const);
      report(name, figure, limit, unit);
    }
  }
}

const benchFolder = join(root, "node_modules/.bench");
const page = (name: string) => join(root, "tests/bench", name);
process.env.NODE_ENV = "production";
await build({ root, logLevel: "warn", build: { outDir: benchFolder, emptyOutDir: true } });
await build({
  root,
  logLevel: "warn",
  build: {
    outDir: benchFolder,
    emptyOutDir: false,
    rolldownOptions: { input: [page("index.html"), page("rows.html")] },
  },
});

const service = await startService({ port: 0, dist: benchFolder, settings: { faults: [] } });
const phone = await startPhone();
try {
  await measureParts(await phone.open(`${service.url}/tests/bench/index.html`));
} finally {
  await phone.remove();
  await service.close();
}

if ("app".includes(filter))
  for (const line of await appLines(benchFolder)) report(line.name, line.figure, line.limit, line.unit);
process.exit(missed ? 1 : 0);
