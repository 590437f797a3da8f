import {
  createDiscreteChartDataForGoalTrackingInsight,
  createDiscreteChartLabelsForGoalTrackingInsight,
} from "@features/Insights/ChartData/trackingCharts";
import {
  type ActivityRecord,
  type Dayjs,
  dayjs,
  type FeedDocument,
  newKinetraActivityDocument,
  newKinetraTrackingProgressDocument,
  type TrackingSeries,
} from "@framework";
import { isSinceFirstDay } from "./ActivitiesInsightDetailsProducer";
import { InsightDetailsProducer } from "./InsightDetailsProducer";

type Item = { time: Dayjs; isDay: boolean; document: FeedDocument };

/** The newest first, a day before what was done on it. */
const byTime = (a: Item, b: Item) =>
  a.isDay !== b.isDay && a.time.isSame(b.time, "day")
    ? Number(b.isDay) - Number(a.isDay)
    : b.time.valueOf() - a.time.valueOf();

/** What was tracked on each day, with the activities that it holds. */
export class HybridGoalsActivitiesInsightDetailsProducer extends InsightDetailsProducer {
  private days: Item[] = [];
  private outings: Item[] | null = null;

  start() {
    const { app, descriptor, queries, insight } = this;
    const activities = app.getActivityManager().queryActivities({}, {}, { excludeTrackingActivities: true });
    queries.follow(activities, (all) => this.takeActivities(all));
    const options = { types: descriptor.goalTypes, valueOffsets: [{ start: 0 }] };
    queries.follow(app.getGoals().queryTracking(options), (series) => {
      if (!series.length) return;
      this.days = this.dayItems(series[0]);
      this.show({
        data: createDiscreteChartDataForGoalTrackingInsight(app, insight, series),
        labels: createDiscreteChartLabelsForGoalTrackingInsight(insight, series),
        documents: this.newDocuments(),
      });
    });
  }

  private takeActivities(all: ActivityRecord[]) {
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
    return this.outings ? [...this.outings, ...this.days].sort(byTime).map(({ document }) => document) : [];
  }
}
