/*
 * Maps the sport of a goal, which is stored as text, to a number and from there to a title and
 * pictures.
 */
import { type AppImpl, activityTypeOf, type GoalRecord } from "@framework";
import { findActivityFeature } from "@ui/ActivityFeature";

/** Stands for all sports together. */
export const ALL_FAKE_ACTIVITY_TYPE = -999;

/** Title and pictures for goals about a sport. */
export const TrackingGoalUtility = {
  // Sports without a title of their own use the general "goal".
  getGoalTitleForActivity: (app: AppImpl, activityType: number) =>
    app.strings()[
      activityType === ALL_FAKE_ACTIVITY_TYPE
        ? "goals_activity_all_kinetra"
        : (activityTypeOf(activityType).goal?.title ?? "goal")
    ],

  // "all" becomes the placeholder number, and "9" becomes 9.
  getActivityType: ({ full_type: { activity } }: Pick<GoalRecord, "full_type">) =>
    activity === "all" ? ALL_FAKE_ACTIVITY_TYPE : Number.parseInt(activity, 10),

  getAssetsFromActivityType: (app: AppImpl, activityType: number) =>
    findActivityFeature(app, activityType)?.getAssets?.(),
};
