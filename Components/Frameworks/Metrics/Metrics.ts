/*
 * Keeps the registered metrics by type and is the one place where other code asks what can be
 * shown of an activity, a day or a golf round. Most of the work is done by functions of the
 * neighbouring modules, to which the component adds the app or the user's heart-rate scale. Two
 * pieces of state, the scale and whether a fitness score is in use, come from queries observed in
 * `start()`. Until that has run and the queries have delivered, they keep their initial values.
 */
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import type { TrackingSeries, WeekOfStars } from "../Goals/trackingSeries";
import type { TrackingType } from "../Goals/trackingTypes";
import type { UltimateRound } from "../Golf/UltimateRound";
import type { ActivityDetails, TimeSeries } from "../Records/ActivityDetails";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { ActivityWorkout } from "../Records/ActivityWorkout";
import type { HeartRateZone } from "../Records/UserProfile";
import { availableGraphMetrics } from "./Graphs/availableGraphMetrics";
import { downsampleData } from "./Graphs/downsampleData";
import type { GraphType } from "./Graphs/GraphMetric";
import { availableBarChartMetrics } from "./Graphs/heartRateZones";
import type { BaseMetric, FormattedValue } from "./Quantities/BaseMetric";
import type { MetricType } from "./Quantities/MetricType";
import {
  copyAndAdjustTimeSeriesForManualPauses,
  copyAndAdjustTimeSeriesForPauses,
} from "./Series/pauseAdjustment";
import { availableSummaryMetrics } from "./Summary/availableSummaryMetrics";
import { availableDailySummaryMetrics, getSummaryMetricType } from "./Summary/dailySummary";
import { availableUltimateRoundSummaryMetrics } from "./Summary/golfEntries";
import { availableTableMetrics } from "./Tables/availableTableMetrics";
import { getSplitColors } from "./Tables/Columns/getSplitColors";
import { getSplitRanges } from "./Tables/getSplitRanges";
import type { TableMetric } from "./Tables/TableMetric";
import { getGraphMetricFromTableMetric, getMetricValueForSplit } from "./Tables/tableLookups";

/** If an activity has both, the time and the speed while moving are shown in place of those of the whole activity. */
const PREFERRED_METRIC_CHAINS: Partial<Record<MetricType, MetricType[]>> = {
  pace: ["moving-pace", "pace"],
  speed: ["moving-speed", "speed"],
  duration: ["moving-duration", "duration"],
};

/**
 * False for a missing week, for one without the series and for one whose scores are all 0; a
 * single value above 0 is enough.
 */
const hasFitnessScore = (week: WeekOfStars | undefined) =>
  week?.dailyValues
    .filter(({ type }) => type === "activity_score")
    .some(({ values }) => values.some(({ value }) => value > 0)) ?? false;

/** All metrics by type, and what they make of an activity. */
export class Metrics extends BaseComponent {
  /**
   * These functions need neither the app nor any state, so they are passed on as they are.
   */
  readonly getSummaryMetricType = getSummaryMetricType;
  readonly getGraphMetricFromTableMetric = getGraphMetricFromTableMetric;
  readonly copyAndAdjustTimeSeriesForManualPauses = copyAndAdjustTimeSeriesForManualPauses;
  readonly copyAndAdjustTimeSeriesForPauses = copyAndAdjustTimeSeriesForPauses;

  /**
   * The insertion order matters: `getMetricForTrackingType` takes the first match.
   */
  private readonly metrics = new Map<MetricType, BaseMetric>();
  private fitnessScoreInUse = false;
  /**
   * Stays null until zones have been delivered. Methods hand it on as it is, so what receives it
   * must accept null.
   */
  private heartRateZoneScale: number[] | null = null;

  override start() {
    // Each delivery sets the flag anew, so it can also go back to false. An empty list leaves
    // `week` undefined, which counts as no score.
    this.getApp()
      .getGoals()
      .queryWeekVantaroStars({ weekOffsetCount: 0 })
      .observe({ changed: ([week]) => (this.fitnessScoreInUse = hasFitnessScore(week)) });
    this.getApp()
      .getUserManager()
      .query()
      .observe({ changed: ({ profileInfo }) => this.takeZones(profileInfo.content?.user_metrics?.hr_zones) });
  }

