/*
 * Checks the path strings for gaps, slopes and cut-out ranges. The frame made by `draw` turns a
 * time into the same x and a value v into y = 10 - v, so expected paths can be worked out by hand.
 */
import type { TimeSeries } from "@framework";
import { expect, test } from "vitest";
import { GraphFrame } from "../GraphFrame";
import type { KinetraGraphProps } from "../GraphProps";
import { AT_REST } from "../viewport";
import { always, createArea, createLine, falls, rises } from "./plotPath";

/** One second is one pixel wide, and a value of 10 is at the top. */
function draw(values: [time: number, value: number][], seconds = 100) {
  const frame = new GraphFrame(
    { width: seconds, height: 10 },
    { min: 0, max: seconds },
    AT_REST,
    {} as KinetraGraphProps,
  );
  const samples: TimeSeries = values;
  return { samples, frame, scale: { minY: 0, maxY: 10 } };
}
const ALL = { start: 0, end: 100 };
/**
 * Each M lifts the pen, so the count is the number of separate pieces.
 */
const countMoves = (path: string) => path.split("M").length - 1;

test("a line breaks at a gap, an area bridges it", () => {
  // With the hole, 90 samples span 99 seconds, about 1.1 apart on average. Five times that is 5.6,
  // and the step from 39 to 50 is 11, so the line breaks.
  const seconds = Array.from({ length: 100 }, (_, time): [number, number] => [time, 5]);
  const withHole = draw(seconds.filter(([time]) => time < 40 || time >= 50));
  expect(countMoves(createLine(withHole, ALL, always))).toBe(2);
  expect(countMoves(createArea(withHole, ALL))).toBe(1);
  expect(countMoves(createLine(draw(seconds), ALL, always))).toBe(1);
});

test("slopes are outlined together with the level way behind them", () => {
  const hill = draw([
    [0, 0],
    [10, 5],
    [20, 5],
    [30, 0],
    [40, 0],
  ]);
  // The level part from 10 to 20 continues the rise before it. The one from 30 to 40 follows a
  // fall, so it is not drawn here.
  expect(createLine(hill, ALL, rises)).toBe("M0.0 10.0L10.0 5.0L20.0 5.0M30.0 10.0M40.0 10.0");
  expect(createLine(hill, ALL, falls)).toBe("M0.0 10.0M10.0 5.0M20.0 5.0L30.0 10.0L40.0 10.0");
});

test("of a stretch one sample more is drawn on either side", () => {
  // The samples at 10 and 30 lie outside 15 to 25 but are kept, so the line reaches both edges of
  // the range.
  const level = draw([0, 10, 20, 30, 40, 50].map((time) => [time, 0]));
  expect(createLine(level, { start: 15, end: 25 }, always)).toBe("M10.0 10.0h0L20.0 10.0L30.0 10.0");
});
