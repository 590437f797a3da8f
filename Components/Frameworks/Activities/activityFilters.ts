/*
 * Turns a filter into conditions for the store, which ActivityManager appends to those of the
 * caller's pattern. Times are compared as texts, types by their numbers.
 */
import { dayjs, type Time } from "../Periods/dayjs";
import { type WhereOption, where } from "../Store/Collections/patterns";
import { ActivityTypeConsts } from "./activityTypes";

export type ActivityFilter = {
  after?: Time;
  before?: Time;
  /** Ids of activity types, not of activities. */
  activityIds?: readonly number[];
  excludeActivityIds?: readonly number[];
  excludeTrackingActivities?: boolean;
};

/** As the service writes `start_datetime`, so that the order of the texts is that of the instants. */
const instantText = (time: Time) =>
  dayjs(time)
    .toISOString()
    .replace(/(\.000)?Z$/, "+00:00");

function timeConditions({ after, before }: ActivityFilter): WhereOption[] {
  const column = "start_datetime";
  if (after && before) return [where(column, "between", [instantText(after), instantText(before)])];
  // A single limit leaves out its own instant.
  if (after) return [where(column, "gt", [instantText(after)])];
  return before ? [where(column, "lt", [instantText(before)])] : [];
}

export function activityConditions(filter: ActivityFilter): WhereOption[] {
  const { activityIds, excludeActivityIds, excludeTrackingActivities } = filter;
  const column = "activity_type_id_hx";
  const conditions = timeConditions(filter);
  // An empty list is truthy and still adds its condition; only a missing one leaves the types
  // open.
  if (activityIds) conditions.push(where(column, "in", [...activityIds]));
  if (excludeActivityIds) conditions.push(where(column, "notIn", [...excludeActivityIds]));
  // Stands beside the other exclusion instead of merging with it: excluding type 7 and tracking
  // gives `notIn [7]` and `notIn [100]`.
  if (excludeTrackingActivities)
    conditions.push(where(column, "notIn", [ActivityTypeConsts.tracking.activityId]));
  return conditions;
}
