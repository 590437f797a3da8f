/*
 * Merges tracked days and activities into one list, and draws the chart from the tracking series
 * alone. Four queries run side by side and may answer in any order, so each stores its part in a
 * field and calls `show`, which notifies the page. The list waits for the activities, and the
 * comparison with similar people waits for both permission and enough tracked days.
 */
import { areCohortsAllowed, type CohortText } from "@features/Activities/Cohorts/CohortText";
import { createTrackingCohortData } from "@features/Activities/Cohorts/createTrackingCohortData";
import {
  createDiscreteChartDataForGoalTrackingInsight,
  createDiscreteChartLabelsForGoalTrackingInsight,
} from "@features/Insights/ChartData/trackingCharts";
import {
  type ActivityCohortRecord,
  type ActivityRecord,
  type Dayjs,
  dayjs,
  FEWEST_TRACKED_DAYS,
  type FeedDocument,
  newKinetraActivityDocument,
  newKinetraTrackingProgressDocument,
  sum,
  type TrackingSeries,
  where,
} from "@framework";
import { isSinceFirstDay } from "./ActivitiesInsightDetailsProducer";
import { InsightDetailsProducer } from "./InsightDetailsProducer";

type Item = { time: Dayjs; isDay: boolean; document: FeedDocument };

/** The newest first. A day stands above its activities. */
const byTime = (a: Item, b: Item) =>
  a.isDay !== b.isDay && a.time.isSame(b.time, "day")
    ? Number(b.isDay) - Number(a.isDay)
    : b.time.valueOf() - a.time.valueOf();

/**
 * Covers the last full week: the start is included, the end is not. If the current week began on
 * the 12th, values from the 5th up to midnight at the start of the 12th count. Zeros are dropped
 * because the number of values later serves as the number of tracked days.
 */
function valuesOfLastWeek({ values }: TrackingSeries) {
  const end = dayjs().startOf("week");
  const start = end.subtract(1, "week");
  return values
    .filter(({ time, value }) => value > 0 && !time.isBefore(start) && time.isBefore(end))
    .map(({ value }) => value);
}

/** For insights about whole days: a list of the tracked days with their activities. */
export class HybridGoalsActivitiesInsightDetailsProducer extends InsightDetailsProducer {
  private days: Item[] = [];
  /**
   * Null means that the activities haven't arrived yet. An empty array means there are none, and
   * then the days are listed alone.
   */
  private outings: Item[] | null = null;
  private cohorts: ActivityCohortRecord[] = [];
  /** What was tracked on each day of it. */
  private lastWeek: number[] = [];
  /**
   * Stays false until the profile has been read, so no comparison appears before it is known to be
   * allowed.
   */
  private isCompared = false;

  start() {
    const { app, descriptor, queries, insight } = this;
    const activities = app.getActivityManager().queryActivities({}, {}, { excludeTrackingActivities: true });
    queries.follow(activities, (all) => this.takeActivities(all));
    this.followCohorts();
    const options = { types: descriptor.goalTypes, valueOffsets: [{ start: 0 }] };
    queries.follow(app.getGoals().queryTracking(options), (series) => {
      // An empty answer leaves the days and chart from an earlier one in place.
      if (!series.length) return;
      // The list and the weekly sum use the first series only, while the chart gets them all.
      this.days = this.dayItems(series[0]);
      this.lastWeek = valuesOfLastWeek(series[0]);
      this.show({
        data: createDiscreteChartDataForGoalTrackingInsight(app, insight, series),
        labels: createDiscreteChartLabelsForGoalTrackingInsight(insight, series),
        documents: this.newDocuments(),
      });
    });
  }

  override getCohortData(): CohortText | undefined {
    const { app, descriptor, cohorts, lastWeek, isCompared } = this;
    // Counts days, not their total: a single day with a high value is still one day.
    if (!isCompared || lastWeek.length < FEWEST_TRACKED_DAYS) return;
    return createTrackingCohortData(app, descriptor.goalTypes[0], cohorts, sum(lastWeek));
  }

  /** Each week's records tell how the week before it compares. */
  private followCohorts() {
    const { app, queries } = this;
    const start = dayjs().startOf("week");
    // The bounds are the starts of this week and the next, as the records of this week describe
    // the last one. If this week began on the 12th, they are the 12th and the 19th.
    const days = [start, start.add(1, "week")].map((day) => day.format("YYYY-MM-DD"));
    const newestFirst = app
      .getActivityManager()
      .queryActivityCohorts(
        { whereOptions: [where("start_datetime_user", "between", days)] },
        { sortBy: { attribute: "start_datetime_user", desc: true } },
      );
    queries.follow(newestFirst, (cohorts) => {
      this.cohorts = cohorts;
      // Nothing shown has changed, so the data version stays the same. The call only notifies the
      // page, which can then ask for the cohort data again.
      this.show({});
    });
    queries.follow(app.getUserManager().query(), ({ profileInfo }) => {
      this.isCompared = areCohortsAllowed(profileInfo.content);
      this.show({});
    });
  }

  private takeActivities(all: ActivityRecord[]) {
    // A descriptor without a filter lets all activities through. The cut by first day comes before
    // the filter in either case.
    const { filter = (activities) => activities } = this.descriptor;
    this.outings = filter(all.filter(isSinceFirstDay)).map((activity) => ({
      time: dayjs(activity.start_datetime_user),
      isDay: false,
      document: newKinetraActivityDocument(activity, {}),
    }));
    this.show({ documents: this.newDocuments() });
  }

  private dayItems(series: TrackingSeries): Item[] {
    return series.values.map((value) => ({
      time: value.time,
      isDay: true,
      document: newKinetraTrackingProgressDocument([{ ...series, values: [value] }]),
    }));
  }

  private newDocuments() {
    // Empty until the activities arrive, even if the days are there first; `takeActivities` then
    // builds the list with both. The spread makes a new array, so sorting leaves the two fields
    // untouched.
    return this.outings ? [...this.outings, ...this.days].sort(byTime).map(({ document }) => document) : [];
  }
}
