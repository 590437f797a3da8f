/*
 * Checks a collection that answers from memory while a database table follows its writes.
 * `createCollection` fills a table and puts the prefetched collection on top of it; the tests then
 * compare what observers of `collection` are told with what `stored` finds in the table. Writes to
 * `collection` can complete before the table has them, so an empty `syncDiff`, which changes no
 * document, often stands before the look at the table.
 */
import { expect, test, vi } from "vitest";
import { openDatabase, type SqlDatabase } from "#phone/database";
import type { CollectionSchema } from "../schemas";
import { newPrefetchedStoreCollection } from "./PrefetchedStoreCollection";
import type { QueryPattern } from "./patterns";
import type { StoreCollection } from "./StoreCollection";
import { newStoreCollection } from "./StoreCollectionImpl";

type Activity = { id: number; sport: number; name?: string; links: { self: string } };

const SCHEMA: CollectionSchema<Activity> = {
  name: "activities",
  keyFunction: ({ id }) => id,
  indexable: { sport: "integer", "link.self": "varchar" },
  // The names must be those in `indexable`, because the table looks its columns up by them and
  // stores null for one that is missing. "link.self" is one flat name, not a path.
  indexFunction: ({ sport, links }) => ({ sport, "link.self": links.self }),
  versionedKey: "link.self",
};

let databases = 0;

/**
 * The default for `isScreenShown`: the first screen never shows, so a test sees the rest being
 * read only when something else needs it.
 */
const never = new Promise<void>(() => {});

async function createCollection(
  documents: Activity[] = [],
  wrap = (db: SqlDatabase) => db,
  schema = SCHEMA,
  isScreenShown = never,
) {
  const db = wrap(await openDatabase(`activities${databases++}`));
  const newStored = () =>
    newStoreCollection(
      async () => db,
      schema,
      async (work) => work(),
    );
  // This collection only fills the table. A new one is made for the test, so nothing that the
  // first may hold in memory is carried over.
  await newStored().sync(documents);
  const stored = newStored();
  return { stored, collection: newPrefetchedStoreCollection(stored, schema, () => isScreenShown) };
}

/**
 * The version appears only in the link: `activity(1, 2)` has "/activity/1?v=2". A name that is not
 * given is undefined, so it is missing from the stored JSON text.
 */
const activity = (id: number, version = 1, sport = 0, name?: string): Activity => ({
  id,
  sport,
  name,
  links: { self: `/activity/${id}?v=${version}` },
});

function observe(collection: StoreCollection<Activity>, pattern: QueryPattern) {
  const results: number[][] = [];
  const changed = (documents: Activity[]) => void results.push(documents.map(({ id }) => id));
  collection.queryCollection(pattern, {}).observe({ changed });
  return results;
}

test("who observes before the list is read gets nothing, then the list, even when a sync comes first", async () => {
  const { collection } = await createCollection([activity(1)]);
  const results = observe(collection, {});
  expect(results).toEqual([[]]);
  // The same document again is no change, so the second result comes from the reading of the
  // table.
  await collection.sync([activity(1)]);
  expect(results).toEqual([[], [1]]);
});

test("what the first screen needs comes first, the rest when it shows or before a sync", async () => {
  const neededFirst = () => ({ condition: " where sport = ?", order: "", params: [1] });
  const stored = [activity(1), activity(2, 1, 1)];
  const create = (isScreenShown?: Promise<void>) =>
    createCollection(stored, undefined, { ...SCHEMA, neededFirst }, isScreenShown);
  // A promise runs its function at once, so `show` is already the real one when `create` is
  // called.
  let show = () => {};
  const { collection } = await create(new Promise((resolve) => (show = resolve)));
  const results = observe(collection, {});
  await collection.firstRead();
  expect(results).toEqual([[], [2]]);
  show();
  await vi.waitFor(() => expect(results[2]).toEqual([1, 2]));

  // No promise is given here, so the screen never shows and the insertion itself has to bring in
  // the rest.
  const other = await create();
  await other.collection.firstRead();
  await other.collection.insertOrUpdate([activity(3)]);
  expect(await other.collection.all()).toEqual([...stored, activity(3)]);
});

