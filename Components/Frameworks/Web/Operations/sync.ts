/*
 * Brings activities, weights, goals, rankings and single activity documents from the service into
 * the store. Syncs register in a shared set of runs, which prevents the same sync from running
 * twice for one sign-in and decides when the published state may become "done". A full sync can be
 * queued once behind a running one. Documents of one activity follow a common path that fetches,
 * stores and returns them.
 */
import type { ActivityDetails } from "@framework/Records/ActivityDetails";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { ActivityWorkout } from "@framework/Records/ActivityWorkout";
import type { Rankings } from "@framework/Records/Rankings";
import { StoreManagerKeys } from "@framework/Store/StoreManagerKeys";
import { debug, logFailure } from "../log";
import { type ActivityWithCohorts, readCohorts } from "../Requests/answers";
import type { AuthToken, WebConnectorState } from "../WebConnectorState";
import type { Operation, WebSession } from "../WebSession";

/**
 * forceSync matters only while a full sync is running: it asks for another one afterwards.
 * Otherwise a sync starts either way.
 */
export type SyncOptions = { forceSync?: boolean };

/** A sync that is running: of everything, or of the activity with this link. */
type Run = { token: AuthToken; subject: string; isWantedAgain?: boolean };
const EVERYTHING = "everything";

/**
 * Describes one kind of activity document. The operation names it in errors and logs, and the item
 * keeps its runs apart from those of other kinds.
 */
type LinkSync<T> = {
  operation: string;
  item: "detail" | "workout";
  fetch(token: AuthToken, link: string): Promise<T | undefined>;
  store(document: T): Promise<void>;
};

/** The document is shown all the same. */
const logRefusal = (error: unknown) => logFailure("Storing an answer failed with error ", error);

/**
 * Cohorts have a collection of their own, so they are taken out before the activity is stored.
 */
const withoutCohorts = ({ cohorts, ...activity }: ActivityWithCohorts): ActivityRecord => activity;

