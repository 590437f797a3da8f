import type { MapSplit, RoutePoint, TimeSeries } from "@framework";
import type { WorkoutItem } from "./createWorkoutItemData";

/**
 * The part of the route for each step. `path` has a position for each second. What was done after the last
 * step is one more part.
 */
export function getWorkoutSplitRanges(
  path: TimeSeries<RoutePoint>,
  items: Pick<WorkoutItem, "timeInfo">[],
  lastTime: number,
): MapSplit[] {
  const getIndex = (time: number) => Math.max(0, Math.min(Math.ceil(time), path.length - 1));
  const splits: MapSplit[] = items.map(({ timeInfo: { start, end } }) => ({
    start: getIndex(start),
    end: getIndex(end),
    colors: [],
  }));
  const end = splits.at(-1)?.end ?? 0;
  return end > 0 && end < lastTime ? [...splits, { start: end + 1, end: lastTime, colors: [] }] : splits;
}
