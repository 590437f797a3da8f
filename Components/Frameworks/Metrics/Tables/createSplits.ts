/*
 * Divides an activity into splits by the first measure it has: distance, else trail distance, else
 * time. The two distance variants let findCrossings choose the samples at which splits end, then
 * turn neighbouring crossings into stretches of time and stretches into rows; the time variant
 * cuts fixed pieces. createSplitsForActivity picks one variant and hands its table and stretches
 * to addSplitColumns for the remaining columns.
 */
import { activityTypeOf } from "@framework/Activities/activityTypes";
import type { AppImpl } from "@framework/Application/AppImpl";
import type { ActivityDetails, TimeSeries } from "@framework/Records/ActivityDetails";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import { lastSampleTime, measuredSamples } from "../Series/samples";
import { addSplitColumns } from "./Columns/addSplitColumns";
import { markBestSplit } from "./Columns/markBestSplit";
import { Recording, type Stretch } from "./Recording";
import { splitLabels } from "./splitLabels";
import { splitLengthForActivity } from "./splitLength";
import { averagesWithLabel, type SplitCell, splitMarks, type TableMetric, valueCell } from "./TableMetric";

const TIME_SPLIT_SECONDS = 300;
/** Tolerance: the lengths of a pool are fractions whose sum can exceed the recorded distance slightly. */
const MILLIMETRE = 0.001;

type Parts = { activity: ActivityRecord; recording: Recording; app: AppImpl };
/**
 * Both lists run in parallel: stretches[i] holds the times of table.rows[i], so neither may be
 * sorted or filtered alone.
 */
type SplitTable = { table: TableMetric; stretches: Stretch[] };
/** Where a split ends, and the distance that it is named after. */
type Crossing = { time: number; distance: number; boundary: number };

/** A sample can end only one split. The rest after the last whole split ends with the last sample but one. */
function findCrossings(samples: TimeSeries, length: number, end = 0): Crossing[] {
  const last = samples.length - 2;
  const crossings: Crossing[] = [];
  for (let i = 0; i <= last; i++) {
    const [time, distance] = samples[i];
    // The boundary grows with the number of crossings, not with the distance. With a length of 100
    // and a jump from 90 to 250, that sample closes the split at 100 and the following one closes
    // the split at 200.
    const boundary = (crossings.length + 1) * length;
    if (distance < boundary - MILLIMETRE && i < last) continue;
    // At i === last the rest is named after its own distance, even if it reaches a boundary. The
    // -1 below means that there is no crossing yet, so an activity that stays at distance 0 still
    // gets one row.
    if (i < last) crossings.push({ time, distance, boundary });
    // A swimmer who rests at the end of a split has not begun the next one.
    else if (distance > (crossings.at(-1)?.distance ?? -1))
      crossings.push({ time: Math.max(time, end), distance, boundary: distance });
  }
  return crossings;
}

/**
 * The unfinished split counts as a fraction: 4300 m in splits of 1000 m give 4.3, although there
 * are five rows.
 */
const countSplits = (crossings: Crossing[], length: number) => (crossings.at(-1)?.distance ?? 0) / length;

