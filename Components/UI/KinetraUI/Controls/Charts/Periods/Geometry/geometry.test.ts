/*
 * Checks the geometry of period charts without drawing: positions and paging, the search for a
 * section, the scale that fits some values, and how scales change. Four weeks of equal shape serve
 * most tests, with a day 50 pixels wide and offset 0 at the start of the third week, so expected
 * numbers can be worked out by hand.
 */
import { expect, test } from "vitest";
import type { KinetraDiscreteChartProps } from "../KinetraDiscreteChartProps";
import type { DiscreteChartType } from "../MetricVisual";
import { getInitialRanges, getScaleChange } from "./scale";
import { findSection, readSections } from "./sections";
import { getValueRange } from "./valueRange";
import { getCentredOffset, getPageOffset, getScrollRange, toScreenX } from "./viewport";

const DAY = 86_400;
const START = 1000 * DAY;

/** Weeks with days of 50 pixels. The chart opens in the second week. */
const weeks = readSections(
  [0, 1, 2, 3].map((week) => ({
    start: START + 7 * week * DAY,
    length: 7,
    dataPoints: [[3, 5, 8].map((y, day) => ({ x: START + (7 * week + day) * DAY, y: y + week }))],
  })),
);
/**
 * Half a page is 3.5 days, so the smallest offset is (0 - 3.5 - 14) * 50 = -875 and the largest
 * (27 - 3.5 - 14) * 50 = 475.
 */
const scrolling = {
  dataStartX: START,
  dataEndX: START + 27 * DAY,
  originX: START + 14 * DAY,
  pageLength: 7 * DAY,
  secondsPerPixel: DAY / 50,
};
const view = { width: 350, leftX: START + 14 * DAY, secondsPerPixel: DAY / 50, slotWidth: 50 };

test("a value stands in the middle of its slot, and the first and last slots can begin at the centre", () => {
  expect(toScreenX(view, START + 14 * DAY)).toBe(25);
  expect(getScrollRange(scrolling)).toEqual({ min: -875, max: 475 });
  expect(getCentredOffset(scrolling, START + 17 * DAY)).toBe(-25);
  expect(getCentredOffset(scrolling, START + 99 * DAY)).toBe(475);
});

// Sections that begin before the left edge, less one pixel, are counted, and the step is added. At
// offset 20 three have begun: a step on gives index 3 + 1, past the last week, hence the end at
// 475, and a step back gives index 2, whose start is offset 0. At 0.4 the spare pixel keeps the
// third week from counting as begun.
test.each([
  ["on from a page that lies on a week", 0, 1, 350],
  ["back from it", 0, -1, -350],
  ["on from the middle of a week", 20, 1, 475],
  ["back to the start of that week", 20, -1, 0],
  ["on from a page less than a pixel off", 0.4, 1, 350],
  ["on from the last week", 350, 1, 475],
  ["back from the first", -700, -1, -875],
] as const)("a swipe goes %s", (_, offset, step, target) => {
  expect(getPageOffset(scrolling, weeks, offset, step)).toBeCloseTo(target);
});

// A start equal to the time does not count as before it, so the second week is found only a second
// after it begins. Times before all weeks give 0.
test("the week under the centre is the one that begins before it", () => {
  expect(
    [START, START + 7 * DAY, START + 7 * DAY + 1, START + 99 * DAY].map((x) => findSection(weeks, x)),
  ).toEqual([0, 0, 1, 3]);
});

/**
 * Each value's index is its time, so a span from 1 to 2 holds only the second value.
 */
const rangeOf = (
  chartType: DiscreteChartType,
  values: (number | undefined)[],
  span?: { from: number; to: number },
) => {
  const points = values.map((y, x) => ({ x, y }));
  return getValueRange(readSections([{ start: 0, length: 9, dataPoints: [points] }]), 0, { chartType }, span);
};

test.each([
  ["bars from 0", "bar", [3, 5, 8], { min: 0, max: 8 }],
  ["dots from the lowest", "dot", [3, 5, 8], { min: 3, max: 8 }],
  ["equal values in the middle", "curve", [4, 4], { min: 3, max: 5 }],
  ["bars without height", "bar", [0, 0], { min: -1, max: 1 }],
  ["what is there beside gaps", "dot", [3, Number.NaN, undefined, 8], { min: 3, max: 8 }],
  ["no values at all", "bar", [], { min: 0, max: 1 }],
] as const)("the scale fits %s", (_, type, values, range) => {
  expect(rangeOf(type, [...values])).toEqual(range);
});

test("a stretch without values takes the scale of them all", () => {
  // Only the 5 lies in this span, and a single value gets one unit of room on both sides.
  expect(rangeOf("dot", [3, 5, 8], { from: 1, to: 2 })).toEqual({ min: 4, max: 6 });
  expect(rangeOf("dot", [3, 5, 8], { from: 20, to: 30 })).toEqual({ min: 3, max: 8 });
});

const props: KinetraDiscreteChartProps = {
  metric: {
    ...scrolling,
    viewportStartX: START + 14 * DAY,
    dataProvider: () => ({ data: [], dataVersion: 1 }),
    labelsProvider: () => [],
  },
  metricVisuals: [{ chartType: "bar" }, { chartType: "bar" }, { chartType: "bar" }],
  primaryMetricIndex: 0,
  secondaryMetricIndex: 1,
  timeUnitLength: DAY,
  timeUnitsPerPage: 7,
  colorTheme: "light",
};
/**
 * All three metrics have the same values. The week in view holds 5, 7 and 10, so a freshly fitted
 * bar scale is 0 to 10.
 */
const threeMetrics = weeks.map((week) => ({
  ...week,
  points: [week.points[0], week.points[0], week.points[0]],
}));

test("exchanging one metric leaves the other one's scale as it is", () => {
  const ranges = [
    { min: 0, max: 50 },
    { min: 0, max: 60 },
  ];
  const input = { sections: threeMetrics, view, ranges, lastTarget: ranges };
  // Metric 0 keeps its place and with it the last target. Metric 2 is new and gets a fitted scale,
  // while metric 1 is no longer shown and its entry is just copied.
  const exchanged = getScaleChange({ ...input, props: { ...props, secondaryMetricIndex: 2 }, shown: [0, 1] });
  expect(exchanged.to).toEqual([ranges[0], ranges[1], { min: 0, max: 10 }]);
  // With the same metrics shown as before, this counts as scrolling, and both scales are fitted
  // anew.
  const scrolled = getScaleChange({ ...input, props, shown: [0, 1] });
  expect(scrolled.to).toEqual([
    { min: 0, max: 10 },
    { min: 0, max: 10 },
  ]);
});

test("a scale stays where the metric knows no nice one, and a fixed one holds for every metric", () => {
  const ranges = [{ min: 0, max: 50 }];
  const input = {
    sections: weeks,
    view,
    ranges,
    shown: [0, undefined] as [number, undefined],
    lastTarget: [],
  };
  const single = { ...props, secondaryMetricIndex: null };
  // One end that is not finite is enough to reject the whole nice range.
  const getNiceRange = () => ({ rangeMin: Number.NaN, rangeMax: 9 });
  expect(getScaleChange({ ...input, props: { ...single, getNiceRange } }).to).toEqual(ranges);
  const fixed = { ...props, metric: { ...props.metric, valuesRange: { max: 100 } } };
  expect(getInitialRanges(fixed, threeMetrics)).toEqual([
    { min: 0, max: 100 },
    { min: 0, max: 100 },
  ]);
});
