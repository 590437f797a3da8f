/*
 * Checks position and opacities before, within and beyond the scrolled ranges; expected values
 * follow the key order of the returned object.
 */
import { expect, test } from "vitest";
import { headerAt } from "./headerAt";

test.each([
  [-20, 0, 1, 1],
  [72, -72, 1, 1],
  [81, -72, 0.5, 1],
  [120, -72, 0, 0.5],
  [151, -72, 0, 0],
])("at %d the header lies at %d, its avatar shows by %d, its button by %d", (offset, ...expected) => {
  expect(Object.values(headerAt(offset))).toEqual(expected);
});
