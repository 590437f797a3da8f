/*
 * Lays out two golf courses with the same holes at different places. Both are built once, when the
 * module loads, and are shared by all rounds, so callers must not change them. Positions are
 * worked out in metres along a common heading and then turned into coordinates.
 */
import { CENTRE } from "../physics/places";
import { buildRoute, METRES_PER_DEGREE, type Route } from "../physics/Route";
import type { GeoPoint } from "../types";

type Hole = { par: number; metres: number; tee: GeoPoint; pin: GeoPoint };
export type Course = { id: number; name: string; par: number; holes: Hole[]; walk: Route };

const START: GeoPoint = { lat: 52.401, lng: 4.601 };
const FAIRWAYS_APART = 85;
const HEADING = 0.4;

const HOLES: [par: number, metres: number][] = [
  [4, 342],
  [5, 468],
  [3, 148],
  [4, 361],
  [4, 318],
  [3, 166],
  [5, 489],
  [4, 377],
  [4, 335],
  [4, 352],
  [3, 139],
  [4, 383],
  [5, 475],
  [4, 326],
  [4, 347],
  [3, 171],
  [5, 502],
  [4, 369],
];

/** The point that lies that many metres to the right and ahead. */
export function offsetBy({ lat, lng }: GeoPoint, right: number, ahead: number, heading = HEADING): GeoPoint {
  // Turns the two distances into east and north. The heading is in radians, clockwise from north:
  // at 0, ahead is north and right is east.
  const east = right * Math.cos(heading) + ahead * Math.sin(heading);
  const north = ahead * Math.cos(heading) - right * Math.sin(heading);
  return {
    lat: lat + north / METRES_PER_DEGREE,
    lng: lng + east / (METRES_PER_DEGREE * Math.cos((lat * Math.PI) / 180)),
  };
}

/** Nine fairways side by side lead away from the start, and nine behind them lead back. */
function layOut(id: number, name: string, home: GeoPoint): Course {
  const start = { lat: START.lat + home.lat - CENTRE.lat, lng: START.lng + home.lng - CENTRE.lng };
  let ahead = 0;
  const holes = HOLES.map(([par, metres], index): Hole => {
    // Columns count up from 0 to 8 and back down, so the tenth hole shares the ninth's column and
    // the last one ends in the first.
    const column = index < 9 ? index : 17 - index;
    const right = column * FAIRWAYS_APART;
    if (index === 9) ahead = -60;
    const towards = index % 2 === (index < 9 ? 0 : 1) ? 1 : -1;
    const tee = offsetBy(start, right, ahead);
    // The next tee lies level with this pin: the first hole runs from 0 to 342, the second back
    // from 342 to -126.
    ahead += towards * metres;
    return { par, metres, tee, pin: offsetBy(start, right, ahead) };
  });
  const corners = holes.flatMap(({ tee, pin }): [number, number][] => [
    [tee.lat, tee.lng],
    [pin.lat, pin.lng],
  ]);
  return {
    id,
    name,
    par: holes.reduce((sum, { par }) => sum + par, 0),
    holes,
    walk: buildRoute({ name, corners, base: 3, hills: 9 }, 18),
  };
}

const DUINZICHT = layOut(4711, "Duinzicht", CENTRE);
const MILLBROOK = layOut(4712, "Millbrook", { lat: 42.36, lng: -71.06 });

export const courseNear = ({ lng }: GeoPoint) => (lng < -30 ? MILLBROOK : DUINZICHT);
