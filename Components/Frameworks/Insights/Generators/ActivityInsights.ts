/*
 * Adds up activities into insights about their monthly number, the distance covered per sport and
 * the metres descended on snow. `start` keeps the latest list and must run first, since generating
 * and the tracking insight read from it; cloning and summaries work on activities they are given
 * or query themselves. The `tell…` methods decide which period is worth telling, and all of them
 * rely on `compare` for the totals of a period and the one before. `newInsight` then wraps the
 * chosen comparison.
 */
import { getActivityTypeIdsForType } from "@framework/Activities/activityTypes";
import { startTimeOf } from "@framework/Activities/startTimeOf";
import type { AppImpl } from "@framework/Application/AppImpl";
import type { TrackingType } from "@framework/Goals/trackingTypes";
import type { MetricType } from "@framework/Metrics/Quantities/MetricType";
import { type Dayjs, dayjs } from "@framework/Periods/dayjs";
import {
  endOfPeriod,
  type Period,
  startOfPeriod,
  timePeriodExtToTimePeriod,
} from "@framework/Periods/periods";
import { newCombinedCollectionQuery } from "@framework/Queries/CombinedQuery";
import type { Query } from "@framework/Queries/Query";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { Insight, InsightComparison, InsightType } from "../Insight";
import type {
  GeneratorOptions,
  InsightGenerator,
  InsightSummaryRow,
  TrackingInsightOptions,
} from "../InsightGenerator";
import { ActivitiesAggregatesValues } from "../Splits/aggregates";
import { calendarSummary, createInsightSummary } from "../Splits/createInsightSummary";
import { epochOf } from "../Splits/epochOf";
import { compareWith, EVEREST, nearestLandmark, trails } from "./landmarks";

/**
 * These fields are copied into each insight, and `cloneWithPeriod` reads them back to rebuild the
 * kind. A field added here must therefore survive in `Insight` too.
 */
type Kind = { activityType: string; type: InsightType; metricType: MetricType };

const COUNT: Kind = { activityType: "start-stop", type: "number", metricType: "number" };
const ways = (activityType: string): Kind => ({
  activityType,
  type: "cumulative-distance",
  metricType: "distance",
});
const descents = (activityType: string): Kind => ({ activityType, type: "descent", metricType: "descent" });

/** How often the user is active, and how far all hikes, trail runs or ski days add up. */
export class ActivityInsights implements InsightGenerator {
  /** The newest first. */
  private activities: ActivityRecord[] = [];

  constructor(private readonly app: AppImpl) {}

  /**
   * The list is replaced before `notify`, so a listener that generates insights at once sees the
   * new activities.
   */
  start(notify: () => void) {
    this.queryActivities().observe({
      changed: (activities) => {
        this.activities = activities;
        notify();
      },
    });
  }

  /**
   * `activityTypes` names the types to leave out, not those to include; an empty list leaves out
   * none.
   */
  generateInsights({ activityTypes = [], ignoreThresholds }: GeneratorOptions, now: Dayjs): Insight[] {
    // The `tell…` methods are passed unbound, hence `choose.call(this, …)`; without it their calls
    // to `this.compare` would fail.
    const tell = (kind: Kind, choose: typeof this.tellWay) => {
      const activities = this.activitiesOf(kind).filter(
        ({ activity_type_id_hx }) => !activityTypes.includes(activity_type_id_hx),
      );
      const told = choose.call(this, kind, activities, now);
      // With `ignoreThresholds`, a kind that has nothing notable to tell still gets a plain
      // all-time insight. It needs at least one activity, because `newInsight` dates the insight
      // by the first one.
      if (told || !ignoreThresholds || !activities.length) return told ?? [];
      return this.newInsight(kind, activities, this.compare(kind, activities, now, "all-time", now));
    };
    return [
      tell(COUNT, this.tellNumber),
      ...Object.keys(trails).map((sport) => tell(ways(sport), this.tellWay)),
      ...["skiing", "snowboarding"].map((sport) => tell(descents(sport), this.tellDescent)),
    ].flat();
  }

