/*
 * Collects for each shown metric what the drawing functions need: its look, its range, its points
 * in view and the point at the centre. Defaults for the look are filled in here, so later steps
 * can rely on a complete visual.
 */
import type { ValueRange } from "../Geometry/valueRange";
import type { MetricVisual } from "../MetricVisual";
import type { ChartFrame } from "./ChartFrame";
import { getPointsInView, type PointInView } from "./pointsInView";

/** One metric, as it is drawn now. */
export type MetricLayer = {
  metric: number;
  isPrimary: boolean;
  visual: Required<MetricVisual>;
  range: ValueRange;
  isInverted: boolean;
  /** The secondary metric is drawn a little further to the right. */
  shift: number;
  points: PointInView[];
  /** The point in the middle, while the chart rests there. */
  snapped?: PointInView;
};

const REACH = 20;

function findSnapped(points: PointInView[], centre: number, takesAll: boolean) {
  let nearest: PointInView | undefined;
  let reach = REACH;
  for (const point of points) {
    const distance = Math.abs(point.x - centre);
    // Past points never snap, and points without a positive value do so only if `takesAll` is set.
    // Since an equal distance is refused, the first of two equally near points wins.
    if (point.isPast || distance >= reach || !(takesAll || (point.value ?? 0) > 0)) continue;
    nearest = point;
    reach = distance;
  }
  return nearest;
}

/** The bottom layer comes first. */
export function getLayers(frame: ChartFrame): MetricLayer[] {
  const { props, sections, ranges, shown, view } = frame;
  // Position 0 is the primary metric. It comes last and so lies on top.
  return [1, 0].flatMap((position) => {
    const metric = shown[position];
    const range = metric !== undefined && ranges[metric];
    // A position without a metric, or a metric without a range, gives no layer.
    if (!range) return [];
    const { chartType = "bar", colorType = "progress" } = props.metricVisuals[metric] ?? {};
    const isPrimary = position === 0;
    const shift = isPrimary ? 0 : 4;
    const isArea = chartType === "area";
    // An area layer gathers the points of all plots, counted in the first section; other types use
    // the metric's own plot.
    const plots = isArea ? (sections[0]?.points ?? []).map((_, plot) => plot) : [metric];
    const points = plots.flatMap((plot) => getPointsInView(frame, plot, shift));
    return {
      metric,
      isPrimary,
      visual: { chartType, colorType },
      range,
      isInverted: chartType === "inverse-curve-with-past",
      shift,
      points,
      snapped: findSnapped(points, view.width / 2, isArea),
    };
  });
}
