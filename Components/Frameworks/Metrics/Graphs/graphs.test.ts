/*
 * Runs the graph code on small made-up series, from availableGraphMetrics down to the thinning,
 * smoothing and zone chart. Most tests build their graphs through graphsOf, which wraps series and
 * aggregates into the records the code expects, and then read the range, the processor or the
 * picker of the result.
 */
import type { ActivityDetails, ActivityTimeSeries, TimeSeries } from "@framework/Records/ActivityDetails";
import type { ActivityAggregates, ActivityRecord } from "@framework/Records/ActivityRecord";
import type { ActivityWorkout } from "@framework/Records/ActivityWorkout";
import { newTestApp } from "@tests/newTestApp";
import { expect, test } from "vitest";
import { availableGraphMetrics } from "./availableGraphMetrics";
import { downsampleData, downsampleRange } from "./downsampleData";
import { availableBarChartMetrics } from "./heartRateZones";
import { smoothData } from "./smoothData";

const RUN = 0;
const TREADMILL = 7;
const app = newTestApp();

/**
 * The index serves as the time in seconds.
 */
const seriesOf = (...values: number[]): TimeSeries => values.map((value, second) => [second, value]);
/**
 * Whatever is neither `sport` nor `workout` is taken as an aggregate of the activity.
 */
const graphsOf = (
  time_series: ActivityTimeSeries,
  {
    sport = RUN,
    workout,
    ...aggregates
  }: ActivityAggregates & { sport?: number; workout?: ActivityWorkout } = {},
) =>
  availableGraphMetrics(
    { activity_type_id_hx: sport, aggregates, zones: [90, 108, 126, 144, 162, 180] } as ActivityRecord,
    { time_series } as ActivityDetails,
    app,
    workout,
  );

const speed = seriesOf(0, 4.1, 3);
const heartrate = seriesOf(95, 168, 120);
const position = speed.map(([time]): [number, { lat: number; lng: number }] => [time, { lat: 0, lng: 0 }]);

test("a sport's graphs, in order", () => {
  const series = { position, speed, heartrate, cadence: heartrate };
  expect(graphsOf(series).map(({ type, label }) => `${type}: ${label}`)).toEqual([
    "elevation: Elevation",
    "ascent: Ascent",
    "descent: Descent",
    "pace: Pace",
    "heartrate: Heart Rate",
    "cadence: Cadence",
  ]);
  expect(graphsOf({ ...series, position: undefined }, { sport: TREADMILL }).map(({ type }) => type)).toEqual([
    "pace",
    "speed",
    "heartrate",
    "cadence",
  ]);
  // The positions hold only lat and lng, so the elevation graph exists but has nothing to draw.
  expect(graphsOf(series)[0]).toMatchObject({ value: "---", data: [] });
  expect(availableGraphMetrics({} as ActivityRecord, {} as ActivityDetails, app)).toEqual([]);
});

test("ranges end on whole guide lines", () => {
  const [pace, speedGraph, heart] = graphsOf({ speed, heartrate }, { sport: TREADMILL });
  const rangeOf = ({ data, rangeCalculator }: typeof pace) => rangeCalculator({ data, guideLines: 4 });
  // Four guide lines make three gaps. From 95 to 168 these are 25 wide, which moves the top to
  // 170.
  expect(rangeOf(heart)).toEqual({
    minY: 95,
    minIndex: 0,
    maxY: 170,
    maxIndex: 1,
    guideLines: ["95", "120", "145", "170"],
  });
  expect(rangeOf(speedGraph).guideLines).toEqual(["0", "5", "10", "15"]);
  // The lines are evenly spaced in speed, not in pace: 0, 5, 10 and 15 km/h read as no pace, 12, 6
  // and 4 minutes per kilometre.
  expect(rangeOf(pace).guideLines).toEqual(["--", "12:00", "06:00", "04:00"]);
  // With nothing but zeros the range still reaches 6 km/h, so it has a height.
  expect(rangeOf({ ...pace, data: seriesOf(0, 0) }).maxY).toBeCloseTo(6 / 3.6, 4);
});

test("the pace graph tells paces and draws speeds", () => {
  // The moving average wins over the plain one: 2.5 m/s are 400 s per kilometre, hence 06:40.
  const [pace] = graphsOf({ speed }, { moving_speed_avg: 2.5, speed_avg: 2 });
  expect(pace).toMatchObject({ value: "06:40", unit: "min/km", average: 2.5 });
  expect([4, 0].map((y) => pace.getPickerValues({ index: 1, x: 1, y }).value)).toEqual(["04:10", "--"]);
  expect(pace.getPickerValues().value).toBe("--");
  expect(graphsOf({ speed }, { speed_avg: 2 })[0]).toMatchObject({ value: "--", average: null });
});

