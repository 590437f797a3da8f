/*
 * Chains two adjusters: the manual one takes recorded times, and the automatic one takes only what
 * the manual one returns, because its pauses were shifted to that clock.
 */
import type { ActivityTimeSeries } from "@framework/Records/ActivityDetails";
import { autoPausesBetweenStops } from "./pauseAdjustment";
import { TimerStopAdjuster } from "./TimerStopAdjuster";

/** Converts times of the watch's clock, which never stops, to time without manual pauses or without any pauses. */
export class ActivityClock {
  private readonly manual: TimerStopAdjuster;
  private readonly automatic: TimerStopAdjuster;

  constructor(timeSeries: ActivityTimeSeries) {
    this.manual = new TimerStopAdjuster(timeSeries.timer_stop);
    this.automatic = new TimerStopAdjuster(autoPausesBetweenStops(timeSeries));
  }

  activeTime(recorded: number) {
    return this.manual.subtractPauseTime(recorded);
  }

  movingTime(recorded: number) {
    return this.withoutAutomaticPauses(this.activeTime(recorded));
  }

  withoutAutomaticPauses(active: number) {
    return this.automatic.subtractPauseTime(active);
  }

  isPaused(recorded: number) {
    // The automatic test needs active time: with a manual pause at 100 lasting 50, recorded 310 is
    // looked up as 260.
    return this.manual.isPaused(recorded) || this.automatic.isPaused(this.activeTime(recorded));
  }
}
