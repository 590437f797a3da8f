import {
  type AppImpl,
  type GraphMetric,
  type MapSplit,
  mean,
  type RoutePoint,
  type TableMetric,
  type TimeSeries,
} from "@framework";
import type { GraphPair, PageGraphs } from "./pageGraphs";

export type SplitBounds = { start: number; end: number };

/** The table whose rows are marked on the map: the one on screen, else runs, else splits by distance. */
export const findSplitTable = (tables: TableMetric[], shown: number | null) =>
  (shown === null ? undefined : tables[shown]) ??
  tables.find(({ type }) => type === "runs") ??
  tables.find(({ type }) => type === "splits");

const isLift = ({ colors }: MapSplit) => colors[0]?.color_type === "snowsport_lift";

/** On the map there are lifts between the runs, which the table leaves out. */
export function getSplitIndex(splits: MapSplit[], row: number) {
  const rides = splits.flatMap((split, index) => (isLift(split) ? [] : index));
  return rides[row] ?? -1;
}

export function getRowIndex(splits: MapSplit[], index: number) {
  const split = splits[index];
  return !split || isLift(split) ? -1 : splits.slice(0, index).filter((one) => !isLift(one)).length;
}

/** As indexes of the path, which are seconds. */
export function getSplitBounds(
  splits: MapSplit[],
  path: TimeSeries<RoutePoint>,
  index: number | null,
): SplitBounds | null {
  if (index === null || !path.length) return null;
  const split = splits[index];
  return split ? { start: split.start, end: split.end } : { start: 0, end: path.length };
}

/** Moves to the next split when the user has dragged the graph's lens out of this one. */
export function followLens(splits: MapSplit[], index: number | null, time: number | null) {
  const split = index === null ? undefined : splits[index];
  if (index === null || !split || time === null) return index;
  if (time <= split.start && index > 0) return index - 1;
  return time >= split.end && index < splits.length - 1 ? index + 1 : index;
}

export type OverlayGraphs = Partial<GraphPair> & {
  primaryMetricValue?: string;
  secondaryMetricValue?: string;
};

type OverlayParts = {
  graphs: PageGraphs;
  table: TableMetric | undefined;
  column: number;
  /** -1 stands for the whole activity. */
  row: number;
  /** A chosen step of a workout. Steps have no rows in the table. */
  step: SplitBounds | null;
};

export function getMeanWithin(
  { data, formatter }: Pick<GraphMetric, "data" | "formatter">,
  { start, end }: SplitBounds,
) {
  const values = data.flatMap(([time, value]) => (start <= time && time <= end ? value : []));
  return values.length ? formatter(mean(values)) : undefined;
}

/** The graph over the full-screen map: it shows what the table's chosen column shows. */
export function getOverlayGraphs(
  app: AppImpl,
  { graphs, table, column, row, step }: OverlayParts,
  getSecondary: (primary: GraphMetric) => GraphMetric | null,
): OverlayGraphs {
  const metrics = app.getMetrics();
  // The lookups know only "splits" and "runs", but tables of laps and intervals have the same columns.
  const tables: TableMetric[] = table ? [{ ...table, type: "splits" }] : [];
  const primary = metrics.getGraphMetricFromTableMetric(column, tables, graphs.stats) ?? graphs.stats[0];
  if (!primary) return {};
  const secondary = getSecondary(primary);
  const getValue = (graph: GraphMetric) => {
    if (row < 0) return graph.value;
    return step ? getMeanWithin(graph, step) : metrics.getMetricValueForSplit(graph.type, row, tables);
  };
  return {
    primaryMetric: primary,
    secondaryMetric: secondary === primary ? null : secondary,
    primaryMetricValue: getValue(primary),
    secondaryMetricValue: secondary ? getValue(secondary) : undefined,
  };
}
