/*
 * Describes the table columns that hold one number per row, and how to compute these numbers from
 * the recording. Some divide a row's distance by its moving time, others walk through the samples
 * within the row's stretch. A column whose series is missing returns undefined instead of a list,
 * which tells the caller to leave it out.
 */
import type { StringTable } from "@framework/Localization/locales";
import type { MetricType } from "@framework/Metrics/Quantities/MetricType";
import { indexAtOrAfter, measuredSamples } from "@framework/Metrics/Series/samples";
import type { NumericSeries, TimeSeries } from "@framework/Records/ActivityDetails";
import type { Recording, Stretch } from "../Recording";
import type { SplitColorType, SplitMetric, SplitRow } from "../TableMetric";

/**
 * Rows and stretches run in parallel: the same index means the same row.
 */
type Source = { rows: SplitRow[]; stretches: Stretch[]; recording: Recording };

export type ValueColumn = {
  label: keyof StringTable;
  colorType: SplitColorType;
  metric: MetricType;
  /** The metric for the same quantity while moving. */
  movingMetric?: MetricType;
  hasBestMark?: true;
  /** One value for each row; undefined if the series was not recorded. */
  values(source: Source): number[] | undefined;
};

/**
 * A missing end counts as 0, so a row without any distances has length 0.
 */
const splitDistance = ({ startDistance, endDistance }: SplitRow) => (endDistance ?? 0) - (startDistance ?? 0);

/** Computed from each row's distance and moving time. */
const perRow =
  (value: (metres: number, seconds: number) => number): ValueColumn["values"] =>
  ({ rows, stretches, recording }) =>
    recording.distance.length === 0
      ? undefined
      : rows.map((row, i) => value(splitDistance(row), recording.movingSeconds(stretches[i]) || 1));

const fromSeries =
  (
    name: NumericSeries,
    value: (series: TimeSeries, stretch: Stretch, recording: Recording) => number,
  ): ValueColumn["values"] =>
  ({ stretches, recording }) => {
    const series = measuredSamples(recording.timeSeries[name]);
    // With no measured samples the function falls through and returns undefined, so the column is
    // omitted instead of being filled with zeros.
    if (series.length > 0) return stretches.map((stretch) => value(series, stretch, recording));
  };

/** A sample describes the time before it. One that lies between two rows therefore belongs to the first. */
function sumWhileMoving(series: TimeSeries, { from, to }: Stretch, { clock }: Recording) {
  let sum = 0;
  let count = 0;
  for (let i = indexAtOrAfter(series, from); i < series.length && series[i][0] <= to; i++) {
    const [time, value] = series[i];
    // A sample exactly at `from` was counted by the row before. For a stretch from 60 to 120,
    // samples at 60, 90 and 120 contribute the last two, so no sample is counted in two adjoining
    // rows.
    if (time === from || clock.isPaused(time)) continue;
    sum += value;
    count++;
  }
  return { sum, count };
}

/**
 * Adds up the rises between neighbouring samples and ignores drops: 5, 7, 6 gives 2.
 */
const climbed = fromSeries("climb", (series, { from, to }) => {
  // Runs to the first sample at or after `to`, where the next row begins, so a rise across the
  // border is counted once. The minimum keeps the index valid when the recording ends before `to`.
  const last = Math.min(indexAtOrAfter(series, to), series.length - 1);
  let metres = 0;
  for (let i = indexAtOrAfter(series, from) + 1; i <= last; i++)
    metres += Math.max(0, series[i][1] - series[i - 1][1]);
  return metres;
});

export const SPLIT_COLUMN_DESCRIPTORS: Record<
  Exclude<SplitMetric, "trail_distance" | "position-array"> | "distance_diff",
  ValueColumn
> = {
  pace: {
    label: "metric_pace",
    colorType: "progress",
    metric: "pace",
    movingMetric: "moving-pace",
    hasBestMark: true,
    values: perRow((metres, seconds) => (metres > 0 ? seconds / metres : 0)),
  },
  speed: {
    label: "metric_speed",
    colorType: "progress",
    metric: "speed",
    movingMetric: "moving-speed",
    hasBestMark: true,
    values: perRow((metres, seconds) => metres / seconds),
  },
  distance_diff: {
    label: "metric_distance",
    colorType: "progress",
    metric: "distance",
    values: perRow((metres) => metres),
  },
  duration: {
    label: "metric_duration",
    colorType: "progress",
    metric: "duration",
    movingMetric: "moving-duration",
    // Needs no series of its own, so this column is always available.
    values: ({ stretches, recording }) => stretches.map((stretch) => recording.movingSeconds(stretch)),
  },
  heartrate: {
    label: "metric_heartrate_short",
    colorType: "heartrate",
    metric: "heartrate",
    values: fromSeries("heartrate", (...source) => {
      const { sum, count } = sumWhileMoving(...source);
      // A row without samples gets 0, not the NaN of dividing by zero.
      return count === 0 ? 0 : sum / count;
    }),
  },
  stride: {
    label: "metric_stride_rate_short",
    colorType: "progress",
    metric: "stride",
    values: fromSeries("steps", (series, stretch, recording) => {
      const seconds = recording.movingSeconds(stretch);
      // Samples hold the steps since the previous one, so they are summed: 300 steps in 120 moving
      // seconds are 150 per minute.
      return seconds === 0 ? 0 : (60 * sumWhileMoving(series, stretch, recording).sum) / seconds;
    }),
  },
  ascent: { label: "metric_ascent", colorType: "progress", metric: "ascent", values: climbed },
  climb: { label: "metric_climb", colorType: "progress", metric: "ascent", values: climbed },
  "ski-descent": {
    label: "metric_descent",
    colorType: "heat",
    metric: "descent",
    // Yields one value per recorded run, not per stretch, so it fits tables whose rows are the
    // runs. A run without a descent counts as 0.
    values: ({ recording }) => recording.timeSeries.snowsport_runs?.map(({ descent }) => descent ?? 0),
  },
};
