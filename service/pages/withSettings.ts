import type { Settings } from "../../phone/settings/Settings";

const PLACE = /(<script[^>]* id="settings"[^>]*>)[^<]*(?=<\/script>)/;

/** Writes the settings into the page, escaped so that no text can end the script. */
export function withSettings(page: string, settings: Settings): string {
  const text = JSON.stringify(settings).replaceAll("<", "\\u003c");
  return page.replace(PLACE, (_, start) => start + text);
}
