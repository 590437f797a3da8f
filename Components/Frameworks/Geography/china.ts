import { Log } from "../Native/Log";
import type { RoutePoint, TimeSeries } from "../Records/ActivityDetails";
import type { BoundingBox, GeoPoint } from "../Records/BoundingBox";
import outline from "./china.json";
import { hasPlace } from "./seriesGeometry";

/** Maps of China show places shifted by this much. */
export type TransformVector = { degreesEast: number; degreesNorth: number };

const rings = outline.features[0].geometry.coordinates;
const [outerRing] = rings;
const lngs = outerRing.map(([lng]) => lng);
const lats = outerRing.map(([, lat]) => lat);
const box = {
  west: Math.min(...lngs),
  east: Math.max(...lngs),
  south: Math.min(...lats),
  north: Math.max(...lats),
};

function crossings(ring: number[][], lng: number, lat: number) {
  let count = 0;
  for (let i = 0, j = ring.length - 1; i < ring.length; j = i++) {
    const [lngA, latA] = ring[i];
    const [lngB, latB] = ring[j];
    if (latA > lat !== latB > lat && lng < ((lngB - lngA) * (lat - latA)) / (latB - latA) + lngA) count++;
  }
  return count;
}

export function isPointInChina(lng: number, lat: number): boolean {
  if (lng < box.west || lng > box.east || lat < box.south || lat > box.north) return false;
  return rings.reduce((count, ring) => count + crossings(ring, lng, lat), 0) % 2 === 1;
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
