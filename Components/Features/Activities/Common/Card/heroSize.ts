import { CardMargin } from "@ui/Controls/Cards/CardMargin";
import { Theme } from "@ui/Theme/Theme";
import { use } from "react";

/** Size of the map, graph or picture at the top of a card, in points. */
export function useHeroSize() {
  const width = Theme.columnWidth() - 2 * use(CardMargin);
  return { width, height: Math.round(width / 1.9) };
}
