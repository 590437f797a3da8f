import { clamp } from "@ui/Controls/Charts/Drawing/geometry";
import { MARGIN, toScreenY } from "../Geometry/plot";
import { toScreenX } from "../Geometry/viewport";
import type { ChartFrame } from "./ChartFrame";
import type { MetricLayer } from "./layers";

/** Share of the width over which the curve bends. At its ends it is horizontal. */
const EASE = 0.3;

/** A curve for each pair of values, beginning at the left edge. */
export function getTrendPaths({ props, sections, view, plot }: ChartFrame, layer: MetricLayer) {
  const lastX = sections.at(-1)?.points[layer.metric]?.at(-1)?.x;
  const place = (value: number) =>
    clamp(toScreenY(plot, layer.range, value, layer.isInverted), 0, plot.totalHeight - 2 * MARGIN);
  return (props.metric.trendLines ?? []).flatMap(({ start, end, isPrimary = false }) => {
    const isExtended = isPrimary ? props.extendPrimaryLineRight : props.extendSecondaryLineRight;
    if (start === undefined || end === undefined || sections.length === 0) return [];
    const x = isExtended || lastX === undefined ? view.width : toScreenX(view, lastX);
    const [from, to, ease] = [place(start), place(end), EASE * view.width];
    return [{ path: `M0 ${from}C${ease} ${from} ${x - ease} ${to} ${x} ${to}`, isPrimary }];
  });
}
