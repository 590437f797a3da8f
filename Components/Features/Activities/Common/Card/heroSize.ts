import { Theme } from "@ui/Theme/Theme";

const MARGINS = 2 * 16;
const width = Theme.screenWidth() - MARGINS;

/** Size of the map, graph or picture at the top of a card, in points. */
export const heroSize = { width, height: Math.round(width / 1.9) };
