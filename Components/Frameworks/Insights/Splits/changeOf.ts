import type { BaseMetric } from "@framework/Metrics/Quantities/BaseMetric";
import type { ChangeType } from "@framework/Metrics/Quantities/changeTypes";

/** `margin` is a share of the old value: a smaller difference counts as none. */
export function changeOf(
  metric: BaseMetric,
  newValue: number,
  oldValue: number | null,
  margin: number,
): ChangeType {
  if (oldValue === null) return "no-comparison";
  const isSame = oldValue !== 0 && Math.abs(oldValue - newValue) / oldValue < margin;
  return isSame ? "same" : metric.getChangeType(newValue, oldValue);
}
