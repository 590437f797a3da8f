import { clamp } from "@ui/Controls/Charts/Drawing/geometry";
import type { DiscreteChartMetric } from "../DiscreteChartMetric";
import type { ChartSection } from "./sections";

/** The part of the chart that is in view. */
export type Viewport = {
  width: number;
  /** Time at the left edge. */
  leftX: number;
  secondsPerPixel: number;
  /** Width of a time unit. Values are drawn in its middle. */
  slotWidth: number;
};

export const toScreenX = ({ leftX, secondsPerPixel, slotWidth }: Viewport, x: number) =>
  (x - leftX) / secondsPerPixel + slotWidth / 2;

/** The time at which the slot at `screenX` begins. */
export const toDataX = ({ leftX, secondsPerPixel }: Viewport, screenX: number) =>
  Math.floor(leftX + screenX * secondsPerPixel);

export type Scrolling = Pick<DiscreteChartMetric, "dataStartX" | "dataEndX"> & {
  /** The time at offset 0. */
  originX: number;
  /** Seconds that fit into the chart's width. */
  pageLength: number;
  secondsPerPixel: number;
};

export const toOffset = ({ originX, secondsPerPixel }: Scrolling, leftX: number) =>
  (leftX - originX) / secondsPerPixel;

export const toLeftX = ({ originX, secondsPerPixel }: Scrolling, offset: number) =>
  originX + offset * secondsPerPixel;

/** Limits the offset so that the first and the last time can reach the middle. */
export const getScrollRange = (scrolling: Scrolling) => ({
  min: toOffset(scrolling, scrolling.dataStartX - scrolling.pageLength / 2),
  max: toOffset(scrolling, scrolling.dataEndX - scrolling.pageLength / 2),
});

export function getCentredOffset(scrolling: Scrolling, x: number) {
  const { min, max } = getScrollRange(scrolling);
  return clamp(toOffset(scrolling, x - scrolling.pageLength / 2), min, max);
}

function getSectionOffset(scrolling: Scrolling, sections: ChartSection[], index: number) {
  const { min, max } = getScrollRange(scrolling);
  if (index < 0) return min;
  return index < sections.length ? Math.min(max, toOffset(scrolling, sections[index].start)) : max;
}

/** The offset at which the next or the previous period begins. */
export function getPageOffset(scrolling: Scrolling, sections: ChartSection[], offset: number, step: 1 | -1) {
  if (sections.length === 0) return offset;
  const leftX = toLeftX(scrolling, offset) - scrolling.secondsPerPixel; // drags end on whole pixels
  const begun = sections.filter(({ start }) => start < leftX).length;
  return getSectionOffset(scrolling, sections, begun + step);
}
