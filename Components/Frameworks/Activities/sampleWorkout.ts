/*
 * Builds a made-up interval workout with segment markers, and serves both as queries. The segment
 * lists become start and end markers, which withFakeMarkers lays over the first activity of a
 * wrapped query. The workout itself goes out through a query of its own. Markers and workout are
 * tied by segment_id, so ids have to be changed in both.
 */
import { BaseQuery, type Query } from "../Queries/Query";
import type { ActivityDetails, Sample, WorkoutMarker } from "../Records/ActivityDetails";
import type { ActivityWorkout, IntervalCriterion, IntervalSegment } from "../Records/ActivityWorkout";

/**
 * The order in which segments are passed through; 3 and 4 come three times, as their action in the
 * workout has three sets.
 */
const SEGMENTS = [0, 1, 2, 3, 4, 3, 4, 3, 4, 5, 6];
/**
 * Boundaries between segments, so this needs one entry more than SEGMENTS. Index 5 is segment 3,
 * from 720 to 810.
 */
const TIMES = [0, 300, 390, 510, 600, 720, 810, 930, 1020, 1140, 1300, 1800];

/**
 * Inner boundaries give two markers with the same time, the end of one segment before the start of
 * the next.
 */
export const FakeWorkoutMarkers = SEGMENTS.flatMap((segment_id, index): Sample<WorkoutMarker>[] => [
  [TIMES[index], { type: "SEGMENT_START", segment_id }],
  [TIMES[index + 1], { type: "SEGMENT_END", segment_id }],
]);

/**
 * The keys are positions in the workout's string_map: 2 gives "Warm up" and 6 its description.
 * Moving a string there means changing the numbers here.
 */
const KINDS = {
  warmUp: { name_key: 2, description_key: 6, segment_type: "INTERVAL_SEGMENT_TYPE_WARMUP" },
  work: { name_key: 3, segment_type: "INTERVAL_SEGMENT_TYPE_WORK" },
  rest: { name_key: 4, segment_type: "INTERVAL_SEGMENT_TYPE_REST" },
  coolDown: { name_key: 5, segment_type: "INTERVAL_SEGMENT_TYPE_COOLDOWN" },
};

const segment = (
  segment_id: number,
  kind: keyof typeof KINDS,
  exit_criteria: IntervalCriterion,
  intensity_goal: IntervalCriterion,
): IntervalSegment => ({ ...KINDS[kind], segment_id, exit_criteria, intensity_goal });

export const FakeWorkoutFixture: ActivityWorkout = {
  links: { self: "sample-workout" },
  string_map: [
    "Fat burn intervals",
    "Short efforts with easy recoveries",
    "Warm up",
    "Work",
    "Recovery",
    "Cool down",
    "Start slowly and find your rhythm",
  ].map((str, key) => ({ key, str })),
  interval_pattern: {
    name_key: 0,
    description_summary_key: 1,
    unique_id: "AAECAwQFBgcICQoLDA0ODw==",
    goal: "INTERVAL_PATTERN_GOAL_FAT_BURN",
    type: "INTERVAL_PATTERN_TYPE_INTERVALS",
    actions: [
      { segments: [segment(0, "warmUp", { hr_zone_index: 2 }, { hr_zone_index: 1 })] },
      {
        sets: 1,
        segments: [
          segment(1, "work", { distance_in_mm: 3_000_000 }, { hr_zone_index: 3 }),
          segment(2, "rest", { hr_zone_index: 2 }, { hr_zone_index: 1 }),
        ],
      },
      {
        sets: 3,
        segments: [
          segment(3, "work", { duration_in_seconds: 120 }, { hr_zone_index: 4 }),
          segment(4, "rest", { duration_in_seconds: 90 }, { hr_zone_index: 2 }),
        ],
      },
      {
        sets: 1,
        segments: [
          segment(5, "work", { speed_mm_sec: 3500 }, { pace_ms_km: 300_000 }),
          segment(6, "rest", { hr_zone_index: 2 }, { hr_zone_index: 1 }),
        ],
      },
      {
        sets: 1,
        segments: [
          segment(7, "work", { duration_in_seconds: 300 }, { hr_zone_index: 4 }),
          segment(8, "rest", { duration_in_seconds: 120 }, { hr_zone_index: 2 }),
        ],
      },
      { segments: [segment(9, "coolDown", { duration_in_seconds: 180 }, { cadence: 45 })] },
    ],
  },
};

/**
 * Only the first activity gets markers, and only when it has a time series. It is copied on the
 * way, so the objects of the wrapped query stay as they were.
 */
function withMarkers([first, ...others]: ActivityDetails[]): ActivityDetails[] {
  if (!first) return [];
  const { time_series } = first;
  if (!time_series) return [first, ...others];
  return [{ ...first, time_series: { ...time_series, markers: FakeWorkoutMarkers } }, ...others];
}

/**
 * Each list from the wrapped query is passed on with markers, and closing this query closes that
 * one.
 */
export const withFakeMarkers = (details: Query<ActivityDetails[]>): Query<ActivityDetails[]> =>
  new BaseQuery(
    (observer) => details.observe({ changed: (list) => observer.changed(withMarkers(list)) }),
    () => details.close(),
  );

/**
 * Observers get the workout at once, and there is nothing to close.
 */
export const newFakeWorkoutQuery = (): Query<ActivityWorkout[]> =>
  new BaseQuery(
    (observer) => observer.changed([FakeWorkoutFixture]),
    () => {},
  );