function createDistanceSplits({ activity, recording, app }: Parts): SplitTable {
  const { distance, timeSeries } = recording;
  const { isInPool } = activityTypeOf(activity.activity_type_id_hx);
  const label = isInPool ? splitLabels.number : splitLabels.distance;
  const length = splitLengthForActivity(activity, distance, app);
  const crossings = findCrossings(distance, length, lastSampleTime(timeSeries) - 1);
  const stretches = crossings.map(({ time }, i) => ({ from: i === 0 ? 0 : crossings[i - 1].time, to: time }));
  const rows = crossings.map((crossing, i) => {
    const cell = valueCell(crossing.distance, label.text(app, crossing.boundary, i + 1));
    // The offset of 1 starts a later row one second after the crossing that ended the row before,
    // so rows run from 0 to 100, then from 101 to 200.
    return {
      ...recording.createRow(stretches[i], cell, i === 0 ? 0 : 1),
      startDistance: i === 0 ? 0 : crossings[i - 1].distance,
      endDistance: crossing.distance,
    };
  });
  // Without crossings there is no last row, and the mark lands on a throwaway object.
  Object.assign(rows.at(-1)?.data[0] ?? {}, splitMarks.finish);
  // startDistance and endDistance must be set by now, since the comparison depends on how long the
  // rows are.
  markBestSplit(app, "distance", rows, 0);
  const table: TableMetric = {
    type: "splits",
    headers: [{ type: "distance", label: label.title(app), color_type: "none" }],
    rows,
    averages: averagesWithLabel(app),
    numberOfRows: countSplits(crossings, length),
  };
  return { table, stretches };
}

function createTrailSplits({ activity, recording, app }: Parts): SplitTable {
  const samples = measuredSamples(recording.timeSeries.trail_distance);
  // recording.distance is empty whenever this variant is chosen, so the length follows from the
  // activity's own total; with no total it is one kilometre or mile outside a pool.
  const length = splitLengthForActivity(activity, recording.distance, app);
  const crossings = findCrossings(samples, length);
  const stretches = crossings.map(({ time }, i) => ({
    from: i === 0 ? samples[0][0] : crossings[i - 1].time,
    to: time,
  }));
  const rows = crossings.map(({ distance, boundary }, i) => {
    const label: SplitCell = {
      ...valueCell(distance, splitLabels.distance.text(app, boundary, i + 1)),
      color_type: "progress",
    };
    return {
      ...recording.createRow(stretches[i], label),
      startDistance: i === 0 ? 0 : crossings[i - 1].distance,
      endDistance: distance,
    };
  });
  const table: TableMetric = {
    type: "splits",
    hideHeader: true,
    headers: [{ type: "trail_distance", label: "", color_type: "progress" }],
    rows,
    averages: [],
    numberOfRows: countSplits(crossings, length),
  };
  return { table, stretches };
}

function createTimeSplits({ recording, app }: Parts): SplitTable | undefined {
  const end = lastSampleTime(recording.timeSeries);
  if (end === 0) return;
  // For an end of 1380 s, 1380 / 300 = 4.6 rounds up to five stretches, the last one from 1200 to
  // 1380. An end of exactly 1500 gives five full ones and no empty sixth.
  const stretches = Array.from({ length: Math.ceil(end / TIME_SPLIT_SECONDS) }, (_, i) => ({
    from: i * TIME_SPLIT_SECONDS,
    to: Math.min(end, (i + 1) * TIME_SPLIT_SECONDS),
  }));
  const rows = stretches.map((stretch, i) => {
    const percentage = Math.round((100 * stretch.to) / end);
    return recording.createRow(
      stretch,
      valueCell(stretch.to, splitLabels.time.text(app, stretch.to, i + 1), percentage),
    );
  });
  const table: TableMetric = {
    type: "splits",
    headers: [{ type: "time", label: splitLabels.time.title(app), color_type: "none" }],
    rows,
    averages: averagesWithLabel(app),
    numberOfRows: end / TIME_SPLIT_SECONDS,
  };
  return { table, stretches };
}

export function createSplitsForActivity(activity: ActivityRecord, details: ActivityDetails, app: AppImpl) {
  if (!details.time_series || activityTypeOf(activity.activity_type_id_hx).isOnSnow) return;
  const recording = new Recording(details.time_series);
  const parts = { activity, recording, app };
  const isTrail = measuredSamples(details.time_series.trail_distance).length > 0;
  const create = recording.distance.length
    ? createDistanceSplits
    : isTrail
      ? createTrailSplits
      : createTimeSplits;
  const splits = create(parts);
  if (!splits) return;
  addSplitColumns(splits.table, splits.stretches, parts);
  return splits.table;
}
