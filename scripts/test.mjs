import { join } from "node:path";
import { findChromium } from "./chromium.mjs";
import { installPackages } from "./install.mjs";
import { run } from "./run.mjs";

/** Debian has Chromium among its packages; elsewhere the user knows best. */
function installChromium() {
  const [command, ...start] =
    process.getuid?.() === 0 ? ["apt-get"] : ["sudo", "--non-interactive", "apt-get"];
  const apt = (...args) => run(command, [...start, ...args]);
  apt("update");
  apt("install", "--yes", "--no-install-recommends", "chromium");
}

const NO_CHROMIUM = `
The tests need Chromium or Chrome, and it could not be installed from here. Install it
yourself (on Debian: sudo apt-get install chromium), or name the one that you have:
CHROMIUM=/path/to/chromium npm test`;

installPackages();

if (!findChromium() && !process.env.CHROMIUM) {
  console.log("There is no Chromium on PATH: installing the system's own…");
  installChromium();
}
const CHROMIUM = findChromium();
if (!CHROMIUM) {
  console.error(process.env.CHROMIUM ? `CHROMIUM names no program: ${process.env.CHROMIUM}` : NO_CHROMIUM);
  process.exit(1);
}

const steps = [
  ["types", "tsc", ["--noEmit"]],
  ["lint", "biome", ["ci", "--error-on-warnings"]],
  ["unit tests", "vitest", ["run", "--project", "unit"]],
  ["browser tests", "vitest", ["run", "--project", "browser"]],
  ["production build", "vite", ["build", "--logLevel", "warn"]],
  ["the built app", "vitest", ["run", "--project", "app"]],
];

for (const [name, tool, args] of steps) {
  const start = Date.now();
  console.log(`\n── ${name}`);
  if (!run(join("node_modules", ".bin", tool), args, { CHROMIUM })) {
    console.error(`\n${name}: failed`);
    process.exit(1);
  }
  console.log(`── ${name}: ${((Date.now() - start) / 1000).toFixed(1)} s`);
}
