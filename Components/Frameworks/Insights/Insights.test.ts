/*
 * Checks the insights of a whole test app against values worked out directly from the same
 * activities, weighings and goals. The account is generated with a fixed seed for one frozen
 * moment, so expected totals can be recomputed with small helpers rather than written down. Tests
 * start from a fresh app filled by a shared helper, then either query once or keep an observer
 * that records its deliveries. Several store hand-made outings or days instead, to pin down when a
 * change is told and when it is withheld. The clock is shared by all tests, so one that moves it
 * must put it back.
 */
import { newActivity, newTestTab } from "@features/Activities/newTestTab";
import { createAccounts } from "@service/account";
import { expect, test, vi } from "vitest";
import type { AppImpl } from "../Application/AppImpl";
import { type Dayjs, dayjs } from "../Periods/dayjs";
import { daysBetween } from "../Periods/periods";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { GoalRecord } from "../Records/GoalRecord";
import type { Rankings } from "../Records/Rankings";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import type { Insight } from "./Insight";
import type { InsightOptions, InsightSummaryRow } from "./InsightGenerator";

// where the account lives
vi.hoisted(() => {
  // Hoisted code runs before the imports are evaluated, so a module that reads the time zone while
  // loading already finds this one.
  process.env.TZ = "Europe/Amsterdam";
});

// on an evening in a season: what the account can tell depends on both
vi.useFakeTimers({ now: new Date("2026-12-16T18:00:00"), toFake: ["Date"] });
/**
 * A Wednesday evening, so the day and the week are both unfinished. Only Date is faked: setTimeout
 * stays real, and without it no query would get its first delivery.
 */
const NOW = dayjs();
/**
 * The seed keeps the account the same in each run, and passing the frozen time makes its data end
 * near NOW rather than near the real date.
 */
const [account] = createAccounts({ now: NOW.toDate(), seed: 7, activities: 300 });
const activities = account.activities as unknown as ActivityRecord[];

/**
 * Fills the store before the generators start, so their first answers already rest on the
 * account's data.
 */
async function newInsights() {
  const { app, store } = newTestTab();
  const items = app.getStoreManager();
  await store(activities);
  await items.getCollection("weight_measurements").sync(account.weights);
  await items.getCollection("activityGoals").sync(account.goals as GoalRecord[]);
  await items.setItem(StoreManagerKeys.Rankings, account.rankings as Rankings);
  const insights = app.getInsights();
  insights.start();
  // Resolves with the first delivery. Later ones reach the same observer but change nothing, since
  // a promise settles once; a test that stores new data therefore has to query again.
  const query = (options: InsightOptions) =>
    new Promise<Insight[]>((resolve) => insights.queryInsights(options).observe({ changed: resolve }));
  return { app, insights, query, store };
}

/**
 * Waits for the first delivery, so callers can read the last call and count further ones without
 * racing the timer behind it.
 */
async function followInsights() {
  const { app, insights } = await newInsights();
  const deliver = vi.fn<(list: Insight[]) => void>();
  insights.queryInsights({ activityInsightsOnly: true }).observe({ changed: deliver });
  await vi.waitFor(() => expect(deliver).toHaveBeenCalled());
  return { app, insights, deliver };
}

test("a new day has insights of its own, also when nothing was done since", async () => {
  const { insights, deliver } = await followInsights();
  const getTypes = () => deliver.mock.lastCall![0].map(({ type }) => type);
  expect(getTypes()).toContain("number");
  // Three months on, the activities lie far in the past although none has changed. The lists kept
  // for the old day must not be reused.
  vi.setSystemTime(NOW.add(3, "month").toDate());
  insights.notify();
  // Delivery happens inside notify, so the clock can go back before the result is read. Later
  // tests rely on NOW again.
  vi.setSystemTime(NOW.toDate());
  expect(getTypes()).not.toContain("number");
});

/**
 * Returns a function that publishes the profile with the given pause setting. It builds a new
 * content object on each call, so equal settings arrive as different objects and only a comparison
 * by value can tell that nothing changed.
 */
