/*
 * Metrics of pace, kept in seconds per metre and shown as minutes and seconds per kilometre or
 * mile. A smaller pace is a faster one, which turns around both the comparison of two values and
 * the ends of an axis.
 */
import { formatDurationPattern } from "@framework/Localization/durations";
import { Units } from "@framework/Localization/Units";
import { BaseMetric, type FormattedValue, type MetricParts, type MetricValue } from "./BaseMetric";
import { invertedChangeType } from "./changeTypes";
import type { MetricSpec } from "./MetricSpec";
import { type NiceRange, niceRange } from "./niceRange";
import { UNKNOWN_2DIGITS } from "./unknownValues";
import { userUnits } from "./userUnits";

type PaceSpec = Omit<MetricSpec, "baseUnit" | "unitType">;

/** In minutes. Without it rounding could put the slowest pace just outside its axis. */
const MARGIN = 0.01;

export class BasePace extends BaseMetric {
  constructor(parts: MetricParts, spec: PaceSpec) {
    super(parts, { baseUnit: "s/m", unitType: "pace", ...spec });
  }

  override formatValue(value: MetricValue): FormattedValue {
    const paceUnit = this.getPaceUnit();
    const unit = Units.toStringShort(this.getApp().strings(), paceUnit);
    // A pace of 0 or an infinite one, as a speed of 0 gives, has no meaningful text.
    if (!value || !Number.isFinite(value)) return { value: UNKNOWN_2DIGITS, unit };
    // Converted paces are in minutes, the pattern takes seconds: 0.4 s/m is 6.67 min/km, or 400
    // seconds, which is 6:40.
    const seconds = 60 * Units.convertPace(value, "s/m", paceUnit);
    return { value: formatDurationPattern(seconds, paceUnit === "min/km" ? "mm:ss" : "m:ss"), unit };
  }

  override getChangeType(current: MetricValue, previous: MetricValue) {
    return invertedChangeType(current, previous);
  }

  /** Pace graphs draw speeds, so `min`, `max` and the result are speeds. */
  override niceRange(min: number, max: number, partitions: number): NiceRange {
    const unit = this.getPaceUnit();
    const toPace = (speed: number) => Units.convertPace(1 / speed, "s/m", unit);
    const toSpeed = (pace: number) => 1 / Units.convertPace(pace, unit, "s/m");
    // The highest speed is the smallest pace, so the ends change places: 2.5 to 4 m/s are paces
    // from 4.17 to 6.67 min/km.
    const paces = niceRange(toPace(max), toPace(min), partitions);
    // The ends are swapped back here. The margin is added to the largest pace, which lowers the
    // smallest speed slightly and keeps the slowest value on the axis.
    return { rangeMin: toSpeed(paces.rangeMax + MARGIN), rangeMax: toSpeed(paces.rangeMin) };
  }

  private getPaceUnit() {
    return userUnits(this.getApp().getUserPreferences()).pace;
  }
}
