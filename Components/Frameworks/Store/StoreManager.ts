/*
 * Stores collections, items and secure items for the rest of the app, and deletes them at
 * sign-out. The collections share one database, opened when first needed. `createCollection` has
 * to run before `getCollection` is asked for the same name. Items are kept as JSON: a write goes
 * to storage first and then to the queryable of its key, if there is one. `cleanup` works through
 * all of these in a fixed order and goes on when a step fails.
 */
import { files } from "#phone/files";
import { splashScreen } from "#phone/splash";
import { storage } from "#phone/storage";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { KinetraSecureStorage } from "../Native/KinetraSecureStorage";
import { Log, taggedLog } from "../Native/Log";
import type { Query } from "../Queries/Query";
import { newQueryable, type Queryable } from "../Queries/Queryable";
import { newPrefetchedStoreCollection } from "./Collections/PrefetchedStoreCollection";
import type { StoreCollection } from "./Collections/StoreCollection";
import { newStoreCollection } from "./Collections/StoreCollectionImpl";
import { SportDatabase } from "./SportDatabase";
import type { ItemKey, StoredItems } from "./StoredItems";
import { KEPT_AT_SIGN_OUT, StoreManagerKeys, StoreManagerSecureKeys } from "./StoreManagerKeys";
import type { CollectionSchema, StoredDocuments } from "./schemas";

export { where } from "./Collections/patterns";

/** The item's key with its value, or with null if there is none. */
export type ItemState<T = unknown> = Record<string, T | null>;
type CleanupOptions = { deferNotyfingObservers?: boolean };

const TAG = "StoreManager";

const { debug } = taggedLog(TAG);

/** The only way to the database, the key-value store and the secure storage. */
export class StoreManager extends BaseComponent {
  private readonly collections = new Map<string, StoreCollection<object>>();
  private readonly itemQueryables = new Map<string, Queryable<ItemState>>();
  /**
   * Until a time is stored, `read` gives null, and the database then records the current time
   * instead of running maintenance.
   */
  private readonly database = new SportDatabase({
    read: () => this.getItem(StoreManagerKeys.LastDbMaintainance),
    write: (time) => this.setItem(StoreManagerKeys.LastDbMaintainance, time),
  });

  createCollection<T extends object>(schema: CollectionSchema<T>): StoreCollection<T> {
    // The splash screen is checked for each piece of work, so one collection runs its work at once
    // during the start and yields to interactions later.
    const stored = newStoreCollection(
      () => this.database.open(),
      schema,
      async (work) =>
        splashScreen.isShown() ? work() : this.getApp().getInteractionManager().runAfterInteractions(work),
    );
    const collection = schema.prefetch
      ? newPrefetchedStoreCollection(stored, schema, splashScreen.gone)
      : stored;
    // A wrapped collection is registered with its wrapper, so that `cleanup` does not go past it.
    this.collections.set(schema.name, collection as unknown as StoreCollection<object>);
    debug(`Created collection named ${schema.name}`);
    return collection;
  }

  getCollection<Name extends keyof StoredDocuments>(name: Name): StoreCollection<StoredDocuments[Name]> {
    const collection = this.collections.get(name);
    if (!collection)
      throw new Error(`StoreManager - getCollection(): collection named ${name} has not been created.`);
    return collection as unknown as StoreCollection<StoredDocuments[Name]>;
  }

  async getItem<Key extends ItemKey>(key: Key): Promise<StoredItems[Key] | null> {
    const text = await storage.getItem(key);
    // False, 0 and an empty text are stored as the non-empty `false`, `0` and `""`, so they do not
    // end up as null here.
    if (!text) return null;
    const value = JSON.parse(text);
    debug(`Got item "${text}" for key ${key}`);
    return value;
  }

  async setItem<Key extends ItemKey>(key: Key, value: StoredItems[Key]) {
    const text = JSON.stringify(value);
    debug(`Storing item "${text}" for key ${key}`);
    await storage.setItem(key, text);
    // Comes after the write: if that fails, observers keep the old value.
    this.publishItem(key, value);
  }

  async removeItem(key: ItemKey) {
    debug(`Removing item for key ${key}`);
    await storage.removeItem(key);
    this.publishItem(key, null);
  }

  async queryItem<Key extends ItemKey>(key: Key): Promise<Query<ItemState<StoredItems[Key]>>> {
    const queryable = this.itemQueryables.get(key) ?? (await this.newItemQueryable(key));
    debug(`query for key ${key}`);
    return queryable.query() as Query<ItemState<StoredItems[Key]>>;
  }

  /**
   * Log lines for secure items name the key but not the value, and nothing is published, as these
   * items have no observers here.
   */
  async getSecureItem<T>(key: string): Promise<T | null> {
    const text = await KinetraSecureStorage.getItem(key);
    if (!text) return null;
    const value = JSON.parse(text);
    debug(`Got secure item for key ${key}`);
    return value;
  }

  async setSecureItem(key: string, value: unknown) {
    debug(`Storing secure item for key ${key}`);
    await KinetraSecureStorage.setItem(key, JSON.stringify(value));
  }

  async removeSecureItem(key: string) {
    debug(`Removing secure item for key ${key}`);
    await KinetraSecureStorage.removeItem(key);
  }