  /**
   * Unlike `tellNumber`, this accepts a month with a total of 0, so an answer exists as soon as
   * there is any activity at all. It stays with the month of `now` and never moves to the one
   * before.
   */
  getInsightForTrackingType(trackingType: TrackingType, { now = dayjs() }: TrackingInsightOptions) {
    if (trackingType !== "activities_sum") return null;
    const activities = this.activitiesOf(COUNT);
    if (!activities.length) return null;
    return this.newInsight(COUNT, activities, this.compare(COUNT, activities, now, "month", now));
  }

  /** For hikes and descents there are only texts about all of them or this year's, not about an earlier month. */
  cloneWithPeriod(insight: Insight, periodStart: Dayjs, periodName: Period, activities: ActivityRecord[]) {
    const { activityType, type, metricType } = insight;
    const kind = { activityType, type, metricType };
    // The real time, not `periodStart`: it decides how far in the past the requested period lies,
    // and the texts for ways and descents are chosen as of today.
    const now = dayjs();
    // Keeps the insight's other fields, including its creation time, and replaces all its
    // comparisons by a single default one.
    const compare = (time: Dayjs, period: Period) => ({
      ...insight,
      valueComparisons: { default: this.compare(kind, activities, time, period, now) },
    });
    if (type === "number") return compare(periodStart, periodName);
    // The requested period is ignored here. The choice between this year and all time is made
    // afresh from the given activities, and a plain all-time comparison stands in when neither is
    // worth telling.
    const told =
      type === "descent" ? this.tellDescent(kind, activities, now) : this.tellWay(kind, activities, now);
    return told ?? compare(now, "all-time");
  }

  querySummaryDataForInsight(insight: Insight, now?: Dayjs): Query<InsightSummaryRow[]> | null {
    const { activityType, type, metricType } = insight;
    const metric = this.app.getMetrics().getMetricForType(metricType);
    // Insights of other types get null, which differs from a query that yields no rows.
    const isOwn = [COUNT.type, "cumulative-distance", "descent"].includes(type);
    if (!isOwn || !metric) return null;
    // The rows are built again on each change of the activities. Without `now`, each of these runs
    // takes the time at which it happens.
    return newCombinedCollectionQuery([this.queryActivities()], ([activities]) => {
      const types = getActivityTypeIdsForType(activityType);
      const own = activities.filter(({ activity_type_id_hx }) => types.includes(activity_type_id_hx));
      return createInsightSummary(own, calendarSummary("sum"), metric, dayjs(now));
    });
  }

  /**
   * The descending order matters beyond display: `newInsight` takes the first activity as the
   * newest.
   */
  private queryActivities() {
    return this.app
      .getActivityManager()
      .queryActivities(
        {},
        { sortBy: { attribute: "start_datetime_user", desc: true } },
        { excludeTrackingActivities: true },
      );
  }

  /**
   * Filtering keeps the order, so the first activity of the result is still the newest of its
   * kind.
   */
  private activitiesOf({ activityType }: Kind) {
    const types = getActivityTypeIdsForType(activityType);
    return this.activities.filter(({ activity_type_id_hx }) => types.includes(activity_type_id_hx));
  }

  /** Tells of the last month while this one has no activity. */
  private tellNumber(kind: Kind, activities: ActivityRecord[], now: Dayjs): Insight | null {
    // A month is told only if it and the month before both have activities. In early June with
    // none yet, 5 in May and 3 in April, June fails and May is told as 5 against 3. An empty May
    // silences both tries, being the old value of the first and the new value of the second.
    for (const month of [now, now.subtract(1, "month")]) {
      const comparison = this.compare(kind, activities, month, "month", now);
      const { newValue, oldValue } = comparison;
      if (newValue && oldValue) return this.newInsight(kind, activities, comparison);
    }
    return null;
  }

