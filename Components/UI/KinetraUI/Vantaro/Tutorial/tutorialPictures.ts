/*
 * Composes the tutorial's drawings from SVG text. The `?raw` imports give the icons as strings;
 * helpers place and color them, and page() sets the joined pieces on a common ground in one
 * format. SVG paints in document order, so in each sum a later piece covers an earlier one. The
 * pictures are built once, when the module loads.
 */
import heart from "@phosphor-icons/core/fill/heart-fill.svg?raw";
import heartbeat from "@phosphor-icons/core/regular/heartbeat.svg?raw";
import moon from "@phosphor-icons/core/regular/moon.svg?raw";
import run from "@phosphor-icons/core/regular/person-simple-run.svg?raw";
import walk from "@phosphor-icons/core/regular/person-simple-walk.svg?raw";
import sun from "@phosphor-icons/core/regular/sun.svg?raw";
import wind from "@phosphor-icons/core/regular/wind.svg?raw";
import { arms, bear } from "@ui/Pictures/bear";
import { drawing } from "@ui/Pictures/drawing";
import { at, bubble, flag, glyph, star, watch } from "@ui/Pictures/pieces";

const GREEN = "#08b26b";
const PURPLE = "#b96ad9";
const ORANGE = "#f2803f";
const BLUE = "#7cc4f0";
const RED = "#f2597f";
const WHITE = "#ffffff";
const STRAP = "#5d5d5d";

/**
 * The ellipse comes first and so lies behind the pieces. It has no cx, which puts its center at x
 * = 0, and the pieces are placed to the left and right of that.
 */
const page = (pieces: string) =>
  drawing(`<ellipse cy="92" rx="130" ry="8" fill="#f1f1f2" stroke="none"/>${pieces}`, {
    width: 320,
    height: 206,
  });

/**
 * The icon grows with its disc: 36 at the default radius of 30, and 72 at a radius of 60.
 */
const sign = (svg: string, color: string, radius = 30) =>
  `${bubble(radius, color)}${glyph(svg, radius * 1.2, WHITE)}`;

/**
 * A block 52 wide, centered on x and standing on y = 90: step(-84, 130) spans -110 to -58 and
 * reaches up to y = -40. Centers 56 apart leave gaps of 4.
 */
const step = (x: number, height: number, color: string) =>
  `<path d="M${x - 26} 90v-${height}h52v${height}z" fill="${color}"/>`;

/**
 * The tutorial's page table refers to these keys by name, so a renamed key must change there too.
 */
export const tutorialPictures = {
  vantaro_tutorial_step1: page(at(-40, 22, bear(arms.waving)) + at(76, 10, sign(heart, RED, 44))),
  vantaro_tutorial_step1_1: page(
    at(-84, 10, glyph(wind, 64, BLUE)) +
      at(0, 8, watch(STRAP, glyph(heartbeat, 40))) +
      at(86, 10, sign(run, GREEN, 38)),
  ),
  vantaro_tutorial_step2: page(
    step(-84, 130, "#e4e9d3") +
      step(-28, 98, "#bdd731") +
      step(28, 66, GREEN) +
      at(104, 54, bear(arms.cheering), 0.6) +
      `<path d="M-84-62L44 8m-20 2l20-2-6-19" stroke-width="4" transform="translate(10 -8)"/>`,
  ),
  vantaro_tutorial_step3: page(
    at(-96, -20, glyph(sun, 60, "#e0a800")) +
      at(0, 8, watch(STRAP, glyph(heart, 40))) +
      at(96, -20, glyph(moon, 56, BLUE)) +
      `<path d="M-112 56h50M62 56h50" stroke="#bdd731" stroke-width="4" stroke-dasharray="1 10"/>`,
  ),
  vantaro_tutorial_step4: page(
    at(-98, 60, sign(walk, BLUE, 28)) +
      at(-20, 44, sign(walk, GREEN, 42)) +
      at(84, 24, sign(run, PURPLE, 60)),
  ),
  vantaro_tutorial_step5_1: page(
    at(-30, 24, sign(walk, GREEN, 62)) + at(48, 88, flag()) + at(96, 62, sign(heart, BLUE, 24)),
  ),
  vantaro_tutorial_step5_2: page(
    at(-62, 24, bubble(58, PURPLE)) +
      at(-62, 24, star(28, WHITE)) +
      at(70, 10, bubble(74, ORANGE)) +
      at(70, 10, glyph(moon, 64, WHITE)),
  ),
  vantaro_tutorial_step6_1: page(
    at(0, 14, bubble(70, PURPLE)) + at(0, 14, star(44)) + at(104, -40, star(14)),
  ),
  vantaro_tutorial_step6_2: page(
    at(0, 24, bear(arms.cheering)) + at(-92, -26, star(30)) + at(0, -78, star(22)) + at(92, -26, star(30)),
  ),
};
