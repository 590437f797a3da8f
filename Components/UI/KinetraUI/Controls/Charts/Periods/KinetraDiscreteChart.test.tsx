/*
 * Draws the chart in a real browser and checks it from outside: by the paths it draws, the days it
 * tells screen readers, and the callbacks it makes. Most tests use three weeks from June 1, 2026
 * and a chart 350 pixels wide that opens in the third week, so a day takes 50 pixels. Drawing,
 * gliding and scaling take time, which is why most expectations are polled.
 */
import { dragMouse } from "@phone/testing/gestures";
import { View } from "react-native";
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import type { DiscreteChartMetric, DiscreteChartPoint, DiscreteChartSection } from "./DiscreteChartMetric";
import { KinetraDiscreteChart } from "./KinetraDiscreteChart";
import type { KinetraDiscreteChartProps } from "./KinetraDiscreteChartProps";
import type { DiscreteChartType } from "./MetricVisual";

const DAY = 86_400;
/**
 * Local midnight of June 1, as months count from 0. The dates in the tests are local as well.
 */
const START = new Date(2026, 5, 1).getTime() / 1000;

const weeks = [0, 1, 2].map((week) => ({
  start: START + 7 * week * DAY,
  length: 7,
  dataPoints: [[5, 3, 8, 2, 9, 4, 6].map((y, day) => ({ x: START + (7 * week + day) * DAY, y }))],
}));

const newMetric = (
  data: DiscreteChartSection[],
  rest: Partial<DiscreteChartMetric> = {},
): DiscreteChartMetric => ({
  // The number of periods serves as the version, so a test that adds periods also changes the
  // version.
  dataProvider: () => ({ data, dataVersion: data.length }),
  labelsProvider: () => [{ x: START + 15 * DAY, label: "Tue\n16" }],
  dataStartX: START,
  dataEndX: START + 20 * DAY,
  viewportStartX: START + 14 * DAY,
  ...rest,
});

const props: KinetraDiscreteChartProps = {
  label: "Steps",
  metric: newMetric(weeks),
  metricVisuals: [{ chartType: "bar" }],
  primaryMetricIndex: 0,
  timeUnitLength: DAY,
  timeUnitsPerPage: 7,
  colorTheme: "light",
  isInteractive: true,
  showAxes: true,
  style: { width: 350, height: 200 },
};

const shapes = (container: Element) =>
  [...container.querySelectorAll("path")].map((path) => path.getAttribute("d"));
/**
 * Reads from the path of the primary bars the height at which each bar's vertical line meets its
 * rounded top. Smaller numbers are higher on the screen. Without such a path the list is empty.
 */
const barTops = (container: Element) =>
  [
    ...(container.querySelector("[data-testid*=primaryBars]")?.getAttribute("d") ?? "").matchAll(
      /V([\d.-]+)A/g,
    ),
  ].map(([, top]) => Number(top));

const days = (values: (number | undefined)[]): DiscreteChartPoint[] =>
  values.map((y, day) => ({ x: START + (14 + day) * DAY, y }));

/**
 * Each entry holds a name and, for each period, its lists of points, one list for each metric.
 */
const troubled: [string, DiscreteChartPoint[][][]][] = [
  ["nothing", []],
  ["periods without values", [[[]], [[]]]],
  ["one value", [[days([5])]]],
  ["equal values", [[days([5, 5, 5])]]],
  ["gaps", [[days([5, Number.NaN, undefined, 7])]]],
  ["times out of order", [[days([5, 6, 7]).reverse()]]],
  ["plots of different lengths", [[days([5, 6, 7]), days([8, 9]), []]]],
];
const types: DiscreteChartType[] = [
  "bar",
  "dot",
  "curve",
  "curve-with-past",
  "inverse-curve-with-past",
  "area",
];

test.each(troubled)("draws what can be drawn of %s, as any kind of chart", async (_, lists) => {
  const data = lists.map((dataPoints) => ({ start: START + 14 * DAY, length: 7, dataPoints }));
  const { container } = await render(
    <View>
      {types.map((chartType) => (
        <KinetraDiscreteChart
          key={chartType}
          {...props}
          metric={newMetric(data, { trendLines: [{ start: 1, end: 2 }] })}
          metricVisuals={[{ chartType }]}
          showPreviousPeriod
          showPointIndicators
          fillTopArea
        />
      ))}
    </View>,
  );
  // The charts appear only after they have been measured and pending interactions are over.
  await expect.poll(() => container.querySelectorAll("svg").length).toBe(types.length);
  await new Promise((resolve) => setTimeout(resolve, 150)); // until the scale has changed
  // One bad number anywhere in the joined path data fails the test, whichever kind of chart drew
  // it.
  expect(shapes(container).join()).not.toMatch(/NaN|Infinity|undefined/);
});

/**
 * The slider role exists only on interactive charts that are already drawn. Before that this is
 * undefined, and polling goes on.
 */
const timeInView = (container: Element) =>
  container.querySelector("[role=slider]")?.getAttribute("aria-valuetext");

