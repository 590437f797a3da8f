import { mapInTurns } from "@framework/Basics/turns";
import { Log } from "@framework/Native/Log";
import type { QueryOptions } from "@framework/Queries/CollectionQuery";
import type { SqlDatabase, SqlValue, Step } from "#phone/database";
import type { CollectionSchema } from "../schemas";
import { type Clauses, type QueryPattern, quoted, toSql } from "./patterns";

export type RowSize = [key: string, bytes: number];
export type StoredVersion = [key: string, version: SqlValue, blob: string | null, hasAwaitedField: number];

const PIECE_LENGTH = 1_000_000;
const KEYS = "(select value from json_each(?))";
/** The whole table is read in at most this many lists. */
const LISTS = 10;
const SHORTEST_LIST = 500;

const decoder = new TextDecoder();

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
    const { cacheSize, indexable } = this.schema;
    const columns = [
      `"key" varchar primary key`,
      `"blob" blob`,
      ...(cacheSize ? [`"accessCounter" integer`] : []),
      ...this.indexColumns.map((column) => `${quoted(column)} ${indexable?.[column]}`),
    ];
    return this.db.transaction([{ sql: `create table if not exists ${this.name} (${columns.join(", ")})` }]);
  }

  /** Keys and sizes of the matching documents, in order. The documents themselves are not read. */
  select(pattern: QueryPattern, options: QueryOptions): Promise<RowSize[]> {
    return this.list(`t."key", octet_length(t."blob")`, toSql(pattern, options));
  }

  /** Each function reads one part of the table as a JSON list, so that it can be parsed while the next part is read. */
  async readAll(): Promise<(() => Promise<string>)[]> {
    const [{ first, last }] = await this.db.query<{ first: number | null; last: number }>(
      `select (select min(rowid) from ${this.name}) as first, (select max(rowid) from ${this.name}) as last`,
    );
    if (first === null) return [];
    const length = Math.max(SHORTEST_LIST, Math.ceil((last - first + 1) / LISTS));
    const rows = `${this.name} t where t.rowid >= ? and t.rowid < ?`;
    const lists = [];
    for (let start = first; start <= last; start += length)
      lists.push(() => this.readList(rows, [start, start + length]));
    return lists;
  }

  /** The matching documents as one JSON list. */
  readPart({ condition, params }: Clauses): Promise<string> {
    return this.readList(`${this.name} t${condition}`, params);
  }

  async contains(key: string) {
    const rows = await this.db.query(`select "key" from ${this.name} where "key" = ?`, [key]);
    return rows.length > 0;
  }

  /**
   * What is needed to tell whether an incoming document differs from the stored one. Without `keys`: of all
   * documents.
   */
  versions(keys?: string[]): Promise<StoredVersion[]> {
    const { versionedKey, shouldDeepCompare, awaitedField } = this.schema;
    const version = versionedKey ? `t.${quoted(versionedKey)}` : "null";
    const blob = shouldDeepCompare ? `t."blob"` : "null";
    const hasField = awaitedField ? `instr(t."blob", '"${awaitedField}":') > 0` : "1";
    const part = keys && { condition: ` where t."key" in ${KEYS}`, params: [JSON.stringify(keys)] };
    return this.list(`t."key", ${version}, ${blob}, ${hasField}`, part);
  }

  async leastRecentlyUsed() {
    const rows = await this.list<[key: string]>(`t."key"`, { order: ` order by t."accessCounter", t."key"` });
    return rows.map(([key]) => key);
  }

  /** The documents as one JSON list, in the order of the keys. */
  read(keys: string[]): Promise<string> {
    return this.readList(`json_each(?) k cross join ${this.name} t on t."key" = k.value`, [
      JSON.stringify(keys),
    ]);
  }

  /** Much faster as one block of bytes than row by row. */
  private async readList(rows: string, params: SqlValue[]): Promise<string> {
    const [{ found, list }] = await this.db.query<{ found: number; list: Uint8Array | null }>(
      `select count(*) as found, cast('[' || group_concat(t."blob") || ']' as blob) as list from ${rows}`,
      params,
    );
    if (found === 0) return "[]";
    if (list) return decoder.decode(list);
    const keys = await this.db.query<{ key: string }>(`select t."key" as key from ${rows}`, params);
    return this.readInPieces(keys.map(({ key }) => key));
  }

  /** Some databases refuse to return long texts in one row. */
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

  /** Writes everything or nothing. It fails if the key of one of the documents still exists. */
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

  /** For small rows one JSON text is several times faster than a result with many rows. */
  private async list<R>(values: string, { condition = "", order = "", params = [] }: Partial<Clauses> = {}) {
    const [row] = await this.db.query<{ list: string }>(
      `select json_group_array(json_array(${values})${order}) as list from ${this.name} t${condition}`,
      params,
    );
    return JSON.parse(row.list) as R[];
  }

  /** In the order of the table's columns. */
  private toRow(document: T): SqlValue[] {
    const row: SqlValue[] = [String(this.schema.keyFunction(document)), JSON.stringify(document)];
    if (this.schema.cacheSize) row.push(Date.now());
    const index = this.schema.indexFunction?.(document);
    for (const column of this.indexColumns) row.push(index?.[column] ?? null);
    return row;
  }
}
