/*
 * Works out the time an insight covers: a named period, the size of a chart page, a length in days
 * and the starts of the current and previous periods. Where an insight has a comparison of two
 * periods, that is used before the dated split of its primary info, and defaults come last. Split
 * lengths are rough days, and `unitFor` turns them into a page size that both the period and the
 * start dates rely on.
 */
import {
  type Dayjs,
  dayjs,
  type Insight,
  type InsightPeriod,
  type Period,
  roughPeriodDurationInDays,
  type SplitOptions,
  startOfPeriod,
  timePeriodExtToTimePeriod,
  windowOfSplit,
} from "@framework";

/** What one page of the chart shows. */
export type ChartPeriod = "day" | "week" | "month" | "year";
export type PeriodStarts = { currentPeriodStart?: Dayjs; previousPeriodStart?: Dayjs };

export const primaryInfoOf = ({ infos }: Insight) => infos?.find(({ usageHint }) => usageHint === "primary");

/** Undefined for splits that count activities, such as "the last five": they have no dates. */
const periodSplitOf = (insight: Insight) => {
  const info = primaryInfoOf(insight);
  return info?.currentSplit.options.period ? info : undefined;
};

/**
 * Options without a period or count stand for one week.
 */
const daysOf = ({ period = "week", periodCount = 1 }: SplitOptions) =>
  periodCount * roughPeriodDurationInDays(period);

/**
 * The limits belong to the smaller page: 7 days fit a week and 8 need a month, 31 fit a month and
 * 32 need a year.
 */
const unitFor = (days: number): ChartPeriod => {
  if (days > 31) return "year";
  return days > 7 ? "month" : "week";
};

export function getInsightPeriod(insight: Insight, forChart = false): Period {
  if (insight.type === "vo2_max" || insight.type === "fit_age") return "year";
  const comparison = insight.valueComparisons?.default;
  if (!comparison) {
    const split = periodSplitOf(insight)?.currentSplit;
    return split ? unitFor(daysOf(split.options)) : "month";
  }
  // "year" is sought before "month" in both periods, so the longer one wins whichever side it is
  // on. Failing both, the previous period decides: a week against "all-time" gives "all-time", or
  // "month" for a chart.
  const periods = [comparison.currentPeriod.period, comparison.previousPeriod.period];
  const longest = (["year", "month"] as const).find((period) => periods.includes(period));
  if (longest) return longest;
  return forChart && periods[1] === "all-time" ? "month" : periods[1];
}

/** Charts show whole periods, for example the whole week in place of "week up to now". */
export const getChartPeriod = (insight: Insight): ChartPeriod =>
  timePeriodExtToTimePeriod(getInsightPeriod(insight, true));

/** In days. On the detail page "all time" has pages of a month. */
export function getPeriodLengthForInsight(insight: Insight, mode?: "detail"): number {
  const lengthOf = (period: Period) =>
    roughPeriodDurationInDays(mode === "detail" && period === "all-time" ? "month" : period);
  const comparison = insight.valueComparisons?.default;
  if (comparison)
    return Math.max(lengthOf(comparison.previousPeriod.period), lengthOf(comparison.currentPeriod.period));
  const split = periodSplitOf(insight)?.currentSplit;
  return split ? daysOf(split.options) : lengthOf(getInsightPeriod(insight));
}

/**
 * The added second steps over the end of the period before: an end of 30 June 23:59:59 less one
 * month is 30 May 23:59:59, so the start is 31 May 00:00:00. "all-time" has no usable start, so
 * the caller says how many months to go back.
 */
function startOf({ period, startTime, endTime }: InsightPeriod, monthsOfAllTime: number): Dayjs | undefined {
  if (period === "all-time") return endTime.subtract(monthsOfAllTime, "month").add(1, "second");
  // A start at Unix time 0 counts as unknown, and the end is used instead. If that is unknown too,
  // the result is undefined.
  if (startTime?.unix() > 0) return startTime;
  if (endTime?.unix() > 0) return endTime.subtract(1, timePeriodExtToTimePeriod(period)).add(1, "second");
}

export function getInsightPeriodStarts(insight: Insight, now = dayjs()): PeriodStarts {
  const comparison = insight.valueComparisons?.default;
  if (comparison)
    return {
      currentPeriodStart: startOf(comparison.currentPeriod, 1),
      previousPeriodStart: startOf(comparison.previousPeriod, 2),
    };
  if (!insight.infos) {
    const month = insight.creationTime.startOf("month");
    return { currentPeriodStart: month, previousPeriodStart: month.subtract(1, "month") };
  }
  const info = periodSplitOf(insight);
  if (!info) return {};
  // The current split's length sets the unit for both dates, so they are starts of the same kind.
  // For 30 days with offset 29 the unit is a month, and the date is the first of the month that
  // contains the day 29 days ago.
  const unit = unitFor(daysOf(info.currentSplit.options));
  const unitAt = ({ periodOffset = 0, period = "week" }: SplitOptions) =>
    startOfPeriod(now.subtract(periodOffset, period), unit);
  return {
    currentPeriodStart: unitAt(info.currentSplit.options),
    previousPeriodStart: info.previousSplit ? unitAt(info.previousSplit.options) : undefined,
  };
}

export const getStartAndEndDateOfSplit = (options: SplitOptions, index: number, now: Dayjs) =>
  windowOfSplit(options, now, index);
