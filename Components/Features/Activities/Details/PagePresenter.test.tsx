/*
 * Runs the page's presenter against a test app with a real store, and stubs for the sync and parts
 * of the screen. openPage stores an activity, with or without details, attaches a plain object as
 * the view and keeps the latest page data in `shown`. The tests then call the handlers found in
 * that data, as the view would, and wait for the data to change. The last test renders the real
 * view instead, because it is about keyboard focus.
 */
import {
  type ActivityDetails,
  type ActivityRecord,
  REQUEST_FAILED_FAILURE,
  REQUEST_FORBIDDEN_FAILURE,
  type SocialUserRecord,
  type TimeSeries,
} from "@framework";
import { phone } from "@phone/controls";
import { Presented } from "@ui/Binding/Presented";
import { Alert } from "react-native";
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { CYCLE, newActivity, newTestTab, RUN } from "../newTestTab";
import { PagePresenter } from "./PagePresenter";
import type { PageViewProps } from "./PageViewProps";
import { PageView } from "./Views/PageView";

const GOLF = 12;
const bounding_box = { north_east: { lat: 52.1, lng: 5 }, south_west: { lat: 52, lng: 5 } };
const aggregates = { distance_total: 5000, active_time_total: 1500, speed_avg: 3.3, heartrate_avg: 140 };

/**
 * Makes optional parts readable without checks. Handlers that may really be missing are still
 * called with `?.`.
 */
type Page = Required<PageViewProps>;

const iconAsset = { uri: "", width: 24, height: 24 };
const seconds = Array.from({ length: 1500 }, (_, second) => second);
function measure<T>(value: (second: number) => T): TimeSeries<T> {
  return seconds.map((second) => [second, value(second)]);
}
/**
 * Agrees with the constants above: after 1499 seconds the distance is about 4947 of the 5000
 * metres, and the latitude has come to just under 52.1, the northern edge of the box.
 */
const time_series = {
  speed: measure(() => 3.3),
  heartrate: measure((second) => 130 + (second % 20)),
  distance: measure((second) => 3.3 * second),
  position: measure((second) => ({ lat: 52 + second / 15_000, lng: 5, elevation: second % 50 })),
};

/**
 * Without `stored` the activity has no details at all, which differs from details that lack their
 * series. Without `owner` it is the user's own.
 */
async function openPage(
  activity: ActivityRecord,
  stored?: Partial<ActivityDetails>,
  owner?: SocialUserRecord,
) {
  const { app, store } = newTestTab();
  app.isStandardMappingAvailable = () => true;
  // Resolves without storing anything, so new details arrive only when a test puts them into the
  // store itself.
  const syncActivityDetailsAsync = vi.fn(async () => undefined);
  Object.assign(app.getWebConnector(), { syncActivityDetailsAsync });
  const startScreen = { exitScreen: vi.fn(), setDragBackEnabled: vi.fn(), showLoader: vi.fn() };
  Object.assign(app.getUi(), startScreen);
  // The activity and its details are stored before the presenter is created, so that it can find
  // them from the start.
  await store([activity]);
  const details = app.getStoreManager().getCollection("activityDetails");
  if (stored) await details.insertOrUpdate([{ links: activity.links, ...stored }]);
  const presenter = new PagePresenter({
    app,
    activityRecord: activity,
    title: "Run",
    iconAsset,
    owner,
  });
  // Each update replaces `page`. Tests have to read `shown.page` again after a change, since
  // values taken from it earlier belong to an older state.
  const shown = { page: presenter.presentedData() as Page };
  const view = {
    updatePresentedData(page: PageViewProps) {
      shown.page = page as Page;
    },
    getPresentedComponent: () => null,
  };
  presenter.viewWillUpdate(view);
  return {
    app,
    presenter,
    shown,
    store,
    syncActivityDetailsAsync,
    // Detaches the view. A test can also call it midway to act as a user who leaves the page.
    close: () => presenter.viewWillNotUpdate(),
  };
}

