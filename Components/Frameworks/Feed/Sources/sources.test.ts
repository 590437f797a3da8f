/*
 * Tests feed sources and body cards on a test app whose managers are replaced by small stubs. The
 * stubbed queries answer inside `observe`, so a source can make its first offer while it starts.
 * Dismissals, in contrast, go through the asynchronous store, which is why tests that involve them
 * wait for a further offer. The body cards are built by a plain function and mostly get their
 * dismissals as an argument.
 */
import { newTestApp } from "@tests/newTestApp";
import { beforeEach, expect, test, vi } from "vitest";
import type { AppImpl } from "../../Application/AppImpl";
import type { GoalProgress } from "../../Goals/goalProgress";
import type { TrackingSeries } from "../../Goals/trackingSeries";
import type { TrackingType } from "../../Goals/trackingTypes";
import type { Insight } from "../../Insights/Insight";
import { dayjs } from "../../Periods/dayjs";
import type { Query } from "../../Queries/Query";
import { emptyTestPhone } from "../../Store/emptyTestPhone";
import { changeDismissedCards, type DismissedCardEntry, type FeedDocument, observeDismissedCards } from "..";
import { bodyDocuments } from "./bodyDocuments";
import { LatestActivities } from "./LatestActivities";
import { dailySummaryValue, LatestDailySummaries } from "./LatestDailySummaries";
import { LatestInsights } from "./LatestInsights";
import type { LatestSource } from "./LatestSource";

// Dismissals are written to the phone's store and must not carry over into the next test.
beforeEach(emptyTestPhone);

/**
 * Answers once, at once, and never again, which is all these sources need from a query.
 */
const of = <T>(result: T) => ({ observe: ({ changed }) => changed(result) }) as Query<T>;

/**
 * Ignores the entries already stored, so the given ones become the whole list.
 */
const dismiss = (app: AppImpl, ...entries: DismissedCardEntry[]) => changeDismissedCards(app, () => entries);

function offersOf(source: LatestSource) {
  const offers: FeedDocument[][] = [];
  // Observed before the start, when the source has no documents yet, so the list begins with the
  // first real offer. An observer that came later would get only the latest one.
  source.queryItems().observe({ changed: (documents) => void offers.push(documents) });
  source.start();
  return offers;
}

const activities = Array.from({ length: 30 }, (_, id) => ({ id: id + 1, activity_type_id_hx: 0 }));

// The maps sit at 3, 5, 8, 9, 12 and 14. Thirteen documents hold five of them and the fourteenth
// would be the sixth map, so the list ends there. Without maps it runs to the full 17.
test.each([
  ["five maps", [3, 5, 8, 9, 12, 14], 13],
  ["none", [], 17],
])("the feed takes the newest activities, with %s", (_, mapped, count) => {
  const list = activities.map((one) => (mapped.includes(one.id) ? { ...one, bounding_box: {} } : one));
  // Stands first in the list, yet is expected in none of the results, so the expected ids come
  // from `list` alone.
  const tracked = { id: 99, activity_type_id_hx: 100 };
  const app = newTestApp({ getActivityManager: () => ({ queryActivities: () => of([tracked, ...list]) }) });
  const [documents] = offersOf(new LatestActivities(app, 17));
  expect(documents.map(({ id }) => id)).toEqual(list.slice(0, count).map(({ id }) => `sport_activity_${id}`));
});

test("a dismissed card makes room for an older activity", async () => {
  const app = newTestApp({ getActivityManager: () => ({ queryActivities: () => of(activities) }) });
  const offers = offersOf(new LatestActivities(app, 17));
  // Both earlier offers must be in before the dismissal, so that the third is sure to be the one
  // it caused.
  await vi.waitFor(() => expect(offers).toHaveLength(2));
  dismiss(app, { types: "steps" });
  await vi.waitFor(() => expect(offers).toHaveLength(3));
  expect(offers[2]).toEqual(offers[0]);
});

const seriesOf = (type: TrackingType, time: string, value = 1): TrackingSeries => ({
  type,
  unit: "",
  values: [{ time: dayjs(time), value }],
});

test("a day stays dismissed until more steps come", async () => {
  const summary = (steps: number, time: string) => [seriesOf("steps_sum", `2017-04-06T${time}`, steps)];
  // Each call makes a new app on the same phone, so a dismissal stored through one app is found by
  // the next.
  const newSource = (steps: number) => {
    const app = newTestApp({
      getGoals: () => ({ queryMostRecentDailySummary: () => of(summary(steps, "12:40")) }),
    });
    return { app, offers: offersOf(new LatestDailySummaries(app)) };
  };
  const { app, offers } = newSource(1000);
  // The source reports 1000 steps at 12:40 and the dismissal holds 1000 at 12:00. A later time
  // alone must not bring the card back.
  dismiss(app, { types: "daily-summary", value: dailySummaryValue(summary(1000, "12:00")) });
  await vi.waitFor(() => expect(offers.at(-1)).toEqual([]));
  // One step more is enough. Waiting for a second offer keeps the test from passing on one made
  // before the dismissal was read.
  const later = newSource(1001);
  await vi.waitFor(() => expect(later.offers.length).toBeGreaterThan(1));
  expect(later.offers.at(-1)).toHaveLength(1);
});

