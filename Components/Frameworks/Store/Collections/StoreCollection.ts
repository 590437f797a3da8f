/*
 * Holds what collections share whatever their storage: the schema, and the list of observers with
 * their patterns and options. Adding an observer registers an entry and has the subclass answer it
 * through deliver; notifyQueryObservers answers all entries again. Subclasses read the same list
 * to decide whom a write concerns, so an entry has to be in it before it is delivered and is gone
 * from it once removed.
 */
import { isEqual } from "@framework/Basics/isEqual";
import {
  type CollectionSource,
  newCollectionQuery,
  type QueryOptions,
} from "@framework/Queries/CollectionQuery";
import { givenObserver, type Query, type QueryObserver } from "@framework/Queries/Query";
import type { CollectionSchema } from "../schemas";
import type { CollectionDiff } from "./diff";
import type { QueryPattern, SubQuery } from "./patterns";

/**
 * One registration. The same observer may have several, with different patterns or options.
 */
export type ObserverEntry<T> = {
  observer: QueryObserver<T[]>;
  pattern: QueryPattern;
  options: QueryOptions;
};

/**
 * Used to compare with the largest value of a column: `generateQuery((table) =>
 * table.largest("start_datetime_user"))`.
 */
type TableDescription = { name: string; columns: string[]; largest(column: string): SubQuery };

/** Documents by key, and queries on them. */
export abstract class StoreCollection<T extends object>
  implements CollectionSource<T, QueryPattern, QueryOptions>
{
  protected entries: ObserverEntry<T>[] = [];

  constructor(protected readonly schema: CollectionSchema<T>) {}

  /** Replaces all documents by the given ones. */
  abstract sync(documents: T[]): Promise<void>;
  abstract insertOrUpdate(documents: T[]): Promise<void>;
  abstract syncDiff(diff: CollectionDiff<T>): Promise<void>;
  /** Does not tell the observers. */
  abstract empty(): Promise<void>;
  abstract emptyAndNotify(): Promise<void>;
  abstract all(): Promise<T[]>;
  /** Completes when queries no longer answer as if the store were empty. */
  abstract firstRead(): Promise<unknown>;
  abstract find(key: string | number): Promise<T | undefined>;
  abstract contains(key: string | number): Promise<boolean>;
  /**
   * Answers one entry. It may have been removed by the time the answer is ready, so
   * implementations check that it is still in the list before they call the observer.
   */
  protected abstract deliver(entry: ObserverEntry<T>): Promise<void>;

  getName() {
    return this.schema.name;
  }

  getKeyFunction() {
    return this.schema.keyFunction;
  }

  getIndexFunction() {
    // Undefined for a schema without indexable columns, even if it has an index function.
    return this.schema.indexable && this.schema.indexFunction;
  }

  getVersionedKey() {
    return this.schema.versionedKey;
  }

  getCacheSize() {
    return this.schema.cacheSize;
  }

  getIndexable() {
    // The key is a column of its own and comes first: { sport, version } gives ["key", "sport",
    // "version"].
    return ["key", ...Object.keys(this.schema.indexable ?? {})];
  }

  generateQuery<R>(build: (table: TableDescription) => R): R {
    const table = this.getName();
    return build({
      name: table,
      columns: this.getIndexable(),
      // Only describes the subquery; nothing is looked up here.
      largest: (column) => ({ table, largest: column }),
    });
  }

  queryCollection(pattern: QueryPattern = {}, options: QueryOptions = {}): Query<T[]> {
    return newCollectionQuery(this, pattern, options);
  }

  addQueryObserver(observer: QueryObserver<T[]>, pattern: QueryPattern, options: QueryOptions) {
    void this.addQueryObserverAsync(observer, pattern, options);
  }

  async addQueryObserverAsync(observer: QueryObserver<T[]>, pattern: QueryPattern, options: QueryOptions) {
    const entry = { observer, pattern, options };
    // Registering the same entry twice would tell the observer twice, so the second call returns
    // without an answer.
    if (this.entries.some((known) => isSameEntry(known, entry))) return;
    // Registered before the answer, because deliver passes over entries that are not in the list.
    this.entries.push(entry);
    await this.deliver(entry);
  }

  removeQueryObserver(observer: QueryObserver<T[]>, pattern: QueryPattern, options: QueryOptions) {
    const entry = { observer, pattern, options };
    // Makes a new array rather than changing the old one, so a round of notifications that is
    // under way still visits its entries.
    this.entries = this.entries.filter((known) => !isSameEntry(known, entry));
  }

  async removeQueryObserverAsync(observer: QueryObserver<T[]>, pattern: QueryPattern, options: QueryOptions) {
    this.removeQueryObserver(observer, pattern, options);
  }

  notify() {
    void this.notifyQueryObservers();
  }

  async notifyQueryObservers() {
    await Promise.all(this.entries.map((entry) => this.deliver(entry)));
  }

  hasObserver(observer: QueryObserver<T[]>) {
    // Gives the entry itself or undefined, not a boolean.
    return this.entries.find((entry) => givenObserver(entry.observer) === observer);
  }

  getQueryObservers() {
    return this.entries.map((entry) => givenObserver(entry.observer));
  }
}

/**
 * Observers are compared by identity but patterns and options by content, so a caller can remove
 * an entry with a freshly built { sport: 1 }.
 */
const isSameEntry = <T>(a: ObserverEntry<T>, b: ObserverEntry<T>) =>
  a.observer === b.observer && isEqual(a.pattern, b.pattern) && isEqual(a.options, b.options);
