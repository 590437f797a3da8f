import type { Query } from "@framework";

/** What a presenter follows while its view is bound: opened there one by one, closed together. */
export class OpenQueries {
  private queries: Query<unknown>[] = [];

  /** A query that is still to come starts when it is there, unless all were closed meanwhile. */
  follow<T>(query: Query<T> | Promise<Query<T>> | null | undefined, take: (result: T) => void) {
    if (!query) return;
    if (query instanceof Promise) {
      const { queries } = this;
      void query.then((one) => queries === this.queries && this.follow(one, take));
      return;
    }
    this.queries.push(query as Query<unknown>);
    query.observe({ changed: take });
  }

  closeAll() {
    const { queries } = this;
    this.queries = [];
    for (const query of queries) query.close();
  }
}
