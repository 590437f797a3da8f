import { type DailyActivity, dayjs, type TrackedValue } from "@framework";

/** The main value of the day's line: 0 if it was not measured. */
export const getKeyValue = ({ allTracking, keyGoalType, keyTrackingDayIndex }: DailyActivity): TrackedValue =>
  allTracking.find(({ type }) => type === keyGoalType)?.values[keyTrackingDayIndex] ?? {
    time: dayjs(),
    value: 0,
  };
