/*
 * Draws a dotted horizontal line across the view at the metric's average, on the scale of its
 * series and in the gradient named by `color`.
 */
import { Line } from "react-native-svg";
import type { Scene } from "../Scene";
import type { GraphSeries } from "../series";

type AverageLineProps = { scene: Scene; series: GraphSeries; color: string };

export function AverageLine({ scene: { frame, getName }, series, color }: AverageLineProps) {
  const { average } = series.metric;
  // An average of zero draws no line either.
  if (!average) return null;
  const y = frame.getY(average, series.range);
  return (
    <Line
      testID={getName("averageLine")}
      x2={frame.size.width}
      y1={y}
      y2={y}
      stroke={`url(#${color})`}
      strokeDasharray="1 4"
      strokeLinecap="round"
    />
  );
}
