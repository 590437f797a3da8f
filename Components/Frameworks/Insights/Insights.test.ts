import { newTestTab } from "@features/Activities/newTestTab";
import { createAccounts } from "@service/account";
import { expect, test, vi } from "vitest";
import { type Dayjs, dayjs } from "../Periods/dayjs";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { Rankings } from "../Records/Rankings";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import type { Insight } from "./Insight";
import type { InsightOptions } from "./InsightGenerator";

const NOW = dayjs();
const [account] = createAccounts({ now: NOW.toDate(), seed: 7, activities: 300 });
const activities = account.activities as unknown as ActivityRecord[];

async function newInsights() {
  const { app, store } = newTestTab();
  const items = app.getStoreManager();
  await store(activities);
  await items.getCollection("weight_measurements").sync(account.weights);
  await items.setItem(StoreManagerKeys.Rankings, account.rankings as Rankings);
  const insights = app.getInsights();
  insights.start();
  const query = (options: InsightOptions) =>
    new Promise<Insight[]>((resolve) => insights.queryInsights(options).observe({ changed: resolve }));
  return { app, insights, query };
}

const startOf = ({ start_datetime_user }: ActivityRecord) => dayjs(start_datetime_user);
const distanceSince = (since: Dayjs, until: Dayjs, types: number[]) =>
  activities
    .filter((one) => types.includes(one.activity_type_id_hx))
    .filter((one) => !startOf(one).isBefore(since) && startOf(one).isBefore(until))
    .reduce((sum, { aggregates }) => sum + (aggregates?.distance_total ?? 0), 0);

test("what the insights say of a sport is found again in its activities", async () => {
  const { insights, query } = await newInsights();
  const list = await query({ nowTime: NOW });
  expect(list.map(({ type, activityType }) => `${activityType} ${type}`).sort()).toEqual([
    "cycling distance",
    "cycling speed",
    "none weight",
    "running distance",
    "running pace",
  ]);
  const distance = list.find(({ type, activityType }) => type === "distance" && activityType === "running")!;
  const [info] = distance.infos!;
  const { periodOffset = 0, periodCount = 0 } = info.currentSplit.options;
  const since = NOW.subtract(periodOffset, "day").startOf("day");
  expect(info.newValue).toBeCloseTo(distanceSince(since, NOW, [0, 7]));
  expect(info.oldValue).toBeCloseTo(distanceSince(since.subtract(periodCount, "day"), since, [0, 7]));

  const rows = await new Promise((resolve) =>
    insights.querySummaryDataForInsight(distance, NOW)!.observe({ changed: resolve }),
  );
  const thisYear = distanceSince(NOW.startOf("year"), NOW, [0, 7]);
  expect(rows).toContainEqual(
    expect.objectContaining({ period: "year", periodOffset: 0, value: expect.closeTo(thisYear) }),
  );

  const weight = list.find(({ type }) => type === "weight")!;
  const [newest] = [...account.weights].reverse();
  expect(weight.valueComparisons!.default!.newValue).toBe(newest.weight_kg);
});

test("a sport that is left out, and a kind that is not wanted, are not told", async () => {
  const { query } = await newInsights();
  const list = await query({ nowTime: NOW, activityTypes: [0, 7], insightTypesToExclude: ["speed"] });
  expect(list.map(({ type, activityType }) => `${activityType} ${type}`)).toEqual(["cycling distance"]);
});

test.each<[string, number[], string, "increase" | "decrease" | "same", number, number]>([
  ["one weighing", [80], "single-value", "same", 80, 80],
  ["five", [80, 81, 80, 80, 80.2], "discrete", "increase", 80, 80.2],
  ["ten, now below the mean", [80, 82, 81, 82, 81, 82, 81, 82, 81, 80.5], "trend", "decrease", 82, 80.5],
])("%s", async (_, weights, displayType, direction, oldValue, newValue) => {
  const { app, insights } = await newInsights();
  const now = dayjs("2026-06-15T12:00:00");
  const list = weights.map((weight_kg, day) => ({
    weight_kg,
    datetime_user: now.subtract(weights.length - day, "day").format(),
  }));
  await app.getStoreManager().getCollection("weight_measurements").sync(list.toReversed());
  await vi.waitFor(() => {
    const insight = insights.getInsightForTrackingType("weight", { now })!;
    expect(insight.displayType).toBe(displayType);
    expect(insights.getInsightComparisonForUsage(insight, "headline")).toMatchObject({
      oldValue,
      newValue,
      changeType: { direction },
    });
  });
});
