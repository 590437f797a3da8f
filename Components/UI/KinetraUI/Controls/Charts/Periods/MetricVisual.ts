export type DiscreteChartType =
  "bar" | "dot" | "curve" | "curve-with-past" | "inverse-curve-with-past" | "area";

export type DiscreteChartColorType = "progress" | "heat" | "coldhot" | "secondary" | "comparison";

/** How one metric of a period chart is drawn. */
export type MetricVisual = { chartType?: DiscreteChartType; colorType?: DiscreteChartColorType };
