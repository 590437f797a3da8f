/*
 * Checks how done steps are found and judged, where their bands lie and how the route is split.
 * The helpers build a plan from segments and a recording from start and end markers, and resultOf
 * joins the two for a single step. Several cases sit right at a limit, so a change to a slack or
 * to a comparison shows up here.
 */
import type {
  ActivityRecord,
  ActivityWorkout,
  GraphMetric,
  IntervalCriterion,
  IntervalSegment,
  Sample,
  TimeSeries,
  WorkoutMarker,
} from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { describe, expect, test } from "vitest";
import { createWorkoutItemData } from "./createWorkoutItemData";
import { getWorkoutMetric } from "./getWorkoutMetric";
import { getWorkoutSplitRanges } from "./getWorkoutSplitRanges";
import type { WorkoutSeries } from "./WorkoutSeries";

const app = newTestApp();
/**
 * Zone 3 runs from 127 to 144, and zone 5 from 163 to 180.
 */
const activity = { zones: [90, 108, 126, 144, 162, 180] } as ActivityRecord;

const segment = (
  segment_id: number,
  exit_criteria: IntervalCriterion = {},
  intensity_goal: IntervalCriterion = {},
): IntervalSegment => ({
  segment_id,
  segment_type: "INTERVAL_SEGMENT_TYPE_WORK",
  name_key: 0,
  exit_criteria,
  intensity_goal,
});

const workout = (sets: number, ...segments: IntervalSegment[]) =>
  ({
    string_map: [{ key: 0, str: "Work" }],
    interval_pattern: { actions: [{ sets, segments }] },
  }) as ActivityWorkout;

const start = (time: number, segment_id = 0): Sample<WorkoutMarker> => [
  time,
  { type: "SEGMENT_START", segment_id },
];
const end = (time: number, segment_id = 0): Sample<WorkoutMarker> => [
  time,
  { type: "SEGMENT_END", segment_id },
];
/**
 * One sample for each second, with both ends: 600 seconds give 601 samples.
 */
const steady = (value: number, seconds = 600): TimeSeries =>
  Array.from({ length: seconds + 1 }, (_, time) => [time, value]);

/**
 * The step runs from 0 to `seconds`, and its result is read from the only item.
 */
const resultOf = (exit: IntervalCriterion, goal: IntervalCriterion, series: WorkoutSeries, seconds = 300) =>
  createWorkoutItemData(app, activity, workout(1, segment(0, exit, goal)), {
    markers: [start(0), end(seconds)],
    ...series,
  })[0].result;

test("every set has its rows, as far as it was begun", () => {
  const steps = workout(3, segment(0), segment(1));
  // Each marker has the default id 0, so the alternating ids expected below can come just from the
  // plan.
  const markers = [0, 1, 2, 3].flatMap((step) => [start(step * 60), end(step * 60 + 60)]);
  const items = createWorkoutItemData(app, activity, steps, { markers });
  expect(items.map(({ index, segment_id }) => [index, segment_id])).toEqual([
    [1, 0],
    [2, 1],
    [3, 0],
    [4, 1],
  ]);
});

test("a step that another breaks off has no length; one left open ends with the recording", () => {
  // The end at 0 has no start and is ignored. The start at 20 breaks off the step from 10. The
  // step from 40 stays open and ends at 90, with the last speed sample.
  const markers = [end(0), start(10), start(20), end(30), start(40)];
  const items = createWorkoutItemData(app, activity, workout(3, segment(0)), {
    markers,
    speed: steady(3, 90),
  });
  expect(items.map(({ timeInfo }) => [timeInfo.start, timeInfo.end])).toEqual([
    [10, 10],
    [20, 30],
    [40, 90],
  ]);
});

describe("a step's result", () => {
  // Equal to 4 metres per second, so a steady 4 is on target and a steady 3 is below the lower
  // limit of 3.6.
  const pace: IntervalCriterion = { pace_ms_km: 250_000 };

  // 10 seconds too short is still within the slack, 10.5 is not.
  test.each([
    [290, "100% on target"],
    [289.5, "Skipped"],
  ])("after %d of 300 seconds", (seconds, result) => {
    expect(resultOf({ duration_in_seconds: 300 }, pace, { speed: steady(4) }, seconds)).toBe(result);
  });

  test.each([
    [1090, "0% on target"],
    [1089, "Skipped"],
  ])("of a kilometre that ends at %d m", (metres, result) => {
    // The first reading that is not 0 is 100, so an end at 1090 covers 990 m, just within the
    // slack of 10 m. An end at 1089 covers 989 m and is too short.
    const distance: TimeSeries = [
      [0, 0],
      [1, 100],
      [300, metres],
    ];
    expect(resultOf({ distance_in_mm: 1_000_000 }, pace, { distance, speed: steady(3) })).toBe(result);
  });

  test("of a zone tells when it was reached", () => {
    // The first sample in zone 3 is the 130 at 75 seconds, hence 1:15. No sample gets to the 163
    // where zone 5 begins.
    const heartrate: TimeSeries = [...steady(100, 74), [75, 130], [76, 150]];
    expect(resultOf({ hr_zone_index: 3 }, {}, { heartrate })).toMatch(/^Reached in 1:15/);
    expect(resultOf({ hr_zone_index: 5 }, {}, { heartrate })).toBe("Skipped");
    // Without heart rates the zone cannot be timed, so the step is judged by its pace.
    expect(resultOf({ hr_zone_index: 3 }, pace, { speed: steady(4) })).toBe("100% on target");
    expect(resultOf({ hr_zone_index: 3 }, {}, {})).toBeUndefined();
  });
});

test("targets lie at the height of their own graph", () => {
  const graph = {
    type: "heartrate",
    // On this scale the 127 and 144 beats of zone 3 lie at 27 and 44 percent.
    rangeCalculator: () => ({ minY: 100, maxY: 200 }),
  } as unknown as GraphMetric;
  // There is no graph for pace, so the second band is expected to have a relatedType but no
  // height.
  const steps = workout(1, segment(7, {}, { hr_zone_index: 3 }), segment(8, {}, { pace_ms_km: 300_000 }));
  const series = { markers: [start(0, 7), end(60, 7), start(60, 8), end(90, 8)] };
  const { markersData, getPickerValues } = getWorkoutMetric(app, activity, series, steps, [graph]);
  expect(markersData).toEqual([
    { xStart: 0, xEnd: 60, styleIndex: 1, relatedType: "heartrate", yMin: 27, yMax: 44 },
    { xStart: 60, xEnd: 90, styleIndex: 1, relatedType: "pace" },
  ]);
  expect(getPickerValues({ index: 0, x: 0, y: 0 })).toMatchObject({ label: "Work", value: "127 - 144" });
  // Without a lens no step is selected, and the texts are blank.
  expect(getPickerValues()).toEqual({ value: "", unit: "", label: "" });
});

test("the way home after the last step can be selected too", () => {
  // 1501 positions, so each time up to 1500 is also a valid index.
  const path = steady(0, 1500).map(
    ([time]): Sample<{ lat: number; lng: number }> => [time, { lat: 0, lng: 0 }],
  );
  // The last step ends at 1200, before the recording does at 1500, so one more part is expected
  // from 1201 on.
  const items = [{ timeInfo: { start: 0, end: 600 } }, { timeInfo: { start: 600, end: 1200 } }];
  expect(getWorkoutSplitRanges(path, items, 1500).map((split) => [split.start, split.end])).toEqual([
    [0, 600],
    [600, 1200],
    [1201, 1500],
  ]);
});
