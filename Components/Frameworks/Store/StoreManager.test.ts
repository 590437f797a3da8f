/*
 * Exercises the store together with the phone's key-value storage, files and database. Within a
 * test, a second `startStore` stands for a restart: the new app has its own collections and
 * observers but finds what the earlier one stored. Some tests also write to storage or `sport.db`
 * directly, to set up a state that the store must then cope with. Lists named `states` record what
 * observers were told, so they check the order of events and not just the final value.
 */
import { newTestApp } from "@tests/newTestApp";
import { beforeEach, expect, test } from "vitest";
import { openDatabase } from "#phone/database";
import { files } from "#phone/files";
import { storage } from "#phone/storage";
import { emptyTestPhone } from "./emptyTestPhone";
import { StoreManagerKeys, StoreManagerSecureKeys } from "./StoreManagerKeys";

const DAY_MS = 24 * 60 * 60 * 1000;
const { LastDbMaintainance, ProfileId, VantaroEnabled, ServerMode, connectorMockDaemonActive } =
  StoreManagerKeys;

const weight = (day: string) => ({ datetime_user: day, weight_kg: 70 });

/** A new run of the app on the same phone. */
const startStore = () => newTestApp().getStoreManager();

beforeEach(emptyTestPhone);

test("an item's observers see every change, and false is a value", async () => {
  const store = startStore();
  expect(await store.getItem(VantaroEnabled)).toBeNull();
  const states: unknown[] = [];
  const query = await store.queryItem(VantaroEnabled);
  query.observe({ changed: (state) => void states.push(state[VantaroEnabled]) });
  await store.setItem(VantaroEnabled, true);
  await store.setItem(VantaroEnabled, false);
  expect(await store.getItem(VantaroEnabled)).toBe(false);
  await store.removeItem(VantaroEnabled);
  // The first null is told on observing, before anything is stored; the others follow the two
  // writes and the removal.
  expect(states).toEqual([null, true, false, null]);
});

test("an item that cannot be read has no value until it is set again", async () => {
  const store = startStore();
  // Not valid JSON, so parsing it throws in `getItem`. The query turns that into null, and
  // `setItem` overwrites the text without reading it.
  await storage.setItem(ProfileId, "{cut off");
  const states: unknown[] = [];
  const query = await store.queryItem(ProfileId);
  query.observe({ changed: (state) => void states.push(state[ProfileId]) });
  await store.setItem(ProfileId, "new");
  expect(states).toEqual([null, "new"]);
});

test("an item set while it is first read keeps its new value", async () => {
  const store = startStore();
  await store.setItem(ProfileId, "old");
  // The read may return "old" after "new" has been published, and must not put it back.
  const [query] = await Promise.all([store.queryItem(ProfileId), store.setItem(ProfileId, "new")]);
  const states: unknown[] = [];
  query.observe({ changed: (state) => void states.push(state) });
  expect(states).toEqual([{ [ProfileId]: "new" }]);
});

test("sign-out forgets all but the keep-list, also what this run has not touched, and tells when asked to", async () => {
  const earlier = startStore();
  await earlier.getCollection("weight_measurements").sync([weight("2017-04-06")]);
  await earlier.getCollection("activityGoals").sync([]);

  const store = startStore();
  const results: number[] = [];
  const goals = store.getCollection("activityThumbnails");
  await goals.insertOrUpdate([{ link: "a", data: "" }]);
  await goals.addQueryObserverAsync({ changed: (list) => void results.push(list.length) }, {}, {});
  const mockKey = connectorMockDaemonActive("watchconnector");
  // Keys that are functions are skipped here; `mockKey` stands for them.
  for (const key of Object.values(StoreManagerKeys)) if (typeof key === "string") await store.setItem(key, 1);
  await store.setItem(mockKey, true);
  for (const key of Object.values(StoreManagerSecureKeys)) await store.setSecureItem(key, "secret");
  const letter = `${files.documents}/letter.txt`;
  await files.writeText(letter, "From me");
  const states: unknown[] = [];
  const profile = await store.queryItem(ProfileId);
  profile.observe({ changed: (state) => void states.push(state[ProfileId]) });

  const notifyObservers = await store.cleanup({ deferNotyfingObservers: true });
  // The data is deleted by now, but observers hold the old values until the returned function is
  // called.
  expect([results, states]).toEqual([[1], [1]]);
  await notifyObservers();
  expect([results, states]).toEqual([
    [1, 0],
    [1, null],
  ]);

  expect(await store.getCollection("weight_measurements").all()).toEqual([]);
  expect(await files.exists(letter)).toBe(false);
  // `UnfinishedCleanup` is missing although `cleanup` sets it, because it is removed with the
  // other items. `mockKey` stays because only fixed keys are removed.
  expect((await storage.getAllKeys()).sort()).toEqual(
    [
      ServerMode,
      StoreManagerKeys.ServerCustomUrl,
      LastDbMaintainance,
      StoreManagerKeys.WebConfigExpiryDate,
      StoreManagerKeys.MigrationStatus,
      StoreManagerKeys.UserPermissionsStatus,
      mockKey,
    ].sort(),
  );
  expect(await store.getSecureItem(StoreManagerSecureKeys.AuthToken)).toBeNull();
  expect(await store.getSecureItem(StoreManagerSecureKeys.WebConfig)).toBe("secret");
});

