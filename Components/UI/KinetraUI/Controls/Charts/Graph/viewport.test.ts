/*
 * Checks the arithmetic between scale, offset and range on an hour that is 300 pixels wide at
 * rest. There the largest scale is 2 * 3600 / 300 = 24.
 */
import { expect, test } from "vitest";
import { AT_REST, slide, toRange, toViewport, zoom } from "./viewport";

const ground = { width: 300, seconds: 3600 };

test("a range and the viewport that shows it are the same", () => {
  const viewport = { scale: 2, offset: 150 };
  expect(toRange(viewport, ground)).toEqual({ start: 900, end: 2700 });
  expect(toViewport({ start: 900, end: 2700 }, ground)).toEqual(viewport);
});

test("zooming keeps the middle in place, up to two pixels a second", () => {
  expect(zoom(AT_REST, 2, ground)).toEqual({ scale: 2, offset: 150 });
  // 20 * 3 is held at 24, and the middle moves to (2850 + 150) * 24 / 20 - 150 = 3450.
  const closest = zoom({ scale: 20, offset: 2850 }, 3, ground);
  expect(closest).toEqual({ scale: 24, offset: 3450 });
  expect(toRange(closest, ground)).toEqual({ start: 1725, end: 1875 });
  expect(zoom(AT_REST, 3, { width: 300, seconds: 100 })).toEqual(AT_REST);
});

test("a range too short for the closest zoom is shown in its middle", () => {
  // 20 seconds would need a scale of 180. At 24, second 1000 lies at pixel 2000, less half the
  // view.
  const { scale, offset } = toViewport({ start: 990, end: 1010 }, ground);
  expect([scale, offset]).toEqual([24, expect.closeTo(1850)]);
});

test.each([
  [-400, -150],
  [20, 20],
  [700, 450],
])("an offset of %d is held at %d", (offset, held) => {
  expect(slide(2, offset, ground).offset).toBe(held);
});