test("a stored run shows its map, graphs and splits", async () => {
  const run = newActivity(RUN, "2026-05-20T10:00:00+02:00", { bounding_box, aggregates });
  const { presenter, shown, close } = await openPage(run, { time_series });
  // The graphs show that the stored details have been read, so the checks below have to wait for
  // them.
  await vi.waitFor(() => expect(shown.page.stats.graphMetrics).not.toEqual([]));
  const { backdrop, splits, orderedPages } = shown.page;
  expect(orderedPages).toEqual(["summary", "stats", "splits"]);
  expect(backdrop).toMatchObject({ heroMode: "map", isLoadingTimeSeries: false, heroGraphMetrics: null });
  // A run has no lifts, so each row of the table has its own range on the map.
  expect(backdrop.splitRanges).toHaveLength(splits.tableMetrics[0].rows.length);

  splits.onRowPressed?.(1);
  await vi.waitFor(() => expect(shown.page.backdrop.fullScreenMode).toBe("map"));
  const { overlayGraphHighlight, splitRanges = [], onOverlayGraphLensValueChanged } = shown.page.backdrop;
  expect(overlayGraphHighlight).toEqual({ start: splitRanges[1].start, end: splitRanges[1].end });
  // The end of a split already counts as outside, so the lens moves the choice from split 1 to
  // split 2.
  onOverlayGraphLensValueChanged?.(splitRanges[1].end);
  await vi.waitFor(() => expect(shown.page.backdrop.selectedSplit).toBe(2));

  const [graph] = shown.page.stats.graphMetrics;
  shown.page.stats.onGraphPress(graph);
  await vi.waitFor(() => expect(shown.page.backdrop.fullScreenMode).toBe("graph"));
  // The graph was opened over the full-screen map, so the first step back leads to the map and
  // only the second one out of full screen.
  for (const mode of ["map", null]) {
    presenter.onHardwareBack();
    await vi.waitFor(() => expect(shown.page.backdrop.fullScreenMode).toBe(mode));
  }
  close();
});

test("without details the page shows what the record holds, says so, and asks again after a sync", async () => {
  const run = newActivity(RUN, "2026-05-21T10:00:00+02:00", { aggregates });
  const { app, shown, syncActivityDetailsAsync, close } = await openPage(run);
  // Read right after opening, before the sync can have answered.
  expect(shown.page.details.isLoading).toBe(true);
  const { request_unknown_error, app_feedback_page__send_feedback_fail } = app.strings();
  const message = () => shown.page.details.syncErrorMessage;
  // The stubbed sync succeeds but brings no details, which the page reports as an unknown error.
  await vi.waitFor(() => expect(message()).toBe(request_unknown_error));
  phone.set({ network: false });
  await vi.waitFor(() => expect(message()).toBe(app_feedback_page__send_feedback_fail));
  phone.set({ network: true });
  expect(syncActivityDetailsAsync).toHaveBeenCalledWith(run.links.self);
  // The distance of 5000 metres comes from the record's aggregates, so it is shown although there
  // are no details.
  expect(shown.page.summary.summaryMetrics.map(({ value }) => value)).toContain("5.00");
  expect(shown.page.backdrop.heroMode).toBe("empty");
  await vi.waitFor(() => expect(message()).toBe(request_unknown_error));
  // Counted here because the changes of network may have led to requests of their own; only the
  // one after the publish matters.
  const before = syncActivityDetailsAsync.mock.calls.length;
  app.getWebConnector().publish({ completeSyncs: 1 });
  expect(syncActivityDetailsAsync).toHaveBeenCalledTimes(before + 1);
  close();
});

test.each([
  ["one's own activity can be renamed, changed and deleted", undefined, true],
  ["a friend's activity cannot", { nickname: "casey" }, false],
])("%s", async (_, owner, canChange) => {
  const run = newActivity(RUN, "2026-05-21T11:00:00+02:00", { aggregates });
  const { page } = (await openPage(run, { time_series }, owner)).shown;
  const canDelete = page.contextMenuItems.some(({ testID }) => testID === "ContextMenuItemDelete");
  // What the user may not do has no handler, so its absence is what the test looks for.
  const changes = [page.summary.onRenameActivity, page.onTypeSelected];
  expect([...changes.map(Boolean), canDelete]).toEqual([canChange, canChange, canChange]);
});

test.each([
  ["a name that was refused after the page was left is told of", REQUEST_FAILED_FAILURE, true],
  ["one that ended with the sign-in is not", REQUEST_FORBIDDEN_FAILURE, false],
])("%s", async (_, failure, isTold) => {
  const { app, shown, close } = await openPage(newActivity(RUN, "2026-05-21T11:30:00+02:00"));
  // Presses the first button at once, so that code waiting for the alert to be closed can go on.
  const alert = vi.spyOn(Alert, "alert").mockImplementation((_title, _text, [ok] = []) => ok.onPress?.());
  vi.spyOn(app.getActivityManager(), "renameActivity").mockRejectedValue(failure);
  const onPage = shown.page.summary.onRenameActivity?.("Canal");
  // While the page is open, the rejection reaches the caller and no alert appears.
  await expect(onPage).rejects.toBe(failure);
  expect(alert).not.toHaveBeenCalled();
  // Started before the page is closed and awaited after it, so the failure arrives when no page is
  // left to show it. The promise rejects all the same; the alert comes on top, except when the
  // sign-in has ended.
  const change = shown.page.summary.onRenameActivity?.("Canal");
  close();
  await expect(change).rejects.toBe(failure);
  expect(alert).toHaveBeenCalledTimes(isTold ? 1 : 0);
  // The spy on Alert would otherwise last into the tests below.
  vi.restoreAllMocks();
});

