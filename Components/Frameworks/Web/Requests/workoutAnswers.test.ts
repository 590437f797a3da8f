/*
 * Tests what the workout readers keep and what they drop when an answer holds nulls, wrong types
 * or missing parts.
 */
import { expect, test } from "vitest";
import { readWorkoutCatalogue, readWorkoutDetails } from "./workoutAnswers";

const hills = { unique_id: "u1", goal: "SPEED", bitfield_of_activity_types: "16769", name_key: 0 };
const text = { key: 0, str: "Short hills" };

test("a catalogue is kept without the workouts that cannot be opened", () => {
  // Only the first entry survives, and it loses its summary key, which is text instead of a
  // number. The second has a null mapping, the third has no goal and the fourth is no record.
  const interval_cross_references = [
    { ...hills, description_summary_key: "1" },
    { ...hills, unique_id: "u2" },
    { ...hills, goal: null },
    null,
  ];
  const workouts = { interval_cross_references, id_mapping: { u1: "501", u2: null }, string_map: [text, {}] };
  expect(readWorkoutCatalogue({ workouts })).toEqual({
    interval_cross_references: [hills],
    id_mapping: { u1: "501" },
    string_map: [text],
  });
  expect(readWorkoutCatalogue({})).toBeUndefined();
});

test("a workout is kept under its id, without the steps that cannot be read", () => {
  const warmUp = { name_key: 0, segment_type: "INTERVAL_SEGMENT_TYPE_WARMUP" };
  // The duration is text, so it is removed alone and the zone beside it stays. The entry "rest" is
  // no record and disappears.
  const segments = [{ ...warmUp, exit_criteria: { duration_in_seconds: "600", hr_zone_index: 2 } }, "rest"];
  const interval_pattern = { user_difficulty: "5", actions: [{ sets: 2, segments }, { sets: 1 }, null] };
  expect(readWorkoutDetails({ string_map: [text], interval_pattern }, "501")).toEqual({
    id: "501",
    string_map: [text],
    interval_pattern: {
      actions: [
        { sets: 2, segments: [{ ...warmUp, exit_criteria: { hr_zone_index: 2 } }] },
        { sets: 1, segments: [] },
      ],
    },
  });
  expect(readWorkoutDetails({}, "501")).toEqual({ id: "501", string_map: [] });
});