  /** Replaces a metric of the same type, which keeps its place in the order. */
  registerMetric(metric: BaseMetric) {
    // A Map keeps the position of a key that is set again, so replacing a metric does not change
    // which one wins for a shared series.
    this.metrics.set(metric.getType(), metric);
  }

  getMetricForType(type: MetricType | undefined) {
    // An undefined type gives undefined, so callers can pass on an optional type unchecked.
    return type && this.metrics.get(type);
  }

  /** If several metrics have the same tracked series, the first one registered is used. */
  getMetricForTrackingType(trackingType: TrackingType) {
    return [...this.metrics.values()].find((metric) =>
      metric.getRelatedTrackingTypes().includes(trackingType),
    );
  }

  getPreferredValueOfMetric(type: MetricType, activity: ActivityRecord): FormattedValue | undefined {
    // A type without a chain is its own only candidate. For "duration" an activity with 1800 s of
    // moving time reads 30:00; without that time the whole duration is used.
    for (const candidate of PREFERRED_METRIC_CHAINS[type] ?? [type]) {
      const metric = this.metrics.get(candidate);
      const value = metric?.getAggregateValue(activity) ?? null;
      // Candidates that are not registered or have no value are passed over. The test is against
      // null, so a computed 0 is still shown, and the candidate that had the value also formats
      // it. If none has one, the result is undefined.
      if (metric && value !== null) return metric.formatValue(value);
    }
  }

  isFitnessScoreInUse() {
    return this.fitnessScoreInUse;
  }

  /** Where the user's heart-rate zones start, in beats per minute, and where the last one ends. */
  getHeartRateZoneScale() {
    // This is the stored array itself, not a copy, so callers must not change it.
    return this.heartRateZoneScale;
  }

  getDownsampler() {
    return downsampleData;
  }

  availableSummaryMetrics(
    activity: ActivityRecord,
    details?: ActivityDetails | null,
    separateMovingTime = false,
  ) {
    return availableSummaryMetrics(activity, details, separateMovingTime, this.getApp());
  }

  availableDailySummaryMetrics(
    series: TrackingSeries[],
    detailedSeries?: TrackingSeries[] | null,
    primaryOnly = false,
  ) {
    return availableDailySummaryMetrics(series, detailedSeries, primaryOnly, this.getApp());
  }

  availableUltimateRoundSummaryMetrics(round: UltimateRound) {
    return availableUltimateRoundSummaryMetrics(round, this.getApp());
  }

  availableGraphMetrics(
    activity: ActivityRecord,
    details: ActivityDetails,
    workout?: ActivityWorkout | null,
  ) {
    // The app comes before the optional workout here, unlike in this method's own parameters.
    return availableGraphMetrics(activity, details, this.getApp(), workout);
  }

  availableBarChartMetrics(activity: ActivityRecord) {
    return availableBarChartMetrics(activity, this.getApp());
  }

  availableTableMetrics(activity: ActivityRecord, details: ActivityDetails) {
    return availableTableMetrics(activity, details, this.getApp());
  }

  getSplitColors(table: TableMetric, rowIndex: number) {
    // The scale is read at the time of the call, so colours asked for earlier do not follow a
    // later change of zones.
    return getSplitColors(table, rowIndex, this.heartRateZoneScale);
  }

  getSplitRanges(path: TimeSeries<unknown> | null | undefined, table: TableMetric | null | undefined) {
    return getSplitRanges(path, table, this.heartRateZoneScale);
  }

  getMetricValueForSplit(metricType: GraphType, rowIndex: number, tables: TableMetric[]) {
    return getMetricValueForSplit(metricType, rowIndex, tables, this.getApp());
  }

  private takeZones(zones: HeartRateZone[] | undefined) {
    // Missing or empty zones leave the previous scale in place. Otherwise n zones give n + 1
    // limits: starts of 90, 108, 126, 144 and 162 with a last end of 180 become those six numbers.
    // Only the last end is kept, so the zones have to be in ascending order and adjoin each other.
    if (zones?.length) this.heartRateZoneScale = [...zones.map(({ start }) => start), zones.at(-1)!.end];
  }
}

export const newMetrics = ({ app }: Pick<ComponentParts, "app">) =>
  new Metrics({ app, identifier: "metrics" });
