/*
 * Turns a day's tracking series into labelled summary values. A table maps each tracking type to
 * the metric that formats it and to display rules; `availableDailySummaryMetrics` goes through the
 * series in the order given and drops those that are unknown, not wanted or without a value.
 * `getSummaryMetricType` reads the same table, so both agree on the entry types.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import type { TrackingSeries } from "@framework/Goals/trackingSeries";
import type { MetricType } from "../Quantities/MetricType";
import type { SummaryMetricEntry, SummaryType } from "./SummaryMetricEntry";

type Descriptor = {
  type: SummaryType;
  metric: MetricType;
  isPrimary?: true;
  hidesUnit?: true;
  /** The series with the day's single values, if it is another one. */
  detailedType?: string;
  requiresVantaro?: true;
};

/**
 * A `Map` finds only the keys listed here; in a plain object, a name such as "toString" would find
 * an inherited member.
 */
const DAILY_SUMMARY_DESCRIPTORS = new Map<string, Descriptor>([
  ["steps_sum", { type: "steps_total", metric: "steps", isPrimary: true, hidesUnit: true }],
  ["energy_sum", { type: "metabolic_energy_total", metric: "energy", isPrimary: true }],
  ["distance_sum", { type: "distance_total", metric: "distance", isPrimary: true }],
  ["active_time_sum", { type: "active_time_total", metric: "active-duration", isPrimary: true }],
  ["resting_heartrate", { type: "heartrate_avg", metric: "heartrate", detailedType: "heartrate" }],
  ["sleep", { type: "sleep", metric: "sleep" }],
  ["fat_percentage", { type: "fat_percentage", metric: "fat_percentage" }],
  ["muscle_percentage", { type: "muscle_percentage", metric: "muscle_percentage" }],
  ["weight", { type: "weight", metric: "weight" }],
  ["activity_score", { type: "activity_score", metric: "activity_score", isPrimary: true, hidesUnit: true }],
  ["vo2_max", { type: "vo2_max", metric: "vo2_max", requiresVantaro: true }],
  ["fit_age", { type: "fit_age", metric: "fit_age", requiresVantaro: true }],
]);

export const getSummaryMetricType = (trackingType: string) =>
  DAILY_SUMMARY_DESCRIPTORS.get(trackingType)?.type ?? null;

export function availableDailySummaryMetrics(
  series: TrackingSeries[],
  detailedSeries: TrackingSeries[] | null | undefined,
  primaryOnly: boolean,
  app: AppImpl,
): SummaryMetricEntry[] {
  const metrics = app.getMetrics();
  // With `flatMap` an empty array removes a series, and a single object becomes one entry.
  return series.flatMap(({ type, values }) => {
    const descriptor = DAILY_SUMMARY_DESCRIPTORS.get(type);
    if (!descriptor || (primaryOnly && !descriptor.isPrimary)) return [];
    if (descriptor.requiresVantaro && !metrics.isFitnessScoreInUse()) return [];
    const metric = metrics.getMetricForType(descriptor.metric);
    // Only the first value counts. A 0 is dropped like a missing value, so a day without distance
    // has no distance entry.
    const rawValue = values[0]?.value;
    if (!metric || !rawValue) return [];
    const { value, unit } = metric.formatValue(rawValue);
    // Resting heart rate is clickable if the details contain a "heartrate" series; a type without
    // its own `detailedType` looks for its own name.
    const detailedType = descriptor.detailedType ?? type;
    return {
      type: descriptor.type,
      value,
      rawValue,
      unit: descriptor.hidesUnit ? "" : unit,
      label: metric.getName(),
      icon: metric.getIcon(),
      clickable: detailedSeries?.some((detailed) => detailed.type === detailedType) ?? false,
    };
  });
}
