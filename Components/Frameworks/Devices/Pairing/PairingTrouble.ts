import type { AppImpl } from "@framework/Application/AppImpl";
import { type Dayjs, dayjs } from "@framework/Periods/dayjs";
import { StoreManagerKeys } from "@framework/Store/StoreManagerKeys";
import type { DaemonPairingError } from "../Daemon/Daemon";

export const MAX_TRACKING_SUBSEQUENT_ERROR_OCCURRENCE = 5;
export const PAIRING_PROBLEMS_MAX_COUNT = 1;

export type PairingErrorOccurrence = {
  deviceId: string;
  error: DaemonPairingError;
  lastOccurrence: Dayjs;
  subsequentOccurrence: number;
};

/** Counts errors of one kind up to five. An hour after the fifth it starts again. */
export function nextOccurrence(
  last: PairingErrorOccurrence | null,
  deviceId: string,
  error: DaemonPairingError,
  now = dayjs(),
): PairingErrorOccurrence {
  const first = { deviceId, error, lastOccurrence: now, subsequentOccurrence: 1 };
  if (!last || error.errorType === "unsupportedDeviceDetected") return first;
  if (error.errorType !== last.error.errorType || deviceId !== last.deviceId) return first;
  if (last.subsequentOccurrence < MAX_TRACKING_SUBSEQUENT_ERROR_OCCURRENCE)
    return { ...first, subsequentOccurrence: last.subsequentOccurrence + 1 };
  return now.diff(last.lastOccurrence, "hour", true) > 1 ? first : { ...last, error };
}

/** Remembers what went wrong while pairing, so that the screens can offer more help each time. */
export class PairingTrouble {
  private problems = 0;
  private occurrence: PairingErrorOccurrence | null = null;

  constructor(private readonly app: AppImpl) {}

  restoreProblems(stored: unknown) {
    this.problems = typeof stored === "number" && !Number.isNaN(stored) ? stored : 0;
  }

  /** Returns how often this error has now come in a row. */
  track(deviceId: string, error: DaemonPairingError) {
    this.occurrence = nextOccurrence(this.occurrence, deviceId, error);
    return this.occurrence.subsequentOccurrence;
  }

  addProblem() {
    this.keepProblems(this.problems + 1);
  }

  clearProblems() {
    this.keepProblems(0);
  }

  isRepeated() {
    return this.problems > PAIRING_PROBLEMS_MAX_COUNT;
  }

  private keepProblems(problems: number) {
    this.problems = problems;
    void this.app.getStoreManager().setItem(StoreManagerKeys.DevicePairingProblemsCount, problems);
  }
}
