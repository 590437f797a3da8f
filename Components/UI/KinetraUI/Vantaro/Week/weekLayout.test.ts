/*
 * Checks how the week graph divides its height among the zones and where it puts the bubbles, on a
 * fixed size with made-up label widths.
 */
import { expect, test } from "vitest";
import { layOutWeek } from "./weekLayout";

const SIZE = { width: 390, height: 400 };
/**
 * Today's name, the last, is wider, so its centre is 21 from its edge and not 16.
 */
const WIDTHS = [32, 32, 32, 32, 32, 32, 42];

/**
 * Gives zone heights in percent and the lower edge of each bubble, both rounded so that they
 * compare exactly.
 */
function layOut(...values: number[]) {
  const { bubbles, zones } = layOutWeek(values, values.map(String), WIDTHS, SIZE);
  return {
    shares: zones.map(({ height }) => Math.round((100 * height) / SIZE.height)),
    feet: bubbles.map(({ y, bubbleSize }) => Math.round(y - bubbleSize / 2)),
    bubbles,
    zones,
  };
}

test.each([
  ["nothing yet", [0, 0, 0, 0, 0, 0, 0], [37, 63, 0, 0]],
  ["an active day", [0, 0, 250, 0, 0, 0, 0], [22, 39, 39, 0]],
  ["a star", [0, 0, 250, 0, 700, 0, 0], [18, 32, 50, 0]],
  ["too much", [0, 0, 0, 0, 0, 0, 1800], [11, 16, 28, 45]],
])("the zones of a week with %s", (_, values, shares) => {
  expect(layOut(...values).shares).toEqual(shares);
});

test("days lie in their columns, and rest on the foot of their zone", () => {
  const { feet, bubbles, zones } = layOut(0, 0, 0, 0, 0, 0, 250);
  expect(feet).toEqual([0, 0, 0, 0, 0, 0, Math.round(zones[1].yStart)]);
  expect(bubbles[0].x).toBeCloseTo(390 * 0.21 + 16);
  expect(bubbles[6].x).toBeCloseTo(390 - 16 - 21);
});

test("crowded days take room from the others and never hide a number", () => {
  const { bubbles, zones, shares } = layOut(1400, 1450, 1490, 1480, 1470, 1460, 1440);
  // The third zone has 50 percent when nothing is crowded, so a larger share proves that it took
  // room. A giving zone keeps at least 40.
  expect(shares[2]).toBeGreaterThan(50);
  expect(zones[0].height).toBeGreaterThanOrEqual(40);
  expect(zones.reduce((sum, { height }) => sum + height, 0)).toBeCloseTo(SIZE.height);
  for (const { y, bubbleSize } of bubbles) {
    expect(y + bubbleSize / 2).toBeLessThanOrEqual(zones[2].yStart + zones[2].height + 0.01);
    expect(y - bubbleSize / 2).toBeGreaterThanOrEqual(zones[2].yStart - 0.01);
  }
});
