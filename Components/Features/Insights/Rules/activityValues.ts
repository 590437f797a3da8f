import type { ActivityRecord, Insight, Metrics } from "@framework";

/** What one activity adds to an insight's chart; where activities are counted, how long it was. */
export function getActivityInsightMetricValue(
  insight: Insight | null | undefined,
  activity: ActivityRecord | null | undefined,
  metrics: Metrics,
): number | null | undefined {
  const type = insight?.type === "number" ? "duration" : insight?.metricType;
  const metric = type && metrics.getMetricForType(type);
  if (!metric || !activity) return;
  const preferred = metrics.getMetricForType(metric.getPreferredMetricType() ?? "");
  return preferred?.getAggregateValue(activity) || metric.getAggregateValue(activity);
}
