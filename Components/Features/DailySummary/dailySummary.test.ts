/*
 * Tests the day summary from its time-of-day titles through the detail page to opening a day from
 * a list. `newWorld` builds an app whose goal queries answer from plain arrays; `openDay` adds a
 * presenter for three daily totals and returns `props`, a function that gives the current props
 * when called. Hourly values arrive later through `takeHours`, so a test can look at the page
 * before and after.
 */
import { openListedDay } from "@features/DailyActivity/openListedDay";
import {
  type Dayjs,
  dayjs,
  type GoalProgress,
  newCollectionQuery,
  newCollectionQueryable,
  newDailySummaryDocument,
  type TrackingSeries,
  type TrackingType,
} from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import { expect, test, vi } from "vitest";
import { getTimeRef } from "./Day/timeOfDay";
import { DailySummaryDetailPresenter } from "./Details/DailySummaryDetailPresenter";

// Only `Date` is faked, so the clock stands at 18:00 while timers run as usual. The time names no
// zone and is therefore local, as is the start of the day below.
vi.useFakeTimers({ now: new Date("2026-12-16T18:00:00"), toFake: ["Date"] });
const today = dayjs().startOf("day");

/**
 * Values lie one hour apart: [0, 400] means 0 in the first hour and 400 in the second. A single
 * value at the start of a day serves as its total.
 */
const seriesOf = (type: TrackingType, values: number[], start: Dayjs): TrackingSeries => ({
  type,
  unit: "",
  values: values.map((value, hour) => ({ time: start.add(hour, "hour"), value })),
});

function newWorld(goals: Partial<GoalProgress>[] = []) {
  let hours: TrackingSeries[] = [];
  // The callback reads `hours` when it runs, not when the source is made. That is why `takeHours`
  // assigns first and notifies afterwards.
  const source = newCollectionQueryable<TrackingSeries>((observer) => observer.changed(hours));
  const queryOf = <T>(list: T[]) =>
    newCollectionQuery(
      newCollectionQueryable<T>((observer) => observer.changed(list)),
      {},
      {},
    );
  const startScreen = vi.fn();
  const resolver = { resolveInsightExistsForTrackingType: () => true };
  const ui = { startScreen, exitScreen: vi.fn(), setDragBackEnabled: vi.fn(), getResolver: () => resolver };
  const app = newTestApp({ getUi: () => ui as never });
  // The parameter is there for its type alone: it lets the last test read the time from the
  // recorded calls.
  const queryDailySummary = vi.fn((_: Dayjs) => queryOf<TrackingSeries>([]));
  Object.assign(app.getGoals(), {
    queryDetailedTracking: () => newCollectionQuery(source, {}, {}),
    queryGoals: () => queryOf(goals),
    queryDailySummary,
  });
  const takeHours = (...next: TrackingSeries[]) => {
    hours = next;
    source.notify();
  };
  return { app, ui, startScreen, queryDailySummary, queryOf, takeHours };
}

function openDay(day = today, goals: Partial<GoalProgress>[] = []) {
  const world = newWorld(goals);
  const totals = [
    seriesOf("steps_sum", [6000], day),
    seriesOf("resting_heartrate", [52], day),
    seriesOf("activity_score", [84], day),
  ];
  const doc = newDailySummaryDocument(totals, { showActivityScore: true });
  const presenter = new DailySummaryDetailPresenter({ app: world.app, doc });
  return { ...world, presenter, props: newTestView(presenter) };
}

// Hour -1 rolls back to 23 o'clock of the day before, which covers a summary that is not today's.
test.each([
  [3, "weeHoursSummary", "Morning summary"],
  [4, "morningSummary", "Morning summary"],
  [11, "middaySummary", "Today's summary"],
  [19, "eveningSummary", "Evening summary"],
  [-1, "dailySummary", "Daily activity"],
])("a summary up to %i o'clock is a %s", (hour, timeRef, title) => {
  expect(getTimeRef(newTestApp(), today.hour(hour))).toMatchObject({ timeRef, title });
});

