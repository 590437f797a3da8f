/*
 * Compares the database library with bare SQLite calls that do the same work on the same file.
 * Both functions create a new database with one table and then let ratio alternate between the
 * library and the bare calls. Reading through the library includes parsing the documents. Small
 * documents test the cost per row, a single large one the cost per byte.
 */
import { deleteDatabase, NAME, openDatabase, readingBare, writingBare } from "../library";
import { type BenchLine, ratio, timed } from "../measuring";
import { COUNT, createActivities, createDetails } from "../samples";

/** Rows in each list. While one is parsed, the next is read. */
const LIST_LENGTH = 500;
const INSERT = "insert into documents values (?, ?)";

async function openEmpty() {
  await deleteDatabase(NAME);
  const database = await openDatabase(NAME);
  await database.transaction([{ sql: "create table documents (key varchar primary key, blob blob)" }]);
  return database;
}

async function writing(documents: object[]) {
  const database = await openEmpty();
  const rows = documents.map((document, at) => [String(at), JSON.stringify(document)]);
  // Both sides insert the same keys, which the primary key would refuse if the rows of the
  // previous run were still there. The deletion comes before the clock starts.
  const intoEmpty = async (write: () => Promise<number>) => {
    await database.transaction([{ sql: "delete from documents" }]);
    return write();
  };
  return ratio(
    () => intoEmpty(() => timed(() => database.transaction([{ sql: INSERT, rows }]))),
    () => intoEmpty(() => writingBare(NAME, INSERT, rows)),
  );
}

async function reading(documents: object[]) {
  const database = await openEmpty();
  const rows = documents.map((document, at) => [String(at), JSON.stringify(document)]);
  await database.transaction([{ sql: INSERT, rows }]);
  const decoder = new TextDecoder();
  const readList = async (start: number): Promise<object[]> => {
    const [{ list }] = await database.query<{ list: Uint8Array }>(
      "select cast('[' || group_concat(blob) || ']' as blob) as list from documents where rowid between ? and ?",
      [start, start + LIST_LENGTH - 1],
    );
    return JSON.parse(decoder.decode(list));
  };
  const read = async () => {
    const lists = [];
    // Queries are started without waiting for earlier ones, and Promise.all keeps the lists in
    // order. With 1,200 documents they start at 1, 501 and 1001, and the last one finds 200 rows.
    // A single document needs one query.
    for (let start = 1; start <= documents.length; start += LIST_LENGTH) lists.push(readList(start));
    return (await Promise.all(lists)).flat();
  };
  // An untimed read proves that the ranges cover the whole table before anything is compared.
  if ((await read()).length !== documents.length) throw new Error("Not every document was read.");
  return ratio(
    () => timed(read),
    () => readingBare(NAME, "documents"),
  );
}

/**
 * Functions, so that the samples are created when a line is measured and not on loading.
 */
const activities = () => createActivities(0);
const details = () => [createDetails(0)];

/** Limits are one and a half times what was measured. That is enough to notice a needless copy or delay. */
export const lines: BenchLine[] = [
  { name: `${COUNT} documents written`, limit: 1.2, measure: () => writing(activities()) },
  { name: `${COUNT} documents read`, limit: 1.2, measure: () => reading(activities()) },
  { name: "a 6 MB document written", limit: 1, measure: () => writing(details()) },
  { name: "a 6 MB document read", limit: 1.5, measure: () => reading(details()) },
].map((line) => ({ ...line, name: `${line.name} / SQLite's own calls` }));
