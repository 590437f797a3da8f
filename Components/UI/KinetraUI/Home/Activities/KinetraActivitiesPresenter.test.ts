/*
 * Drives the presenter of the Activities tab without a view: records go into the tab's store, and
 * the tests read the props that the presenter sends. Each test opens its tab through openTab,
 * which binds the presenter and keeps every set of props, so that passing states can be checked as
 * well as the last one. The clock stands at noon on 16 June 2026 in UTC, which settles what counts
 * as this year. The database is deleted before each test, since a tab reads stored activities when
 * it opens.
 */
import type { ActivityLineProps } from "@features/Activities/Common/Line/ActivityLineView";
import {
  CYCLE,
  newActivity,
  newTestTab,
  OPEN_WATER_SWIM,
  POOL_SWIM,
  RUN,
  TREADMILL,
} from "@features/Activities/newTestTab";
import {
  type ActivityRecord,
  BaseComponent,
  dayjs,
  type FeedDocument,
  newQueryable,
  type PersonalBestRecords,
} from "@framework";
import { phone } from "@phone/controls";
import { createAccounts } from "@service/account";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { deleteDatabase } from "#phone/database";
import { FILTER_PERSONAL_BESTS } from "./Filter/filterEntries";
import type { KinetraActivitiesProps } from "./KinetraActivitiesView";

// Hoisted above the imports, so that the zone is set before an imported module can work with
// dates.
vi.hoisted(() => {
  process.env.TZ = "UTC";
});

const THIS_YEAR = 2026;
// Only Date is faked. Timers run on as usual while the tests wait for the store.
vi.useFakeTimers({ now: new Date(`${THIS_YEAR}-06-16T12:00:00`), toFake: ["Date"] });
/**
 * Comes after the clock is set, so `now` is the fixed date and not the day of the test run.
 */
const [main] = createAccounts({ now: new Date(), seed: 7, activities: 60 });
const samples = main.activities as unknown as ActivityRecord[];
/**
 * Types that the tab does not list here. The sample test takes them out of the count that it
 * expects.
 */
const [GOLF, TRACKING] = [12, 100];

/**
 * Binds the presenter as a view would, but collects the props instead of drawing them. There is no
 * component to return, as none is mounted.
 */
function openTab(options: Parameters<typeof newTestTab>[0] = {}) {
  const { presenter, ...tab } = newTestTab(options);
  const shown: KinetraActivitiesProps[] = [];
  presenter.viewWillUpdate({
    updatePresentedData: (next) => void shown.push(next),
    getPresentedComponent: () => null,
  });

  const props = () => shown.at(-1)!;
  const lineOf = (document: FeedDocument) =>
    props().createLineViewForDocument(document)?.ui.presenter.presentedData() as ActivityLineProps;
  const documentsIn = ({ rowsForSections }: KinetraActivitiesProps) =>
    rowsForSections.flatMap(({ data }) => data);
  const documents = () => documentsIn(props());
  return {
    ...tab,
    pressBack: () => presenter.onHardwareBack(),
    props,
    documents,
    // The rows of all updates so far, in which a row that showed only for a moment can still be
    // found.
    allDocuments: () => shown.flatMap(documentsIn),
    titles: () => documents().map((document) => lineOf(document).title),
    tap(entry: number) {
      // The panel has a presenter of its own, so a tap takes the callback from there and not from
      // the props of the tab.
      const panel = props().filterPresenterAndView!.presenter.presentedData() as {
        onTypeToggled(entry: number): void;
      };
      panel.onTypeToggled(entry);
    },
  };
}

const isPrompt = ({ id }: FeedDocument) => id === "assistive_empty-activities";

beforeEach(() => deleteDatabase("sport.db"));
// Puts back the time zone that one test replaces.
afterEach(() => void vi.unstubAllEnvs());

