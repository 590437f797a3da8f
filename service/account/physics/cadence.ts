/*
 * Derives cadence from speed, or takes the one that an effort sets, for a single second, as an
 * average and as a total.
 */
import type { Session } from "./Session";
import { phaseAt, speedAt, type Track } from "./Track";

/**
 * Speed summed over time is distance, so totals are enough: 600 seconds and 1800 metres of running
 * give (70 × 600 + 4.5 × 1800) / 60 = 835.
 */
export const strides = ({ sport }: Session, movingSeconds: number, metres: number) =>
  sport.cadence ? (sport.cadence.base * movingSeconds + sport.cadence.perSpeed * metres) / 60 : 0;

export function cadenceAt({ sport, efforts }: Session, track: Track, second: number): number {
  if (!sport.cadence || phaseAt(track, second) !== "moving") return 0;
  const step = track.stepEnds.findIndex((end) => second < end);
  // If no effort ends after this second, the index is -1 and `at` gives the last effort.
  const held = efforts.at(step)?.cadence;
  return Math.round(held ?? sport.cadence.base + sport.cadence.perSpeed * speedAt(track, second));
}

/** Per minute, without pauses. */
export function averageCadence(session: Session, track: Track, movingSeconds: number, metres: number) {
  if (session.efforts.every(({ cadence }) => !cadence))
    return (strides(session, movingSeconds, metres) * 60) / movingSeconds;
  let turns = 0;
  // A set cadence does not follow from the distance, so each second is added up. Pauses add 0.
  for (let second = 0; second < track.seconds; second++) turns += cadenceAt(session, track, second);
  return turns / movingSeconds;
}