function signIn(app: AppImpl) {
  const web = app.getWebConnector();
  web.publish({ loginId: "runner", authToken: { token: "a", token_type: "b" } });
  app.getUserManager().start();
  return (RUN: boolean) => {
    const content = { ...account.profile, user_prefs: { auto_pauses_enabled: { RUN } } } as never;
    web.publish({ profileInfo: { ...web.getState().profileInfo, content } });
  };
}

test("a profile that says the same again makes nobody think", async () => {
  const { app, deliver } = await followInsights();
  const setAutoPause = signIn(app);
  const countAfter = (isOn: boolean) => {
    setAutoPause(isOn);
    // Read straight after publishing, so this counts only deliveries made synchronously by the
    // change.
    return deliver.mock.calls.length;
  };
  // The first call may itself cause deliveries, so the baseline is taken after it. Repeating true
  // must add none, while switching to false must add at least one.
  const count = countAfter(true);
  expect(countAfter(true)).toBe(count);
  expect(countAfter(false)).toBeGreaterThan(count);
});

test.each([true, false])("with automatic pauses %s, a run alone in its week is the week's", async (isOn) => {
  const { app, insights, query, store } = await newInsights();
  signIn(app)(isOn);
  // The two speeds differ so that the result shows which one was used: 1 / 2.9 is about 0.345 and
  // 1 / 2.6 about 0.385.
  const aggregates = { distance_total: 5100, speed_avg: 2.6, moving_speed_avg: 2.9 };
  await store(
    [0, 8, 15].map((daysAgo) => newActivity(0, NOW.subtract(daysAgo, "day").format(), { aggregates })),
  );
  const pace = (await query({ nowTime: NOW })).find(({ type }) => type === "pace")!;
  const rows = await new Promise<InsightSummaryRow[]>((resolve) =>
    insights.querySummaryDataForInsight(pace, NOW)!.observe({ changed: resolve }),
  );
  const value = 1 / (isOn ? 2.9 : 2.6);
  expect(pace.infos![0].newValue).toBeCloseTo(value);
  expect(rows[0]).toMatchObject({ metricType: "pace", period: "week", value: expect.closeTo(value) });
});

const startOf = ({ start_datetime_user }: ActivityRecord) => dayjs(start_datetime_user);
/**
 * Includes the start moment and excludes the end, so two adjoining windows never count an activity
 * twice. An activity without a distance adds nothing.
 */
const distanceSince = (since: Dayjs, until: Dayjs, types: number[]) =>
  activities
    .filter((one) => types.includes(one.activity_type_id_hx))
    .filter((one) => !startOf(one).isBefore(since) && startOf(one).isBefore(until))
    .reduce((sum, { aggregates }) => sum + (aggregates?.distance_total ?? 0), 0);

test("what the insights say of a sport is found again in its activities", async () => {
  const { insights, query } = await newInsights();
  // Sorted below, so this test fixes which insights exist but not their order. Steps appear three
  // times because the same type is told in different display types.
  const list = await query({ nowTime: NOW });
  expect(list.map(({ type, activityType }) => `${activityType} ${type}`).sort()).toEqual([
    "cycling distance",
    "cycling speed",
    "hiking cumulative-distance",
    "none body-composition",
    "none duration",
    "none energy",
    "none fit_age",
    "none resting_heartrate",
    "none sleep",
    "none steps", // the last seven days…
    "none steps", // …and what is left of today's goal…
    "none steps", // …and of the week's
    "none vo2_max",
    "none weight",
    "running distance",
    "running pace",
    "skiing descent",
    "start-stop number",
    "trail-running cumulative-distance",
  ]);
  const distance = list.find(({ type, activityType }) => type === "distance" && activityType === "running")!;
  const [info] = distance.infos!;
  const { periodOffset = 0, periodCount = 0 } = info.currentSplit.options;
  // The window is read from the insight itself: it begins at midnight, periodOffset days ago, and
  // runs until now. The old value covers the periodCount days before that, ending where the new
  // window begins.
  const since = NOW.subtract(periodOffset, "day").startOf("day");
  expect(info.newValue).toBeCloseTo(distanceSince(since, NOW, [0, 7]));
  expect(info.oldValue).toBeCloseTo(distanceSince(since.subtract(periodCount, "day"), since, [0, 7]));

  const rows = await new Promise((resolve) =>
    insights.querySummaryDataForInsight(distance, NOW)!.observe({ changed: resolve }),
  );
  // The yearly row is a calendar year up to now, unlike the rolling window above, so it is summed
  // from 1 January.
  const thisYear = distanceSince(NOW.startOf("year"), NOW, [0, 7]);
  expect(rows).toContainEqual(
    expect.objectContaining({ period: "year", periodOffset: 0, value: expect.closeTo(thisYear) }),
  );

  const weight = list.find(({ type }) => type === "weight")!;
  // The weighings are listed oldest first, so the last one is what the insight must show.
  const [newest] = [...account.weights].reverse();
  expect(weight.valueComparisons!.default!.newValue).toBe(newest.weight_kg);
});

