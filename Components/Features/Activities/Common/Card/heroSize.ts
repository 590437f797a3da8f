import { Theme } from "@ui/Theme/Theme";

const MARGINS = 2 * 16;

/** Size of the map, graph or picture at the top of a card, in points. */
export function getHeroSize() {
  const width = Theme.columnWidth() - MARGINS;
  return { width, height: Math.round(width / 1.9) };
}
