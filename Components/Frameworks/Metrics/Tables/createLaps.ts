/*
 * Turns recorded lap times into a table of the type laps or intervals. The two exported creators
 * test the settings in ways that exclude each other, so at most one of them yields a table, and
 * both leave the building to createLapTable.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import type { ActivityDetails } from "@framework/Records/ActivityDetails";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import { lastSampleTime } from "../Series/samples";
import { addSplitColumns } from "./Columns/addSplitColumns";
import { Recording } from "./Recording";
import { splitLabels } from "./splitLabels";
import { averagesWithLabel, splitMarks, type TableMetric, valueCell } from "./TableMetric";

function createLapTable(
  type: "laps" | "intervals",
  activity: ActivityRecord,
  { time_series, extended }: ActivityDetails,
  app: AppImpl,
) {
  const { lap_times } = extended?.activity ?? {};
  // Number.isFinite does not convert its argument, so null, NaN and text are dropped here rather
  // than becoming row times.
  const lapTimes = Array.isArray(lap_times) ? lap_times.filter(Number.isFinite) : [];
  const end = time_series ? lastSampleTime(time_series) : 0;
  if (!time_series || end === 0 || lapTimes.length === 0) return;

  const recording = new Recording(time_series);
  const stretches = lapTimes.map((_, i) => {
    // The first lap starts at 0 whatever its recorded time is; the last one, without a successor,
    // runs to end - 1.
    const from = i === 0 ? 0 : lapTimes[i];
    return { from, to: Math.max(from, lapTimes[i + 1] ?? end - 1) };
  });
  const rows = stretches.map((stretch, i) => {
    // A row stops one second before the next lap starts. With laps at 0, 600 and 1200 and an end
    // of 1500, the rows stop at 599, 1199 and 1498, which gives 40, 80 and 100 percent.
    const last = Math.max(stretch.from, stretch.to - 1);
    const label = valueCell(
      last,
      splitLabels.number.text(app, last, i + 1),
      Math.min(100, Math.round((100 * last) / end)),
    );
    return recording.createRow(stretch, label, 0, last);
  });
  Object.assign(rows[rows.length - 1].data[0], splitMarks.finish);
  const table: TableMetric = {
    type,
    headers: [{ type: "time", label: splitLabels.number.title(app), color_type: "none" }],
    rows,
    averages: averagesWithLabel(app),
    numberOfRows: lapTimes.length,
  };
  addSplitColumns(table, stretches, { activity, recording, app });
  return table;
}

export function createLapsForActivity(activity: ActivityRecord, details: ActivityDetails, app: AppImpl) {
  const { laps, training } = details.extended?.settings ?? {};
  if (laps && !training?.goal?.metric) return createLapTable("laps", activity, details, app);
}

export function createIntervalsForActivity(activity: ActivityRecord, details: ActivityDetails, app: AppImpl) {
  if (details.extended?.settings?.training?.goal?.metric === "Intervals")
    return createLapTable("intervals", activity, details, app);
}
