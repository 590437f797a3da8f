import { hasPlace, type Pause, type RoutePoint, TimerStopAdjuster, type TimeSeries } from "@framework";

/** A week. Later times come from faulty recordings: no watch runs that long. */
const LONGEST = 7 * 86_400;

/**
 * The route with one position for each second without manual pauses, so that a position's index is its time
 * in graphs and splits.
 */
export function newMapPath(positions: TimeSeries<RoutePoint> | undefined, manualPauses?: Pause[]) {
  const adjuster = new TimerStopAdjuster(manualPauses);
  const path: TimeSeries<RoutePoint> = [];
  let last: RoutePoint | undefined;
  for (const sample of positions ?? []) {
    if (!hasPlace(sample)) continue;
    const second = Math.ceil(adjuster.subtractPauseTime(sample[0]));
    if (!(second >= 0 && second < LONGEST)) continue;
    const place = sample[1];
    last ??= place;
    while (path.length < second) path.push([path.length, last]);
    path[second] = [second, place];
    last = place;
  }
  return path;
}
