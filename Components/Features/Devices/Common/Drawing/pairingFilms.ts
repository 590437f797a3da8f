/*
 * Composes the short films that explain pairing, each as a stack of still pictures with a position
 * and, where needed, a move that sets its timing. The device comes from the caller's drawing
 * function, while the phone, finger and marks are shared. Later layers lie over earlier ones, so
 * the order of the arrays matters as much as the times.
 */
import { icon } from "@framework";
import checkCircle from "@phosphor-icons/core/fill/check-circle-fill.svg?raw";
import plus from "@phosphor-icons/core/regular/device-mobile.svg?raw";
import gear from "@phosphor-icons/core/regular/gear-six.svg?raw";
import add from "@phosphor-icons/core/regular/plus-circle.svg?raw";
import { layeredFilm } from "@ui/Films/layeredFilm";
import { pressing, shown } from "@ui/Films/moves";
import { drawing } from "@ui/Pictures/drawing";
import { finger } from "@ui/Pictures/finger";
import { at, glyph, phone } from "@ui/Pictures/pieces";
import type { DrawDevice } from "./familyPictures";

const STRAP = "#bdd731";
const tick = icon(checkCircle, "#079e5f", 44);

/**
 * Devices and phones share this canvas, so the same scale gives them matching sizes.
 */
const picture = (pieces: string, scale = 1) => drawing(pieces, { width: 96, height: 156, scale });
const emptyPhone = picture(phone(), 1.2);
/**
 * Uses the same scale of 1.2 as emptyPhone. Marks placed at the phone's x and y therefore keep
 * their place on its screen; changing one scale means changing the other.
 */
const marks = (pieces: string) => drawing(pieces, { width: 72, height: 120, scale: 1.2 });

/** Opens the watch's menu, its settings, the phone, and a new pairing. */
export const watchMenuFilm = (draw: DrawDevice) => {
  // The order is settings, phone, new pairing: `plus` holds the device-mobile icon and `add` the
  // plus in a circle. The film below matches these pictures to its three times by index, so both
  // lists need the same length.
  const menu = [gear, plus, add].map((svg) => picture(draw(STRAP, glyph(svg, 40)), 1.25));
  return layeredFilm(
    5,
    [0, 1.6, 3.2].map((from, index) => ({ picture: menu[index], x: 0, y: 0, move: shown(from - 0.25) })),
  );
};

/** A press on the button wakes the band, and then the phone finds it. */
export const wakeFilm = (draw: DrawDevice) =>
  layeredFilm(4, [
    { picture: picture(draw(STRAP), 1.2), x: 60, y: 0 },
    { picture: picture(draw(STRAP, at(0, -7, glyph(add, 24))), 1.2), x: 60, y: 0, move: shown(1.2) },
    { picture: finger, x: 64, y: 62, move: pressing(1.2) },
    { picture: emptyPhone, x: -60, y: 0, move: shown(2.2) },
  ]);

/**
 * The rectangle runs from -12 to 12 both ways, so x and y name the middle of the tile, and content
 * drawn around the origin lands in its centre.
 */
const tile = (x: number, y: number, color: string, content = "") =>
  at(x, y, `<rect x="-12" y="-12" width="24" height="24" rx="4" fill="${color}"/>${content}`);

/** A finger chooses one of the devices on the phone's screen. */
export const chooseFilm = (draw: DrawDevice) => {
  // One tiny white device serves all three tiles, which differ in their background colour.
  const device = at(0, 0, draw("#ffffff"), 0.13);
  const tiles =
    tile(-14, -6, "#00ebbd", device) + tile(14, -6, "#08aaff", device) + tile(-14, 22, "#ffdc51", device);
  // Frames the second tile. The frame spans -1 to 29 and -21 to 9, so its middle is (14, -6), the
  // same as that tile's, with 3 units to spare on each side. Move both together.
  const chosen = `<rect x="-1" y="-21" width="30" height="30" rx="6" stroke="#444444" stroke-width="4"/>`;
  return layeredFilm(4, [
    { picture: emptyPhone, x: 0, y: 0 },
    { picture: marks(tiles), x: 0, y: 0, move: shown(0.4) },
    { picture: marks(chosen), x: 0, y: 0, move: shown(2) },
    { picture: finger, x: 22, y: 22, move: pressing(2) },
  ]);
};

/**
 * Its digits are not drawn in the film; its length sets how many dots appear.
 */
const PIN = "482615";
/**
 * Dots stand 10 units apart around the middle: index 0 lies at -25 and index 5 at 25. Another
 * number of digits would need another start to stay centred.
 */
const digit = (index: number) =>
  marks(`<circle cx="${-25 + 10 * index}" cy="-8" r="3.5" fill="#444444" stroke="none"/>`);

/** The PIN on the device's display is typed into the phone. */
export const pinFilm = (draw: DrawDevice, lines: string[]) => {
  // Centres the lines vertically around -1, at 16 units per line. One line gets y = -1; two lines
  // get -1 - 8 = -9 and -1 + 8 = 7.
  const text = lines
    .map((line, index) => `<text y="${-1 + 16 * (index - (lines.length - 1) / 2)}">${line}</text>`)
    .join("");
  const face = `<g fill="#ffffff" stroke="none" font-family="sans-serif" font-size="13" font-weight="700" text-anchor="middle">${text}</g>`;
  const line = `<path d="M-28 2h56" stroke="#bdd731" stroke-width="3"/>`;
  // The dots follow each other by 0.4, from 0.8 for the first to 0.8 + 0.4 * 5 = 2.8 for the
  // sixth. The tick's 3.6 comes after that, so a longer PIN would need later times here.
  return layeredFilm(5, [
    { picture: emptyPhone, x: -60, y: 0 },
    { picture: marks(line), x: -60, y: 0 },
    { picture: picture(draw(STRAP, face), 1.2), x: 62, y: 0 },
    ...Array.from(PIN, (_, index) => ({
      picture: digit(index),
      x: -60,
      y: 0,
      move: shown(0.8 + 0.4 * index),
    })),
    { picture: tick, x: -60, y: 40, move: shown(3.6) },
  ]);
};
