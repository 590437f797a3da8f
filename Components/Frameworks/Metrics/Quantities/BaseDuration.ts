/*
 * Metrics measured in seconds, which leave their formatting to the localizer's durations instead
 * of a number with a unit.
 */
import type { DurationOptions } from "@framework/Localization/Localizer";
import { BaseMetric, type FormattedValue, type MetricParts, type MetricValue } from "./BaseMetric";
import type { MetricSpec } from "./MetricSpec";

type DurationSpec = Omit<MetricSpec, "baseUnit" | "unitType">;

/**
 * In seconds, the base unit of durations.
 */
const TEN_MINUTES = 600;

export class BaseDuration extends BaseMetric {
  constructor(parts: MetricParts, spec: DurationSpec) {
    // The spec is spread last, so a metric can bring its own `axisStep`; its type leaves out the
    // two units, which are fixed here.
    super(parts, { baseUnit: "s", unitType: "time", axisStep: () => TEN_MINUTES, ...spec });
  }

  override formatValue(value: MetricValue, options?: DurationOptions): FormattedValue {
    // A missing value is shown as a duration of 0, not as the unknown text that `BaseMetric` uses.
    return this.getApp()
      .getLocalizer()
      .formatDuration(value ?? 0, options);
  }
}

/** For durations of a whole day, which are shown without seconds. */
export class RoundedDuration extends BaseDuration {
  override formatValue(value: MetricValue, options?: DurationOptions) {
    return super.formatValue(value, { ...options, ignoreSeconds: true });
  }
}
