/*
 * Joins all stored activities into one JSON list and shows their number on the page.
 */
import { openDatabase } from "#phone/database";

const database = await openDatabase("sport.db");
const [{ list }] = await database.query<{ list: string }>(
  "select '[' || group_concat(blob) || ']' as list from activities",
);
document.querySelector("#line")!.textContent = `${JSON.parse(list).length} activities`;
