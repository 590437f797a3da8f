/*
 * Keeps documents as rows and answers queries by selecting keys first and reading the documents in
 * parts afterwards. Writes go through one queue: the difference from the table is worked out
 * inside it, written, and followed by dropping old rows if the cache is limited. Observers are
 * answered after the write has left the queue, because reading a damaged document queues a repair
 * itself. The keys last shown to an observer decide whether a change concerns it, whether an
 * answer is outdated and which rows the cache must spare.
 */
import { isEqual } from "@framework/Basics/isEqual";
import { nextTurn } from "@framework/Basics/turns";
import { Log } from "@framework/Native/Log";
import { type SqlDatabase, SqlError } from "#phone/database";
import type { CollectionSchema } from "../schemas";
import { CollectionTable, type RowSize, type StoredVersion } from "./CollectionTable";
import { type CollectionDiff, compare, hasField, versionOf } from "./diff";
import { findUnreadable } from "./findUnreadable";
import type { Clauses } from "./patterns";
import { type ObserverEntry, StoreCollection } from "./StoreCollection";

type GetDb = () => Promise<SqlDatabase>;
/** Runs work later, when the screen is not busy. */
type DeferFunc = <R>(work: () => R | Promise<R>) => Promise<R>;

/**
 * Documents to write, but only the keys of those to delete.
 */
type RowDiff<T> = { inserted: T[]; updated: T[]; deleted: string[] };
/**
 * Keys that a write touched; removed includes rows dropped to keep the cache small.
 */
type Change = { written: string[]; removed: string[] };

/** Documents are read and parsed in parts of about this size, so that the screen stays responsive. */
const LIST_BYTES = 500_000;

/** The database's code for a key that exists already. If our list of keys lacks it, the table is damaged. */
const KEY_EXISTS = 1555;

/**
 * A list is closed once it has reached the limit, so it may exceed it by part of its last row.
 * Sizes of 300,000, 300,000 and 100 for a, b and c give [[a, b], [c]]. Without rows there are no
 * lists.
 */
function splitBySize(rows: RowSize[]) {
  const lists: string[][] = [];
  let room = 0;
  for (const [key, bytes] of rows) {
    if (room <= 0) {
      lists.push([]);
      room = LIST_BYTES;
    }
    lists[lists.length - 1].push(key);
    room -= bytes;
  }
  return lists;
}

/** Starts reading immediately. The first call of the result waits for that, later calls read again. */
function readAhead(read: () => Promise<string>) {
  let first: Promise<string> | null = read();
  first.catch(() => {}); // the caller that waits for it gets the error
  return () => {
    const text = first ?? read();
    first = null;
    return text;
  };
}

/** Stores a collection in a table of the database. */
export class StoreCollectionImpl<T extends object> extends StoreCollection<T> {
  private readonly tag: string;
  /**
   * The table belongs to one database object and is made anew when getDb returns another.
   */
  private opened: { db: SqlDatabase; table: CollectionTable<T> } | null = null;
  /**
   * The end of the queue of writes. It never rejects, or all later writes would fail with it.
   */
  private writes: Promise<unknown> = Promise.resolve();
  private answers: Promise<unknown> = Promise.resolve();
  /** The keys that each observer has been shown last. */
  private readonly shown = new WeakMap<ObserverEntry<T>, ReadonlySet<string>>();

  constructor(
    private readonly getDb: GetDb,
    schema: CollectionSchema<T>,
    private readonly deferFunc: DeferFunc,
  ) {
    super(schema);
    const isFunction = (value: unknown) => typeof value === "function";
    if (!schema.name) throw new Error("StoreCollectionImpl(): name parameter is required");
    if (!getDb) throw new Error("StoreCollectionImpl(): getDb function is required");
    if (!isFunction(schema.keyFunction))
      throw new Error("StoreCollectionImpl(): keyFunction function is required");
    if (!isFunction(deferFunc)) throw new Error("StoreCollectionImpl(): deferFunc function is required");
    this.tag = `StoreManager[${schema.name}]`;
  }

  sync(documents: T[]) {
    return this.merge(documents, false);
  }

  insertOrUpdate(documents: T[]) {
    return this.merge(documents, true);
  }

