import {
  createDiscreteChartDataForMeasurementInsight,
  createDiscreteChartLabelsForMeasurementsInsight,
} from "@features/Insights/ChartData/trackingCharts";
import { dayjs, newKinetraMeasurementDocument } from "@framework";
import { InsightDetailsProducer } from "./InsightDetailsProducer";

export class WeightInsightDetailsProducer extends InsightDetailsProducer {
  start() {
    this.queries.follow(this.app.getActivityManager().queryWeightMeasurements(), (measurements) => {
      const ordered = measurements
        .map((record) => ({ record, time: dayjs(record.datetime_user), value: record.weight_kg }))
        .sort((a, b) => a.time.valueOf() - b.time.valueOf());
      const latest = ordered.at(-1);
      if (latest) this.takeLatest(latest.value);
      this.show({
        data: createDiscreteChartDataForMeasurementInsight(this.insight, ordered),
        labels: createDiscreteChartLabelsForMeasurementsInsight(this.insight, ordered),
        documents: ordered.toReversed().map(({ record }) => newKinetraMeasurementDocument(record)),
      });
    });
  }

  /** The page names the newest weight, also one that has just been entered. */
  private takeLatest(newValue: number) {
    const comparison = this.insight.valueComparisons?.default;
    if (!comparison) return;
    const valueComparisons = { ...this.insight.valueComparisons, default: { ...comparison, newValue } };
    this.insight = { ...this.insight, valueComparisons };
  }
}
