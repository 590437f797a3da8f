/*
 * Supplies the shared settings of speed metrics: values stored in m/s, shown with two decimals in
 * the user's speed unit. The caller's spec is spread last, so it can replace these defaults.
 */
import { Units } from "@framework/Localization/Units";
import { BaseMetric, type MetricParts } from "./BaseMetric";
import { TWO_DIGITS } from "./digits";
import type { MetricSpec } from "./MetricSpec";
import { UNKNOWN_FLOAT } from "./unknownValues";
import { userUnits } from "./userUnits";

type SpeedSpec = Omit<MetricSpec, "baseUnit" | "unitType">;

export class BaseSpeed extends BaseMetric {
  constructor(parts: MetricParts, spec: SpeedSpec) {
    super(parts, {
      baseUnit: "m/s",
      unitType: "speed",
      displayUnit: (preferences) => userUnits(preferences).speed,
      digits: TWO_DIGITS,
      unknownValue: UNKNOWN_FLOAT,
      // Converted to m/s because the axis works in the base unit; 4 mph is 1.78816 m/s.
      axisStep: ({ unitOfLength }) =>
        unitOfLength === "km" ? Units.convertSpeed(5, "km/h", "m/s") : Units.convertSpeed(4, "mph", "m/s"),
      ...spec,
    });
  }
}