test("a value with hours opens their chart, whose choice outlives new hours; back closes the chart first", () => {
  const { presenter, props, takeHours, ui } = openDay();
  const steps = seriesOf("steps_sum", [0, 400], today);
  const heart = seriesOf("heartrate", [0, 61], today);
  // There are three totals but two entries, because the activity score is the hero metric. Neither
  // can be clicked until hours arrive.
  expect(props().metrics.map(({ clickable }) => clickable)).toEqual([false, false]);
  takeHours(steps, heart);
  expect(props().heroMetric?.rawValue).toBe(84);

  // Entry 1 is resting heart rate, whose chart shows the "heartrate" series.
  props().onMetricClicked(1);
  const chart = () => props().fullScreenChart;
  expect(chart()).toMatchObject({ primaryMetricIndex: 1, secondaryMetricIndex: 1 });
  // The hour with a heart rate of 0 has to become a gap in the curve, not a drop to zero.
  expect(
    chart()
      ?.metric.dataProvider()
      .data[0].dataPoints[1].map(({ y }) => y),
  ).toEqual([undefined, 61]);
  chart()?.onMetricChanged(0, "right");
  const version = chart()?.metric.dataProvider().dataVersion;
  // The new series goes in front and moves both choices: heart rate from 1 to 2, steps from 0 to
  // 1. A choice remembered by position would fail here.
  takeHours(seriesOf("distance_sum", [5], today), steps, heart);
  expect(chart()).toMatchObject({ primaryMetricIndex: 2, secondaryMetricIndex: 1 });
  expect(chart()?.metric.dataProvider().dataVersion).toBeGreaterThan(version ?? 0);

  // The empty call list shows that the first press closed the chart without leaving the screen.
  presenter.onHardwareBack();
  expect([chart(), ui.exitScreen.mock.calls]).toEqual([null, []]);
  presenter.onHardwareBack();
  expect(ui.exitScreen).toHaveBeenCalled();
});

const goal = { type: "steps_sum" as TrackingType, target: 10_000, value: 6000, achieved: false };

// The expected numbers are the distance to the target: 10,000 - 6,000 and 12,500 - 10,000. The
// last row is achieved and still expects no text.
test.each([
  ["what is left today", today, goal, "4,000 steps to reach your goal"],
  ["nothing of what was left on another day", today.subtract(1, "day"), goal, undefined],
  [
    "what was exceeded on any day",
    today.subtract(1, "day"),
    { ...goal, value: 12_500, achieved: true },
    "Exceeded by 2,500 steps",
  ],
  ["nothing without a value", today, { ...goal, value: 0 }, undefined],
  ["nothing of fitness points", today, { ...goal, type: "pas_sum" as const, achieved: true }, undefined],
])("the goal tells %s", (_, day, progress, description) => {
  const { props } = openDay(day, [progress]);
  expect(props().detailFooterInfo?.description).toBe(description);
});

test("a day of the list opens with everything of that day, and without its value not at all", () => {
  const { app, startScreen, queryDailySummary, queryOf } = newWorld();
  // Serves as the list of days, although its entries are one hour apart. The 0 at index 1 is the
  // entry that must not open.
  const days = seriesOf("steps_sum", [5000, 0], today);
  const whole = [seriesOf("steps_sum", [5000], today.hour(9)), seriesOf("sleep", [25_000], today.hour(9))];
  queryDailySummary.mockReturnValue(queryOf(whole));
  const openAt = (index: number, key: TrackingType = "steps_sum") =>
    openListedDay(app, { keyTrackingDayIndex: index, keyGoalType: key, allTracking: [days], goal: null });
  expect([openAt(0), openAt(1), openAt(0, "energy_sum")]).toEqual([true, false, false]);
  // Of the three attempts only the first may query, and with the time of the list entry, midnight,
  // although the values returned lie at 9 o'clock.
  expect(queryDailySummary.mock.calls.map(([time]) => time.valueOf())).toEqual([today.valueOf()]);
  expect(startScreen.mock.calls.map(([name, { doc }]) => [name, doc.data.dailySummary])).toEqual([
    ["DailySummaryDetailView", whole],
  ]);
});
