import { newTestTab } from "@features/Activities/newTestTab";
import { type ActivityRecord, dayjs, type Insight } from "@framework";
import { createAccounts } from "@service/account";
import { newTestView } from "@ui/Binding/newTestView";
import { expect, test, vi } from "vitest";
import { InsightDetailPresenter } from "./InsightDetailPresenter";

vi.useFakeTimers({ now: new Date("2026-12-16T18:00:00"), toFake: ["Date"] });
const [account] = createAccounts({ now: new Date(), seed: 7, activities: 300 });

async function newWorld() {
  const resolver = { resolveOpenDetailsPage: vi.fn(), resolveActivitiesLine: vi.fn() };
  const ui = { getResolver: () => resolver, setDragBackEnabled() {} };
  const { app, store } = newTestTab({ prepare: (one) => Object.assign(one, { getUi: () => ui }) });
  await store(account.activities as unknown as ActivityRecord[]);
  await app.getStoreManager().getCollection("weight_measurements").sync(account.weights);
  app.getInsights().start();
  const insights = await new Promise<Insight[]>((resolve) =>
    app.getInsights().queryInsights({}).observe({ changed: resolve }),
  );
  const open = (insight: Insight) => newTestView(new InsightDetailPresenter({ app, insight }));
  return { app, insights, open, resolver };
}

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
    // single nights stand in the details of the days, which only the service has
    expect(empty.map(({ name }) => name)).toEqual(["none sleep"]);
  });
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
