/*
 * Tests the activity manager and the store policy against a local service, with fake device
 * connectors and an emptied phone for each test. startManager wires the managers into a test app,
 * and startSignedIn also starts the manager and signs in. The tests cover when syncs start, how
 * activities are filtered, and what is stored during a session and removed at sign-out. Work goes
 * on in the background, so many expectations wait for the store or the files to reach a state.
 */
import { startService } from "@service";
import { pageSettings } from "@service/settings";
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { files } from "#phone/files";
import { settings } from "#phone/settings";
import type { Connector } from "../Devices/Connector";
import type { ConnectorState } from "../Devices/ConnectorState";
import { dayjs } from "../Periods/dayjs";
import type { Query } from "../Queries/Query";
import { newQueryable } from "../Queries/Queryable";
import type { ActivityRecord } from "../Records/ActivityRecord";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { signIn, startTestConnector } from "../Web/startTestConnector";
import { newActivityManager } from "./ActivityManager";
import type { ActivityFilter } from "./activityFilters";
import { isTrackingActivity } from "./activityTypes";
import { newStorePolicyManager } from "./StorePolicyManager";

// The user lives two hours east of Greenwich.
vi.hoisted(() => {
  // Hoisted above the imports, so that the zone is set before an imported module can work with
  // local time.
  process.env.TZ = "Europe/Amsterdam";
});

const PASSWORD = "sample-password";
/**
 * Port 0 lets the system choose a free port. The service is shared by all tests here, so what one
 * test changes on it remains for the next.
 */
const service = await startService({ port: 0, settings: { password: PASSWORD, activities: 45, faults: [] } });
afterAll(() => service.close());
const [account] = service.accounts;

beforeEach(async () => {
  // The first test fakes the clock and leaves it so. The others talk to a real service and need
  // real time.
  vi.useRealTimers();
  Object.assign(settings, pageSettings(service.url, {}));
  await emptyTestPhone();
});

type Reported = Pick<ConnectorState, "paired" | "lastRefreshReady">;

/**
 * Makes a connector that only records what it is asked to do, as "task id" in order of the calls.
 * Through report a test changes the state that the manager observes. The id serves as the device
 * type too, by which getConnectorForType finds the connector.
 */
function newConnector(id: string) {
  const state = newQueryable<Reported>({ paired: [], lastRefreshReady: null }, id);
  const synced: string[] = [];
  const note = (task: string) => (device: { id: string }) => void synced.push(`${task} ${device.id}`);
  const connector = {
    supportedType: () => ({ id }),
    query: () => state.query(),
    sync: note("sync"),
    syncSettings: note("settings"),
  } as unknown as Connector;
  return { connector, synced, report: (change: object) => state.setState(change) };
}

/**
 * By default a device is connected and not yet synced, so a test names only what differs.
 */
const device = (id: string, type: string, sync = "not-synced", connection = "connected") => ({
  id,
  type: { id: type },
  sync: { status: sync },
  connection: { status: connection },
});

function startManager(connectors: Connector[] = []) {
  const run = startTestConnector(service.url);
  Object.assign(run.app, {
    getPlatform: () => "android",
    getConnectors: () => connectors,
    getConnectorForType: ({ id }: { id: string }) => connectors.find((one) => one.supportedType().id === id),
    getUserManager: () => run.connector,
    getWebConnector: () => run.connector,
    // manager is declared further down. The arrow reads it when called, so nothing may call
    // getActivityManager until newActivityManager has returned.
    getActivityManager: () => manager,
    getConfigurationManager: () => ({ getConfiguration: () => false }),
  });
  const manager = newActivityManager({ app: run.app });
  return { ...run, run, manager };
}

async function startSignedIn(connectors?: Connector[]) {
  const started = startManager(connectors);
  // Started before the sign-in, so that the manager is already observing when the login state
  // changes.
  started.manager.start();
  await signIn(started.run, account.profile.email, PASSWORD);
  return started;
}

