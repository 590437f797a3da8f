/*
 * Draws the pictures for the sports as strings of SVG. Landscapes and objects are separate
 * fragments, and `on` joins ground, landscape and object into one scene. SVG paints in document
 * order, so whatever comes later in a string covers what came before. The scenes are put together
 * once, when the module loads, so each fragment must be defined above `sportScenes`.
 */
import { scene } from "@ui/Pictures/drawing";
import { at, ground } from "@ui/Pictures/pieces";
import { things } from "@ui/Pictures/things";

const cloud = `<path d="M-30 14c0-9 8-15 16-13 5-12 24-12 28 1 10 0 14 7 13 14h-57z" fill="#ffffff" stroke="#c9c9c9"/>`;

/**
 * The clouds come first so that the land can cover them, and the dashed white track comes last, on
 * top of the green.
 */
const hills = `${at(-80, -74, cloud)}${at(70, -88, cloud, 0.8)}
  <path d="M-132 62c30-30 66-38 104-30 40 8 78 0 104-18 20-14 42-14 56-2v66c0 12-8 20-20 20H-112c-12 0-20-10-20-22z" fill="#bdd731"/>
  <path d="M-132 84c60-22 128 14 264-24" stroke="#ffffff" stroke-width="5" stroke-dasharray="14 12"/>`;

/**
 * The order matters: the white caps lie on the grey peaks, and the grass comes last to hide their
 * feet.
 */
const mountains = `${at(-96, -78, cloud)}
  <path d="M-134 96L-58-52l44 70 42-96 106 174z" fill="#9aa9a4"/>
  <path d="M-58-52l-19 37 17-8 17 12 9-8zM28-78L8-32l20-9 15 12 14-10z" fill="#ffffff"/>
  <path d="M-134 96c40-30 90-34 130-22s90 8 138-16v38z" fill="#bdd731"/>`;

const snow = `${at(-96, -84, cloud)}
  <path d="M60-6l18-34 18 34h-10l14 26H56l14-26zM104 10l12-24 12 24h-7l9 18h-28l9-18z" fill="#08b26b"/>
  <path d="M-134 96V-44C-70-40-20 30 134 42v54z" fill="#ffffff"/>
  <path d="M-120-14C-60 0-20 50 110 66" stroke="#c9d6de" stroke-width="4"/>`;

/**
 * Each wave starts at -112 and has eight arcs of 28, so it ends at 112. The `t` command mirrors
 * the arc before it, which makes crests and troughs alternate. The ladder is drawn twice along the
 * same path, 9 wide in white and then 4 wide, which leaves a white rim of 2.5 on both sides; a
 * change to one path must be made to the other.
 */
const water = `<path d="M-134-20h268v104c0 8-5 12-12 12h-244c-7 0-12-4-12-12z" fill="#8fd3ee"/>
  ${[6, 34, 62].map((y) => `<path d="M-112 ${y}q14-12 28 0t28 0 28 0 28 0 28 0 28 0 28 0 28 0" stroke="#ffffff" stroke-width="4"/>`).join("")}
  <path d="M-134-20h268" stroke-width="4"/>
  <path d="M66 40v-96a10 10 0 0 0-20 0M106 40v-96a10 10 0 0 0-20 0M66 4h40M66 26h40" stroke="#ffffff" stroke-width="9"/><path d="M66 40v-96a10 10 0 0 0-20 0M106 40v-96a10 10 0 0 0-20 0M66 4h40M66 26h40" stroke-width="4"/>`;

const goggles = `<path d="M-54 0c-10-4-16-14-16-26M54 0c10-4 16-14 16-26" stroke="#ff8a19" stroke-width="7"/>
  <path d="M-52-12c0-8 8-12 24-12s22 6 22 14-8 20-26 20-20-14-20-22zM52-12c0-8-8-12-24-12S6-18 6-10s8 20 26 20 20-14 20-22z" fill="#bdd731"/><path d="M-6-8H6" stroke-width="5"/>`;

/**
 * `color` fills the outer plates only. The bar comes first, so the plates cover it, and left and
 * right mirror each other around 0.
 */
const weights = (color: string) =>
  `<path d="M-104 0h208" stroke-width="8"/>
  <g fill="${color}"><rect x="-84" y="-42" width="20" height="84" rx="6"/><rect x="64" y="-42" width="20" height="84" rx="6"/></g>
  <g fill="#444444"><rect x="-62" y="-28" width="13" height="56" rx="5"/><rect x="49" y="-28" width="13" height="56" rx="5"/></g>`;

const mat = `<path d="M-120 74h240l-22 22H-98z" fill="#d5e67a"/>`;

const treadmill = `<path d="M-104 78h196l8 16h-212z" fill="#444444"/><path d="M-92 70H84" stroke-width="10"/>
  <path d="M82 74L58-52H20" stroke-width="7"/><rect x="14" y="-78" width="52" height="30" rx="6" fill="#bdd731"/><path d="M26-62h26" stroke-width="4"/>`;

const skis = `<path d="M-92 40L52-46c8-5 16-4 22 2M-74 62L70-24c8-5 16-4 22 2" stroke="#ff8a19" stroke-width="10"/>
  <path d="M-34 4l16 26M-62-62l62 104M46-84L96 24" stroke-width="4"/>
  <path d="M-68-54l12-8M40-76l13-6" stroke-width="8"/><path d="M-10 42l18-9M87 25l18-7" stroke-width="4"/>`;

/**
 * The board is centred on the origin, from -96 to 96 and from -17 to 17, so the rotation turns it
 * about its own middle.
 */
const board = `<g transform="rotate(-30)"><rect x="-96" y="-17" width="192" height="34" rx="17" fill="#ff8a19"/>
  <path d="M-40-17v34M-26-17v34M26-17v34M40-17v34" stroke-width="5"/></g>`;

const signpost = `<path d="M0 78V-50" stroke-width="7"/><path d="M-8-44h62l16 15-16 15H-8z" fill="#f6e3a8"/><path d="M8-4h-62l-16 14 16 14H8z" fill="#f6e3a8"/>`;

/**
 * An empty `place` is allowed and leaves just the ground behind the object, as for the treadmill.
 */
const on = (place: string, thing: string) => scene(`${ground}${place}${thing}`);
/**
 * Replaces every occurrence, so all parts drawn in `currentColor` change together, while parts
 * with a fixed colour stay as they are.
 */
const inColor = (thing: string, color: string) => thing.replaceAll("currentColor", color);

/** Shown if an activity has neither a map nor a graph. */
export const sportScenes = {
  run: on(hills, at(-70, -52, inColor(things.shoe, "#ff8a19"), 1.3)),
  cycle: on(hills, at(-78, -58, inColor(things.bike, "#ffffff"), 1.5)),
  swim: on(water, at(-34, -42, goggles)),
  treadmill: on("", treadmill),
  weights: on(mat, at(0, 26, weights("#ff8a19"))),
  indoorCycle: on(mat, at(-78, -62, inColor(things.bike, "#bdd731"), 1.5)),
  hike: on(mountains, at(60, 12, signpost, 0.9)),
  ski: on(snow, at(-6, 14, skis, 0.9)),
  snowboard: on(snow, at(-8, 10, board)),
  trailRun: on(mountains, at(-60, -10, inColor(things.shoe, "#ff8a19"), 1.1)),
};
