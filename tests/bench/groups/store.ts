/*
 * Measures the store's collections against the bench database: showing a sync to observers,
 * writing a difference, repeating an unchanged sync, delivering a stored list and blocking the
 * main thread. Three benchmarks divide the store's time by that of a bare equivalent, one counts
 * written rows and one returns milliseconds. They all share one database, so those that depend on
 * its content first sync a known version of the activities. Samples are created outside the timed
 * part, while parsing an answer counts as work of the store.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import { newInteractionManager } from "@framework/Queries/InteractionManager";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import { newPrefetchedStoreCollection } from "@framework/Store/Collections/PrefetchedStoreCollection";
import { newStoreCollection } from "@framework/Store/Collections/StoreCollectionImpl";
import { type CollectionSchema, getStoreSchemas, type StoredDocuments } from "@framework/Store/schemas";
import { NAME, openDatabase, readingBare } from "../library";
import { type BenchLine, longestTask, parsing, ratio, timed } from "../measuring";
import { COUNT, createActivities, createAnswer, createDetails, parseAnswer } from "../samples";

const NEWEST_FIRST = { sortBy: { attribute: "start_datetime_user", desc: true } };
const NOTHING = { inserted: [], updated: [], deleted: [] };

/**
 * The app is an empty object behind a cast, so nothing that the collections reach through this
 * manager may depend on its members.
 */
const interactions = newInteractionManager({ app: {} as AppImpl });
const openBenchDatabase = () => openDatabase(NAME);

function findSchema<Name extends keyof StoredDocuments>(name: Name) {
  return getStoreSchemas().find((schema) => schema.name === name) as CollectionSchema<StoredDocuments[Name]>;
}

const openCollection = <Name extends keyof StoredDocuments>(name: Name) =>
  newStoreCollection(openBenchDatabase, findSchema(name), (work) => interactions.runAfterInteractions(work));

const openActivities = () =>
  newPrefetchedStoreCollection(openCollection("activities"), findSchema("activities"), async () => {});

/** All activities are new, which is the most that a sync can bring. */
async function answerToObservers() {
  const activities = openActivities();
  // Rounds start at 0, so version -1 makes sure that the links differ from the stored ones in the
  // first round too.
  await activities.sync(createActivities(-1));
  let shown = 0;
  activities.queryCollection({}, NEWEST_FIRST).observe({
    changed(list) {
      shown += list.length;
    },
  });
  return ratio(
    async (round) => {
      const answer = createAnswer(round);
      shown = 0;
      const time = await timed(() => activities.sync(parseAnswer(answer)));
      // Observers must have the whole list by the time sync resolves, and just once: no delivery
      // leaves 0 and two would give 10,000, and both stop the benchmark.
      if (shown !== COUNT) throw new Error(`Observers were shown ${shown} activities.`);
      // Awaited after the time was taken, so this call is not part of the figure, and the next
      // round starts only when it has resolved.
      await activities.syncDiff(NOTHING);
      return time;
    },
    (round) => parsing(createAnswer(round))(),
  );
}

async function differenceWritten() {
  const stored = openCollection("activities");
  await stored.sync(createActivities(0));
  const db = await openBenchDatabase();
  // The order must be that of the table's columns, because the insert statement below does not
  // name them.
  const toRow = (activity: ActivityRecord) => [
    String(activity.id),
    JSON.stringify(activity),
    activity.activity_type_id_hx,
    activity.start_datetime_user,
    activity.links.self,
  ];
  return ratio(
    (round) => {
      const updated = createActivities(round);
      return timed(() => stored.syncDiff({ inserted: [], updated, deleted: [] }));
    },
    (round) => {
      const rows = createActivities(round).map(toRow);
      // All keys travel as one JSON array, which json_each unfolds into rows, so a single delete
      // statement covers 5000 keys. Rows and keys are made before the clock starts, which keeps
      // the reference down to the database's work.
      const keys = JSON.stringify(rows.map(([key]) => key));
      return timed(() =>
        db.transaction([
          { sql: 'delete from activities where "key" in (select value from json_each(?))', params: [keys] },
          { sql: "insert into activities values (?, ?, ?, ?, ?)", rows },
        ]),
      );
    },
  );
}

async function rowsWrittenByUnchangedSync() {
  const db = await openBenchDatabase();
  // SQLite counts the changed rows since the connection was opened, so only the difference between
  // two readings says something about the syncs.
  const changes = async () => (await db.query<{ n: number }>("select total_changes() as n"))[0].n;
  const collections = [openActivities(), openCollection("activities")];
  // An earlier benchmark may have left another version in the table. This sync may write, and
  // therefore comes before the first reading.
  await collections[0].sync(createActivities(0));
  await collections[0].syncDiff(NOTHING);
  const before = await changes();
  for (const collection of collections) await collection.sync(createActivities(0));
  await collections[0].syncDiff(NOTHING);
  return (await changes()) - before;
}

async function storedListDelivered() {
  await openCollection("activities").sync(createActivities(0));
  return ratio(
    () =>
      timed(
        () =>
          new Promise<void>((resolve) => {
            // A shorter list, such as an empty one delivered first, does not end the measurement.
            // Each round opens a new collection, so it cannot reuse a list held by the collection
            // of the round before.
            const changed = (list: ActivityRecord[]) => list.length === COUNT && resolve();
            openActivities().queryCollection({}, NEWEST_FIRST).observe({ changed });
          }),
      ),
    () => readingBare(NAME, "activities"),
  );
}

async function longestStoreTask() {
  // The current time is far from the small versions of the other benchmarks, so every link differs
  // and the sync has all activities to replace.
  const answer = createAnswer(Date.now());
  const details = createDetails(Date.now());
  const pause = () => new Promise((resolve) => setTimeout(resolve, 100));
  // Creating the samples keeps the main thread busy too. This pause lets that task end before the
  // observer starts, so that it is not counted.
  await pause();

  let found: object | undefined;
  const longest = await longestTask(async () => {
    const activities = openActivities();
    await activities.all();
    await pause();
    await activities.sync(parseAnswer(answer));
    await activities.syncDiff(NOTHING);
    await pause();
    const stored = openCollection("activityDetails");
    await stored.insertOrUpdate([details]);
    await pause();
    found = await stored.find(details.links.self);
  });
  // Also fails when nothing was found, because undefined does not become a text.
  if (JSON.stringify(found) !== JSON.stringify(details)) throw new Error("The details were not read whole.");
  return longest;
}

export const lines: BenchLine[] = [
  { name: "index answer to observers / JSON.parse", limit: 1.5, measure: answerToObservers },
  { name: "difference written / bare transaction", limit: 1.5, measure: differenceWritten },
  { name: "rows written by an unchanged sync", limit: 0, measure: rowsWrittenByUnchangedSync },
  { name: "stored list delivered / SQLite's own calls", limit: 1.5, measure: storedListDelivered },
  { name: "longest task of the store on the main thread", limit: 100, unit: "ms", measure: longestStoreTask },
];
