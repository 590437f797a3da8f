/*
 * Shapes a place's corner coordinates into a closed loop of evenly spaced points with heights, and
 * tells what lies at a given number of metres along it. The corners are turned into flat metres,
 * bent, rounded and spaced evenly, then given heights and turned back into degrees. The functions
 * that read a route take the distance modulo its length, and sums such as the climb add a full
 * total for each finished round. Built routes and the boxes of whole loops are kept and handed out
 * again, so callers must not change them.
 */
import { randomFrom } from "../random";
import type { BoundingBox, GeoPoint } from "../types";
import { CENTRE, PLACES, type Place, type PlaceName } from "./places";

export const METRES_PER_DEGREE = 111_195;
/**
 * The wanted distance. The real `spacing` differs a little, because a whole number of points must
 * fit: 1004 metres give 100 points that are 10.04 metres apart.
 */
const POINTS_APART = 10;
const LONGEST_EDGE = 240;
const RUN_OUT = 110;

/** A closed loop with points at equal distances. A longer activity goes round again. */
export type Route = {
  name: string;
  length: number;
  spacing: number;
  /**
   * Ends with a copy of the first point, as do the heights, so that each stretch has an entry at
   * `index + 1`. All four lists have the same length.
   */
  points: GeoPoint[];
  elevation: Float64Array;
  /** Metres up and down from the start to each point, without those of a lift. */
  climb: Float64Array;
  descent: Float64Array;
  /** Index from which a lift leads back to the start. */
  liftFrom: number;
};

type Metres = [east: number, north: number];

const distance = (a: Metres, b: Metres) => Math.hypot(b[0] - a[0], b[1] - a[1]);

/** Adds slight bends to long straight edges, because roads are never quite straight. */
function bend(corners: Metres[], bends: number, seed: number): Metres[] {
  const random = randomFrom(seed);
  const between = (a: Metres, b: Metres): Metres[] => {
    // Returns the start of the edge but not its end, which the next edge adds. Otherwise corners
    // would appear twice.
    if (distance(a, b) <= LONGEST_EDGE) return [a];
    // A share of the edge's length, to either side: with `bends` 0.16, at most 8 %. The halves are
    // thus little longer than half the edge, and the recursion ends.
    const aside = (random() - 0.5) * bends;
    const middle: Metres = [
      (a[0] + b[0]) / 2 - (b[1] - a[1]) * aside,
      (a[1] + b[1]) / 2 + (b[0] - a[0]) * aside,
    ];
    return [...between(a, middle), ...between(middle, b)];
  };
  return corners.flatMap((corner, index) => between(corner, corners[(index + 1) % corners.length]));
}

/**
 * Replaces each corner by points at a quarter and three quarters of the edge that follows it. An
 * edge from 0 to 100 metres keeps only 25 and 75, so the corners themselves no longer lie on the
 * loop. Each pass doubles the number of points.
 */
function roundCorners(corners: Metres[]): Metres[] {
  const on = (a: Metres, b: Metres, share: number): Metres => [
    a[0] + (b[0] - a[0]) * share,
    a[1] + (b[1] - a[1]) * share,
  ];
  return corners.flatMap((corner, index) => {
    const next = corners[(index + 1) % corners.length];
    return [on(corner, next, 0.25), on(corner, next, 0.75)];
  });
}

function placeEvenly(corners: Metres[]): { points: Metres[]; length: number } {
  const closed = [...corners, corners[0]];
  const edges = corners.map((corner, index) => distance(corner, closed[index + 1]));
  const length = edges.reduce((sum, edge) => sum + edge, 0);
  const count = Math.round(length / POINTS_APART);
  const points: Metres[] = [];
  let edge = 0;
  let passed = 0;
  for (let index = 0; index < count; index++) {
    const along = (index * length) / count;
    // `passed` is the length of all edges before `edge`. As `along` only grows, one walk round is
    // enough. With edges of 25 and 40 metres, 30 metres lie on the second, at a share of 5 / 40.
    while (passed + edges[edge] < along) passed += edges[edge++];
    const share = (along - passed) / edges[edge];
    const [a, b] = [closed[edge], closed[edge + 1]];
    points.push([a[0] + (b[0] - a[0]) * share, a[1] + (b[1] - a[1]) * share]);
  }
  return { points, length };
}

/** Heights from 0 to 1 that end as they began. */
function hillsAlong(count: number, seed: number): number[] {
  const random = randomFrom(seed, 7);
  // Each wave fits a whole number of times into the loop, so that the heights meet at the start
  // without a jump. Shorter waves are lower.
  const waves = [1, 2, 3, 5, 8, 13].map((times) => ({
    times,
    height: times ** -0.8,
    phase: random() * 2 * Math.PI,
  }));
  const heights = Array.from({ length: count }, (_, index) =>
    waves.reduce(
      (sum, { times, height, phase }) =>
        sum + height * Math.sin((2 * Math.PI * times * index) / count + phase),
      0,
    ),
  );
  const lowest = heights.reduce((a, b) => Math.min(a, b));
  const highest = heights.reduce((a, b) => Math.max(a, b));
  return heights.map((height) => (height - lowest) / (highest - lowest));
}

/** Falls from 1 to 0, is level where skiers stop, and rises again along the lift. */
function pisteAlong(count: number, spacing: number, liftFrom: number): number[] {
  // With a lift from 2000 metres and a loop of 3110, the ground is level until 2110 and then rises
  // for 1000 metres, so 2610 metres are at 0.5.
  const liftUp = liftFrom + RUN_OUT;
  return Array.from({ length: count }, (_, index) => {
    const along = index * spacing;
    if (along < liftFrom) return 1 - along / liftFrom;
    return Math.max(0, along - liftUp) / (count * spacing - liftUp);
  });
}

