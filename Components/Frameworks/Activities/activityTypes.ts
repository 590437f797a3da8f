import type { StringTable } from "../Localization/locales";
import type { GraphType } from "../Metrics/Graphs/GraphMetric";
import type { SplitMetric } from "../Metrics/Tables/TableMetric";

/** All that tells one kind of activity from another; its name and pictures are its feature's. */
export type ActivityType = {
  /** What activity records carry in `activity_type_id_hx`. */
  activityId: number;
  /** The sport's name on the web service; several kinds can be one sport there. */
  fullType?: string;
  /** The sport's name in insights. Types with the same group are told of together. */
  group?: string;
  /** Heading above the group's insights. */
  trendsTitle?: keyof StringTable;
  /** Only for sports that the user can set goals for. */
  goal?: SportGoal;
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

type SportGoal = {
  title: keyof StringTable;
  /** Offered only to users whose profile has the trait. */
  trait?: string;
  /** "short" when nothing is said. */
  distance?: "long" | "none";
};

const HEIGHT: GraphType[] = ["elevation", "ascent", "descent"];

const swimming = {
  fullType: "SWIM",
  stats: ["speed", "heartrate", "workout"],
  split: ["duration", "speed", "heartrate"],
  countsStrokes: true,
} satisfies Partial<ActivityType>;

const gym = {
  fullType: "GYM",
  stats: ["heartrate", "workout"],
  split: ["heartrate"],
} satisfies Partial<ActivityType>;

const snowsport = {
  stats: ["speed", ...HEIGHT, "heartrate"],
  split: ["speed", "ski-descent", "position-array"],
  slopes: ["metric_lifts", "metric_runs"],
  hidesClimb: true,
  isOnSnow: true,
} satisfies Partial<ActivityType>;

/** Goals offer their sports in this order. Where types share a `group` or `fullType`, the first one stands for it. */
export const ActivityTypeConsts = {
  running: {
    activityId: 0,
    fullType: "RUN",
    group: "running",
    trendsTitle: "insight_activity_type_running",
    goal: { title: "goals_activity_run" },
    stats: ["heartrate", ...HEIGHT, "pace", "workout"],
    split: ["pace", "ascent", "heartrate", "stride"],
    speedAs: ["pace"],
    slopes: ["metric_ascent", "metric_descent"],
    isRun: true,
    workoutActivityType: "16769",
  },
  cycling: {
    activityId: 1,
    fullType: "CYCLE",
    group: "cycling",
    trendsTitle: "insight_activity_type_cycling",
    goal: { title: "goals_activity_cycle", distance: "long" },
    stats: ["speed", ...HEIGHT, "heartrate", "cadence", "workout"],
    split: ["duration", "speed", "climb", "heartrate"],
    slopes: ["metric_climbs", "metric_descent"],
    workoutActivityType: "2050",
  },
  indoorCycling: {
    activityId: 11,
    fullType: "CYCLE",
    group: "cycling",
    goal: { title: "goals_activity_indoor_cycle", distance: "long" },
    stats: ["speed", ...HEIGHT, "heartrate", "cadence", "workout"],
    split: ["duration", "speed", "heartrate"],
  },
  treadmill: {
    activityId: 7,
    fullType: "RUN",
    group: "running",
    goal: { title: "goals_activity_treadmill" },
    stats: ["speed", "heartrate", "pace", "workout"],
    split: ["pace", "heartrate", "stride"],
    speedAs: ["pace", "speed"],
    isRun: true,
  },
  freeStyle: {
    activityId: 8,
    fullType: "FREESTYLE",
    goal: { title: "goals_activity_freestyle" },
    stats: ["speed", ...HEIGHT, "heartrate", "pace", "workout"],
    split: ["pace", "ascent", "heartrate"],
  },
  gym: {
    activityId: 9,
    ...gym,
    goal: { title: "goals_activity_gym", distance: "none" },
    workoutActivityType: "512",
  },
  universal: { activityId: 13, ...gym },
  poolSwimming: {
    activityId: 2,
    ...swimming,
    goal: { title: "goals_activity_swim", trait: "CanSwim" },
    isInPool: true,
  },
  gpsSwimming: { activityId: 3, ...swimming },
  hiking: {
    activityId: 10,
    fullType: "WALK_HIKE",
    group: "hiking",
    trendsTitle: "insight_activity_type_hiking",
    goal: { title: "goals_activity_hiking", trait: "CanHike" },
    stats: ["speed", "heartrate", ...HEIGHT, "pace"],
    split: ["pace", "ascent", "heartrate"],
    speedAs: ["pace", "speed"],
    slopes: ["metric_ascent", "metric_descent"],
  },
  trailRunning: {
    activityId: 14,
    fullType: "RUN_TRAIL",
    group: "trail-running",
    trendsTitle: "insight_activity_type_trail_running",
    goal: { title: "goals_activity_trail_running", trait: "CanTrailRun" },
    stats: ["speed", "heartrate", ...HEIGHT, "pace", "workout"],
    split: ["pace", "ascent", "heartrate", "stride"],
    speedAs: ["pace", "speed"],
    slopes: ["metric_ascent", "metric_descent"],
    isRun: true,
  },
  skiing: {
    activityId: 15,
    fullType: "SKI",
    group: "skiing",
    trendsTitle: "insight_activity_type_skiing",
    ...snowsport,
  },
  snowboarding: {
    activityId: 16,
    fullType: "SNOWBOARD",
    group: "snowboarding",
    trendsTitle: "insight_activity_type_snowboarding",
    ...snowsport,
  },
  golf: {
    activityId: 12,
    fullType: "GOLF",
    group: "golf",
    trendsTitle: "insight_activity_type_golf",
    split: ["heartrate"],
  },
  trails: {
    activityId: 101,
    split: ["trail_distance", "position-array"],
    hidesClimb: true,
    hidesDescent: true,
  },
  body: { activityId: -3 },
  unknown: { activityId: -1 },
  triathlon: { activityId: 4 },
  triathlonTransition: { activityId: 5 },
  stopWatch: { activityId: 6 },
  football: { activityId: 17 },
  golfScoreCard: { activityId: 18 },
  defaultActivity: { activityId: 99 },
  tracking: { activityId: 100 },
  sleeping: { activityId: 222 },
} satisfies Record<string, ActivityType>;

type ActivityTypes = typeof ActivityTypeConsts;

/** The activity types with graphs. Golf has pages of its own. */
export type SportName = {
  [Name in keyof ActivityTypes]: ActivityTypes[Name] extends { stats: GraphType[] } ? Name : never;
}[keyof ActivityTypes];

export const activityTypes: ActivityType[] = Object.values(ActivityTypeConsts);

const byId = new Map(activityTypes.map((type) => [type.activityId, type]));

export const activityTypeOf = (activityId: number): ActivityType => byId.get(activityId) ?? { activityId };

/** The type for the service's name of a sport. */
export const activityTypeOfSport = (fullType: string) =>
  activityTypes.find((type) => type.fullType === fullType);

/** The type for the name of a sport in insights. */
export const activityTypeOfGroup = (group: string) => activityTypes.find((type) => type.group === group);

/** The group "start-stop" has every type that is started and stopped on a device. */
export const getActivityTypeIdsForType = (group: string) =>
  activityTypes
    .filter((type) => (group === "start-stop" ? type.fullType : type.group === group))
    .map(({ activityId }) => activityId);

export const showsPace = ({ speedAs }: ActivityType) => !!speedAs?.includes("pace");
export const showsSpeed = ({ speedAs }: ActivityType) => speedAs?.includes("speed") ?? true;

/** True for the record of a day's tracked values, which is no activity that the user did. */
export const isTrackingActivity = ({ activity_type_id_hx }: { activity_type_id_hx: number }) =>
  activity_type_id_hx === ActivityTypeConsts.tracking.activityId;
