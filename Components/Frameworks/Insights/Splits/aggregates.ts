/*
 * Reduces a group of activities to one number, with one function for each value type a split can
 * ask for.
 */
import { mean, sum } from "@framework/Basics/sum";
import type { BaseMetric } from "@framework/Metrics/Quantities/BaseMetric";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { SplitValueType } from "../Insight";

type Aggregate = (
  activities: ActivityRecord[],
  metric: BaseMetric,
  override?: BaseMetric,
) => number | undefined;

/**
 * A zero counts as missing: it falls through to the main metric, and if that has none either, the
 * activity drops out. Values 0 and 5 therefore average 5, not 2.5.
 */
const valuesOf = (...[activities, metric, override]: Parameters<Aggregate>) =>
  activities.flatMap(
    (activity) => override?.getAggregateValue(activity) || metric.getAggregateValue(activity) || [],
  );

/** Combines the values of several activities; undefined if none has a value. */
export const ActivitiesAggregatesValues: Record<SplitValueType, Aggregate> = {
  first: (...from) => valuesOf(...from)[0],
  average(...from) {
    const values = valuesOf(...from);
    return values.length ? mean(values) : undefined;
  },
  sum(...from) {
    const values = valuesOf(...from);
    return values.length ? sum(values) : undefined;
  },
  // The main metric judges what is better, also between override values, so a lower number can
  // win. On a tie the earlier value stays.
  best(...from) {
    const [, metric] = from;
    const values = valuesOf(...from);
    return values.length
      ? values.reduce((best, value) => (metric.getChangeType(value, best) === "increase" ? value : best))
      : undefined;
  },
};
