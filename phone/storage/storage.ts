import type { SqlDatabase, SqlValue, Step } from "#phone/database";
import type { Storage } from "./types";

type Items = Map<string, string>;

const CREATE = "create table if not exists items(key text primary key, value text not null) without rowid";
const PUT = "insert into items values(?, ?) on conflict do update set value = excluded.value";
const REMOVE = "delete from items where key = ?";

/** Reads everything once; a change is there for the next reader at once and kept when its call completes. */
export function createStorage(open: () => Promise<SqlDatabase>): Storage {
  let database: Promise<SqlDatabase> | undefined;
  let items: Promise<Items> | undefined;

  async function openItems() {
    const opened = await open();
    await opened.transaction([{ sql: CREATE }]);
    return opened;
  }

  async function readItems(): Promise<Items> {
    database ??= openItems();
    const rows = await (await database).query<{ key: string; value: string }>("select key, value from items");
    return new Map(rows.map(({ key, value }) => [key, value]));
  }

  function load() {
    items ??= readItems().catch((error) => {
      database = undefined;
      items = undefined;
      throw error;
    });
    return items;
  }

  async function change(apply: (items: Items) => void, step: Step) {
    apply(await load());
    try {
      await (await database!).transaction([step]);
    } catch (error) {
      items = undefined;
      throw error;
    }
  }

  const remove = (keys: string[]) => {
    const rows: SqlValue[][] = keys.map((key) => [key]);
    return change((all) => keys.forEach((key) => void all.delete(key)), { sql: REMOVE, rows });
  };

  return {
    getItem: async (key) => (await load()).get(key) ?? null,
    getAllKeys: async () => [...(await load()).keys()],
    setItem: (key, value) => change((all) => all.set(key, value), { sql: PUT, params: [key, value] }),
    removeItem: (key) => remove([key]),
    multiRemove: remove,
  };
}
