/*
 * Turns the first week's activity scores into two parallel arrays, indexed by how many days ago
 * they were.
 */
import { type AppImpl, dayjs, daysBetween, type WeekOfStars } from "@framework";
import type { WeekScores } from "./HomeTabEntry";

export const NO_SCORES: WeekScores = { values: [], formattedValues: [], stars: 0 };

export function weekScoresOf([week]: WeekOfStars[], app: AppImpl): WeekScores {
  // NO_SCORES is shared by all callers and must not be changed, so scores are filled into a new
  // object below.
  if (!week?.dailyValues?.length) return NO_SCORES;
  const scores: WeekScores = { values: [], formattedValues: [], stars: week.stars ?? 0 };
  const metric = app.getMetrics().getMetricForType("activity_score");
  const series = week.dailyValues.find(({ type }) => type === "activity_score");
  if (!metric || !series) return scores;
  const now = dayjs();
  for (const { time, value } of series.values) {
    const daysAgo = daysBetween(time, now);
    // A later entry for the same day replaces the earlier one.
    scores.values[daysAgo] = value;
    scores.formattedValues[daysAgo] = metric.formatValue(value).value;
  }
  return scores;
}
