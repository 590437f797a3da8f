import type { StringTable } from "../Localization/locales";
import type { GraphType } from "../Metrics/Graphs/GraphMetric";
import type { SplitMetric } from "../Metrics/Tables/TableMetric";

/** All that tells one kind of activity from another; its name and pictures are its feature's. */
export type ActivityType = {
  /** What activity records carry in `activity_type_id_hx`. */
  activityId: number;
  /** Graphs that its statistics may show. */
  stats?: GraphType[];
  /** Columns that its split tables add to their own, in order. */
  split?: SplitMetric[];
  /** "speed" alone when nothing is said. */
  speedAs?: ("pace" | "speed")[];
  /** Names of the ways up and down. Without them its heights are one graph. */
  slopes?: [ascent: keyof StringTable, descent: keyof StringTable];
  hidesClimb?: true;
  hidesDescent?: true;
  /** Down a slope and up by lift: split by runs, and best seen from above. */
  isOnSnow?: true;
  isRun?: true;
  /** Split by the lengths of a pool. */
  isInPool?: true;
  /** Its cadence is one of strokes. */
  countsStrokes?: true;
  /** What the catalogue of workouts says for it: a number with one bit for each activity type. */
  workoutActivityType?: string;
};

const HEIGHT: GraphType[] = ["elevation", "ascent", "descent"];

const swimming = {
  stats: ["speed", "heartrate", "workout"],
  split: ["duration", "speed", "heartrate"],
  countsStrokes: true,
} satisfies Partial<ActivityType>;

const gym = { stats: ["heartrate", "workout"], split: ["heartrate"] } satisfies Partial<ActivityType>;

const snowsport = {
  stats: ["speed", ...HEIGHT, "heartrate"],
  split: ["speed", "ski-descent", "position-array"],
  slopes: ["metric_lifts", "metric_runs"],
  hidesClimb: true,
  isOnSnow: true,
} satisfies Partial<ActivityType>;

export const ActivityTypeConsts = {
  body: { activityId: -3 },
  unknown: { activityId: -1 },
  running: {
    activityId: 0,
    stats: ["heartrate", ...HEIGHT, "pace", "workout"],
    split: ["pace", "ascent", "heartrate", "stride"],
    speedAs: ["pace"],
    slopes: ["metric_ascent", "metric_descents"],
    isRun: true,
    workoutActivityType: "16769",
  },
  cycling: {
    activityId: 1,
    stats: ["speed", ...HEIGHT, "heartrate", "cadence", "workout"],
    split: ["duration", "speed", "climb", "heartrate"],
    slopes: ["metric_climbs", "metric_descents"],
    workoutActivityType: "2050",
  },
  poolSwimming: { activityId: 2, ...swimming, isInPool: true },
  gpsSwimming: { activityId: 3, ...swimming },
  triathlon: { activityId: 4 },
  triathlonTransition: { activityId: 5 },
  stopWatch: { activityId: 6 },
  treadmill: {
    activityId: 7,
    stats: ["speed", "heartrate", "pace", "workout"],
    split: ["pace", "heartrate", "stride"],
    speedAs: ["pace", "speed"],
    isRun: true,
  },
  freeStyle: {
    activityId: 8,
    stats: ["speed", ...HEIGHT, "heartrate", "pace", "workout"],
    split: ["pace", "ascent", "heartrate"],
  },
  gym: { activityId: 9, ...gym, workoutActivityType: "512" },
  hiking: {
    activityId: 10,
    stats: ["speed", "heartrate", ...HEIGHT, "pace"],
    split: ["pace", "ascent", "heartrate"],
    speedAs: ["pace", "speed"],
    slopes: ["metric_ascent", "metric_descents"],
  },
  indoorCycling: {
    activityId: 11,
    stats: ["speed", ...HEIGHT, "heartrate", "cadence", "workout"],
    split: ["duration", "speed", "heartrate"],
  },
  golf: { activityId: 12, split: ["heartrate"] },
  universal: { activityId: 13, ...gym },
  trailRunning: {
    activityId: 14,
    stats: ["speed", "heartrate", ...HEIGHT, "pace", "workout"],
    split: ["pace", "ascent", "heartrate", "stride"],
    speedAs: ["pace", "speed"],
    slopes: ["metric_ascent", "metric_descents"],
    isRun: true,
  },
  skiing: { activityId: 15, ...snowsport },
  snowboarding: { activityId: 16, ...snowsport },
  football: { activityId: 17 },
  golfScoreCard: { activityId: 18 },
  defaultActivity: { activityId: 99 },
  tracking: { activityId: 100 },
  trails: {
    activityId: 101,
    split: ["trail_distance", "position-array"],
    hidesClimb: true,
    hidesDescent: true,
  },
  sleeping: { activityId: 222 },
} satisfies Record<string, ActivityType>;

export type ActivityTypeName = keyof typeof ActivityTypeConsts;

export const activityTypes: ActivityType[] = Object.values(ActivityTypeConsts);

const byId = new Map(activityTypes.map((type) => [type.activityId, type]));

export const activityTypeOf = (activityId: number): ActivityType => byId.get(activityId) ?? { activityId };

export const showsPace = ({ speedAs }: ActivityType) => !!speedAs?.includes("pace");
export const showsSpeed = ({ speedAs }: ActivityType) => speedAs?.includes("speed") ?? true;

/** A day's tracked values, and no activity that the user did. */
export const isTrackingActivity = ({ activity_type_id_hx }: { activity_type_id_hx: number }) =>
  activity_type_id_hx === ActivityTypeConsts.tracking.activityId;
