import type { ActivityRecord, Insight, Metrics } from "@framework";

/** What one activity adds to an insight's chart; where activities are counted, how long it was. */
export function getActivityInsightMetricValue(
  { type, metricType }: Insight,
  metrics: Metrics,
): (activity: ActivityRecord) => number | null | undefined {
  const metric = metrics.getMetricForType(type === "number" ? "duration" : metricType);
  const preferred = metrics.getMetricForType(metric?.getPreferredMetricType() ?? "");
  return (activity) => preferred?.getAggregateValue(activity) || metric?.getAggregateValue(activity);
}
