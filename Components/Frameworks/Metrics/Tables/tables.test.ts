/*
 * Checks the table creators through availableTableMetrics with small synthetic recordings, then
 * the lookups, map ranges, best-split marks and colours, partly on handmade rows. Series hold one
 * sample per second, so the expected times, distances and percentages can be worked out by hand.
 * Several series run one second past the point of interest, because findCrossings does not read
 * the last sample.
 */
import type { ActivityDetails, ActivityTimeSeries, TimeSeries } from "@framework/Records/ActivityDetails";
import type { ActivityAggregates, ActivityRecord } from "@framework/Records/ActivityRecord";
import { IMPERIAL, newTestApp } from "@tests/newTestApp";
import { expect, test } from "vitest";
import type { GraphMetric } from "../Graphs/GraphMetric";
import type { MetricType } from "../Quantities/MetricType";
import { availableTableMetrics } from "./availableTableMetrics";
import { getSplitColors } from "./Columns/getSplitColors";
import { markBestSplit } from "./Columns/markBestSplit";
import { directionKey } from "./Columns/routeColumns";
import { getSplitRanges } from "./getSplitRanges";
import { type SplitRow, type TableMetric, valueCell } from "./TableMetric";
import { getGraphMetricFromTableMetric, getMetricValueForSplit } from "./tableLookups";

/**
 * Values for activity_type_id_hx. The expectations lean on what activityTypeOf says of them: SKI
 * must count as on snow and POOL as in a pool.
 */
const RUN = 0;
const RIDE = 1;
const POOL = 2;
const TREADMILL = 7;
const GYM = 9;
const SKI = 15;
const TRAIL = 101;

const app = newTestApp();

const activityOf = (activity_type_id_hx: number, aggregates: ActivityAggregates = {}) =>
  ({ activity_type_id_hx, aggregates }) as ActivityRecord;

const everySecond = (seconds: number, valueAt: (second: number) => number): TimeSeries =>
  Array.from({ length: seconds + 1 }, (_, second) => [second, valueAt(second)]);

/**
 * Missing tables are filtered out, so index 0 is the first table that exists, not a fixed kind.
 */
const tablesOf = (
  activity: ActivityRecord,
  time_series: ActivityTimeSeries,
  extended?: ActivityDetails["extended"],
  inApp = app,
) => availableTableMetrics(activity, { links: { self: "" }, time_series, extended }, inApp);

const textsOf = ({ rows }: TableMetric, column: number) =>
  rows.map(({ data }) => ("formatted" in data[column].data ? data[column].data.formatted : ""));
const percentagesOf = ({ rows }: TableMetric, column = 0) => rows.map(({ data }) => data[column].percentage);
const timesOf = ({ rows }: TableMetric) => rows.map(({ startTime, endTime }) => [startTime, endTime]);
const namesOf = ({ headers }: TableMetric) => headers.map(({ type }) => type);

test("a run of 4.3 km", () => {
  // The distance reaches 4300 m at second 1075, the last sample but one. At 4 m/s a kilometre
  // takes 250 s, hence 04:10.
  const [splits] = tablesOf(activityOf(RUN, { speed_avg: 4 }), {
    distance: everySecond(1076, (second) => Math.min(4300, second * 4)),
    heartrate: everySecond(1076, () => 150),
    steps: everySecond(1076, () => 3),
  });
  expect(namesOf(splits)).toEqual(["distance", "pace", "heartrate", "stride"]);
  expect(textsOf(splits, 0)).toEqual(["1", "2", "3", "4", "4"]);
  // Column 0 is measured against the 4000 m of the fourth row, as the short fifth one cannot be
  // best: 1000 / 4000 is 25 percent, and 4000 / 4300 is 93.
  expect(percentagesOf(splits)).toEqual([25, 50, 75, 100, 93]);
  expect(textsOf(splits, 1)).toEqual(["04:10", "04:10", "04:10", "04:10", "04:10"]);
  expect(textsOf(splits, 3)).toEqual(["180", "180", "180", "180", "180"]);
  expect(splits.numberOfRows).toBeCloseTo(4.3);
  expect(splits.rows.map(({ data }) => data[0].color_type)).toEqual([
    "personal_best",
    undefined,
    undefined,
    undefined,
    "finish",
  ]);
  expect(splits.averages.map(({ data }) => "formatted" in data && data.formatted)).toEqual([
    "avg",
    "04:10",
    "",
    "0",
  ]);
});

