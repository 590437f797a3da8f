/*
 * Checks the summaries of activities, golf rounds and days by comparing short texts made from the
 * entries, so both the order and the formatting count. The tests share one metric app, except for
 * the one with other units. The last test changes that app's metrics, so a test added after it
 * would see fitness scores in use.
 */
import type { TrackingSeries } from "@framework/Goals/trackingSeries";
import type { ActivityDetails, GolfHole } from "@framework/Records/ActivityDetails";
import type { ActivityAggregates, ActivityRecord } from "@framework/Records/ActivityRecord";
import { IMPERIAL, newTestApp } from "@tests/newTestApp";
import { expect, test } from "vitest";
import { availableSummaryMetrics } from "./availableSummaryMetrics";
import { availableDailySummaryMetrics, getSummaryMetricType } from "./dailySummary";
import { availableUltimateRoundSummaryMetrics } from "./golfEntries";

const RUN = 0;
const RIDE = 1;
const POOL = 2;
const TREADMILL = 7;
const GOLF = 12;
const SKI = 15;
const app = newTestApp();

/**
 * Builds a record from just the fields a test names; the casts let the others stay undefined.
 * `details` and `separate` are taken out first, so they don't end up in the record.
 */
const entriesOf = (
  activity_type_id_hx: number,
  aggregates: ActivityAggregates,
  {
    details,
    separate = false,
    ...record
  }: Partial<ActivityRecord> & { details?: object; separate?: boolean } = {},
  inApp = app,
) =>
  availableSummaryMetrics(
    { activity_type_id_hx, aggregates, ...record } as ActivityRecord,
    details as ActivityDetails,
    separate,
    inApp,
  );
const textsOf = (entries: { type: string; value: string }[]) =>
  entries.map(({ type, value }) => `${type} ${value}`);

/**
 * Values are in base units: 2.5 m/s is 400 seconds per kilometre, shown as 06:40, or 9.00 km/h.
 * The 9000 steps in 3600 seconds make 150 a minute.
 */
const ALL: ActivityAggregates = {
  distance_total: 10_000,
  active_time_total: 3600,
  metabolic_energy_total: 2_093_400,
  speed_avg: 2.5,
  moving_speed_avg: 2.5,
  speed_3d_max: 5,
  climb_total: 120,
  descent_total: 130,
  heartrate_avg: 148,
  cadence_avg: 82,
  steps_total: 9000,
  activity_score: 320,
};
/**
 * Samples without an elevation or without any value must not disturb the maximum, 31.4, which
 * shows as 31.
 */
const details = {
  time_series: { position: [[0, { elevation: 8 }], [1, {}], [2, { elevation: 31.4 }], [3]] },
};

test.each([
  ["a run", RUN, ALL, "speed_avg 06:40"],
  ["a ride", RIDE, ALL, "speed_avg 9.00"],
])("everything about %s", (_, sport, aggregates, average) => {
  const entries = entriesOf(sport, aggregates, { details });
  // Two entries with the same label would make the set smaller than the list.
  expect(new Set(entries.map(({ label }) => label)).size).toBe(entries.length);
  expect(textsOf(entries)).toEqual([
    "distance_total 10.00",
    "active_time_total 1:00:00",
    "metabolic_energy_total 500",
    average,
    "max_speed 18.00",
    "max_altitude 31",
    "climb_total 120",
    "descent_total 130",
    "heartrate_avg 148",
    "cadence_avg 82",
    "steps_total 9,000",
    "strides_per_min 150",
    "activity_score 320",
  ]);
});

test("in miles, feet and kilojoules", () => {
  const { distance_total, climb_total, metabolic_energy_total } = ALL;
  const totals = { distance_total, climb_total, metabolic_energy_total };
  const entries = entriesOf(RUN, totals, {}, newTestApp({ getUserPreferences: () => IMPERIAL }));
  // 10,000 m are 6.21 miles, 120 m are 394 feet, and 2,093,400 J are 2,093 kJ.
  expect(entries.map(({ value, unit }) => `${value} ${unit}`)).toEqual(["6.21 mi", "2,093 kJ", "394 ft"]);
});

