import type { TrackingType } from "../Goals/trackingTypes";
import type { MetricType } from "../Metrics/Quantities/MetricType";
import type { Dayjs } from "../Periods/dayjs";
import type { CalendarPeriod, Period } from "../Periods/periods";
import type { Query } from "../Queries/Query";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { Insight } from "./Insight";

/** What a caller wants. */
export type InsightOptions = {
  /** Ids of sports to leave out. Golf insights are given only if this is set, even to an empty list. */
  activityTypes?: readonly number[];
  activityInsightsOnly?: boolean;
  ignoreThresholds?: boolean;
  nowTime?: Dayjs;
  insightTypesToExclude?: readonly string[];
  insightDisplayTypesToExclude?: readonly string[];
};

export type GeneratorOptions = Omit<InsightOptions, "insightTypesToExclude" | "insightDisplayTypesToExclude">;
export type TrackingInsightOptions = GeneratorOptions & { now?: Dayjs };

/** One line below an insight: the same figure for another period. */
export type InsightSummaryRow = {
  period: CalendarPeriod;
  periodCount: number;
  periodOffset: number;
  metricType: MetricType;
  value: number;
  startDate: Date;
  endDate: Date;
};

/** Makes insights of one kind, from data that it observes itself. */
export interface InsightGenerator {
  /** Gives insights only if the options have `activityTypes`, even an empty list. */
  readonly asksForSports?: true;
  /** The only types, or ways of telling, that its insights have. */
  readonly kinds?: readonly string[];
  /** Must call `notify` once its data have been read, even if there are none, and at each change. */
  start(notify: () => void): void;
  generateInsights(options: GeneratorOptions, now: Dayjs): Insight[];
  getInsightForTrackingType?(
    trackingType: TrackingType,
    options: TrackingInsightOptions,
  ): Insight | null | undefined;
  cloneWithPeriod?(
    insight: Insight,
    periodStart: Dayjs,
    periodName: Period,
    activities: ActivityRecord[],
    options: GeneratorOptions,
  ): Insight | null;
  /** Without `now`, each answer tells of the time at which it is given. */
  querySummaryDataForInsight?(insight: Insight, now?: Dayjs): Query<InsightSummaryRow[]> | null;
}