test("split lengths follow the pool, the user's units and the distance", () => {
  // 600 010 m would need more than 500 splits of 1 km, so they become 2 km long; second 60 000
  // ends the 300th.
  const ride = tablesOf(activityOf(RIDE), { distance: everySecond(60_001, (second) => second * 10) })[0];
  expect(ride.rows.length).toBe(300);
  expect(textsOf(ride, 0).slice(0, 3)).toEqual(["2", "4", "6"]);

  // The pool's wall is touched every 25 s; the watch is stopped 20 s after the last length.
  const distance = everySecond(1520, (second) => 25 * Math.min(60, Math.floor(second / 25)));
  // 1500 m / 60 lengths = 25 m. The last crossing is at second 1500, and the rest at the wall adds
  // no row.
  const lengths = tablesOf(activityOf(POOL, { lengths_total: 60 }), { distance })[0];
  expect(textsOf(lengths, 0)).toEqual(Array.from({ length: 60 }, (_, i) => String(i + 1)));
  // Without lengths_total a pool is split by 100 yards, which are 91.44 m.
  const yards = tablesOf(
    activityOf(POOL),
    { distance },
    undefined,
    newTestApp({ getUserPreferences: () => IMPERIAL }),
  )[0];
  expect(yards.numberOfRows).toBeCloseTo(1500 / 91.44);
});

test("a workout without distance has a row for each five minutes", () => {
  const [splits] = tablesOf(activityOf(GYM), { heartrate: everySecond(1380, () => 120) });
  expect(textsOf(splits, 0)).toEqual(["5", "10", "15", "20", "23"]);
  expect(percentagesOf(splits)).toEqual([22, 43, 65, 87, 100]);
  expect(splits.numberOfRows).toBeCloseTo(4.6);
});

test("laps come before splits, and need no other goal", () => {
  const series = { heartrate: everySecond(1500, () => 120) };
  const lapTimes = { lap_times: [0, 600, 1200] };
  // Called without an argument, the goal exists but has no metric, which still allows laps.
  const goal = (metric?: string) => ({
    activity: lapTimes,
    settings: { laps: {}, training: { goal: { metric } } },
  });
  const tables = tablesOf(activityOf(GYM), series, goal());
  expect(tables.map(({ type }) => type)).toEqual(["laps", "splits"]);
  expect(timesOf(tables[0])).toEqual([
    [0, 599],
    [600, 1199],
    [1200, 1498],
  ]);
  expect(percentagesOf(tables[0])).toEqual([40, 80, 100]);
  const others = ["Intervals", "distance"].map(
    (metric) => tablesOf(activityOf(GYM), series, goal(metric))[0].type,
  );
  expect(others).toEqual(["intervals", "splits"]);
});

test("pauses of both kinds leave every row its own time and climb", () => {
  // The same two stops appear below as pairs of start and duration: [50, 100] for the manual one,
  // [400, 20] for the automatic one.
  const stops = [
    { from: 50, to: 150 },
    { from: 400, to: 420 },
  ];
  // Subtracts the part of each stop that has passed: at second 100 half of the first stop is over,
  // so 50 s were spent moving.
  const movingUntil = (second: number) =>
    second - stops.reduce((sum, { from, to }) => sum + Math.min(Math.max(0, second - from), to - from), 0);
  const [splits] = tablesOf(activityOf(RIDE), {
    timer_stop: [[50, 100]],
    auto_pause: [[400, 20]],
    distance: everySecond(1121, (second) => 10 * movingUntil(second)),
    climb: everySecond(1121, (second) => Math.floor(movingUntil(second) / 100) * 5),
    position: Array.from({ length: 1122 }, (_, second) => [second, { lat: movingUntil(second), lng: 0 }]),
  });
  // Row times leave out the manual stop but keep the automatic one. The fourth kilometre is done
  // at second 520 of the recording, which is 420 without the manual 100 s, so its row is 20 s
  // longer.
  expect(timesOf(splits).slice(0, 4)).toEqual([
    [0, 100],
    [101, 200],
    [201, 300],
    [301, 420],
  ]);
  // The moving times leave out both stops, hence 20 s less than the row times.
  expect(splits.rows[4]).toMatchObject({
    startTime: 421,
    endTime: 520,
    movingStartTime: 401,
    movingEndTime: 500,
  });
  expect(textsOf(splits, 1).slice(0, 9)).toEqual(Array(9).fill("1:40"));
  expect(textsOf(splits, 3)).toEqual([...Array(10).fill("5")]);
  expect(splits.rows.map(({ endPosition }) => endPosition?.lat).slice(0, 4)).toEqual([100, 200, 300, 400]);
});

