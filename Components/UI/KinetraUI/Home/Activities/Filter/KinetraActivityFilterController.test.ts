/*
 * Checks the filter's controller and presenter together: entries are tapped through the panel's
 * data, then both the highlighted entries and the controller's answers are compared. Each case
 * starts from a new filter with two sports, the day and personal bests, where "All" is selected.
 * Nothing is drawn.
 */
import { CYCLE, newActivity, newTestTab, RUN } from "@features/Activities/newTestTab";
import { expect, test } from "vitest";
import { FILTER_PERSONAL_BESTS as BESTS, FILTER_DAILY_ACTIVITY as DAYS, FILTER_ALL } from "./filterEntries";
import { KinetraActivityFilterController } from "./KinetraActivityFilterController";

function newFilter() {
  const { app } = newTestTab();
  const filter = new KinetraActivityFilterController({
    app,
    updateViewState() {},
    onFilterVisibilityChanged() {},
  });
  // Switched on before the activities arrive, so that the panel is built with both entries and
  // "All" includes the day.
  filter.setDailyActivityFilter(true);
  filter.setPersonalBestFilter(true);
  filter.changedActivities([RUN, CYCLE].map((type) => newActivity(type, "2017-04-06T08:00:00")));
  // Fetched anew each time, because typeStates is a snapshot of the selection.
  const panel = () => filter.getFilterPresenter()!.presentedData();
  return { filter, tap: (entry: number) => panel().onTypeToggled(entry), panel };
}

// The highlighted entries follow the order of the panel, not of the taps. For RUN, BESTS, DAYS:
// RUN replaces "All" and switches the day off, BESTS joins it, and DAYS removes BESTS again, which
// leaves two of three choices.
test.each<{ taps: number[]; highlighted: number[]; types: number[]; days: boolean; bests: boolean }>([
  { taps: [], highlighted: [FILTER_ALL], types: [RUN, CYCLE], days: true, bests: false },
  { taps: [RUN], highlighted: [RUN], types: [RUN], days: false, bests: false },
  { taps: [RUN, RUN], highlighted: [FILTER_ALL], types: [RUN, CYCLE], days: true, bests: false },
  { taps: [RUN, DAYS, CYCLE], highlighted: [FILTER_ALL], types: [RUN, CYCLE], days: true, bests: false },
  { taps: [RUN, DAYS, BESTS], highlighted: [BESTS, RUN], types: [RUN], days: false, bests: true },
  { taps: [RUN, BESTS, DAYS], highlighted: [RUN, DAYS], types: [RUN], days: true, bests: false },
  {
    taps: [RUN, BESTS, FILTER_ALL],
    highlighted: [FILTER_ALL],
    types: [RUN, CYCLE],
    days: true,
    bests: false,
  },
])("after taps on $taps, $highlighted are selected", ({ taps, highlighted, types, days, bests }) => {
  const { filter, tap, panel } = newFilter();
  for (const entry of taps) tap(entry);
  const selected = panel().typeStates.filter((state) => state.selected);
  expect(selected.map(({ activityType }) => activityType)).toEqual(highlighted);
  expect(filter.getSelectedActivityTypes()).toEqual(types);
  expect(filter.getDailyActivityFilterSelected()).toBe(days);
  expect(filter.getPersonalBestFilterSelected()).toBe(bests);
});

test("when the last personal best is gone, its selection goes too", () => {
  const { filter, tap, panel } = newFilter();
  tap(BESTS);
  // The controller and the panel each hold this selection, so both are checked.
  filter.setPersonalBestFilter(false);
  expect(filter.getPersonalBestFilterSelected()).toBe(false);
  expect(panel().typeStates.map(({ activityType }) => activityType)).toEqual([FILTER_ALL, RUN, CYCLE, DAYS]);
});
