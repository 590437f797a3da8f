import { clamp, type Point } from "@ui/Controls/Charts/Drawing/geometry";
import { getBaseline, MARGIN } from "../Geometry/plot";
import { toScreenX } from "../Geometry/viewport";
import type { ChartFrame } from "./ChartFrame";
import { placeValue, trimToView } from "./curves";
import type { MetricLayer } from "./layers";
import { smoothLine, smoothPath } from "./smoothPath";

export type AreaBand = {
  path: string;
  /** Index of the series. Absent for the space above all of them. */
  plot?: number;
  /** The edges of the band on its left side. The gradient runs between them. */
  top: number;
  bottom: number;
};

const countPlots = ({ sections }: ChartFrame) => Math.max(0, ...sections.map(({ points }) => points.length));

const getAreaCurves = (frame: ChartFrame, layer: MetricLayer): Point[][] =>
  Array.from({ length: countPlots(frame) }, (_, plot) => {
    const points = frame.sections.flatMap((section) => section.points[plot] ?? []);
    const placed = points.flatMap(({ x, y }) =>
      y === undefined ? [] : { x: toScreenX(frame.view, x), y: placeValue(frame, layer, y) },
    );
    return trimToView(placed, frame.view.width);
  });

/**
 * Draws the upper edge, then the lower one backwards. The path is closed only if both have the same number of
 * points.
 */
function joinEdges(upper: Point[], lower: Point[]) {
  const way = [...lower].reverse();
  const end = upper.length === lower.length ? "Z" : "";
  return `${smoothPath(upper)}L${way[0].x} ${way[0].y}${smoothLine(way)}${end}`;
}

export function getAreaBands(frame: ChartFrame, layer: MetricLayer): AreaBand[] {
  const curves = getAreaCurves(frame, layer);
  const zero = placeValue(frame, layer, 0);
  const bands = curves.flatMap((curve, plot): AreaBand[] => {
    const below = curves[plot - 1];
    if (curve.length < 2 || (below && below.length < 2)) return [];
    const path = below ? joinEdges(curve, below) : `${smoothPath(curve)}V${zero}H${curve[0].x}Z`;
    return [{ path, plot, top: curve[0].y, bottom: below?.[0].y ?? zero }];
  });
  const highest = curves.at(-1);
  if (!frame.props.fillTopArea || !highest || highest.length < 2) return bands;
  return [...bands, { path: `${smoothPath(highest)}V0H${highest[0].x}Z`, top: 0, bottom: highest[0].y }];
}

export type AreaLabel = { text: string; top: number };

/** Names of the bands, at the right edge, from bottom to top. */
export function getAreaLabels(frame: ChartFrame, layer: MetricLayer): AreaLabel[] {
  const names = frame.sections.at(-1)?.names ?? [];
  const ends = getAreaCurves(frame, layer).map((curve) =>
    curve.findLast(({ x }) => x >= 0 && x <= frame.view.width),
  );
  const baseline = getBaseline(frame.plot);
  if (!ends.some(Boolean)) return [];
  let edge = baseline;
  return names.map((text, plot) => {
    const upper = text ? ends[plot]?.y : undefined;
    const middle = (edge + (upper ?? 0)) / 2;
    edge = upper ?? edge;
    return { text, top: clamp(middle - 5.5, MARGIN, baseline - 11) };
  });
}
