/*
 * Checks what a line of the activity list shows and when it asks for its picture. The presenters
 * are obtained from the resolver, not constructed here, so the way from document and options to
 * the line is tested too. Most checks of content read the presented data directly; those about
 * changes bind a view and then alter the state behind the app. One app serves all the tests, and
 * spies on it supply bests, preferences and pictures.
 */
import { CYCLE, newActivity, newTestTab, RUN, TREADMILL } from "@features/Activities/newTestTab";
import {
  type ActivityRecord,
  type MetricType,
  newKinetraActivityDocument,
  newQueryable,
  type PersonalBestRecords,
} from "@framework";
import { newTestView } from "@ui/Binding/newTestView";
import { getUi } from "@ui/getUi";
import { afterEach, expect, test, vi } from "vitest";
import type { ActivityLineProps } from "./ActivityLineView";

// Brings the real clock back even if the test with fake timers fails halfway.
afterEach(() => vi.useRealTimers());

const { app } = newTestTab();
/**
 * The presenter only looks at whether there is a box, so these records need no path to count as
 * routes.
 */
const ROUTE = { north_east: { lat: 1, lng: 1 }, south_west: { lat: 0, lng: 0 } };

/**
 * `showTrace` is on because the presenter sets no timer for a picture without it.
 */
const lineOf = (record: ActivityRecord, metricTypes?: MetricType[]) =>
  getUi(app)
    .getResolver()
    .resolveActivitiesLine(newKinetraActivityDocument(record, { showTrace: true }), { metricTypes })!.ui
    .presenter;
const shownBy = (record: ActivityRecord, metricTypes?: MetricType[]) =>
  lineOf(record, metricTypes).presentedData() as ActivityLineProps;

/**
 * All three quantities are present, so the order of preference decides and not a lack of data.
 */
const INDOORS = { distance_total: 5000, speed_avg: 2.5, heartrate_avg: 140 };

// The cases go through the branches of the default metric. The last one has neither route nor
// totals and still has to show a distance with a digit in it, not an empty value.
test.each<[string, number, Partial<ActivityRecord>, string]>([
  ["a run with a route", RUN, { bounding_box: ROUTE, aggregates: INDOORS }, "distance"],
  ["a run without one", RUN, { aggregates: INDOORS }, "pace"],
  ["a treadmill run", TREADMILL, { aggregates: INDOORS }, "speed"],
  ["a ride without speed", CYCLE, { aggregates: { heartrate_avg: 140 } }, "heartrate"],
  ["an hour of weights without a belt", 9, { aggregates: { active_time_total: 3600 } }, "duration"],
  ["a run without totals", RUN, {}, "distance"],
])("%s shows its %s", (_, type, fields, metricType) => {
  const { metrics } = shownBy(newActivity(type, "2017-04-06T08:00:00", fields));
  expect(metrics).toEqual([{ metricType, value: expect.stringMatching(/\d/), unit: expect.any(String) }]);
});

// The score keeps its number beside the text because it is drawn as a bubble. "mood" is no metric
// type, hence the cast; it keeps its place with empty texts and does not vanish from the list.
test("what a list asks for is shown in its order, and unknown quantities stay empty", () => {
  const run = newActivity(RUN, "2017-04-06T08:00:00", { aggregates: { ...INDOORS, activity_score: 320 } });
  expect(shownBy(run, ["heartrate", "activity_score", "mood" as MetricType]).metrics).toEqual([
    { metricType: "heartrate", value: "140", unit: "bpm" },
    { metricType: "activity_score", value: 320, formattedValue: "320" },
    { metricType: "mood", value: "", unit: "" },
  ]);
});

test("a personal best shows the medal that counts, for as long as it has it", () => {
  const { id, ...run } = newActivity(RUN, "2017-04-06T08:00:00");
  // `overall` names the entry that counts, here "zone", so gold has to win although a bronze entry
  // comes first.
  const entry = { distance: { medal: "bronze" }, zone: { medal: "gold" } };
  const bests = newQueryable<PersonalBestRecords>({ [id]: { overall: "zone", ...entry } as never }, "bests");
  const query = vi.spyOn(app.getPersonalBests(), "queryPersonalBests").mockReturnValue(bests.query());
  const props = newTestView(lineOf({ id, ...run }));
  expect(props()).toMatchObject({ activityTypeViewUsage: "gold" });
  // The entry disappears while the line is bound, which must bring the plain look back.
  bests.setState({ [id]: undefined });
  expect(props()).toMatchObject({ activityTypeViewUsage: "default" });
  query.mockRestore();
});

test("a line on screen follows the user's choice of units and formats", () => {
  // The same queryable answers both the getter, read when the presenter is constructed, and the
  // query it follows once bound, so the two cannot disagree.
  const preferences = newQueryable(app.getUserPreferences(), "preferences");
  vi.spyOn(app, "getUserPreferences").mockImplementation(() => preferences.getState());
  vi.spyOn(app, "getUserPreferencesQuery").mockImplementation(() => preferences.query());
  const run = newActivity(RUN, "2017-04-06T08:00:00", { aggregates: { distance_total: 5000 } });
  const props = newTestView(lineOf(run));

  // Only the date format is given here, and the run still shows km: the other preferences stay as
  // they were.
  preferences.setState({ dateFormat: "YYYY-MM-DD" });
  expect(props()).toMatchObject({ subtitle: "2017-04-06", metrics: [{ unit: "km" }] });
  preferences.setState({ unitOfLength: "mi" });
  expect(props()).toMatchObject({ metrics: [{ unit: "mi" }] });
});

test("only a line that stays on screen asks for its picture, and only until it has it", async () => {
  vi.useFakeTimers();
  const ask = vi.spyOn(app.getActivityManager(), "getActivityThumbnail");
  // The first answer has no picture, so that the second request can show that the line tries
  // again.
  ask.mockResolvedValueOnce(null).mockResolvedValue({ link: "/image", data: "PNG" });
  const links = { self: "/run", image: "/image?id=1" };
  const presenter = lineOf(newActivity(RUN, "2017-04-06T08:00:00", { bounding_box: ROUTE, links }));
  // A view made by hand lets the test decide when the line is bound and released, which the timing
  // below depends on.
  const view = { updatePresentedData: vi.fn(), getPresentedComponent: () => null };

  presenter.viewWillUpdate(view);
  // 200 ms is less than the presenter's delay of 250 ms. The release must clear the timer, or the
  // request would go out during the next 200 ms.
  await vi.advanceTimersByTimeAsync(200);
  presenter.viewWillNotUpdate(view);
  await vi.advanceTimersByTimeAsync(200);
  expect(ask).not.toHaveBeenCalled();

  presenter.viewWillUpdate(view);
  await vi.advanceTimersByTimeAsync(300);
  // A run with a route is drawn as "position", and the colour is sent without its leading "#".
  expect(ask).toHaveBeenCalledWith("/image?id=1", "position", 64, 64, "63C44D", 3);
  // The line is still bound and has no picture yet, so this starts the delay again and leads to
  // the second request.
  presenter.onTabPageVisibility?.(true);
  await vi.advanceTimersByTimeAsync(300);
  expect(view.updatePresentedData).toHaveBeenLastCalledWith(expect.objectContaining({ traceIcon: "PNG" }));
  presenter.viewWillNotUpdate(view);
  presenter.viewWillUpdate(view);
  await vi.advanceTimersByTimeAsync(300);
  // Binding again asks for nothing, as the presenter still has the picture: the count stays at
  // two.
  expect(ask).toHaveBeenCalledTimes(2);
  presenter.viewWillNotUpdate(view);
});
