import { spawnSync } from "node:child_process";
import { installPackages, root } from "./install.mjs";

installPackages();
const bench = ["--import", "tsx", "tests/bench/run.ts", ...process.argv.slice(2)];
process.exit(spawnSync(process.execPath, bench, { cwd: root, stdio: "inherit" }).status ?? 1);
