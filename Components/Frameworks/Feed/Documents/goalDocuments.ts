/*
 * Builds the documents that share the type `sport_tracking_activity` but hold four kinds of data:
 * a goal with its aggregates, a reminder, a body goal or a progress series. The id prefix keeps
 * goals with aggregates apart from the other three. Those with a time are sorted by age, and those
 * without one fall back to `UNDATED` or, for progress, to `now`.
 */
import { isEqual } from "@framework/Basics/isEqual";
import type { DeviceRecord } from "@framework/Devices/DeviceRecord";
import type { GoalProgress } from "@framework/Goals/goalProgress";
import type { TrackingSeries } from "@framework/Goals/trackingSeries";
import type { Dayjs } from "@framework/Periods/dayjs";
import { type BodyGoal, type DocumentOf, newDocument, type SportGoal } from "../FeedDocument";
import { byAge, REMINDER, UNDATED } from "../relevancy";

type GoalDocument = DocumentOf<"sport_tracking_activity">;

const dataDiffers = (old: GoalDocument, next: GoalDocument) => !isEqual(old.data, next.data);

/** `stamp` is the field that tells whether there are new data. */
const goalDiffers = (stamp: "time" | "syncTime") => (old: GoalDocument, next: GoalDocument) => {
  // The casts hold because `newDocument` has already found the ids equal, and only the two
  // builders that take a `SportGoal` use the prefix `sport_tracking_activity_`.
  const [a, b] = [old.data as SportGoal, next.data as SportGoal];
  return (
    a.activityGoal.links.self !== b.activityGoal.links.self ||
    !isEqual(a.activityGoal.targets, b.activityGoal.targets) ||
    !isEqual(a[stamp], b[stamp]) ||
    !isEqual(a.activityAggregates, b.activityAggregates)
  );
};

/** For a sport's goal. */
export const newKinetraGoalDocument = (data: SportGoal) =>
  newDocument({
    type: "sport_tracking_activity",
    id: `sport_tracking_activity_${data.activityGoal.muid}`,
    data,
    differs: goalDiffers("syncTime"),
    relevancy(now) {
      // Without a time of its own, the document takes that of the goal record.
      const time = data.time ?? data.activityGoal.time;
      return time ? byAge(now, time, "sport_tracking_activity") : UNDATED;
    },
  });

/** For a goal that the watch tracks. */
export const newKinetraTrackingActivityDocument = (data: SportGoal) =>
  newDocument({
    type: "sport_tracking_activity",
    id: `sport_tracking_activity_${data.activityGoal.type}`,
    data,
    differs: goalDiffers("time"),
    relevancy: (now) => (data.time ? byAge(now, data.time, "sport_tracking_activity") : UNDATED),
  });

/** Reminds the user to measure something. */
export const newKinetraTrackingAssistiveDocument = (types: string[], device?: DeviceRecord) =>
  newDocument({
    type: "sport_tracking_activity",
    id: `sport_tracking_goal_activity_${types.join("_")}`,
    data: { types, device, assistive: true },
    differs: dataDiffers,
    relevancy: () => REMINDER,
  });

export const newKinetraTrackingGoalDocument = (goal: GoalProgress, rest: Omit<BodyGoal, "goal"> = {}) =>
  newDocument({
    type: "sport_tracking_activity",
    id: `sport_tracking_goal_activity_${goal.type}`,
    data: { goal, ...rest },
    differs: dataDiffers,
    relevancy(now) {
      // The time of the last sync wins over that of the goal. Both may be missing.
      const time = rest.syncTime ?? goal.time;
      return time ? byAge(now, time) : UNDATED;
    },
  });

/**
 * Joins type and time of each series: a weight series whose first value is at 1000 gives
 * `sport_tracking_goal_activity_weight1000`. With `detailedData`, its time replaces that of every
 * series, so each detailed moment gets its own id.
 */
function progressId(series: TrackingSeries[], detailedData?: { time: Dayjs }) {
  if (!detailedData && !series[0]) return "";
  const parts = series.map(
    ({ type, values }) => `${type}${(detailedData?.time ?? values[0]?.time)?.valueOf() ?? ""}`,
  );
  return `sport_tracking_goal_activity_${parts.join("_")}`;
}

export const newKinetraTrackingProgressDocument = (
  progressData: TrackingSeries[],
  detailedData?: { time: Dayjs },
) =>
  newDocument({
    type: "sport_tracking_activity",
    id: progressId(progressData, detailedData),
    data: { progressData, detailedData },
    differs: dataDiffers,
    // Age follows the last value of the first series, whereas the id uses the first value. A
    // series without values counts as of now.
    relevancy: (now) => byAge(now, progressData[0]?.values.at(-1)?.time ?? now),
  });
