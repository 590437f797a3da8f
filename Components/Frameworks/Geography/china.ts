/*
 * Tells whether a point or the centre of a box lies in China, and shifts routes and boxes by a
 * given vector. The outline is parsed on first use and then kept.
 */
import { Log } from "../Native/Log";
import type { RoutePoint, TimeSeries } from "../Records/ActivityDetails";
import type { BoundingBox, GeoPoint } from "../Records/BoundingBox";
import outline from "./china.json?raw";
import { hasPlace } from "./seriesGeometry";

/** Maps of China show places shifted by this much. */
export type TransformVector = { degreesEast: number; degreesNorth: number };

/**
 * A cheap first test in degrees: points outside it are rejected without parsing the outline.
 */
const BOX = { west: 73.61, east: 134.75, south: 17.86, north: 53.55 };

let rings: number[][][] | undefined;

/** Few users need these 900 points. */
function readRings(): number[][][] {
  rings ??= JSON.parse(outline).features[0].geometry.coordinates as number[][][];
  return rings;
}

/**
 * Counts the edges of a ring that a line from the point towards the east crosses. In a square from
 * 0 to 10, the point 5, 5 crosses only the edge at 10, so the count is 1.
 */
function crossings(ring: number[][], lng: number, lat: number) {
  let count = 0;
  for (let i = 0, j = ring.length - 1; i < ring.length; j = i++) {
    const [lngA, latA] = ring[i];
    const [lngB, latB] = ring[j];
    // The strict comparison on both ends counts a shared corner once and skips level edges, which
    // would otherwise divide by zero.
    if (latA > lat !== latB > lat && lng < ((lngB - lngA) * (lat - latA)) / (latB - latA) + lngA) count++;
  }
  return count;
}

export function isPointInChina(lng: number, lat: number): boolean {
  if (lng < BOX.west || lng > BOX.east || lat < BOX.south || lat > BOX.north) return false;
  // An odd total means inside. A point in a hole crosses the outer and the inner ring, 1 + 1 = 2,
  // and is outside.
  return readRings().reduce((count, ring) => count + crossings(ring, lng, lat), 0) % 2 === 1;
}

export const centreOfBoundingBox = ({ north_east, south_west }: BoundingBox): GeoPoint => ({
  lat: (north_east.lat + south_west.lat) / 2,
  lng: (north_east.lng + south_west.lng) / 2,
});

export function isBoundingBoxInChina(boundingBox: BoundingBox): boolean {
  const { lat, lng } = centreOfBoundingBox(boundingBox);
  return isPointInChina(lng, lat);
}

const shiftPoint = ({ lat, lng }: GeoPoint, { degreesEast, degreesNorth }: TransformVector): GeoPoint => ({
  lat: lat + degreesNorth,
  lng: lng + degreesEast,
});

/**
 * Returns a new series; samples without a place are passed on as they are.
 */
export function shiftPath(series: TimeSeries<RoutePoint>, vector: TransformVector): TimeSeries<RoutePoint> {
  if (Log.D) Log.d("shiftPath", "shifting path");
  return series.map((sample) => {
    if (!hasPlace(sample)) return sample;
    const [time, position] = sample;
    return [time, { elevation: position.elevation, ...shiftPoint(position, vector) }];
  });
}

export const shiftBoundingBox = (boundingBox: BoundingBox, vector: TransformVector): BoundingBox => ({
  north_east: shiftPoint(boundingBox.north_east, vector),
  south_west: shiftPoint(boundingBox.south_west, vector),
});
