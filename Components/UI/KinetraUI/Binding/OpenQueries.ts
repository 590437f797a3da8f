import type { Query, RelativeTimeSession } from "@framework";

/** What is followed for a while: opened one by one, closed together. */
export class OpenQueries {
  private open: { close(): void }[] = [];

  /** A query that is still to come starts when it is there, unless all were closed meanwhile. */
  follow<T>(query: Query<T> | Promise<Query<T>> | null | undefined, take: (result: T) => void) {
    if (!query) return;
    if (query instanceof Promise) {
      const { open } = this;
      void query.then((one) => open === this.open && this.follow(one, take));
      return;
    }
    this.open.push(query);
    query.observe({ changed: take });
  }

  /** `renew` is called when a text such as "5 min ago" is no longer true. */
  followTime(session: RelativeTimeSession, renew: () => void) {
    this.open.push(session);
    session.observe(renew);
  }

  closeAll() {
    const { open } = this;
    this.open = [];
    for (const one of open) one.close();
  }
}