test("tells the days in view, which stay when the chart is drawn wider or more of them come", async () => {
  const onSnapToX = vi.fn();
  const onSectionChanged = vi.fn();
  const reports = { onSnapToX, onSectionChanged };
  const { container, rerender } = await render(<KinetraDiscreteChart {...props} {...reports} />);
  await expect.poll(() => timeInView(container)).toBe("June 15, 2026 – June 21, 2026");
  expect(onSectionChanged).toHaveBeenLastCalledWith(2);
  // June 18 is the middle day of June 15 to 21. The false says that the user has not dragged yet.
  expect(onSnapToX).toHaveBeenLastCalledWith(START + 17 * DAY, false);

  // 100 pixels to the right are two days back, from June 15 to June 13.
  await dragMouse(container.querySelector("svg")!, { x: 100 }, { steps: 30, rest: 200 });
  await expect.poll(() => timeInView(container)).toBe("June 13, 2026 – June 19, 2026");
  expect(onSnapToX).toHaveBeenLastCalledWith(START + 15 * DAY, true);

  // The new metric begins 70 days earlier and names another opening time, and the chart gets
  // narrower. None of this may move the days in view, as the chart holds on to the time at its
  // left edge.
  const earlier = newMetric(weeks, { dataStartX: START - 70 * DAY, viewportStartX: START });
  await rerender(
    <KinetraDiscreteChart {...props} {...reports} metric={earlier} style={{ width: 280, height: 200 }} />,
  );
  await expect.poll(() => container.querySelector("svg")?.clientWidth).toBe(280);
  expect(timeInView(container)).toBe("June 13, 2026 – June 19, 2026");
});

test("values that come late are drawn to scale from their first frame on", async () => {
  const { container, rerender } = await render(<KinetraDiscreteChart {...props} metric={newMetric([])} />);
  await expect.poll(() => container.querySelector("svg")).not.toBeNull();
  await rerender(<KinetraDiscreteChart {...props} />);
  // Read at once and not polled, so that a first frame with a missing or unfit scale would be
  // caught. Seven bars are the week in view.
  expect(barTops(container)).toHaveLength(7);
  expect(Math.min(...barTops(container))).toBeGreaterThan(0);
});

test("glides to a time that it is given, and by the arrow keys from week to week", async () => {
  const { container, getByRole, rerender } = await render(<KinetraDiscreteChart {...props} />);
  await expect.poll(() => timeInView(container)).toMatch(/June 15/);
  // Centring June 7 puts the left edge 3.5 days before the end of its slot's start, at noon on
  // June 3, so June 4 is the first day told.
  await rerender(<KinetraDiscreteChart {...props} centerOnX={START + 6 * DAY} />);
  await expect.poll(() => timeInView(container)).toBe("June 4, 2026 – June 10, 2026");
  (getByRole("slider", { name: "Steps" }).element() as HTMLElement).focus();
  // The week of June 8 already begins within the view, so the next page is the one of June 15.
  await userEvent.keyboard("{ArrowRight}");
  await expect.poll(() => timeInView(container)).toBe("June 15, 2026 – June 21, 2026");
});

test("finds its place again when another screen has covered it on its way", async () => {
  const { container, rerender } = await render(<KinetraDiscreteChart {...props} />);
  await expect.poll(() => timeInView(container)).toMatch(/June 15/);
  const onItsWay = { ...props, centerOnX: START + 6 * DAY };
  await rerender(<KinetraDiscreteChart {...onItsWay} />);
  await rerender(<KinetraDiscreteChart {...onItsWay} style={{ width: 0, height: 0 }} />);
  // Longer than the glide takes, so it comes to its end while the chart has no size. Its target is
  // a time and not an offset, and therefore survives.
  await new Promise((resolve) => setTimeout(resolve, 400));
  await rerender(<KinetraDiscreteChart {...onItsWay} />);
  await expect.poll(() => timeInView(container)).toBe("June 4, 2026 – June 10, 2026");
});

test("leaves out months evenly where they do not fit", async () => {
  const months = [
    "Jan.\n2026",
    "Feb.",
    "März",
    "Apr.",
    "Mai",
    "Juni",
    "Juli",
    "Aug.",
    "Sept.",
    "Okt.",
    "Nov.",
  ];
  // A year on 320 pixels leaves about 27 for a month, too few for each name. Every second one is
  // expected to stay.
  const labels = months.map((label, month) => ({ x: new Date(2026, month, 1).getTime() / 1000, label }));
  const metric = newMetric(weeks, { labelsProvider: () => labels, viewportStartX: labels[0].x });
  const { container } = await render(
    <KinetraDiscreteChart
      {...props}
      metric={metric}
      timeUnitsPerPage={365}
      style={{ width: 320, height: 200 }}
    />,
  );
  // The two lines of a label are separate texts, so "Jan." and "2026" are looked for one by one.
  const written = () => [...container.querySelectorAll("text")].map(({ textContent }) => textContent);
  await expect
    .poll(written)
    .toEqual(expect.arrayContaining(["Jan.", "2026", "März", "Mai", "Juli", "Sept.", "Nov."]));
  expect(written()).not.toContain("Apr.");
});
