/*
 * Looks for a Chromium or Chrome that can be executed, and returns its path or undefined.
 */
import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"];

const runs = (file) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

/** The browser named in CHROMIUM, else the first one on PATH. */
export function findChromium() {
  const { CHROMIUM, PATH = "" } = process.env;
  if (CHROMIUM) return runs(CHROMIUM) ? CHROMIUM : undefined;
  const folders = PATH.split(delimiter);
  // The order of names counts before that of folders: `chromium` in the last folder wins over
  // `google-chrome` in the first.
  return NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find(runs);
}
