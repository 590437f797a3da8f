/*
 * Measures two interactive charts in the browser: the time until their first frame, and the share
 * of frames they lose while dragged. Every entry in charts yields both lines, so a chart added
 * there is measured in both ways.
 */
import { getWeeks, newMetric } from "@tests/kit/sampleWeeks";
import { KinetraDiscreteChart } from "@ui/Controls/Charts/Periods/KinetraDiscreteChart";
import type { ReactElement } from "react";
import { newFiveHourGraph } from "../fiveHourGraph";
import { getDroppedFrames, nextFrame, show, viewSize as style } from "../frames";
import { type BenchLine, medianOf } from "../measuring";

const weeks = getWeeks(({ steps_total }) => steps_total);

const charts = {
  "the graph of a five-hour run": newFiveHourGraph(style),
  "the period chart with two years of days": (
    <KinetraDiscreteChart
      metric={newMetric(weeks, { valuesRange: { overAchievement: 10_000 } })}
      metricVisuals={[{ chartType: "bar", colorType: "progress" }]}
      primaryMetricIndex={0}
      timeUnitLength={86_400}
      timeUnitsPerPage={7}
      colorTheme="dark"
      isInteractive
      animateYScale
      showAxes
      style={style}
    />
  ),
};

const getDrawing = () => document.querySelector("#root svg path");

async function firstFrameTime(chart: ReactElement) {
  const start = performance.now();
  const remove = show(chart);
  // The path is looked for once per frame. The extra frame after it lets the browser paint what
  // was found.
  while (!getDrawing()) await nextFrame();
  await nextFrame();
  const time = performance.now() - start;
  // A chart left on the page would satisfy getDrawing at once in the next round.
  remove();
  return time;
}

export const lines: BenchLine[] = Object.entries(charts).flatMap(([name, chart]) => [
  {
    name: `first frame of ${name}`,
    limit: 100,
    unit: "ms",
    measure: () => medianOf(() => firstFrameTime(chart)),
  },
  {
    name: `frames that ${name} drops under a finger`,
    limit: 5,
    unit: "%",
    measure: () => getDroppedFrames(chart, "#root svg"),
  },
]);