test("activities stand by month, newest first, and only other years are named", async () => {
  const tab = openTab();
  await tab.store([
    newActivity(RUN, `${THIS_YEAR}-01-31T23:30:00`),
    newActivity(CYCLE, `${THIS_YEAR}-01-02T08:00:00`),
    newActivity(RUN, `${THIS_YEAR - 1}-12-24T08:00:00`),
    newActivity(RUN, `${THIS_YEAR - 1}-01-24T08:00:00`),
    newActivity(RUN, `${THIS_YEAR - 1}-01-20T08:00:00`, { labels: { name: "To the sea" } }),
  ]);
  // Both Januaries have a section of their own, since only the one of last year carries a year.
  // Five rows are just enough to stand without the prompt, so no section comes before them.
  expect(tab.props().sections.map(({ name }) => name)).toEqual([
    "JANUARY",
    `DECEMBER ${THIS_YEAR - 1}`,
    `JANUARY ${THIS_YEAR - 1}`,
  ]);
  expect(tab.titles()).toEqual(["Run", "Cycle", "Run", "Run", "To the sea"]);
});

test("when the app comes back in another time zone, an activity moves to the month that it has there", async () => {
  const tab = openTab();
  // Half past midnight on 1 December in UTC is 19:30 on 30 November in New York, so the month
  // changes with the zone.
  await tab.store([newActivity(RUN, `${THIS_YEAR - 1}-12-01T00:30:00+00:00`)]);
  // A single row has the prompt above it, in the first section, so the month is the last one.
  const month = () => tab.props().sections.at(-1)?.name;
  expect(month()).toBe(`DECEMBER ${THIS_YEAR - 1}`);
  vi.stubEnv("TZ", "America/New_York");
  // Changing the variable raises no event, so the test plays a return from the background.
  for (const appState of ["background", "active"] as const) phone.set({ appState });
  await vi.waitFor(() => expect(month()).toBe(`NOVEMBER ${THIS_YEAR - 1}`));
});

test("a sample account's activities all have a line with a value and a date", async () => {
  const tab = openTab();
  await tab.store(samples);
  const shown = samples.filter(({ activity_type_id_hx: type }) => ![TRACKING, GOLF].includes(type));
  expect(tab.documents()).toHaveLength(shown.length);
  for (const document of tab.documents()) {
    const line = tab.props().createLineViewForDocument(document)!;
    // toMatchObject also compares the length of arrays, so each line must have exactly one metric.
    expect(line.ui.presenter.presentedData()).toMatchObject({
      subtitle: expect.stringMatching(/./),
      metrics: [{ value: expect.stringMatching(/\d/), unit: expect.stringMatching(/./) }],
    });
  }
});

test("an activity that is odd in any way harms no other line", async () => {
  const tab = openTab();
  await tab.store([
    ...[1, 2, 3, 4, 5].map((day) => newActivity(RUN, `${THIS_YEAR - 1}-05-0${day}T08:00:00`)),
    newActivity(4, `${THIS_YEAR - 1}-05-04T08:00:00`),
    newActivity(987, `${THIS_YEAR - 1}-05-04T08:00:00`),
    newActivity(CYCLE, "some day"),
    newActivity(TREADMILL, `${THIS_YEAR - 1}-04-30T08:00:00`, { aggregates: {} }),
  ]);
  // Nine records go in and seven lines come out: types 4 and 987 get no row, while the ride
  // without a readable date and the treadmill run without aggregates keep theirs. A row without a
  // line would make titles() throw. The titles are sorted because the place of the undated ride is
  // not tested.
  expect(tab.titles().toSorted()).toEqual(["Cycle", "Run", "Run", "Run", "Run", "Run", "Treadmill"]);
  expect(tab.props().sections.map(({ name }) => name)).toContain(`MAY ${THIS_YEAR - 1}`);
});

test("the prompt stands alone over nothing, above a few rows, and not above many", async () => {
  const tab = openTab();
  await tab.store([]);
  expect(tab.documents().map(isPrompt)).toEqual([true]);
  expect(tab.props().showFilterButton).toBe(false);
  const runs = [1, 2, 3, 4, 5].map((day) => newActivity(RUN, `${THIS_YEAR}-01-0${day}T08:00:00`));
  // Four rows are one short of the limit and get the prompt. With the fifth, below, it goes.
  await tab.store(runs.slice(1));
  expect(tab.documents().map(isPrompt)).toEqual([true, false, false, false, false]);
  await tab.store(runs);
  expect(tab.documents().some(isPrompt)).toBe(false);
});

