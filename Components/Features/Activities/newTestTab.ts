import {
  type ActivityRecord,
  type AppImpl,
  localeLoaders,
  metricFactories,
  newApp,
  newLocalizer,
  newQueryable,
  type SyncState,
  type UserInterface,
} from "@framework";
import { KinetraActivitiesPresenter } from "@ui/Home/Activities/KinetraActivitiesPresenter";
import { newKinetraResolver } from "@ui/KinetraResolver";
import { vi } from "vitest";
import { sportFeatures } from "./Sports";

export const [RUN, CYCLE, POOL_SWIM, OPEN_WATER_SWIM, TREADMILL] = [0, 1, 2, 3, 7];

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

/** For tests: the tab over the real app, with a web service whose syncs the test starts and ends. */
export function newTestTab({ prepare = (_: AppImpl) => {} } = {}) {
  const app = newApp({ name: "KinetraApp", platform: "android" });
  app.registerLocalizer(newLocalizer({ app, localeLoaders, defaultLocale: "en" }));
  for (const newFeature of sportFeatures) app.registerFeature(newFeature({ app }));
  for (const newMetric of metricFactories) app.getMetrics().registerMetric(newMetric({ app }));
  const resolver = newKinetraResolver({ app });
  app.registerUI({ getResolver: () => resolver } as unknown as UserInterface);
  const web = newQueryable<{ syncState: SyncState }>({ syncState: { status: "done", error: null } }, "web");
  const connector = Object.assign(web, { sync() {}, getStatus: () => "loggedIn" });
  vi.spyOn(app, "getWebConnector").mockReturnValue(connector as never);
  prepare(app);
  app.getActivityManager().start();
  const activities = app.getStoreManager().getCollection("activities");
  const startSync = () => web.setState({ syncState: { status: "syncing", error: null } });
  return {
    app,
    presenter: new KinetraActivitiesPresenter({ app }),
    /** Completes when the list is also in the database, which the next test shares. */
    async store(list: ActivityRecord[]) {
      await activities.sync(list);
      await activities.syncDiff({ inserted: [], updated: [], deleted: [] });
    },
    startSync,
    endSync(error: SyncState["error"] = null) {
      startSync();
      web.setState({ syncState: { status: "done", error } });
    },
  };
}
