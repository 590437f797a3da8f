/*
 * Turns an insight's numbers into the names, values and units shown in tiles and charts. The main
 * value comes from the primary comparison if the insight has value comparisons, otherwise from its
 * primary info. Formatting is left to the metric, so a missing metric is handled like a missing
 * value, with "--", an empty text or no entry, depending on the function.
 */
import { findText } from "@features/Common/findText";
import {
  type AppImpl,
  type ChangeType,
  type FormattedValue,
  type GeographicalComparison,
  getInsightComparisonForUsage,
  type Insight,
  type MetricType,
  substituteValues,
} from "@framework";
import { primaryInfoOf } from "../Rules/insightPeriods";
import { getInsightInfoString } from "./insightTexts";
import { formatAmount } from "./template";

/**
 * getMetricValueForInsight returns this very object, so callers must not change it.
 */
const UNKNOWN: FormattedValue = { value: "--", unit: "" };

export type PrimaryValue = FormattedValue & {
  name: string;
  /** Empty when there is no value. */
  type: MetricType | "";
  changeType: ChangeType;
  /** What the value refers to, such as "last 7 days". */
  context?: string;
};

export const getValueString = (app: AppImpl, insight: Insight, value: number | null | undefined) =>
  formatAmount(app, insight, value)?.value;

const SCALE_METRICS: Partial<Record<Insight["type"], MetricType>> = {
  number: "duration",
  fit_age: "fit_age",
};

/** For labels in charts, which show speeds for a pace, and durations where activities are counted. */
export function getDiscreteChartValueString(app: AppImpl, insight: Insight, value: number): string {
  // The chart holds speeds, so the value is inverted before it is formatted as a pace: 0.25
  // becomes 1 / 0.25 = 4. A speed of 0 has no pace and gives "--".
  if (insight.type === "pace") return (value && getValueString(app, insight, 1 / value)) || UNKNOWN.value;
  const scale = app.getMetrics().getMetricForType(SCALE_METRICS[insight.type]);
  if (scale) return scale.formatValue(value, { fixedScale: true }).value;
  return getValueString(app, insight, value) ?? "";
}

/**
 * An insight with value comparisons doesn't fall back to its infos, even if the primary comparison
 * has no value.
 */
const mainValueOf = (insight: Insight) =>
  insight.valueComparisons
    ? getInsightComparisonForUsage(insight, "primary")?.newValue
    : primaryInfoOf(insight)?.newValue;

/**
 * Leaving out the value, or passing undefined, shows the main value. Passing null shows "--".
 */
export const getMetricValueForInsight = (
  app: AppImpl,
  insight: Insight,
  value: number | null | undefined = mainValueOf(insight),
): FormattedValue => formatAmount(app, insight, value) ?? UNKNOWN;

export function getMetricPrimaryValuesForInsight(app: AppImpl, insight: Insight): PrimaryValue[] {
  const metrics = app.getMetrics();
  // Gives undefined if the type has no metric, and the callers then leave the value out.
  const entry = (type: MetricType, value: number, changeType: ChangeType): PrimaryValue | undefined => {
    const metric = metrics.getMetricForType(type);
    return metric && { name: metric.getName(), ...metric.formatValue(value), type, changeType };
  };
  const comparison = getInsightComparisonForUsage(insight, "primary");
  // A new value of 0 is a real value and must pass this check, hence the comparison with null.
  if (comparison?.newValue != null) {
    const value = entry(insight.metricType, comparison.newValue, comparison.changeType.direction);
    if (value) return [value];
  }
  // Infos without a usable primary one give an empty array, not the "--" entry below, so callers
  // can't rely on a first element.
  if (!comparison && insight.infos)
    return insight.infos
      .filter(({ usageHint }) => usageHint === "primary")
      .flatMap((info) => {
        if (info.type === "golf-tee-shot-pattern") return [];
        const value = entry(info.type, info.newValue, info.changeType);
        return value ? { ...value, context: getInsightInfoString(app, insight, info, {}, "context") } : [];
      });
  return [{ ...UNKNOWN, name: "", type: "", changeType: "no-comparison" }];
}

/** Labels of the two lines in a chart that compares the user's total with a landmark. */
export function getComparisonIndicators(app: AppImpl, insight: Insight, landmark: GeographicalComparison) {
  const { value, unit } = getMetricValueForInsight(app, insight);
  return {
    comparisonIndicator: substituteValues(
      app.strings().insight__comparison_indicator,
      findText(app, `insight__comparison_${landmark.geographicalComparison}`) ?? "",
      getValueString(app, insight, landmark.comparisonValue) ?? "",
      app.getMetrics().getMetricForType(insight.metricType)?.getUserUnit() ?? "",
    ),
    achievedIndicator: `${value} ${unit}`,
  };
}
