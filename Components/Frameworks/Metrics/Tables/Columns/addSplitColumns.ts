/*
 * Fills a table whose rows hold just their labels with the columns of the activity's sport. Each
 * column type is tried in turn; one without data adds neither header nor cells, and its place goes
 * to the next. Value columns also get a best mark, bar lengths and an average. Colours are worked
 * out last, since they depend on the finished bars.
 */
import { activityTypeOf } from "@framework/Activities/activityTypes";
import type { AppImpl } from "@framework/Application/AppImpl";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { Recording, Stretch } from "../Recording";
import { splitMarks, type TableMetric, valueCell } from "../TableMetric";
import { getSplitColors } from "./getSplitColors";
import { markBestSplit } from "./markBestSplit";
import { addTraces, addTrailDirections } from "./routeColumns";
import { SPLIT_COLUMN_DESCRIPTORS, type ValueColumn } from "./valueColumns";

/**
 * Counts the headers already in the table too, including one for the label column if it is there.
 */
const MAX_SPLIT_HEADERS = 4;

type Source = { activity: ActivityRecord; recording: Recording; app: AppImpl };

/** Rows show values while moving, so their average is that of the activity while moving, if it has one. */
function addAverage(table: TableMetric, column: ValueColumn, { activity, app }: Source) {
  const metrics = app.getMetrics();
  const metric = metrics.getMetricForType(column.metric);
  const moving = metrics.getMetricForType(column.movingMetric ?? column.metric);
  // The `||` also skips a moving value of 0, so the overall aggregate is used then.
  const total = moving?.getAggregateValue(activity) || metric?.getAggregateValue(activity);
  if (!metric || total == null) {
    // An empty cell takes this column's place, so that later averages do not move up.
    table.averages.push(valueCell(0, ""));
    return;
  }
  // The aggregate covers the whole activity, so it is divided by the rows: 1500 seconds over 2.5
  // rows give 600.
  const average = column.metric === "duration" ? total / (table.numberOfRows || 1) : total;
  table.averages.push(valueCell(average, metric.formatValue(average).value, 100));
}

function addValues(
  table: TableMetric,
  type: keyof typeof SPLIT_COLUMN_DESCRIPTORS,
  stretches: Stretch[],
  source: Source,
) {
  const { recording, app } = source;
  const column = SPLIT_COLUMN_DESCRIPTORS[type];
  const values = column.values({ rows: table.rows, stretches, recording });
  if (!values) return;
  const metric = app.getMetrics().getMetricForType(column.metric);
  table.headers.push({ type, label: app.strings()[column.label], color_type: column.colorType });
  table.rows.forEach(({ data }, i) => {
    // Gaps and failed divisions become 0, which markBestSplit does not accept as a best value.
    const value = Number.isFinite(values[i]) ? values[i] : 0;
    data.push(valueCell(value, metric?.formatValue(value).value ?? ""));
  });
  // Must follow the loop above, because the column is found as the last cell of the first row.
  markBestSplit(
    app,
    column.metric,
    table.rows,
    table.rows[0].data.length - 1,
    column.hasBestMark ? splitMarks.best : undefined,
  );
  addAverage(table, column, source);
}

/** Adds the sport's columns for which there are data. */
export function addSplitColumns(table: TableMetric, stretches: Stretch[], source: Source) {
  const { activity, recording, app } = source;
  if (table.rows.length === 0) return;
  // Placed before the sport's columns, so the limit cannot push it out in their favour.
  const ownColumns = table.type === "laps" || table.type === "intervals" ? (["distance_diff"] as const) : [];
  const { split = [] } = activityTypeOf(activity.activity_type_id_hx);
  for (const type of [...ownColumns, ...split]) {
    if (table.headers.length >= MAX_SPLIT_HEADERS) break;
    if (type === "position-array") addTraces(table, stretches, recording);
    else if (type === "trail_distance") addTrailDirections(table, recording, app);
    else addValues(table, type, stretches, source);
  }
  const scale = app.getMetrics().getHeartRateZoneScale();
  table.rows.forEach(({ data }, i) => {
    getSplitColors(table, i, scale).forEach((color, column) => {
      data[column].color = color;
    });
  });
}
