/*
 * Checks the arithmetic behind the ring and the gauge without rendering anything, mostly at the
 * edges of their input.
 */
import { expect, test } from "vitest";
import { getGauge } from "./gauge";
import { cleanPercentage, getRingPieces, splitProgress } from "./ringShape";

// Small progress is raised to 1 so that it stays visible, and invalid or negative input counts as
// none.
test.each([
  [Number.NaN, 0, 0],
  [-5, 0, 0],
  [0.4, 1, 0],
  [99.9, 99.9, 0],
  [100, 100, 0],
  [150, 100, 50],
  [250, 100, 150],
  [300, 100, 100],
])("a progress of %d%% fills %d and goes %d beyond", (percentage, fill, excess) => {
  expect(splitProgress(cleanPercentage(percentage))).toEqual({ fill, excess });
});

test("a quarter of a ring ends after a quarter turn, a second lap draws nothing new", () => {
  const ring = { size: 110, lineWidth: 10, shape: "circle", useSimplifiedCircle: true } as const;
  // The ring begins at the right and runs clockwise, so a quarter ends straight below the centre
  // at 55.
  const end = getRingPieces(ring, 90).at(-1)!.points.at(-1)!;
  expect([end.x, end.y]).toEqual([expect.closeTo(55), expect.closeTo(100)]);
  expect(getRingPieces(ring, 540)).toEqual(getRingPieces(ring, 360));
  expect(getRingPieces(ring, 0)).toEqual([]);
});

// Each goal lists start, goal and current value. With 82 the share is -0.2, which would put the
// needle at 4 degrees, but it stops at -10. Equal, zero or invalid values leave it at the start of
// its scale.
test.each([
  { goal: [80, 70, 75], needle: -80, isReached: false, isBehind: false },
  { goal: [80, 70, 68], needle: -160, isReached: true, isBehind: false },
  { goal: [80, 70, 82], needle: -10, isReached: false, isBehind: true },
  { goal: [20, 25, 25], needle: -40, isReached: true, isBehind: false },
  { goal: [20, 25, 10], needle: -170, isReached: false, isBehind: true },
  { goal: [70, 70, 75], needle: -20, isReached: false, isBehind: false },
  { goal: [0, 70, 50], needle: -160, isReached: false, isBehind: false },
  { goal: [80, 70, Number.NaN], needle: -20, isReached: false, isBehind: false },
])("the needle of $goal stands at $needle degrees", ({ goal, needle, isReached, isBehind }) => {
  const [startValue, goalValue, currentValue] = goal;
  const gauge = getGauge({ startValue, goalValue, currentValue });
  expect((gauge.needle * 180) / Math.PI).toBeCloseTo(needle);
  expect(gauge).toMatchObject({ isReached, isBehind });
});
