import { Units } from "../../Localization/Units";
import { BaseMetric, type MetricParts } from "./BaseMetric";
import type { MetricSpec } from "./MetricSpec";
import { UNKNOWN_FLOAT } from "./unknownValues";

export type SpeedSpec = Omit<MetricSpec, "baseUnit" | "unitType">;

export class BaseSpeed extends BaseMetric {
  constructor(parts: MetricParts, spec: SpeedSpec) {
    super(parts, {
      baseUnit: "m/s",
      unitType: "speed",
      displayUnit: ({ unitOfLength }) => (unitOfLength === "km" ? "km/h" : "mph"),
      digits: { minimumFractionDigits: 2, maximumFractionDigits: 2 },
      unknownValue: UNKNOWN_FLOAT,
      axisStep: ({ unitOfLength }) =>
        unitOfLength === "km" ? Units.convertSpeed(5, "km/h", "m/s") : Units.convertSpeed(4, "mph", "m/s"),
      ...spec,
    });
  }
}
