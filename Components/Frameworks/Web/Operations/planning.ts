/*
 * Fetches trails and workouts and writes them to the store under fixed keys. The fetches share one
 * path that obtains a token, asks the engine, and stores the answer if the sign-in still holds.
 * Callers learn only whether something was stored, since failures are logged and not thrown.
 */
import type { WorkoutDifficulty } from "@framework/Records/WorkoutCatalogue";
import type { ItemKey, StoredItems } from "@framework/Store/StoredItems";
import { StoreManagerKeys } from "@framework/Store/StoreManagerKeys";
import { logFailure } from "../log";
import type { AuthToken } from "../WebConnectorState";
import type { WebSession } from "../WebSession";

/** Results are stored as items, which the screens observe. */
export function planningOperations(session: WebSession) {
  const { engine } = session;
  const store = session.getApp().getStoreManager();
  // Counts finished trail selections, so that a list requested earlier can be recognised as
  // outdated.
  let trailChanges = 0;

  // Turns a failure into a log entry and undefined.
  async function attempt<T>(operation: string, work: () => Promise<T>): Promise<T | undefined> {
    try {
      return await work();
    } catch (error) {
      logFailure(`WebConnectorImpl - ${operation}() failed with error `, error);
      return undefined;
    }
  }

  /** Stores the answer. Completes with false if there was none. */
  async function fetchItem<Key extends ItemKey>(
    operation: string,
    key: Key,
    request: (token: AuthToken) => Promise<StoredItems[Key] | undefined>,
  ) {
    // This stays outside attempt, so an error thrown here reaches the caller.
    const token = session.requireToken(operation);
    const isStored = await attempt(operation, async () => {
      const item = await request(token);
      // The sign-in may have ended while the request ran, and the answer must not be stored for
      // whoever comes next.
      if (item === undefined || session.isOver(token)) return false;
      await store.setItem(key, item);
      return true;
    });
    return isStored ?? false;
  }

  return {
    trails: () =>
      fetchItem("_doGetTrails", StoreManagerKeys.Trails, async (token) => {
        // If a selection finishes while this request runs, the count goes from 0 to 1 and the
        // older list is dropped. The list that syncTrails returned is then the one to keep.
        const before = trailChanges;
        const trails = await engine.trails(token);
        // They were asked for before a change, and may lack it.
        return before === trailChanges ? trails : undefined;
      }),

    syncTrails: (activityId: number, selected: boolean) =>
      fetchItem("_doSyncTrails", StoreManagerKeys.Trails, async (token) => {
        const trails = await engine.syncTrail(token, activityId, selected);
        trailChanges++;
        return trails;
      }),

    async workouts() {
      await fetchItem("_doGetProgramWorkouts", StoreManagerKeys.Workouts, engine.workoutPrograms);
    },

    workoutDetails: (id: string) =>
      fetchItem("_doGetWorkout", StoreManagerKeys.WorkoutDetails, async (token) => {
        const details = await engine.workout(token, id);
        // An undefined pattern makes the whole answer undefined, so fetchItem leaves the stored
        // details alone.
        return details.interval_pattern && details;
      }),

    async workoutUpdateDifficulty(id: string, difficulty: WorkoutDifficulty) {
      const operation = "_doWorkoutUpdateDifficulty";
      const token = session.requireSignIn(operation);
      return attempt(operation, () => engine.workoutUpdateDifficulty(token, id, difficulty));
    },
  };
}
