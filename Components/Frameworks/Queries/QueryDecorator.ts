import { BaseQuery, type Query } from "./Query";

/** Delivers what `selector` returns for each state, or an empty record if that is nothing. */
export const newQueryDecorator = <S, R extends object>(
  query: Query<S>,
  selector: (state: S) => R | null | undefined,
): Query<Partial<R>> =>
  new BaseQuery<Partial<R>>(
    (observer) => query.observe({ changed: (state) => observer.changed(selector(state) ?? {}) }),
    () => query.close(),
  );
