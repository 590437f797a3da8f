import { ActivityTypeConsts, activityTypeOfGroup, type Insight, type InsightType } from "@framework";

const { body, tracking, golf } = ActivityTypeConsts;
const OF_BODY: InsightType[] = ["weight", "body-composition", "vo2_max", "fit_age"];

/** The page of the web site that has more about an insight. There is none about golf. */
export function webProgressOf({ activityType, type }: Insight) {
  if (activityType === golf.group) return {};
  if (activityType === "none")
    return OF_BODY.includes(type)
      ? { activity: body, period: "year" }
      : { activity: tracking, period: "month" };
  return { activity: activityTypeOfGroup(activityType) ?? tracking, period: "year" };
}
