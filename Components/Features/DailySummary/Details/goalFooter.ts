/*
 * Turns the progress of a goal into the title and description of a footer, or into null where
 * there is nothing to tell.
 */
import type { AppImpl, GoalProgress } from "@framework";

export type DayFooter = { title: string; description: string };

/** How far the day's goal was exceeded, or how much is left of today's. */
export function getGoalFooter(app: AppImpl, goal: GoalProgress | null, isToday: boolean): DayFooter | null {
  // No goal, a value of 0, and a goal missed on an earlier day all end here.
  if (!goal?.value || !(goal.achieved || isToday)) return null;
  const metric = app.getMetrics().getMetricForType(app.getGoals().getMetricTypeForTrackingType(goal.type));
  if (!metric) return null;
  // Dropping the sign lets one subtraction serve both texts: 10,000 - 6,000 leaves 4,000 to go,
  // and 10,000 - 12,500 becomes 2,500 exceeded.
  const { value, unit } = metric.formatValue(Math.abs(goal.target - goal.value));
  const strings = app.strings();
  const { substituteKey } = app.getLocalizer();
  const fill = (text: string, key: string) => substituteKey(substituteKey(text, key, value), "unit", unit);
  return goal.achieved
    ? {
        title: strings.daily_activity_footer_title_goal,
        description: fill(strings.daily_activity_footer_label_goal, "x"),
      }
    : {
        title: strings.daily_activity_footer_title_remaining,
        description: fill(strings.daily_activity_footer_label_remaining, "y"),
      };
}