test("a split that begins with a manual pause begins a second after the one before", () => {
  // The distance rests at 1000 m from second 100 to 150. Those 50 s are not in the row times, so
  // the second row starts at 101 and not at 151.
  const distance = everySecond(351, (second) => 10 * (second - Math.min(Math.max(0, second - 100), 50)));
  const [splits] = tablesOf(activityOf(RIDE), { timer_stop: [[100, 50]], distance });
  expect(timesOf(splits)).toEqual([
    [0, 100],
    [101, 200],
    [201, 300],
  ]);
});

test("steps taken while the timer stands still are not part of the stride", () => {
  // Steps go on at 3 per second during the 200 s pause. Counted in, the first kilometre would have
  // 1350 steps for 250 moving seconds, a stride of 324 instead of 180.
  const [splits] = tablesOf(activityOf(TREADMILL), {
    auto_pause: [[100, 200]],
    distance: everySecond(1001, (second) => 4 * (second - Math.min(Math.max(0, second - 100), 200))),
    steps: everySecond(1001, () => 3),
  });
  expect(textsOf(splits, 2)).toEqual(["180", "180", "180", "180"]);
});

const rowOf = (raw: number, startDistance: number, endDistance: number) =>
  ({ startDistance, endDistance, data: [valueCell(0, ""), valueCell(raw, "")] }) as SplitRow;

// Percentages put the smaller value over the larger: 290 / 300 is 97, and 200 / 290 is 69 when the
// last row is too short to win. The limit for that row lies between 940 and 960 m of 1000.
test.each([
  ["the fastest", [300, 290, 310], 1000, [97, 100, 94], 1],
  ["not a short last one", [300, 290, 200], 940, [97, 100, 69], 1],
  ["a last one that is nearly whole", [300, 290, 200], 960, [67, 69, 100], 2],
  ["none without distance", [0, 290, 300], 1000, [0, 100, 97], 1],
])("best split: %s", (_, paces, lastLength, percentages, best) => {
  const rows = paces.map((pace, i) => rowOf(pace / 1000, i * 1000, i * 1000 + (i === 2 ? lastLength : 1000)));
  markBestSplit(app, "pace", rows, 1, {
    icon: { uri: "", width: 0, height: 0 },
    color_type: "personal_best",
  });
  expect(rows.map(({ data }) => data[1].percentage)).toEqual(percentages);
  expect(rows.findIndex(({ data }) => data[0].icon)).toBe(best);
});

test("one row alone is no best one, and a metric must be known", () => {
  const rows = [rowOf(0.3, 0, 1000)];
  markBestSplit(app, "pace", rows, 1);
  expect(rows[0].data[1].percentage).toBe(0);
  // The metric is checked even though a single row leaves nothing to compare.
  expect(() => markBestSplit(app, "luck" as MetricType, rows, 1)).toThrow("Unknown Metric luck!");
});

// The percentage goes by zones, not evenly by beats: 144 is 60 percent of the way from 90 to 180
// but gives 50. Values beyond the scale end at 0 or 100.
test.each([
  [144, 50],
  [185, 100],
  [80, 0],
])("a heart rate of %d is coloured %d %% up the zones", (heartRate, percentage) => {
  const table = {
    headers: [{ type: "heartrate", label: "", color_type: "heartrate" }],
    rows: [{ data: [valueCell(heartRate, "", 12)] }],
  } as unknown as TableMetric;
  const scale = [90, 108, 126, 144, 162, 180];
  expect(getSplitColors(table, 0, scale)).toEqual([{ color_type: "heartrate", percentage }]);
});

