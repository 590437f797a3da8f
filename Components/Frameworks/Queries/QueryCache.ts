/*
 * Shares one query and its latest result among all observers of a key. The first observer of a key
 * opens the query, later ones get the kept result, and the last to leave closes it.
 */
import type { CollectionSource, QueryOptions } from "./CollectionQuery";
import type { Query, QueryObserver } from "./Query";

type ItemPattern = { item: string };

type Item<T> = { query: Query<T[]>; observers: Set<QueryObserver<T[]>>; result: T[] | null };

type QueryCacheParts<T> = {
  querier: (item: string) => Query<T[]>;
  syncAction: (item: string) => void;
  errorQuerier?: null;
};

/** Delivers stored documents by key. A missing one is fetched, once for all observers of that key. */
export class QueryCache<T> implements CollectionSource<T, ItemPattern, QueryOptions> {
  private readonly items = new Map<string, Item<T>>();

  constructor(private readonly parts: QueryCacheParts<T>) {}

  addQueryObserver(observer: QueryObserver<T[]>, { item: key }: ItemPattern) {
    const known = this.items.get(key);
    if (known) {
      known.observers.add(observer);
      // An empty list is a result too and is delivered; null means that the query has not answered
      // yet. In that case the observer is served along with the others by the first answer.
      if (known.result) observer.changed(known.result);
      return;
    }
    const item: Item<T> = { query: this.parts.querier(key), observers: new Set([observer]), result: null };
    this.items.set(key, item);
    item.query.observe({
      changed: (list) => {
        const isFirst = item.result === null;
        item.result = list;
        for (const one of [...item.observers]) one.changed(list);
        // Only an empty first answer starts a fetch. Later empty lists do not, so a fetch that
        // finds nothing is not repeated while the key is observed.
        if (isFirst && list.length === 0) this.parts.syncAction(key);
      },
    });
  }

  removeQueryObserver(observer: QueryObserver<T[]>, { item: key }: ItemPattern) {
    const item = this.items.get(key);
    if (!item?.observers.delete(observer) || item.observers.size > 0) return;
    // The result is forgotten with the item, so the next observer queries afresh and may start
    // another fetch.
    this.items.delete(key);
    item.query.close();
  }

  notify() {
    for (const { observers, result } of this.items.values())
      if (result) for (const observer of [...observers]) observer.changed(result);
  }
}

export const newQueryCache = <T>(parts: QueryCacheParts<T>) => new QueryCache(parts);
