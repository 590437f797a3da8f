/*
 * Checks the tables, graphs and summary of activities against each other in two ways. For
 * generated activities of many sports, the rows must add up to the stored totals, and graphs must
 * show the same text as the summary. For hand-made broken recordings, everything that would be
 * displayed is collected and searched for values that are not finite numbers. All input is frozen
 * first, so code that tries to change it fails.
 */
import { sum } from "@framework/Basics/sum";
import type { ActivityDetails, ActivityTimeSeries } from "@framework/Records/ActivityDetails";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import { createAccounts, detailsOf } from "@service/account";
import { newTestApp } from "@tests/newTestApp";
import { describe, expect, test } from "vitest";
import { availableGraphMetrics } from "../Graphs/availableGraphMetrics";
import { availableSummaryMetrics } from "../Summary/availableSummaryMetrics";
import { availableTableMetrics } from "./availableTableMetrics";
import { getSplitRanges } from "./getSplitRanges";
import type { TableMetric } from "./TableMetric";

/**
 * The number of activities tested per sport, which bounds the running time.
 */
const EACH = 4;
const app = newTestApp();
/**
 * The fixed time and seed are meant to give the same activities on each run, so that a failure can
 * be repeated.
 */
const [account] = createAccounts({ now: new Date("2026-07-14T12:00:00Z"), seed: 4 });

/**
 * The name is used for the test title, the number to select activities by their type id.
 */
const SPORTS: [string, number][] = [
  ["running", 0],
  ["cycling", 1],
  ["pool swimming", 2],
  ["open-water swimming", 3],
  ["treadmill", 7],
  ["freestyle", 8],
  ["gym", 9],
  ["hiking", 10],
  ["indoor cycling", 11],
  ["golf", 12],
  ["trail running", 14],
  ["skiing", 15],
  ["snowboarding", 16],
];

/**
 * Freezes the children before the object itself and returns the same object, not a copy. Assigning
 * to a frozen property throws in module code, so a write to the shared records shows up at once.
 */
function deepFreeze<T>(value: T): T {
  if (value && typeof value === "object") Object.values(value).forEach(deepFreeze);
  return Object.freeze(value);
}

/**
 * The totals differ when some of the elapsed time was not spent moving. If both are missing they
 * are equal, which counts as having no pauses.
 */
const hasPauses = ({
  aggregates,
}: {
  aggregates: { elapsed_time_total?: number; moving_time_total?: number };
}) => aggregates.elapsed_time_total !== aggregates.moving_time_total;

/** Those with pauses first: they are what goes wrong. */
const samplesOf = (type: number) => {
  const ofType = account.activities.filter(({ activity_type_id_hx }) => activity_type_id_hx === type);
  // The order matters because of the slice: activities without pauses just fill the places that
  // are left.
  return [...ofType.filter(hasPauses), ...ofType.filter((activity) => !hasPauses(activity))]
    .slice(0, EACH)
    .map((activity) => ({
      activity: deepFreeze(activity) as ActivityRecord,
      details: deepFreeze(detailsOf(account, activity.id)) as unknown as ActivityDetails,
    }));
};

/**
 * Finds the first column with one of the given types and returns its raw numbers, or undefined if
 * the table has none. A cell of another kind becomes NaN, which makes the sums and comparisons
 * built on it fail instead of passing unnoticed.
 */
function columnOf({ headers, rows }: TableMetric, ...types: string[]) {
  const column = headers.findIndex(({ type }) => types.includes(type));
  if (column < 0) return;
  return rows.map(({ data }) => (data[column].data.type === "value" ? data[column].data.raw : Number.NaN));
}

