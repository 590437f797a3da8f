/*
 * Checks how far the map's content is moved down to keep marks clear of the upper edge and the
 * corner buttons. The expected numbers follow from an edge of 16, buttons of 40, half a mark of 11
 * and a pin height of 28.
 */
import type { RoutePoint, TimeSeries } from "@framework";
import { expect, test } from "vitest";
import { clearCorners } from "./clearCorners";

/**
 * 27 is 16 + 11, just enough for a route's mark at the edge. More than that means that a corner
 * was in the way: 16 + 40 + 11 = 67.
 */
const padding = { left: 27, top: 27, right: 27, bottom: 27 };
const frame = { width: 400, height: 300, padding };
const box = { north_east: { lat: 0.2, lng: 0.3 }, south_west: { lat: 0, lng: 0 } };

test.each<[string, [lat: number, lng: number][], number]>([
  [
    "ends in the upper right",
    [
      [0, 0],
      [0.2, 0.3],
    ],
    67,
  ],
  [
    "starts in the upper left",
    [
      [0.2, 0],
      [0, 0.3],
    ],
    67,
  ],
  [
    "passes there only",
    [
      [0, 0],
      [0.2, 0.3],
      [0.1, 0.15],
    ],
    27,
  ],
  [
    "ends in the middle above",
    [
      [0, 0],
      [0.2, 0.15],
    ],
    27,
  ],
  ["is not known", [], 27],
])("a route that %s keeps clear of the buttons", (_, places, top) => {
  const path: TimeSeries<RoutePoint> = places.map(([lat, lng], second) => [second, { lat, lng }]);
  expect(clearCorners(frame, { box, path })).toEqual({ ...padding, top });
});

test("the way over a golf course keeps its end clear of the buttons, like the pins", () => {
  // This pin is low and in the middle, so only the route's end is hidden. Its height still counts:
  // 16 + 40 + 28 = 84.
  const pins = [{ coordinate: { latitude: 0, longitude: 0.15 }, image: 0 }];
  const path: TimeSeries<RoutePoint> = [[0, { lat: 0.2, lng: 0.3 }]];
  expect(clearCorners(frame, { box, path, pins }).top).toBe(84);
});

test.each([
  ["below the edge", 0.15, 44],
  ["below the menu", 0.3, 84],
])("a golf pin, which stands on its place, keeps %s", (_, longitude, top) => {
  // In the middle the pin needs 16 + 28 = 44; at the right it also has to clear the button, which
  // gives 84.
  const pins = [{ coordinate: { latitude: 0.2, longitude }, image: 0 }];
  expect(clearCorners(frame, { box, pins })).toEqual({ ...padding, top });
});
