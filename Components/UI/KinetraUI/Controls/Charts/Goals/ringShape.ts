import { onCircle, type Point, toRadians } from "../Drawing/geometry";

export type RingShape = "circle" | "heptagon";
export type Ring = { size: number; lineWidth: number; shape: RingShape; useSimplifiedCircle: boolean };

const MARGIN = 5;
const LOBE = (2 * Math.PI) / 7;
const LOBE_DEPTH = 3.5;
const STEP = 0.02;
/** Length of a piece in points. It is short enough to have a single colour. */
const PIECE = 6;

function getDip({ shape, useSimplifiedCircle }: Ring, radius: number, angle: number) {
  if (shape === "heptagon") return LOBE_DEPTH * Math.sin((Math.PI * (angle % LOBE)) / LOBE);
  return useSimplifiedCircle ? 0 : 0.05 * radius;
}

/** Part of a ring in percent, with the colours for a whole ring. */
export type RingPart = { role: string; part: number; start: string; end: string };

export const getRadius = ({ size, lineWidth }: Ring) => size / 2 - MARGIN - lineWidth / 2;

export function getRingPoint(ring: Ring, angle: number): Point {
  const radius = getRadius(ring);
  return onCircle({ x: ring.size / 2, y: ring.size / 2 }, radius - getDip(ring, radius, angle), angle);
}

export type RingPiece = {
  points: Point[];
  /** Position on the ring, from 0 to 1. */
  at: number;
};

/**
 * The ring in short pieces, beginning at angle 0. Each reaches a little under the next one, so that there are
 * no gaps.
 */
export function getRingPieces(ring: Ring, degrees: number): RingPiece[] {
  const end = toRadians(Math.min(degrees, 360));
  const length = Math.ceil((2 * PIECE) / (STEP * ring.size));
  const pieces: RingPiece[] = [];
  for (let step = 0; step * STEP < end; step += length) {
    const angles = Array.from({ length: length + 2 }, (_, i) => Math.min((step + i) * STEP, end));
    pieces.push({
      points: angles.map((angle) => getRingPoint(ring, angle)),
      at: (step * STEP) / (2 * Math.PI),
    });
  }
  return pieces;
}

export const cleanPercentage = (percentage: number) =>
  Number.isFinite(percentage) ? Math.max(percentage, 0) : 0;

/** Splits the progress into the ring for the goal and the one for what lies beyond. */
export function splitProgress(percentage: number) {
  if (percentage < 100) return { fill: percentage > 0 ? Math.max(percentage, 1) : 0, excess: 0 };
  return { fill: 100, excess: percentage <= 200 ? percentage - 100 : 100 + (percentage % 100) };
}
