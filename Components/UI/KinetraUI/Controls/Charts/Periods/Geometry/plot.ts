import type { ValueRange } from "./valueRange";

/** Free space above and below the values. */
export const MARGIN = 4.5;
export const AXIS_HEIGHT = 40;
const INDICATOR_ROOM = 24;

/** The area in which values are drawn. */
export type Plot = {
  width: number;
  /** Includes the margins and the axis. */
  totalHeight: number;
  /** From the baseline to the top. */
  height: number;
  /** Height of the highest value. */
  usableHeight: number;
  barWidth: number;
};

type PlotParts = {
  width: number;
  totalHeight: number;
  barWidth?: number;
  showAxes?: boolean;
  showPointIndicators?: boolean;
};

export function getPlot({ width, totalHeight, barWidth = 7, ...options }: PlotParts): Plot {
  const height = totalHeight - 2 * MARGIN - (options.showAxes ? AXIS_HEIGHT : 0);
  const usableHeight = height - barWidth / 2 - (options.showPointIndicators ? INDICATOR_ROOM : 0);
  return { width, totalHeight, height, usableHeight, barWidth };
}

export const getBaseline = ({ height }: Plot) => height + MARGIN;

export function toScreenY(plot: Plot, { min, max }: ValueRange, value: number, isInverted = false) {
  const way = max === min ? 0 : ((value - min) / (max - min)) * plot.usableHeight;
  return Math.round(isInverted ? way : plot.height - way) + MARGIN;
}
