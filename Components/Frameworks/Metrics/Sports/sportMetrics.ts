/*
 * Holds for each listed sport the graphs its statistics may offer and the columns its split tables
 * add, and answers both by numeric activity id. The table is written by sport name and turned into
 * a map by id once, when the module loads. Both getters read that map, and an id it lacks gives an
 * empty list.
 */
import { type ActivityTypeName, ActivityTypeConsts as types } from "@framework/Activities/activityTypes";

export type GraphType =
  "workout" | "elevation" | "ascent" | "descent" | "pace" | "speed" | "heartrate" | "cadence";

export type SplitMetric =
  | "duration"
  | "speed"
  | "pace"
  | "ascent"
  | "climb"
  | "heartrate"
  | "stride"
  | "ski-descent"
  | "trail_distance"
  | "position-array";

/** Graphs that the activity's statistics may show, and columns that its split tables add to their own, in order. */
type SportMetrics = { stats: GraphType[]; split: SplitMetric[] };

/**
 * Spread into `stats` lists as one block, so a change here reaches every sport that uses it.
 */
const HEIGHT: GraphType[] = ["elevation", "ascent", "descent"];

/**
 * Two entries of `SPORTS` share this object, so an edit changes both.
 */
const swimming: SportMetrics = {
  stats: ["speed", "heartrate", "workout"],
  split: ["duration", "speed", "heartrate"],
};
const gym: SportMetrics = { stats: ["heartrate", "workout"], split: ["heartrate"] };
const snowsport: SportMetrics = {
  stats: ["speed", ...HEIGHT, "heartrate"],
  split: ["speed", "ski-descent", "position-array"],
};

const SPORTS: Partial<Record<ActivityTypeName, SportMetrics>> = {
  cycling: {
    stats: ["speed", ...HEIGHT, "heartrate", "cadence", "workout"],
    split: ["duration", "speed", "climb", "heartrate"],
  },
  indoorCycling: {
    stats: ["speed", ...HEIGHT, "heartrate", "cadence", "workout"],
    split: ["duration", "speed", "heartrate"],
  },
  running: {
    stats: ["heartrate", ...HEIGHT, "pace", "workout"],
    split: ["pace", "ascent", "heartrate", "stride"],
  },
  trailRunning: {
    stats: ["speed", "heartrate", ...HEIGHT, "pace", "workout"],
    split: ["pace", "ascent", "heartrate", "stride"],
  },
  treadmill: {
    stats: ["speed", "heartrate", "pace", "workout"],
    split: ["pace", "heartrate", "stride"],
  },
  freeStyle: {
    stats: ["speed", ...HEIGHT, "heartrate", "pace", "workout"],
    split: ["pace", "ascent", "heartrate"],
  },
  hiking: {
    stats: ["speed", "heartrate", ...HEIGHT, "pace"],
    split: ["pace", "ascent", "heartrate"],
  },
  poolSwimming: swimming,
  gpsSwimming: swimming,
  gym,
  universal: gym,
  skiing: snowsport,
  snowboarding: snowsport,
  golf: { stats: [], split: ["heartrate"] },
  trails: { stats: [], split: ["trail_distance", "position-array"] },
};

/**
 * Each name in `SPORTS` must exist in the activity types, else reading `activityId` throws while
 * the module loads.
 */
const byActivityId = new Map(
  Object.entries(SPORTS).map(([name, metrics]) => [
    types[name as ActivityTypeName].activityId as number,
    metrics,
  ]),
);

/**
 * The spread hands out a new array, so a caller that sorts or extends it leaves the shared table
 * as it was.
 */
export const getStatsMetrics = (activityTypeId: number): GraphType[] => [
  ...(byActivityId.get(activityTypeId)?.stats ?? []),
];

export const getSplitMetrics = (activityTypeId: number): SplitMetric[] => [
  ...(byActivityId.get(activityTypeId)?.split ?? []),
];
