/*
 * Builds the tables that an activity offers. Each creator returns undefined when the activity
 * lacks its data, and the filter drops those, so the result can be empty and keeps the order of
 * TABLE_CREATORS.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import type { ActivityDetails } from "@framework/Records/ActivityDetails";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import { createIntervalsForActivity, createLapsForActivity } from "./createLaps";
import { createRunsForActivity } from "./createRuns";
import { createSplitsForActivity } from "./createSplits";

const TABLE_CREATORS = [
  createRunsForActivity,
  createLapsForActivity,
  createIntervalsForActivity,
  createSplitsForActivity,
];

export const availableTableMetrics = (activity: ActivityRecord, details: ActivityDetails, app: AppImpl) =>
  TABLE_CREATORS.map((create) => create(activity, details, app)).filter((table) => table !== undefined);
