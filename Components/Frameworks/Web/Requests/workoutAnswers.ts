/*
 * Reads the workout catalogue and the details of a single workout from unknown answers. Lists are
 * first reduced to usable records, then `withoutMisfits` strips single fields of the wrong type. A
 * bad entry or field thus costs only itself and not the whole answer.
 */
import type { IntervalPattern, IntervalSegment } from "@framework/Records/ActivityWorkout";
import type {
  WorkoutCatalogue,
  WorkoutCrossReference,
  WorkoutDetailsRecord,
} from "@framework/Records/WorkoutCatalogue";
import type { WorkoutText } from "@framework/Records/WorkoutText";
import { type Fields, fieldsOf, isNumber, isString, isText, readList } from "./checks";
import { isRecord, type Shape, withoutMisfits } from "./withoutMisfits";

/**
 * Anything but an array counts as an empty list, so callers can filter and map without a check.
 */
const recordsOf = (list: unknown): Fields[] => (Array.isArray(list) ? list.filter(isRecord) : []);

const readTexts = (list: unknown) =>
  recordsOf(list).filter(({ key, str }) => isNumber(key) && isString(str)) as WorkoutText[];

const REFERENCE: Shape<WorkoutCrossReference> = { name_key: isNumber, description_summary_key: isNumber };

export function readWorkoutCatalogue(answer: unknown): WorkoutCatalogue | undefined {
  const { workouts } = fieldsOf(answer);
  if (!isRecord(workouts)) return undefined;
  const ids = Object.entries(isRecord(workouts.id_mapping) ? workouts.id_mapping : {});
  // This must come before the references are read, because `isOnOffer` looks ids up in the
  // filtered mapping. A null mapping thereby removes its workout too.
  const id_mapping = Object.fromEntries(ids.filter(([, id]) => isText(id))) as Record<string, string>;
  // `Object.hasOwn` keeps inherited names such as `toString` from passing as known ids.
  const isOnOffer = ({ unique_id, goal, bitfield_of_activity_types }: Fields) =>
    isText(goal) && isText(bitfield_of_activity_types) && Object.hasOwn(id_mapping, String(unique_id));
  const references = readList<WorkoutCrossReference>(workouts.interval_cross_references, isOnOffer) ?? [];
  return {
    interval_cross_references: references.map((one) => withoutMisfits(one, REFERENCE)),
    id_mapping,
    string_map: readTexts(workouts.string_map),
  };
}

const PATTERN: Shape<IntervalPattern> = { user_difficulty: isNumber };
const SEGMENT: Shape<IntervalSegment> = {
  name_key: isNumber,
  description_key: isNumber,
  segment_type: isText,
  exit_criteria: { duration_in_seconds: isNumber, distance_in_mm: isNumber, hr_zone_index: isNumber },
};

const readSegments = (list: unknown) =>
  recordsOf(list).map((segment) => withoutMisfits(segment as IntervalSegment, SEGMENT));

/**
 * `actions` must follow the spread to replace the raw list. An action without segments gets an
 * empty list.
 */
const readPattern = (pattern: Fields): IntervalPattern => ({
  ...withoutMisfits(pattern as IntervalPattern, PATTERN),
  actions: recordsOf(pattern.actions).map((action) => ({
    ...action,
    segments: readSegments(action.segments),
  })),
});

export function readWorkoutDetails(answer: unknown, id: string): WorkoutDetailsRecord {
  const { string_map, interval_pattern } = fieldsOf(answer);
  // The id is the caller's, not one from the answer. Without a pattern, `false` is spread, which
  // adds no key.
  return {
    id,
    string_map: readTexts(string_map),
    ...(isRecord(interval_pattern) && { interval_pattern: readPattern(interval_pattern) }),
  };
}
