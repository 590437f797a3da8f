import pointingFilled from "@phosphor-icons/core/fill/hand-pointing-fill.svg?raw";
import pointing from "@phosphor-icons/core/regular/hand-pointing.svg?raw";
import { DARK, drawing } from "./drawing";
import { glyph } from "./pieces";

/** Points upwards. */
export const finger = drawing(glyph(pointingFilled, 56, "#ffffff") + glyph(pointing, 56, DARK), {
  width: 60,
  height: 60,
});