// Each row gives the whole expected list, so values that must stay away are tested too: skiing
// drops its climb, and 0 steps give no stride rate. A falling gradient of -0.12 shows as 12.
// Without a moving speed a run still gets its average entry, but with "--".
test.each<[string, number, ActivityAggregates, string[]]>([
  [
    "skiing",
    SKI,
    { climb_total: 9, descent_total: 8, snowsport_run_count: 7, gradient_min: -0.12 },
    ["descent_total 8", "run_count 7", "gradient 12"],
  ],
  ["a pool", POOL, { cadence_avg: 28 }, ["strokes_per_min 28"]],
  [
    "a treadmill",
    TREADMILL,
    { speed_avg: 2.5, moving_speed_avg: 2.5 },
    ["speed_avg 06:40", "speed_avg 9.00"],
  ],
  ["no moving speed", RUN, { speed_avg: 2.5 }, ["speed_avg --"]],
  ["no steps", RUN, { steps_total: 0 }, ["steps_total 0"]],
])("what depends on the sport: %s", (_, sport, aggregates, texts) => {
  expect(textsOf(entriesOf(sport, aggregates))).toEqual(texts);
});

test("moving time apart moves the whole time behind the strides", () => {
  const times = { active_time_total: 2000, moving_time_total: 1800, steps_total: 5000 };
  const labelsOf = (separate: boolean, more = {}) =>
    entriesOf(RUN, { ...times, ...more }, { separate }).map(({ type, label }) => `${type} ${label}`);
  const steps = ["steps_total Steps", "strides_per_min Stride Rate"];
  // The moving time takes over the place and the label "Active Time"; the whole time goes behind
  // the strides as "Total Time".
  expect(labelsOf(true)).toEqual(["moving_time_total Active Time", ...steps, "active_time_total Total Time"]);
  const together = ["active_time_total Active Time", ...steps];
  // Equal times are listed once, even when moving time is asked for separately.
  expect([labelsOf(false), labelsOf(true, { moving_time_total: 2000 })]).toEqual([together, together]);
});

test("a round of golf", () => {
  const hole: Partial<GolfHole> = { strokes: 3, putts: 2, swings: [{ shot_distance_metres: 180.26 }] };
  // The middle hole was not played, so the average is (2 + 1) / 2 = 1.5 putts.
  const holes = [hole, { strokes: 0, putts: 0, swings: [] }, { ...hole, putts: 1 }];
  const round = { round_strokes: 60, round_putts: 32, green_in_regulation: 0.444 };
  expect(textsOf(entriesOf(GOLF, round, { course_par: "72", details: { hole: holes } }))).toEqual([
    "golf_par +20",
    "golf_score 92",
    "golf_longest_shot_distance 180.3",
    "golf_gir 44.4",
    "golf_avg_putts_per_hole 1.5",
    "golf_putts_per_round 3",
  ]);
  // Without a course par and holes, only what the aggregates hold is left.
  expect(textsOf(entriesOf(GOLF, round))).toEqual(["golf_score 92", "golf_gir 44.4"]);
  // Empty hole objects have no swings, so the longest shot is 0, yet all 18 count as divisor: 9
  // greens make 50 percent.
  const ultimate = {
    totalScore: 70,
    coursePar: "72",
    holes: Array(18).fill({}),
    totalGIR: 9,
    totalPutts: 30,
  };
  expect(availableUltimateRoundSummaryMetrics(ultimate, app).map(({ value }) => value)).toEqual([
    "-2",
    "70",
    "0",
    "50",
    "1.7",
    "30",
  ]);
});

test("a day: main values, details known, and scores only for those who have them", () => {
  // The 0 and the type missing from the table must both disappear; `vo2_max` waits until fitness
  // scores are in use.
  const day = { steps_sum: 800, vo2_max: 45, distance_sum: 0, resting_heartrate: 52, activities_sum: 2 };
  const series = Object.entries(day).map(([type, value]) => ({
    type,
    values: [{ value }],
  })) as TrackingSeries[];
  const summaryOf = (primaryOnly: boolean) =>
    availableDailySummaryMetrics(series, [{ type: "heartrate" } as TrackingSeries], primaryOnly, app).map(
      ({ type, value, unit, clickable }) => `${type} ${value} ${unit} ${clickable}`,
    );
  // Steps hide their unit, which leaves two spaces in the text. Only heart rate has a matching
  // detailed series.
  expect(summaryOf(false)).toEqual(["steps_total 800  false", "heartrate_avg 52 bpm true"]);
  expect(summaryOf(true)).toEqual(["steps_total 800  false"]);
  Object.assign(app.getMetrics(), { isFitnessScoreInUse: () => true });
  // It comes second because entries keep the order of the series.
  expect(summaryOf(false)[1]).toMatch(/^vo2_max 45 \S/);
  expect(["steps_sum", "pas_sum", "toString"].map(getSummaryMetricType)).toEqual(["steps_total", null, null]);
});
