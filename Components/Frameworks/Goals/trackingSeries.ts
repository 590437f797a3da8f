import { type Dayjs, dayjs, type Time } from "../Periods/dayjs";
import { getEndTimeOfPeriod, getStartTimeOfPeriod, type PeriodDescription } from "../Periods/periods";
import { newestTimeOf, type TrackedDay, type TrackedDays } from "./TrackedDays";
import { findTrackingType, SUMMARY_TYPES, type TrackingType } from "./trackingTypes";

export type TrackedValue = { time: Dayjs; value: number };
/** Values oldest first. */
export type TrackingSeries = { type: TrackingType; unit: string; values: TrackedValue[] };

/** Counts from the newest value backwards. Without `count`, it includes all older ones. */
export type ValueOffset = { start: number; count?: number };

export type TrackingOptions = {
  types: readonly TrackingType[];
  /** Gives each value the time when it was last measured, in place of the start of its day. */
  useLastDataTime?: boolean;
  /** Without offsets and without a period, only the latest value is given. */
  valueOffsets?: ValueOffset[];
  /** A `PeriodDescription` gives a value for each day, 0 where nothing was tracked. */
  period?: { start: Time; end: Time } | PeriodDescription;
};

export type WeekOfStars = { stars: number; dailyValues: TrackingSeries[] };

const LATEST: ValueOffset[] = [{ start: 0, count: 1 }];
const STAR_SCORE = 500;

export const newSeries = (type: TrackingType, values: TrackedValue[]): TrackingSeries => ({
  type,
  unit: findTrackingType(type)?.unit ?? "",
  values,
});

function trackedValue(type: TrackingType, day: TrackedDay, useLastDataTime = false): TrackedValue {
  const spec = findTrackingType(type);
  const value = spec?.value(day);
  if (!spec || value === undefined) return { time: day.start, value: 0 };
  return { time: useLastDataTime ? spec.time(day) : day.start, value };
}

/** The newest days with a value: as many as are asked for, oldest first. */
function daysWith(type: TrackingType, days: TrackedDay[], count = Number.POSITIVE_INFINITY) {
  const spec = findTrackingType(type);
  const found: TrackedDay[] = [];
  for (let at = days.length - 1; at >= 0 && found.length < count; at--)
    if (spec?.value(days[at]) !== undefined) found.push(days[at]);
  return found.reverse();
}

function daysAt(offsets: ValueOffset[], type: TrackingType, days: TrackedDay[]) {
  const reach = Math.max(0, ...offsets.map(({ start, count = Number.POSITIVE_INFINITY }) => start + count));
  const list = daysWith(type, days, reach);
  return offsets.flatMap(({ start, count = list.length }) => {
    const end = Math.max(0, list.length - start);
    return list.slice(Math.max(0, end - count), end);
  });
}

export function trackingSeries(days: TrackedDays, options: TrackingOptions, now: Dayjs): TrackingSeries[] {
  const { types, useLastDataTime, valueOffsets, period } = options;
  const seriesOf = (type: TrackingType, ofDays: TrackedDay[]) =>
    newSeries(
      type,
      ofDays.map((day) => trackedValue(type, day, useLastDataTime)),
    );

  if (period && "period" in period) {
    const span = days.everyDay(getStartTimeOfPeriod(now, period), getEndTimeOfPeriod(now, period));
    return types.map((type) => seriesOf(type, span));
  }
  const known = period ? days.between(dayjs(period.start), dayjs(period.end)) : days.list;
  const offsets = valueOffsets ?? (period ? [{ start: 0 }] : LATEST);
  const series = types.map((type) => seriesOf(type, daysAt(offsets, type, known)));
  return series.some(({ values }) => values.length > 0) ? series : [];
}

/** Everything measured on the day, with the time of its newest data. */
export function daySummary(day: TrackedDay | undefined): TrackingSeries[] {
  if (!day) return [];
  const time = newestTimeOf(day);
  return SUMMARY_TYPES.filter((type) => daysWith(type, [day]).length > 0).map((type) =>
    newSeries(type, [{ time, value: trackedValue(type, day).value }]),
  );
}

/** Skips days without steps: so far they hold only a night or a weighing. */
export const newestDaySummary = (days: TrackedDays) =>
  daySummary(days.list.findLast(({ totals }) => totals?.aggregates?.steps_total));

export function activityScores(days: TrackedDays, numberOfDays: number, lastDay: Dayjs): TrackingSeries {
  const span = days.everyDay(lastDay.subtract(numberOfDays - 1, "day"), lastDay);
  return newSeries(
    "activity_score",
    span.map((day) => trackedValue("activity_score", day)),
  );
}

/** The last seven days, or seven days some weeks before. */
export function weekOfStars(days: TrackedDays, weekOffsetCount: number, now: Dayjs): WeekOfStars {
  const scores = activityScores(days, 7, now.subtract(weekOffsetCount, "week"));
  const stars = scores.values.filter(({ value }) => value >= STAR_SCORE).length;
  return { stars, dailyValues: [scores] };
}
