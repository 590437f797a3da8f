import type { ActivityTimeSeries, RoutePoint, TimeSeries } from "@framework/Records/ActivityDetails";
import { ActivityClock } from "../Series/ActivityClock";
import { measuredSamples, placedSamples, valueAt } from "../Series/samples";
import type { SplitCell, SplitRow } from "./TableMetric";

/** The time that a row covers, on the watch's clock. */
export type Stretch = { from: number; to: number };

/** The recorded series that the rows are computed from, without gaps. */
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

  /** `delay` (in seconds, without pauses) and `last` narrow the part of the stretch that the row shows as its own. */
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
