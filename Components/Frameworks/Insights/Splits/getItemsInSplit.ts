import { startTimeOf } from "@framework/Activities/startTimeOf";
import type { Dayjs } from "@framework/Periods/dayjs";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { InsightValue, SplitOptions, SplitRule, ValueSplitRule } from "../Insight";

/** The time span of a split, or with `index` the one so many periods earlier. */
export function windowOfSplit(options: SplitOptions, now: Dayjs, index = 0) {
  const { period = "week", periodCount = 1, periodOffset = 0, startOf } = options;
  const start = now.subtract(periodOffset + index * periodCount, period).startOf(startOf ? period : "day");
  const end = start.add(periodCount, period);
  return { start, end: end.isAfter(now) ? now : end };
}

type Choose = <T>(items: T[], options: SplitOptions, now: Dayjs, timeOf: (item: T) => number) => T[];

const choices: Record<SplitRule["splitType"], Choose> = {
  nth_activity: (items, { offset = 0 }) => items.slice(offset, offset + 1),

  last_n: (items, { offset = 0, number = items.length }) => items.slice(offset, offset + number),

  all_in_time_period(items, options, now, timeOf) {
    const { start, end } = windowOfSplit(options, now);
    const [first, last, present] = [start, end, now].map((time) => time.valueOf());
    return items.filter((item) => {
      const time = timeOf(item);
      return time >= first && (time < last || time === present);
    });
  },

  /** Puts the same number of items on both sides, so that their sums can be compared. */
  split_fairly(items, { number = items.length, firstSplit }) {
    const size = Math.min(number, Math.floor(items.length / 2));
    return firstSplit ? items.slice(0, size) : items.slice(size, 2 * size);
  },

  first_split_fairly: (items, { number = items.length, firstSplit }) =>
    firstSplit ? items.slice(0, 1) : items.slice(1, 1 + number),
};

/** `activities` have the newest first, and so has the result. */
export const getItemsInSplit = (
  { splitType, options }: SplitRule,
  activities: ActivityRecord[],
  now: Dayjs,
): ActivityRecord[] => choices[splitType](activities, options, now, startTimeOf);

/** The same for tracked values. */
export const getValuesInSplit = (
  { splitType, options }: ValueSplitRule,
  values: InsightValue[],
  now: Dayjs,
): InsightValue[] => choices[splitType](values, options, now, ({ time }) => time.valueOf());
