import type { SqlDatabase, SqlValue, Step } from "#phone/database";
import { Log } from "../../Native/Log";
import type { QueryOptions } from "../../Queries/CollectionQuery";
import type { CollectionSchema } from "../schemas";
import { type Clauses, type QueryPattern, quoted, toSql } from "./patterns";
import { mapInTurns } from "./turns";

export type RowSize = [key: string, bytes: number];
export type StoredVersion = [key: string, version: SqlValue, blob: string | null];

const PIECE_LENGTH = 1_000_000;
const KEYS = "(select value from json_each(?))";
/** Documents of the whole table travel in lists of this many, so that parsing one does not block the screen. */
const LIST_LENGTH = 500;

const decoder = new TextDecoder();
export const toText = (bytes: Uint8Array) => decoder.decode(bytes);

/** The statements on a collection's table. */
export class CollectionTable<T extends object> {
  private readonly name: string;
  private readonly indexColumns: string[];

  constructor(
    private readonly db: SqlDatabase,
    private readonly schema: CollectionSchema<T>,
    private readonly tag: string,
  ) {
    this.name = quoted(schema.name);
    this.indexColumns = schema.indexFunction ? Object.keys(schema.indexable ?? {}) : [];
  }

  create() {
    const { name, cacheSize, indexable, newestBy } = this.schema;
    const columns = [
      `"key" varchar primary key`,
      `"blob" blob`,
      ...(cacheSize ? [`"accessCounter" integer`] : []),
      ...this.indexColumns.map((column) => `${quoted(column)} ${indexable?.[column]}`),
    ];
    const steps = [{ sql: `create table if not exists ${this.name} (${columns.join(", ")})` }];
    if (newestBy) {
      const index = quoted(`${name}_${newestBy}`);
      steps.push({ sql: `create index if not exists ${index} on ${this.name} (${quoted(newestBy)})` });
    }
    return this.db.transaction(steps);
  }

  /** Which rows match, in order; their documents stay where they are. */
  select(pattern: QueryPattern, options: QueryOptions): Promise<RowSize[]> {
    return this.list(`t."key", octet_length(t."blob")`, toSql(pattern, options));
  }

  /** All documents as JSON lists, in one answer of bytes, which travel faster than texts; null where one is too large for the driver. */
  async readAll(): Promise<Uint8Array[] | null> {
    const rows = await this.db.query<{ list: Uint8Array | null }>(
      `with recursive part(first) as (
         select min(rowid) from ${this.name}
         union all select first + ${LIST_LENGTH} from part
         where first + ${LIST_LENGTH} <= (select max(rowid) from ${this.name})
       )
       select cast(coalesce((
         select '[' || group_concat("blob") || ']' from ${this.name}
         where rowid >= first and rowid < first + ${LIST_LENGTH}
       ), '[]') as blob) as list from part`,
    );
    const lists = rows.map(({ list }) => list);
    return lists.every((list) => list !== null) ? lists : null;
  }

  /** The first documents in the given order, as one JSON list. */
  async readFirst(count: number, options: QueryOptions): Promise<string> {
    const [row] = await this.db.query<{ list: Uint8Array | null }>(
      `select cast('[' || group_concat("blob") || ']' as blob) as list
       from (select t."blob" from ${this.name} t${toSql({}, options).order} limit ?)`,
      [count],
    );
    return row?.list ? toText(row.list) : "[]";
  }

  async contains(key: string) {
    const rows = await this.db.query(`select "key" from ${this.name} where "key" = ?`, [key]);
    return rows.length > 0;
  }

  /** What tells whether an incoming document differs from the stored one. */
  versions(): Promise<StoredVersion[]> {
    const { versionedKey, shouldDeepCompare } = this.schema;
    const version = versionedKey ? `t.${quoted(versionedKey)}` : "null";
    const blob = shouldDeepCompare ? `t."blob"` : "null";
    return this.list(`t."key", ${version}, ${blob}`);
  }

  async leastRecentlyUsed() {
    const rows = await this.list<[key: string]>(`t."key"`, { order: ` order by t."accessCounter", t."key"` });
    return rows.map(([key]) => key);
  }

