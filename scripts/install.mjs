import { existsSync, readdirSync, statSync } from "node:fs";
import { join } from "node:path";
import { root, run } from "./run.mjs";

/** Also installs development packages if NODE_ENV is "production". Without a network it fails within half a minute. */
const OPTIONS = "--include=dev --no-audit --no-fund --loglevel=error --fetch-retry-maxtimeout=10000";

const timeOf = (file) => (existsSync(join(root, file)) ? statSync(join(root, file)).mtimeMs : 0);

/** With other versions, npm leaves out the part of the bundler that fits this machine, and says nothing. */
function runsOnNode(version) {
  const [major, minor] = version.split(".").map(Number);
  return (major === 20 && minor >= 19) || (major === 22 && minor >= 12) || major > 22;
}

function requireNode() {
  if (runsOnNode(process.versions.node)) return;
  console.error(`This needs Node 20 from 20.19 on, or 22.12 or later; here runs ${process.versions.node}.`);
  console.error("Get a newer one from https://nodejs.org and try again.");
  process.exit(1);
}

/** It is missing if the packages were installed with an older Node, or for another system. */
function hasBundler() {
  const parts = join(root, "node_modules/@rolldown");
  const fitting = `binding-${process.platform}-${process.arch}`;
  return existsSync(parts) && readdirSync(parts).some((name) => name.startsWith(fitting));
}

/** Installs packages if they are missing, older than the lock file, or not made for this machine. */
export function installPackages() {
  requireNode();
  const installed = timeOf("node_modules/.package-lock.json");
  const locked = timeOf("package-lock.json");
  if (installed && installed >= locked && hasBundler()) return;
  console.log("Installing the packages…");
  if (run("npm", [locked ? "ci" : "install", ...OPTIONS.split(" ")])) return;
  console.error("The packages could not be installed: see npm's words above.");
  process.exit(1);
}
