import { sum } from "@framework/Basics/sum";
import type { BaseMetric } from "@framework/Metrics/Quantities/BaseMetric";
import type { ChangeType } from "@framework/Metrics/Quantities/changeTypes";
import { changeOf } from "./changeOf";

/**
 * Compares what the days add up to. Where the watch was not worn, the sum is smaller, although the user was
 * no less active: that is no comparison. At least `fewest` days of each must have been tracked.
 */
export function changeOfTotal(
  metric: BaseMetric,
  days: number[],
  daysBefore: number[],
  { margin, fewest }: { margin: number; fewest: number },
): ChangeType {
  const [worn, wornBefore] = [days, daysBefore].map((values) => values.filter((value) => value > 0));
  if (Math.min(worn.length, wornBefore.length) < fewest) return "no-comparison";
  const [total, before] = [sum(worn), sum(wornBefore)];
  const change = changeOf(metric, total, before, margin);
  const ofMeans = changeOf(metric, total / worn.length, before / wornBefore.length, margin);
  return change === "same" || change === ofMeans ? change : "no-comparison";
}
