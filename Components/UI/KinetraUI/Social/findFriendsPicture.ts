/*
 * Draws two people on coloured discs with a bear between them. The bear comes last in the string,
 * so SVG paints it over the discs.
 */
import users from "@phosphor-icons/core/fill/user-fill.svg?raw";
import { arms, bear } from "@ui/Pictures/bear";
import { cardScene } from "@ui/Pictures/drawing";
import { at, glyph } from "@ui/Pictures/pieces";

const person = (x: number, color: string) =>
  at(x, 12, `<circle r="30" fill="${color}"/>${glyph(users, 36, "#ffffff")}`);

export const graphic_findfriends = cardScene(
  person(-76, "#7cc4f0") + person(76, "#08b26b") + at(0, 4, bear(arms.down), 0.95),
);
