import { fromLonLat, toLonLat, transformExtent } from "ol/proj";
import type { LatLng, Region } from "../types";

/** Maps end here, north and south. */
const MAX_LATITUDE = 85;
/** Smallest span of a region, so that a single place is shown with its surroundings. */
const MIN_DEGREES = 0.0005;

/** False for gaps in a recorded route. */
export const isPlace = ({ latitude, longitude }: LatLng) => Number.isFinite(latitude + longitude);

/** Exceeds 180 degrees if `from` is nearer across the date line. */
const getLongitude = ({ longitude }: LatLng, from: LatLng) =>
  longitude + 360 * Math.round((from.longitude - longitude) / 360);

export const toPoint = (place: LatLng, from = place) =>
  fromLonLat([getLongitude(place, from), place.latitude]);

export function toLatLng(point: number[]): LatLng {
  const [longitude, latitude] = toLonLat(point);
  return { latitude, longitude };
}

/** Undefined if the region cannot be shown on a map. */
export function toExtent(region: Region, from: LatLng = region) {
  const { latitude, latitudeDelta, longitudeDelta } = region;
  if (!isPlace(region) || !Number.isFinite(latitudeDelta + longitudeDelta)) return undefined;
  const longitude = getLongitude(region, from);
  const [up, across] = [latitudeDelta, longitudeDelta].map((delta) => Math.max(delta, MIN_DEGREES) / 2);
  const south = Math.max(latitude - up, -MAX_LATITUDE);
  const north = Math.min(latitude + up, MAX_LATITUDE);
  return transformExtent([longitude - across, south, longitude + across, north], "EPSG:4326", "EPSG:3857");
}

export function toRegion(extent: number[]): Region {
  const [west, south, east, north] = transformExtent(extent, "EPSG:3857", "EPSG:4326");
  return {
    latitude: (south + north) / 2,
    longitude: (west + east) / 2,
    latitudeDelta: north - south,
    longitudeDelta: east - west,
  };
}
