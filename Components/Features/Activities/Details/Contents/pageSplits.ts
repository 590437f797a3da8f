import type { AppImpl, GraphMetric, MapSplit, RoutePoint, TableMetric, TimeSeries } from "@framework";
import type { GraphPair, PageGraphs } from "./pageGraphs";

export type SplitBounds = { start: number; end: number };

/** What the splits on the map are taken from: the table on screen, else runs or equal distances. */
export const findSplitTable = (tables: TableMetric[], shown: number | null) =>
  (shown === null ? undefined : tables[shown]) ??
  tables.find(({ type }) => type === "runs") ??
  tables.find(({ type }) => type === "splits");

const isLift = ({ colors }: MapSplit) => colors[0]?.color_type === "snowsport_lift";

/** Lifts lie between the runs on the map, but have no row in the table. */
export function getSplitIndex(splits: MapSplit[], row: number) {
  const rides = splits.flatMap((split, index) => (isLift(split) ? [] : index));
  return rides[row] ?? -1;
}

export function getRowIndex(splits: MapSplit[], index: number) {
  const split = splits[index];
  return !split || isLift(split) ? -1 : splits.slice(0, index).filter((one) => !isLift(one)).length;
}

/** In seconds of the route. */
export function getSplitBounds(
  splits: MapSplit[],
  path: TimeSeries<RoutePoint>,
  index: number | null,
): SplitBounds | null {
  if (index === null || !path.length) return null;
  const split = splits[index];
  return split ? { start: split.start, end: split.end } : { start: 0, end: path.length };
}

/** The neighbour of a split that a lens has left. */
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
  /** -1 for the whole activity. */
  row: number;
  /** Of a workout: its steps are no rows of the table. */
  step: SplitBounds | null;
};

export function getMeanWithin(
  { data, formatter }: Pick<GraphMetric, "data" | "formatter">,
  { start, end }: SplitBounds,
) {
  const values = data.flatMap(([time, value]) => (start <= time && time <= end ? value : []));
  const total = values.reduce((sum, value) => sum + value, 0);
  return values.length ? formatter(total / values.length) : undefined;
}

/** The graph over the full-screen map shows what the table's chosen column does. */
export function getOverlayGraphs(
  app: AppImpl,
  { graphs, table, column, row, step }: OverlayParts,
  getSecondary: (primary: GraphMetric) => GraphMetric | null,
): OverlayGraphs {
  const metrics = app.getMetrics();
  // The lookups know distances and runs only, yet laps and intervals have the same columns.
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
