/*
 * Plays a golf round on a course and computes its scores. The course and a seed fix the whole
 * round, and strokes are drawn before the swings that must add up to them. Strokes and putts are
 * separate counts, and greens in regulation, Stableford points and totals are derived from them.
 * After an edit they have to be derived again.
 */
import { between, pick, type Random, randomFrom, round, spread } from "../random";
import type { Aggregates, GeoPoint, Hole, HoleEdit, Swing } from "../types";
import { type Course, offsetBy } from "./course";

/** The hardest holes: here Stableford players may use one more stroke. */
const STROKE_HOLES = new Set([1, 2, 4, 7, 8, 9, 10, 12, 13, 15, 17, 18]);

const placed = ({ lat, lng }: GeoPoint): GeoPoint => ({ lat: round(lat, 6), lng: round(lng, 6) });

const sideOf = (aside: number) => {
  if (Math.abs(aside) < 9) return "mid";
  return aside < 0 ? "left" : "right";
};

function swingsOf({ tee, pin, metres }: Course["holes"][number], strokes: number, random: Random): Swing[] {
  // A degree of longitude is shorter than one of latitude, so it is scaled before the angle is
  // taken.
  const heading = Math.atan2((pin.lng - tee.lng) * Math.cos((tee.lat * Math.PI) / 180), pin.lat - tee.lat);
  let at = tee;
  let left = metres;
  return Array.from({ length: strokes }, (_, index): Swing => {
    const shotsLeft = strokes - index;
    const reach = index === 0 ? between(random, 172, 214) : between(random, 120, 165);
    // The last shot covers all that is left and so ends at the pin. The others are limited to
    // leave distance for the rest: with 342 m and 4 shots, the first is at most 342 / 2 = 171 m.
    const length =
      shotsLeft === 1 ? left : Math.min(reach, (left * between(random, 0.75, 1)) / Math.sqrt(shotsLeft));
    const aside = shotsLeft === 1 ? 0 : spread(random) * length * 0.07;
    const from = at;
    left -= length;
    // Measured back from the pin, so an earlier miss to the side does not add up with this one.
    at = offsetBy(pin, aside, -left, heading);
    return {
      shot_type: index === 0 ? "TEE" : "APPROACH",
      shot_distance_metres: index > 0 && random() < 0.1 ? null : round(length, 1),
      swing_centreline_position: index === 0 ? sideOf(aside) : "unknown",
      pos: placed(from),
      ...(index === 0 && { centre_line: placed(offsetBy(from, -aside, 0, heading)) }),
    };
  });
}

/**
 * Two putts are allowed for, so on a par 4 the green must be reached in 2 strokes. A hole with 0
 * strokes does not count.
 */
const reachedInRegulation = (par: number, strokes: number) => strokes > 0 && strokes <= par - 2;

function stablefordPoints(adjustedPar: number, strokes: number, putts: number): number {
  // No strokes and no putts mean a hole that was not played. Otherwise an adjusted par of 5 with 3
  // strokes and 2 putts gives 5 + 2 - 5 = 2 points.
  return strokes + putts === 0 ? 0 : Math.max(0, adjustedPar + 2 - strokes - putts);
}

export function playRound(course: Course, seed: number, stableford: boolean): Hole[] {
  const random = randomFrom(seed, 18);
  // In about a quarter of the rounds hole 17 is given up, with 0 strokes, 0 putts and no swings.
  const pickedUp = random() < 0.25 ? 17 : 0;
  return course.holes.map((hole, index) => {
    const id = index + 1;
    const played = id !== pickedUp;
    const strokes = played ? Math.max(1, hole.par - 2 + pick(random, [0, 0, 0, 1, 1, 1, 1, 2, 2, 3])) : 0;
    const gir = reachedInRegulation(hole.par, strokes);
    const putts = played ? pick(random, gir ? [1, 2, 2, 2, 3] : [1, 1, 2, 2, 2, 3]) : 0;
    const adjusted = hole.par + (STROKE_HOLES.has(id) ? 1 : 0);
    return {
      id,
      par: hole.par,
      strokes,
      putts,
      gir,
      ...(stableford && {
        adjusted_par: adjusted,
        stableford_points: stablefordPoints(adjusted, strokes, putts),
      }),
      pin: placed(hole.pin),
      swings: swingsOf(hole, strokes, random),
    };
  });
}

export function rescore(holes: Hole[], edits: HoleEdit[]): Hole[] {
  return holes.map((hole) => {
    const edit = edits.find(({ id }) => id === hole.id);
    if (!edit) return hole;
    const { strokes, putts } = edit;
    const rescored = { ...hole, strokes, putts, gir: reachedInRegulation(hole.par, strokes) };
    // Only Stableford rounds have an adjusted par, so other rounds do not gain points through an
    // edit.
    if (hole.adjusted_par !== undefined)
      rescored.stableford_points = stablefordPoints(hole.adjusted_par, strokes, putts);
    return rescored;
  });
}

export function roundTotals(holes: Hole[]): Aggregates {
  const sum = (value: (hole: Hole) => number) => holes.reduce((total, hole) => total + value(hole), 0);
  return {
    round_strokes: sum(({ strokes }) => strokes),
    round_putts: sum(({ putts }) => putts),
    green_in_regulation: round(sum(({ gir }) => (gir ? 1 : 0)) / holes.length, 4),
  };
}
