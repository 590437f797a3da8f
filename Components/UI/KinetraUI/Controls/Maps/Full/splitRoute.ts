import {
  type BoundingBox,
  type MapSplit,
  pointToLineSquared,
  type RoutePoint,
  type TimeSeries,
} from "@framework";
import type { LatLng } from "#phone/map";

type Path = TimeSeries<RoutePoint>;

/** Keeps samples without a position as NaN, so that indexes stay valid. */
export const toRoute = (path: Path): LatLng[] =>
  path.map((sample) => ({
    latitude: sample[1]?.lat ?? Number.NaN,
    longitude: sample[1]?.lng ?? Number.NaN,
  }));

/**
 * The positions of each split, or of the whole route. A split without any is left out, and the next one
 * begins earlier.
 */
export function getPieces(route: LatLng[], splits: Pick<MapSplit, "start" | "end">[]) {
  if (!splits.length) return [{ split: 0, coordinates: route }];
  let skipped: number | undefined;
  return splits.flatMap(({ start, end }, split) => {
    const from = skipped ?? start;
    const coordinates = route.slice(from, end + 1);
    skipped = coordinates.length ? undefined : from;
    return coordinates.length ? [{ split, coordinates }] : [];
  });
}

/** The box around all known positions. Across the date line its east is above 180 degrees. */
export function getBox(places: LatLng[]): BoundingBox | undefined {
  const known = places.filter(({ latitude, longitude }) => Number.isFinite(latitude + longitude));
  if (!known.length) return undefined;
  const first = known[0].longitude;
  const lats = known.map(({ latitude }) => latitude);
  const lngs = known.map(({ longitude }) => longitude + 360 * Math.round((first - longitude) / 360));
  const max = (values: number[]) => values.reduce((a, b) => Math.max(a, b));
  const min = (values: number[]) => values.reduce((a, b) => Math.min(a, b));
  return {
    north_east: { lat: max(lats), lng: max(lngs) },
    south_west: { lat: min(lats), lng: min(lngs) },
  };
}

/** Index of the nearest part of the route, and its distance in degrees. */
function findNearest(path: Path, { latitude, longitude }: LatLng) {
  const last = path.length - 1;
  const press = { lat: latitude, lng: longitude };
  let nearest = { index: last, distance: Number.POSITIVE_INFINITY };
  const compare = (from: number, index: number) => {
    const [start, end] = [path[from][1], path[from + 1][1]];
    const distance = start && end ? pointToLineSquared(press, start, end) : Number.NaN;
    if (distance < nearest.distance) nearest = { index, distance };
  };
  compare(last - 1, last);
  for (let index = last - 2; index > 0; index--) compare(index, index);
  return { ...nearest, distance: Math.sqrt(nearest.distance) };
}

/** The split that the user has pressed; null if the press was too far from the route. */
export function findSplit(path: Path, splits: MapSplit[], press: LatLng, reach: number): number | undefined {
  const { index, distance } = findNearest(path, press);
  if (!(distance <= reach)) return undefined;
  const split = splits.findIndex(({ start, end }) => start <= index && index <= end);
  if (split >= 0) return split;
  const last = splits.length - 1;
  return index > splits[last].end ? last : undefined;
}
