import { cities } from "./cities";

export type Address = { locality: string; adminArea: string; countryCode: string };
type Point = { lat: number; lng: number };

const REACH_KM = 150;
const KM_A_DEGREE = 111;

function distanceKm(a: Point, b: Point) {
  const east = ((a.lng - b.lng + 540) % 360) - 180;
  return KM_A_DEGREE * Math.hypot(a.lat - b.lat, east * Math.cos((a.lat * Math.PI) / 180));
}

/** Cities near the place, the nearest first. Empty at sea, or if all are far away. */
export async function reverseGeocode(place: Point): Promise<Address[]> {
  return cities
    .map(([locality, adminArea, countryCode, lat, lng]) => ({
      address: { locality, adminArea, countryCode },
      away: distanceKm(place, { lat, lng }),
    }))
    .filter(({ away }) => away < REACH_KM)
    .sort((a, b) => a.away - b.away)
    .map(({ address }) => address);
}
