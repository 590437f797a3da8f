import { existsSync, statSync } from "node:fs";
import { join } from "node:path";
import { root, run } from "./run.mjs";

const OLDEST_NODE = [20, 19];

/** Also installs development packages if NODE_ENV is "production". Without a network it fails within half a minute. */
const INSTALL = "ci --include=dev --no-audit --no-fund --loglevel=error --fetch-retry-maxtimeout=10000";

const timeOf = (file) => (existsSync(join(root, file)) ? statSync(join(root, file)).mtimeMs : 0);

function requireNode() {
  const [major, minor] = process.versions.node.split(".").map(Number);
  if (major > OLDEST_NODE[0] || (major === OLDEST_NODE[0] && minor >= OLDEST_NODE[1])) return;
  console.error(`This needs Node ${OLDEST_NODE.join(".")} or later; here runs ${process.versions.node}.`);
  console.error("Get a newer one from https://nodejs.org and try again.");
  process.exit(1);
}

/** Installs packages if they are missing or older than the lock file. */
export function installPackages() {
  requireNode();
  if (timeOf("node_modules/.package-lock.json") >= timeOf("package-lock.json")) return;
  console.log("Installing the packages…");
  if (run("npm", INSTALL.split(" "))) return;
  console.error("The packages could not be installed: see npm's words above.");
  process.exit(1);
}
