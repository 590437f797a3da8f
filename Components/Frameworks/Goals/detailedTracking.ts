/*
 * Turns tracked days into series of timed values, finer than one value a day where a type has
 * samples. The periods select the days, the details of those days are requested together, and the
 * values of each type are built once they have arrived. Days and details are matched by index, so
 * both lists must keep the same order and length.
 */
import { type Dayjs, dayjs } from "../Periods/dayjs";
import { getEndTimeOfPeriod, getStartTimeOfPeriod, type PeriodDescription } from "../Periods/periods";
import type { ActivityDetails, TimeSeries } from "../Records/ActivityDetails";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { TrackedDay, TrackedDays } from "./TrackedDays";
import { newSeries, type TrackedValue, type TrackingSeries } from "./trackingSeries";
import { findTrackingType, type TrackingType } from "./trackingTypes";

export type DetailedTrackingOptions = {
  types: readonly TrackingType[];
  periods: PeriodDescription[];
  now?: Dayjs;
  /** In seconds: puts the values of each stretch of this length together. Without it, the values stay single. */
  bucketDuration?: number;
  dontProvideIndividualTimes?: false;
  ignoreZeroValues?: false;
};

type GetDetails = (totals: ActivityRecord) => Promise<ActivityDetails | undefined>;

const DAY_SECONDS = 86_400;

function samplesOf(type: string, day: TrackedDay, details?: ActivityDetails): TimeSeries {
  const spec = findTrackingType(type);
  if (!spec) return [];
  // A type with samples gives nothing while the details are absent; its daily total does not take
  // their place. A type without samples gives its one daily value, at the second when it was
  // measured.
  if (spec.samples) return (details && spec.samples(details, day)) ?? [];
  const value = spec.value(day);
  return value === undefined ? [] : [[spec.time(day).diff(day.start, "second"), value]];
}

/** What does not add up, such as a heart rate, has its mean; a 0 there is none. */
function inBuckets(samples: TimeSeries, duration: number, isSum: boolean): TimeSeries {
  // No samples give no buckets, so a day without data does not turn into a row of zeros.
  if (samples.length === 0) return [];
  const buckets = Array.from({ length: DAY_SECONDS / duration }, () => ({ sum: 0, count: 0 }));
  for (const [second, value] of samples) {
    const at = Math.floor(second / duration);
    // With buckets of 3600 seconds, a sample at 7300 goes to bucket 2, which starts at 7200.
    // Clamping puts a night that began before the day (negative seconds) in the first bucket.
    const bucket = buckets[Math.max(0, Math.min(at, buckets.length - 1))];
    bucket.sum += value;
    // Heart rates of 60, 0 and 80 give 140 / 2 = 70. A bucket that counted nothing is divided by 1
    // and stays 0 instead of NaN.
    if (value) bucket.count++;
  }
  return buckets.map(({ sum, count }, index) => [index * duration, isSum ? sum : sum / (count || 1)]);
}

const needsDetails = (types: readonly TrackingType[]) =>
  types.some((type) => findTrackingType(type)?.samples);

/** Completes when the details of every day in the periods are there, or cannot be had. */
export async function detailedSeries(
  days: TrackedDays,
  { types, periods, now = dayjs(), bucketDuration }: DetailedTrackingOptions,
  getDetails: GetDetails,
): Promise<TrackingSeries[]> {
  const span = periods.flatMap((period) =>
    days.between(getStartTimeOfPeriod(now, period), getEndTimeOfPeriod(now, period)),
  );
  const details = await Promise.all(
    span.map(({ totals }) => (totals && needsDetails(types) ? getDetails(totals) : undefined)),
  );
  const valuesOn = (type: string, day: TrackedDay, index: number): TrackedValue[] => {
    const samples = samplesOf(type, day, details[index]);
    const isSum = findTrackingType(type)?.isSum ?? false;
    const shown = bucketDuration ? inBuckets(samples, bucketDuration, isSum) : samples;
    return shown.map(([second, value]) => ({ time: day.start.add(second, "second"), value }));
  };
  return types.map((type) =>
    newSeries(
      type,
      span.flatMap((day, index) => valuesOn(type, day, index)),
    ),
  );
}
