/*
 * Builds SVG path strings for the bars and dots of a layer. Shapes that share a look are appended
 * to one string, so a whole layer needs only a few paths however many points it has. Points come
 * ready in pixels across, and only their heights are computed here.
 */
import { circle } from "@ui/Controls/Charts/Drawing/paths";
import { getBaseline, toScreenY } from "../Geometry/plot";
import type { ChartFrame } from "./ChartFrame";
import type { MetricLayer } from "./layers";
import type { PointInView } from "./pointsInView";

export type BarPaths = { normal: string; normalCaps: string; dimmed: string; dimmedCaps: string };

/**
 * `top` is the tip of the round end: the sides stop one radius lower, where the half circle
 * begins.
 */
const roundedBar = (x: number, half: number, top: number, bottom: number) =>
  `M${x - half} ${bottom}V${top + half}A${half} ${half} 0 0 1 ${x + half} ${top + half}V${bottom}Z`;

const plainBar = (x: number, half: number, top: number, bottom: number) =>
  `M${x - half} ${bottom}V${top}H${x + half}V${bottom}Z`;

/** Draws the part above the threshold separately. */
function drawBar({ plot, props }: ChartFrame, { range }: MetricLayer, { x, value = 0 }: PointInView) {
  const threshold = props.metric.valuesRange?.overAchievement;
  const half = plot.barWidth / 2;
  const bottom = Math.min(toScreenY(plot, range, 0), getBaseline(plot));
  // Keeps room for the whole round end. With a bottom of 108.5 and a half width of 4, a value of
  // 0.1 still reaches up to 104.5.
  const top = Math.min(bottom - half, toScreenY(plot, range, value));
  // A missing value counts as 0 and draws nothing.
  if (value <= 0) return { bar: "", cap: "" };
  if (threshold === undefined || value <= threshold)
    return { bar: roundedBar(x, half, top, bottom), cap: "" };
  // The lower part ends flat at the threshold and the cap stands on it, at least one radius high.
  // On a scale with one pixel per unit, a threshold of 80 and a value of 81 give a cap of 4
  // pixels, not 1; a value of 90 gives 10.
  const joint = toScreenY(plot, range, threshold);
  return {
    bar: plainBar(x, half, joint, bottom),
    cap: roundedBar(x, half, joint - Math.max(half, joint - top), joint),
  };
}

export function getBarPaths(frame: ChartFrame, layer: MetricLayer): BarPaths {
  const paths: BarPaths = { normal: "", normalCaps: "", dimmed: "", dimmedCaps: "" };
  for (const point of layer.points) {
    const { bar, cap } = drawBar(frame, layer, point);
    paths[point.isDimmed ? "dimmed" : "normal"] += bar;
    paths[point.isPast ? "dimmedCaps" : "normalCaps"] += cap;
  }
  return paths;
}

const RADIUS = 4.5;
const SNAPPED_RADIUS = 5.5;

export type DotPaths = { normal: string; dimmed: string };

/** Once the user has moved the chart, the point in its middle gets a larger dot, even in charts without dots. */
export function getDotPaths(frame: ChartFrame, layer: MetricLayer): DotPaths {
  const paths: DotPaths = { normal: "", dimmed: "" };
  const { min, max } = layer.range;
  const draw = ({ x, value, isDimmed }: PointInView, radius: number) => {
    // A value outside the range gets no dot; it is not moved to the edge.
    if (value === undefined || value < min || value > max) return;
    const y = toScreenY(frame.plot, layer.range, value, layer.isInverted);
    paths[isDimmed ? "dimmed" : "normal"] += circle(x, y, radius);
  };
  if (layer.visual.chartType === "dot") for (const point of layer.points) draw(point, RADIUS);
  // In a dot chart this point is drawn a second time, and the larger circle covers the smaller
  // one.
  if (frame.hasBeenDragged && layer.snapped) draw(layer.snapped, SNAPPED_RADIUS);
  return paths;
}
