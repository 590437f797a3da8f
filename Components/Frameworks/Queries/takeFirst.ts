import type { Query } from "./Query";

/** Closes the query after its first result. */
export const takeFirst = <T>(query: Query<T>, take: (result: T) => void) =>
  query.observe({
    changed(result) {
      query.close();
      take(result);
    },
  });
