/*
 * Tests the advice shown for a day and on the recommendations page, with both presenters running
 * on a test app. `newDay` replaces the sources of activities, scores, recommendations and coaching
 * tip, and the tests then read the props that the presenters give to their views. The queries made
 * by `of` answer at once, so the props can be checked without waiting.
 */
import {
  type ActivityRecord,
  type CoachingTip,
  dayjs,
  newQueryable,
  type Query,
  type Recommendation,
  type RecommendationType,
} from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import { expect, test, vi } from "vitest";
import { KinetraFitScoreDayPresenter } from "./Day/KinetraFitScoreDayPresenter";
import { KinetraFitScoreRecommendationPresenter } from "./Recommendations/KinetraFitScoreRecommendationPresenter";

const TODAY = 6;
/**
 * Answers once, as soon as it is observed, and never changes afterwards. Only `observe` and
 * `close` exist, hence the cast.
 */
const of = <T>(result: T) => ({ observe: ({ changed }) => changed(result), close() {} }) as Query<T>;
/**
 * 90 seconds is what appears as a duration of "1.5" minutes in the last test.
 */
const recommend = (type: RecommendationType, zoneIndex = 2): Recommendation => ({
  zoneIndex,
  secondsLeft: 90,
  type,
});

/**
 * What a test leaves out is absent: no recommendations, tip or runs, and seven days of 0 points.
 */
type Day = {
  recommendations?: Recommendation[];
  tip?: CoachingTip["type"];
  runs?: number;
  scores?: number[];
};

function newDay({ recommendations = [], tip, runs = 0, scores = [0, 0, 0, 0, 0, 0, 0] }: Day) {
  const today = dayjs().startOf("day");
  // Index 6 falls on today and index 2 four days earlier, the same order as the bubbles of the
  // week.
  const values = scores.map((value, day) => ({ value, time: today.subtract(TODAY - day, "day") }));
  const activities = Array.from({ length: runs }, (_, id) => ({ id }) as ActivityRecord);
  // A spy, so that a test can look at the time span that was asked for.
  const queryActivities = vi.fn(() => of(activities));
  const app = newTestApp({
    getActivityManager: () => ({ queryActivities: queryActivities as never }),
    getGoals: () => ({
      queryWeekVantaroStars: () =>
        of([{ stars: 0, dailyValues: [{ type: "activity_score", unit: "", values }] }]) as never,
    }),
  });
  const manager = app.getRecommendationsManager();
  vi.spyOn(manager, "queryRecommendations").mockReturnValue(of(recommendations));
  vi.spyOn(manager, "queryCoachingTip").mockReturnValue(newQueryable({ type: tip }, "tip").query());
  return { app, queryActivities };
}

// Each row holds a name, the day's data, the selected index and the title expected. The tip wins
// over a recommendation on the same day. On a past day the recommendation is not used: without
// points the callout says so, and with points there is none.
test.each<[string, Day, number, string | undefined]>([
  ["a recommendation", { recommendations: [recommend("improve")], runs: 2 }, TODAY, "Improve your fitness"],
  [
    "a warning before it",
    { recommendations: [recommend("improve")], tip: "overdrive" },
    TODAY,
    "Take it easy",
  ],
  ["a past day without points", { recommendations: [recommend("improve")] }, 2, "No points on this day"],
  ["a past day with points", { scores: [0, 0, 80, 0, 0, 0, 0] }, 2, undefined],
])("a day is headed by %s", (_, day, selectedIndex, title) => {
  const { app } = newDay(day);
  const presenter = new KinetraFitScoreDayPresenter({
    app,
    initialBubblesXY: [],
    selectedIndex,
    onExit() {},
  });
  const { callout, documents } = newTestView(presenter)();
  expect(callout?.title).toBe(title);
  // Two runs hang together in a chain: both have a tie upwards, but only the first has one down,
  // since nothing follows the last.
  const ties = documents.map(({ options }) => [options?.hierarchyUp, options?.hierarchyDown]);
  expect(ties).toEqual(
    day.runs
      ? [
          [true, true],
          [true, false],
        ]
      : [],
  );
});

test("another day asks for its own activities, from its first to its last moment", () => {
  const { app, queryActivities } = newDay({});
  const presenter = new KinetraFitScoreDayPresenter({
    app,
    initialBubblesXY: [],
    selectedIndex: TODAY,
    onExit() {},
  });
  newTestView(presenter)().onBubbleTapped(4);
  // Bubble 4 lies 6 - 4 = 2 days before today.
  const day = dayjs().subtract(2, "day");
  // Only the last call counts, because the presenter opened on today before the tap.
  expect(queryActivities).toHaveBeenLastCalledWith({}, expect.anything(), {
    after: day.startOf("day"),
    before: day.endOf("day"),
    excludeTrackingActivities: true,
  });
});

/**
 * One recommendation of each kind, in different zones, so the toggle has something to switch to.
 */
const BOTH = [recommend("be_active"), recommend("improve", 3)];

// The expected objects are partial and name only the props that matter for the row. With too much
// done the list is empty, although the title stays.
test.each<[string, Day, object]>([
  ["both kinds", { recommendations: BOTH }, { title: "Stay active today", isShowingToggleButton: true }],
  ["one kind", { recommendations: [recommend("improve")] }, { title: "Improve your fitness" }],
  ["too much done", { tip: "overdrive" }, { title: "Improve your fitness", recommendations: [] }],
  ["a run only", { recommendations: [recommend("run_for_better_fitness")] }, { recommendations: [] }],
])("recommendations with %s", (_, day, expected) => {
  const props = newTestView(new KinetraFitScoreRecommendationPresenter(newDay(day)))();
  expect(props).toMatchObject(expected);
  expect(props.overdriveCoachingTip !== null).toBe(day.tip === "overdrive");
});

test("the toggle shows the other kind; without zones of the heart there are no numbers for them", () => {
  // `props` is a function. It is called again after the toggle to read the new state.
  const props = newTestView(new KinetraFitScoreRecommendationPresenter(newDay({ recommendations: BOTH })));
  expect(props().recommendations).toMatchObject([{ title: "Cardio", duration: "1.5", heartrate: "--" }]);
  props().onToggleChanged(1);
  expect(props().recommendations).toMatchObject([{ title: "Perform" }]);
});
