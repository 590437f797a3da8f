import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";

const CHROMIUMS = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"];

const runs = (file) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

/** The program that the environment variable names, else the first one on PATH. */
function find(variable, names) {
  const { [variable]: named, PATH = "" } = process.env;
  if (named) return runs(named) ? named : undefined;
  const folders = PATH.split(delimiter);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(runs);
}

export const findChromium = () => find("CHROMIUM", CHROMIUMS);
export const findFirefox = () => find("FIREFOX", ["firefox-esr", "firefox"]);
/** The driver needs a screen for the browser's window. */
export const findWebkitDriver = () =>
  find("XVFB_RUN", ["xvfb-run"]) && find("WEBKIT_DRIVER", ["WebKitWebDriver"]);
