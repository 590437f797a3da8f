import { spawnSync } from "node:child_process";
import { findChromium } from "./chromium.mjs";
import { installPackages } from "./install.mjs";

const run = (command, args, env = {}) =>
  spawnSync(command, args, { stdio: "inherit", env: { ...process.env, ...env } }).status === 0;

/** Debian and its kin have Chromium among their packages; elsewhere the user knows best. */
function installChromium() {
  const apt = ["apt-get", "install", "--yes", "--no-install-recommends", "chromium"];
  const asRoot = process.getuid?.() === 0 ? apt : ["sudo", "--non-interactive", ...apt];
  const update = asRoot.slice(0, asRoot.indexOf("apt-get") + 1).concat("update");
  return run(update[0], update.slice(1)) && run(asRoot[0], asRoot.slice(1));
}

await installPackages();

if (!findChromium()) {
  console.log("No Chromium on PATH: installing the system's own.");
  if (!installChromium() || !findChromium()) {
    console.error("The tests need Chromium. Install it, or name one: CHROMIUM=/path/to/chromium npm test");
    process.exit(1);
  }
}

const browser = { CHROMIUM: findChromium() };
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
  if (!run(`node_modules/.bin/${tool}`, args, browser)) {
    console.error(`\n${name}: failed`);
    process.exit(1);
  }
  console.log(`── ${name}: ${((Date.now() - start) / 1000).toFixed(1)} s`);
}
