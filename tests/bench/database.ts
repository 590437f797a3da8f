/*
 * Measures writing and reading documents through the phone database against what JSON alone needs
 * for the same documents. Both functions start from a new database file with one empty table.
 * Writing is compared with JSON.stringify, and reading, which includes parsing, with JSON.parse.
 * The same two functions serve many small documents and a single large one.
 */
import { deleteDatabase, openDatabase } from "#phone/database";
import { type BenchLine, parsing, ratio, timed } from "./measuring";
import { COUNT, createActivities, createDetails } from "./samples";

/** One list is parsed while the next is read. */
const LIST_LENGTH = 500;
const INSERT = "insert into documents values (?, ?)";

async function openEmpty() {
  await deleteDatabase("documents.db");
  const database = await openDatabase("documents.db");
  await database.transaction([{ sql: "create table documents (key varchar primary key, blob blob)" }]);
  return database;
}

/** Turning the documents into text belongs to neither side. */
async function writing(documents: object[]) {
  const database = await openEmpty();
  const texts = documents.map((document) => JSON.stringify(document));
  return ratio(
    async (round) => {
      // The round is part of the key, and the table is emptied after the clock has stopped, so
      // every round inserts the same number of rows into an empty table.
      const rows = texts.map((text, at) => [`${round}-${at}`, text]);
      const time = await timed(() => database.transaction([{ sql: INSERT, rows }]));
      await database.transaction([{ sql: "delete from documents" }]);
      return time;
    },
    () => timed(() => documents.map((document) => JSON.stringify(document))),
  );
}

async function reading(documents: object[]) {
  const database = await openEmpty();
  const rows = documents.map((document, at) => [String(at), JSON.stringify(document)]);
  await database.transaction([{ sql: INSERT, rows }]);
  const decoder = new TextDecoder();
  // SQLite joins the rows into the text of one JSON array, so a list needs one result row and one
  // parse. Row ids count from 1 in the new table: the first list covers 1 to 500, the second 501
  // to 1000.
  const readList = async (start: number): Promise<object[]> => {
    const [{ list }] = await database.query<{ list: Uint8Array }>(
      "select cast('[' || group_concat(blob) || ']' as blob) as list from documents where rowid between ? and ?",
      [start, start + LIST_LENGTH - 1],
    );
    return JSON.parse(decoder.decode(list));
  };
  const read = async () => {
    const lists = [];
    for (let start = 1; start <= documents.length; start += LIST_LENGTH) lists.push(readList(start));
    return (await Promise.all(lists)).flat();
  };
  // This read is not timed. It stops the bench if the ranges leave documents out.
  if ((await read()).length !== documents.length) throw new Error("Not every document was read.");
  return ratio(() => timed(read), parsing(JSON.stringify(documents)));
}

export const lines: BenchLine[] = [
  {
    name: `${COUNT} documents written / JSON.stringify`,
    limit: 5,
    measure: () => writing(createActivities(0)),
  },
  { name: `${COUNT} documents read / JSON.parse`, limit: 2.5, measure: () => reading(createActivities(0)) },
  { name: "a 6 MB document written / JSON.stringify", limit: 3, measure: () => writing([createDetails(0)]) },
  { name: "a 6 MB document read / JSON.parse", limit: 2, measure: () => reading([createDetails(0)]) },
];
