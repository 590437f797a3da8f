/*
 * Builds the pictures of the metrics once, when the module is loaded. Each drawing is imported as
 * SVG text and passed to `icon` with one colour per theme, which gives a record of four pictures
 * under the drawing's name. A few drawings have a colour set of their own, and the rest use the
 * common one. The badges for table rows stand apart: they have one fixed colour and no themes.
 */
import { icon, type Picture } from "@framework/Pictures/icon";
import angle from "@phosphor-icons/core/assets/regular/angle.svg?raw";
import barbell from "@phosphor-icons/core/assets/regular/barbell.svg?raw";
import cake from "@phosphor-icons/core/assets/regular/cake.svg?raw";
import clockClockwise from "@phosphor-icons/core/assets/regular/clock-clockwise.svg?raw";
import dropHalf from "@phosphor-icons/core/assets/regular/drop-half.svg?raw";
import fire from "@phosphor-icons/core/assets/regular/fire.svg?raw";
import flagCheckered from "@phosphor-icons/core/assets/regular/flag-checkered.svg?raw";
import flagPennant from "@phosphor-icons/core/assets/regular/flag-pennant.svg?raw";
import footprints from "@phosphor-icons/core/assets/regular/footprints.svg?raw";
import gauge from "@phosphor-icons/core/assets/regular/gauge.svg?raw";
import golf from "@phosphor-icons/core/assets/regular/golf.svg?raw";
import heartbeat from "@phosphor-icons/core/assets/regular/heartbeat.svg?raw";
import listNumbers from "@phosphor-icons/core/assets/regular/list-numbers.svg?raw";
import metronome from "@phosphor-icons/core/assets/regular/metronome.svg?raw";
import moon from "@phosphor-icons/core/assets/regular/moon.svg?raw";
import mountains from "@phosphor-icons/core/assets/regular/mountains.svg?raw";
import path from "@phosphor-icons/core/assets/regular/path.svg?raw";
import percent from "@phosphor-icons/core/assets/regular/percent.svg?raw";
import skier from "@phosphor-icons/core/assets/regular/person-simple-ski.svg?raw";
import plusMinus from "@phosphor-icons/core/assets/regular/plus-minus.svg?raw";
import pulse from "@phosphor-icons/core/assets/regular/pulse.svg?raw";
import scales from "@phosphor-icons/core/assets/regular/scales.svg?raw";
import sneakerMove from "@phosphor-icons/core/assets/regular/sneaker-move.svg?raw";
import speedometer from "@phosphor-icons/core/assets/regular/speedometer.svg?raw";
import star from "@phosphor-icons/core/assets/regular/star.svg?raw";
import swimmingPool from "@phosphor-icons/core/assets/regular/swimming-pool.svg?raw";
import target from "@phosphor-icons/core/assets/regular/target.svg?raw";
import timer from "@phosphor-icons/core/assets/regular/timer.svg?raw";
import trendDown from "@phosphor-icons/core/assets/regular/trend-down.svg?raw";
import trendUp from "@phosphor-icons/core/assets/regular/trend-up.svg?raw";
import trophy from "@phosphor-icons/core/assets/regular/trophy.svg?raw";
import waves from "@phosphor-icons/core/assets/regular/waves.svg?raw";
import wind from "@phosphor-icons/core/assets/regular/wind.svg?raw";

/**
 * These names are keys, not promises about the colour: some drawings show a grey under "white" or
 * "black".
 */
export type PictureTheme = "white" | "light" | "dark" | "black";
/**
 * All four themes are required, so a lookup by theme needs no fallback.
 */
export type MetricIcons = Record<PictureTheme, Picture>;

/**
 * The keys become those of `metricPictures`, and its type follows from them. A drawing added here
 * is therefore available in all themes without further code, while renaming a key breaks the
 * places that use it.
 */
const DRAWINGS = {
  activity: pulse,
  ascent: trendUp,
  cadence: metronome,
  descent: trendDown,
  distance: path,
  duration: timer,
  elevation: mountains,
  energy: fire,
  fat: dropHalf,
  fitAge: cake,
  fitnessScore: star,
  gradient: angle,
  greensInRegulation: target,
  heartrate: heartbeat,
  movingTime: clockClockwise,
  muscle: barbell,
  pace: speedometer,
  par: plusMinus,
  percentage: percent,
  putts: flagPennant,
  runs: skier,
  score: listNumbers,
  sleep: moon,
  speed: gauge,
  steps: footprints,
  stride: sneakerMove,
  strokes: waves,
  swolf: swimmingPool,
  tee: golf,
  vo2max: wind,
  weight: scales,
};

type Colours = Record<PictureTheme, string>;

/**
 * The full set, used for each drawing that has no entry in `COLOURS`.
 */
const ALL: Colours = { white: "#ffffff", light: "#aaaaaa", dark: "#444444", black: "#000000" };
/**
 * The spread comes first so that the later key replaces its value: "black" becomes #444444, and
 * the other three stay as in `ALL`.
 */
const WITHOUT_BLACK: Colours = { ...ALL, black: ALL.dark };
/**
 * Built on the set above, so "black" is #444444 here too. With "white" replaced as well, only two
 * colours remain: #aaaaaa for white and light, #444444 for dark and black.
 */
const ONLY_GREYS: Colours = { ...WITHOUT_BLACK, white: ALL.light };

/**
 * Holds the exceptions only. The key type is taken from `DRAWINGS`, so an entry for a drawing that
 * does not exist fails to compile.
 */
const COLOURS: { [Name in keyof typeof DRAWINGS]?: Colours } = {
  fitnessScore: WITHOUT_BLACK,
  greensInRegulation: ONLY_GREYS,
  par: ONLY_GREYS,
  putts: ONLY_GREYS,
  score: ONLY_GREYS,
};

/**
 * Calls `icon` four times for one drawing, so the themes differ in nothing but the colour.
 */
const inColours = (svg: string, { white, light, dark, black }: Colours): MetricIcons => ({
  white: icon(svg, white),
  light: icon(svg, light),
  dark: icon(svg, dark),
  black: icon(svg, black),
});

/**
 * `Object.keys` is typed as plain strings; the cast brings back the names, which the lookups below
 * need.
 */
const names = Object.keys(DRAWINGS) as (keyof typeof DRAWINGS)[];

/**
 * `heartrate` has no entry in `COLOURS` and gets `ALL`, so its dark picture is #444444; `par` gets
 * `ONLY_GREYS`, so its white picture is #aaaaaa. `Object.fromEntries` loses the single keys, hence
 * the cast.
 */
export const metricPictures = Object.fromEntries(
  names.map((name) => [name, inColours(DRAWINGS[name], COLOURS[name] ?? ALL)]),
) as Record<keyof typeof DRAWINGS, MetricIcons>;

/** Marks on a row of a split table. */
export const rowBadges = {
  personalBest: icon(trophy, "#ffffff", 16),
  finish: icon(flagCheckered, "#ffffff", 16),
};
