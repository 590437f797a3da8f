/*
 * Picks the form in which an insight is drawn, once for small summaries and once for the insight's
 * own page. Both getters let certain insight types override the choice, then fall back to a table
 * keyed by display type. A last function narrows the result to the forms a discrete chart accepts.
 */
import type { Insight, InsightDisplayType, InsightType } from "@framework";
import type { DiscreteChartType } from "@ui/Controls/Charts/Periods/MetricVisual";

/** Cards draw the last three themselves. */
export type InsightChartType = DiscreteChartType | "doughnut" | "quantity" | "pattern";

/**
 * The `Record` type makes the compiler demand an entry per display type; the summary getter has no
 * further fallback.
 */
const SUMMARY: Record<InsightDisplayType, InsightChartType> = {
  trend: "dot",
  cumulative: "curve-with-past",
  discrete: "bar",
  "goal-short": "doughnut",
  "goal-long": "bar",
  "inverse-cumulative": "inverse-curve-with-past",
  "single-value": "quantity",
  "single-value-comparison": "quantity",
  percentage: "doughnut",
};

/**
 * Read only for "discrete": a weight insight shown as a "trend" gets its dot from `SUMMARY`.
 */
const SUMMARY_OF_DISCRETE: Partial<Record<InsightType, InsightChartType>> = {
  weight: "dot",
  "body-composition": "area",
  "golf-tee-shot-pattern": "pattern",
};

/**
 * The spread must come first, or it would overwrite the three entries below it.
 */
const DETAIL: Record<InsightDisplayType, InsightChartType> = {
  ...SUMMARY,
  "inverse-cumulative": "bar",
  "single-value-comparison": "dot",
  percentage: "bar",
};

/**
 * Wins over the display type: steps shown as "goal-short" become a bar here, not a doughnut.
 * Weight is absent because only its discrete form is special.
 */
const DETAIL_OF_TYPE: Partial<Record<InsightType, InsightChartType>> = {
  "body-composition": "area",
  distance: "bar",
  "cumulative-distance": "bar",
  steps: "bar",
  duration: "bar",
  energy: "bar",
  sleep: "bar",
  golf_gir: "bar",
  resting_heartrate: "dot",
  vo2_max: "curve",
  fit_age: "curve",
};

/** For cards and tiles. */
export const getSummaryChartTypeForInsight = ({ type, displayType }: Insight): InsightChartType =>
  (displayType === "discrete" && SUMMARY_OF_DISCRETE[type]) || SUMMARY[displayType];

/** For the insight's page. */
export const getDetailChartTypeForInsight = ({ type, displayType }: Insight): InsightChartType =>
  type === "weight" && displayType === "discrete" ? "dot" : (DETAIL_OF_TYPE[type] ?? DETAIL[displayType]);

/** On the page of an insight, a ring, a number or a pattern becomes a chart with dots. */
export const getDiscreteChartTypeForInsightVisualisationType = (type: InsightChartType): DiscreteChartType =>
  type === "doughnut" || type === "quantity" || type === "pattern" ? "dot" : type;
