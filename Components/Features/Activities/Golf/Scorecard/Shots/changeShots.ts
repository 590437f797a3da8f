import type { ScorecardHole } from "@features/Activities/Golf/Round/ScorecardHole";

export type ShotChoice = "stroke" | "putt" | "remove";
export type ShotCounts = Pick<ScorecardHole, "strokes" | "putts">;

const turn = ({ strokes, putts }: ShotCounts, more: number): ShotCounts => ({
  strokes: strokes + more,
  putts: putts - more,
});

export const addShot = ({ strokes, putts }: ShotCounts, choice: ShotChoice): ShotCounts =>
  choice === "stroke" ? { strokes: strokes + 1, putts } : { strokes, putts: putts + 1 };

/**
 * The new counts after the shot in a line (counted from 1) has changed its kind or was removed. Null if
 * nothing changes.
 */
export function changeShot(counts: ShotCounts, line: number, choice: ShotChoice): ShotCounts | null {
  const { strokes, putts } = counts;
  const isStroke = line <= strokes;
  if (choice === "remove") return isStroke ? { strokes: strokes - 1, putts } : { strokes, putts: putts - 1 };
  if (isStroke === (choice === "stroke")) return null;
  return turn(counts, isStroke ? -1 : 1);
}