  syncDiff({ inserted, updated, deleted }: CollectionDiff<T>) {
    // The difference is taken as given, not compared with the table. If an inserted key exists
    // already, the whole write is rejected.
    return this.write(() => ({ inserted, updated, deleted: deleted.map(this.keyOf) }));
  }

  empty() {
    return this.inOrder(() => this.onTable((table) => table.empty()));
  }

  async emptyAndNotify() {
    await this.empty();
    // Goes through a copy, because an observer may add another while it is told.
    for (const entry of [...this.entries]) {
      // A new set also marks an answer still being read as overtaken, so it cannot show the old
      // documents after this.
      this.shown.set(entry, new Set());
      entry.observer.changed([]);
    }
  }

  all() {
    return this.onTable(async (table) => this.parse(table, await table.readAll()));
  }

  /** Queries answer only when the table has been read. This waits for those that were made before. */
  firstRead() {
    return this.answers;
  }

  /** Parses the documents at once, because somebody waits for them. */
  select(part: Clauses) {
    return this.onTable((table) => this.parseList(table, () => table.readPart(part)));
  }

  find(key: string | number) {
    return this.onTable(async (table) => {
      const [document] = await this.read(table, [[String(key)]]);
      // A find counts as use and keeps the row in the cache longer; contains does not.
      if (document) this.recordAccess(table, [String(key)]);
      return document;
    });
  }

  contains(key: string | number) {
    return this.onTable((table) => table.contains(String(key)));
  }

  protected deliver(entry: ObserverEntry<T>, change?: Change) {
    const answer = this.onTable((table) => this.answer(table, entry, change));
    // Waits for the earlier answers as well, and a query that fails does not make firstRead fail.
    this.answers = Promise.allSettled([answer, this.answers]).then(() => {});
    return answer;
  }

  /**
   * Without a change the observer is always answered; with one, only if the change concerns it.
   */
  private async answer(table: CollectionTable<T>, entry: ObserverEntry<T>, change?: Change) {
    const rows = await table.select(entry.pattern, entry.options);
    const keys = new Set(rows.map(([key]) => key));
    if (change && !this.isTouched(entry, keys, change)) return;
    // Recorded before the documents are read, so that a write in the meantime does not drop these
    // rows from the cache.
    this.showRows(entry, keys);
    this.recordAccess(table, [...keys]);
    const documents = await this.read(table, splitBySize(rows));
    // Compares the set itself, not its contents: a later answer for the same entry has stored its
    // own set, and showing this older one after it would bring back old documents.
    const isOvertaken = this.shown.get(entry) !== keys;
    if (!isOvertaken && this.entries.includes(entry)) entry.observer.changed(documents);
  }

  private readonly keyOf = (document: T) => String(this.schema.keyFunction(document));

  /** Repeats the work if a new database has taken the place of a damaged one meanwhile. */
  private async onTable<R>(work: (table: CollectionTable<T>) => Promise<R>): Promise<R> {
    const db = await this.getDb();
    try {
      return await work(this.tableIn(db));
    } catch (error) {
      // If the database is still the same, the error belongs to the work and is passed on.
      // Otherwise the work runs once more from its beginning, and a second error reaches the
      // caller.
      const current = await this.getDb();
      if (current === db) throw error;
      return work(this.tableIn(current));
    }
  }

  private tableIn(db: SqlDatabase) {
    if (this.opened?.db !== db) this.opened = { db, table: this.createTable(db) };
    return this.opened.table;
  }

  /** Nobody has to wait for the new table, because the database runs all statements in order. */
  private createTable(db: SqlDatabase) {
    const table = new CollectionTable(db, this.schema, this.tag);
    table.create().then(
      () => Log.D && Log.d("StoreManager", `Initialised collection named ${this.getName()}`),
      (error) => {
        if (Log.P) Log.p(this.tag, `Creating the table failed with error ${Log.inspect(error)}`);
        // The next use then makes the table again instead of keeping one that was never created.
        this.opened = null;
      },
    );
    return table;
  }

  /** The database reads the next part while this one is parsed. */
  private read(table: CollectionTable<T>, lists: string[][]): Promise<T[]> {
    return this.parse(
      table,
      lists.map((keys) => () => table.read(keys)),
    );
  }

