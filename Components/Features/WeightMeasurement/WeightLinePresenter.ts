/*
 * Prepares a weighing for its line: the weight as formatted by the weight metric, an icon, and the
 * date as relative text. The view receives finished texts and does no formatting of its own.
 */
import { LinePresenter } from "@features/Tracking/Lines/LinePresenter";
import type { AppImpl, FormattedValue, Picture, WeightMeasurementRecord } from "@framework";

type Parts = { app: AppImpl; measurement: WeightMeasurementRecord; highlighted?: boolean };

/**
 * Value and unit are optional because the metric that formats them may be absent.
 */
export type WeightLineProps = Partial<FormattedValue> & {
  icon?: Picture;
  date: string;
  highlighted: boolean;
};

export class WeightLinePresenter extends LinePresenter<WeightLineProps> {
  static override readonly missingApp = "WeightLinePresenter: app parameter is required";
  private readonly measurement: WeightMeasurementRecord;
  private readonly highlighted: boolean;

  constructor({ app, measurement, highlighted = false }: Parts) {
    super({ app });
    // Fails at construction, rather than later when the data are presented.
    if (!measurement) throw new Error("WeightLinePresenter: measurement parameter is required");
    this.measurement = measurement;
    this.highlighted = highlighted;
  }

  presentedData(): WeightLineProps {
    const { app, measurement, highlighted } = this;
    // Without a metric the spread below adds nothing and the icon is undefined, but the date is
    // still presented.
    const metric = app.getMetrics().getMetricForType("weight");
    return {
      ...metric?.formatValue(measurement.weight_kg),
      icon: metric?.getIcon({ theme: highlighted ? "dark" : "light" }),
      date: this.session.getRelativeTimeSubscribeIfSooner(measurement.datetime_user, {
        showLastWeek: false,
        showTimeNextToDate: true,
      }),
      highlighted,
    };
  }
}
