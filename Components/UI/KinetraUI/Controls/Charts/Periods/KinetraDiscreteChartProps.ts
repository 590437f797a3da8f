import type { NiceRange } from "@framework";
import type { StyleProp, ViewStyle } from "react-native";
import type { DiscreteChartMetric, DiscreteChartPoint } from "./DiscreteChartMetric";
import type { MetricVisual } from "./MetricVisual";

/** An arrow with a text, above a point. */
export type ExtraPointIndicator = { point: Required<DiscreteChartPoint>; label: string };

export type KinetraDiscreteChartProps = {
  metric: DiscreteChartMetric;
  /** One for each metric, at least one. */
  metricVisuals: MetricVisual[];
  primaryMetricIndex?: number | null;
  secondaryMetricIndex?: number | null;
  /** In seconds, such as those of a day. */
  timeUnitLength: number;
  timeUnitsPerPage: number;
  colorTheme: "light" | "dark";
  barWidth?: number;
  showAxes?: boolean;
  showBackground?: boolean;
  /** Lets the user scroll. */
  isInteractive?: boolean;
  animateYScale?: boolean;
  showPreviousPeriod?: boolean;
  showPointIndicators?: boolean;
  extraPointIndicators?: ExtraPointIndicator[];
  extendPrimaryLineLeft?: boolean;
  extendPrimaryLineRight?: boolean;
  extendSecondaryLineLeft?: boolean;
  extendSecondaryLineRight?: boolean;
  fillTopArea?: boolean;
  useColorForSecondaryMetric?: boolean;
  /** Return false to draw the bar or dot dimmed. */
  getDataPointState?(section: number, slot: 0, point: number): boolean;
  getNiceRange?(min: number, max: number, partitions: number, metricIndex: number): NiceRange | undefined;
  /** The chart moves this time to its middle. */
  centerOnX?: number;
  onSnapToX?(x: number | undefined, isDragging: boolean): void;
  onSectionChanged?(section: number): void;
  onDraggingMode?(hasEnded: boolean): void;
  /** Read out by screen readers, together with the time in view. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};
