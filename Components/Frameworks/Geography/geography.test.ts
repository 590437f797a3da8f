/*
 * Tests the geometry of routes, the outline of China, the shifting of paths and the lookup of a
 * home city. Routes are built by a small helper, and samples with missing coordinates are mixed in
 * to show how gaps are treated.
 */
import { phone } from "@phone/controls";
import { expect, test, vi } from "vitest";
import type { RoutePoint, Sample, TimeSeries } from "../Records/ActivityDetails";
import { isBoundingBoxInChina, isPointInChina, shiftPath } from "./china";
import { LocationHelper } from "./LocationHelper";
import { clusterSimplify, pointToLineSquared, positionSeriesToXY } from "./seriesGeometry";

/**
 * The index of each place serves as its time, so the samples are one second apart.
 */
const route = (...points: [lat: number, lng: number][]): TimeSeries<RoutePoint> =>
  points.map(([lat, lng], seconds) => [seconds, { lat, lng }]);

/**
 * The casts are needed because the types allow neither a sample without a place nor one with half
 * a place.
 */
const gap = [7, null] as unknown as Sample<RoutePoint>;
const half = [8, { lat: 3 }] as unknown as Sample<RoutePoint>;

// The last two points lie beyond the ends of the line, so the distance is taken to the nearest
// end: 2² = 4, and 4² + 3² = 25. An endless line would give 0 and 9.
test.each([
  [{ lat: 1, lng: 5 }, 1],
  [{ lat: 0, lng: -2 }, 4],
  [{ lat: 3, lng: 14 }, 25],
])("%j lies %s from the line, squared", (point, distance) => {
  expect(pointToLineSquared(point, { lat: 0, lng: 0 }, { lat: 0, lng: 10 })).toBe(distance);
});

test("a thinned route keeps its first and last places, and drops gaps", () => {
  const [first, near, far, last] = route([0, 0], [0, 0.5], [0, 2], [0, 2.1]);
  // With a tolerance of 1, the place at 0.5 is too near the first and goes, and the one at 2
  // stays. The last is only 0.1 further but is kept as the end of the route.
  expect(clusterSimplify([gap, first, near, half, far, gap, last], 1)).toEqual([first, far, last]);
  expect(clusterSimplify([gap], 1)).toEqual([]);
  expect(clusterSimplify([], 1)).toEqual([]);
});

/**
 * Draws in a box of 100 by 100 with a margin of 2, so coordinates run from 2 to 98. Rounding keeps
 * the expected numbers short.
 */
const drawn = (points: [number, number][], rotate = false) =>
  positionSeriesToXY(route(...points), 100, 100, 2, rotate).map(({ x, y }) => [Math.round(x), Math.round(y)]);

// Places are given as latitude and longitude, results as x and y, with y growing downwards: the
// northern end lands at 2. In the upright route the steps of 1 and 2 share a height of 96, hence
// 98, 98 - 32 = 66 and 2.
test.each([
  [
    "a tall route keeps its proportions",
    [
      [0, 0],
      [10, 5],
    ],
    false,
    [
      [27, 98],
      [73, 2],
    ],
  ],
  [
    "a wide one fills the box",
    [
      [0, 0],
      [5, 10],
    ],
    false,
    [
      [2, 98],
      [98, 2],
    ],
  ],
  [
    "a straight one stands upright in the middle",
    [
      [0, 0],
      [1, 1],
      [3, 3],
    ],
    true,
    [
      [50, 98],
      [50, 66],
      [50, 2],
    ],
  ],
  [
    "one to the south is not turned",
    [
      [3, 0],
      [0, 0],
    ],
    true,
    [
      [50, 2],
      [50, 98],
    ],
  ],
  [
    "one that stays in place is a dot",
    [
      [3, 3],
      [3, 3],
    ],
    true,
    [
      [50, 50],
      [50, 50],
    ],
  ],
  ["a single place is no route", [[0, 0]], false, []],
] as [string, [number, number][], boolean, number[][]][])("%s", (_, points, rotate, expected) => {
  expect(drawn(points, rotate)).toEqual(expected);
});

test("the cities of mainland China lie in it, its neighbours' do not", () => {
  const inside = {
    Beijing: [116.4, 39.9],
    Guangzhou: [113.26, 23.13],
    Harbin: [126.6, 45.8],
    Kashgar: [76, 39.5],
    Sanya: [109.5, 18.3],
    Xiamen: [118.1, 24.48],
    "Shanghai airport": [121.8, 31.15],
    Zhuhai: [113.57, 22.27],
  };
  // All but Amsterdam lie within the rough box around China, so it takes the outline itself to
  // exclude them.
  const outside = {
    Hanoi: [105.8, 21],
    "Hong Kong": [114.16, 22.32],
    Seoul: [127, 37.5],
    Taipei: [121.5, 25],
    Vladivostok: [131.9, 43.1],
    Amsterdam: [4.9, 52.4],
  };
  const found = Object.entries({ ...inside, ...outside }).filter(([, [lng, lat]]) =>
    isPointInChina(lng, lat),
  );
  // Entries keep the order in which they were added, so the names can be compared as a list; a
  // failure shows which city is wrong.
  expect(found.map(([name]) => name)).toEqual(Object.keys(inside));
});

test("a box lies where its centre lies", () => {
  // The centre is at latitude 35 and longitude 105, while both corners are outside China.
  const around = { north_east: { lat: 70, lng: 150 }, south_west: { lat: 0, lng: 60 } };
  expect(isBoundingBoxInChina(around)).toBe(true);
});

test("a shift moves every place and leaves gaps alone", () => {
  const path: TimeSeries<RoutePoint> = [[0, { lat: 1, lng: 2, elevation: 3 }], gap];
  // Latitude becomes 1 + 20 and longitude 2 + 10; the elevation is carried over.
  expect(shiftPath(path, { degreesEast: 10, degreesNorth: 20 })).toEqual([
    [0, { lat: 21, lng: 12, elevation: 3 }],
    gap,
  ]);
});

test("the phone's place becomes a home city, but at sea there is none", async () => {
  const listener = { onLocationChanged: vi.fn(), onLocationChangeError: vi.fn() };
  const locate = async (latitude: number, longitude: number) => {
    phone.set({ position: { latitude, longitude, accuracy: 10 } });
    LocationHelper.getCurrentPosition(listener);
    // The helper returns no promise to wait for, so a timer lets the pending lookup finish before
    // the next position is set.
    await new Promise((resolve) => setTimeout(resolve));
  };
  await locate(0, -30);
  await locate(52.4, 4.9);
  // One call for two lookups: the place at sea produced no record.
  expect(listener.onLocationChanged.mock.calls).toEqual([
    [
      {
        municipality: "Amsterdam",
        country_subdivision: "North Holland",
        country_code: "NL",
        location: { lat: 52.4, lon: 4.9 },
      },
    ],
  ]);
  phone.set({ position: null });
  LocationHelper.getCurrentPosition(listener);
  await vi.waitFor(() => expect(listener.onLocationChangeError).toHaveBeenCalledOnce());
});
