import { newTestTab } from "@features/Activities/newTestTab";
import { type ActivityRecord, dayjs, type Insight, newQueryable, type PeriodDescription } from "@framework";
import { phone } from "@phone/controls";
import { createAccounts } from "@service/account";
import { IMPERIAL } from "@tests/newTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import { expect, onTestFinished, test, vi } from "vitest";
import { InsightDetailPresenter } from "./InsightDetailPresenter";

// where the account lives
vi.hoisted(() => {
  process.env.TZ = "Europe/Amsterdam";
});

const NOW = new Date("2026-12-16T18:00:00");
vi.useFakeTimers({ now: NOW, toFake: ["Date"] });
const [account] = createAccounts({ now: NOW, seed: 7, activities: 300 });

async function newWorld() {
  const resolver = { resolveOpenDetailsPage: vi.fn(), resolveActivitiesLine: vi.fn() };
  const ui = { getResolver: () => resolver, setDragBackEnabled() {} };
  const { app, store } = newTestTab({ prepare: (one) => Object.assign(one, { getUi: () => ui }) });
  await store(account.activities as unknown as ActivityRecord[]);
  await app.getStoreManager().getCollection("weight_measurements").sync(account.weights);
  app.getInsights().start();
  const askInsights = () =>
    new Promise<Insight[]>((resolve) => app.getInsights().queryInsights({}).observe({ changed: resolve }));
  const insights = await askInsights();
  const open = (insight: Insight) => newTestView(new InsightDetailPresenter({ app, insight }));
  return { app, askInsights, insights, open, resolver, store };
}

test("pages that stay open say on Sunday what pages say that are opened then", async () => {
  const { askInsights, insights, open } = await newWorld();
  const openAll = (list: Insight[]) =>
    ["steps", "distance", "number"].map((type) => open(list.find((one) => one.type === type)!));
  const told = (pages: ReturnType<typeof openAll>) =>
    pages.map((page) => {
      const { values, h1, currentPeriod, dailyWeeklySummaryMetrics: weeks } = page();
      return { values, h1, currentPeriod, weeks: weeks.map(({ label, value }) => `${label}: ${value}`) };
    });
  const stayed = openAll(insights);
  await vi.waitFor(() => expect(told(stayed).every(({ weeks }) => weeks.length > 1)).toBe(true));
  const before = told(stayed);

  onTestFinished(() => void vi.setSystemTime(NOW));
  vi.setSystemTime(new Date("2026-12-20T08:00:00"));
  for (const appState of ["background", "active"] as const) phone.set({ appState });
  const opened = openAll(await askInsights());
  await vi.waitFor(() => {
    expect(told(opened).every(({ weeks }) => weeks.length > 0)).toBe(true);
    expect(told(stayed)).toEqual(told(opened));
  });
  expect(told(stayed)).not.toEqual(before);
});

test("every insight that has a page shows its chart, its figures and what it is made of", async () => {
  const { insights, open } = await newWorld();
  const pages = insights
    .filter(({ disableDetails, displayType }) => !disableDetails && displayType !== "goal-short")
    .map((insight) => ({ name: `${insight.activityType} ${insight.type}`, props: open(insight) }));
  expect(pages.length).toBeGreaterThan(14);
  await vi.waitFor(() => {
    const empty = pages.filter(({ props }) => {
      const { chart, title, values, documents, showActivitiesList } = props();
      const { data } = chart.metric.dataProvider();
      return !title || !values[0]?.value || !data.length || (showActivitiesList && !documents.length);
    });
    // single nights are in the details of the days, which only the service has
    expect(empty.map(({ name }) => name)).toEqual(["none sleep"]);
  }, 10_000);
});

test("the chart and the list find each other, and a chosen period dims the rest", async () => {
  const { app, open, resolver } = await newWorld();
  const props = open(app.getInsights().getInsightForTrackingType("steps_sum")!);
  await vi.waitFor(() => expect(props().yearlySummaryMetrics).not.toEqual([]));
  await vi.waitFor(() => expect(props().chart.metric.dataProvider().data).not.toEqual([]));

  const yesterday = dayjs().subtract(1, "day");
  const { findDocumentIndexForTime, documents } = props();
  const found = documents[findDocumentIndexForTime(yesterday.unix())!];
  props().onSelectLine(found);
  const [opened] = resolver.resolveOpenDetailsPage.mock.lastCall!;
  expect(dayjs(opened.data.date ?? opened.data.start_datetime_user).isSame(yesterday, "day")).toBe(true);

  const [thisWeek] = props().dailyWeeklySummaryMetrics;
  props().onSelectSummaryMetric(thisWeek);
  const { metric, getDataPointState } = props().chart;
  const lit = metric
    .dataProvider()
    .data.flatMap(({ dataPoints: [points] }, section) =>
      points.filter((_, index) => getDataPointState?.(section, 0, index)),
    );
  expect(lit.map(({ x }) => dayjs.unix(x).format("ddd"))).toEqual(["Sun", "Mon", "Tue", "Wed"]);
  props().onSelectSummaryMetric(null);
  expect(props().chart.getDataPointState?.(0, 0, 0)).toBe(true);
});

