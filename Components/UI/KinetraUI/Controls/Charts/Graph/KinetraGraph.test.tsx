/*
 * Renders the graph in a browser, moves fingers over it and checks what the user sees and what the
 * callbacks get. Most of the numbers follow from one series of 3600 seconds on a graph 300 points
 * wide, which makes 12 seconds per point. Reports arrive after a frame or a timer, so they are
 * polled for.
 */
import type { ActivityDetails, ActivityRecord, TimeSeries } from "@framework";
import { moveFingers } from "@phone/testing/gestures";
import { newTestApp } from "@tests/newTestApp";
import { createRef } from "react";
import { View } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import type { KinetraGraphProps } from "./GraphProps";
import { KinetraGraph } from "./KinetraGraph";

const app = newTestApp();

/**
 * The app makes a real heart rate metric from a single sample; then its data is replaced by the
 * samples of the test.
 */
function newMetric(heartrate: TimeSeries) {
  const activity = { activity_type_id_hx: 0 } as ActivityRecord;
  const [metric] = app.getMetrics().availableGraphMetrics(activity, {
    time_series: { heartrate: [[0, 120]] },
  } as ActivityDetails);
  return { ...metric, data: heartrate };
}

/** An hour in which the heart rate is 100 plus the number of the minute. */
const hour = newMetric(Array.from({ length: 3601 }, (_, second) => [second + 60, 100 + second / 60]));

async function renderGraph(props: Partial<KinetraGraphProps> = {}) {
  const onLensValuesChanged = vi.fn();
  const graph = createRef<KinetraGraph>();
  // The later props win. Each change is laid over the first props of the test, not over the change
  // before it.
  const draw = (change?: Partial<KinetraGraphProps>) => (
    <KinetraGraph
      ref={graph}
      strings={app.strings()}
      colorTheme="dark"
      primaryMetric={hour}
      isInteractive
      onLensValuesChanged={onLensValuesChanged}
      style={{ width: 300, height: 200 }}
      {...props}
      {...change}
    />
  );
  const { rerender } = await render(draw());
  // The graph has the role of a slider only if it is interactive, which it is by default here.
  const surface = page.getByRole(props.isInteractive === false ? "img" : "slider").first();
  await expect.element(surface).toBeVisible();
  const change = (next: Partial<KinetraGraphProps>) => rerender(draw(next));
  return { surface, graph, onLensValuesChanged, change };
}

// Dragging 50 points to the left moves the middle by 600 seconds, from 1800 to 2400. That is
// minute 40, with a value of 100 + 40. The sample's own time is 2460, since the series starts at
// 60.
test("a finger reads the sample under the lens, which stays when it is lifted", async () => {
  const { surface, onLensValuesChanged } = await renderGraph();
  // A fling would carry the view past 40:00, so the finger rests before it is lifted.
  await moveFingers(surface.element(), [[200, 50]], [[150, 50]], { rest: 80 });
  await expect.element(page.getByText("40:00")).toBeVisible();
  await expect.element(surface).toHaveAttribute("aria-valuetext", "0:40:00, Heart Rate 140 bpm");
  await expect
    .poll(() => onLensValuesChanged.mock.lastCall)
    .toEqual([{ index: 2400, x: 2460, y: 140 }, null, 2460]);
});

// The distance grows from 100 to 200 points, so the scale becomes 2. Half of the hour stays in
// view around 1800, from 900 to 2700.
test("two fingers zoom around the middle and take the lens away", async () => {
  const onViewportChanged = vi.fn();
  const { surface, onLensValuesChanged } = await renderGraph({ onViewportChanged });
  const pinch = () =>
    moveFingers(surface.element(), [[100, 50], [200, 50]], [[50, 50], [250, 50]]); // biome-ignore format: fingers
  await pinch();
  await expect.poll(() => onViewportChanged.mock.lastCall).toEqual([900, 2700]);
  expect(onLensValuesChanged.mock.lastCall).toEqual([null, null, null]);
});

// Setting a range does not call onViewportChanged. A touch that goes nowhere makes the graph
// report where it stands.
test("a range is shown until a lens is held", async () => {
  const onViewportChanged = vi.fn();
  const { surface } = await renderGraph({ viewport: { start: 900, end: 2700 }, onViewportChanged });
  await moveFingers(surface.element(), [[200, 50]], [[200, 50]], { rest: 80 });
  await expect.poll(() => onViewportChanged.mock.lastCall).toEqual([900, 2700]);
});

// No lens has been read yet, so the graph still follows the prop, and null takes it back to the
// whole hour.
test("without a range the whole is shown again", async () => {
  const onViewportChanged = vi.fn();
  const { surface, change } = await renderGraph({ viewport: { start: 900, end: 2700 }, onViewportChanged });
  await change({ viewport: null });
  await moveFingers(surface.element(), [[200, 50]], [[200, 50]], { rest: 80 });
  await expect.poll(() => onViewportChanged.mock.lastCall).toEqual([0, 3600]);
});

test("a graph that was made on a hidden page is whole when that is shown", async () => {
  const draw = (display: "none" | "flex") => (
    <View style={{ display }}>
      <KinetraGraph
        strings={app.strings()}
        colorTheme="light"
        primaryMetric={hour}
        style={{ width: 300, height: 200 }}
      />
    </View>
  );
  const { rerender, container } = await render(draw("none"));
  // Gives the hidden graph time to be laid out without a size before it is shown.
  await new Promise((resolve) => setTimeout(resolve, 100));
  await rerender(draw("flex"));
  await expect.element(page.getByRole("img").first()).toBeVisible();
  // A width of 0 must not be used as a divisor when the real width arrives, or positions would
  // become NaN.
  expect(container.innerHTML).not.toContain("NaN");
});

test("a graph that is not interactive stands still", async () => {
  const onViewportChanged = vi.fn();
  const { surface } = await renderGraph({ isInteractive: false, onViewportChanged });
  await moveFingers(surface.element(), [[200, 50]], [[100, 50]], { rest: 80 });
  expect(onViewportChanged).not.toHaveBeenCalled();
});

// The maximum at 840 of 3600 seconds lies 70 points from the left, so close to the 64 points of
// the margin that a label centred on it would reach into the corner.
test("the label of an early maximum keeps clear of the corner that is taken", async () => {
  const primaryMetric = newMetric([
    [0, 100],
    [840, 160],
    [3600, 100],
  ]);
  const { surface } = await renderGraph({
    primaryMetric,
    isInteractive: false,
    showMax: true,
    safeArea: { marginHorizontal: 64, marginVertical: 46 },
  });
  // Both edges are measured on the page, so the left edge of the graph is subtracted.
  const label = page.getByText(/^160 /).element().getBoundingClientRect();
  expect(label.left - surface.element().getBoundingClientRect().left).toBeGreaterThan(60);
});
