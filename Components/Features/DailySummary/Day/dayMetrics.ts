import type { AppImpl, GoalProgress, SummaryMetricEntry } from "@framework";
import type { HeroActivityMetric } from "@ui/Controls/Activities/HeroActivityMetric";
import type { MetricGridEntry } from "@ui/Controls/Metrics/KinetraMetricGrid";

const SCORE = "activity_score";

export type DayMetrics = {
  metrics: (SummaryMetricEntry & MetricGridEntry)[];
  /** The fitness points, shown beside the title. */
  heroMetric?: HeroActivityMetric;
};

/** The day's values. The one that has reached its goal is marked. */
export function getDayMetrics(
  app: AppImpl,
  entries: SummaryMetricEntry[],
  goal: GoalProgress | null,
  showsScore = false,
): DayMetrics {
  const achieved = goal?.achieved && app.getMetrics().getSummaryMetricType(goal.type);
  return {
    metrics: entries
      .filter(({ type }) => type !== SCORE)
      .map((entry) => ({ ...entry, achieved: entry.type === achieved })),
    heroMetric: showsScore ? entries.find(({ type }) => type === SCORE) : undefined,
  };
}
