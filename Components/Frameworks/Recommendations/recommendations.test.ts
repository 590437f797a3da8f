/*
 * Checks what the recommendation code makes of given daily scores: the goals left for today, the
 * coaching tip, the weekly titles and advice, and the lists of scores read from tracking data. The
 * clock stands still late on 27 March 2017, and series dates its scores backwards from that day.
 * Most checks are tables of cases; the one on a changing tip runs the app's recommendations
 * manager on hand-fed queries.
 */
import { newTestApp } from "@tests/newTestApp";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { TrackingSeries, WeekOfStars } from "../Goals/trackingSeries";
import en from "../Localization/strings/en.json";
import { dayjs } from "../Periods/dayjs";
import { BaseQuery } from "../Queries/Query";
import { findCoachingTip } from "./coachingTips";
import { RecommendationsUtility } from "./RecommendationsUtility";
import { type GuidanceZones, RECOMMENDATION_FILTERS } from "./recommendationFilters";

// Summer time began the day before, which had 23 hours.
vi.hoisted(() => {
  // Hoisted above the imports, so that the time zone is set before any imported module can work
  // with dates.
  process.env.TZ = "Europe/Berlin";
});
beforeEach(() => {
  // Only Date is faked, so timers run as usual. At 23:30 more than 24 hours have passed since
  // yesterday's midnight, which isOverdrive needs before a score of yesterday counts.
  vi.useFakeTimers({ now: new Date("2017-03-27T23:30:00"), toFake: ["Date"] });
});
afterEach(() => {
  vi.useRealTimers();
});

/** Oldest first, the last is today's. */
const series = (scores: number[]): TrackingSeries => ({
  type: "activity_score",
  unit: "",
  values: scores.map((value, i) => ({
    value,
    time: dayjs()
      .startOf("day")
      .subtract(scores.length - 1 - i, "day"),
  })),
});

/**
 * The same two points serve in each zone, so a differing result can only come from the choice of
 * zone and threshold.
 */
const [POINT_100, POINT_500] = [
  { threshold: 100, seconds: 1500 },
  { threshold: 500, seconds: 3000 },
];
const zonesOf = (...names: string[]): GuidanceZones =>
  Object.fromEntries(names.map((name) => [name, { points: [POINT_100, POINT_500] }]));
const ZONES = zonesOf("zone1", "zone2", "zone3", "zone4", "zone5");
const ACTIVE = [{ zoneIndex: 2, secondsLeft: 1500, type: "be_active" }];
const IMPROVE = [{ zoneIndex: 3, secondsLeft: 3000, type: "improve" }];
/**
 * What remains when zone4 is missing: the goal stays the same but moves to zone3, the middle of
 * the four names left.
 */
const IMPROVE_LOWER = [{ ...IMPROVE[0], zoneIndex: 2 }];

// The scores sit on either side of the limits: 200 is enough for "top" but not for "latest", which
// starts above 250, and 300 is enough for both. In the star case today's 80 alone would lead to
// ACTIVE.
test.each([
  { name: "little done", scores: [0, 80], top: ACTIVE, latest: ACTIVE },
  { name: "just become active", scores: [0, 200], top: IMPROVE, latest: [] },
  { name: "well on the way", scores: [0, 300], top: IMPROVE, latest: IMPROVE },
  { name: "a star already", scores: [0, 500], top: [], latest: [] },
  { name: "too much today", scores: [0, 1600], top: [], latest: [] },
  { name: "too much yesterday", scores: [1600, 0], top: [], latest: [] },
  { name: "a star at stake", scores: [600, 0, 0, 600, 0, 600, 80], top: IMPROVE, latest: IMPROVE },
  {
    name: "no such zone",
    scores: [0, 300],
    zones: zonesOf("zone1", "zone2", "zone3", "zone5"),
    top: IMPROVE_LOWER,
    latest: IMPROVE_LOWER,
  },
  { name: "no zones", scores: [0, 80], zones: {}, top: [], latest: [] },
])("what is left to do today: $name", ({ scores, zones = ZONES, top, latest }) => {
  const { values } = series(scores);
  expect(RECOMMENDATION_FILTERS.top(zones, values)).toEqual(top);
  expect(RECOMMENDATION_FILTERS.latest(zones, values)).toEqual(latest);
});

// Equal scores with different ages show which part the ages play: at 19 and 18 the fitness age is
// above the real one, so the user is not fit, while 18 and 18 pass. The last two rows differ by
// one day of 100, which makes five active days or four.
test.each([
  [[0, 0, 0, 0, 0, 0, 1600], 35, 40, "overdrive"],
  [[600, 0, 0, 600, 0, 600, 0], 35, 40, "time_to_work_out"],
  [[600, 0, 0, 600, 0, 600, 0], 20, 45, "time_to_work_out_fit_user"],
  [[0, 0, 600, 600, 0, 600, 0], 19, 18, "improving_fitness"],
  [[0, 0, 600, 600, 0, 600, 0], 18, 18, "improving_fitness_fit_user"],
  [[0, 100, 100, 100, 0, 100, 600], 35, 40, "active_week"],
  [[0, 0, 100, 100, 0, 100, 600], 35, 40, undefined],
])("a week of %j at a fitness age of %i and %i years gets the tip %s", (scores, fitAge, realAge, tip) => {
  // Derives the stars from the scores, one for each day of 500 or more, so that the two cannot
  // contradict each other.
  const stars = scores.filter((score) => score >= 500).length;
  expect(findCoachingTip({ scores: series(scores).values, stars }, fitAge, realAge)).toBe(tip);
});

