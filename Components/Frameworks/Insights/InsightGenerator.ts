import type { Dayjs } from "../Periods/dayjs";
import type { CalendarPeriod, Period } from "../Periods/periods";
import type { Query } from "../Queries/Query";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { Insight } from "./Insight";

/** What a reader wants to see. */
export type InsightOptions = {
  /** To leave out. Only who names them, or names none, is told of golf. */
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
  metricType: string;
  value: number;
  startDate: Date;
  endDate: Date;
};

/** Makes the insights of one kind from data that it follows itself. */
export interface InsightGenerator {
  /** It answers only who names the sports to leave out, even if there are none. */
  readonly asksForSports?: true;
  /** It notifies once its data are complete, also when there are none, and at each change. */
  start(notify: () => void): void;
  generateInsights(options: GeneratorOptions, now: Dayjs): Insight[];
  getInsightForTrackingType?(
    trackingType: string,
    options: TrackingInsightOptions,
  ): Insight | null | undefined;
  cloneWithPeriod?(
    insight: Insight,
    periodStart: Dayjs,
    periodName: Period,
    activities: ActivityRecord[],
    options: GeneratorOptions,
  ): Insight | null;
  querySummaryDataForInsight?(insight: Insight, now: Dayjs): Query<InsightSummaryRow[]> | null;
}
