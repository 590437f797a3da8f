/*
 * Checks the geometry of bars, snapping, curves, guides, areas and indicators as plain numbers and
 * path strings, without rendering. A helper turns short lists of values into a complete chart
 * frame whose scale is easy to count in: 25 pixels for a slot and one pixel for a unit of value.
 * Most tests pass that frame through getLayers first and hand the layer to the function under
 * test, as the chart's shapes depend on both.
 */
import { expect, test } from "vitest";
import type { DiscreteChartValuesRange } from "../DiscreteChartMetric";
import { getPlot } from "../Geometry/plot";
import { readSections } from "../Geometry/sections";
import type { KinetraDiscreteChartProps } from "../KinetraDiscreteChartProps";
import type { DiscreteChartType } from "../MetricVisual";
import { getAreaBands, getAreaLabels } from "./areas";
import type { ChartFrame } from "./ChartFrame";
import { getGuides } from "./guides";
import { getEndIndicators, getExtraIndicators } from "./indicatorPlaces";
import { getLayers } from "./layers";
import { getBarPaths } from "./marks";
import { smoothPath } from "./smoothPath";

/**
 * The values of one plot, slot by slot; undefined is a slot without a value.
 */
type Values = (number | undefined)[];
/**
 * Other props given here override the defaults of the frame, since they are spread last.
 */
type Options = Partial<KinetraDiscreteChartProps> & {
  type?: DiscreteChartType;
  valuesRange?: DiscreteChartValuesRange;
};

/** Periods with four slots of 25 pixels. The last period is in view, and one pixel is one unit. */
function newFrame(periods: Values[][], { type = "bar", valuesRange, ...options }: Options = {}): ChartFrame {
  // Period n begins at 4n, so the second one holds x = 4 to 7. The three names serve up to two
  // plots and the area above them.
  const data = periods.map((dataPoints, period) => ({
    start: 4 * period,
    length: 4,
    dataPoints: dataPoints.map((values) => values.map((y, x) => ({ x: 4 * period + x, y }))),
    dataPlotNames: [`period ${period}`, "upper", "above"],
  }));
  const props: KinetraDiscreteChartProps = {
    metric: {
      dataProvider: () => ({ data, dataVersion: 1 }),
      labelsProvider: () => [],
      dataStartX: 0,
      dataEndX: 99,
      viewportStartX: 0,
      valuesRange,
    },
    metricVisuals: [{ chartType: type }],
    primaryMetricIndex: 0,
    timeUnitLength: 1,
    timeUnitsPerPage: 4,
    colorTheme: "light",
    barWidth: 8,
    ...options,
  };
  // The view begins where the last period does, and its 100 pixels cover exactly four slots. Value
  // 0 lies at y = 108.5 and value 50 at 58.5.
  return {
    props,
    sections: readSections(data),
    labels: [],
    view: { width: 100, leftX: 4 * (periods.length - 1), secondsPerPixel: 1 / 25, slotWidth: 25 },
    plot: getPlot({ width: 100, totalHeight: 113, barWidth: 8 }),
    ranges: [{ min: 0, max: 100 }],
    shown: [0, undefined],
    hasBeenDragged: false,
    hasBeenTouched: false,
  };
}

/**
 * With no second metric shown, the primary layer is the only one and has index 0.
 */
const barsOf = (frame: ChartFrame) => getBarPaths(frame, getLayers(frame)[0]);
const BASE = 108.5;

// The first point is centred at 12.5, so a bar 8 wide runs from 8.5 to 16.5. For 50 the tip is at
// 58.5 and the sides end one radius lower, at 62.5. The threshold of 80 lies at 28.5, where the
// bar's flat top and the bottom of its cap must both be.
test.each([
  ["with a round top", [50], "M8.5 108.5V62.5A4 4 0 0 1 16.5 62.5V108.5Z", ""],
  ["a tiny one whole", [0.1], "M8.5 108.5V108.5A4 4 0 0 1 16.5 108.5V108.5Z", ""],
  [
    "in two parts that meet at the threshold",
    [90],
    `M8.5 ${BASE}V28.5H16.5V${BASE}Z`,
    "M8.5 28.5V22.5A4 4 0 0 1 16.5 22.5V28.5Z",
  ],
  [
    "just above it with a whole cap",
    [81],
    `M8.5 ${BASE}V28.5H16.5V${BASE}Z`,
    "M8.5 28.5V28.5A4 4 0 0 1 16.5 28.5V28.5Z",
  ],
  ["not at all without a value", [0, -3, undefined], "", ""],
])("draws a bar %s", (_, values, normal, normalCaps) => {
  const frame = newFrame([[values]], { valuesRange: { overAchievement: 80 } });
  expect(barsOf(frame)).toEqual({ normal, normalCaps, dimmed: "", dimmedCaps: "" });
});

