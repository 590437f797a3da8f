import type { RoutePoint, Sample, TimeSeries } from "../Records/ActivityDetails";
import type { GeoPoint } from "../Records/BoundingBox";

export type ScreenPoint = { x: number; y: number };

/** False for a gap in a recorded route: a sample without a position, or with half of one. */
export const hasPlace = (sample: Sample<RoutePoint> | null | undefined) =>
  typeof sample?.[1]?.lat === "number" && typeof sample[1].lng === "number";

const distanceSquared = (a: GeoPoint, b: GeoPoint) => (a.lat - b.lat) ** 2 + (a.lng - b.lng) ** 2;

export function pointToLineSquared(point: GeoPoint, lineStart: GeoPoint, lineEnd: GeoPoint): number {
  const lat = lineEnd.lat - lineStart.lat;
  const lng = lineEnd.lng - lineStart.lng;
  const lengthSquared = lat ** 2 + lng ** 2;
  const along = (point.lat - lineStart.lat) * lat + (point.lng - lineStart.lng) * lng;
  const t = lengthSquared === 0 ? -1 : along / lengthSquared;
  if (t < 0) return distanceSquared(point, lineStart);
  if (t > 1) return distanceSquared(point, lineEnd);
  return distanceSquared(point, { lat: lineStart.lat + t * lat, lng: lineStart.lng + t * lng });
}

/** Drops samples that lie within `tolerance` degrees of the last kept one; the last sample stays. */
export function clusterSimplify(series: TimeSeries<RoutePoint>, tolerance: number): TimeSeries<RoutePoint> {
  const first = series.findIndex(hasPlace);
  if (first < 0) return [];
  const kept = [series[first]];
  for (let i = first + 1; i < series.length - 1; i++) {
    const reference = kept[kept.length - 1][1];
    if (hasPlace(series[i]) && distanceSquared(series[i][1], reference) > tolerance ** 2)
      kept.push(series[i]);
  }
  const last = series.length - 1;
  if (last > first && hasPlace(series[last])) kept.push(series[last]);
  return kept;
}

function turnUpright(points: GeoPoint[]): GeoPoint[] {
  const first = points[0];
  const last = points[points.length - 1];
  const lat = last.lat - first.lat;
  const angle = lat === 0 ? 0 : Math.atan((last.lng - first.lng) / lat);
  const sin = Math.sin(angle);
  const cos = Math.cos(angle);
  return points.map((point) => ({
    lat: point.lng * sin + point.lat * cos,
    lng: point.lng * cos - point.lat * sin,
  }));
}

function rangeOf(values: number[]) {
  let min = Number.POSITIVE_INFINITY;
  let max = Number.NEGATIVE_INFINITY;
  for (const value of values) {
    if (value < min) min = value;
    if (value > max) max = value;
  }
  return { min, span: max - min };
}

/** Fits a route into the given size: a tall route keeps its proportions, a wide one is stretched to fill it. */
export function positionSeriesToXY(
  series: TimeSeries<RoutePoint> | null | undefined,
  width: number,
  height: number,
  margin: number,
  rotate: boolean,
): ScreenPoint[] {
  const valid = (series ?? []).filter(hasPlace).map(([, position]) => position);
  if (valid.length < 2) return [];
  const points = rotate ? turnUpright(valid) : valid;
  const lat = rangeOf(points.map((point) => point.lat));
  const lng = rangeOf(points.map((point) => point.lng));
  const fitted = lat.span === 0 ? width : (lng.span * height) / lat.span;
  const usedWidth = Math.min(fitted, width);
  const offset = (width - usedWidth) / 2;
  const place = (value: number, { min, span }: { min: number; span: number }, size: number) => {
    // A straight line has hardly any extent to scale by, so it is put in the middle.
    const inset = span === 0 ? size / 2 : Math.min(margin, size / 2);
    return span === 0 ? inset : inset + ((value - min) * (size - 2 * inset)) / span;
  };
  return points.map((point) => ({
    x: offset + place(point.lng, lng, usedWidth),
    y: height - place(point.lat, lat, height),
  }));
}
