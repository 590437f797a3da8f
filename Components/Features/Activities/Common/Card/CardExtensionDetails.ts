/*
 * Turns a personal best into the colour, title and optional value of the strip; without an entry
 * or a title there is no strip.
 */
import type { AppImpl, PersonalBestEntry } from "@framework";
import { Theme } from "@ui/Theme/Theme";

/** The strip below a card that announces a personal best. */
export type CardExtensionDetails = { color: string; title: string; value?: string };

export function getCardExtension(
  app: AppImpl,
  entry: PersonalBestEntry | undefined,
): CardExtensionDetails | undefined {
  const title = entry && app.getPersonalBests().getTitle(entry);
  if (!title) return;
  // Other types of entry show their title alone.
  const value = entry.type === "zone" ? app.getPersonalBests().getFormatedValueUnit(entry) : undefined;
  return { color: Theme.colors.medalColors[entry.medal], title, value };
}
