import type { ChartSection } from "../Geometry/sections";
import { toScreenX } from "../Geometry/viewport";
import type { ChartFrame } from "./ChartFrame";

export type PointInView = {
  x: number;
  /** Its time in seconds. */
  dataX: number;
  value?: number;
  isDimmed: boolean;
  /** True if it belongs to the period before, and is drawn over this one for comparison. */
  isPast: boolean;
};

/** How far values are moved to be drawn over the next period. */
export const getPeriodLength = ({ length }: ChartSection, timeUnitLength: number) => length * timeUnitLength;

function getPastPoints({ props, sections, view }: ChartFrame, metric: number, section: number) {
  const previous = sections[section - 1];
  if (!props.showPreviousPeriod || !previous) return [];
  const later = getPeriodLength(previous, props.timeUnitLength);
  return (previous.points[metric] ?? [])
    .filter(({ index }) => index < sections[section].length)
    .map(({ x, y }) => ({ x: toScreenX(view, x + later), dataX: x, value: y, isDimmed: true, isPast: true }))
    .filter(({ x }) => x >= 0 && x <= view.width);
}

/** Stops at the first point beyond the right edge, so that long histories do not take longer. */
export function getPointsInView(frame: ChartFrame, metric: number, shift: number): PointInView[] {
  const { props, sections, view } = frame;
  const points: PointInView[] = [];
  for (const [number, section] of sections.entries()) {
    let isBeyond = false;
    for (const point of section.points[metric] ?? []) {
      const x = toScreenX(view, point.x) + shift;
      isBeyond = x > view.width;
      if (isBeyond) break;
      if (x < 0) continue;
      const isDimmed = props.getDataPointState?.(number, 0, point.index) === false;
      points.push({ x, dataX: point.x, value: point.y, isDimmed, isPast: false });
    }
    points.push(...getPastPoints(frame, metric, number));
    if (isBeyond) break;
  }
  return points;
}
