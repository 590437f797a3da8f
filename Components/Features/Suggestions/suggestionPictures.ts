/*
 * Composes the pictures of the suggestion cards from SVG fragments: pieces such as the bear or the
 * watch are placed with at, joined as strings and wrapped in a scene. The order of joining
 * matters, because SVG paints later fragments over earlier ones. It all happens once, when the
 * module is loaded.
 */
import chart from "@phosphor-icons/core/regular/chart-line-up.svg?raw";
import heart from "@phosphor-icons/core/regular/heart.svg?raw";
import pause from "@phosphor-icons/core/regular/pause.svg?raw";
import question from "@phosphor-icons/core/regular/question.svg?raw";
import { arms, bear } from "@ui/Pictures/bear";
import { cardScene as scene } from "@ui/Pictures/drawing";
import { at, bubble, glyph, phone, signal, star, watch } from "@ui/Pictures/pieces";

const ACCENT = "#bdd731";
const GREEN = "#08b26b";
const YELLOW = "#f6e3a8";
const BLUE = "#7cc4f0";
const DARK = "#444444";
const STRAP = "#5d5d5d";

/**
 * Six short diagonal strokes. The index pairs each x with its y and takes the three colours in
 * turn: index 3 stands at 60, -58 and is back at ACCENT, as 3 % 3 is 0.
 */
const confetti = [-96, -74, -58, 60, 78, 98]
  .map((x, index) =>
    at(
      x,
      [-40, 6, -62, -58, -8, -44][index],
      `<path d="M-4-4l8 8" stroke="${[ACCENT, GREEN, YELLOW][index % 3]}" stroke-width="5"/>`,
    ),
  )
  .join("");

const companion = (pose: string) => at(0, 6, bear(pose));
/**
 * A bar 40 wide, centred on x, with its foot at y 70. For x -66 and height 44 the path starts at
 * -86, 70, rises to 26, runs right to -46 and drops back.
 */
const column = (x: number, height: number, color: string) =>
  `<path d="M${x - 20} 70v-${height}h40v${height}z" fill="${color}"/>`;

/**
 * In graphic_cohorts_card the star at y -42 stands over the tallest column, whose top is at 70 -
 * 92 = -22.
 */
export const suggestionPictures = {
  graphic_welcome1: scene(confetti + companion(arms.cheering)),
  graphic_welcome2: scene(
    at(-34, 0, companion(arms.waving)) + at(58, 0, watch(STRAP, glyph(heart, 34)), 0.9),
  ),
  graphic_error_B01a: scene(
    at(-30, 0, companion(arms.down)) +
      at(
        60,
        -32,
        `<path d="M-32-26h64v46h-40l-14 14v-14h-10z" fill="#ffffff"/>${at(0, -3, glyph(question, 34, DARK))}`,
      ),
  ),
  graphic_movingtime: scene(
    at(0, -4, watch(STRAP, glyph(pause, 40)), 0.9) +
      `<path d="M-104 20h40M-96 0h28M64 20h40M68 0h28" stroke="${ACCENT}" stroke-width="4"/>`,
  ),
  graphic_helpusimprove: scene(
    at(-52, -4, phone(glyph(chart, 44, GREEN)), 0.9) +
      at(8, -4, signal) +
      at(62, 0, `<circle r="32" fill="${ACCENT}"/>${glyph(heart, 40, DARK)}`),
  ),
  graphic_cohorts_card: scene(
    column(-66, 44, "#e4e9d3") +
      column(-22, 70, ACCENT) +
      column(22, 92, GREEN) +
      column(66, 58, "#e4e9d3") +
      at(22, -42, star(18, YELLOW)),
  ),
  graphic_vantaro_intro_noband: scene(
    at(-70, 34, bubble(22, BLUE)) +
      at(2, 4, bubble(50, GREEN)) +
      at(2, 4, star(24, "#ffffff")) +
      at(76, 22, bubble(30, "#b96ad9")) +
      at(76, 22, star(14, "#ffffff")),
  ),
};
