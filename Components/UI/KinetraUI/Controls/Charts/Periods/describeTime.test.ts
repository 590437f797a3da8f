/*
 * Checks when the text names a whole period and when it names only the days in view.
 */
import { expect, test } from "vitest";
import { describeTime } from "./describeTime";

const DAY = 86_400;
const day = (month: number, date: number) => new Date(2026, month - 1, date).getTime() / 1000;

const january = { start: day(1, 1), length: 31, points: [], names: [] };
const february = { start: day(2, 1), length: 28, points: [], names: [] };

// The first view contains all of the 28-day period at its centre, so that period is told. The
// second shows 16 of 31 days of its central one, too few, so its own edges are told.
test.each([
  [
    "a month with a little more around it",
    day(1, 31) + 0.4 * DAY,
    29,
    "February 1, 2026 – February 28, 2026",
  ],
  ["two halves", day(1, 16), 28, "January 16, 2026 – February 12, 2026"],
  ["a part of a month", day(1, 5), 7, "January 5, 2026 – January 11, 2026"],
])("tells %s", (_, leftX, days, text) => {
  // The scale is chosen so that 100 pixels cover exactly the given number of days.
  const view = { leftX, width: 100, secondsPerPixel: (days * DAY) / 100, slotWidth: 100 / days };
  expect(describeTime(view, DAY, [january, february])).toBe(text);
});
