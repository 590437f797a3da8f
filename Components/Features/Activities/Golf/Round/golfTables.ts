/*
 * Builds the summary tables of a round: tee distances by par, and holes by number of putts. Cells
 * pair a raw value with its text, and those in "progress" columns add a share from 0 to 100,
 * measured against the largest row. A table builder may return null, and tablesOf leaves that
 * table out.
 */
import {
  type ActivityDetails,
  type ActivityRecord,
  type AppImpl,
  type GolfHole,
  golfUnitOf,
  isPlayed,
  mean,
  type SplitCell,
  type StringTable,
  type UltimateRound,
  Units,
  valueCell,
} from "@framework";
import type { TableContent } from "@ui/Controls/Tables/KinetraTable";

const TWO_DIGITS = { minimumFractionDigits: 0, maximumFractionDigits: 2 };

/**
 * The comparer is needed because sort compares as text by default, which would put 10 before 9.
 * [4, 3, 5, 4] becomes [3, 4, 5].
 */
const distinct = (values: number[]) => [...new Set(values)].sort((a, b) => a - b);

const toRow = (...data: SplitCell[]) => ({ data });

/**
 * Goes by shot type and not by position in the list. A measured length of 0 is kept.
 */
const teeShotsOf = ({ swings = [] }: GolfHole) =>
  swings.flatMap(({ shot_type, shot_distance_metres }) =>
    shot_type === "TEE" && shot_distance_metres != null ? shot_distance_metres : [],
  );

/** The average length of the first shot, for each par. */
function newTeeTable(app: AppImpl, holes: GolfHole[]): TableContent | null {
  // Holes without a measured tee shot are taken out first, so no par below ends up with an empty
  // list of shots to average.
  const measured = holes.filter((hole) => teeShotsOf(hole).length);
  if (!measured.length) return null;
  const strings = app.strings();
  const unit = golfUnitOf(app);
  const format = (value: number) => app.getLocalizer().formatNumber(value, TWO_DIGITS);
  // The mean is rounded in metres and then converted, so the converted value can have decimals;
  // format shows up to two of them.
  const distances = distinct(measured.map(({ par }) => par)).map((par) => {
    const shots = measured.filter((hole) => hole.par === par).flatMap(teeShotsOf);
    return { par, distance: Units.convertLength(Math.round(mean(shots)), "m", unit) };
  });
  const longest = Math.max(...distances.map(({ distance }) => distance));
  // Distances of 150 and 200 give bars of 75 and 100. If all are 0 the bars are 0, where a
  // division would give NaN.
  const shareOf = (distance: number) => (longest ? (100 * distance) / longest : 0);
  // The mean of the rows, not of the shots: each par weighs the same, however many holes it has.
  // For 150 and 200 it is 175, with a bar of 87.5.
  const average = Math.round(mean(distances.map(({ distance }) => distance)));
  return {
    type: "avg-tee-distances",
    headers: [
      { label: strings.metric_par, color_type: "none" },
      { label: strings.metric_distance, color_type: "progress" },
      { label: Units.toStringLong(strings, unit), color_type: "none" },
    ],
    rows: distances.map(({ par, distance }) =>
      toRow(
        valueCell(par, strings[`metric_par_${par}` as keyof StringTable] ?? String(par)),
        valueCell(distance, format(distance), shareOf(distance)),
        valueCell(distance, format(distance)),
      ),
    ),
    averages: [
      valueCell(0, strings.graph_avg_short),
      valueCell(average, String(average), shareOf(average)),
      valueCell(average, format(average)),
    ],
  };
}

/** On how many holes the user needed one putt, two putts and so on. */
function newPuttsTable(app: AppImpl, holes: GolfHole[]): TableContent {
  const strings = app.strings();
  // Holes that weren't played are left out, as they would otherwise count as holes with 0 putts. A
  // played hole without a number does count as 0.
  const played = holes.filter(isPlayed).map(({ putts }) => putts || 0);
  const counts = distinct(played).map((putts) => ({
    putts,
    count: played.filter((count) => count === putts).length,
  }));
  // Putts of 2, 1 and 2 give one hole with 1 putt and two with 2, so the bars are 50 and 100.
  // Without played holes this is -Infinity, but then there are no rows that use it.
  const largest = Math.max(...counts.map(({ count }) => count));
  return {
    type: "putts-per-round",
    headers: [
      { label: strings.metric_number, color_type: "none" },
      { label: strings.metric_putts, color_type: "progress" },
      { label: strings.metric_number_of_holes, color_type: "none" },
    ],
    rows: counts.map(({ putts, count }) =>
      toRow(
        valueCell(putts, String(putts)),
        valueCell(count, String(count), (100 * count) / largest),
        valueCell(count, String(count)),
      ),
    ),
    averages: [],
  };
}

const tablesOf = (...tables: (TableContent | null)[]) => tables.filter((table) => table !== null);

export function newRoundTables(
  app: AppImpl,
  { aggregates }: ActivityRecord,
  details: ActivityDetails | null | undefined,
): TableContent[] {
  const holes = details?.hole ?? [];
  // A round without a total of putts gets no putts table; its holes would all be listed with 0.
  const hasPutts = aggregates?.round_putts && holes.length;
  return tablesOf(newTeeTable(app, holes), hasPutts ? newPuttsTable(app, holes) : null);
}

/**
 * Holes of an ultimate round come without aggregates here, so the putts table is always added,
 * even with no rows.
 */
export const newUltimateRoundTables = (app: AppImpl, { holes }: UltimateRound): TableContent[] =>
  tablesOf(newTeeTable(app, holes), newPuttsTable(app, holes));
