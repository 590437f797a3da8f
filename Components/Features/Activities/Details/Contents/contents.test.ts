/*
 * Checks the pure helpers behind the page without any app object: the path by seconds, the test
 * for a shown zero, the matching of table rows to map splits, and the mean of a workout step. The
 * inputs are small enough to work out each expected value by hand.
 */
import type { MapSplit, RoutePoint, TimeSeries } from "@framework";
import { expect, test } from "vitest";
import { newMapPath } from "./newMapPath";
import { followLens, getMeanWithin, getRowIndex, getSplitIndex } from "./pageSplits";
import { isAboveZero } from "./summaryValues";

const at = (lat: number): RoutePoint => ({ lat, lng: 0 });

test("each place of a route stands at its second, without manual pauses", () => {
  const positions: TimeSeries<RoutePoint> = [
    [50, at(1)],
    [200, at(2)],
    [200, at(3)],
    [201, {} as RoutePoint],
    [Number.NaN, at(4)],
    [1e9, at(5)],
  ];
  // The pause of 60 seconds at 100 moves both samples at 200 to second 140, where the later one
  // wins. The samples without a place, with NaN and with 1e9 are dropped, so the path ends at
  // index 140.
  const path = newMapPath(positions, [[100, 60]]);
  expect(path).toHaveLength(141);
  expect(path.every(([second], index) => second === index)).toBe(true);
  expect([0, 50, 139, 140].map((second) => path[second][1].lat)).toEqual([1, 1, 1, 3]);
  expect(newMapPath(undefined)).toEqual([]);
});

test.each([
  ["0,80", true],
  ["0:45:10", true],
  ["1’024", true],
  ["0,00", false],
  ["0:00:00", false],
  ["--", false],
  ["-2", false],
])("a value of %s is shown: %s", (text, isShown) => {
  expect(isAboveZero(text)).toBe(isShown);
});

test("runs are rows, the lifts between them are not", () => {
  const split = (color_type: string, start: number) => ({ start, end: start + 10, colors: [{ color_type }] });
  const splits = ["snowsport_lift", "progress", "snowsport_lift", "progress"].map((type, index) =>
    split(type, 10 * index),
  ) as unknown as MapSplit[];
  // Row 2 has no run, hence -1.
  expect([0, 1, 2].map((row) => getSplitIndex(splits, row))).toEqual([1, 3, -1]);
  expect([0, 1, 2, 3, 4].map((index) => getRowIndex(splits, index))).toEqual([-1, 0, -1, 1, -1]);
  // Split 1 lasts from 10 to 20, and both of its ends already count as outside: 10 leads back to
  // 0, 20 on to 2.
  expect([5, 10, 15, 20, null].map((time) => followLens(splits, 1, time))).toEqual([0, 0, 1, 2, 1]);
});

test("a step of a workout tells its own mean", () => {
  const data = [2, 4, 5, 9].map((speed, time): [number, number] => [time, speed]);
  const graph = { data, formatter: String };
  // Both bounds are included: (4 + 5 + 9) / 3 = 6.
  expect(getMeanWithin(graph, { start: 1, end: 3 })).toBe("6");
  expect(getMeanWithin(graph, { start: 4, end: 9 })).toBeUndefined();
});
