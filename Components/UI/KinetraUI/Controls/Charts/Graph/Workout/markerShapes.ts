/*
 * Turns workout markers into SVG paths. Each marker in view becomes a dot, a line or a rounded
 * box, depending on which of its bounds are given. Paths of the same kind, style and selection are
 * then joined, which leaves few elements to draw even for a long workout.
 */
import type { WorkoutMarkerBand } from "@framework";
import type { GraphFrame } from "../GraphFrame";

export type MarkerKind = "line" | "box" | "dot";
export type MarkerShape = { kind: MarkerKind; styleIndex: number; isSelected: boolean; path: string };

type Options = {
  frame: GraphFrame;
  withDots: boolean;
  /** True for the step under the lens, if it belongs to the series that is shown. */
  isSelected(marker: WorkoutMarkerBand): boolean;
};

const CORNER = 4;
const DOT = 3;
/**
 * Marker bounds are placed on a scale from 0 to 100, not on that of the series.
 */
const PERCENT = { minY: 0, maxY: 100 };

function drawBox(left: number, top: number, right: number, bottom: number) {
  const width = right - left;
  const height = bottom - top;
  // Two corners need 8 in each direction. Below that the straight parts would get negative
  // lengths, so the box is drawn with square corners.
  if (width < 2 * CORNER || height < 2 * CORNER) return `M${left} ${top}h${width}v${height}h${-width}Z`;
  // A quarter circle, clockwise. A box 20 wide has a straight top of 12 between two corners of 4.
  const turn = (x: number, y: number) => `a${CORNER} ${CORNER} 0 0 1 ${x} ${y}`;
  return [
    `M${left + CORNER} ${top}`,
    `h${width - 2 * CORNER}${turn(CORNER, CORNER)}`,
    `v${height - 2 * CORNER}${turn(-CORNER, CORNER)}`,
    `h${2 * CORNER - width}${turn(-CORNER, -CORNER)}`,
    `v${2 * CORNER - height}${turn(CORNER, -CORNER)}Z`,
  ].join("");
}

/**
 * Two half circles, starting at the left, because an arc that ends where it starts draws nothing.
 */
const drawDot = (x: number, y: number) =>
  `M${x - DOT} ${y}a${DOT} ${DOT} 0 1 0 ${2 * DOT} 0a${DOT} ${DOT} 0 1 0 ${-2 * DOT} 0`;

function drawMarker(marker: WorkoutMarkerBand, frame: GraphFrame): [MarkerKind, path: string] {
  const { xStart, xEnd, yMin, yMax } = marker;
  const left = frame.getX(xStart);
  if (xEnd === undefined) return ["dot", drawDot(left, frame.baseline)];
  const right = frame.getX(xEnd);
  const top = frame.getY(yMax ?? 0, PERCENT);
  // Without a lower bound, or with one of 0, only the upper bound is drawn, as a line.
  if (!yMin) return ["line", `M${left} ${top}H${right}`];
  return ["box", drawBox(left, top, right, frame.getY(yMin, PERCENT))];
}

/** Steps that look the same are drawn as one path. */
export function getMarkerShapes(
  markers: WorkoutMarkerBand[],
  { frame, withDots, isSelected }: Options,
): MarkerShape[] {
  const start = frame.getTime(0);
  const end = frame.getTime(frame.size.width);
  const shapes = new Map<string, MarkerShape>();
  for (const marker of markers.toReversed()) {
    // A marker without an end counts as a point in time. Steps that are partly in view are kept
    // whole.
    if (marker.xStart > end || (marker.xEnd ?? marker.xStart) < start) continue;
    const [kind, path] = drawMarker(marker, frame);
    if (kind === "dot" && !withDots) continue;
    const look = { kind, styleIndex: marker.styleIndex, isSelected: isSelected(marker) };
    // For example "box,2,true". Each path starts with its own M, so they can be joined as plain
    // strings.
    const key = Object.values(look).join();
    shapes.set(key, { ...look, path: (shapes.get(key)?.path ?? "") + path });
  }
  return [...shapes.values()];
}
