/*
 * Installs the packages if needed, builds the app unless `--dev` is given, and then runs the
 * server as a child process, whose exit code becomes its own.
 */
import { spawn } from "node:child_process";
import { existsSync, readdirSync, statSync } from "node:fs";
import { join } from "node:path";
import { installPackages } from "./install.mjs";
import { root, run } from "./run.mjs";

const SOURCES = [
  "index.html",
  "vite.config.ts",
  "package.json",
  "package-lock.json",
  "Components",
  "phone",
  "public",
];

/**
 * A missing path counts as 0, so without `dist/index.html` the app is built. A folder's own time
 * counts too, which shows when a file was removed from it.
 */
function newest(path) {
  if (!existsSync(path)) return 0;
  const status = statSync(path);
  if (!status.isDirectory()) return status.mtimeMs;
  return Math.max(status.mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))));
}

function build() {
  const built = newest(join(root, "dist/index.html"));
  if (SOURCES.every((source) => newest(join(root, source)) < built)) return;
  console.log("Building the app…");
  if (!run("node", ["node_modules/vite/bin/vite.js", "build", "--logLevel", "warn"])) process.exit(1);
}

const development = process.argv.includes("--dev");
installPackages();
if (!development) build();

const server = spawn(
  process.execPath,
  ["--import", "tsx", "service/main.ts", ...(development ? ["--dev"] : [])],
  { cwd: root, stdio: "inherit" },
);
// Ctrl-C also reaches the server, which then ends by itself.
process.on("SIGINT", () => {});
process.on("SIGTERM", () => server.kill("SIGTERM"));
// The code is null if a signal ended the server; that counts as a failure.
server.on("exit", (code) => process.exit(code ?? 1));
