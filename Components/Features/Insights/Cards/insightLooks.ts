/*
 * Chooses the style of an insight's figure and the icon beside it. The style follows from the
 * insight type and is also the key to the colours; the icon comes from the metric or, failing
 * that, from the sport.
 */
import { type AppImpl, activityTypeOfGroup, type Insight, type InsightType, type Picture } from "@framework";
import { findActivityFeature } from "@ui/ActivityFeature";

export type QuantityStyle = "normal" | "heat" | "night" | "composition";

const STYLES: Partial<Record<InsightType, QuantityStyle>> = {
  sleep: "night",
  resting_heartrate: "heat",
  "body-composition": "composition",
};

export const quantityStyleOf = ({ type }: Insight): QuantityStyle => STYLES[type] ?? "normal";

/** For the first value, the second and so on. */
export const QUANTITY_COLORS: Record<QuantityStyle, string[]> = {
  normal: ["#63C44D"],
  heat: ["#C14590"],
  night: ["#1071FD"],
  composition: ["#63C44D", "#610084"],
};

export function getMetricIconForInsight(app: AppImpl, insight: Insight): Picture | undefined {
  const metric = app.getMetrics().getMetricForType(insight.metricType);
  // A metric always wins over the sport, even if the insight has both.
  if (metric) return metric.getGroupIcon();
  const sport = activityTypeOfGroup(insight.activityType);
  // Undefined if no sport or feature is found, so callers must manage without an icon.
  return sport && findActivityFeature(app, sport.activityId)?.getAssets().darkIcon;
}