test("a refresh starts one web sync, and the first ready connector a sync of every known device", async () => {
  const [watch, band] = [newConnector("0"), newConnector("2")];
  const { manager, app } = startManager([watch.connector, band.connector]);
  const webSync = vi.fn();
  let status = "loggedIn";
  Object.assign(app, { getWebConnector: () => ({ sync: webSync, getStatus: () => status }) });
  vi.useFakeTimers({ now: 10_000 });
  // The first time goes to the watch and the second to the band. The clock is set to the same time
  // as each report.
  const refresh = async (...times: number[]) => {
    for (const [index, time] of times.entries()) {
      vi.setSystemTime(time);
      [watch, band][index].report({ lastRefreshReady: dayjs(time) });
    }
    // Gives reactions that were queued as microtasks a turn before the expectations run.
    await Promise.resolve();
  };
  manager.start();
  // A report within 5 ms of the last web sync starts no other. After the sync at 10,000, both
  // reports at 10,004 are ignored, and the one at 10,005 starts the second.
  await refresh(10_000, 10_004);
  expect(webSync).toHaveBeenCalledTimes(1);
  await refresh(10_004);
  expect(webSync).toHaveBeenCalledTimes(1);
  await refresh(10_005);
  expect(webSync).toHaveBeenCalledTimes(2);
  status = "loggedOut";
  await refresh(10_006);
  expect(webSync).toHaveBeenCalledTimes(2);
  status = "loggedIn";

  const synced = () => [...watch.synced, ...band.synced];
  watch.report({ paired: [device("w", "0", "synced")] });
  // c is still connecting, and while it is listed not even the connected devices are synced.
  band.report({ paired: [device("b", "2"), device("c", "2", "not-synced", "connecting")] });
  expect(synced()).toEqual([]);
  // With c gone the sync starts. It includes w, though that one is marked as synced, and leaves
  // out x, whose type has no connector.
  band.report({ paired: [device("b", "2"), device("x", "9")] });
  expect(synced()).toEqual(["sync w", "sync b"]);
  // A later change of state does not repeat the sync of the devices.
  watch.report({ paired: [device("w", "0")] });
  expect(synced()).toHaveLength(2);

  manager.sync(false);
  // Compared with the earlier list, only the settings tasks are new. The lists are joined by
  // connector, so this is not the order of the calls across both.
  expect(synced()).toEqual(["sync w", "settings w", "sync b", "settings b"]);
  expect(webSync).toHaveBeenCalledTimes(3);
});

/**
 * Began an hour ago and lasted half an hour, so it is already over when the watch reports.
 */
const NEW_RUN = {
  device_id: "W1",
  activity_type_id_hx: 0,
  start_datetime: new Date(Date.now() - 3_600_000).toISOString(),
  duration_seconds: 1800,
};

test("a watch's activity arrives though a sync had already asked for the list", async () => {
  const watch = newConnector("0");
  const { store, connector, until } = await startSignedIn([watch.connector]);
  const { activities } = connector.engine;
  const fetchList = vi.spyOn(connector.engine, "activities");
  // The run is added after the first list has been read but before it is returned. That list
  // cannot contain the run, and the watch reports while the sync is still busy.
  fetchList.mockImplementationOnce(async (token) => {
    const list = await activities(token);
    service.control({ activity: NEW_RUN });
    watch.report({ lastRefreshReady: dayjs() });
    return list;
  });
  await connector.syncAsync({});
  const count = async () => (await store.getCollection("activities").all()).length;
  // The expected length is read anew at each try, so it follows the list of the account.
  await vi.waitFor(async () => expect(await count()).toBe(account.activities.length));
  await until(({ syncState }) => syncState.status === "done");
  // One fetch for the sync that was under way and one more for the report, but no third.
  expect(fetchList).toHaveBeenCalledTimes(2);
});

/**
 * Resolves with the first list that is not empty and then closes the query. An empty result never
 * resolves, so a test that expects nothing cannot use this.
 */
const next = <T>(query: Query<T[]>) =>
  new Promise<T[]>((resolve) =>
    query.observe({ changed: (list) => void (list.length && resolve(list)) }),
  ).finally(() => query.close());

/**
 * Stores the same instant twice, in UTC and as the user's text. For example,
 * 2017-04-04T23:30:00+01:00 gives a start_datetime of 2017-04-04T22:30:00+00:00.
 */
const record = (id: number, type: number, userTime: string): ActivityRecord => ({
  id,
  activity_type_id_hx: type,
  start_datetime: new Date(userTime).toISOString().replace(".000Z", "+00:00"),
  start_datetime_user: userTime,
  links: { self: `/activity/${id}` },
});

/**
 * Without an offset the text means local midnight, which is 22:00 UTC on the day before. One bound
 * is text and the other a Dayjs, so both forms are tried.
 */
const DAY = { after: "2017-04-05T00:00", before: dayjs("2017-04-05").endOf("day") };

