/*
 * Makes the summary entries of a golf round, one function for each kind of value, with its text,
 * raw number, unit, label and icon. `availableUltimateRoundSummaryMetrics` combines them for a
 * round that carries its own totals; the exported functions can also be called one by one. They
 * format what they are given, so sums, averages and percentages must be worked out beforehand.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import { golfUnitOf } from "@framework/Golf/golfUnit";
import type { UltimateRound } from "@framework/Golf/UltimateRound";
import { formatNumber } from "@framework/Localization/numbers";
import { Units } from "@framework/Localization/Units";
import type { GolfHole } from "@framework/Records/ActivityDetails";
import { metricPictures } from "../Pictures/pictures";
import { ONE_DIGIT } from "../Quantities/digits";
import type { SummaryMetricEntry } from "./SummaryMetricEntry";

type Hole = Pick<GolfHole, "swings">;
type BestRound = Pick<UltimateRound, "totalScore" | "coursePar" | "totalGIR" | "totalPutts"> & {
  holes: Hole[];
};

/**
 * Takes the difference to par. A plus sign is added above par, while a minus comes with the
 * number: 20 gives "+20", -2 gives "-2".
 */
export const parEntry = (app: AppImpl, strokes: number): SummaryMetricEntry => ({
  type: "golf_par",
  value: strokes > 0 ? `+${strokes}` : String(strokes),
  rawValue: strokes,
  unit: "",
  label: app.strings().metric_par,
  icon: metricPictures.par.dark,
  canBeNegative: true,
});

export const scoreEntry = (app: AppImpl, score: number): SummaryMetricEntry => ({
  type: "golf_score",
  value: String(score),
  rawValue: score,
  unit: "",
  label: app.strings().metric_score,
  icon: metricPictures.score.dark,
});

/**
 * Only the first swing of a hole counts; a hole without swings or without a measured distance
 * gives 0.
 */
const teeShot = ({ swings }: Hole) => swings?.[0]?.shot_distance_metres ?? 0;

export function longestShotEntry(app: AppImpl, holes: Hole[]): SummaryMetricEntry {
  // The leading 0 covers a round without holes, where `Math.max` would otherwise return -Infinity.
  const metres = Math.max(0, ...holes.map(teeShot));
  const unit = golfUnitOf(app);
  // The text is in the user's golf unit, but `rawValue` stays in metres.
  return {
    type: "golf_longest_shot_distance",
    value: formatNumber(Units.convertLength(metres, "m", unit), { maximumFractionDigits: 1 }),
    rawValue: metres,
    unit: Units.toStringShort(app.strings(), unit),
    label: app.strings().metric_longest_shot_distance,
    icon: metricPictures.tee.dark,
  };
}

/**
 * Expects 0 to 100, not a fraction; callers multiply by 100 first.
 */
export const greensEntry = (app: AppImpl, percentage: number): SummaryMetricEntry => ({
  type: "golf_gir",
  value: formatNumber(percentage, ONE_DIGIT),
  rawValue: percentage,
  unit: app.strings().unit_percentage,
  label: app.strings().metric_gir,
  icon: metricPictures.greensInRegulation.dark,
});

export const puttsPerHoleEntry = (app: AppImpl, putts: number): SummaryMetricEntry => ({
  type: "golf_avg_putts_per_hole",
  value: formatNumber(putts, { minimumFractionDigits: 1, maximumFractionDigits: 1 }),
  rawValue: putts,
  unit: app.strings().unit_avg_putts_per_hole,
  label: app.strings().metric_putts,
  icon: metricPictures.putts.dark,
});

export const totalPuttsEntry = (app: AppImpl, putts: number): SummaryMetricEntry => ({
  type: "golf_putts_per_round",
  value: String(putts),
  rawValue: putts,
  unit: app.strings().unit_putts_per_round,
  label: app.strings().metric_putts,
  icon: metricPictures.putts.dark,
});

export function availableUltimateRoundSummaryMetrics(round: BestRound, app: AppImpl) {
  // Avoids dividing by zero when there are no holes. All listed holes count here, played or not:
  // 30 putts on 18 holes show as 1.7.
  const holes = round.holes.length || 1;
  return [
    parEntry(app, round.totalScore - Number(round.coursePar)),
    scoreEntry(app, round.totalScore),
    longestShotEntry(app, round.holes),
    greensEntry(app, (100 * round.totalGIR) / holes),
    puttsPerHoleEntry(app, round.totalPutts / holes),
    totalPuttsEntry(app, round.totalPutts),
  ];
}