  /** The documents' texts as one JSON list, in the order of the keys: much faster than row by row. */
  async read(keys: string[]): Promise<string> {
    const [row] = await this.db.query<{ found: number | null; list: Uint8Array | null }>(
      `select count(*) as found, cast('[' || group_concat(t."blob") || ']' as blob) as list
       from json_each(?) k cross join ${this.name} t on t."key" = k.value`,
      [JSON.stringify(keys)],
    );
    if (row?.found === 0) return "[]";
    return row?.list ? toText(row.list) : this.readInPieces(keys);
  }

  /** Some drivers refuse a row beyond a certain size. */
  private async readInPieces(keys: string[]) {
    if (Log.P)
      Log.p(
        this.tag,
        "Cannot parse item from db. Assuming we bumped into a large blob. Will try to parse it by smaller chunks",
      );
    const texts: string[] = [];
    for (const key of keys) {
      const text = await this.readLargeText(key);
      if (text) texts.push(text);
      if (Log.P)
        Log.p(
          this.tag,
          text
            ? `Parsed large blob for key: ${key}`
            : `Can't parse large blob for key: ${key}. Ignoring row.`,
        );
    }
    return `[${texts.join(",")}]`;
  }

  private async readLargeText(key: string) {
    try {
      const lengths = await this.db.query<{ blobLength: number }>(
        `select length("blob") as blobLength from ${this.name} where "key" = ?`,
        [key],
      );
      if (lengths.length !== 1) return null;
      let text = "";
      for (let i = 0; i * PIECE_LENGTH < lengths[0].blobLength; i++) {
        const pieces = await this.db.query<{ chunk: string | null }>(
          `select substr("blob", ?, ?) as chunk from ${this.name} where "key" = ?`,
          [1 + i * PIECE_LENGTH, PIECE_LENGTH, key],
        );
        if (pieces.length !== 1 || !pieces[0].chunk) {
          if (Log.P) Log.p(this.tag, `Parsing large blob for key ${key} failed at chunk #${i}`);
          return null;
        }
        text += pieces[0].chunk;
      }
      return text;
    } catch (error) {
      if (Log.P) Log.p(this.tag, `Parsing large blob for key ${key} failed with error ${Log.inspect(error)}`);
      return null;
    }
  }

  /** All or nothing: a document under a key that is still there fails the whole write. */
  async write(documents: T[], removedKeys: string[]) {
    const rows = await mapInTurns(documents, (document) => this.toRow(document));
    const steps: Step[] = [];
    if (removedKeys.length) steps.push(this.removal(removedKeys));
    if (rows.length) {
      const values = rows[0].map(() => "?").join(", ");
      steps.push({ sql: `insert into ${this.name} values (${values})`, rows });
    }
    await this.db.transaction(steps);
  }

  remove(keys: string[]) {
    return this.db.transaction([this.removal(keys)]);
  }

  empty() {
    return this.db.transaction([{ sql: `delete from ${this.name}` }]);
  }

  touch(keys: string[]) {
    const sql = `update ${this.name} set "accessCounter" = ? where "key" in ${KEYS}`;
    return this.db.transaction([{ sql, params: [Date.now(), JSON.stringify(keys)] }]);
  }

  private removal(keys: string[]): Step {
    return { sql: `delete from ${this.name} where "key" in ${KEYS}`, params: [JSON.stringify(keys)] };
  }

  /** Small rows travel several times as fast as one text. */
  private async list<R>(values: string, { condition = "", order = "", params = [] }: Partial<Clauses> = {}) {
    const [row] = await this.db.query<{ list: string }>(
      `select json_group_array(json_array(${values})${order}) as list from ${this.name} t${condition}`,
      params,
    );
    return JSON.parse(row.list) as R[];
  }

  /** Values in the order of the columns. */
  private toRow(document: T): SqlValue[] {
    const row: SqlValue[] = [String(this.schema.keyFunction(document)), JSON.stringify(document)];
    if (this.schema.cacheSize) row.push(Date.now());
    const index = this.schema.indexFunction?.(document);
    for (const column of this.indexColumns) row.push(index?.[column] ?? null);
    return row;
  }
}