/** The last second of an activity belongs to no row. */
function expectAgreement(table: TableMetric, { aggregates = {} }: ActivityRecord) {
  const { distance_total = 0, moving_time_total = 0, climb_total = 0, heartrate_avg = 0 } = aggregates;
  const lengths = table.rows.map(({ startDistance, endDistance }) => endDistance! - startDistance!);
  const paces = columnOf(table, "pace");
  const speeds = columnOf(table, "speed");
  // Tables without a duration column still imply the seconds. A pace of 0.3 s/m over 1000 m gives
  // 300, and a speed of 2.5 m/s over 1000 m gives 400.
  const seconds =
    columnOf(table, "duration") ??
    paces?.map((pace, row) => pace * lengths[row]) ??
    speeds?.map((speed, row) => lengths[row] / speed);
  // Skipped for activities without distance, whose rows may have null at both ends. The tolerance
  // is in metres.
  if (distance_total) expect(Math.abs(sum(lengths) - distance_total)).toBeLessThan(20);
  if (seconds) expect(Math.abs(sum(seconds) - moving_time_total)).toBeLessThan(2);
  const climbs = columnOf(table, "ascent", "climb");
  if (climbs) expect(Math.abs(sum(climbs) - climb_total)).toBeLessThan(0.5);
  const heartRates = columnOf(table, "heartrate");
  if (heartRates && seconds) {
    // Rows differ in length, so each rate is weighted by its seconds: 120 for 100 s and 150 for 50
    // s make 130, not 135.
    const mean = sum(heartRates.map((rate, row) => rate * seconds[row])) / sum(seconds);
    expect(Math.abs(mean - heartrate_avg)).toBeLessThan(1.5);
  }
  // Cells are matched to headers by index, so a row with one too many or too few would shift its
  // values.
  for (const { data } of table.rows) expect(data.length).toBe(table.headers.length);
}

describe.each(SPORTS)("%s", (_, type) => {
  const samples = samplesOf(type);

  test("rows, graphs and totals agree", () => {
    // Without this check a sport that has no generated activities would pass, since the loop would
    // not run.
    expect(samples.length).toBeGreaterThan(0);
    for (const { activity, details } of samples) {
      const tables = availableTableMetrics(activity, details, app);
      expect(tables.length).toBeGreaterThan(0);
      for (const table of tables) expectAgreement(table, activity);

      const runs = tables.find((table) => table.type === "runs");
      // Holds for other sports too: with no runs table and no run count, both sides are undefined.
      expect(runs?.rows.length).toBe(activity.aggregates?.snowsport_run_count);
      if (runs) {
        const descent = sum(columnOf(runs, "ski-descent")!);
        // With one digit of precision, the ratio may differ from 1 by less than 0.05.
        expect(descent / activity.aggregates!.descent_total!).toBeCloseTo(1, 1);
      }

      const entries = availableSummaryMetrics(activity, details, true, app);
      const graphs = availableGraphMetrics(activity, details, app);
      // Compares formatted text, so a difference in rounding or unit fails too. If neither the
      // graph nor the entry exists, both sides are undefined and agree.
      const shown = (entryType: string) => entries.find((entry) => entry.type === entryType)?.value;
      const drawn = (graphType: string) => graphs.find((graph) => graph.type === graphType)?.value;
      expect(drawn("elevation")).toBe(shown("max_altitude"));
      expect(drawn("heartrate")).toBe(shown("heartrate_avg"));
      expect(drawn("pace") ?? drawn("speed")).toBe(shown("speed_avg"));

      const path = graphs.find((graph) => graph.type === "elevation")?.data;
      // The last range has to end at the last point of the path, so that no piece of the graph is
      // left without a split.
      if (path) expect(getSplitRanges(path, tables.at(-1), null).at(-1)?.end).toBe(path.length - 1);
    }
  });
});

/**
 * A single sample at second 5 with value 1, reused for several series.
 */
const ONE = [5, 1];
/**
 * Each case is a title and a partial series record. They include absent and null samples, samples
 * with a time but no value, incomplete positions, repeated times and runs that end after the last
 * sample.
 */
