/*
 * Delays changes of the vertical scale until scrolling calls stop coming, then glides from the old
 * ranges to the new ones. The owner calls schedule on movement, gets onRest after the pause and
 * answers with moveTo; stop ends both the timer and a running glide.
 */
import { isEqual } from "@framework";
import { glide } from "../Drawing/glide";
import type { Ranges } from "./Geometry/scale";

const PAUSE = 100;

const between = (from: number, to: number, part: number) => from + part * (to - from);

function mixRanges(from: Ranges, to: Ranges, part: number): Ranges {
  return to.map((end, metric) => {
    const start = from[metric];
    // A metric that lacks a range on either side cannot be mixed and takes its end state at once.
    if (!start || !end) return end;
    return { min: between(start.min, end.min, part), max: between(start.max, end.max, part) };
  });
}

/** Adapts the scale to the values in view, shortly after the chart has come to rest. */
export class VerticalScale {
  private timer?: ReturnType<typeof setTimeout>;
  private stopMoving?: () => void;

  constructor(
    private readonly onRest: () => void,
    private readonly show: (ranges: Ranges) => void,
  ) {}

  schedule() {
    // Each call starts the pause again, so a series of calls leads to a single onRest.
    clearTimeout(this.timer);
    this.timer = setTimeout(this.onRest, PAUSE);
  }

  stop() {
    clearTimeout(this.timer);
    this.stopMoving?.();
  }

  moveTo(to: Ranges, from?: Ranges) {
    // An older glide must end first, or both would send ranges to `show` in turn.
    this.stopMoving?.();
    if (!from || isEqual(from, to)) return this.show(to);
    this.show(from);
    this.stopMoving = glide({
      from: 0,
      to: 1,
      duration: 400,
      delay: 200,
      onStep: (part) => this.show(mixRanges(from, to, part)),
    });
  }
}
