/*
 * Draws the pictures of a day as SVG: landscapes for the time of day, landscapes with the symbol
 * of a goal, and goal icons in two colours. `forEach` walks the keys of a table and makes a
 * picture for each, so a new key in `weathers` or `goalThings` reaches both the banners and the
 * scenes. The exported tables are filled once, when the module loads.
 */
import { icon, type Picture } from "@framework";
import fire from "@phosphor-icons/core/assets/regular/fire.svg?raw";
import footprints from "@phosphor-icons/core/assets/regular/footprints.svg?raw";
import path from "@phosphor-icons/core/assets/regular/path.svg?raw";
import timer from "@phosphor-icons/core/assets/regular/timer.svg?raw";
import { things } from "@ui/Pictures/things";
import type { GoalGraphicKey } from "../Day/dayGoal";
import type { TimeRef } from "../Day/timeOfDay";
import { landscape, type Weather } from "./landscape";

/**
 * Positions count from the middle of the horizon, with y growing downwards: `sun(-70, -14)` stands
 * low on the left, `sun(-40, -36)` higher and nearer the middle.
 */
const sun = (x: number, y: number) =>
  `<circle cx="${x}" cy="${y}" r="14" fill="#f6d98a"/><path d="M${x} ${y - 22}v-5M${x - 22} ${y}h-5M${x + 22} ${y}h5M${x - 16} ${y - 16}l-3-3M${x + 16} ${y - 16}l3-3"/>`;
const cloud = (x: number, y: number) =>
  `<path d="M${x} ${y}c-12 0-12-14 0-14 2-12 20-12 23-2 14-2 16 16 2 16z"/>`;
const birds = `<path d="M52-46q5-5 8 0q5-5 8 0M78-34q4-4 7 0q4-4 7 0" fill="none"/>`;
const night = `<path d="M-52-58a17 17 0 1 0 18 22 14 14 0 0 1-18-22z" fill="#f6e3a8"/>
  <path d="M20-48v6M17-45h6M74-36v6M71-33h6M-110-40v6M-113-37h6M116-52v6M113-49h6" stroke="#f6e3a8"/>`;

const green = { far: "#e4edbb", near: "#bdd731" };

/**
 * The only weather with a `house` colour, which fills the cottage's window; the others get the
 * white default of `landscape`.
 */
const evening: Weather = {
  sky: "#46536b",
  far: "#5f7a5a",
  near: "#4d8a4f",
  above: night,
  house: "#f6d98a",
};

const weathers: Record<TimeRef, Weather> = {
  weeHoursSummary: evening,
  eveningSummary: evening,
  morningSummary: { ...green, sky: "#fdf0d2", above: `${sun(-70, -14)}${birds}` },
  middaySummary: { ...green, sky: "#e2f2fa", above: `${sun(-40, -36)}${cloud(10, -28)}` },
  dailySummary: { ...green, sky: "#f1f5e3", above: `${cloud(-90, -32)}${cloud(10, -28)}` },
};

const goalThings: Record<GoalGraphicKey, string> = {
  steps_sum: things.steps,
  energy_sum: things.flame,
  distance_sum: things.way,
  active_time_sum: things.watch,
};

const glory = `<path d="M-86-30l6 4M-74-56l4 6M86-32l-6 4M72-58l-4 6M0-72v-7M-40-66l3 6M40-66l-3 6" stroke="#bd0084" stroke-width="4"/>`;

/**
 * Takes the size first and the key later, so that the result fits the `make` parameter of
 * `forEach`. `size` scales the marks and the symbol together: the symbol's own .6 becomes .51 in a
 * banner and 1.2 in a scene.
 */
const celebrate = (width: number, height: number, size: number) => (key: GoalGraphicKey) =>
  landscape(
    width,
    height,
    { ...green, sky: "#f7fadf", above: "" },
    `<g transform="scale(${size})">${glory}<g transform="translate(-30 -62) scale(.6)" color="#08b26b">${goalThings[key]}</g></g>`,
  );

/**
 * `Object.keys` and `Object.fromEntries` lose the key type, hence the two casts. They hold as long
 * as the table has no keys beyond its type.
 */
const forEach = <Key extends string, Value>(keys: Record<Key, unknown>, make: (key: Key) => Value) =>
  Object.fromEntries((Object.keys(keys) as Key[]).map((key) => [key, make(key)])) as Record<Key, Value>;

/**
 * Width and height. `as const` keeps this a tuple, which TypeScript needs to spread it into fixed
 * parameters.
 */
const BANNER = [380, 80] as const;
const SCENE = [390, 340] as const;

/** For cards. */
export const timeBanners = forEach(weathers, (time) => landscape(...BANNER, weathers[time]));
export const goalBanners = forEach(goalThings, celebrate(...BANNER, 0.85));

/** For the top of a day's page. */
export const timeScenes = forEach(weathers, (time) => landscape(...SCENE, weathers[time]));
export const goalScenes = forEach(goalThings, celebrate(...SCENE, 2));

const goalDrawings: Record<GoalGraphicKey, string> = {
  steps_sum: footprints,
  energy_sum: fire,
  distance_sum: path,
  active_time_sum: timer,
};
const inColor = (color: string) =>
  forEach(goalDrawings, (key): Picture => icon(goalDrawings[key], color, 40));

export const achievedIcons = inColor("#c30087");
export const pendingIcons = inColor("#c8c8c8");
