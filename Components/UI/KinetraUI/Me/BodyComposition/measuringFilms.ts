/*
 * Builds the five short films of the measuring tutorial from layers of drawings. A layer has a
 * picture, a place and, where it changes, a move that turns the time into an offset or opacity.
 * The helpers at the top keep the band alike in the films that show it upright. The order of the
 * exported list is that of the tutorial's pages.
 */
import type { Picture } from "@framework";
import checkFat from "@phosphor-icons/core/fill/check-fat-fill.svg?raw";
import chart from "@phosphor-icons/core/regular/chart-donut.svg?raw";
import person from "@phosphor-icons/core/regular/person.svg?raw";
import play from "@phosphor-icons/core/regular/play.svg?raw";
import { layeredFilm } from "@ui/Films/layeredFilm";
import { holding, pressing, shaking, shown } from "@ui/Films/moves";
import { progress } from "@ui/Films/progress";
import { DARK, drawing } from "@ui/Pictures/drawing";
import { finger } from "@ui/Pictures/finger";
import { hand } from "@ui/Pictures/hand";
import { at, band, glyph, phone, sensor } from "@ui/Pictures/pieces";

const STRAP = "#bdd731";
const SIZE = 1.25;

const picture = (pieces: string, scale = SIZE): Picture => drawing(pieces, { width: 96, height: 156, scale });

/**
 * The face is raised by 7 to sit on the display, clear of the sensor.
 */
const measuringBand = (face = "") => picture(band(STRAP, sensor + at(0, -7, face)));
const bandWith = (svg: string) => measuringBand(glyph(svg, 24));

/**
 * A circle of radius 10 is about 63 around, so the dash covers the given share: 0.4 draws 25.2 of
 * 63. The rotation makes the arc start at the top and not at the right.
 */
const ring = (share: number) =>
  measuringBand(
    `<circle r="10" stroke="#5d5d5d" stroke-width="3"/>
    <circle r="10" stroke="${STRAP}" stroke-width="3" stroke-dasharray="${63 * share} 63" transform="rotate(-90)"/>`,
  );

/** The sensor is below the band's display. */
const fingerOnSensor = { picture: finger, x: 4, y: 66 };

const wear = layeredFilm(3.5, [
  { picture: drawing(hand, { width: 130, height: 190 }), x: 0, y: 0 },
  {
    picture: drawing(`<g transform="rotate(90)">${band(STRAP, sensor)}</g>`, {
      width: 92,
      height: 96,
      scale: 0.55,
    }),
    x: 0,
    y: 68,
    // The offset shrinks from 60 to 0 as the progress goes from 0 to 1; halfway the band is still
    // 30 away from its place.
    move: (time) => ({ y: 60 * (1 - progress(time, 0.4, 1.6)), opacity: progress(time, 0.2, 0.6) }),
  },
]);

/**
 * The play icon and the press both use 2, so the face changes with the touch; move them together.
 */
const choose = layeredFilm(4, [
  { picture: bandWith(person), x: 0, y: 0 },
  { picture: bandWith(play), x: 0, y: 0, move: shown(2) },
  { ...fingerOnSensor, move: pressing(2, 3) },
]);

const touch = layeredFilm(3.5, [
  { picture: bandWith(person), x: 0, y: 0 },
  { ...fingerOnSensor, move: holding(1) },
]);

const STEPS = [0, 0.2, 0.4, 0.6, 0.8, 1];

const keepStill = layeredFilm(5, [
  ...STEPS.map((share, index) => ({
    picture: ring(share),
    x: 0,
    y: 0,
    // For the six rings shown gets -0.25, 0.35, 0.95, 1.55, 2.15 and 2.75. It is spread last, so
    // its values win where both moves set the same one.
    move: (time: number) => ({ ...shaking(3.6, 4.4)(time), ...shown(0.6 * index - 0.25)(time) }),
  })),
  { ...fingerOnSensor, move: holding(0) },
]);

/**
 * The chart has the same place as the phone and comes later, so it appears on the phone's screen.
 */
const result = layeredFilm(4, [
  { picture: bandWith(checkFat), x: 55, y: 0 },
  { picture: picture(phone()), x: -55, y: 0, move: shown(0.8) },
  { picture: picture(glyph(chart, 56, DARK)), x: -55, y: 0, move: shown(1.8) },
]);

export const measuringFilms = [wear, choose, touch, keepStill, result];
