/*
 * Installs the packages, then exits with 0 or 1 as the benchmark succeeds or fails.
 */
import { installPackages } from "./install.mjs";
import { run } from "./run.mjs";

installPackages();
const isWithinLimits = run("node", ["--import", "tsx", "tests/bench/run.ts", ...process.argv.slice(2)]);
process.exit(isWithinLimits ? 0 : 1);