  /** Only parsing waits until the screen is not busy. */
  private async parse(table: CollectionTable<T>, texts: (() => Promise<string>)[]): Promise<T[]> {
    // All reads are begun here, before the deferred work, so waiting for a quiet screen costs no
    // reading time.
    const begun = texts.map(readAhead);
    const documents = await this.deferFunc(() =>
      Promise.all(begun.map((read) => this.parseList(table, () => read().finally(nextTurn)))),
    );
    return documents.flat();
  }

  /**
   * Damaged text is handled in two steps: the unreadable rows are removed and the part is read
   * again, and if that does not help the table is emptied. Both steps join the queue of writes, so
   * work that runs inside the queue must not call this, or it would wait for itself.
   */
  private async parseList(table: CollectionTable<T>, read: () => Promise<string>): Promise<T[]> {
    const documents = this.documentsIn(await read());
    if (documents) return documents;
    await this.inOrder(() => this.removeUnreadable(table));
    const left = this.documentsIn(await read());
    if (!left) await this.empty();
    return left ?? [];
  }

  /** Undefined if one of the documents is damaged. */
  private documentsIn(text: string): T[] | undefined {
    try {
      const documents: T[] = JSON.parse(text);
      // One bad document rejects the whole list. An empty list is not damaged, and an error thrown
      // by the key function is treated like invalid JSON.
      return documents.every(this.isWhole) ? documents : undefined;
    } catch {
      return undefined;
    }
  }

  private readonly isWhole = (document: T) => {
    if (this.schema.keyFunction(document) === undefined) return false;
    const index = this.schema.indexFunction?.(document);
    // Null is a valid column value; undefined means that a field the index function relies on has
    // been lost.
    for (const column in index) if (index[column] === undefined) return false;
    return true;
  };

  /** They are then missing, and are fetched again when needed. */
  private async removeUnreadable(table: CollectionTable<T>) {
    const rows = await table.select({}, {});
    // The check is given groups of keys and tells whether all their documents can be parsed, which
    // narrows the damage down to single rows.
    const unreadable = await findUnreadable(
      rows.map(([key]) => key),
      async (keys) => this.documentsIn(await table.read(keys)) !== undefined,
    );
    if (Log.P) Log.p(this.tag, `Removing unreadable documents: [${unreadable}]`);
    await table.remove(unreadable);
  }

  /** Runs writes one after the other, so that each starts from the result of the last. */
  private inOrder<R>(work: () => Promise<R>): Promise<R> {
    // Work must not wait for another call of inOrder, since that one starts only when this one has
    // ended.
    const done = this.writes.then(work);
    this.writes = done.catch(() => {});
    return done;
  }

  private async merge(documents: T[], keepsMissing: boolean) {
    // Runs inside the queue, so it sees the rows that earlier writes left. It may run again, and
    // therefore computes everything anew.
    const findDiff = async (table: CollectionTable<T>): Promise<RowDiff<T>> => {
      const incoming = new Map(documents.map((document) => [this.keyOf(document), document]));
      // When missing documents are kept, the versions of the given keys are enough. A sync needs
      // all of them to find what to delete.
      const versions = await table.versions(keepsMissing ? [...incoming.keys()] : undefined);
      const stored = new Map(versions.map((row) => [row[0], row]));
      const { inserted, updated, missing } = compare(stored, incoming, this.isChanged);
      return { inserted, updated, deleted: keepsMissing ? [] : [...missing.keys()] };
    };
    try {
      await this.write(findDiff);
    } catch (error) {
      // The comparison took a key for new although the table has it. After emptying, the second
      // attempt inserts all the given documents.
      const isIndexDamaged = error instanceof SqlError && error.resultCode === KEY_EXISTS;
      if (!isIndexDamaged) throw error;
      await this.empty();
      await this.write(findDiff);
    }
  }

  private readonly isChanged = ([, version, blob, hasAwaitedField]: StoredVersion, document: T) => {
    const { versionedKey, shouldDeepCompare, awaitedField } = this.schema;
    if (!hasAwaitedField && hasField(document, awaitedField)) return true;
    // A blob that cannot be parsed gives undefined, which differs from any document, so the
    // damaged row is rewritten.
    if (shouldDeepCompare && !isEqual(this.documentsIn(`[${blob}]`)?.[0], document)) return true;
    // A version that is the key itself never differs between two documents with the same key, so
    // it is not compared.
    const isVersioned = versionedKey !== undefined && versionedKey !== "key";
    return isVersioned && version !== versionOf(this.schema, document);
  };

