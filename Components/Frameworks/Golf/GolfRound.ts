import type { ActivityDetails, GolfHole } from "../Records/ActivityDetails";

/** What is kept of a round's details. */
export type GolfRound = Pick<ActivityDetails, "round_id" | "start_datetime_user" | "hole">;

/** By the activities' `links.self`. */
export type GolfRounds = Partial<Record<string, GolfRound>>;

export const isPlayed = ({ strokes, putts }: GolfHole) => strokes !== 0 || putts !== 0;

/** A round that leaves out holes still numbers them. */
export const holeNumberOf = (hole: GolfHole, index: number) => hole.id ?? index + 1;
