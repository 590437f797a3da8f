/*
 * Turns a score into all that is needed to draw its bubble: zone, size, font, picture, opacity and
 * star. `createBubbleData` finds the zone, and `measure` picks the size and font by usage, from
 * the zone's range, a share of the container, or the separate table for the tab bar. The position
 * is left at 0, 0 for the caller to fill in.
 */
import type { Picture } from "@framework";
import { pictures } from "../Pictures/pictures";
import { clampScore, type FitScoreZone, type FitScoreZoneType, zoneOf } from "./fitScoreZones";

type BubbleUsage = "graph" | "dayView" | "summary" | "banner" | "button";
export type BubbleStyle = "primary" | "secondary" | "placeholder";

export type BubbleOptions = {
  usage?: BubbleUsage;
  style?: BubbleStyle;
  showValueInBubbleWhenZero?: boolean;
};

export type BubbleData = {
  type: FitScoreZoneType;
  /**
   * Counts the zones from the lowest, 0 to 3. The week layout uses it as an index into its zones.
   */
  band: number;
  formattedValue: string;
  bubbleSize: number;
  /** Free space on both sides of the number. Two bubbles may overlap by this much. */
  safeMargin: number;
  fontSize: number;
  imageBubble: Picture;
  opacity: number;
  /**
   * The score as it was given, not clamped, so 2500 stays 2500 although its size stops growing.
   */
  value: number;
  style?: BubbleStyle;
  star: boolean;
  x: number;
  y: number;
};

type Range = [min: number, max: number];
/** `range` is in points, or in shares of the size in the day view. */
type Look = { range: Range; font: number; star?: boolean };
type ZoneLooks = Record<"graph" | "primaryDay" | "secondaryDay" | "summary" | "banner", Look> & {
  buttonFont: number;
  picture: Picture;
};

/**
 * For each usage the ranges never go down from one zone to the next, so more points never give a
 * smaller bubble. Keep this when changing a number. In the graph the gaps, such as 40 to 46, also
 * make a change of zone visible.
 */
const looks: Record<FitScoreZoneType, ZoneLooks> = {
  inactive: {
    graph: { range: [24, 40], font: 14 },
    primaryDay: { range: [0.8, 0.85], font: 40 },
    secondaryDay: { range: [0.15, 0.2], font: 14 },
    summary: { range: [16, 20], font: 11 },
    banner: { range: [24, 24], font: 8 },
    buttonFont: 10,
    picture: pictures.bubble_blue_200x200,
  },
  active: {
    graph: { range: [46, 56], font: 16 },
    primaryDay: { range: [0.85, 0.9], font: 40 },
    secondaryDay: { range: [0.3, 0.35], font: 16 },
    summary: { range: [26, 30], font: 11 },
    banner: { range: [24, 24], font: 8 },
    buttonFont: 11,
    picture: pictures.bubble_green_200x200,
  },
  improving: {
    graph: { range: [64, 80], font: 18, star: true },
    primaryDay: { range: [0.9, 0.95], font: 40, star: true },
    secondaryDay: { range: [0.35, 0.4], font: 18, star: true },
    summary: { range: [32, 34], font: 11 },
    banner: { range: [24, 24], font: 8 },
    buttonFont: 12,
    picture: pictures.bubble_purple_400x400,
  },
  overdrive: {
    graph: { range: [84, 160], font: 20, star: true },
    primaryDay: { range: [0.95, 1], font: 40, star: true },
    secondaryDay: { range: [0.4, 0.45], font: 20, star: true },
    summary: { range: [34, 36], font: 11 },
    banner: { range: [24, 24], font: 7 },
    buttonFont: 12,
    picture: pictures.bubble_orange_400x400,
  },
};

/**
 * Usages that are not listed are opaque.
 */
const opacities: Partial<Record<BubbleUsage, number>> = { graph: 0.75, dayView: 0.75 };
/**
 * As a share of the font size. An estimate, since the text is not measured.
 */
