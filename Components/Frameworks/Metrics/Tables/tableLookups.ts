/*
 * Links the tables to the graphs: one lookup goes from a column to the graph to show, the other
 * from a graph and a row to the formatted value. Both use the same main table, splits or else
 * runs, so laps and intervals are ignored and column and row indexes refer to that table.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import type { GraphMetric, GraphType } from "../Graphs/GraphMetric";
import { formatHeight } from "../Quantities/userUnits";
import type { TableMetric } from "./TableMetric";

/** For columns without a graph of their own, the graph to show. */
const NEXT_GRAPH: Partial<Record<string, string>> = {
  pace: "speed",
  ascent: "elevation",
  duration: "pace",
};

const findMainTable = (tables: TableMetric[]) =>
  tables.find(({ type }) => type === "splits") ?? tables.find(({ type }) => type === "runs");

export function getGraphMetricFromTableMetric(column: number, tables: TableMetric[], graphs: GraphMetric[]) {
  let type = findMainTable(tables)?.headers[column]?.type;
  // Follows NEXT_GRAPH until a graph exists: duration leads to pace, and pace to speed. A cycle in
  // that map could keep this loop running forever.
  while (type) {
    const wanted = type;
    const graph = graphs.find((candidate) => candidate.type === wanted);
    if (graph) return graph;
    type = NEXT_GRAPH[wanted];
  }
}

/** The row's value for the quantity that a graph shows. */
export function getMetricValueForSplit(
  metricType: GraphType,
  rowIndex: number,
  tables: TableMetric[],
  app: AppImpl,
) {
  const table = findMainTable(tables);
  const row = table?.rows[rowIndex];
  if (!table || !row) return;
  const columnOf = (type: string) => table.headers.findIndex((header) => header.type === type);
  const own = columnOf(metricType);
  const elevation = row.startPosition?.elevation;
  if (own < 0 && metricType === "elevation")
    return elevation == null ? undefined : formatHeight(app, elevation);
  // A table with pace but no speed column answers for the speed graph with its pace. A column that
  // is not found gives index -1, hence undefined.
  const content = row.data[own < 0 && metricType === "speed" ? columnOf("pace") : own]?.data;
  return content && "formatted" in content ? content.formatted : undefined;
}
