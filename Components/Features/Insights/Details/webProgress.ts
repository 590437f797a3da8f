import { ActivityTypeConsts, activityTypeOfGroup, type Insight, type InsightType } from "@framework";

const { body, tracking, golf } = ActivityTypeConsts;
const OF_BODY: InsightType[] = ["weight", "body-composition", "vo2_max", "fit_age"];

/** Where the web site tells more of it, but for golf. */
export function webProgressOf({ activityType, type }: Insight) {
  if (activityType === golf.group) return {};
  if (activityType === "none")
    return OF_BODY.includes(type)
      ? { activity: body, period: "year" }
      : { activity: tracking, period: "month" };
  return { activity: activityTypeOfGroup(activityType) ?? tracking, period: "year" };
}
