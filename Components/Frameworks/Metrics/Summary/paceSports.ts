/*
 * Decides by activity id between pace and speed: running shows only pace, the other listed sports
 * both, and the rest only speed.
 */
import { ActivityTypeConsts as types } from "@framework/Activities/activityTypes";

const PACE_SPORTS: number[] = [
  types.running.activityId,
  types.hiking.activityId,
  types.trailRunning.activityId,
  types.treadmill.activityId,
];

export const showsPace = (activityTypeId: number) => PACE_SPORTS.includes(activityTypeId);

/** Some sports show both. */
export const showsSpeed = (activityTypeId: number) => activityTypeId !== types.running.activityId;
