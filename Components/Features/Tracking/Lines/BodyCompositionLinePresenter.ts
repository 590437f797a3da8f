/*
 * Prepares a line with the shares of muscle and fat from one body measurement. The first value of
 * each series supplies the figures, and the time session of the base class supplies a date that
 * stays right when the day changes.
 */
import { type AppImpl, dayjs, formatPercentage, type Picture, type TrackingSeries } from "@framework";
import { LinePresenter } from "./LinePresenter";

type Parts = {
  app: AppImpl;
  /** First fat, then muscle. */
  tracking: TrackingSeries[];
  highlighted?: boolean;
};

export type BodyCompositionLineProps = {
  date: string;
  title: string;
  column1Title: string;
  value1: string;
  column2Title: string;
  value2: string;
  icon?: Picture;
  highlighted: boolean;
};

export class BodyCompositionLinePresenter extends LinePresenter<BodyCompositionLineProps> {
  static override readonly missingApp = "BodyCompositionLinePresenter: app parameter is required";
  private readonly tracking: TrackingSeries[];
  private readonly highlighted: boolean;

  constructor({ app, tracking, highlighted = false }: Parts) {
    super({ app });
    // The type already demands the series; this also stops callers that are not type-checked,
    // before reading the values would fail.
    if (!tracking) throw new Error("BodyCompositionLinePresenter: measurement parameter is required");
    this.tracking = tracking;
    this.highlighted = highlighted;
  }

  presentedData(): BodyCompositionLineProps {
    const { app, tracking, highlighted } = this;
    const strings = app.strings();
    // Goes by position, so swapped series would swap the two figures. An empty series gives
    // undefined.
    const [fat, muscle] = tracking.map(({ values }) => values[0]);
    // A missing value is shown as 0 percent.
    const share = (value = 0) => formatPercentage(value, { maximumFractionDigits: 1 });
    // The date is that of the fat value, or now if there is none. Muscle takes the first column
    // although its series comes second.
    return {
      date: this.session.getRelativeTimeSubscribeIfSooner(fat?.time ?? dayjs(), {
        showLastWeek: false,
        showTimeNextToDate: false,
      }),
      title: strings.bia_reading__date_label,
      column1Title: strings.progress_metric_muscle,
      value1: share(muscle?.value),
      column2Title: strings.progress_metric_body_fat,
      value2: share(fat?.value),
      icon: app
        .getMetrics()
        .getMetricForType("fat_percentage")
        ?.getIcon({ theme: highlighted ? "dark" : "light" }),
      highlighted,
    };
  }
}
