import { type GraphLensInfo, indexAtOrAfter } from "@framework";
import type { GraphFrame } from "../GraphFrame";
import type { GraphSeries } from "../series";

/** The time in the middle of the view, in whole seconds from the start of the graph. */
export function getLensSeconds(frame: GraphFrame) {
  const seconds = frame.getTime(frame.size.width / 2) - frame.times.min;
  return Math.ceil(Math.round(seconds * 1e6) / 1e6);
}

/** The sample nearest to `time`, or the workout's step at that time. */
export function readLens({ data, metric }: GraphSeries, time: number): GraphLensInfo | null {
  if (data.length) {
    const index = Math.min(indexAtOrAfter(data, time), data.length - 1);
    return { index, x: data[index][0], y: data[index][1] };
  }
  const index = (metric.markersData ?? []).findLastIndex(
    ({ xStart, xEnd }) => xEnd !== undefined && xStart <= time && time <= xEnd,
  );
  return index < 0 ? null : { index, x: time, y: -1 };
}
