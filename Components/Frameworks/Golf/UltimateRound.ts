import type { GolfHole } from "../Records/ActivityDetails";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { BoundingBox } from "../Records/BoundingBox";
import { type GolfRound, holeNumberOf } from "./GolfRound";

/** A hole, and the round in which it was played. */
export type UltimateHole = GolfHole & { roundId?: number; dateTime?: string };

/** The best holes of all rounds on one course. */
export type UltimateRound = {
  courseId: number;
  boundingBox: BoundingBox;
  courseName: string;
  coursePar: string;
  totalRounds: number;
  /** In the order of their numbers. */
  holes: UltimateHole[];
  totalGIR: number;
  totalStrokes: number;
  totalPutts: number;
  totalScore: number;
};

const scoreOf = ({ strokes, putts }: GolfHole) => (strokes || 0) + (putts || 0);

const byStart = (a: GolfRound, b: GolfRound) => {
  const [first = "", second = ""] = [a.start_datetime_user, b.start_datetime_user];
  if (first === second) return 0;
  return first < second ? -1 : 1;
};

/** Where two rounds have the same score, the older round's hole is kept. */
function bestHolesOf(rounds: GolfRound[]): UltimateHole[] {
  const best = new Map<number, UltimateHole>();
  for (const { hole = [], round_id, start_datetime_user } of [...rounds].sort(byStart))
    for (const [index, one] of hole.entries()) {
      const id = holeNumberOf(one, index);
      const held = best.get(id);
      if (scoreOf(one) === 0 || (held && scoreOf(held) <= scoreOf(one))) continue;
      best.set(id, { ...one, id, roundId: round_id, dateTime: start_datetime_user });
    }
  return [...best.values()].sort((a, b) => a.id - b.id);
}

/** `activities` are the rounds on one course, the newest first; `rounds` are their details. */
export function calculateUltimateRound(
  activities: ActivityRecord[],
  rounds: GolfRound[],
): UltimateRound | undefined {
  const holes = bestHolesOf(rounds);
  const [newest] = activities;
  const { course_id, course_name, course_par, bounding_box } = newest ?? {};
  if (!holes.length || !course_id || !course_name || !bounding_box || !Number(course_par)) return undefined;
  const total = (count: (hole: UltimateHole) => number) => holes.reduce((sum, hole) => sum + count(hole), 0);
  const totalStrokes = total(({ strokes }) => strokes || 0);
  const totalPutts = total(({ putts }) => putts || 0);
  return {
    courseId: course_id,
    boundingBox: bounding_box,
    courseName: course_name,
    coursePar: course_par!,
    totalRounds: activities.length,
    holes,
    totalGIR: total(({ gir }) => (gir ? 1 : 0)),
    totalStrokes,
    totalPutts,
    totalScore: totalStrokes + totalPutts,
  };
}
