import type { Query } from "./Query";

/** For those who want to know only once. */
export const takeFirst = <T>(query: Query<T>, take: (result: T) => void) =>
  query.observe({
    changed(result) {
      query.close();
      take(result);
    },
  });
