import type { Pause } from "@framework/Records/ActivityDetails";

/** Sorted by start. The end of a pause no longer belongs to it. */
export type PauseList = Pause[];

/** Subtracts pauses from times. Quick for ascending times: it continues where the last call ended. */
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
