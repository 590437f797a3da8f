import { type AppImpl, onNewDay, type Query, type RelativeTimeSession } from "@framework";
import { AppState } from "react-native";
import { reachability } from "#phone/reachability";

/** Queries that are closed together. */
export class OpenQueries {
  private open: { close(): void }[] = [];

  /** If the query is still a promise, it is opened when that resolves, unless `closeAll` was called meanwhile. */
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

  /** `renew` is called when a text such as "5 min ago" is out of date. */
  followTime(session: RelativeTimeSession, renew: () => void) {
    this.open.push(session);
    session.observe(renew);
  }

  /** `renew` is called when a new day has begun. */
  followDay(renew: () => void) {
    this.open.push({ close: onNewDay(renew) });
  }

  /** `renew` is called when the user has chosen other units, or another way to write times and dates. */
  followPreferences(app: AppImpl, renew: () => void) {
    const shown = app.getUserPreferences();
    this.follow(app.getUserPreferencesQuery(), (preferences) => {
      if (preferences !== shown) renew();
    });
  }

  /** `fetchAgain` is called when the network returns. */
  followNetwork(fetchAgain: () => void) {
    const subscription = reachability.addEventListener("connectionChange", (isOnline) => {
      if (isOnline) fetchAgain();
    });
    this.open.push({ close: () => subscription.remove() });
  }

  /** `react` is called when the user comes back from another app, such as the phone's settings, or goes there. */
  followApp(wanted: "active" | "background", react: () => void) {
    const subscription = AppState.addEventListener("change", (state) => {
      if (state === wanted) react();
    });
    this.open.push({ close: () => subscription.remove() });
  }

  closeAll() {
    const { open } = this;
    this.open = [];
    for (const one of open) one.close();
  }
}