  private async write(findDiff: (table: CollectionTable<T>) => RowDiff<T> | Promise<RowDiff<T>>) {
    try {
      // The queue is free again once the rows are written. The caller's promise, however, also
      // waits until the observers have been answered.
      const change = await this.inOrder(() =>
        this.onTable(async (table) => this.writeDiff(table, await findDiff(table))),
      );
      if (change) await Promise.all(this.entries.map((entry) => this.deliver(entry, change)));
    } catch (error) {
      if (Log.D) Log.d(this.tag, `Transaction failed with error ${Log.inspect(error)}`);
      throw error;
    }
  }

  private async writeDiff(table: CollectionTable<T>, { inserted, updated, deleted }: RowDiff<T>) {
    // Null means that nothing was written, so no transaction is started and no observer is asked.
    if (!inserted.length && !updated.length && !deleted.length) return null;
    const insertedKeys = inserted.map(this.keyOf);
    const updatedKeys = updated.map(this.keyOf);
    const written = [...insertedKeys, ...updatedKeys];
    // Updated documents are given both as rows to write and as keys to remove. Inserted keys are
    // not removed, so one that exists makes the write fail.
    await table.write([...updated, ...inserted], [...deleted, ...updatedKeys]);
    // Deletions alone cannot make the table outgrow the cache.
    const dropped = written.length ? await this.dropLeastRecentlyUsed(table, written) : [];
    const removed = [...deleted, ...dropped];
    if (Log.D)
      Log.d(this.tag, `{inserted: [${insertedKeys}], updated: [${updatedKeys}], deleted: [${removed}]}`);
    return { written, removed };
  }

  /** Keeps documents that were just written and those that an observer shows. */
  private async dropLeastRecentlyUsed(table: CollectionTable<T>, written: string[]) {
    const { cacheSize } = this.schema;
    // Without a size the cache has no limit.
    if (!cacheSize) return [];
    const keys = await table.leastRecentlyUsed();
    if (Log.D) Log.d(this.tag, `LRUCache: current size = ${keys.length}`);
    const excess = keys.length - cacheSize;
    if (excess <= 0) return [];
    const spared = new Set(written);
    for (const entry of this.entries) for (const key of this.shown.get(entry) ?? []) spared.add(key);
    // Keys come least recently used first. If fewer than the excess can be spared from protection,
    // fewer are dropped and the table stays above its size until a later write.
    const dropped = keys.filter((key) => !spared.has(key)).slice(0, excess);
    if (!dropped.length) return [];
    await table.remove(dropped);
    if (Log.D)
      Log.d(
        this.tag,
        `LRUCache: dropped ${dropped.length} LRU rows with ids: [${dropped}]. New size: ${keys.length - dropped.length}`,
      );
    return dropped;
  }

  /** An updated document may no longer match a query that showed it before. */
  private isTouched(entry: ObserverEntry<T>, keys: ReadonlySet<string>, { written, removed }: Change) {
    // Removed keys are not compared with what was shown, so a removal concerns every observer.
    if (removed.length) return true;
    const shown = this.shown.get(entry);
    // The new keys catch documents that match now, the shown ones those that matched before.
    return written.some((key) => keys.has(key) || shown?.has(key));
  }

  private showRows(entry: ObserverEntry<T>, keys: ReadonlySet<string>) {
    const before = this.shown.get(entry);
    this.shown.set(entry, keys);
    if (!Log.D || !this.schema.cacheSize) return;
    for (const key of keys) if (!before?.has(key)) Log.d(this.tag, `Added observer to ${key}`);
  }

  /** Errors are ignored: documents must remain readable when the disk is full. */
  private recordAccess(table: CollectionTable<T>, keys: string[]) {
    // Times of access matter only for choosing what to drop, so without a cache size they are not
    // written. The reader does not wait for this write.
    if (!this.schema.cacheSize || !keys.length) return;
    table.touch(keys).then(
      () => Log.D && Log.d(this.tag, `Updated access counter for [${keys}]`),
      (error) => Log.P && Log.p(this.tag, `Updating access counter failed with error ${Log.inspect(error)}`),
    );
  }
}

export const newStoreCollection = <T extends object>(
  getDb: GetDb,
  schema: CollectionSchema<T>,
  deferFunc: DeferFunc,
) => new StoreCollectionImpl(getDb, schema, deferFunc);