test("last week is compared though a newer run brings no week, but only if enough of it was tracked", async () => {
  const { app, open, store } = await newWorld();
  const user = newQueryable({ profileInfo: { content: account.profile } }, "user");
  vi.spyOn(app.getUserManager(), "query").mockImplementation(() => user.query() as never);
  const features = { age: "30-39", gender: "M" };
  const newRecord = (day: string, distance: string) => ({
    id: day,
    activity_id: 1,
    start_datetime_user: `${day}T08:00:00+01:00`,
    links: { self: day },
    cohort: "",
    features: { ...features, distance },
    medians: { steps_total: 50_000 },
    percentiles: { steps_total: 80 },
  });
  const records = app.getStoreManager().getCollection("activityCohorts");
  const ofThisWeek = [newRecord("2026-12-14", "week"), newRecord("2026-12-16", "5km")];
  const props = open(app.getInsights().getInsightForTrackingType("steps_sum")!);
  const tells = (text?: string) =>
    vi.waitFor(() => expect(props().cohortData?.description.match(/\d+%/)?.[0]).toBe(text));
  await records.sync(ofThisWeek);
  await tells("20%");
  await records.sync([newRecord("2026-12-12", "week")]);
  await tells(undefined);
  await records.sync(ofThisWeek);
  await tells("20%");
  const since = ({ start_datetime_user }: { start_datetime_user: string }) =>
    start_datetime_user > "2026-12-10";
  await store(account.activities.filter(since) as unknown as ActivityRecord[]);
  await tells(undefined);
});

test("nights are looked for as far back as the last one", async () => {
  const { app, open } = await newWorld();
  const sleep = app.getInsights().getInsightForTrackingType("sleep")!;
  const sixWeeksAgo = dayjs().subtract(6, "week");
  const old = account.activities.filter((one) => sixWeeksAgo.isAfter(one.start_datetime));
  await app
    .getStoreManager()
    .getCollection("activities")
    .sync(old as unknown as ActivityRecord[]);
  const pages = vi.spyOn(app.getGoals(), "queryDetailedTracking");
  open(sleep);
  const offsets = () =>
    pages.mock.calls.map(([{ periods }]) => (periods[0] as PeriodDescription).offsetCount);
  await vi.waitFor(() => expect(offsets()).toEqual([3, 7]));
});

test("a page names the period that its chart shows, also when there is but one", async () => {
  const { app, insights, open } = await newWorld();
  const steps = open(app.getInsights().getInsightForTrackingType("steps_sum")!);
  await vi.waitFor(() => expect(steps().chart.metric.dataProvider().data).not.toEqual([]));
  expect(steps().currentPeriod).toBe("This week");
  steps().onPeriodChanged(0);
  expect(steps().currentPeriod).toBe("Week 51, 2024");

  const [newest] = account.weights.toReversed();
  const weighing = { ...newest, datetime_user: "2025-03-04T07:00:00", weight_kg: 71 };
  const weight = open(insights.find(({ type }) => type === "weight")!);
  await app.getStoreManager().getCollection("weight_measurements").sync([weighing]);
  await vi.waitFor(() => expect(weight().currentPeriod).toBe("2025"));
  const opensAt = () => dayjs.unix(weight().chart.metric.viewportStartX).format("YYYY-MM-DD");
  expect(opensAt()).toBe("2024-12-17");
  expect(weight().chart.metric.dataProvider().data).toMatchObject([{ length: 365 }]);
  expect(weight()).toMatchObject({ values: [{ value: "71", trend: "same" }], h1: "Your weight so far" });
  const onNewYearsEve = { ...weighing, datetime_user: "2025-12-31T07:00:00" };
  await app.getStoreManager().getCollection("weight_measurements").sync([onNewYearsEve]);
  await vi.waitFor(() => expect(opensAt()).toBe("2025-01-06"));
  await app.getStoreManager().getCollection("weight_measurements").sync([]);
  await vi.waitFor(() =>
    expect(weight()).toMatchObject({ values: [{ value: "--" }], h1: "", documents: [] }),
  );
});

test("a page tells no more of ski days that are deleted while it is open", async () => {
  const { app, insights, open } = await newWorld();
  const page = open(insights.find(({ type }) => type === "descent")!);
  await vi.waitFor(() =>
    expect(page()).toMatchObject({ h1: "Down Everest on skis", documents: { length: 4 } }),
  );
  const { value } = page().values[0];
  await app.getStoreManager().getCollection("activities").sync([]);
  await vi.waitFor(() => expect(page()).toMatchObject({ h1: "", documents: [] }));
  expect([value, page().values[0].value]).toEqual(["34,791", "0"]);
});

test("an open page follows the user to other units", async () => {
  const { app, insights, open } = await newWorld();
  const units = newQueryable(app.getUserPreferences(), "units");
  Object.assign(app, {
    getUserPreferences: () => units.getState(),
    getUserPreferencesQuery: () => units.query(),
  });
  const page = open(insights.find(({ type }) => type === "distance")!);
  await vi.waitFor(() => expect(page().documents).not.toEqual([]));
  units.setState(IMPERIAL);
  expect(page().values[0].unit).toBe("mi");
});
