/*
 * Checks the pixel positions from `placeShots` on an area of 300 by 320, for ordinary ranges and
 * for ranges without any extent.
 */
import { expect, test } from "vitest";
import { placeShots } from "./places";

const size = { width: 300, height: 320 };
const ranges = { minValuesX: 0, maxValuesX: 20, minValuesY: 150, maxValuesY: 250 };

test("shots lie aside by their distance from the centre line, and higher the longer they are", () => {
  const shots = [
    { x: 20, y: 250, swingPosition: "left" },
    { x: 20, y: 150, swingPosition: "right" },
    { x: 0, y: 200, swingPosition: "mid" },
    { x: -1, y: 200, swingPosition: "unknown" },
  ] as const;
  // The first shot lies (20 - 5) / 20 * 134 = 100.5 left of 150, which rounds to 50. The third
  // gets -33.5 and so lands left of the line, at 117. The fourth is dropped for its negative
  // distance.
  expect(placeShots([...shots], ranges, size)).toEqual([
    { x: 50, y: 25, isLongest: true },
    { x: 251, y: 316, isLongest: false },
    { x: 117, y: 170, isLongest: false },
  ]);
});

test("a single shot lies in the middle", () => {
  const single = { minValuesX: 7, maxValuesX: 7, minValuesY: 200, maxValuesY: 200 };
  expect(placeShots([{ x: 7, y: 200, swingPosition: "left" }], single, size)).toEqual([
    { x: 150, y: 160, isLongest: true },
  ]);
});