test("the previous period lies behind in its own shapes, and points out of favour beside it", () => {
  const frame = newFrame([[[10, 20, 30, 40]], [[10]]], { showPreviousPeriod: true });
  // The four values of the earlier period move four slots later and land in the current view,
  // centred at 12.5, 37.5, 62.5 and 87.5. Each left edge is 4 less.
  expect(barsOf(frame).dimmed.match(/M[\d.]+/g)).toEqual(["M8.5", "M33.5", "M58.5", "M83.5"]);
  // Only a state of exactly false dims a point: here index 0 is dimmed and index 1 is not.
  const chosen = newFrame([[[10, 20]]], { getDataPointState: (_section, _slot, point) => point === 1 });
  expect(barsOf(chosen).dimmed.match(/M[\d.]+/g)).toEqual(["M8.5"]);
});

// The centre is at 50, and slots 1 and 2 are both 12.5 away, so the earlier one wins. The outer
// slots are 37.5 away, beyond the reach of 20, which is why two zeros in the middle leave nothing
// to hold, except in an area.
test.each([
  ["the nearest value", "bar", [1, 1, 1, 1], 1],
  ["none that is nothing", "bar", [1, 0, 0, 1], undefined],
  ["any in an area", "area", [1, 0, 0, 1], 1],
] as const)("the centre takes hold of %s", (_, type, values, dataX) => {
  expect(getLayers(newFrame([[[...values]]], { type }))[0].snapped?.dataX).toBe(dataX);
});

test("curves are level at their points, and close points are joined straight", () => {
  const path = smoothPath([
    { x: 0, y: 0 },
    { x: 12, y: 10 },
    { x: 20, y: 0 },
  ]);
  // The first step is 12 wide and becomes a curve whose control points have the heights of its
  // ends, 0 and 10. The second is 8 wide, below the limit of 10, and becomes a line.
  expect(path).toMatch(/^M0 0C[\d.]+ 0 [\d.]+ 10 12 10L20 0$/);
});

test("a scale that begins at the top has its lowest guide there", () => {
  const frame = newFrame([[[5]]], { type: "inverse-curve-with-past" });
  const guides = getGuides(frame, getLayers(frame));
  // Inverted, zero is at the top, and each quarter of the range lies 25 pixels further down.
  expect(guides.map(({ y, text }) => [y, text])).toEqual([
    [4.5, "0"],
    [29.5, "25"],
    [54.5, "50"],
    [79.5, "75"],
  ]);
});

test("areas lie on one another, are named from the lowest up and close between equal edges only", () => {
  const frame = newFrame(
    [
      [
        [20, 20, 20, 20],
        [60, 60, 60, 60],
      ],
    ],
    { type: "area", fillTopArea: true },
  );
  const [layer] = getLayers(frame);
  // Values are heights above the base and are not added up: 20 ends at 88.5 and 60 at 48.5. The
  // extra top area fills the rest up to 0.
  expect(getAreaBands(frame, layer).map(({ top, bottom }) => [top, bottom])).toEqual([
    [88.5, 108.5],
    [48.5, 88.5],
    [0, 48.5],
  ]);
  expect(getAreaLabels(frame, layer).map(({ text }) => text)).toEqual(["period 0", "upper", "above"]);
  // The upper plot has two points over the lower one's three, so its band stays open, while the
  // lower band still closes against the base.
  const uneven = newFrame(
    [
      [
        [20, 20, 20],
        [60, 60],
      ],
    ],
    { type: "area" },
  );
  expect(getAreaBands(uneven, getLayers(uneven)[0]).map(({ path }) => path.endsWith("Z"))).toEqual([
    true,
    false,
  ]);
});

// Values 90 and 10 are 80 pixels apart, more than the 33 that two texts need. Values 50 and 30 are
// only 20 apart, so the lower point's text moves below.
test.each([
  ["both above when they are far apart", [90, 90, 90, 90], [10, 10, 10, 10], ["above", "above"]],
  ["the lower one below when they are close", [50, 50, 50, 50], [30, 30, 30, 30], ["below", "above"]],
  ["the current one below at the same height", [50, 50, 50, 50], [50, 50, 50, 50], ["below", "above"]],
])("names the ends of two curves: %s", (_, past, current, places) => {
  const frame = newFrame([[past], [current]], { type: "curve-with-past", showPreviousPeriod: true });
  const indicators = getEndIndicators(frame, getLayers(frame)[0]);
  expect(indicators.map(({ label }) => label.text)).toEqual(["period 1", "period 0"]);
  // Both curves are level, so the first value of each also gives the height at its end.
  const heights = [current, past].map(([value]) => 108.5 - value);
  expect(indicators.map(({ label }, i) => (label.top > heights[i] ? "below" : "above"))).toEqual(places);
});

test("an arrow at a point beyond the right edge stays in view", () => {
  const frame = newFrame([[[5]]], { extraPointIndicators: [{ point: { x: 9, y: 50 }, label: "goal" }] });
  // The point lies far right of the 100 pixels, and the arrow stops 21 before the edge, at 79.
  expect(getExtraIndicators(frame, getLayers(frame)[0])[0].arrow).toMatch(/^M79 /);
});
