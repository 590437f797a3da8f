/*
 * Picks today's activity score and the stars from the first week of a list. Whatever is missing
 * becomes 0 or an empty text.
 */
import { type AppImpl, dayjs, daysBetween, type WeekOfStars } from "@framework";
import type { TodaysScore } from "./HomeTabEntry";

export const NO_SCORE: TodaysScore = { score: 0, text: "", stars: 0 };

export function todaysScoreOf([week]: WeekOfStars[], app: AppImpl): TodaysScore {
  const metric = app.getMetrics().getMetricForType("activity_score");
  const series = week?.dailyValues?.find(({ type }) => type === "activity_score");
  const now = dayjs();
  // The last entry of today wins: 60 and then 80 gives 80.
  const today = series?.values.findLast(({ time }) => daysBetween(time, now) === 0);
  return {
    score: today?.value ?? 0,
    text: (today && metric?.formatValue(today.value).value) ?? "",
    stars: week?.stars ?? 0,
  };
}