test("a workout's targets fit into the graphs", () => {
  const segment = { name_key: 1, segment_id: 1, segment_type: "" };
  // Index 5 is the last entry of the zones, 180. A pace of 200 s per kilometre is 5 m/s, with a
  // tenth added 19.8 km/h, so the speed range ends at 20 km/h, although the run peaks at 14.76
  // km/h.
  const workout = {
    interval_pattern: {
      actions: [
        {
          segments: [
            { ...segment, exit_criteria: { hr_zone_index: 5 } },
            { ...segment, intensity_goal: { pace_ms_km: 200_000 } },
          ],
        },
      ],
    },
  } as ActivityWorkout;
  const ranges = graphsOf({ speed, heartrate }, { workout }).map(({ data, rangeCalculator }) =>
    rangeCalculator({ data, guideLines: 2 }),
  );
  // Speeds are rounded to whole km/h to remove floating-point noise; 180 passes through unchanged,
  // as 180 × 3.6 is already whole.
  expect(ranges.map(({ maxY }) => Math.round(maxY * 3.6) / 3.6)).toEqual([20 / 3.6, 180]);
});

test("fewer samples keep the ends and the peaks", () => {
  const series = seriesOf(...Array.from({ length: 1000 }, (_, i) => (i === 517 ? 50 : Math.sin(i / 9))));
  const thinned = downsampleData(series, { numberOfSamples: 100 });
  expect(thinned.length).toBe(100);
  expect([thinned[0], thinned.at(-1)]).toEqual([series[0], series[999]]);
  // The spike spans by far the largest triangle in its bucket, so it must survive the thinning.
  expect(thinned).toContain(series[517]);
  expect(downsampleData(series, { numberOfSamples: 1000 })).toBe(series);
  // One sample cannot keep both ends, so asking for 1 gives 2.
  expect([0, 1, 2].map((numberOfSamples) => downsampleData(series, { numberOfSamples }).length)).toEqual([
    0, 2, 2,
  ]);
  expect(() => downsampleData(series, { numberOfSamples: 2.5 })).toThrow(
    "numberOfSamples is 2.5 not an integer when downsampling data",
  );
  const sparse: TimeSeries = [0, 10, 20, 30].map((time) => [time, 0]);
  // 12 lies between samples and widens to 10, while an end of 31 lies after the last sample and
  // gives 0.
  expect([downsampleRange(sparse, 12, 20), downsampleRange(sparse, 10, 31)]).toEqual([
    { start: 10, end: 20 },
    { start: 10, end: 0 },
  ]);
});

test("what was thinned is kept for the same number of samples and purpose", () => {
  // The values alternate between 100 and 101, so a smoothed series must lie close to 100.5.
  const series = seriesOf(...Array.from({ length: 900 }, (_, i) => 100 + (i % 2)));
  const [{ processor, data }] = graphsOf({ heartrate: series });
  const options = { numberOfSamples: 200 };
  const first = processor(data, options);
  // toBe demands the same array, not an equal one: the second call must not compute again.
  expect(processor(data, options)).toBe(first);
  const smooth = processor(data, { ...options, purpose: "summary" });
  expect(Math.max(...smooth.slice(1, -1).map(([, value]) => Math.abs(value - 100.5)))).toBeLessThan(0.2);
  expect(processor(data, { numberOfSamples: 300 }).length).toBe(300);
});

// Shares are whole percentages with the highest zone first: 600 of 3000 s are 20 and come last.
// Time outside the zones joins the total, so 900 of 4000 s are 22.5 and round to 23. All zeros
// must not turn into NaN, and without five zones there is no chart.
test.each([
  [{ hrz_dist: [600, 1200, 900, 300, 0] }, [0, 10, 30, 40, 20]],
  [{ hrz_dist: [600, 1200, 900, 300, 0], hrz_none: 1000 }, [0, 8, 23, 30, 15]],
  [{ hrz_dist: [0, 0, 0, 0, 0] }, [0, 0, 0, 0, 0]],
  [{ hrz_dist: [600, 1200, 900, 300] }, undefined],
  [{}, undefined],
])("zone chart of %j", (aggregates, values) => {
  const [chart] = availableBarChartMetrics({ aggregates } as ActivityRecord, app);
  expect(chart?.data.map(({ value }) => value)).toEqual(values);
});

test("a short run keeps its speed on the curve of a whole day", () => {
  // Five hours in which each quarter of an hour starts with 240 s at 10 and then rests.
  const day = seriesOf(...Array.from({ length: 18_000 }, (_, second) => (second % 900 < 240 ? 10 : 0)));
  const curve = smoothData(day, { type: "lots-mwa" }).map(([, value]) => value);
  // Index 120 lies in the middle of the first run, 500 in the rest after it. A smoothing window
  // too wide for the run would pull the 10 down.
  expect([curve[120], curve[500]]).toEqual([10, 0]);
});
