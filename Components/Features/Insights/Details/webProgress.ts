import { ActivityTypeConsts, type Insight, type InsightType } from "@framework";

const SPORTS = {
  running: ActivityTypeConsts.running,
  cycling: ActivityTypeConsts.cycling,
  hiking: ActivityTypeConsts.hiking,
  "trail-running": ActivityTypeConsts.trailRunning,
  skiing: ActivityTypeConsts.skiing,
  snowboarding: ActivityTypeConsts.snowboarding,
  "start-stop": ActivityTypeConsts.tracking,
};

const OF_BODY: InsightType[] = ["weight", "body-composition", "vo2_max", "fit_age"];

/** Where the web site tells more of it. */
export function webProgressOf({ activityType, type }: Insight) {
  if (activityType === "none")
    return OF_BODY.includes(type)
      ? { activity: ActivityTypeConsts.body, period: "year" }
      : { activity: ActivityTypeConsts.tracking, period: "month" };
  const activity = SPORTS[activityType as keyof typeof SPORTS];
  return activity ? { activity, period: "year" } : {};
}