const comparisonOver = (period: string) => ({
  default: {
    currentPeriod: { period, startTime: dayjs(), endTime: dayjs() },
    previousPeriod: { period, startTime: dayjs(), endTime: dayjs() },
    changeType: {},
  },
});

const primary = (newValue: number) => [{ usageHint: "primary", newValue, currentSplit: {} }];

test("of each kind of insight the shortest period is told, and a fitness age in place of the oxygen uptake", async () => {
  const list = [
    { type: "distance", activityType: "running", valueComparisons: comparisonOver("month") },
    { type: "distance", activityType: "running", valueComparisons: comparisonOver("week") },
    { type: "distance", activityType: "cycling", valueComparisons: comparisonOver("month") },
    { type: "pace", activityType: "running", infos: primary(300) },
    { type: "vo2_max", activityType: "none", infos: primary(46) },
    { type: "fit_age", activityType: "none", infos: primary(20.5) },
  ].map((one) => ({ ...one, creationTime: dayjs() }) as unknown as Insight);
  const app = newTestApp({
    getInsights: () => ({
      queryInsights: () => of(list),
      getInsightComparisonForUsage: ({ valueComparisons }: Insight) => valueComparisons?.default,
    }),
  });
  const offers = offersOf(new LatestInsights(app));
  // The two gaps are the monthly run, which loses to the weekly one, and the vo2_max insight,
  // which gives way to the fitness age of 20.5.
  const [, week, ride, pace, , age] = list;
  const shown = () => offers.at(-1)?.map(({ data }) => data);
  expect(shown()).toEqual([week, ride, pace, age]);
  // The pace is dismissed with its own primary value of 300 and goes. The dismissal of the fitness
  // age has no primary value, which does not equal 20.5, so that card stays.
  dismiss(app, { types: "pace", insight: pace }, { types: "fit_age", insight: { ...age, infos: [] } });
  await vi.waitFor(() => expect(shown()).toEqual([week, ride, age]));
});

const device = { id: "band" } as never;
const [muscle, fat] = (["muscle_percentage", "fat_percentage"] as const).map((type) =>
  seriesOf(type, "2017-04-06T08:00"),
);
const weightGoal = { type: "weight", active: true, value: 72 } as GoalProgress;

// Fat alone is 1 of 2 types, so that group shows nothing and only the reminder for the heart rate
// is left, as the default device is present. The whole measurement is told as muscle before fat,
// because the order of the group counts and not that of the input. Without the trait the same two
// values are passed over.
test.each([
  [
    "goals before measurements",
    { goals: [weightGoal], measured: [seriesOf("weight", "2017-04-06")], devices: [] },
    ["goal weight"],
  ],
  ["a half measurement", { measured: [fat], traits: ["CanMeasureBIA"] }, ["remind resting_heartrate"]],
  ["a whole one", { measured: [fat, muscle], traits: ["CanMeasureBIA"], devices: [] }, ["show muscle fat"]],
  ["a scale that cannot tell", { measured: [fat, muscle], devices: [] }, []],
  ["dismissals not read yet", { dismissals: null, measured: [seriesOf("weight", "2017-04-06")] }, []],
])("body cards for %s", (_, held, expected) => {
  const documents = bodyDocuments(newTestApp(), {
    goals: [],
    devices: [device],
    traits: [],
    dismissals: [],
    ...held,
  });
  // Tells the kinds of card apart by the fields of their data, so the table can state its
  // expectations as short texts.
  const tell = ({ data }: FeedDocument) => {
    if ("goal" in data) return `goal ${data.goal?.type}`;
    if ("types" in data) return `remind ${data.types.join(" ")}`;
    return (
      "progressData" in data &&
      `show ${data.progressData.map(({ type }) => type.replace("_percentage", "")).join(" ")}`
    );
  };
  expect(documents.map(tell)).toEqual(expected);
});

test("a dismissed measurement returns with the next value, and the store forgets the dismissal", async () => {
  const app = newTestApp();
  const value = { time: dayjs("2017-04-06"), value: 70 };
  dismiss(app, { types: "sleep", showCard: false, value });
  const seen: DismissedCardEntry[][] = [];
  await vi.waitFor(() => observeDismissedCards(app, (entries) => void seen.push(entries)));
  const shownOn = (time: string) =>
    bodyDocuments(app, {
      goals: [],
      measured: [seriesOf("sleep", time)],
      devices: [],
      traits: [],
      dismissals: seen.at(-1)!,
    }).length;
  // Until the stored dismissal has reached the observer, the list may still be empty, and the card
  // would show for the wrong reason.
  await vi.waitFor(() => expect(seen.at(-1)).toHaveLength(1));
  expect(shownOn("2017-04-06")).toBe(0);
  // This call does more than count: it finds a newer value and stores the entry with `showCard`
  // true, which the next line waits for.
  expect(shownOn("2017-04-07")).toBe(1);
  await vi.waitFor(() => expect(seen.at(-1)).toMatchObject([{ types: "sleep", showCard: true }]));
  // The same value is no longer news by now, so the card depends on the stored `showCard`.
  expect(shownOn("2017-04-07")).toBe(1);
});