export function syncOperations(session: WebSession) {
  const { engine } = session;
  const store = session.getApp().getStoreManager();
  const activities = store.getCollection("activities");
  const activityCohorts = store.getCollection("activityCohorts");
  const weightMeasurements = store.getCollection("weight_measurements");
  const activityGoals = store.getCollection("activityGoals");
  const activityDetails = store.getCollection("activityDetails");
  const activityWorkout = store.getCollection("activityWorkout");
  // Held per token, so a run left over from an earlier sign-in neither blocks a new one nor keeps
  // its state at "syncing".
  const runs = new Set<Run>();

  const runsOf = (token: AuthToken) => [...runs].filter((run) => run.token === token);
  const findRun = (token: AuthToken, subject: string) => runsOf(token).find((run) => run.subject === subject);

  /** The state is "syncing" until the last of several syncs has ended. */
  function track<T>(
    run: Run,
    { request, ...operation }: Omit<Operation<T>, "token" | "publish">,
    resultsOf: (result?: T) => Partial<WebConnectorState> = () => ({}),
  ) {
    runs.add(run);
    session.publish({ syncState: { status: "syncing", error: null } });
    return session.run({
      ...operation,
      token: run.token,
      // The run must leave the set before publish counts what is left. With a full sync and a
      // detail sync running, the first to end finds one run and publishes "syncing", the second
      // finds none and publishes "done".
      request: () => request().finally(() => runs.delete(run)),
      publish(error, result) {
        const status = runsOf(run.token).length ? "syncing" : "done";
        // Results are read only on success and at this moment, so completeSyncs is raised from its
        // current value.
        session.publish({ syncState: { status, error }, ...(error ? {} : resultsOf(result)) });
      },
    });
  }

  /** The fitness score is switched on when activities have one, and never off again. */
  async function updateFitnessScoreSwitch(list: ActivityRecord[]) {
    // Once the switch is on, a list without scores cannot reach the write below.
    if (await store.getItem(StoreManagerKeys.VantaroEnabled)) return;
    // A score of 0 counts as none.
    const hasScore = list.some(({ aggregates }) => Boolean(aggregates?.activity_score));
    await store.setItem(StoreManagerKeys.VantaroEnabled, hasScore);
  }

  // Writes the parts one after the other, so a failure midway leaves the earlier parts stored and
  // the later ones as they were.
  async function replaceEverything(token: AuthToken): Promise<Rankings | null> {
    const keep = (write: () => Promise<void>) => session.keep(token, write);
    const index = await engine.activities(token);
    const { activities: list, weights, rankings, guidance } = index;
    // A missing part leaves its collection alone, whereas an empty list is still passed on to
    // sync.
    if (list) {
      await keep(() => activities.sync(list.map(withoutCohorts)));
      await keep(() => updateFitnessScoreSwitch(list));
      await keep(() => activityCohorts.sync(list.flatMap(readCohorts)));
    }
    if (weights) await keep(() => weightMeasurements.sync(weights));
    // Goals need a second request. If it fails, activities and weights are already stored, but
    // rankings and guidance are not.
    const goals = await engine.goals(token);
    if (goals) await keep(() => activityGoals.sync(goals));
    if (rankings) await keep(() => store.setItem(StoreManagerKeys.Rankings, rankings));
    if (guidance) await keep(() => store.setItem(StoreManagerKeys.Guidance, guidance));
    debug("Sync done.");
    // Null, and not undefined, tells the state that the service sent no rankings.
    return rankings ?? null;
  }

  async function syncAsync({ forceSync = false }: SyncOptions) {
    // Checked before requireSignIn, so that a sync during logout ends quietly.
    if (session.getStatus() === "loggingOut") return;
    const token = session.requireSignIn("_doSync");
    const running = findRun(token, EVERYTHING);
    if (running) {
      // A later call without force does not take the wish back, and several forced calls still
      // lead to a single further sync.
      running.isWantedAgain ||= forceSync;
      debug(
        forceSync
          ? "Sync request in progress, queueing another sync"
          : "Sync request ignored as syncing already in progress.",
      );
      return;
    }
    debug("Syncing.");
    const run: Run = { token, subject: EVERYTHING };
    try {
      await track(
        run,
        {
          request: () => replaceEverything(token),
          log: "Sync failed with error ",
          signsOut: true,
        },
        (rankings) => ({ rankings, completeSyncs: session.getState().completeSyncs + 1 }),
      );
    } finally {
      // Standing in finally, this also follows a failed sync. The run has left the set by now, so
      // the new sync does not take it for one in progress.
      if (run.isWantedAgain && !session.isOver(token)) {
        debug("Queued sync, syncing again");
        // Not awaited: the first caller's promise completes without waiting for the queued sync.
        sync({ forceSync: true });
      }
    }
  }

  // The same function typed without its promise, for callers that do not wait.
  const sync: (options: SyncOptions) => void = syncAsync;

  const newLinkSync =
    <T>({ operation, item, fetch, store }: LinkSync<T>) =>
    async (link: string): Promise<T | undefined> => {
      if (session.getStatus() === "loggingOut") return undefined;
      const token = session.requireSignIn(operation);
      // "detail /a/5" and "workout /a/5" are different subjects, so both documents of one activity
      // can load together.
      const subject = `${item} ${link}`;
      if (findRun(token, subject)) {
        debug(`Sync request for ${link} ignored as syncing already in progress.`);
        return undefined;
      }
      debug(`Getting ${item} for activity ${link}`);
      // Unlike the full sync, this does not set signsOut.
      const { result } = await track(
        { token, subject },
        {
          request: async () => {
            const document = await fetch(token, link);
            // Here store is the writer from the description above, not the store manager. The
            // catch covers only the write, so a failed fetch still fails the run.
            if (document) await session.keep(token, () => store(document).catch(logRefusal));
            return document;
          },
          log: `${operation}() failed with error `,
        },
      );
      return result;
    };

  const syncActivityDetailsAsync = newLinkSync<ActivityDetails>({
    operation: "_doSyncActivityDetails",
    item: "detail",
    // The arrow keeps engine as the receiver of the call and looks the method up each time.
    fetch: (token, link) => engine.activityDetails(token, link),
    store: (details) => activityDetails.insertOrUpdate([details]),
  });

  const syncActivityWorkoutAsync = newLinkSync<ActivityWorkout>({
    operation: "_doSyncActivityWorkout",
    item: "workout",
    fetch: (token, link) => engine.activityWorkout(token, link),
    store: (workout) => activityWorkout.insertOrUpdate([workout]),
  });

  return {
    sync,
    syncAsync,
    syncActivityDetails: syncActivityDetailsAsync as (link: string) => void,
    syncActivityDetailsAsync,
    syncActivityWorkout: syncActivityWorkoutAsync as (link: string) => void,
    syncActivityWorkoutAsync,

    // Only returns the details: nothing is stored and the sync state does not change. An engine
    // failure reaches the caller.
    async getActivityDetailsAsync(link: string): Promise<ActivityDetails | undefined> {
      if (session.getStatus() === "loggingOut") return undefined;
      const token = session.requireSignIn("_doGetActivityDetails");
      debug(`Getting detail for activity ${link}`);
      const details = await engine.activityDetails(token, link);
      // Details that arrive after the sign-in has ended are withheld.
      return session.isOver(token) ? undefined : details;
    },

    async syncActivityThumbnailAsync(link: string) {
      const token = session.requireSignIn("_doSyncActivityThumbnail");
      // Goes to the session directly and not through track, so loading thumbnails never shows as
      // syncing. A failure gives no result.
      const { result } = await session.run({
        token,
        request: () => engine.activityThumbnail(token, link),
        log: "Thumbnail fetching failed with error ",
        signsOut: true,
      });
      return result;
    },
  };
}