  /**
   * Deletes the account's data: the sign-in first, and last the mark by which the next start would finish an
   * interrupted deletion. The result tells the observers; unless `deferNotyfingObservers` is set, that has
   * been done already.
   */
  async cleanup({ deferNotyfingObservers = false }: CleanupOptions = {}): Promise<() => Promise<void>> {
    // Taken once, so that the keys removed and the keys told to observers are the same.
    const removed = itemKeys((name) => !KEPT_AT_SIGN_OUT.has(name));
    debug("Starting Cleaning up");
    await attempt("marking the clean-up", () => this.setItem(StoreManagerKeys.UnfinishedCleanup, true));
    await attempt("removing secure items", () => this.removeSecureItems());
    await attempt("cleaning up collections", () => this.emptyCollections());
    // Vacuuming pays off only after the documents are deleted. The database is asked for again
    // because the collections' step may have replaced it.
    await attempt("running maintaince task", async () => this.database.maintain(await this.database.open()));
    await attempt("emptying the log", Log.clear);
    await attempt("removing files", removeDocuments);
    await attempt("turning off analytics", () => this.getApp().setAnalyticsAndCrashlyticsEnabled(false));
    // The mark is among these keys. A deletion placed after this step would not be made up for if
    // the app stopped in between.
    await attempt("removing items", () => this.removeItems(removed));
    debug("Finished Cleaning up");

    const notifyObservers = async () => {
      // Not awaited yet, or a slow collection would hold back the nulls for the items.
      const told = Promise.all([...this.collections.values()].map((one) => one.notifyQueryObservers()));
      // Told immediately: the next account may soon store items of its own.
      for (const key of removed) this.publishItem(key, null);
      await told;
    };
    if (deferNotyfingObservers) return notifyObservers;
    await notifyObservers();
    return async () => {};
  }

  /** If the item cannot be read, its observers wait for the next value. */
  private async newItemQueryable(key: ItemKey) {
    const queryable = newQueryable<ItemState>({}, `StoreItem[${key}]`);
    // Registered before the read, so that a value set in the meantime reaches it.
    this.itemQueryables.set(key, queryable);
    const value = await this.getItem(key).catch((error: unknown) => {
      if (Log.P) Log.p(TAG, `Item ${key} cannot be read: ${Log.inspect(error)}`);
      return null;
    });
    // Looks for the key and not for a value: a removal during the read publishes null, and that
    // too is newer than what was read.
    const wasSetMeanwhile = key in queryable.getState();
    if (!wasSetMeanwhile) queryable.setState({ [key]: value });
    return queryable;
  }

  private publishItem(key: string, value: unknown) {
    // Without a queryable there is nobody to tell; the first query will read the value from
    // storage.
    this.itemQueryables.get(key)?.setState({ [key]: value });
  }

  /** Deletes the whole database if a collection cannot be emptied: nothing of the account may remain. */
  private async emptyCollections() {
    // Waits for all to finish, even after a failure. `Promise.all` would reject at once, and the
    // file could be deleted while other collections are still being emptied.
    const results = await Promise.allSettled([...this.collections.values()].map((one) => one.empty()));
    const failure = results.find((result) => result.status === "rejected");
    if (failure) debug(`Error while cleaning up collections: ${Log.inspect(failure.reason)}`);
    // Emptying can succeed without reaching the file, so success alone is not enough.
    if (failure || !(await this.database.isInFile())) await this.database.startAnew();
    debug("Cleaned up collections");
  }

  private async removeItems(keys: string[]) {
    const skipped = itemKeys((name) => KEPT_AT_SIGN_OUT.has(name));
    debug(`Removing items for keys: [${keys}], skipping: [${skipped}]`);
    await storage.multiRemove(keys);
  }

  private async removeSecureItems() {
    for (const [name, key] of Object.entries(StoreManagerSecureKeys)) {
      // The keep-list holds names, not stored keys, and serves both kinds of items.
      if (KEPT_AT_SIGN_OUT.has(name)) {
        debug(`Skipped removal of secure item for key: ${key}`);
        continue;
      }
      await KinetraSecureStorage.removeItem(key);
      debug(`Removed secure item for key: ${key}`);
    }
  }
}

/** Only fixed keys: some others are functions that make a key for each connector. */
const itemKeys = (isWanted: (name: string) => boolean): string[] =>
  Object.entries(StoreManagerKeys).flatMap(([name, key]) =>
    typeof key === "string" && isWanted(name) ? [key] : [],
  );

async function removeDocuments() {
  const names = await files.list(files.documents);
  // The log file stays because `cleanup` empties the log in a step of its own.
  const others = names.filter((name) => name !== Log.LOGFILE);
  await Promise.all(others.map((name) => files.remove(`${files.documents}/${name}`)));
}

async function attempt(task: string, work: () => Promise<void>) {
  try {
    // Called inside the `try`, so that an error thrown before there is a promise is caught as
    // well.
    await work();
  } catch (error) {
    debug(`Error while ${task}: ${Log.inspect(error)}`);
  }
}

export const newStoreManager = ({ app }: Pick<ComponentParts, "app">) =>
  new StoreManager({ app, identifier: "storemanager" });