  private tellWay(kind: Kind, activities: ActivityRecord[], now: Dayjs): Insight | null {
    // A landmark close to the all-time distance comes first. Only without one is the year compared
    // with the last, and then both years need some distance.
    const all = this.compare(kind, activities, now, "all-time", now);
    const landmark = nearestLandmark(trails[kind.activityType], all.newValue);
    if (landmark) return this.newInsight(kind, activities, { ...all, additionalFixedPeriods: [landmark] });
    const year = this.compare(kind, activities, now, "year", now);
    return year.newValue && year.oldValue ? this.newInsight(kind, activities, year) : null;
  }

  private tellDescent(kind: Kind, activities: ActivityRecord[], now: Dayjs): Insight | null {
    const year = this.compare(kind, activities, now, "year", now);
    // A year that reaches the full height is told as done. Anything less falls through to the
    // all-time total, so the period of the insight changes along with its text.
    if (year.newValue >= EVEREST.size) {
      const done = compareWith(EVEREST, year.newValue, "done");
      return this.newInsight(kind, activities, { ...year, additionalFixedPeriods: [done] });
    }
    const all = this.compare(kind, activities, now, "all-time", now);
    const part = nearestLandmark([EVEREST], all.newValue);
    // Null when the all-time total has no fitting landmark either; unlike ways, descents have no
    // plain year comparison to fall back on.
    return part && this.newInsight(kind, activities, { ...all, additionalFixedPeriods: [part] });
  }

  /** Compares the period around `time` with the period before. */
  private compare(
    { type, metricType }: Kind,
    activities: ActivityRecord[],
    time: Dayjs,
    period: Period,
    now: Dayjs,
  ): InsightComparison {
    const metric = this.app.getMetrics().getMetricForType(metricType);
    const calendar = timePeriodExtToTimePeriod(period);
    const periodOf = (within: Dayjs) => {
      const [startTime, endTime] = [startOfPeriod(within, period), endOfPeriod(within, period)];
      const [start, end] = [startTime.valueOf(), endTime.valueOf()];
      // An activity belongs wholly to the period in which it began, both ends included. One that
      // starts at 23:50 on 31 March and ends in April counts for March.
      const own = activities.filter((activity) => {
        const began = startTimeOf(activity);
        return began >= start && began <= end;
      });
      return { period, startTime, endTime, activities: own };
    };
    // A missing metric or a sum without a value becomes 0, so callers can test totals for truth
    // and compare them.
    const total = (own: ActivityRecord[]) => (metric && ActivitiesAggregatesValues.sum(own, metric)) ?? 0;

    const currentPeriod = periodOf(time);
    const isAllTime = period === "all-time";
    // Nothing precedes all time, so the same bounds are used with an empty list. Otherwise one
    // unit is taken off the start, not off `time`: 15 March goes to 1 March, then 1 February, and
    // the whole of February is compared, even if March has just begun.
    const before = isAllTime
      ? { ...currentPeriod, activities: [] }
      : periodOf(currentPeriod.startTime.subtract(1, calendar));
    const [newValue, oldValue] = [total(currentPeriod.activities), total(before.activities)];
    // Only counts get a direction. Distances and descents carry both totals but are marked as not
    // compared.
    const direction =
      type === "number" && metric ? metric.getChangeType(newValue, oldValue) : "no-comparison";
    return {
      currentPeriod,
      previousPeriod: before,
      epoch: isAllTime ? "present" : epochOf(time, now, calendar),
      newValue,
      oldValue,
      changeType: { direction },
    };
  }

  /**
   * Expects a list that is not empty and has the newest first. The creation time is that of the
   * newest activity given, even when the comparison is about an earlier period.
   */
  private newInsight(kind: Kind, [newest]: ActivityRecord[], comparison: InsightComparison): Insight {
    return {
      ...kind,
      displayType: kind.type === "number" ? "discrete" : "cumulative",
      unit: this.app.getMetrics().getMetricForType(kind.metricType)?.getBaseUnit() ?? "",
      creationTime: dayjs(newest.start_datetime_user),
      valueComparisons: { default: comparison },
    };
  }
}

export const newActivityInsightsGenerator = ({ app }: { app: AppImpl }) => new ActivityInsights(app);
