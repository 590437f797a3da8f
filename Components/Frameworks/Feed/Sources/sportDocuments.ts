/*
 * Makes at most one goal card from a list of goal progress. Both functions take the goal and its
 * time from the first element, so the order of the list matters, and an empty list gives no card.
 */
import type { GoalProgress } from "@framework/Goals/goalProgress";
import { newKinetraGoalDocument, newKinetraTrackingActivityDocument } from "../Documents/goalDocuments";

/** Of several sport goals only the newest is shown, as on the page that manages goals. */
export function sportGoalDocuments([newest]: GoalProgress[]) {
  if (!newest) return [];
  const { time, activityGoal, value = 0 } = newest;
  return [newKinetraGoalDocument({ time, activityGoal, activityAggregates: { all: value } })];
}

export function watchGoalDocuments(progress: GoalProgress[]) {
  const [first] = progress;
  if (!first) return [];
  const { time, activityGoal } = first;
  // A missing period counts as 0: with only a day at 40 the card gets daily 40 and weekly 0.
  const valueIn = (wanted: "day" | "week") =>
    progress.find(({ period }) => period.period === wanted)?.value ?? 0;
  const activityAggregates = { daily: valueIn("day"), weekly: valueIn("week") };
  return [newKinetraTrackingActivityDocument({ time, activityGoal, activityAggregates })];
}
