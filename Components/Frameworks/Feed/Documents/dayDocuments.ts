/*
 * Builds the summary card of a day and the line of a single day in a list. Both take their date
 * from the tracked values: the summary from the newest first value among its series, the line from
 * the value at its index. Options are part of both comparisons, so a change of looks alone also
 * redraws a row.
 */
import { isEqual } from "@framework/Basics/isEqual";
import type { GoalProgress } from "@framework/Goals/goalProgress";
import type { TrackingSeries } from "@framework/Goals/trackingSeries";
import type { TrackingType } from "@framework/Goals/trackingTypes";
import { dayjs } from "@framework/Periods/dayjs";
import { type DocumentOf, type DocumentOptions, newDocument } from "../FeedDocument";
import { byAge, endOfDay, FIXED } from "../relevancy";

const firstTime = ({ values }: TrackingSeries) => values[0]?.time.valueOf() ?? 0;

/**
 * Sorts a copy, because `sort` works in place and the caller's array becomes the document's data.
 * With first values at 100 and 300 it returns the time 300. A series without values counts as 0
 * and goes last; without any value the result is undefined.
 */
function dateOf(series: TrackingSeries[]) {
  const [newest] = [...series].sort((a, b) => firstTime(b) - firstTime(a));
  return newest?.values[0]?.time;
}

export function newDailySummaryDocument(dailySummary: TrackingSeries[], options?: DocumentOptions) {
  const date = dateOf(dailySummary);
  return newDocument({
    type: "daily_summary",
    id: "daily_summary",
    data: { dailySummary, date },
    options,
    differs: (old, next) => !isEqual(old.data, next.data) || !isEqual(old.options, next.options),
    relevancy: (now) => byAge(now, endOfDay(date ?? now), "daily_summary"),
  });
}

/** The values that this day's line shows. `allTracking` also has other days, whose changes need no redraw. */
const shownOf = ({ data, options }: DocumentOf<"daily_activity">) => {
  // Each document is read through its own index. The id is made of the day's time, so the same day
  // may sit at index 2 in `old` and at 3 in `next`.
  const { keyTrackingDayIndex, keyGoalType, allTracking, goal } = data;
  const key = allTracking.find(({ type }) => type === keyGoalType);
  return [keyGoalType, key?.values[keyTrackingDayIndex]?.value, goal?.target, options];
};

/** The line of one day. Its value is number `keyTrackingDayIndex` in the series of type `keyGoalType`. */
export function newDailyActivityDocument(
  keyTrackingDayIndex: number,
  keyGoalType: TrackingType,
  allTracking: TrackingSeries[],
  goal: GoalProgress | null,
  options?: DocumentOptions,
) {
  const key = allTracking.find(({ type }) => type === keyGoalType);
  const time = key?.values[keyTrackingDayIndex]?.time ?? dayjs();
  return newDocument({
    type: "daily_activity",
    id: `daily_activity_${time.valueOf()}`,
    data: { keyTrackingDayIndex, keyGoalType, allTracking, goal },
    options,
    differs: (old, next) => !isEqual(shownOf(old), shownOf(next)),
    relevancy: () => FIXED,
  });
}
