import { Theme } from "@ui/Theme/Theme";

const MARGINS = 2 * 16;
const width = Theme.screenWidth() - MARGINS;

/** Of the map, graph or picture on top of a card; maps need it in points. */
export const heroSize = { width, height: Math.round(width / 1.9) };