test("nothing stands there until the store has been read; a sync that may fill an empty one shows", async () => {
  const tab = openTab();
  tab.startSync();
  // The read of the store has not finished, and until then not even the prompt may show.
  expect(tab.documents()).toEqual([]);
  await vi.waitFor(() => expect(tab.documents().map(isPrompt)).toEqual([true]));
  // Nobody pulled here. The presenter requests the sign itself when it finds the store empty.
  expect(tab.props().isRefreshing).toBe(true);
  tab.endSync();
  expect(tab.props().isRefreshing).toBe(false);
});

test("old activities behind many tracked days are shown without a prompt before them", async () => {
  const newestFirst = (type: number, count: number, year: number) =>
    Array.from({ length: count }, (_, at) => newActivity(type, `${year}-01-${28 - at}T08:00:00`));
  const inserted = [...newestFirst(TRACKING, 25, THIS_YEAR - 1), ...newestFirst(RUN, 5, THIS_YEAR - 2)];
  // Written through another tab's app before the tab under test opens, so that the records are
  // there at its first read of the store.
  const stored = newTestTab().app.getStoreManager().getCollection("activities");
  await stored.syncDiff({ inserted, updated: [], deleted: [] });
  const tab = openTab();
  await vi.waitFor(() => expect(tab.documents()).toHaveLength(5));
  // Looks through all updates, since a prompt that stood there only until the runs were found
  // would be gone by now.
  expect(tab.allDocuments().some(isPrompt)).toBe(false);
});

test("a pull during a sync shows that sync until it ends, and none after it", () => {
  const tab = openTab();
  tab.startSync();
  // Nothing is awaited in this test, so the read of the empty store, which would turn the sign on
  // by itself, cannot finish in between.
  expect(tab.props().isRefreshing).toBe(false);
  tab.props().onRefresh();
  expect(tab.props().isRefreshing).toBe(true);
  tab.endSync();
  tab.startSync();
  // The end of the first sync used up the request, so the second one runs without a sign.
  expect(tab.props().isRefreshing).toBe(false);
});

test("a line stays while its activity says the same", async () => {
  const tab = openTab();
  const line = () => tab.props().createLineViewForDocument(tab.documents().at(-1)!);
  const run = newActivity(RUN, `${THIS_YEAR - 1}-01-05T08:00:00`);
  await tab.store([run]);
  const first = line();
  // The copy is another object with the same content, so the line is kept by content and not by
  // identity. The ride is newer, which leaves the run in last place.
  await tab.store([{ ...run }, newActivity(CYCLE, `${THIS_YEAR - 1}-01-06T08:00:00`)]);
  expect(line()).toBe(first);
  await tab.store([{ ...run, links: { self: `${run.links?.self}?v=2` }, labels: { name: "To the sea" } }]);
  expect(line()).not.toBe(first);
});

test("an emptied list shows only once a sync has ended well", async () => {
  const tab = openTab();
  await tab.store([newActivity(RUN, `${THIS_YEAR}-01-05T08:00:00`)]);
  await tab.store([]);
  // The empty list is held back. The prompt is there only because one run is below the limit.
  expect(tab.documents().map(isPrompt)).toEqual([true, false]);
  // A sync that fails proves nothing about the list, so the run stays.
  tab.endSync({ code: "web-failure.network", message: "" } as never);
  expect(tab.documents().map(isPrompt)).toEqual([true, false]);
  tab.endSync();
  expect(tab.documents().map(isPrompt)).toEqual([true]);
});