test("details that came without series are shown, and asked for again", async () => {
  const run = newActivity(RUN, "2026-05-21T12:00:00+02:00", { aggregates });
  // The details hold an id but no `time_series`: enough to end the loading without an error, but
  // not enough to do without a sync.
  const { app, shown, syncActivityDetailsAsync, close } = await openPage(run, { id: 1 });
  await vi.waitFor(() => expect(syncActivityDetailsAsync).toHaveBeenCalledWith(run.links.self));
  expect(shown.page.details).toEqual({ isLoading: false, syncErrorMessage: null });
  const details = app.getStoreManager().getCollection("activityDetails");
  await details.insertOrUpdate([{ links: run.links, time_series }]);
  await vi.waitFor(() => expect(shown.page.stats.graphMetrics).not.toEqual([]));
  // Still the one request from the start: the arrival of the series has not caused another.
  expect(syncActivityDetailsAsync).toHaveBeenCalledTimes(1);
  close();
});

test("after a change of sport the page is that of the new sport, and keeps its details until new ones come", async () => {
  const run = newActivity(RUN, "2026-05-22T10:00:00+02:00", { bounding_box, aggregates });
  const { shown, store, syncActivityDetailsAsync, close } = await openPage(run, { time_series });
  const types = () => shown.page.stats.graphMetrics.map(({ primaryMetric }) => primaryMetric.type);
  await vi.waitFor(() => expect(types()).toContain("pace"));
  // A new version in the link tells the presenter that the stored details are out of date. They
  // still supply the graphs, now with speed in place of pace, while the new link is synced.
  const links = { ...run.links, self: `${run.links.self}?v=2` };
  await store([{ ...run, activity_type_id_hx: CYCLE, links }]);
  await vi.waitFor(() => expect(types()).toContain("speed"));
  expect(types()).not.toContain("pace");
  expect(shown.page.summary.summaryTitle).toBe("Cycle");
  await vi.waitFor(() => expect(syncActivityDetailsAsync).toHaveBeenCalledWith(links.self));
  close();
});

test("a second shot is added to the first, however long the new details take", async () => {
  const links = { self: "/round?v=1" };
  const round = newActivity(GOLF, "2026-05-23T10:00:00+02:00", { aggregates, links });
  const hole = [{ id: 7, par: 4, strokes: 3, putts: 2 }];
  const { app, shown, store, close } = await openPage(round, { hole });
  const sent: number[][] = [];
  Object.assign(app.getActivityManager(), {
    // Leaves out the link and records hole, strokes and putts. Each change also stores the round
    // under a new version, first v=2 and then v=3, but no new details.
    async changeNumberOfShots(_: string, ...shots: number[]) {
      sent.push(shots);
      await store([{ ...round, links: { self: `/round?v=${1 + sent.length}` } }]);
    },
  });
  const row = () => shown.page.golf.golfScorecardDataSource[0];
  await vi.waitFor(() => expect(row().putts).toBe(2));
  for (const putts of [3, 4]) {
    // Adds to the number on screen, as a user would. The stored details still say 2 putts, so the
    // second call sends 4 only if the page has kept the first change; otherwise it would send 3
    // again.
    await shown.page.golf.onUpdateShotsDone?.(7, row().strokes, row().putts + 1);
    await vi.waitFor(() => expect(row().putts).toBe(putts));
  }
  expect(sent).toEqual([
    [7, 3, 3],
    [7, 3, 4],
  ]);
  close();
});

test("the full-screen map and graph take the focus, and return it to what has opened them", async () => {
  const run = newActivity(RUN, "2026-05-24T10:00:00+02:00", { bounding_box, aggregates });
  const { presenter, close } = await openPage(run, { time_series });
  // Detaches the plain view from openPage, because `Presented` attaches the real one to the same
  // presenter.
  close();
  const { getByRole } = await render(<Presented presenter={presenter} presentedComponent={PageView} />);
  await getByRole("tab", { name: "STATS" }).click();
  for (const name of ["Map", /^Pace/]) {
    const opener = getByRole("button", { name });
    // Opened by keyboard, so that the opener surely has the focus that must come back to it.
    (opener.element() as HTMLElement).focus();
    await userEvent.keyboard("{Enter}");
    await expect.element(opener).not.toBeInTheDocument();
    // The opener has left the document, and a browser would then let the focus fall back to the
    // body. Full screen has to take it instead.
    expect(document.activeElement).not.toBe(document.body);
    await getByRole("button", { name: "Close" }).click();
    // The locator searches again by role and name, so it also finds an opener that was rendered
    // anew.
    await expect.element(opener).toHaveFocus();
  }
});
