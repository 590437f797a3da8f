/*
 * Prepares the packages and browsers, then runs the checks in order and stops at the first
 * failure. Chromium is required, while the other browsers may be absent. The production build
 * comes before the tests of the built app, which need its result.
 */
import { join } from "node:path";
import { findChromium, findFirefox, findWebkitDriver } from "./browsers.mjs";
import { installPackages } from "./install.mjs";
import { run } from "./run.mjs";

/** Installs only on Debian, where browsers are packages. Elsewhere it is up to the user. */
function install(name, ...packages) {
  console.log(`There is no ${name} on PATH: installing the system's own…`);
  // Without root it uses sudo, which here fails at once instead of asking for a password. Where
  // `getuid` does not exist, this is chosen too.
  const [command, ...start] =
    process.getuid?.() === 0 ? ["apt-get"] : ["sudo", "--non-interactive", "apt-get"];
  const apt = (...args) => run(command, [...start, ...args]);
  // Failures are not reported from here: the callers search for the browser again.
  apt("update");
  apt("install", "--yes", "--no-install-recommends", ...packages);
}

/** The app is also tested in these, if they can be installed. */
const OTHER_BROWSERS = [
  ["Firefox", findFirefox, "firefox-esr"],
  ["WebKit", findWebkitDriver, "webkit2gtk-driver", "gir1.2-webkit2-4.1", "python3-gi", "xvfb", "xauth"],
];

const NO_CHROMIUM = `
The tests need Chromium or Chrome, and it could not be installed from here. Install it
yourself (on Debian: sudo apt-get install chromium), or name the one that you have:
CHROMIUM=/path/to/chromium npm test`;

installPackages();

// If CHROMIUM is set but names no program, nothing is installed, since the search would still look
// only at that name.
if (!findChromium() && !process.env.CHROMIUM) install("Chromium", "chromium");
const CHROMIUM = findChromium();
if (!CHROMIUM) {
  console.error(process.env.CHROMIUM ? `CHROMIUM names no program: ${process.env.CHROMIUM}` : NO_CHROMIUM);
  process.exit(1);
}

for (const [name, find, ...packages] of OTHER_BROWSERS) {
  if (!find()) install(name, ...packages);
  if (!find()) console.log(`${name} cannot be had here: the app is not tried in it.`);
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
  // Hands on the path found above, so that the steps need not search for themselves.
  if (!run(join("node_modules", ".bin", tool), args, { CHROMIUM })) {
    console.error(`\n${name}: failed`);
    process.exit(1);
  }
  console.log(`── ${name}: ${((Date.now() - start) / 1000).toFixed(1)} s`);
}