/**
 * The ids are those of the records below, newest first, while the filters name activity types. A
 * single bound excludes its own instant: after drops record 2 at 00:00:00, and before drops record
 * 5 at 23:59:59. With both bounds record 2 is kept. Type 100 counts as tracking, so record 2 also
 * goes when tracking is excluded.
 */
const FILTERS: [filter: ActivityFilter, ids: number[]][] = [
  [DAY, [5, 4, 3, 2]],
  [{ after: "2017-04-05T00:00" }, [6, 5, 4, 3]],
  [{ before: "2017-04-05T23:59:59" }, [4, 3, 2, 1]],
  [{ ...DAY, excludeTrackingActivities: true }, [5, 4, 3]],
  [{ activityIds: [1, 100] }, [4, 2]],
  [{ excludeActivityIds: [0], excludeTrackingActivities: false }, [4, 2]],
];

test("activities are filtered by instant and by type", async () => {
  const { manager, store } = startManager();
  manager.start();
  const activities = store.getCollection("activities");
  await activities.sync([
    record(1, 0, "2017-04-04T23:59:59+02:00"),
    record(2, 100, "2017-04-05T00:00:00+02:00"),
    record(3, 0, "2017-04-04T23:30:00+01:00"), // a later instant than its text says
    record(4, 1, "2017-04-05T20:00:00+02:00"),
    record(5, 0, "2017-04-05T23:59:59+02:00"),
    record(6, 0, "2017-04-06T00:00:00+02:00"),
  ]);
  // Descending by start, which puts record 3 above record 2: its instant is half an hour later,
  // although its text names the day before.
  const options = { sortBy: { attribute: "start_datetime", desc: true } };
  for (const [filter, ids] of FILTERS) {
    const found = await next(manager.queryActivities({}, options, filter));
    expect(
      found.map(({ id }) => id),
      JSON.stringify(filter),
    ).toEqual(ids);
  }
  await activities.syncDiff({ inserted: [], updated: [], deleted: [] });
});

test("an edit is followed by a sync that brings it back, and the last cohorts are those of the newest activity", async () => {
  const { manager, store, connector } = await startSignedIn();
  await connector.syncAsync({});
  // The service also lists tracking activities, so the first of the others is the one to rename.
  const [activity] = (await next(manager.queryActivities())).filter((one) => !isTrackingActivity(one));
  await manager.renameActivity(activity.links.self, "Dike run");
  expect(await store.getCollection("activities").find(activity.id)).toMatchObject({
    labels: { name: "Dike run" },
  });
  const latest = await next(manager.queryActivityCohorts({}, {}, { lastCompletedWeeklyActivity: true }));
  const all = await store.getCollection("activityCohorts").all();
  // Sorting as text finds the newest because ISO times in one format order like the instants they
  // name.
  const newest = all
    .map((one) => one.start_datetime_user)
    .sort()
    .at(-1);
  // Several cohorts can share the newest start, and all of them are expected, in the order of the
  // store.
  expect(latest).toEqual(all.filter((one) => one.start_datetime_user === newest));
});

const FETCHED = 5;

test("the details of the newest activities are stored one after another, until the sign-out", async () => {
  const { app, store, connector } = await startSignedIn();
  const details = store.getCollection("activityDetails");
  expect(details.getCacheSize()).toBe(60); // so thirty are fetched, which takes long
  // Half the cache size is fetched, as with thirty of sixty, so a size of ten limits the test to
  // five.
  vi.spyOn(details, "getCacheSize").mockReturnValue(2 * FETCHED);
  const wanted = account.activities.filter((one) => !isTrackingActivity(one)).map(({ links }) => links.self);
  const fetched: string[] = [];
  let running = 0;
  // Kept before the method is replaced, because the replacement calls it to do the real work.
  const syncDetails = connector.syncActivityDetailsAsync;
  connector.syncActivityDetailsAsync = async (link) => {
    // The count falls again only when a fetch has ended, so a second fetch that overlapped would
    // make it two and fail here.
    expect(++running).toBe(1);
    fetched.push(link);
    return syncDetails(link).finally(() => running--);
  };
  // Started before the sync, whose new activities are what it has to react to.
  newStorePolicyManager({ app }).start();
  await connector.syncAsync({});
  // The fifth is the last one wanted. Once it is stored, the order of the whole series can be
  // compared.
  await vi.waitFor(async () => expect(await details.contains(wanted[FETCHED - 1])).toBe(true));
  expect(fetched).toEqual(wanted.slice(0, FETCHED));

  connector.logout();
  await vi.waitFor(() => expect(connector.getStatus()).toBe("loggedOut"));
  expect(await details.all()).toEqual([]);
  // Emptying the store must not set off another round of fetching.
  expect(fetched).toHaveLength(FETCHED);
});

