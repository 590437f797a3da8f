/*
 * Extends a running test connector with a user manager and simple in-memory app services, and
 * returns them with helpers for tests. Every user record that is observed goes into one list, from
 * which statuses() derives the sequence of login states. The waiting helpers observe the same user
 * manager or poll the connector's state.
 */
import type { UserProfile } from "../Records/UserProfile";
import { startTestConnector } from "../Web/startTestConnector";
import type { WebConnectorState } from "../Web/WebConnectorState";
import { newUserManager } from "./UserManager";
import type { UserRecord } from "./UserRecord";

/** Starts the components that matter for signing in, on the same phone as before. */
export function startTestUser(url: string) {
  const run = startTestConnector(url);
  const tracked: string[] = [];
  const reports = { enabled: false, buildFlavor: "production" };
  const app = Object.assign(run.app, {
    // Refers to a constant that is declared further down, so it must not be called before
    // newUserManager() has returned.
    getUserManager: () => users,
    getAppInfo: () => ({ buildFlavor: reports.buildFlavor }),
    isAnalyticsAndCrashlyticsEnabled: async () => reports.enabled,
    async setAnalyticsAndCrashlyticsEnabled(enabled: boolean) {
      reports.enabled = enabled;
    },
    getAnalytics: () => ({
      trackEventDetails: (category: string, action: string, { label }: { label: string }) =>
        tracked.push([category, action, label].join(" ")),
    }),
  });
  const users = newUserManager({ app });
  const records: UserRecord[] = [];
  // Observes before start(), so that records caused by the connector's first states are not
  // missed.
  users.query().observe({ changed: (record) => void records.push(record) });
  users.start();

  const until = (isWanted: (record: UserRecord) => boolean) =>
    new Promise<UserRecord>((resolve) => {
      // Each wait has a query of its own, which it can close without ending the recording above.
      const query = users.query();
      query.observe({
        changed(record) {
          if (!isWanted(record)) return;
          query.close();
          resolve(record);
        },
      });
    });
  const untilStatus = (status: string) => until(({ loginState }) => loginState.status === status);

  return {
    ...run,
    app,
    users,
    tracked,
    reports,
    until,
    untilStatus,
    /** All statuses in order, without repetitions. */
    statuses: () =>
      records
        .map(({ loginState }) => loginState.status)
        .filter((status, index, all) => status !== all[index - 1]),
    /** Waits until no request or write is running, nor follows immediately. */
    async settled() {
      const isAtRest = ({ syncState, profileInfo }: WebConnectorState) =>
        syncState.status !== "syncing" && profileInfo.updateState.status === "idle";
      do {
        await run.until(isAtRest);
        // Lets callbacks that are already queued run first. If one of them starts another sync or
        // update, the check below fails and the loop waits again.
        await new Promise((resolve) => setTimeout(resolve));
      } while (!isAtRest(run.connector.getState()));
      return run.connector.getState();
    },
    async signIn({ email }: Pick<UserProfile, "email">, password: string) {
      // The machine has no transition from idle to loggingIn, so a login before this point would
      // be ignored. If the login is refused, the record returns to loggedOut and this promise
      // stays pending.
      await untilStatus("loggedOut");
      users.login(email, password);
      await untilStatus("loggedIn");
    },
  };
}
