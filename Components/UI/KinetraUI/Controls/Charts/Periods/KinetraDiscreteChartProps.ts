import type { NiceRange } from "@framework";
import type { StyleProp, ViewStyle } from "react-native";
import type { DiscreteChartMetric, DiscreteChartPoint } from "./DiscreteChartMetric";
import type { MetricVisual } from "./MetricVisual";

/** A labelled arrow above a point. */
export type ExtraPointIndicator = { point: Required<DiscreteChartPoint>; label: string };

export type KinetraDiscreteChartProps = {
  metric: DiscreteChartMetric;
  /** By metric; never empty. */
  metricVisuals: MetricVisual[];
  primaryMetricIndex?: number | null;
  secondaryMetricIndex?: number | null;
  /** In seconds. */
  timeUnitLength: number;
  timeUnitsPerPage: number;
  colorTheme: "light" | "dark";
  barWidth?: number;
  showAxes?: boolean;
  showBackground?: boolean;
  /** Can be dragged through its periods. */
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
  /** False draws the bar or dot dimmed. */
  getDataPointState?(section: number, slot: 0, point: number): boolean;
  getNiceRange?(min: number, max: number, partitions: number, metricIndex: number): NiceRange | undefined;
  /** A time to bring to the centre. */
  centerOnX?: number;
  onSnapToX?(x: number | undefined, isDragging: boolean): void;
  onSectionChanged?(section: number): void;
  onDraggingMode?(hasEnded: boolean): void;
  /** What a screen reader calls the chart; the time in view is added. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};
