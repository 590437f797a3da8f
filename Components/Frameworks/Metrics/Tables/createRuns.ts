/*
 * Makes the table of ski runs from the descents in the time series. Each run becomes a stretch of
 * time and each stretch a row; addSplitColumns then extends the same table before it is returned.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import type { ActivityDetails } from "@framework/Records/ActivityDetails";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import { addSplitColumns } from "./Columns/addSplitColumns";
import { Recording } from "./Recording";
import { splitLabels } from "./splitLabels";
import { averagesWithLabel, type TableMetric, valueCell } from "./TableMetric";

/** One row for each descent between two lifts. */
export function createRunsForActivity(
  activity: ActivityRecord,
  { time_series }: ActivityDetails,
  app: AppImpl,
) {
  const runs = time_series?.snowsport_runs;
  if (!time_series || !runs?.length) return;
  const recording = new Recording(time_series);
  // Without distance samples there is no table, even when runs are recorded.
  if (recording.distance.length === 0) return;

  const stretches = runs.map(({ offset, end_offset }) => ({ from: offset, to: end_offset }));
  const rows = stretches.map((stretch, i) =>
    recording.createRow(stretch, valueCell(stretch.to, splitLabels.number.text(app, stretch.to, i + 1))),
  );
  // getSplitRanges recognises the type runs and puts lift sections between the rows on the map.
  const table: TableMetric = {
    type: "runs",
    headers: [{ type: "laps", label: splitLabels.number.title(app), color_type: "none" }],
    rows,
    averages: averagesWithLabel(app),
    numberOfRows: 0,
  };
  addSplitColumns(table, stretches, { activity, recording, app });
  return table;
}