test.each([
  [10, "trail_north"],
  [30, "trail_north_east"],
  [180, "trail_south"],
  [350, "trail_north"],
])("a bearing of %d degrees is %s", (bearing, key) => {
  expect(directionKey(bearing)).toBe(key);
});

test("a trail tells which way each kilometre goes, and draws it", () => {
  // The route goes north for 1000 s, then east, so the turn falls on the end of the first split.
  // The last sample but one is at 2300 m, which leaves a third row of 300 m, labelled 2.
  const [splits] = tablesOf(activityOf(TRAIL), {
    trail_distance: everySecond(2301, (second) => second),
    position: Array.from({ length: 2302 }, (_, second) => [
      second,
      { lat: Math.min(second, 1000) / 1e5, lng: Math.max(0, second - 1000) / 1e5 },
    ]),
  });
  expect(splits).toMatchObject({ hideHeader: true, averages: [] });
  expect([0, 2].map((column) => textsOf(splits, column))).toEqual([
    ["1", "2", "2"],
    ["North", "East", "East"],
  ]);
  const [, , direction, trace] = splits.rows[1].data.map(({ data }) => data);
  expect(direction).toMatchObject({ description: "90\u02da" });
  expect(trace.type === "position-array" && trace.positions[1]).toEqual([1007, { lat: 0.01, lng: 0.00007 }]);
});

/**
 * Second and index coincide in this path, so ranges can be read as times.
 */
const path = everySecond(1999, () => 0);

test("a ski day on the map: runs, and lifts between them", () => {
  const [runs, ...others] = tablesOf(activityOf(SKI), {
    distance: everySecond(1999, (second) => 10 * second),
    position: Array.from({ length: 2000 }, (_, second) => [
      second,
      { lat: second, lng: 0, elevation: second },
    ]),
    auto_pause: [
      [0, 100],
      [400, 500],
    ],
    snowsport_runs: [
      { offset: 100, end_offset: 400, descent: 300 },
      { offset: 900, end_offset: 1300, descent: 200 },
    ],
  });
  expect(others).toEqual([]);
  expect(namesOf(runs)).toEqual(["laps", "speed", "ski-descent", "position-array"]);
  expect(textsOf(runs, 1)).toEqual(["36.00", "36.00"]);
  // The runs end at 400 and 1300. Lifts fill the gaps that begin at 0 and 400, and the last range
  // is stretched from 1300 to the path's end at 1999.
  const ranges = getSplitRanges(path, runs, null);
  expect(ranges.map(({ start, end, colors }) => [start, end, colors[1].color_type])).toEqual([
    [0, 100, "snowsport_lift"],
    [100, 400, "progress"],
    [400, 900, "snowsport_lift"],
    [900, 1999, "progress"],
  ]);
  // No column shows elevation, so the value is that of the run's start: 900 m at second 900, or
  // 2,953 feet.
  expect(getMetricValueForSplit("elevation", 1, [runs], app)).toBe("900");
  expect(
    getMetricValueForSplit("elevation", 1, [runs], newTestApp({ getUserPreferences: () => IMPERIAL })),
  ).toBe("2,953");
  expect(getSplitRanges(undefined, runs, null)).toEqual([]);
});

test("columns and graphs that belong together", () => {
  const series = { distance: everySecond(1000, (second) => 5 * second), climb: everySecond(1000, () => 0) };
  const graphs = ["elevation", "ascent", "descent", "speed", "heartrate"].map(
    (type) => ({ type }) as GraphMetric,
  );
  const [ride] = tablesOf(activityOf(RIDE), series);
  const found = ride.headers.map((_, column) => getGraphMetricFromTableMetric(column, [ride], graphs)?.type);
  expect([namesOf(ride), found]).toEqual([
    ["distance", "duration", "speed", "climb"],
    [undefined, "speed", "speed", undefined],
  ]);
  const [run] = tablesOf(activityOf(RUN), series);
  // This table has pace, not speed: 1000 m at 5 m/s take 200 s. Renamed to laps, it is no longer a
  // main table and yields nothing.
  expect(getMetricValueForSplit("speed", 0, [run], app)).toBe("03:20");
  expect(getMetricValueForSplit("speed", 0, [{ ...run, type: "laps" }], app)).toBeUndefined();
});
