/*
 * Tests the table-backed collection against a database opened for each collection, except for the
 * last test, whose database is a mock that fails. Cases that need a special database wrap the real
 * one to count transactions, refuse large rows or damage rows directly. Most checks compare what
 * the collection returns and which results an observer received after its first answer.
 */
import { expect, test, vi } from "vitest";
import { openDatabase, type SqlDatabase } from "#phone/database";
import type { CollectionSchema } from "../schemas";
import type { QueryPattern } from "./patterns";
import type { StoreCollection } from "./StoreCollection";
import { newStoreCollection } from "./StoreCollectionImpl";

type Run = { id: string; sport?: number; version?: number; name?: string };

const SCHEMA: CollectionSchema<Run> = {
  name: "runs",
  keyFunction: ({ id }) => id,
  indexable: { sport: "integer", version: "integer" },
  // Missing fields become null, because the store counts a document with an undefined column as
  // damaged.
  indexFunction: ({ sport = null, version = null }) => ({ sport, version }),
};

/**
 * Gives each collection a database name of its own, so that no test finds the rows of another.
 */
let databases = 0;

/**
 * The schema given here overrides parts of the common one, and deferred work runs at once.
 */
function createCollection(schema: Partial<CollectionSchema<Run>>, wrap = (db: SqlDatabase) => db) {
  const db = openDatabase(`runs${databases++}`).then(wrap);
  return newStoreCollection(
    () => db,
    { ...SCHEMA, ...schema },
    async (work) => work(),
  );
}

async function observe(collection: StoreCollection<Run>, pattern: QueryPattern) {
  const results: string[][] = [];
  const observer = { changed: (runs: Run[]) => void results.push(runs.map(({ id }) => id)) };
  await collection.addQueryObserverAsync(observer, pattern, {});
  // Drops the first answer, so that results holds just what later writes cause.
  results.length = 0;
  return { observer, results };
}

// Each row has a name, the schema settings, the document written over { id: "a", version: 1, name:
// "old" }, and whether it should replace that one. A sport of 0 counts as present when sport is
// awaited, and another order of properties is no difference.
test.each<[string, Partial<CollectionSchema<Run>>, Run, boolean]>([
  ["another version", { versionedKey: "version" }, { id: "a", version: 2, name: "new" }, true],
  ["the same version", { versionedKey: "version" }, { id: "a", version: 1, name: "new" }, false],
  ["its key as version", { versionedKey: "key" }, { id: "a", version: 2, name: "new" }, false],
  ["no version", {}, { id: "a", version: 2, name: "new" }, false],
  ["a field that is awaited", { awaitedField: "sport" }, { id: "a", version: 1, sport: 0 }, true],
  ["nothing awaited", { awaitedField: "version" }, { id: "a", version: 2, sport: 0 }, false],
  ["any difference", { shouldDeepCompare: true }, { id: "a", version: 1, name: "new" }, true],
  ["no difference", { shouldDeepCompare: true }, { name: "old", version: 1, id: "a" }, false],
])(
  "a stored document with %s: rewritten only if the schema says so",
  async (_name, schema, next, isRewritten) => {
    const collection = createCollection(schema);
    const stored = { id: "a", version: 1, name: "old" };
    await collection.insertOrUpdate([stored]);
    const { results } = await observe(collection, {});
    await collection.insertOrUpdate([next]);
    expect(await collection.find("a")).toEqual(isRewritten ? next : stored);
    // A document that is not rewritten must not wake the observer either.
    expect(results).toHaveLength(isRewritten ? 1 : 0);
  },
);

test("a sync holds exactly the given keys and writes nothing the second time", async () => {
  let transactions = 0;
  const collection = createCollection({ versionedKey: "version" }, (db) => ({
    ...db,
    transaction(steps) {
      transactions++;
      return db.transaction(steps);
    },
  }));
  await collection.sync([{ id: "a" }, { id: "b" }]);
  // From a and b this drops a, leaves b and inserts c. Of the two entries for c the last one
  // counts.
  const runs = [{ id: "b" }, { id: "c", name: "first" }, { id: "c", name: "twice in the list" }];
  await collection.sync(runs);
  expect(await collection.all()).toEqual([{ id: "b" }, { id: "c", name: "twice in the list" }]);
  const before = transactions;
  await collection.sync(runs);
  // Without a difference no transaction may be started at all.
  expect(transactions).toBe(before);
});

test("observers are told when their result may have changed, and not otherwise", async () => {
  const collection = createCollection({ versionedKey: "version" });
  await collection.sync([{ id: "a", sport: 1, version: 1 }]);
  const runs = await observe(collection, { sport: 1 });
  const rides = await observe(collection, { sport: 2 });

  await collection.insertOrUpdate([{ id: "b", sport: 1 }]);
  // The new run b has sport 1, so the query for sport 2 hears nothing.
  expect([runs.results, rides.results]).toEqual([[["a", "b"]], []]);
  await collection.insertOrUpdate([{ id: "a", sport: 2, version: 2 }]);
  // Moving a from sport 1 to 2 concerns both: the first query showed it before, the second shows
  // it now.
  expect([runs.results[1], rides.results]).toEqual([["b"], [["a"]]]);
  await collection.sync([{ id: "a", sport: 2, version: 2 }]);
  // The sync removes b. A removal tells all observers, so the second query gets the same ["a"]
  // again.
  expect([runs.results[2], rides.results[1]]).toEqual([[], ["a"]]);

  collection.removeQueryObserver(runs.observer, { sport: 1 }, {});
  await collection.emptyAndNotify();
  // The removed observer stays at its three results, while the other is told that nothing is left.
  expect([runs.results.length, rides.results[2]]).toEqual([3, []]);
});

