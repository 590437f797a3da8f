/*
 * Answers queries from an array in memory, with the table behind it as a copy that is written
 * later. The array is filled by readFirst or load, and replace marks it complete, after which it
 * is not loaded again. A merge compares the given documents with the array, swaps in the result,
 * queues a sync of the table and then tells the observers concerned. Observers may get an answer
 * from an incomplete array, and are told again if the load brings more.
 */
import { isEqual } from "@framework/Basics/isEqual";
import type { CollectionSchema } from "../schemas";
import { type CollectionDiff, compare, hasField, versionOf } from "./diff";
import { type Clauses, matchesAll, selectFrom, toTest } from "./patterns";
import { type ObserverEntry, StoreCollection } from "./StoreCollection";
import type { StoreCollectionImpl } from "./StoreCollectionImpl";

/**
 * Keeps the whole collection in memory: observers are told immediately, and the table is written afterwards. What the
 * first screen needs is read first, and the whole list when that screen shows or somebody asks for it.
 */
export class PrefetchedStoreCollection<T extends object> extends StoreCollection<T> {
  private documents: T[] = [];
  /**
   * Once true it stays true: from then on the array decides what the collection holds, and a read
   * that ends later is dropped.
   */
  private isWhole = false;
  private loading: Promise<void> | null = null;
  private readonly start: Promise<void>;

  constructor(
    private readonly stored: StoreCollectionImpl<T>,
    schema: CollectionSchema<T>,
    isScreenShown: () => Promise<void>,
  ) {
    super(schema);
    this.start = schema.neededFirst ? this.readFirst(schema.neededFirst()) : this.load();
    this.start
      .finally(isScreenShown)
      .then(() => this.all())
      .catch(() => {}); // it is read again when somebody asks for it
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
    // Emptying the array first also marks it complete, so a load still running cannot bring the
    // old documents back.
    this.replace([]);
    await this.stored.empty();
  }

  async emptyAndNotify() {
    this.replace([]);
    await Promise.all([this.stored.empty(), this.notifyQueryObservers()]);
  }

  async all() {
    if (!this.isWhole) await this.load();
    return this.documents;
  }

  firstRead() {
    return this.start;
  }

  async find(key: string | number) {
    // Keys are compared strictly, so 5 does not find a document whose key is "5".
    return (await this.all()).find((document) => this.schema.keyFunction(document) === key);
  }

  async contains(key: string | number) {
    return (await this.find(key)) !== undefined;
  }

  protected async deliver(entry: ObserverEntry<T>) {
    // An observer told earlier in the same round may have removed this one.
    if (!this.entries.includes(entry)) return;
    entry.observer.changed(selectFrom(this.documents, entry.pattern, entry.options));
  }

  private async readFirst(part: Clauses) {
    const documents = await this.stored.select(part);
    if (this.isWhole) return;
    this.documents = documents;
    // Observers added before this were already answered with an empty list, so an empty result is
    // no news.
    if (documents.length) this.notify();
  }

  /** Reads the table only once, for everybody who waits. */
  private load() {
    this.loading ??= this.fill().finally(() => {
      // Cleared after a failure too, so that the next caller reads again instead of getting the
      // old error.
      this.loading = null;
    });
    return this.loading;
  }

  private async fill() {
    const documents = await this.stored.all();
    const wasEmptiedMeanwhile = this.isWhole;
    if (wasEmptiedMeanwhile) return;
    const known = this.byKey(this.documents);
    // Documents read first stay the same objects, so those that observers hold already are not
    // exchanged for equal copies.
    this.replace(documents.map((document) => known.get(this.schema.keyFunction(document)) ?? document));
    // With 2 documents known and 10 in the table observers are told; with 2 and 2 they have seen
    // everything.
    if (documents.length > known.size) this.notify();
  }

  private replace(documents: T[]) {
    this.documents = documents;
    this.isWhole = true;
  }

  private async merge(incoming: T[], keepsMissing: boolean) {
    if (!this.isWhole) await this.load();
    // Nothing is awaited from here until the table write is queued, so overlapping merges each
    // start from the result of the last.
    const { inserted, updated, replaced, unchanged, missing } = compare(
      this.byKey(this.documents),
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
    // A deletion concerns all observers; otherwise one new, updated or replaced document that fits
    // the pattern is enough.
    const isTouched = ({ pattern }: ObserverEntry<T>) =>
      deleted.length > 0 || matchesAll(pattern) || changed.some(toTest(pattern));
    await Promise.all(this.entries.filter(isTouched).map((entry) => this.deliver(entry)));
  }

  private byKey(documents: T[]) {
    // Of documents with the same key the last one wins, at the place of the first.
    return new Map(documents.map((document) => [this.schema.keyFunction(document), document]));
  }

  private readonly isChanged = (stored: T, incoming: T) =>
    (this.schema.shouldDeepCompare && !isEqual(stored, incoming)) ||
    (hasField(incoming, this.schema.awaitedField) && !hasField(stored, this.schema.awaitedField)) ||
    versionOf(this.schema, stored) !== versionOf(this.schema, incoming);
}

export const newPrefetchedStoreCollection = <T extends object>(
  stored: StoreCollectionImpl<T>,
  schema: CollectionSchema<T>,
  isScreenShown: () => Promise<void>,
) => new PrefetchedStoreCollection(stored, schema, isScreenShown);
