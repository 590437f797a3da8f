/*
 * Checks which markers find room on a straight line from south to north, where 1000 points make
 * one degree and markers need 30 points between them.
 */
import { expect, test } from "vitest";
import { findRoomForMarkers } from "./findRoomForMarkers";

const at = (points: number) => ({ latitude: points / 1000, longitude: 0 });

/**
 * Takes and returns split numbers that count from 1, while the tested function counts from 0.
 */
const numbersShown = (places: number[], first: number[] = []) =>
  [
    ...findRoomForMarkers({
      places: places.map(at),
      first: first.map((number) => number - 1),
      taken: at(-100),
      distance: 30,
      degreesPerPoint: 1 / 1000,
    }),
  ].map((index) => index + 1);

const straight = (count: number, step: number) => Array.from({ length: count }, (_, index) => index * step);

// With ends 10 points apart, steps 1 and 2 leave only 10 and 20 points between markers; step 5
// leaves 50.
test.each([
  ["all that fit", straight(4, 40), [], [1, 2, 3, 4]],
  ["every fifth of a long route", straight(24, 10), [], [5, 10, 15, 20]],
  ["a selected one, which takes the place of its neighbours", straight(24, 10), [11], [11, 5, 15, 20]],
  ["laps once", [0, 200, 5, 205, 10, 210], [], [1, 2]],
])("the map shows the markers of %s", (_, places, first, numbers) => {
  expect(numbersShown(places, first)).toEqual(numbers);
});
