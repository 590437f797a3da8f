import type { Route } from "./Route";
import type { Sport } from "./sports";

/** Up to `until` seconds after the start, this share of one's full effort. */
export type EffortStep = { until: number; effort: number };

export type Session = {
  id: number;
  start: number;
  seed: number;
  sport: Sport;
  name?: string;
  route?: Route;
  /** What ends it; one of the two. */
  metres?: number;
  seconds?: number;
  /** The last step lasts to the end. */
  efforts: EffortStep[];
  /** Seconds after the start, without the time of earlier manual pauses. */
  autoPauses?: { at: number; seconds: number }[];
  manualPauses?: { at: number; seconds: number }[];
  /** What the watch marks along the way. */
  laps?: "kilometres" | "intervals";
  /** The structured workout that the watch led through. */
  workoutId?: string;
  /** The id of the workout segment that each effort step belongs to. */
  segments?: number[];
};
