import {
  createDiscreteChartDataForMeasurementInsight,
  createDiscreteChartLabelsForMeasurementsInsight,
} from "@features/Insights/ChartData/trackingCharts";
import { dayjs, type Insight, newKinetraMeasurementDocument } from "@framework";
import { InsightDetailsProducer } from "./InsightDetailsProducer";

export class WeightInsightDetailsProducer extends InsightDetailsProducer {
  start() {
    const { app, openingInsight, queries } = this;
    queries.follow(app.getActivityManager().queryWeightMeasurements(), (measurements) => {
      const ordered = measurements
        .map((record) => ({ record, time: dayjs(record.datetime_user), value: record.weight_kg }))
        .sort((a, b) => a.time.valueOf() - b.time.valueOf());
      this.insight = this.newestInsight();
      this.show({
        data: createDiscreteChartDataForMeasurementInsight(openingInsight, ordered),
        labels: createDiscreteChartLabelsForMeasurementsInsight(openingInsight, ordered),
        documents: ordered.toReversed().map(({ record }) => newKinetraMeasurementDocument(record)),
      });
    });
  }

  /** A weight that has just been entered counts as well; once all are gone, there is none to name. */
  private newestInsight(): Insight {
    const newest = this.app.getInsights().getInsightForTrackingType("weight");
    return newest ?? { ...this.insight, valueComparisons: undefined };
  }
}
