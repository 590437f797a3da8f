/*
 * Turns shots into pixel positions: the length gives the height, and the distance with the swing
 * position gives the side. A range without extent would mean dividing by zero, so it yields the
 * middle instead.
 */
import type { Point, Size } from "../Drawing/geometry";
import type { KinetraTeeShotsGraphProps, TeeShotPoint } from "./KinetraTeeShotsGraph";

export const DOT_RADIUS = 4.5;
const ABOVE = 20;
const ASIDE = 16;
/** In metres. */
const SHIFT = 5;

type Ranges = KinetraTeeShotsGraphProps["maxValues"];

/**
 * y grows downwards, hence the subtraction. Length 200 in 150 to 250 at height 320 gives 0.5 * 291
 * + 4.5 = 150 from the bottom, so 170.
 */
export function getHeightOf(length: number, { minValuesY, maxValuesY }: Ranges, { height }: Size) {
  if (maxValuesY === minValuesY) return Math.round(height / 2);
  const part = (length - minValuesY) / (maxValuesY - minValuesY);
  return Math.round(height - (part * (height - ABOVE - 2 * DOT_RADIUS) + DOT_RADIUS));
}

/**
 * Only "left" is mirrored; other positions count to the right.
 */
function getSideOf({ x, swingPosition }: TeeShotPoint, { minValuesX, maxValuesX }: Ranges, width: number) {
  if (maxValuesX === minValuesX) return Math.round(width / 2);
  const way = ((x - minValuesX - SHIFT) / (maxValuesX - minValuesX)) * (width / 2 - ASIDE);
  return Math.round(width / 2 + (swingPosition === "left" ? -way : way));
}

/**
 * Several shots can be the longest, or none if the given maximum matches no shot.
 */
export type PlacedShot = Point & { isLongest: boolean };

/** Leaves out shots without a direction or a length. */
export const placeShots = (shots: TeeShotPoint[], ranges: Ranges, size: Size): PlacedShot[] =>
  shots
    .filter(({ x, y }) => x >= 0 && Number.isFinite(y))
    .map((shot) => ({
      x: getSideOf(shot, ranges, size.width),
      y: getHeightOf(shot.y, ranges, size),
      isLongest: shot.y === ranges.maxValuesY,
    }));