test("an item that the next account stores while observers still hear of the sign-out stays", async () => {
  const store = startStore();
  await store.setItem(ProfileId, "old");
  const states: unknown[] = [];
  const profile = await store.queryItem(ProfileId);
  profile.observe({ changed: (state) => void states.push(state[ProfileId]) });
  await store.getCollection("weight_measurements").addQueryObserverAsync({ changed() {} }, {}, {});
  const notifyObservers = await store.cleanup({ deferNotyfingObservers: true });
  // `notifyObservers` publishes null before it first waits, so null comes ahead of "new". After
  // the wait it could come last and hide the new account's value from observers.
  await Promise.all([notifyObservers(), store.setItem(ProfileId, "new")]);
  expect(states).toEqual(["old", null, "new"]);
});

// Whole weeks count: 20 days are 2 weeks and too few, 21 days are 3 and due. With no time stored,
// the current one is recorded without maintenance.
test.each([
  ["never", undefined, true],
  ["20 days ago", 20, false],
  ["21 days ago", 21, true],
])("a database last maintained %s", async (_name, days, isRecorded) => {
  const before = Date.now();
  if (days) await storage.setItem(LastDbMaintainance, String(before - days * DAY_MS));
  const store = startStore();
  await store.getCollection("activities").all();
  expect((await store.getItem(LastDbMaintainance))! >= before).toBe(isRecorded);
});

// Version 2 is the current one. Both the older 1 and the newer 3 lose their documents, but leave a
// database that can be filled again.
test.each([
  [1, 0],
  [2, 1],
  [3, 0],
])("a database of version %i keeps %i documents", async (version, kept) => {
  await startStore()
    .getCollection("weight_measurements")
    .sync([weight("2017-04-06")]);
  const db = await openDatabase("sport.db");
  await db.query(`pragma user_version = ${version}`);

  const weights = startStore().getCollection("weight_measurements");
  expect(await weights.all()).toHaveLength(kept);
  expect(await db.query("pragma user_version")).toEqual([{ user_version: 2 }]);
  await weights.sync([weight("2017-04-07")]);
  expect(await weights.all()).toEqual([weight("2017-04-07")]);
});

test("a database found damaged while it is read is replaced, and the next sync fills it", async () => {
  const store = startStore();
  const weights = store.getCollection("weight_measurements");
  await weights.sync([weight("2017-04-06")]);
  const db = await openDatabase("sport.db");
  await db.query("pragma writable_schema = on");
  // Points the table at a page far beyond the end of this small file, so that reading the table
  // fails. The reset below makes the connection load the changed schema.
  await db.query("update sqlite_schema set rootpage = 9999 where name = 'weight_measurements'");
  await db.query("pragma writable_schema = reset");

  const others = ["activityGoals", "activityCohorts"] as const;
  // All three start together, so the file may be replaced while the others are under way; they too
  // must end with an empty list.
  const reads = [weights, ...others.map((name) => store.getCollection(name))].map((one) => one.all());
  expect(await Promise.all(reads)).toEqual([[], [], []]);
  await weights.sync([weight("2017-04-07")]);
  expect(await weights.all()).toEqual([weight("2017-04-07")]);
});