test("a document counts as changed when its link changed, and observers whose result it leaves are told", async () => {
  const { collection, stored } = await createCollection([activity(1), activity(2)]);
  await collection.all();
  const runs = observe(collection, { sport: 0 });
  const rides = observe(collection, { sport: 1 });
  const swims = observe(collection, { sport: 2 });

  // The sport differs but the link does not, so the document counts as unchanged and nobody is
  // told.
  await collection.insertOrUpdate([activity(1, 1, 1, "same link")]);
  expect([runs.length, rides.length]).toEqual([1, 1]);
  await collection.insertOrUpdate([activity(1, 2, 1)]);
  expect([runs[1], rides[1], swims.length]).toEqual([[2], [1], 1]);
  // A sync stands for the whole list: activity 1 is missing and goes, and the order is that of the
  // incoming documents. The table gives its own order below.
  await collection.sync([activity(3), activity(2)]);
  expect([runs[2], rides[2], swims[1]]).toEqual([[3, 2], [], []]);

  await stored.syncDiff({ inserted: [], updated: [], deleted: [] });
  expect(await stored.all()).toEqual([activity(2), activity(3)]);
});

test("a document that came once without an awaited field is replaced by one that has it, and not by others", async () => {
  const schema = { ...SCHEMA, awaitedField: "name" };
  const { collection, stored } = await createCollection([activity(1), activity(2)], undefined, schema);
  const results = observe(collection, {});
  const whole = [activity(1, 1, 0, "Dunes"), activity(2)];
  // Activity 1 is replaced although its link is the same, because the stored one has no name. The
  // next sync brings it without a name and changes nothing, so the results stay at three: empty,
  // as read, and with the name.
  await collection.sync(whole);
  await collection.sync([activity(1), activity(2)]);
  expect([await collection.all(), results.length]).toEqual([whole, 3]);
  await stored.syncDiff({ inserted: [], updated: [], deleted: [] });
  expect(new Set(await stored.all())).toEqual(new Set(whole));
});

test("the table follows in the order of the writes, and nothing returns after the collection was emptied", async () => {
  const { collection, stored } = await createCollection([activity(1)]);
  await collection.sync([activity(1), activity(2)]);
  await collection.sync([activity(2, 2)]);
  await collection.insertOrUpdate([activity(1, 3)]);
  expect(await collection.all()).toEqual([activity(2, 2), activity(1, 3)]);
  await collection.empty();
  // There is no `syncDiff` in between: once `empty` completes, the earlier writes must not bring
  // anything back.
  expect(await stored.all()).toEqual([]);

  await collection.sync([activity(4)]);
  await collection.sync([activity(4, 2)]);
  await stored.syncDiff({ inserted: [], updated: [], deleted: [] });
  expect(await stored.all()).toEqual([activity(4, 2)]);
});

test("emptying it while it is being read leaves it empty", async () => {
  const { collection } = await createCollection([activity(1)]);
  // Not awaited, so the emptying falls into the middle of the reading. The documents must reach
  // neither this caller nor the observer.
  const reading = collection.all();
  const results = observe(collection, {});
  await collection.emptyAndNotify();
  expect([await reading, await collection.all(), results]).toEqual([[], [], [[], []]]);
});

test("what an observer writes in turn comes after the write that it was told of", async () => {
  const { collection, stored } = await createCollection();
  await collection.all();
  let next: Promise<void> | undefined;
  collection.queryCollection().observe({
    changed([first]) {
      // Starts a second write while the first is still being announced. If the table took them in
      // the opposite order, it would end with version 1. The check of `next` keeps later results
      // from starting more writes.
      if (first && !next) next = collection.sync([activity(1, 2)]);
    },
  });
  await collection.sync([activity(1)]);
  await next;
  await stored.syncDiff({ inserted: [], updated: [], deleted: [] });
  expect(await stored.all()).toEqual([activity(1, 2)]);
});

test("what a full disk refused is written with the next sync, though nothing is new by then", async () => {
  let isFull = false;
  const { collection, stored } = await createCollection([activity(1)], (db) => ({
    ...db,
    async transaction(steps) {
      if (isFull) throw new Error("disk full");
      await db.transaction(steps);
    },
  }));
  // The sync completes although the table refuses the write, and the error comes up as an
  // unhandled rejection. The listener has to be there before that happens.
  const refused = new Promise((resolve) => process.once("unhandledRejection", resolve));
  await collection.all();
  isFull = true;
  await collection.sync([activity(1), activity(2)]);
  await refused;
  isFull = false;
  // Memory already holds both documents, so a comparison with it finds nothing to write; activity
  // 2 must reach the table all the same.
  await collection.sync([activity(1), activity(2)]);
  await stored.syncDiff({ inserted: [], updated: [], deleted: [] });
  expect(await stored.all()).toEqual([activity(1), activity(2)]);
});
