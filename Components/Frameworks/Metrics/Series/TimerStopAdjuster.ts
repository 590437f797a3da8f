import type { Pause } from "@framework/Records/ActivityDetails";

/** Ascending by start. A pause includes its first moment and excludes its last. */
export type PauseList = Pause[];

/** Takes pauses out of times. It goes forward with ascending times, and starts anew when one lies further back. */
export class TimerStopAdjuster {
  private readonly pauses: PauseList;
  private cursor = 0;
  private offset = 0;

  constructor(pauses?: PauseList | null) {
    this.pauses = (pauses ?? []).filter((pause) => Number.isFinite(pause[0]) && pause[1] > 0);
  }

  hasPauses() {
    return this.pauses.length > 0;
  }

  /** A time inside a pause becomes the pause's start. */
  subtractPauseTime(time: number) {
    this.moveTo(time);
    const pause = this.pauses[this.cursor];
    return (pause !== undefined && time >= pause[0] ? pause[0] : time) - this.offset;
  }

  isPaused(time: number) {
    this.moveTo(time);
    const pause = this.pauses[this.cursor];
    return pause !== undefined && time >= pause[0];
  }

  private moveTo(time: number) {
    const { pauses } = this;
    if (this.cursor > 0) {
      const [start, duration] = pauses[this.cursor - 1];
      if (time < start + duration) {
        this.cursor = 0;
        this.offset = 0;
      }
    }
    while (this.cursor < pauses.length) {
      const [start, duration] = pauses[this.cursor];
      if (time < start + duration) return;
      this.offset += duration;
      this.cursor++;
    }
  }
}
