import type { Route } from "./Route";
import type { Sport } from "./sports";

/**
 * An effort, as a share of the user's best, until one of the limits is reached. Without any, it lasts until
 * the end.
 */
export type EffortStep = {
  effort: number;
  seconds?: number;
  metres?: number;
  /** Ends when the heart rate has fallen to this value. */
  heartRate?: number;
  /** In turns per minute, for sports where the cadence does not depend on the speed. */
  cadence?: number;
};

export type Stretch = { at: number; seconds: number };

export type Session = {
  id: number;
  start: number;
  seed: number;
  sport: Sport;
  name?: string;
  route?: Route;
  /** Set for activities on a journey. Default: the user's time zone. */
  timeZone?: string;
  /** The session ends after this distance or time. Without both, it ends with its last step. */
  metres?: number;
  seconds?: number;
  efforts: EffortStep[];
  /** In seconds from the start. Earlier manual pauses are not counted. */
  autoPauses?: Stretch[];
  manualPauses?: Stretch[];
  /** Times without satellites. */
  withoutPosition?: Stretch[];
  withoutHeartRate?: boolean;
  /** What the watch marks as laps. */
  laps?: "kilometres" | "intervals";
  /** The workout that the user followed. */
  workoutId?: string;
  /** For each effort, the id of its segment in the workout. */
  segments?: number[];
};
