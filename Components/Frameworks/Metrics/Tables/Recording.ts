import type { ActivityTimeSeries, RoutePoint, TimeSeries } from "@framework/Records/ActivityDetails";
import { ActivityClock } from "../Series/ActivityClock";
import { measuredSamples, placedSamples, valueAt } from "../Series/samples";
import type { SplitCell, SplitRow } from "./TableMetric";

/** What a row covers, on the clock of the recorded series. */
export type Stretch = { from: number; to: number };

/** The series that rows are made of, without their gaps. */
export class Recording {
  readonly timeSeries: ActivityTimeSeries;
  readonly clock: ActivityClock;
  readonly distance: TimeSeries;
  readonly position: TimeSeries<RoutePoint>;

  constructor(timeSeries: ActivityTimeSeries) {
    this.timeSeries = timeSeries;
    this.clock = new ActivityClock(timeSeries);
    this.distance = measuredSamples(timeSeries.distance);
    this.position = placedSamples(timeSeries.position);
  }

  /** The row shows as its own what lies between `delay` seconds after its start, pauses left out, and `last`. */
  createRow({ from, to }: Stretch, label: SplitCell, delay = 0, last = to): SplitRow {
    const endTime = this.clock.activeTime(last);
    const startTime = Math.min(this.clock.activeTime(from) + delay, endTime);
    return {
      startTime,
      endTime,
      movingStartTime: this.clock.withoutAutomaticPauses(startTime),
      movingEndTime: this.clock.withoutAutomaticPauses(endTime),
      startDistance: valueAt(this.distance, from),
      endDistance: valueAt(this.distance, to),
      startPosition: valueAt(this.position, from),
      endPosition: valueAt(this.position, to),
      data: [label],
    };
  }

  movingSeconds({ from, to }: Stretch) {
    return Math.max(0, this.clock.movingTime(to) - this.clock.movingTime(from));
  }
}
