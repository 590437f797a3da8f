/*
 * Binds a pattern and options to a source of documents. Observing the query registers the observer
 * there, and closing it passes the same pattern object again, which a source may need in order to
 * find the registration.
 */
import { BaseQuery, type Query, type QueryObserver } from "./Query";

type SortBy = { attribute: string; desc?: boolean };
export type QueryOptions = { sortBy?: SortBy };

/** Where the documents of a collection query come from. */
export interface CollectionSource<T, P = object, O = QueryOptions> {
  addQueryObserver(observer: QueryObserver<T[]>, pattern: P, options: O): void;
  removeQueryObserver(observer: QueryObserver<T[]>, pattern: P, options: O): void;
  notify(): void;
}

export const newCollectionQuery = <T, P = object, O = QueryOptions>(
  source: CollectionSource<T, P, O>,
  pattern: P,
  options: O,
): Query<T[]> =>
  new BaseQuery<T[]>(
    (observer) => source.addQueryObserver(observer, pattern, options),
    (observer) => source.removeQueryObserver(observer, pattern, options),
  );
