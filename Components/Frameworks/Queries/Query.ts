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

/** Carries one observer; what opens and ends its delivery is given by the source. */
export class BaseQuery<T> implements Query<T> {
  private observer: QueryObserver<T> | null = null;

  constructor(
    private readonly open: (observer: QueryObserver<T>) => void,
    private readonly end: (observer: QueryObserver<T>) => void,
  ) {}

  observe(observer: QueryObserver<T>) {
    this.close();
    this.observer = observer;
    this.open(observer);
  }

  close() {
    const observer = this.observer;
    if (!observer) return;
    this.observer = null;
    this.end(observer);
  }

  getObserver() {
    return this.observer;
  }

  nextPage() {}

  reset() {}
}
