/*
 * Serves lists that are computed on demand, so it stores who observes with which pattern but no
 * result. A new observer is served at once, and `notify` has the list computed again for each
 * registration.
 */
import type { CollectionSource, QueryOptions } from "./CollectionQuery";
import type { QueryObserver } from "./Query";

type Registration<T, P> = { observer: QueryObserver<T[]>; pattern: P };

/** For lists that a component computes itself. `notifyObserver` must deliver only when the component has data. */
export class CollectionQueryable<T, P = object> implements CollectionSource<T, P, QueryOptions> {
  private registrations: Registration<T, P>[] = [];

  constructor(private readonly notifyObserver: (observer: QueryObserver<T[]>, pattern: P) => void) {}

  addQueryObserver(observer: QueryObserver<T[]>, pattern: P) {
    // Patterns are compared by identity: an equal but separate object makes a second registration.
    if (this.registrations.some((one) => one.observer === observer && one.pattern === pattern)) return;
    this.registrations.push({ observer, pattern });
    this.notifyObserver(observer, pattern);
  }

  removeQueryObserver(observer: QueryObserver<T[]>, pattern: P) {
    this.registrations = this.registrations.filter(
      (one) => one.observer !== observer || one.pattern !== pattern,
    );
  }

  notify() {
    // The loop needs a copy because observers may come and go during it. Whoever was removed by an
    // earlier observer is skipped.
    for (const one of [...this.registrations])
      if (this.registrations.includes(one)) this.notifyObserver(one.observer, one.pattern);
  }
}

export const newCollectionQueryable = <T, P = object>(
  notifyObserver: (observer: QueryObserver<T[]>, pattern: P) => void,
) => new CollectionQueryable<T, P>(notifyObserver);