test("the filter chooses sports, and a sport's kinds go together", async () => {
  const tab = openTab();
  // The days count down from the 9th to the 5th, so the list is already in the order in which the
  // rows appear.
  const list = [RUN, CYCLE, POOL_SWIM, OPEN_WATER_SWIM, RUN].map((type, day) =>
    newActivity(type, `${THIS_YEAR}-01-0${9 - day}T08:00:00`),
  );
  await tab.store(list);
  // Few rows bring the prompt back, and its line has no title, so it is dropped here.
  const rows = () => tab.titles().filter(Boolean);
  tab.tap(POOL_SWIM);
  expect(rows()).toEqual(["Swim", "Swim"]);
  // A tap on one kind of swimming selects both, yet counts as one type.
  expect(tab.props()).toMatchObject({ isFilterBadgeVisible: true, numberOfSelectedTypes: 1 });

  // A sport that appears later must not slip into a choice already made.
  await tab.store([...list, newActivity(TREADMILL, `${THIS_YEAR}-01-01T08:00:00`)]);
  expect(rows()).toEqual(["Swim", "Swim"]);
  tab.tap(RUN);
  // The treadmill run is a sport of its own here and stays out when Run is chosen.
  expect(rows()).toEqual(["Run", "Swim", "Swim", "Run"]);
  tab.tap(RUN);
  tab.tap(POOL_SWIM);
  // Once the last choice is taken back, everything shows again rather than nothing.
  expect(rows()).toEqual(["Run", "Cycle", "Swim", "Swim", "Run", "Treadmill"]);
  expect(tab.props().isFilterBadgeVisible).toBe(false);
});

test("personal bests can be chosen while there are any", async () => {
  const runs = [1, 2, 3, 4, 5].map((day) => newActivity(RUN, `${THIS_YEAR}-01-0${day}T08:00:00`));
  // Only the third of the five runs holds a record.
  const gold = { [runs[2].id]: { overall: "distance", distance: { medal: "gold" } } };
  const bests = newQueryable(gold as unknown as PersonalBestRecords, "bests");
  const tab = openTab({
    // The presenter follows the records from the time it is bound, so the replacement has to be in
    // place by then.
    prepare: (app) => vi.spyOn(app.getPersonalBests(), "queryPersonalBests").mockReturnValue(bests.query()),
  });
  await tab.store(runs);
  tab.tap(FILTER_PERSONAL_BESTS);
  const [prompt, best, ...others] = tab.documents();
  // One row is left of five, so the prompt returns above it.
  expect([isPrompt(prompt), best.data, others]).toEqual([true, runs[2], []]);
  tab.tap(FILTER_PERSONAL_BESTS);
  expect(tab.documents()).toHaveLength(5);
});

test("a day stands above its activities and joins them; a day without steps does neither", async () => {
  // Date counts months from 0, so 4 is May.
  const day = (date: number, hour = 0) => new Date(THIS_YEAR - 1, 4, date, hour).toISOString();
  const tab = openTab({
    prepare(app) {
      // The presenter looks for this trait in its constructor. Without such a feature it never
      // asks for tracked days.
      class Days extends BaseComponent {
        match = () => false;
        traits = () => ["dailyactivity"];
      }
      app.registerFeature(new Days({ app, identifier: "dailyactivity" }));
      const steps = { type: "steps_sum", unit: "steps" };
      // Gives 1 May 0 steps, 2 May 4000, 3 May 0 and 4 May 6000.
      const values = [0, 4000, 0, 6000].map((value, at) => ({ time: dayjs(day(at + 1)), value }));
      const tracking = newQueryable([{ ...steps, values }], "tracking");
      const goals = newQueryable([], "goals");
      vi.spyOn(app, "getGoals").mockReturnValue({
        queryTracking: () => tracking.query(),
        queryGoals: () => goals.query(),
      } as never);
    },
  });
  await tab.store([newActivity(RUN, day(4, 18)), newActivity(CYCLE, day(4, 9)), newActivity(RUN, day(3, 9))]);
  const rows = tab
    .documents()
    .map(({ type, options }) => [type, options?.hierarchyUp, options?.hierarchyDown]);
  // 4 May heads its two activities, and the three are joined. 3 May has no steps, so its run
  // stands unjoined and without a day above it. 2 May has steps but no activity and stands alone,
  // and 1 May is left out. That makes five rows, so there is no prompt.
  expect(rows).toEqual([
    ["daily_activity", false, true],
    ["sport_activity", true, true],
    ["sport_activity", true, false],
    ["sport_activity", false, false],
    ["daily_activity", false, false],
  ]);
});

test("the back key closes the filter before it leaves the tab", () => {
  const tab = openTab();
  tab.props().toggleRenderViewState();
  // The first press is used up by closing the filter and gives true. The next one finds it closed
  // and gives false.
  expect([tab.pressBack(), tab.props().filterViewVisibility]).toEqual([true, false]);
  expect(tab.pressBack()).toBe(false);
});
