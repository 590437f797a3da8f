import { type DailyActivity, dayjs, type TrackedValue } from "@framework";

/** What the day's line shows first; nothing, now, when that was not measured. */
export const getKeyValue = ({ allTracking, keyGoalType, keyTrackingDayIndex }: DailyActivity): TrackedValue =>
  allTracking.find(({ type }) => type === keyGoalType)?.values[keyTrackingDayIndex] ?? {
    time: dayjs(),
    value: 0,
  };
