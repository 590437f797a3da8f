/*
 * Builds two pictures once, on import: a dark timer icon, and a scene of a bear beside a phone
 * with a crossed-out wifi sign.
 */
import { icon } from "@framework";
import timer from "@phosphor-icons/core/regular/timer.svg?raw";
import wifiSlash from "@phosphor-icons/core/regular/wifi-slash.svg?raw";
import { arms, bear } from "@ui/Pictures/bear";
import { DARK, scene } from "@ui/Pictures/drawing";
import { at, glyph, ground, phone } from "@ui/Pictures/pieces";

export const ic_workout_darkgray = icon(timer, DARK);

export const graphic_error_B02 = scene(
  ground + at(-52, 34, bear(arms.down)) + at(62, 22, phone(glyph(wifiSlash, 50, DARK))),
);
