/*
 * Turns the holes of a round, or of an ultimate round, into rows that a scorecard can draw without
 * further sums. Both exported functions build on newRow and then set the fields that differ, so a
 * change in newRow reaches both kinds of card. Missing counts become 0, which the texts show as
 * "-".
 */
import {
  type ActivityDetails,
  type ActivityRecord,
  type AppImpl,
  type GolfHole,
  type GolfUnit,
  golfUnitOf,
  holeNumberOf,
  type Swing,
  type UltimateRound,
  Units,
} from "@framework";

/** Scorecards draw a circle around scores below par and a square around those above it. */
export type ScoreShape = "no_shape" | "square" | "double_square" | "circle" | "double_circle";
export type TeeDirection = NonNullable<Swing["swing_centreline_position"]>;

/** One row of a scorecard. */
export type ScorecardHole = {
  holeNumber: number;
  par: number;
  /** In the user's unit; 0 if it was not measured. */
  tee: number;
  /**
   * Taken from the first swing; "unknown" without swings or without a position.
   */
  teeDirection: TeeDirection;
  isGir: boolean;
  putts: number;
  /** Does not include the putts. */
  strokes: number;
  /**
   * Strokes plus putts; 0 means that nothing was entered.
   */
  score: number;
  scoreType: ScoreShape;
  scoreText: string;
  puttsText: string;
  /**
   * In the order of the hole's data, empty if there are none.
   */
  swings: Swing[];
  isStableford: boolean;
  unit: GolfUnit;
  unitLabel: string;
  isUltimateRound: boolean;
  /** Only in an ultimate round: when, and in which round, the hole was played. */
  date?: string;
  /**
   * Lets a row point back to its round, since the holes can come from different ones.
   */
  roundId?: number;
  /** Par plus the strokes that the player is given in Stableford. */
  adjustedPar?: number;
  points?: number;
};

/**
 * A missing or empty system counts as no Stableford, just like "NONE".
 */
export const isStableford = ({ stableford_system }: Pick<ActivityRecord, "stableford_system">) =>
  Boolean(stableford_system) && stableford_system !== "NONE";

/**
 * With par 4, a score of 3 gives a circle, 2 or less a double circle, 5 a square, and 6 or more a
 * double square. The check for 0 has to come first: a hole without a score would otherwise count
 * as far below par.
 */
function shapeOf(score: number, par: number): ScoreShape {
  if (score === 0 || score === par) return "no_shape";
  if (score > par) return score === par + 1 ? "square" : "double_square";
  return score === par - 1 ? "circle" : "double_circle";
}

const countText = (count: number) => (count === 0 ? "-" : String(count));

/**
 * Null means not measured and is kept apart from a real length of 0. The result is rounded after
 * the conversion, to whole units.
 */
export function shotLength({ shot_distance_metres }: Swing, unit: GolfUnit): number | null {
  return shot_distance_metres == null
    ? null
    : Math.round(Units.convertLength(shot_distance_metres, "m", unit));
}

/**
 * The index is only handed to holeNumberOf. Three strokes and two putts on a par 4 give a score of
 * 5, the text "5" and a square. adjustedPar and points are left out entirely when the data has
 * none, while a value of 0 is kept.
 */
function newRow(app: AppImpl, hole: GolfHole, index: number): ScorecardHole {
  const unit = golfUnitOf(app);
  const { par, swings = [], adjusted_par, stableford_points } = hole;
  const [first] = swings;
  const strokes = hole.strokes || 0;
  const putts = hole.putts || 0;
  const score = strokes + putts;
  return {
    holeNumber: holeNumberOf(hole, index),
    par,
    tee: (first && shotLength(first, unit)) ?? 0,
    teeDirection: first?.swing_centreline_position ?? "unknown",
    isGir: Boolean(hole.gir),
    putts,
    strokes,
    score,
    scoreType: shapeOf(score, par),
    scoreText: countText(score),
    puttsText: countText(putts),
    swings,
    isStableford: false,
    unit,
    unitLabel: Units.toStringLong(app.strings(), unit),
    isUltimateRound: false,
    ...(adjusted_par != null && { adjustedPar: adjusted_par }),
    ...(stableford_points != null && { points: stableford_points }),
  };
}

/** Undefined without holes. */
export const getScorecardData = (
  app: AppImpl,
  activity: ActivityRecord,
  details: Pick<ActivityDetails, "hole"> | null | undefined,
): ScorecardHole[] | undefined =>
  details?.hole?.map((hole, index) => ({
    ...newRow(app, hole, index),
    isStableford: isStableford(activity),
  }));

/**
 * isStableford stays false as newRow set it, even if a hole brings points along. The date is
 * relative to now, so it ages if the rows are kept.
 */
export const getUltimateRoundScorecardData = (app: AppImpl, { holes }: UltimateRound): ScorecardHole[] =>
  holes.map((hole, index) => ({
    ...newRow(app, hole, index),
    isUltimateRound: true,
    roundId: hole.roundId,
    date: hole.dateTime && app.getRelativeTime().getRelativeTimePackage(hole.dateTime).relativeTimeString,
  }));