test("a write of a key that exists changes nothing, and the next write works", async () => {
  const collection = createCollection({});
  await collection.sync([{ id: "a" }, { id: "b" }]);
  // Inserting b fails because it exists, and that must also undo the insertion of c and the
  // deletion of a.
  const failing = collection.syncDiff({
    inserted: [{ id: "c" }, { id: "b" }],
    updated: [],
    deleted: [{ id: "a" }],
  });
  // Queued before the failure is known, to show that a rejected write does not block those behind
  // it.
  const next = collection.insertOrUpdate([{ id: "d" }]);
  await expect(failing).rejects.toMatchObject({ resultCode: 1555 });
  await next;
  expect(await collection.all()).toEqual([{ id: "a" }, { id: "b" }, { id: "d" }]);
});

test("overlapping writes of a new key keep the first", async () => {
  const collection = createCollection({});
  await Promise.all([
    collection.insertOrUpdate([{ id: "a", name: "first" }]),
    collection.insertOrUpdate([{ id: "a", name: "second" }]),
  ]);
  // The second write is compared with the table after the first, finds a there and, as the schema
  // has no version, sees no change.
  expect(await collection.all()).toEqual([{ id: "a", name: "first" }]);
});

test("a full cache drops the least recently used rows that nobody looks at", async () => {
  // Only the date is faked, so real timers go on working.
  vi.useFakeTimers({ toFake: ["Date"], now: 1 });
  const collection = createCollection({ cacheSize: 4 });
  const ids = async () =>
    (await collection.all())
      .map(({ id }) => id)
      .sort()
      .join("");
  for (const id of "badc") {
    // b and a are written at time 2, d at 3 and c at 4.
    vi.setSystemTime(Date.now() + (id === "a" ? 0 : 1));
    await collection.insertOrUpdate([{ id }]);
  }
  await observe(collection, { key: "c" });
  vi.setSystemTime(100);
  await collection.find("b");

  await collection.insertOrUpdate([{ id: "e" }]);
  // Five rows are one too many. Reading b at 100 made it recent, so a is the oldest and goes.
  expect(await ids()).toBe("bcde");
  vi.setSystemTime(101);
  await collection.insertOrUpdate([{ id: "f" }, { id: "g" }, { id: "h" }, { id: "i" }]);
  // Eight rows are four too many, but the four new ones and the observed c are spared. Only d, b
  // and e can go, so five rows remain, above the cache size.
  expect(await ids()).toBe("cfghi");
  vi.useRealTimers();
});

test("a document beyond what the driver can deliver is read in pieces", async () => {
  const LIMIT = 2_000_000;
  // Imitates a driver that returns null in all columns of a row when one value is longer than the
  // limit.
  const refuseLargeRows = (db: SqlDatabase): SqlDatabase => ({
    ...db,
    async query<R>(sql: string, params?: Parameters<SqlDatabase["query"]>[1]) {
      const rows = await db.query(sql, params);
      const isTooLarge = (row: object) => Object.values(row).some((value) => String(value).length > LIMIT);
      return rows.map((row) =>
        isTooLarge(row) ? Object.fromEntries(Object.keys(row).map((key) => [key, null])) : row,
      ) as R[];
    },
  });
  const collection = createCollection({}, refuseLargeRows);
  // The large name has 3,000,000 UTF-16 units, above the limit, and mixes characters of two and
  // four bytes in UTF-8. The small neighbours show that the order survives.
  const runs = [{ id: "small" }, { id: "large", name: "é\u{1F600}".repeat(1_000_000) }, { id: "last" }];
  await collection.sync(runs);
  expect(await collection.all()).toEqual(runs);
});

test("a document damaged on the disk counts as missing, until the next sync brings it again", async () => {
  let database: SqlDatabase | undefined;
  const collection = createCollection({ shouldDeepCompare: true }, (db) => {
    database = db;
    return db;
  });
  const runs = ["a", "b", "c", "d"].map((id) => ({ id, sport: 1 }));
  const damage = (id: string, from: string, to: string) =>
    database?.query("update runs set blob = replace(blob, ?, ?) where key = ?", [from, to, id]);
  await collection.sync(runs);
  // Makes b invalid JSON, while d below remains valid JSON but loses the field that holds its key.
  await damage("b", '"sport":', '"sport"*');
  await damage("d", '"id"', '"if"');
  expect(await collection.all()).toEqual([runs[0], runs[2]]);
  // The row itself is gone, not just left out of the list.
  expect(await collection.contains("b")).toBe(false);

  // Damaged without a read in between, so the sync itself has to notice that c differs from the
  // document it was given.
  await damage("c", "{", "[");
  await collection.sync(runs);
  expect((await collection.all()).map(({ id }) => id).sort()).toEqual(["a", "b", "c", "d"]);
});

test("a read is repeated in a new database, but not for ever", async () => {
  const query = vi.fn().mockRejectedValue(new Error("damaged"));
  // Returns a new object at each call, so the collection believes each time that the database was
  // replaced. The second failure must reach the caller.
  const newDatabase = async () => ({ version: 1, query, transaction: query, close: query });
  const collection = newStoreCollection(newDatabase, SCHEMA, async (work) => work());
  await expect(collection.all()).rejects.toThrow("damaged");
});
