import type { Point } from "@ui/Controls/Charts/Drawing/geometry";

/** Points that are nearer than this are joined by a straight line. */
const SHORTEST_CURVE = 10;

const slopeOf = (from: Point, to: Point) => (to.x - from.x) / (Math.hypot(to.x - from.x, to.y - from.y) || 1);

/** Draws from the first point, which must be the current one, to the last. The curve is horizontal at each point. */
export function smoothLine(points: Point[]) {
  let path = "";
  for (let i = 0; i + 1 < points.length; i++) {
    const [before = points[i], from, to, after = to] = [
      points[i - 1],
      points[i],
      points[i + 1],
      points[i + 2],
    ];
    const reach = Math.abs(to.x - from.x) / 2;
    path +=
      2 * reach < SHORTEST_CURVE
        ? `L${to.x} ${to.y}`
        : `C${from.x + reach * slopeOf(before, to)} ${from.y} ${to.x - reach * slopeOf(from, after)} ${to.y} ${to.x} ${to.y}`;
  }
  return path;
}

export const smoothPath = (points: Point[]) =>
  points.length > 1 ? `M${points[0].x} ${points[0].y}${smoothLine(points)}` : "";
