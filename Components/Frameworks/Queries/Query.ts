import { raiseApart } from "./ErrorHandler";

export interface QueryObserver<T> {
  changed(result: T): void;
}

/** Delivers the current result at once and every later one, until it is closed. A closed query may be observed again. */
export interface Query<T> {
  observe(observer: QueryObserver<T>): void;
  close(): void;
  getObserver(): QueryObserver<T> | null;
  nextPage(): void;
  reset(): void;
}

/** An error in an observer must not interrupt whoever publishes, such as a sync or a sign-out. */
class Shielded<T> implements QueryObserver<T> {
  constructor(readonly observer: QueryObserver<T>) {}

  changed(result: T) {
    try {
      this.observer.changed(result);
    } catch (error) {
      raiseApart(error);
    }
  }
}

/** Unwraps the observer that was passed to `observe`. */
export const givenObserver = <T>(observer: QueryObserver<T>) =>
  observer instanceof Shielded ? (observer.observer as QueryObserver<T>) : observer;

/** A query for one observer at a time. `open` starts the delivery and `end` stops it. */
export class BaseQuery<T> implements Query<T> {
  private shielded: Shielded<T> | null = null;

  constructor(
    private readonly open: (observer: QueryObserver<T>) => void,
    private readonly end: (observer: QueryObserver<T>) => void,
  ) {}

  observe(observer: QueryObserver<T>) {
    this.close();
    this.shielded = new Shielded(observer);
    this.open(this.shielded);
  }

  close() {
    const { shielded } = this;
    if (!shielded) return;
    this.shielded = null;
    this.end(shielded);
  }

  getObserver() {
    return this.shielded?.observer ?? null;
  }

  nextPage() {}

  reset() {}
}
