import { getWeeks, newMetric } from "@tests/kit/sampleWeeks";
import { KinetraGestureResponder } from "@ui/Controls/Charts/Gestures/KinetraGestureResponder";
import { KinetraDiscreteChart } from "@ui/Controls/Charts/Periods/KinetraDiscreteChart";
import type { ReactElement } from "react";
import { createRoot } from "react-dom/client";
import { View } from "react-native";
import { newFiveHourGraph } from "../fiveHourGraph";
import { type BenchLine, medianOf, ratio } from "../measuring";

const style = { width: 390, height: 300 };
const DRAG_TIME = 800;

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

const empty = (
  <KinetraGestureResponder onDrag={() => {}}>
    <View style={style} />
  </KinetraGestureResponder>
);

const nextFrame = () => new Promise(requestAnimationFrame);

function show(element: ReactElement) {
  const root = createRoot(document.getElementById("root")!);
  root.render(element);
  return () => root.unmount();
}

const getDrawing = () => document.querySelector("#root svg path");

async function firstFrameTime(chart: ReactElement) {
  const start = performance.now();
  const remove = show(chart);
  while (!getDrawing()) await nextFrame();
  await nextFrame();
  const time = performance.now() - start;
  remove();
  return time;
}

/** How many frames come while a finger moves to and fro, a little in each. */
async function countFrames(view: ReactElement) {
  const remove = show(view);
  for (let frame = 0; frame < 12; frame++) await nextFrame();
  const target = document.querySelector("#root svg") ?? document.querySelector("#root > * > *")!;
  const send = (type: string, frame: number) =>
    target.dispatchEvent(
      new MouseEvent(type, { bubbles: true, clientX: 200 + 150 * Math.sin(frame / 15), clientY: 100 }),
    );
  const before = target.innerHTML;
  send("mousedown", 0);
  const end = performance.now() + DRAG_TIME;
  let frames = 0;
  while (performance.now() < end) {
    send("mousemove", ++frames);
    await nextFrame();
  }
  if (view !== empty && target.innerHTML === before) throw new Error("Nothing moved.");
  send("mouseup", frames);
  remove();
  return frames;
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
    async measure() {
      const shown = await ratio(
        () => countFrames(chart),
        () => countFrames(empty),
      );
      return Math.max(0, 100 * (1 - shown));
    },
  },
]);
