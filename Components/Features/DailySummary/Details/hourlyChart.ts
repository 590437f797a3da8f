/*
 * Prepares a day's hourly values for the chart in two steps. `getHourlyMetrics` joins an hourly
 * series to its table row, its metric and the day's total, which gives the picker entries;
 * `newHourlyChart` turns those entries into points, axis and formatters. The entries and the plots
 * have the same order, so one index serves for both.
 */
import type { AppImpl, BaseMetric, Dayjs, Picture, TrackingSeries } from "@framework";
import type {
  DiscreteChartMetric,
  DiscreteChartPoint,
} from "@ui/Controls/Charts/Periods/DiscreteChartMetric";
import type { MetricPickerEntry } from "@ui/Controls/Charts/Picker/MetricPickerEntry";
import { type DailyMetric, findByHours } from "./dailyMetrics";

export const HOUR = 3600;
const HOURS = 24;
const TICKS = [0, 6, 12, 18, 24];

/** Hourly values of one metric. */
export type HourlyMetric = MetricPickerEntry & {
  series: TrackingSeries;
  daily: DailyMetric;
  metric: BaseMetric;
  iconLight: Picture;
};

export function getHourlyMetrics(
  app: AppImpl,
  hours: TrackingSeries[],
  totals: TrackingSeries[],
): HourlyMetric[] {
  return hours.flatMap((series) => {
    const daily = findByHours(series.type);
    const metric = app
      .getMetrics()
      .getMetricForType(app.getGoals().getMetricTypeForTrackingType(series.type));
    // A series without a table row or a metric is dropped, so positions in the result can differ
    // from those in `hours`.
    if (!daily || !metric) return [];
    // For "heartrate" the row is that of resting heart rate, so the value shown is the day's
    // resting value, such as 52, and not one worked out from the hours.
    const total = totals.find(({ type }) => type === daily.trackingType)?.values[0]?.value;
    // A total of 0 counts as missing too and shows "--".
    const { value, unit } = total ? metric.formatValue(total) : { value: "--", unit: series.unit };
    return {
      value,
      unit,
      label: metric.getName(),
      iconLight: metric.getIcon({ theme: "light" }),
      colorType: daily.colorType === "progress" ? "normal" : daily.colorType,
      series,
      daily,
      metric,
    };
  });
}

/** Leaves out hours in which no heart rate was measured. */
const pointsOf = ({ series, daily }: HourlyMetric): DiscreteChartPoint[] =>
  series.values.map(({ time, value }) => ({
    x: time.unix(),
    y: daily.chartType === "curve" && !value ? undefined : value,
  }));

export function newHourlyChart(
  app: AppImpl,
  metrics: HourlyMetric[],
  dayStart: Dayjs,
  dataVersion: number,
): DiscreteChartMetric {
  const start = dayStart.unix();
  const dataPoints = metrics.map(pointsOf);
  // Without metrics there is no first series, and the defaults give a start and a length of 0.
  const [first = []] = dataPoints;
  const data = [
    { start: first[0]?.x ?? 0, length: first.length, dataPoints, dataPlotNames: metrics.map(() => "") },
  ];
  return {
    dataProvider: () => ({ data, dataVersion }),
    // Ticks use Unix seconds like the points do: hour 6 lies at `start` + 21,600.
    labelsProvider: () =>
      TICKS.map((hour) => ({
        x: start + hour * HOUR,
        label: app.getLocalizer().formatTime(dayStart.add(hour, "hour")),
      })),
    dataStartX: start,
    viewportStartX: start,
    dataEndX: start + HOURS * HOUR,
    useSecondaryMetric: false,
    yValueFormatter(value, index, withUnit) {
      const { metric } = metrics[index];
      return withUnit
        ? metric.formatValueAndUnit(value, { fixedScale: true })
        : metric.formatValue(value).value;
    },
  };
}
