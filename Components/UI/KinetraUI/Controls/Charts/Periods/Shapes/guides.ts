/*
 * Computes the height, text and side of the horizontal guides for each metric layer. Values are
 * spread over the metric's range and then placed with the same scale as its marks, so an inverted
 * metric has its guides inverted too.
 */
import type { TextAlign } from "@ui/Controls/Charts/Drawing/ChartText";
import { toScreenY } from "../Geometry/plot";
import type { ChartFrame } from "./ChartFrame";
import type { MetricLayer } from "./layers";

export type Guide = { y: number; text: string; x: number; align: TextAlign; isPrimary: boolean };

const EDGE = 16;
const LINE_HEIGHT = 16;

/** Four lines, the lowest first, or two in a low chart. Each metric has its texts on its own side. */
export function getGuides({ plot, props }: ChartFrame, layers: MetricLayer[]): Guide[] {
  const steps = plot.usableHeight < 4 * LINE_HEIGHT ? [0, 2] : [0, 1, 2, 3];
  return layers.flatMap(({ metric, range, isInverted, isPrimary }) =>
    steps.flatMap((step) => {
      // Dividing by 4 leaves the top of the range without a line: 0 to 100 gives 0, 25, 50 and 75.
      const value = range.min + ((range.max - range.min) * step) / 4;
      // In a range from 0 to 0 all lines would coincide, so none is made.
      if (!range.max && !value) return [];
      const text = props.metric.yValueFormatter?.(value, metric, true) ?? String(value);
      const y = toScreenY(plot, range, value, isInverted);
      const side = isPrimary ? { x: EDGE, align: "start" } : { x: plot.width - EDGE, align: "end" };
      return [{ y, text, isPrimary, ...side } as Guide];
    }),
  );
}
