import { isEqual } from "@framework/Basics/isEqual";
import type { CollectionSchema } from "../schemas";
import { type CollectionDiff, compare, versionOf } from "./diff";
import { matchesAll, selectFrom, toTest } from "./patterns";
import { type ObserverEntry, StoreCollection } from "./StoreCollection";
import type { StoreCollectionImpl } from "./StoreCollectionImpl";

/** Keeps the whole collection in memory: observers are told immediately, and the table is written afterwards. */
export class PrefetchedStoreCollection<T extends object> extends StoreCollection<T> {
  private documents: T[] | null = null;
  private loading: Promise<void> | null = null;

  constructor(
    private readonly stored: StoreCollectionImpl<T>,
    schema: CollectionSchema<T>,
  ) {
    super(schema);
    void this.load();
  }

  isInitialised() {
    return this.stored.isInitialised();
  }

  sync(documents: T[]) {
    return this.merge(documents, false);
  }

  insertOrUpdate(documents: T[]) {
    return this.merge(documents, true);
  }

  syncDiff(diff: CollectionDiff<T>) {
    return this.stored.syncDiff(diff);
  }

  async empty() {
    this.documents = [];
    await this.stored.empty();
  }

  async emptyAndNotify() {
    this.documents = [];
    await Promise.all([this.stored.empty(), this.notifyQueryObservers()]);
  }

  async all() {
    if (!this.documents) await this.load();
    return this.documents ?? [];
  }

  async find(key: string | number) {
    return (await this.all()).find((document) => this.schema.keyFunction(document) === key);
  }

  async contains(key: string | number) {
    return (await this.find(key)) !== undefined;
  }

  protected async deliver(entry: ObserverEntry<T>) {
    if (!this.entries.includes(entry)) return;
    entry.observer.changed(selectFrom(this.documents ?? [], entry.pattern, entry.options));
  }

  /** Reads the table only once, for everybody who waits. */
  private load() {
    this.loading ??= this.fill().finally(() => {
      this.loading = null;
    });
    return this.loading;
  }

  private async fill() {
    const documents = await this.stored.all();
    const wasEmptiedMeanwhile = this.documents !== null;
    if (wasEmptiedMeanwhile) return;
    this.documents = documents;
    if (documents.length) this.notify();
  }

  private async merge(incoming: T[], keepsMissing: boolean) {
    if (!this.documents) await this.load();
    const { inserted, updated, replaced, unchanged, missing } = compare(
      this.byKey(this.documents ?? []),
      this.byKey(incoming),
      this.isChanged,
    );
    const left = [...missing.values()];
    this.documents = [...(keepsMissing ? left : []), ...updated, ...inserted, ...unchanged];
    const deleted = keepsMissing ? [] : left;
    const changed = [...inserted, ...updated, ...replaced];
    // Queue this write now, before any that an observer starts. All documents are written, because an earlier write may
    // have failed.
    void this.stored.sync(this.documents);
    if (!changed.length && !deleted.length) return;
    const isTouched = ({ pattern }: ObserverEntry<T>) =>
      deleted.length > 0 || matchesAll(pattern) || changed.some(toTest(pattern));
    await Promise.all(this.entries.filter(isTouched).map((entry) => this.deliver(entry)));
  }

  private byKey(documents: T[]) {
    return new Map(documents.map((document) => [this.schema.keyFunction(document), document]));
  }

  private readonly isChanged = (stored: T, incoming: T) =>
    (this.schema.shouldDeepCompare && !isEqual(stored, incoming)) ||
    versionOf(this.schema, stored) !== versionOf(this.schema, incoming);
}

export const newPrefetchedStoreCollection = <T extends object>(
  stored: StoreCollectionImpl<T>,
  schema: CollectionSchema<T>,
) => new PrefetchedStoreCollection(stored, schema);
