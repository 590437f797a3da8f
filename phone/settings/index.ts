/*
 * Settles the settings once, when the module loads: from the page's "settings" element in a
 * browser, else from an environment variable. Absent or blank text gives a private copy of the
 * neutral settings.
 */
import { inBrowser } from "../inBrowser";
import { neutral } from "./neutral";
import type { Settings } from "./Settings";

export type { Settings } from "./Settings";

function readSettings(text: string): Settings {
  const given: Partial<Settings> = JSON.parse(text);
  // Compares top-level keys only; a key missing deeper down goes unnoticed here.
  const missing = Object.keys(neutral).filter((key) => !(key in given));
  if (missing.length) throw new Error(`These settings are missing: ${missing.join(", ")}`);
  return given as Settings;
}

const text = inBrowser ? document.getElementById("settings")?.textContent : process.env.KINETRA_SETTINGS;

export const settings: Settings = text?.trim() ? readSettings(text) : structuredClone(neutral);
