/*
 * Follows the weight measurements and rebuilds chart, labels, list and insight on each answer. The
 * measurements are sorted once with the oldest first for the chart and reversed for the list.
 */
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
      // Set before `show`, whose `onChange` tells the page to read again.
      this.insight = this.newestInsight();
      this.show({
        data: createDiscreteChartDataForMeasurementInsight(openingInsight, ordered),
        labels: createDiscreteChartLabelsForMeasurementsInsight(openingInsight, ordered),
        documents: ordered.toReversed().map(({ record }) => newKinetraMeasurementDocument(record)),
      });
    });
  }

  /** The latest weight may have been entered or deleted just now. Without any there is nothing to compare. */
  private newestInsight(): Insight {
    const newest = this.app.getInsights().getInsightForTrackingType("weight");
    // Removing the comparison keeps the rest of the insight, so the page still has one to show,
    // but without figures from a weight that is gone.
    return newest ?? { ...this.insight, valueComparisons: undefined };
  }
}
