/*
 * Lines up the planned steps of a workout with those that were done and makes an item of each
 * pair. The pairing goes by position, not by segment id: the first planned step belongs to the
 * first done one. The texts then come from getStepTexts and the result from getStepResult.
 */
import { type ActivityRecord, type ActivityWorkout, type AppImpl, getWorkoutText } from "@framework";
import { getStepResult, type SegmentTimeRange } from "./getStepResult";
import { getStepTexts, type StepText } from "./stepTexts";
import { getDoneSteps, type WorkoutSeries } from "./WorkoutSeries";

const STEP_TYPES = {
  INTERVAL_SEGMENT_TYPE_NULL: "unknown",
  INTERVAL_SEGMENT_TYPE_WARMUP: "warmup",
  INTERVAL_SEGMENT_TYPE_WORK: "work",
  INTERVAL_SEGMENT_TYPE_REST: "rest",
  INTERVAL_SEGMENT_TYPE_COOLDOWN: "cooldown",
} as const;

export type StepType = (typeof STEP_TYPES)[keyof typeof STEP_TYPES];

/**
 * A missing or unlisted name gives "unknown".
 */
export const getStepType = (type: string | undefined): StepType =>
  STEP_TYPES[type as keyof typeof STEP_TYPES] ?? "unknown";

/** A step that the user did. */
export type WorkoutItem = {
  type: StepType;
  /** Counts from 1. */
  index: number;
  title?: string;
  description?: string;
  metrics: StepText[];
  result?: string;
  segment_id: number;
  timeInfo: SegmentTimeRange;
};

/** The steps with their results. Repeated sets are listed one by one, and steps that were not begun are left out. */
export function createWorkoutItemData(
  app: AppImpl,
  { zones }: ActivityRecord,
  workout: ActivityWorkout,
  series: WorkoutSeries,
): WorkoutItem[] {
  // The segments of an action are repeated as a block: 3 sets of segments 0 and 1 become 0, 1, 0,
  // 1, 0, 1. Sets that are 0 or undefined count as one.
  const planned = (workout.interval_pattern?.actions ?? []).flatMap(({ sets, segments }) =>
    Array<typeof segments>(sets || 1)
      .fill(segments)
      .flat(),
  );
  const done = getDoneSteps(series);
  // With 6 planned and 4 done steps, 4 items remain. Done steps beyond the plan get no item.
  return planned.slice(0, done.length).map((segment, index) => {
    // An interrupted step has no end and is given a length of 0.
    const { start, end = start } = done[index];
    const range = { start, end };
    return {
      type: getStepType(segment.segment_type),
      index: index + 1,
      title: getWorkoutText(workout, segment.name_key),
      description: getWorkoutText(workout, segment.description_key),
      metrics: getStepTexts(app, segment, zones),
      result: getStepResult(app, { segment, range, series, zones }),
      segment_id: segment.segment_id,
      timeInfo: range,
    };
  });
}
