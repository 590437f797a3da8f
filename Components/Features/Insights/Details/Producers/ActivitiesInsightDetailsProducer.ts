/*
 * Follows the stored activities, keeps those of the opening insight's types and turns them into
 * chart data, labels and list documents. When the chart moves to another period, the insight is
 * cloned for that period from the activities already held, without a new query. The shown period
 * is remembered, so a later query result recalculates the same period.
 */
import {
  createDiscreteChartDataForActivitiesInsight,
  createDiscreteChartLabelsForActivitiesInsight,
} from "@features/Insights/ChartData/activityCharts";
import { type ChartPeriod, getChartPeriod } from "@features/Insights/Rules/insightPeriods";
import {
  type ActivityRecord,
  type Dayjs,
  dayjs,
  getActivityTypeIdsForType,
  type Insight,
  newKinetraActivityDocument,
  startTimeOf,
} from "@framework";
import { InsightDetailsProducer } from "./InsightDetailsProducer";

/** Ignores older activities: they come from devices that had lost their date. */
const FIRST_DAY = Date.parse("2013-01-01T00:00");

/**
 * The limit itself is excluded. It has no offset, so it is parsed as local time.
 */
export const isSinceFirstDay = (activity: ActivityRecord) => startTimeOf(activity) > FIRST_DAY;

/** For insights about activities, and for greens in regulation in golf. */
export class ActivitiesInsightDetailsProducer extends InsightDetailsProducer {
  /** The newest first. */
  private activities: ActivityRecord[] = [];
  /**
   * Null until the opening insight supplies a period or the chart reports one.
   */
  private shownPeriod: [ChartPeriod, Dayjs] | null = null;

  start() {
    const { app, openingInsight } = this;
    const types = getActivityTypeIdsForType(openingInsight.activityType);
    const openedAt = openingInsight.valueComparisons?.default?.currentPeriod.startTime;
    // A period that the chart has already reported takes precedence over the one the page was
    // opened with.
    if (openedAt) this.shownPeriod ??= [getChartPeriod(openingInsight), openedAt];
    this.queries.follow(app.getActivityManager().queryActivities(), (all) => {
      this.activities = all.filter(
        (activity) => types.includes(activity.activity_type_id_hx) && isSinceFirstDay(activity),
      );
      // Must come before `show`, which calls `onChange` at once: the page should then find the
      // insight already recalculated.
      if (this.shownPeriod) this.periodChanged(...this.shownPeriod);
      const oldestFirst = this.activities.toReversed();
      this.show({
        data: createDiscreteChartDataForActivitiesInsight(app, openingInsight, oldestFirst),
        labels: createDiscreteChartLabelsForActivitiesInsight(openingInsight, oldestFirst),
        documents: this.activities.map((activity) => newKinetraActivityDocument(activity, {})),
      });
    });
  }

  override periodChanged(period: ChartPeriod, start: Dayjs) {
    this.shownPeriod = [period, start];
    const clone = this.app
      .getInsights()
      .cloneWithPeriod(this.openingInsight, start, period, this.activities, {});
    // Without a clone the previous insight stays and is returned.
    if (clone) this.insight = withPeriods(clone, period, start);
    return this.insight;
  }
}

/**
 * Sets both periods of the comparison from the chart's start. With the unit "month" and a start of
 * 1 March, the current period runs to the end of 31 March and the previous one covers February. An
 * insight without a default comparison is returned as it is.
 */
function withPeriods(insight: Insight, unit: ChartPeriod, startTime: Dayjs): Insight {
  const comparison = insight.valueComparisons?.default;
  if (!comparison) return insight;
  const { currentPeriod, previousPeriod } = comparison;
  const before = startTime.subtract(1, unit);
  const periodAt = (start: Dayjs, { period }: typeof currentPeriod) => ({
    period,
    startTime: start,
    endTime: dayjs(start).endOf(unit),
    activities: [],
  });
  return {
    ...insight,
    valueComparisons: {
      default: {
        ...comparison,
        currentPeriod: periodAt(startTime, currentPeriod),
        previousPeriod: periodAt(before, previousPeriod),
      },
    },
  };
}