test("a picture is fetched once, in pixels, and dropped when its sign-in has ended", async () => {
  const { manager, store, connector } = await startSignedIn();
  const image = account.activities.find((activity) => activity.bounding_box)!.links.image!;
  const fetchPicture = vi.spyOn(connector, "syncActivityThumbnailAsync");
  // Sizes are given in layout units and doubled for the request: 48 by 24 becomes 96 by 48, and a
  // thickness of 1.5 becomes 3.
  const get = (colour: string) => manager.getActivityThumbnail(image, "position", 48, 24, colour, 1.5);
  // Both requests start before either has an answer, so they must share one fetch. The third
  // request, further down, is served from what was stored.
  const [first, second] = await Promise.all([get("ff0000"), get("ff0000")]);
  expect(first?.link).toBe(`${image}&metric=position&width=96&height=48&colour=ff0000&thickness=3`);
  expect(first?.data).toMatch(/^iVBOR/);
  expect([second, await get("ff0000")]).toEqual([first, first]);
  expect(fetchPicture).toHaveBeenCalledTimes(1);

  // Signs out while the picture is on its way. The answer looks successful, but it must be neither
  // returned nor stored.
  fetchPicture.mockImplementationOnce(async () => {
    connector.logout();
    return { data: "late", status: 200, headers: { map: {} } };
  });
  expect(await get("00ff00")).toBeNull();
  await vi.waitFor(() => expect(connector.getStatus()).toBe("loggedOut"));
  expect(await store.getCollection("activityThumbnails").all()).toEqual([]);
  // Asking again after the sign-out gives null too, and does not throw.
  expect(await get("00ff00")).toBeNull();
});

test("of the map pictures six stay, and none after a sign-out", async () => {
  const { manager, connector } = await startSignedIn();
  const pictures = async () => (await files.list(files.caches)).sort();
  // A file that is no map picture, to show that the cleaning leaves other files in the folder
  // alone.
  await files.writeText(`${files.caches}/other.png`, "");
  expect(await manager.getActivityMapSnapshot("1")).toBe("");
  // Writes the picture first and then hands its path to the manager, as the manager is given a
  // path and not the contents.
  const put = async (id: string) => {
    const path = `${files.caches}/AirMapSnapshot${id}.png`;
    await files.writeText(path, id);
    await manager.putActivityMapSnapshot(id, path);
  };
  for (const id of ["1", "2", "3", "4", "5", "6", "7"]) await put(id);
  // Six map pictures and other.png make seven files. The cleaning may end after the calls do,
  // hence the wait.
  await vi.waitFor(async () => expect(await pictures()).toHaveLength(7));
  // The first one stored is the one that had to go, and an unknown picture is answered with an
  // empty text.
  expect(await manager.getActivityMapSnapshot("1")).toBe("");
  expect(await manager.getActivityMapSnapshot("7")).toBe(`file://${files.caches}/AirMapSnapshot7.png`);
  connector.logout();
  await vi.waitFor(async () => expect(await pictures()).toEqual(["other.png"]));
  // Without a sign-in a new picture is not kept, and its file is removed as well.
  await put("8");
  expect([await manager.getActivityMapSnapshot("8"), await pictures()]).toEqual(["", ["other.png"]]);
});

test("the picture of the next map stays while that of the last one is still being stored", async () => {
  const { manager } = await startSignedIn();
  const pathOf = (id: string) => `${files.caches}/AirMapSnapshot${id}.png`;
  // "forgotten" lies in the folder but is never handed to the manager, so the cleaning should
  // remove it.
  for (const id of ["forgotten", "1"]) await files.writeText(pathOf(id), id);
  // Not awaited yet, so that the file of the second map appears while the first is still being
  // stored.
  const storing = manager.putActivityMapSnapshot("1", pathOf("1"));
  await files.writeText(pathOf("2"), "2");
  await storing;
  // The removal of this file proves that the cleaning has run, so the second picture is checked
  // only after it had a chance to be deleted.
  await vi.waitFor(async () => expect(await files.exists(pathOf("forgotten"))).toBe(false));
  await manager.putActivityMapSnapshot("2", pathOf("2"));
  expect(await manager.getActivityMapSnapshot("2")).toBe(`file://${pathOf("2")}`);
});
