import { ActivityTypeConsts, type AppImpl, type GoalRecord, type StringTable } from "@framework";
import { findActivityFeature } from "@ui/ActivityFeature";

/** Stands for every sport at once. */
export const ALL_FAKE_ACTIVITY_TYPE = -999;

const types = ActivityTypeConsts;

const titles: Partial<Record<number, keyof StringTable>> = {
  [ALL_FAKE_ACTIVITY_TYPE]: "goals_activity_all_kinetra",
  [types.running.activityId]: "goals_activity_run",
  [types.cycling.activityId]: "goals_activity_cycle",
  [types.poolSwimming.activityId]: "goals_activity_swim",
  [types.indoorCycling.activityId]: "goals_activity_indoor_cycle",
  [types.treadmill.activityId]: "goals_activity_treadmill",
  [types.gym.activityId]: "goals_activity_gym",
  [types.freeStyle.activityId]: "goals_activity_freestyle",
  [types.hiking.activityId]: "goals_activity_hiking",
  [types.trailRunning.activityId]: "goals_activity_trail_running",
};

/** What goals are called, by the sport that they count. */
export const TrackingGoalUtility = {
  getGoalTitleForActivity: (app: AppImpl, activityType: number) =>
    app.strings()[titles[activityType] ?? "goal"],

  getActivityType: ({ full_type: { activity } }: Pick<GoalRecord, "full_type">) =>
    activity === "all" ? ALL_FAKE_ACTIVITY_TYPE : Number.parseInt(activity, 10),

  getAssetsFromActivityType: (app: AppImpl, activityType: number) =>
    findActivityFeature(app, activityType)?.getAssets?.(),
};
