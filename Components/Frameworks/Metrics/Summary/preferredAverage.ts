import type { AppImpl } from "@framework/Application/AppImpl";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { MetricType } from "../Quantities/MetricType";

/** Returns the first metric if it has a value for the activity, else the second. */
export function preferredAverage(
  [preferred, other]: [MetricType, MetricType],
  activity: ActivityRecord,
  app: AppImpl,
) {
  const first = app.getMetrics().getMetricForType(preferred);
  const second = app.getMetrics().getMetricForType(other);
  if (!first || !second) throw new Error("Missing metrics!");
  const value = first.getAggregateValue(activity);
  const metric = value === null ? second : first;
  const rawValue = value ?? second.getAggregateValue(activity);
  return { metric, rawValue, ...metric.formatValue(rawValue) };
}