export function buildRoute(place: Place, seed: number, shift: GeoPoint = { lat: 0, lng: 0 }): Route {
  const [lat, lng] = place.corners[0];
  // Metres in a degree of longitude where the loop is moved to, about 55,600 at 60 degrees north.
  // The way back to degrees must use the same factor.
  const eastward = METRES_PER_DEGREE * Math.cos(((lat + shift.lat) * Math.PI) / 180);
  const corners = place.corners.map(
    (corner): Metres => [(corner[1] - lng) * eastward, (corner[0] - lat) * METRES_PER_DEGREE],
  );
  // Edges along a lift route stay straight but are still split, so that rounding cuts off only a
  // short piece at each corner.
  const shaped = bend(corners, place.lift ? 0 : 0.16, seed);
  const { points, length } = placeEvenly(roundCorners(roundCorners(shaped)));

  const spacing = length / points.length;
  // The lift is the edge from the last corner back to the first. Without one, Infinity makes each
  // comparison with a distance on the route false.
  const liftFrom = place.lift ? length - distance(corners[0], corners[corners.length - 1]) : Infinity;
  const hills = place.lift ? pisteAlong(points.length, spacing, liftFrom) : hillsAlong(points.length, seed);
  const elevation = Float64Array.from([...hills, hills[0]], (height) => place.base + height * place.hills);

  const climb = new Float64Array(elevation.length);
  const descent = new Float64Array(elevation.length);
  for (let index = 1; index < elevation.length; index++) {
    // Being carried up is no climb, so both sums stand still along the lift.
    const rise = index * spacing > liftFrom ? 0 : elevation[index] - elevation[index - 1];
    climb[index] = climb[index - 1] + Math.max(rise, 0);
    descent[index] = descent[index - 1] + Math.max(-rise, 0);
  }
  return {
    name: place.name,
    length,
    spacing,
    liftFrom,
    elevation,
    climb,
    descent,
    points: [...points, points[0]].map(([east, north]) => ({
      lat: lat + shift.lat + north / METRES_PER_DEGREE,
      lng: lng + shift.lng + east / eastward,
    })),
  };
}

const built = new Map<string, Route>();

/** The loop with that name, moved to the user's home. */
export function routeNear(home: GeoPoint, name: PlaceName): Route {
  const place: Place = PLACES[name];
  const centre = place.abroad ? home : CENTRE;
  // Places abroad are not moved, so one route serves all homes. The others are built for each
  // home.
  const key = place.abroad ? name : `${name} ${home.lat} ${home.lng}`;
  const known = built.get(key);
  if (known) return known;
  const shift = { lat: home.lat - centre.lat, lng: home.lng - centre.lng };
  // The place's position in the list is the seed, so reordering `PLACES` changes the shapes and
  // hills of the loops.
  const route = buildRoute(place, Object.keys(PLACES).indexOf(name), shift);
  built.set(key, route);
  return route;
}

function valueAt(values: Float64Array, { length, spacing }: Route, along: number): number {
  const place = (along % length) / spacing;
  // Keeps to the last stretch if rounding errors put the place at the very end, where no next
  // value exists.
  const index = Math.min(Math.floor(place), values.length - 2);
  return values[index] + (values[index + 1] - values[index]) * (place - index);
}

/**
 * Two and a half rounds of 1000 metres give twice the last entry, which is the total of one round,
 * plus the sum at 500 metres.
 */
const sumAt = (sums: Float64Array, route: Route, along: number) =>
  Math.floor(along / route.length) * sums[sums.length - 1] + valueAt(sums, route, along);

export const climbAt = (route: Route, along: number) => sumAt(route.climb, route, along);
export const descentAt = (route: Route, along: number) => sumAt(route.descent, route, along);
export const elevationAt = (route: Route, along: number) => valueAt(route.elevation, route, along);

/**
 * Metres of rise for each metre along, negative downhill. It is constant between two points and
 * includes the slope of a lift.
 */
export function slopeAt({ elevation, length, spacing }: Route, along: number): number {
  const index = Math.min(Math.floor((along % length) / spacing), elevation.length - 2);
  return (elevation[index + 1] - elevation[index]) / spacing;
}

export function positionAt({ points, length, spacing }: Route, along: number): GeoPoint {
  const place = (along % length) / spacing;
  const index = Math.min(Math.floor(place), points.length - 2);
  const [from, to] = [points[index], points[index + 1]];
  const share = place - index;
  return { lat: from.lat + (to.lat - from.lat) * share, lng: from.lng + (to.lng - from.lng) * share };
}

const whole = new WeakMap<Route, BoundingBox>();

/** The bounds of the first `along` metres. */
export function boxOf(route: Route, along: number): BoundingBox {
  const known = along >= route.length ? whole.get(route) : undefined;
  if (known) return known;
  const last = along >= route.length ? route.points.length - 1 : Math.floor(along / route.spacing);
  // The end usually lies between two points, so it is added to those already passed. The
  // millimetre less keeps a full round from wrapping to the start.
  const { lat, lng } = positionAt(route, Math.min(along, route.length - 0.001));
  const box = { north_east: { lat, lng }, south_west: { lat, lng } };
  for (let index = 0; index <= last; index++) {
    const point = route.points[index];
    if (point.lat > box.north_east.lat) box.north_east.lat = point.lat;
    if (point.lng > box.north_east.lng) box.north_east.lng = point.lng;
    if (point.lat < box.south_west.lat) box.south_west.lat = point.lat;
    if (point.lng < box.south_west.lng) box.south_west.lng = point.lng;
  }
  if (along >= route.length) whole.set(route, box);
  return box;
}
