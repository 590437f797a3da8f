/*
 * Finds the best value of one table column, optionally marks that row's label, and sets the bar
 * length of every row relative to it. A last row that is too short cannot win but still gets a
 * bar.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import type { MetricType } from "@framework/Metrics/Quantities/MetricType";
import type { SplitMark, SplitRow } from "../TableMetric";

const LAST_SPLIT_MIN_RATIO = 0.95;

const distanceOf = ({ startDistance, endDistance }: SplitRow) =>
  startDistance === null || endDistance === null ? null : endDistance - startDistance;

const secondsOf = ({ startTime, endTime }: SplitRow) => endTime - startTime;

/** The last row may be a fraction of a split. It is whole if it is about as long as the row before. */
function isLastRowWhole(rows: SplitRow[]) {
  // A single row has nothing to be compared with, so it is no candidate and nothing gets marked.
  if (rows.length < 2) return false;
  const [before, last] = rows.slice(-2);
  const distances = [distanceOf(before), distanceOf(last)];
  // One missing distance switches both rows to time, so metres are never divided by seconds. A
  // last row of 960 m after one of 1000 m gives 0.96 and counts as whole; 900 m does not.
  const [whole, reached] = distances.includes(null) ? [secondsOf(before), secondsOf(last)] : distances;
  return reached! / whole! >= LAST_SPLIT_MIN_RATIO;
}

const rawValue = ({ data }: SplitRow, column: number) => {
  const content = data[column]?.data;
  return content?.type === "value" ? content.raw : 0;
};

function percentageOf(value: number, best: number) {
  if (best === 0 || value <= 0) return 0;
  // Dividing the smaller by the larger serves metrics where low is good as well: a best of 300
  // against 400 gives 75, and so does a best of 4 against 3.
  return Math.max(0, Math.round(100 * (value > best ? best / value : value / best)));
}

/** Marks the best row and scales all bars of the column by it. */
export function markBestSplit(
  app: AppImpl,
  metricType: MetricType,
  rows: SplitRow[],
  column: number,
  mark?: SplitMark,
) {
  const metric = app.getMetrics().getMetricForType(metricType);
  if (!metric) throw new Error(`Unknown Metric ${metricType}!`);

  const candidates = (isLastRowWhole(rows) ? rows : rows.slice(0, -1)).filter(
    (row) => rawValue(row, column) !== 0,
  );
  if (candidates.length === 0) return;
  // The metric decides which direction is better, so this works for pace and speed alike.
  const bestRow = candidates.reduce((best, row) =>
    metric.getChangeType(rawValue(row, column), rawValue(best, column)) === "increase" ? row : best,
  );
  if (mark) Object.assign(bestRow.data[0], mark);
  const best = rawValue(bestRow, column);
  for (const row of rows) row.data[column].percentage = percentageOf(rawValue(row, column), best);
}
