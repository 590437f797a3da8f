/*
 * Merges the lists of several queries into one result and delivers it anew whenever one of them
 * delivers. Each opening makes a fresh combination that adds the queries one by one, so early
 * results may cover only the first of them.
 */
import { BaseQuery, type Query, type QueryObserver } from "./Query";

/** Observes several list queries as one. `merge` gets the latest lists in the order of the queries. */
class Combination<T, R> {
  private readonly queries: Query<T[]>[] = [];
  private readonly results: T[][] = [];
  private isClosed = false;

  constructor(
    private readonly observer: QueryObserver<R>,
    private readonly merge: (results: T[][]) => R,
  ) {}

  size() {
    return this.queries.length;
  }

  add(query: Query<T[]>) {
    // An observer may close the combination on an early result, while the remaining queries are
    // still being added. These are then not opened.
    if (this.isClosed) return;
    const at = this.queries.push(query) - 1;
    // Filled before observing, because the query may deliver at once and `merge` must find a list
    // at each place.
    this.results[at] = [];
    query.observe({
      changed: (list) => {
        this.results[at] = list;
        this.observer.changed(this.merge(this.results));
      },
    });
  }

  close() {
    this.isClosed = true;
    for (const query of this.queries) query.close();
  }
}

/** Delivers `combine` of the latest results whenever one of the queries delivers. */
export function newCombinedCollectionQuery<T, R>(
  queries: Query<T[]>[],
  combine: (results: T[][]) => R,
): Query<R> {
  let combination: Combination<T, R> | null = null;
  return new BaseQuery<R>(
    (observer) => {
      // Assigned before the first query is added, so that a close during its delivery finds the
      // combination.
      combination = new Combination(observer, combine);
      for (const query of queries) combination.add(query);
    },
    () => combination?.close(),
  );
}

class ExtendableCollectionQuery<T, M, R, O> extends BaseQuery<R> {
  private readonly opened: O[];
  private readonly querier: (options: O) => Query<T[]>;
  private combination: Combination<T, R> | null = null;

  constructor(
    querier: (options: O) => Query<T[]>,
    mapper: (document: T) => M,
    merger: (documents: M[]) => R,
    initialOptions: O,
  ) {
    super(
      (observer) => {
        this.combination = new Combination(observer, (results) => merger(results.flat().map(mapper)));
        this.openAll();
      },
      () => {
        // `opened` is kept, so observing again restores every extension. The null ends a running
        // `openAll`.
        this.combination?.close();
        this.combination = null;
      },
    );
    this.querier = querier;
    this.opened = [initialOptions];
  }

  extend(moreOptions: O) {
    this.opened.push(moreOptions);
    this.openAll();
  }

  /** An observer may extend or close this query during the loop. */
  private openAll() {
    // If the observer answers part one with `extend`, the inner call adds part two; the outer loop
    // then compares 2 with 2 and stops.
    while (this.combination && this.combination.size() < this.opened.length)
      this.combination.add(this.querier(this.opened[this.combination.size()]));
  }
}

export const newExtendableCollectionQuery = <T, M, R, O>(
  querier: (options: O) => Query<T[]>,
  mapper: (document: T) => M,
  merger: (documents: M[]) => R,
  initialOptions: O,
) => new ExtendableCollectionQuery(querier, mapper, merger, initialOptions);
