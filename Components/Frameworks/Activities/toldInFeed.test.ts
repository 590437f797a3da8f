/*
 * Builds the home feed twice, from a long generated history and from just the rows that toldInFeed
 * selects, and expects the same documents. The first feed also fills the database that the
 * selection is read from, so the steps in the test have to keep their order.
 */
import { newTestTab } from "@features/Activities/newTestTab";
import { createAccounts } from "@service/account";
import { beforeEach, expect, test, vi } from "vitest";
import { openDatabase } from "#phone/database";
import type { FeedDocument } from "../Feed";
import { LatestActivities } from "../Feed/Sources/LatestActivities";
import { LatestDailySummaries } from "../Feed/Sources/LatestDailySummaries";
import { LatestGoals } from "../Feed/Sources/LatestGoals";
import { LatestInsights } from "../Feed/Sources/LatestInsights";
import type { LatestSource } from "../Feed/Sources/LatestSource";
import { dayjs } from "../Periods/dayjs";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { GoalRecord } from "../Records/GoalRecord";
import type { Rankings } from "../Records/Rankings";
import { newStoreCollection } from "../Store/Collections/StoreCollectionImpl";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { type CollectionSchema, getStoreSchemas } from "../Store/schemas";
import { toldInFeed } from "./toldInFeed";

// Only Date is replaced, so real timers still drive the waiting in documentsOf. The clock is set
// before the account is made, because the account is generated for that day.
vi.useFakeTimers({ now: new Date("2026-12-16T18:00:00"), toFake: ["Date"] });
const [account] = createAccounts({ now: new Date(), seed: 7, activities: 3000 });
const activities = account.activities as unknown as ActivityRecord[];

beforeEach(emptyTestPhone);

/**
 * Everything is stored before the sources start. Promise.all keeps the order of the sources, so
 * two feeds can be compared by position.
 */
async function feedOf(list: ActivityRecord[]) {
  const { app, store } = newTestTab();
  const items = app.getStoreManager();
  await store(list);
  await items.getCollection("weight_measurements").sync(account.weights);
  await items.getCollection("activityGoals").sync(account.goals as GoalRecord[]);
  await items.setItem(StoreManagerKeys.Rankings, account.rankings as Rankings);
  app.getInsights().start();
  const sources = [LatestGoals, LatestInsights, LatestDailySummaries].map((Source) => new Source(app));
  return Promise.all([new LatestActivities(app, 17), ...sources].map(documentsOf));
}

/**
 * Observing comes before starting, so that no offer is missed. A source that offers nothing makes
 * the test fail when waitFor gives up.
 */
function documentsOf(source: LatestSource) {
  let offered: FeedDocument[] = [];
  source.queryItems().observe({ changed: (documents) => (offered = documents) });
  source.start();
  return vi.waitFor(() => {
    expect(offered).not.toEqual([]);
    return offered.map(({ id, data }) => ({ id, data: JSON.stringify(data) }));
  });
}

/**
 * Reads the database filled by the last feedOf, so it has to run before the phone is emptied.
 */
async function readFirst() {
  const schema = getStoreSchemas().find(({ name }) => name === "activities");
  const table = newStoreCollection(
    () => openDatabase("sport.db"),
    schema as CollectionSchema<ActivityRecord>,
    async (work) => work(),
  );
  return table.select(toldInFeed());
}

// After 24 months the date limit is 2027-11-16, later than the day the account was made for, so
// the other two conditions have to supply the rows.
test.each([
  ["is active", 0],
  ["has paused for two years", 24],
])("the feed of somebody who %s needs no more than what is read first", async (_, months) => {
  vi.setSystemTime(dayjs("2026-12-16T18:00:00").add(months, "month").toDate());
  const feed = await feedOf(activities);
  const first = await readFirst();
  // Equal feeds would prove little if the selection held nearly the whole history.
  expect(first.length).toBeLessThan(activities.length / 2);
  await emptyTestPhone();
  expect(await feedOf(first)).toEqual(feed);
});