test("a tip goes when the week no longer bears it out", () => {
  // Makes a query that reports the given results in order when it is run. Without arguments it
  // reports nothing by itself, which leaves the test to push values through its observer.
  const of = <T>(...results: unknown[]) =>
    new BaseQuery<T>(
      (observer) => {
        for (const result of results) observer.changed(result as T);
      },
      () => {},
    );
  const weeks = of<WeekOfStars[]>();
  const app = newTestApp({
    // With an age of 40 and a tracked fitness age of 35, as in the table of tips above, the user
    // does not count as fit.
    getUserCalculatedValues: () => ({ age: 40 }),
    getUserManager: () => ({
      query: () => of({ loginState: { status: "loggedIn" }, profileInfo: { content: {} } }),
    }),
    getActivityManager: () => ({ queryActivities: () => of() }),
    getGoals: () => ({
      queryTracking: () => of([{ values: [{ value: 35 }] }]),
      queryWeekVantaroStars: () => weeks,
    }),
  });
  const manager = app.getRecommendationsManager();
  const tips: unknown[] = [];
  manager.queryCoachingTip().observe({ changed: ({ type }) => void tips.push(type) });
  manager.start();
  // The first week has five days of 100 and earns the active tip. The second has four and earns
  // none, so the tip has to be withdrawn.
  for (const scores of [
    [0, 0, 100, 100, 100, 100, 100],
    [0, 100, 100, 100, 100, 0, 0],
  ])
    weeks.getObserver()?.changed([{ stars: 0, dailyValues: [series(scores)] }]);
  // The leading undefined is reported before any week has arrived.
  expect(tips).toEqual([undefined, "active_week", undefined]);
});

/**
 * Puts 53 empty days before the seven given, which makes 60 scores with today's last.
 */
const week = (...scores: number[]) => [...new Array<number>(53).fill(0), ...scores];
/**
 * Replaces the oldest score and keeps the length, so the other days stay where they are.
 */
const before = (score: number, scores: number[]) => [score, ...scores.slice(1)];

// Each row holds the scores and the endings of the expected title and advice keys. The fitUser_
// prefix is part of the ending because some weeks of a fit user lead to the general texts.
test.each([
  [week(0, 0, 0, 0, 0, 0, 0), "01", "fitUser_01"],
  [week(0, 0, 0, 0, 0, 0, 200), "01", "02"],
  [week(0, 0, 0, 0, 0, 0, 600), "03", "fitUser_03"],
  [week(0, 0, 0, 0, 0, 0, 1600), "03", "04"],
  [week(50, 50, 50, 50, 50, 200, 50), "01", "05"],
  [week(200, 200, 200, 200, 200, 200, 200), "02", "06"],
  [week(0, 0, 0, 0, 0, 1600, 0), "03", "07"],
  [week(600, 0, 0, 600, 600, 0, 0), "fitUser_05", "fitUser_08"],
  [week(0, 0, 0, 0, 0, 600, 0), "03", "fitUser_09"],
  [week(0, 600, 0, 0, 0, 600, 0), "04", "fitUser_10"],
  [week(600, 600, 600, 600, 600, 600, 0), "fitUser_05", "16"],
  [week(75, 75, 75, 75, 75, 75, 75), "01", "20"],
  [before(200, week(50, 80, 120, 90, 60, 40, 499)), "01", "22"],
])("a fit user's week %#", (scores, title, advice) => {
  const strings = en as Record<string, string>;
  expect(RecommendationsUtility.getHeaderTitle(en, scores, 20, 45)).toBe(
    strings[`fitness_week_header_title_${title}`],
  );
  expect(RecommendationsUtility.getAdvice(en, scores, 20, 45)).toBe(strings[`fitness_advice_text_${advice}`]);
});

// From midnight on 21 March to midnight on 27 March there are 143 hours, not 144, so counting days
// as blocks of 24 hours would misplace scores.
test("every score stands at its own day, also in the week when the clock changes", () => {
  const scores = [1, 2, 3, 4, 5, 6, 7];
  const old = { value: 9, time: dayjs().subtract(70, "day") };
  const tracked = { ...series(scores), values: [old, ...series(scores).values] };
  // Nine days are asked for and seven are known, so two zeros lead the list. The value from 70
  // days ago must not show up in it.
  expect(RecommendationsUtility.getActivityScoresFromTracking([tracked], 9)).toEqual([0, 0, ...scores]);
  const summary = [{ stars: 2, dailyValues: [tracked] }];
  expect(RecommendationsUtility.getScoreAndStarFromSummary(summary)).toEqual({ values: scores, stars: 2 });
});
