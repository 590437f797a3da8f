/*
 * Builds activity records and a running Activities tab for tests. The sport features are
 * registered and a logged-in, finished sync state is published before the activity manager starts,
 * so the manager begins from a known state. After that the test moves the state itself, with
 * startSync and endSync, and fills the activities collection with store.
 */
import type { ActivityRecord, AppImpl, SyncState } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { KinetraActivitiesPresenter } from "@ui/Home/Activities/KinetraActivitiesPresenter";
import { newKinetraResolver } from "@ui/KinetraResolver";
import { sportFeatures } from "./Sports";

export const [RUN, CYCLE, POOL_SWIM, OPEN_WATER_SWIM, TREADMILL] = [0, 1, 2, 3, 7];

/**
 * Shared by all calls in this module, so ids start at 1 and differ between records unless fields
 * sets its own id.
 */
let id = 0;

export function newActivity(
  type: number,
  start: string,
  fields: Partial<ActivityRecord> = {},
): ActivityRecord {
  id++;
  const links = { self: `/activity/${id}` };
  return {
    id,
    activity_type_id_hx: type,
    start_datetime: start,
    start_datetime_user: start,
    links,
    ...fields,
  };
}

/** For tests: the Activities tab in the real app. The test itself starts and ends syncs. */
export function newTestTab({ prepare = (_: AppImpl) => {} } = {}) {
  // The arrow reads ui late: ui is declared further down, and calling getUi before that line would
  // throw.
  const app = newTestApp({ getUi: () => ui });
  for (const newFeature of sportFeatures) app.registerFeature(newFeature({ app }));
  const resolver = newKinetraResolver({ app });
  const ui = { getResolver: () => resolver };
  const web = Object.assign(app.getWebConnector(), { sync() {} });
  web.publish({
    loginState: { status: "loggedIn", error: null },
    syncState: { status: "done", error: null },
  });
  // Runs before the manager starts, so a test can still change what the manager finds at its
  // start.
  prepare(app);
  app.getActivityManager().start();
  const activities = app.getStoreManager().getCollection("activities");
  const startSync = () => web.publish({ syncState: { status: "syncing", error: null } });
  return {
    app,
    presenter: new KinetraActivitiesPresenter({ app }),
    /** Completes when the database has the list, too: the next test uses the same database. */
    async store(list: ActivityRecord[]) {
      await activities.sync(list);
      await activities.syncDiff({ inserted: [], updated: [], deleted: [] });
    },
    startSync,
    endSync(error: SyncState["error"] = null) {
      // Publishes "syncing" first, so "done" follows it even if the test never called startSync.
      startSync();
      web.publish({ syncState: { status: "done", error } });
    },
  };
}
