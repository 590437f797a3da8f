import { join } from "node:path";
import { startService } from "@service";
import type { Page } from "playwright-core";
import { build } from "vite";
import { root } from "../../scripts/run.mjs";
import { startPhone } from "../app/phone";
import { appLines } from "./app";
import type { Bench } from "./main";
import { screenLines } from "./screens";

declare const window: Bench;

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

const PAGES = ["bench/index.html", "bench/rows.html", "screens/phone.html"];
const benchFolder = join(root, "node_modules/.bench");
process.env.NODE_ENV = "production";
await build({ root, logLevel: "warn", build: { outDir: benchFolder, emptyOutDir: true } });
await build({
  root,
  logLevel: "warn",
  build: {
    outDir: benchFolder,
    emptyOutDir: false,
    rolldownOptions: { input: PAGES.map((page) => join(root, "tests", page)) },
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

for (const [group, measure] of Object.entries({ app: appLines, screens: screenLines }))
  if (group.includes(filter))
    for await (const { name, figure, limit, unit } of measure(benchFolder)) report(name, figure, limit, unit);
process.exit(missed ? 1 : 0);
