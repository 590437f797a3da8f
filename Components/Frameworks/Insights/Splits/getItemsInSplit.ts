import { type Dayjs, dayjs } from "@framework/Periods/dayjs";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { SplitOptions, SplitRule } from "../Insight";

/** The window of a split; `index` 1 is the one before it, and so on. */
export function windowOfSplit(options: SplitOptions, now: Dayjs, index = 0) {
  const { period = "week", periodCount = 1, periodOffset = 0, startOf } = options;
  const start = now.subtract(periodOffset + index * periodCount, period).startOf(startOf ? period : "day");
  const end = start.add(periodCount, period);
  return { start, end: end.isAfter(now) ? now : end };
}

type Choose = (activities: ActivityRecord[], options: SplitOptions, now: Dayjs) => ActivityRecord[];

const choices: Record<SplitRule["splitType"], Choose> = {
  nth_activity: (activities, { offset = 0 }) => activities.slice(offset, offset + 1),

  last_n: (activities, { offset = 0, number = activities.length }) =>
    activities.slice(offset, offset + number),

  all_in_time_period(activities, options, now) {
    const { start, end } = windowOfSplit(options, now);
    return activities.filter(({ start_datetime_user }) => {
      const time = dayjs(start_datetime_user);
      return !time.isBefore(start) && (time.isBefore(end) || time.isSame(now));
    });
  },

  /** As many on either side, so that their sums can be compared. */
  split_fairly(activities, { number = activities.length, firstSplit }) {
    const size = Math.min(number, Math.floor(activities.length / 2));
    return firstSplit ? activities.slice(0, size) : activities.slice(size, 2 * size);
  },

  first_split_fairly: (activities, { number = activities.length, firstSplit }) =>
    firstSplit ? activities.slice(0, 1) : activities.slice(1, 1 + number),
};

/** From a list with the newest first, which stays so. */
export const getItemsInSplit = (
  { splitType, options }: SplitRule,
  activities: ActivityRecord[],
  now: Dayjs,
): ActivityRecord[] => choices[splitType](activities, options, now);
