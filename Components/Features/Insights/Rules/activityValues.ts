import type { ActivityRecord, Insight, Metrics } from "@framework";

/** An activity's value in the insight's chart. If the insight counts activities, it is their duration. */
export function getActivityInsightMetricValue(
  { type, metricType }: Insight,
  metrics: Metrics,
): (activity: ActivityRecord) => number | null | undefined {
  const metric = metrics.getMetricForType(type === "number" ? "duration" : metricType);
  const preferred = metrics.getMetricForType(metric?.getPreferredMetricType());
  return (activity) => preferred?.getAggregateValue(activity) || metric?.getAggregateValue(activity);
}