test("a sport that is left out, and a kind that is not wanted, are not told", async () => {
  const { query } = await newInsights();
  const insightTypesToExclude = ["speed", "number", "descent"];
  // Here activityTypes names the sports to leave out: 0 and 7 are the running types summed above,
  // and no running insight remains. The result is compared unsorted, so the delivered order counts
  // too.
  const list = await query({ nowTime: NOW, activityTypes: [0, 7, 12, 14], insightTypesToExclude });
  expect(list.map(({ type, activityType }) => `${activityType} ${type}`)).toEqual([
    "hiking cumulative-distance",
    "cycling distance",
  ]);
});

// Weights are listed oldest first. In the last case the mean is 81.25, so the final 80.5 lies
// below it and the direction is a decrease, although the series began lower, at 80.
test.each<[string, number[], string, "increase" | "decrease" | "same", number, number]>([
  ["one weighing", [80], "single-value", "same", 80, 80],
  ["five", [80, 81, 80, 80, 80.2], "discrete", "increase", 80, 80.2],
  ["ten, now below the mean", [80, 82, 81, 82, 81, 82, 81, 82, 81, 80.5], "trend", "decrease", 82, 80.5],
])("%s", async (_, weights, displayType, direction, oldValue, newValue) => {
  const { app, insights } = await newInsights();
  const now = dayjs("2026-06-15T12:00:00");
  // Puts one weighing on each day up to yesterday: of five, the first is five days ago and the
  // last one day ago.
  const list = weights.map((weight_kg, day) => ({
    weight_kg,
    datetime_user: now.subtract(weights.length - day, "day").format(),
  }));
  await app.getStoreManager().getCollection("weight_measurements").sync(list.toReversed());
  // The insight is read directly rather than through an observer, so it is asked again until the
  // new weighings have come through.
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

test("what is tracked is told of whole days, and can be followed back", async () => {
  const { insights, query } = await newInsights();
  // Both ends count and the older one comes first: 7 and 1 mean the seven days up to yesterday.
  const stepsBetween = (first: number, last: number) =>
    activities
      .filter(({ activity_type_id_hx }) => activity_type_id_hx === 100)
      .filter((one) => {
        // Cuts off the time and offset, so a record belongs to the date written in it, whatever
        // its time zone.
        const daysAgo = daysBetween(dayjs(one.start_datetime_user.slice(0, 10)), NOW);
        return daysAgo <= first && daysAgo >= last;
      })
      .reduce((sum, { aggregates }) => sum + (aggregates?.steps_total ?? 0), 0);

  // Without the goal displays one steps insight remains, so finding it by type is unambiguous.
  const list = await query({ nowTime: NOW, insightDisplayTypesToExclude: ["goal-short", "goal-long"] });
  const steps = list.find(({ type }) => type === "steps")!;
  // Today is left out because it is not over: days 7 to 1 are compared with days 14 to 8.
  expect(steps.infos![0]).toMatchObject({ newValue: stepsBetween(7, 1), oldValue: stepsBetween(14, 8) });

  const rows = await new Promise((resolve) =>
    insights.querySummaryDataForInsight(steps, NOW)!.observe({ changed: resolve }),
  );
  // With Monday as first day, Wednesday is 2 days in, so last week began 9 days ago and ended 3
  // days ago.
  const lastWeek = daysBetween(NOW.startOf("week"), NOW) + 7;
  expect(rows).toContainEqual(
    expect.objectContaining({ period: "week", periodOffset: 1, value: stepsBetween(lastWeek, lastWeek - 6) }),
  );

  const goal = insights.getInsightForTrackingType("steps_sum", { now: NOW })!;
  // Taking 7 off gives the first day of this week. Unlike the comparison above, progress towards
  // the goal includes today.
  const value = stepsBetween(lastWeek - 7, 0);
  expect(goal.valueComparisons!.default!.achievement).toEqual({
    target: 70_000,
    value,
    achieved: value >= 70_000,
  });
});

/**
 * The position in the list is the number of days ago. A zero yields no record at all, which stands
 * for a day without the watch rather than a day without steps.
 */
const wornDays = (stepsDaysAgo: number[]) =>
  stepsDaysAgo.flatMap((steps_total, daysAgo) => {
    const day = NOW.subtract(daysAgo, "day").startOf("day").format();
    return steps_total ? newActivity(100, day, { aggregates: { steps_total } }) : [];
  });

test("whoever leaves the watch off for a weekend has not walked less", async () => {
  const { query, store } = await newInsights();
  const stepsTold = async (worn: number[]) => {
    await store(wornDays(worn));
    const list = await query({ nowTime: NOW, insightDisplayTypesToExclude: ["goal-short", "goal-long"] });
    return list.find(({ type }) => type === "steps")?.infos?.[0].changeType;
  };
  // These seven days land at 8 to 14 days ago, behind today and the seven days being compared.
  // They add up to 63,000.
  const before = new Array<number>(7).fill(9000);
  // Five worn days give 45,000, less than 63,000, but still 9000 a day. The lower total comes from
  // the two gaps, so no change is told.
  expect(await stepsTold([5000, 9000, 9000, 0, 0, 9000, 9000, 9000, ...before])).toBeUndefined();
  // With the same gaps, 30,000 is also only 6000 a day. Total and daily mean both fall, so the
  // decrease is real.
  expect(await stepsTold([5000, 6000, 6000, 0, 0, 6000, 6000, 6000, ...before])).toBe("decrease");
});

test("a week of which a few days were tracked is not told as one with fewer steps", async () => {
  const { query, store } = await newInsights();
  const changeOfLastWeek = async (lastWeek: number[]) => {
    // Fills the current week, today included, with untracked days, so that the list that follows
    // starts on the last day of last week.
    const sinceMonday = new Array<number>(daysBetween(NOW.startOf("week"), NOW) + 1).fill(0);
    await store(wornDays([...sinceMonday, ...lastWeek, ...new Array<number>(7).fill(9000)]));
    const list = await query({ nowTime: NOW, insightDisplayTypesToExclude: ["goal-short"] });
    const comparison = list.find(({ displayType }) => displayType === "goal-long")?.valueComparisons?.default;
    return [comparison?.epoch, comparison?.changeType.direction];
  };
  // Three days make 40,500 against 63,000, yet 13,500 a day against 9000: total and mean point
  // opposite ways.
  expect(await changeOfLastWeek([0, 0, 0, 0, 13_500, 13_500, 13_500])).toEqual(["past", "no-comparison"]);
  // Here the total falls to 45,000 while the mean stays at 9000. In the next case six days at 6000
  // lower both, and one missing day does not prevent the comparison.
  expect(await changeOfLastWeek([0, 0, 9000, 9000, 9000, 9000, 9000])).toEqual(["past", "no-comparison"]);
  expect(await changeOfLastWeek([0, 6000, 6000, 6000, 6000, 6000, 6000])).toEqual(["past", "decrease"]);
});

const HIKE = 10;
const SKI = 15;
const june = dayjs("2026-06-15T12:00:00");
const outing = (type: number, day: string, aggregates: ActivityRecord["aggregates"]) =>
  newActivity(type, `${day}T10:00:00+00:00`, { aggregates });

// An undefined expectation means that nothing is told. The first case adds hikes from different
// years to 22,000; the second compares 30,000 with 14,000 by year instead. The last counts 9000
// rather than 18,000, since the descent of the earlier winter stays out.
test.each<[string, ActivityRecord[], object | undefined]>([
  [
    "half of a trail",
    [
      outing(HIKE, "2026-06-01", { distance_total: 12_000 }),
      outing(HIKE, "2024-06-01", { distance_total: 10_000 }),
    ],
    {
      newValue: 22_000,
      additionalFixedPeriods: [{ geographicalComparison: "inca-trail", achievement: "half" }],
    },
  ],
  [
    "between two landmarks, year by year",
    [
      outing(HIKE, "2026-06-01", { distance_total: 30_000 }),
      outing(HIKE, "2025-12-31", { distance_total: 14_000 }),
    ],
    { currentPeriod: { period: "year" }, newValue: 30_000, oldValue: 14_000 },
  ],
  ["a first short hike", [outing(HIKE, "2026-06-01", { distance_total: 5000 })], undefined],
  [
    "down Everest this winter",
    [outing(SKI, "2026-01-10", { descent_total: 9000 }), outing(SKI, "2025-01-10", { descent_total: 9000 })],
    { newValue: 9000, additionalFixedPeriods: [{ geographicalComparison: "everest", achievement: "done" }] },
  ],
])("%s", async (_, outings, expected) => {
  const { insights, query, store } = await newInsights();
  await store(outings);
  const list = await query({ nowTime: june, activityInsightsOnly: true });
  const isWay = ({ type }: Insight) => type === "cumulative-distance" || type === "descent";
  const insight = list.find(isWay);
  if (!expected) {
    expect(insight).toBeUndefined();
    // The short hike is held back by a threshold, not lost: without thresholds its 5000 shows up.
    const all = await query({ nowTime: june, activityInsightsOnly: true, ignoreThresholds: true });
    return expect(all.find(isWay)?.valueComparisons?.default).toMatchObject({ newValue: 5000 });
  }
  expect(insight?.valueComparisons?.default).toMatchObject(expected);

  // None of the outings is from March, yet the clone must give the same values: for these insights
  // the caller picks the activities that belong to the period. An empty list gives 0, not a
  // missing value.
  const inMarch = (left: ActivityRecord[]) =>
    insights.cloneWithPeriod(insight!, dayjs("2026-03-01"), "month", left)?.valueComparisons?.default;
  expect(inMarch(outings)).toMatchObject(expected);
  expect(inMarch([])).toMatchObject({ newValue: 0 });
});

const RIDE = 1;

// In the first case 23 is more than the 21 before it but far less than the earlier 77, so no
// direction is told. In the others the newest ride lies above or below both earlier ones.
test.each<[kilometres: number[], direction: string | undefined]>([
  [[23, 21, 77], undefined],
  [[77, 21, 23], "increase"],
  [[15, 21, 77], "decrease"],
])("of rides of %j km, the newest first, is told: %s", async (kilometres, direction) => {
  const { query, store } = await newInsights();
  await store(
    kilometres.map((km, weeksAgo) =>
      newActivity(RIDE, june.subtract(1 + 10 * weeksAgo, "week").format(), {
        aggregates: { distance_total: km * 1000 },
      }),
    ),
  );
  const list = await query({ nowTime: june, activityInsightsOnly: true });
  expect(list.find(({ type }) => type === "distance")?.infos?.[0].changeType).toBe(direction);
});

test("how often somebody was active is told month by month", async () => {
  const { insights, store } = await newInsights();
  const outings = ["2026-12-01", "2026-11-08", "2026-11-02"].map((day) => outing(HIKE, day, {}));
  await store(outings);
  const insight = insights.getInsightForTrackingType("activities_sum")!;
  // The outing of 1 December is passed in too but not counted, so this clone does look at dates.
  // October has none, hence the old value of 0.
  const november = insights.cloneWithPeriod(insight, dayjs("2026-11-01"), "month", outings);
  expect(november?.valueComparisons?.default).toMatchObject({ epoch: "past", newValue: 2, oldValue: 0 });
});
