import type { GoalProgress } from "@framework/Goals/goalProgress";
import type { GoalRecord } from "@framework/Records/GoalRecord";
import { newKinetraGoalDocument, newKinetraTrackingActivityDocument } from "../Documents/goalDocuments";

/** Of the goals that the user has set on the web, the first one counts. */
export function sportGoalDocuments(records: GoalRecord[], progress: GoalProgress[]) {
  const goal = records.find(({ active, full_type }) => active && full_type.source === "web");
  const reached = goal && progress.find(({ activityGoal }) => activityGoal.muid === goal.muid);
  if (!reached) return [];
  const { time, activityGoal, value = 0 } = reached;
  return [newKinetraGoalDocument({ time, activityGoal, activityAggregates: { all: value } })];
}

export function watchGoalDocuments(progress: GoalProgress[]) {
  const [first] = progress;
  if (!first) return [];
  const { time, activityGoal } = first;
  const valueIn = (wanted: "day" | "week") =>
    progress.find(({ period }) => period.period === wanted)?.value ?? 0;
  const activityAggregates = { daily: valueIn("day"), weekly: valueIn("week") };
  return [newKinetraTrackingActivityDocument({ time, activityGoal, activityAggregates })];
}