const WIDTH_OF_A_DIGIT = 0.7;

/** Diameters in the tab bar, for scores less than `below`. They grow with the score. */
const buttonSizes: { below: number; scores?: Range; sizes: Range }[] = [
  { below: 10, sizes: [16, 16] },
  { below: 50, sizes: [20, 20] },
  { below: 99, scores: [50, 99], sizes: [20, 26] },
  { below: 299, scores: [100, 299], sizes: [26, 36] },
  { below: 999, scores: [300, 999], sizes: [36, 62] },
  { below: Number.POSITIVE_INFINITY, sizes: [62, 62] },
];

/**
 * The inverse of `positionIn`: 0 gives the minimum and 1 the maximum. Neither function limits its
 * input.
 */
const between = ([min, max]: Range, position: number) => min + position * (max - min);
const positionIn = ([min, max]: Range, value: number) => (value - min) / (max - min);

export function getSizeForButtonBubble(score: number) {
  // The first row that fits wins, so the rows must stay in ascending order. 75 takes the third: 20
  // + 25 / 49 * 6 is about 23.1. 999 is not below 999 and takes the last, 62. NaN fits no row and
  // falls back to the first.
  const { scores, sizes } = buttonSizes.find(({ below }) => score < below) ?? buttonSizes[0];
  return between(sizes, scores ? positionIn(scores, score) : 0);
}

type Measures = { size: number; font: number; star?: boolean };

function measure(score: number, zone: FitScoreZone, options: BubbleOptions, containerSize: number): Measures {
  const { usage = "graph", style = "primary" } = options;
  const zoneLooks = looks[zone.type];
  // Leaves before the zone's ranges are used, as the tab bar has its own sizes. No star is given,
  // which becomes false in `createBubbleData`.
  if (usage === "button") return { size: getSizeForButtonBubble(score), font: zoneLooks.buttonFont };

  // In the overdrive zone, from 1500 to 2000, a score of 1750 gives 0.5 and a graph bubble of 84 +
  // 0.5 * 76 = 122. Without the clamp, 2500 would give 2 and a bubble of 236 instead of 160.
  const position = positionIn([zone.minValue, zone.maxValue], clampScore(score));
  if (usage !== "dayView") {
    const { range, ...look } = zoneLooks[usage];
    return { ...look, size: between(range, position) };
  }
  // A placeholder is measured like a secondary day. Only a missing style counts as primary.
  const { range, font, star } = zoneLooks[style === "primary" ? "primaryDay" : "secondaryDay"];
  const size = containerSize * between(range, position);
  // Small bubbles shrink their font to the room for each digit: 2000 as a secondary day in a
  // container of 100 has size 45, so its font is 45 / 4 = 11.25 and not 20.
  return { size, star, font: Math.min(font, size / String(score).length) };
}

/** `containerSize` is needed only for the day view. */
export function createBubbleData(
  value: number,
  formattedValue: string,
  options: BubbleOptions,
  containerSize = 0,
): BubbleData {
  const { usage = "graph", style, showValueInBubbleWhenZero } = options;
  const zone = zoneOf(value);
  const { size, font, star = false } = measure(value, zone, options, containerSize);
  // Counts the characters of `value`, not of `formattedValue`. For 1500 in the graph this is 4 *
  // 20 * 0.7 = 56, which leaves a margin of (84 - 56) / 2 = 14 on each side. Text wider than the
  // bubble gives a margin of 0, never a negative one.
  const textWidth = String(value).length * font * WIDTH_OF_A_DIGIT;
  return {
    type: zone.type,
    band: zone.band,
    formattedValue: value === 0 && !showValueInBubbleWhenZero ? "" : formattedValue,
    bubbleSize: size,
    safeMargin: Math.max(size - textWidth, 0) / 2,
    fontSize: font,
    imageBubble: looks[zone.type].picture,
    opacity: opacities[usage] ?? 1,
    value,
    style,
    star,
    x: 0,
    y: 0,
  };
}
