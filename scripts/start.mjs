import { spawn, spawnSync } from "node:child_process";
import { existsSync, readdirSync, statSync } from "node:fs";
import { join } from "node:path";
import { installPackages, root } from "./install.mjs";

const SOURCES = ["index.html", "vite.config.ts", "package.json", "Components", "phone", "public"];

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
  const vite = join(root, "node_modules/vite/bin/vite.js");
  const { status } = spawnSync(process.execPath, [vite, "build", "--logLevel", "warn"], {
    cwd: root,
    stdio: "inherit",
  });
  if (status) process.exit(status);
}

const development = process.argv.includes("--dev");
installPackages();
if (!development) build();

const server = spawn(
  process.execPath,
  ["--import", "tsx", "service/main.ts", ...(development ? ["--dev"] : [])],
  { cwd: root, stdio: "inherit" },
);
// Ctrl-C reaches the server as well, which then ends by itself.
process.on("SIGINT", () => {});
process.on("SIGTERM", () => server.kill("SIGTERM"));
server.on("exit", (code) => process.exit(code === null ? 1 : code));
