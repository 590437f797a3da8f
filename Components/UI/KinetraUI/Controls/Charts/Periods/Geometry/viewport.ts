import { clamp } from "@ui/Controls/Charts/Drawing/geometry";
import type { DiscreteChartMetric } from "../DiscreteChartMetric";
import type { ChartSection } from "./sections";

/** The stretch of time in view. */
export type Viewport = {
  width: number;
  /** The time at the left edge. */
  leftX: number;
  secondsPerPixel: number;
  /** Of one time unit, in whose middle its values stand. */
  slotWidth: number;
};

export const toScreenX = ({ leftX, secondsPerPixel, slotWidth }: Viewport, x: number) =>
  (x - leftX) / secondsPerPixel + slotWidth / 2;

/** The time of the slot that begins at a place on the screen. */
export const toDataX = ({ leftX, secondsPerPixel }: Viewport, screenX: number) =>
  Math.floor(leftX + screenX * secondsPerPixel);

export type Scrolling = Pick<DiscreteChartMetric, "dataStartX" | "dataEndX"> & {
  /** The time from which offsets count, in pixels. */
  originX: number;
  /** The time across the chart's width. */
  pageLength: number;
  secondsPerPixel: number;
};

export const toOffset = ({ originX, secondsPerPixel }: Scrolling, leftX: number) =>
  (leftX - originX) / secondsPerPixel;

export const toLeftX = ({ originX, secondsPerPixel }: Scrolling, offset: number) =>
  originX + offset * secondsPerPixel;

/** The first and the last time can be brought to the centre. */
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

/** Where the next or previous period begins, seen from an offset. */
export function getPageOffset(scrolling: Scrolling, sections: ChartSection[], offset: number, step: 1 | -1) {
  if (sections.length === 0) return offset;
  const leftX = toLeftX(scrolling, offset) - scrolling.secondsPerPixel; // drags end on whole pixels
  const begun = sections.filter(({ start }) => start < leftX).length;
  return getSectionOffset(scrolling, sections, begun + step);
}
