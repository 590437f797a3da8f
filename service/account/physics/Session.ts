import type { Route } from "./Route";
import type { Sport } from "./sports";

/** A share of one's full effort, held until one of these is reached, or else to the end. */
export type EffortStep = {
  effort: number;
  seconds?: number;
  metres?: number;
  /** Beats a minute to come down to. */
  heartRate?: number;
  /** Turns a minute, where the gear and not the speed decides. */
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
  /** Of the journey on which it was done; without one, that of the athlete. */
  timeZone?: string;
  /** What ends it; without either, its last step. */
  metres?: number;
  seconds?: number;
  efforts: EffortStep[];
  /** Seconds after the start, without the time of earlier manual pauses. */
  autoPauses?: Stretch[];
  manualPauses?: Stretch[];
  /** While the watch finds no satellites. */
  withoutPosition?: Stretch[];
  withoutHeartRate?: boolean;
  /** What the watch marks along the way. */
  laps?: "kilometres" | "intervals";
  /** The structured workout that the watch led through. */
  workoutId?: string;
  /** The id of the workout segment that each effort step belongs to. */
  segments?: number[];
};
