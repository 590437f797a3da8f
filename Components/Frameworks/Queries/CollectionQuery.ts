import { BaseQuery, type Query, type QueryObserver } from "./Query";

type SortBy = { attribute: string; desc?: boolean };
export type QueryOptions = { sortBy?: SortBy };

/** What a collection query needs of the place where its documents come from. */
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
