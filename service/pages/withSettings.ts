import type { Settings } from "../../phone/settings/Settings";

const PLACE = /(<script[^>]* id="settings"[^>]*>)[^<]*(?=<\/script>)/;

/** Puts the settings into their place in the page, where no text of theirs can end the script. */
export function withSettings(page: string, settings: Settings): string {
  const text = JSON.stringify(settings).replaceAll("<", "\\u003c");
  return page.replace(PLACE, (_, start) => start + text);
}
