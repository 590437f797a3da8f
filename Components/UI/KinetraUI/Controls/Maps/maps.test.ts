/*
 * Tests the calculations behind the maps: regions with padding, the date line, thinning and
 * colouring a route, and finding or cutting its splits. Most routes come from `straight`, which
 * makes positions easy to work out by hand.
 */
import type { MapSplit, RoutePoint, TimeSeries } from "@framework";
import { expect, test } from "vitest";
import { findSplit, getBox, getPieces, toRoute } from "./Full/splitRoute";
import { MapUtils } from "./MapUtils";
import { getRoute, getSegments } from "./staticRoute";

const box = { north_east: { lat: 53, lng: 6 }, south_west: { lat: 52, lng: 4 } };
/**
 * Runs east along latitude 52 in steps of 0.001 degrees, so index 10 lies at longitude 5.01.
 */
const straight = (length: number): TimeSeries<RoutePoint> =>
  Array.from({ length }, (_, at) => [at, { lat: 52, lng: 5 + at / 1000 }]);
const split = (start: number, end: number): MapSplit => ({ start, end, colors: [] });

test("the padding stays free around the box", () => {
  const padded = MapUtils.boundingBoxToPaddedRegion(box, 300, 200, {
    left: 100,
    right: 0,
    top: 0,
    bottom: 100,
  });
  // One degree of latitude fills the 100 free points, so 100 points of padding add another degree,
  // and the centre moves down by half of it, from 52.5 to 52.
  expect(padded).toEqual({ latitude: 52, longitude: 4.5, latitudeDelta: 2, longitudeDelta: 3 });
  expect(MapUtils.boundingBoxToPaddedRegion(box, 300, 200)).toEqual(MapUtils.boundingBoxToRegion(box));
});

test("a box over the date line is as wide as it is", () => {
  // East becomes -179 + 360 = 181, so the centre is (181 + 177) / 2 = 179 and the width 4.
  const fiji = { north_east: { lat: -16, lng: -179 }, south_west: { lat: -18, lng: 177 } };
  expect(MapUtils.boundingBoxToRegion(fiji)).toMatchObject({ longitude: 179, longitudeDelta: 4 });
  const places = [fiji.south_west, fiji.north_east].map(({ lat, lng }) => ({
    latitude: lat,
    longitude: lng,
  }));
  expect(MapUtils.boundingBoxToRegion(getBox(places)!)).toMatchObject({ longitude: 179, longitudeDelta: 4 });
});

test("a long route is thinned out, but keeps its ends", () => {
  const region = { latitude: 52, longitude: 5, latitudeDelta: 0, longitudeDelta: 1 };
  const route = getRoute(straight(10_001), region, 300, 200);
  expect(route).toHaveLength(10_000);
  // Longitude 15 is that of the last sample, 5 + 10000 / 1000, so a point was dropped before the
  // end.
  expect(route[9_999].longitude).toBe(15);
  expect(getRoute(straight(10_000), region, 300, 200)).toHaveLength(10_000);
});

test("coloured segments meet", () => {
  const lengths = (count: number) =>
    getSegments(toRoute(straight(count))).map(({ coordinates }) => coordinates.length);
  // The lengths add up to 45 for only 16 points, because neighbouring segments share points.
  expect(lengths(16)).toEqual([...Array(14).fill(3), 2, 1]);
  expect(lengths(8)).toHaveLength(15);
  expect(lengths(1)).toHaveLength(8);
});

test("a press selects the split that it is nearest to", () => {
  const path = straight(31);
  const splits = [split(0, 10), split(10, 20), split(20, 28)];
  const select = (at: number, reach = 0.002) =>
    findSplit(path, splits, { latitude: 52.001, longitude: 5 + at / 1000 }, reach);
  // At 10 and 20 two splits meet and the earlier one wins. 30 lies past the end of the last split,
  // which still gets the press.
  expect([4, 10, 15, 20, 27, 30].map((at) => select(at))).toEqual([0, 0, 1, 1, 2, 2]);
  // The press is 0.001 degrees north of the route, beyond this reach.
  expect(select(15, 0.0005)).toBeUndefined();
  expect(select(15, Number.NaN)).toBeUndefined();
});

test("a split without a place leaves its beginning to the next", () => {
  const route = toRoute(straight(10));
  // The second split ends before it starts and has no positions, so the third begins at 4 and gets
  // six, yet keeps its index 2.
  const pieces = getPieces(route, [split(0, 4), split(4, 3), split(6, 9)]);
  expect(pieces.map(({ split: index, coordinates }) => [index, coordinates.length])).toEqual([
    [0, 5],
    [2, 6],
  ]);
});
