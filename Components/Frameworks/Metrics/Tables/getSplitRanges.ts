import type { TimeSeries } from "@framework/Records/ActivityDetails";
import { indexAtOrAfter } from "../Series/samples";
import { getSplitColors } from "./Columns/getSplitColors";
import type { SplitColor, TableMetric } from "./TableMetric";

/** Part of the route, with one colour for each cell of its row. `start` and `end` are indexes. */
export type MapSplit = { start: number; end: number; colors: SplitColor[] };

const getPathIndex = (path: TimeSeries<unknown>, time: number) =>
  Math.max(0, Math.min(indexAtOrAfter(path, time), path.length - 1));

function withLifts(runs: MapSplit[], numberOfColors: number): MapSplit[] {
  const colors: SplitColor[] = Array.from({ length: numberOfColors }, () => ({
    color_type: "snowsport_lift",
    percentage: 0,
  }));
  return runs.flatMap((run, i) => {
    const previousEnd = i === 0 ? 0 : runs[i - 1].end;
    return previousEnd < run.start ? [{ start: previousEnd, end: run.start, colors }, run] : [run];
  });
}

/** The times of `path`, like those of the rows, do not count manual pauses. */
export function getSplitRanges(
  path: TimeSeries<unknown> | null | undefined,
  table: TableMetric | null | undefined,
  zoneScale: number[] | null,
): MapSplit[] {
  if (!path || !table || table.rows.length === 0) return [];
  const ranges = table.rows.map(({ startTime, endTime }, i) => ({
    start: getPathIndex(path, startTime),
    end: getPathIndex(path, endTime),
    colors: getSplitColors(table, i, zoneScale),
  }));
  const last = ranges[ranges.length - 1];
  last.end = Math.max(last.end, path.length - 1);
  return table.type === "runs" ? withLifts(ranges, table.rows[0].data.length) : ranges;
}