const BROKEN: [string, object | undefined][] = [
  ["no series", undefined],
  ["an empty record", {}],
  ["empty series", { distance: [], heartrate: [], position: [], speed: [], climb: [], snowsport_runs: [] }],
  ["single samples", { distance: [ONE], heartrate: [ONE], speed: [ONE], climb: [ONE], position: [[5, {}]] }],
  [
    "two samples at the start",
    {
      distance: [
        [0, 0],
        [0, 5],
      ],
      speed: [
        [0, 0],
        [0, 2],
      ],
      heartrate: [[0, 90]],
    },
  ],
  [
    "gaps",
    {
      distance: [[0, 0], [400], [500, 900], [600, null], [700, 1200], [800, 1300]],
      heartrate: [[0, null], [400], [500, 90], null, [800, 100]],
      speed: [[0, null], [400], null, [800, 2]],
      climb: [
        [0, 5],
        [400, null],
        [800, 7],
      ],
      steps: [[400], [800, 5]],
      position: [
        [0, null],
        [400, { lat: 1 }],
        [800, { lat: 1, lng: 2 }],
      ],
    },
  ],
  [
    "equal times and no distance covered",
    {
      distance: [
        [9, 0],
        [9, 0],
        [9, 0],
        [9, 0],
      ],
      heartrate: [
        [9, 80],
        [9, 81],
      ],
      auto_pause: [[0, 9]],
    },
  ],
  [
    "pauses only",
    {
      timer_stop: [[0, 100]],
      auto_pause: [[0, 100]],
      heartrate: [
        [50, 80],
        [60, 81],
      ],
    },
  ],
  ["runs without distance", { snowsport_runs: [{ offset: 5, end_offset: 90 }], heartrate: [[50, 80]] }],
  ["runs after the last sample", { snowsport_runs: [{ offset: 5, end_offset: 90 }], distance: [[1, 8]] }],
];

/**
 * The last lap time lies far beyond the samples above, so laps without any recorded data are
 * covered as well.
 */
const extended = { activity: { lap_times: [0, 400, 9000] }, settings: { laps: {} } };

/** Everything that a screen would show or draw. */
function everythingOf(activity: ActivityRecord, time_series: ActivityTimeSeries | undefined) {
  // Passes the same broken series to the summary, tables and graphs, and also runs the functions
  // that the graphs return, since these do their work when called.
  const details = { links: { self: "" }, time_series, extended };
  const tables = availableTableMetrics(activity, details, app);
  const graphs = availableGraphMetrics(activity, details, app);
  return [
    availableSummaryMetrics(activity, details, true, app),
    tables,
    tables.map((table) => getSplitRanges([[0, null]], table, null)),
    graphs,
    graphs.map(({ data, processor, rangeCalculator, getPickerValues }) => [
      ...["summary", undefined].map((purpose) => processor(data, { numberOfSamples: 2, purpose })),
      rangeCalculator({ data, guideLines: 5 }),
      getPickerValues(),
    ]),
  ];
}

test.each(BROKEN)("%s: fewer values, and none that is no number", (_, series) => {
  for (const activity_type_id_hx of [0, 1, 2, 8, 9, 15, 101])
    for (const aggregates of [undefined, {}, { lengths_total: 4, speed_avg: 0, distance_total: 0 }]) {
      const activity = { activity_type_id_hx, aggregates } as ActivityRecord;
      const numbers: number[] = [];
      // The replacer sees each number before it is written. This is needed because JSON turns NaN
      // and Infinity into null, so the text alone would not reveal them.
      const text = JSON.stringify(everythingOf(activity, deepFreeze(series)), (key, value) => {
        if (typeof value === "number") numbers.push(value);
        // Picture addresses are blanked, so that their content cannot match the pattern below by
        // chance.
        return key === "uri" ? "" : value;
      });
      expect(numbers.filter((value) => !Number.isFinite(value))).toEqual([]);
      // Catches bad numbers that were already formatted into strings, which the list of numbers
      // does not contain.
      expect(text).not.toMatch(/NaN|Infinity|∞|undefined/);
    }
});
