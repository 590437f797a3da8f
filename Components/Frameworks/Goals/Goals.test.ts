/*
 * Runs the goals component against a made-up app: stubbed managers hand out fixed activities,
 * weighings and goals, and the clock stands still at half past twelve in New York. A world is
 * built from these parts, its first query starts the reading, and once pending promises have
 * settled the queries answer synchronously, so that results can be read and compared as short
 * strings. Queries for hourly details stay asynchronous and are awaited instead. Many expected
 * values depend on the six hours between the user's recorded times and the phone's zone, which
 * decide the day that a value belongs to.
 */
import { phone } from "@phone/controls";
import { createAccounts, detailsOf } from "@service/account";
import { newTestApp } from "@tests/newTestApp";
import { beforeEach, expect, test, vi } from "vitest";
import type { FeatureOptions } from "../Application/Feature";
import { dayjs } from "../Periods/dayjs";
import type { PeriodDescription } from "../Periods/periods";
import { setFirstDayOfWeek } from "../Periods/weekDays";
import { newCollectionQuery } from "../Queries/CollectionQuery";
import { newCollectionQueryable } from "../Queries/CollectionQueryable";
import type { Query } from "../Queries/Query";
import { newQueryable } from "../Queries/Queryable";
import type { ActivityDetails } from "../Records/ActivityDetails";
import type { ActivityAggregates, ActivityRecord } from "../Records/ActivityRecord";
import type { GoalRecord, GoalSource, WeightMeasurementRecord } from "../Records/GoalRecord";
import { newGoals } from "./Goals";
import type { GoalOptions } from "./goalProgress";
import type { TrackingOptions, TrackingSeries } from "./trackingSeries";
import type { TrackingType } from "./trackingTypes";

// The user lives two hours east of Greenwich and has taken the phone to New York.
vi.hoisted(() => {
  // Hoisting puts this ahead of the imports, so the zone is set before any imported module can
  // make a date.
  process.env.TZ = "America/New_York";
});

beforeEach(() => {
  // The first day of the week is shared by the whole module and one test changes it, so each test
  // begins by putting it back.
  setFirstDayOfWeek("monday");
  // Without an offset this is New York time, which is 18:30 by the user's clock. Only these timers
  // are faked: `settled` needs the real setImmediate and would hang if that were faked too.
  vi.useFakeTimers({ now: new Date("2017-04-06T12:30:00"), toFake: ["Date", "setTimeout", "clearTimeout"] });
});

let ids = 0;
/**
 * Gives the same moment twice: in UTC, and by the user's clock with its offset. Days are told
 * apart by the first ten characters of the latter, so 2017-04-05T00:30+02:00 belongs to 5 April
 * although it is still 4 April in UTC and in New York.
 */
function record(type: number, time: string, aggregates: ActivityAggregates): ActivityRecord {
  const id = ++ids;
  return {
    id,
    activity_type_id_hx: type,
    start_datetime: new Date(time).toISOString(),
    start_datetime_user: time,
    aggregates,
    links: { self: `/activity/${id}` },
  };
}
/**
 * The totals of a day start at the user's midnight, which is 18:00 on the evening before in New
 * York.
 */
const tracked = (date: string, aggregates: ActivityAggregates) =>
  record(100, `${date}T00:00:00+02:00`, aggregates);

/**
 * Newest day first, as `TrackedDays` expects. The first entry must stay today's totals, because a
 * test cuts it off with `slice(1)`. 4 April is missing altogether, while 3 April is known with
 * zero steps; several cases rest on that difference.
 */
const ACTIVITIES = [
  tracked("2017-04-06", { steps_total: 4000, activity_score: 90, elapsed_time_total: 16 * 3600 }),
  record(0, "2017-04-05T23:30:00+02:00", { distance_total: 5000, moving_time_total: 1500 }),
  record(1, "2017-04-05T00:30:00+02:00", { distance_total: 20_000, active_time_total: 3600 }),
  tracked("2017-04-05", {
    steps_total: 12_000,
    activity_score: 700,
    sleep_asleep_daily: 25_000,
    fit_age: 34,
  }),
  tracked("2017-04-03", { steps_total: 0, activity_score: 0, fit_age: 35, weight_daily: 73 }),
  record(0, "2017-04-02T10:00:00+02:00", { distance_total: 8000 }),
  tracked("2017-03-14", { steps_total: 7000, activity_score: 500 }),
];
/**
 * Out of order on purpose: `TrackedDays` has to sort them by the user's time, so that 72.5 and not
 * 73.1 is the last weight of 6 April.
 */
const WEIGHINGS = [
  { datetime_user: "2017-03-01T07:00:00+01:00", weight_kg: 75 },
  { datetime_user: "2017-04-06T17:45:00+02:00", weight_kg: 72.5 },
  { datetime_user: "2017-04-06T07:10:00+02:00", weight_kg: 73.1 }, // uploaded late by the scale
];

/**
 * Three sports by their activity types. The last one covers two types, so a goal set for type 2
 * also has to count activities of type 3.
 */
const SPORTS = [[0], [1], [2, 3]].map((ids) => ({
  matchesActivityRecord: ({ activity_type_id_hx }: ActivityRecord) => ids.includes(activity_type_id_hx),
  // Options without an activity type fall back to -1, which is in none of the lists and so matches
  // no sport.
  match: ({ activityTypeId = -1 }) => ids.includes(activityTypeId),
}));

type World = {
  activities?: ActivityRecord[];
  weighings?: WeightMeasurementRecord[];
  goals?: GoalRecord[];
  fetchDetails?: (link: string) => Promise<ActivityDetails | undefined>;
  stored?: Promise<ActivityRecord[]>;
};

/**
 * Builds the component without asking it anything, so nothing has been read yet. Tests that watch
 * the very first answers start here; the others use `newWorld`.
 */
function newUnreadWorld({
  activities = ACTIVITIES,
  weighings = WEIGHINGS,
  goals = [],
  fetchDetails,
  stored = Promise.resolve([]),
}: World) {
  // Held in an object so that `deliver` can swap the list: the queryable looks it up anew whenever
  // it informs an observer.
  const list = { activities };
  const newest = newCollectionQueryable<ActivityRecord>((observer) => observer.changed(list.activities));
  const constant = <T>(value: T[]) =>
    newCollectionQuery(
      newCollectionQueryable<T>((observer) => observer.changed(value)),
      {},
      {},
    );
  // The default of a profile that has not come: the weeks may still begin on the day of the language.
  const preferences = newQueryable({ weekStartDay: "sunday" }, "preferences");
  const app = newTestApp({
    getFeaturesByOptions: (options: FeatureOptions) => SPORTS.filter((sport) => sport.match(options)),
    getUserPreferences: () => preferences.getState(),
    getUserPreferencesQuery: () => preferences.query(),
    // The work is called before this returns, so a renewal of the days is finished by the time
    // `deliver` returns, and tests can read the new values in the next statement.
    getInteractionManager: () => ({ runAfterInteractions: async (work) => work() }),
    getActivityManager: () => ({
      queryActivities: () => newCollectionQuery(newest, {}, {}),
      queryWeightMeasurements: () => constant(weighings),
      queryGoals: () => constant(goals),
    }),
    // Recent and older days are fetched by different methods, but both lead to the same function
    // here. Without a `fetchDetails` the call throws, which `DayDetails` turns into undefined.
    getWebConnector: () => ({
      syncActivityDetailsAsync: fetchDetails,
      getActivityDetailsAsync: fetchDetails,
    }),
  });
  const store = app.getStoreManager();
  // The activities are the read that a test can hold back with `stored`. The other collections are
  // read at once, so this promise alone decides when the first days are computed.
  vi.spyOn(store.getCollection("activities"), "firstRead").mockReturnValue(stored);
  for (const name of ["activityGoals", "weight_measurements"] as const)
    vi.spyOn(store.getCollection(name), "firstRead").mockResolvedValue([]);
  // Nothing is ever found in the store, so details that are not yet remembered must come from
  // `fetchDetails`.
  vi.spyOn(store.getCollection("activityDetails"), "find").mockResolvedValue(undefined);
  return {
    goals: newGoals({ app }),
    beginWeeksOn(weekStartDay: string) {
      // The language setting has to change before the preferences tell their observers. In the
      // other order the component would compare the old first day with itself and compute nothing.
      setFirstDayOfWeek(weekStartDay);
      preferences.setState({ weekStartDay });
    },
    deliver(activities: ActivityRecord[]) {
      list.activities = activities;
      newest.notify();
    },
  };
}

/**
 * Promise callbacks that are already queued, and those that they queue in turn, run before
 * setImmediate does, so one wait covers a whole chain of resolved promises.
 */
const settled = () => new Promise((resolve) => setImmediate(resolve));

/**
 * The first query sets off the reading of the store and its own result is thrown away. After the
 * wait the days are known, and `read` gets its answers synchronously.
 */
async function newWorld(parts: World) {
  const world = newUnreadWorld(parts);
  read(world.goals.queryGoals());
  await settled();
  return world;
}

/**
 * Takes only what is delivered during `observe` itself. A query that has nothing to say yet gives
 * undefined, in spite of the return type.
 */
function read<T>(query: Query<T[]>): T[] {
  let result: T[] | undefined;
  query.observe({ changed: (list) => (result = list) });
  query.close();
  return result!;
}

/**
 * For answers that come later, such as hourly details: waits for the first delivery and then
 * closes the query. It stays pending if nothing is ever delivered.
 */
const next = <T>(query: Query<T[]>) =>
  new Promise<T[]>((resolve) => query.observe({ changed: resolve })).finally(() => query.close());

/**
 * A series without values is written as its type alone, so "sleep" means that the series is there
 * but empty.
 */
const written = (list: TrackingSeries[], format = "MM-DD") =>
  list.map(({ type, values }) =>
    [type, ...values.map(({ time, value }) => `${time.format(format)}=${value}`)].join(" "),
  );

/**
 * The offset tells how many periods back the span begins, and the count how many it lasts: 3 and 4
 * weeks give the 28 days from 13 March to 9 April, the end of the current week.
 */
const back = (period: "day" | "week", offsetCount = 0, count = 1): PeriodDescription => ({
  period,
  offsetPeriod: period,
  offsetCount,
  count,
});

// A period described in weeks is filled up with zeros, even for days to come, whereas a span
// between two times lists known days only, so 4 April is absent there. Both activities of 5 April
// count for that day, although the one at 00:30 began on 4 April by New York time.
test.each<[name: string, TrackingOptions, string[]]>([
  [
    "every day of a span, without data as well",
    { types: ["steps_sum", "activities_sum"], period: back("week") },
    [
      "steps_sum 04-03=0 04-04=0 04-05=12000 04-06=4000 04-07=0 04-08=0 04-09=0",
      "activities_sum 04-03=0 04-04=0 04-05=2 04-06=0 04-07=0 04-08=0 04-09=0",
    ],
  ],
  [
    "the known days between two times",
    { types: ["steps_sum"], period: { start: "2017-04-03T12:00", end: "2017-04-05T12:00" } },
    ["steps_sum 04-03=0 04-05=12000"],
  ],
  [
    "a whole history, each type in its place",
    { types: ["muscle_percentage", "weight"], valueOffsets: [{ start: 0 }] },
    ["muscle_percentage", "weight 03-01=75 04-03=73 04-06=72.5"],
  ],
  [
    "the latest value",
    { types: ["fit_age"], valueOffsets: [{ start: 0, count: 1 }], useLastDataTime: true },
    ["fit_age 04-05=34"],
  ],
  [
    "the latest value of each type",
    { types: ["weight", "sleep"], useLastDataTime: true },
    ["weight 04-06=72.5", "sleep 04-05=25000"],
  ],
  ["nothing at all", { types: ["vo2_max"], valueOffsets: [{ start: 0, count: 1 }] }, []],
])("tracked values: %s", async (_, options, expected) => {
  expect(written(read((await newWorld({})).goals.queryTracking(options)))).toEqual(expected);
});

test("nothing is told of the days before the store has been read, then those of an empty account too", async () => {
  let finishReading = () => {};
  // The executor runs at once, so `finishReading` is already the real function when the test calls
  // it.
  const stored = new Promise<ActivityRecord[]>((resolve) => {
    finishReading = () => resolve([]);
  });
  const { goals } = newUnreadWorld({ activities: [], weighings: [], stored });
  const stars: number[] = [];
  goals
    .queryWeekVantaroStars({ weekOffsetCount: 0 })
    .observe({ changed: ([week]) => stars.push(week.stars) });
  // By now everything but the held read has settled, so an answer computed too early would show up
  // in `stars`.
  await settled();
  expect(stars).toEqual([]);
  finishReading();
  await settled();
  expect(stars).toEqual([0]);
});

test("four weeks and the four before them join without a gap or a double day", async () => {
  const { goals } = await newWorld({});
  // The older span ends on 12 March 2017, when New York put its clocks forward. That day has only
  // 23 hours, so stepping by 24 hours instead of by calendar day would miss the next midnight.
  const [newer, older] = [back("week", 3, 4), back("week", 7, 4)].map(
    (period) => read(goals.queryTracking({ types: ["steps_sum"], period }))[0].values,
  );
  expect([older.length, newer.length]).toEqual([28, 28]);
  expect(older.at(-1)!.time.add(1, "day").isSame(newer[0].time)).toBe(true);
});

test("a day's summary carries the time of its newest data, and waits for the first steps", async () => {
  const { goals, deliver } = await newWorld({});
  // The day began at 18:00 in New York on 5 April, and 16 tracked hours later it is 10:00 on 6
  // April.
  const expected = ["steps_sum 04-06 10:00=4000", "weight 04-06 10:00=72.5", "activity_score 04-06 10:00=90"];
  const format = "MM-DD HH:mm";
  expect(written(read(goals.queryMostRecentDailySummary()), format)).toEqual(expected);
  expect(written(read(goals.queryDailySummary("2017-04-06T23:00")), format)).toEqual(expected);
  expect(read(goals.queryDailySummary("2017-04-04"))).toEqual([]);

  // Today is first left out and then given sleep but zero steps. In both cases the most recent
  // summary has to fall back to 5 April.
  for (const today of [[], [tracked("2017-04-06", { steps_total: 0, sleep_asleep_daily: 25_000 })]]) {
    deliver([...today, ...ACTIVITIES.slice(1)]);
    expect(written(read(goals.queryMostRecentDailySummary()))[0]).toBe("steps_sum 04-05=12000");
  }
});

test("a day that does not say how long it was tracked has no data from the hours to come", async () => {
  const { goals } = await newWorld({
    activities: [tracked("2017-04-06", { steps_total: 10 })],
    weighings: [],
  });
  const [{ values }] = read(goals.queryMostRecentDailySummary());
  // Without an elapsed time a full day is assumed, which would end at 18:00 in New York. That is
  // still ahead, so the time is cut to the present, 12:30.
  expect(values[0].time.format("HH:mm")).toBe("12:30");
});

test("resting heart rate and body fat keep their time when the day's totals come in again", async () => {
  const totals = (hours: number) => [
    tracked("2017-04-06", { heartrate_avg: 55, fat_daily: 20, elapsed_time_total: hours * 3600 }),
  ];
  const { goals, deliver } = await newWorld({ activities: totals(8) });
  const latest = () => {
    const types: TrackingType[] = ["resting_heartrate", "fat_percentage"];
    return written(read(goals.queryTracking({ types, useLastDataTime: true })), "MM-DD HH:mm");
  };
  // Counting from 18:00 the evening before, 8 hours of totals end at 02:00 and 12 hours at 06:00,
  // and neither may show up here. 11:45 is the weighing of 17:45 by the user's clock.
  const expected = ["resting_heartrate 04-06 00:00=55", "fat_percentage 04-06 11:45=20"];
  expect(latest()).toEqual(expected);
  deliver(totals(12));
  expect(latest()).toEqual(expected);
});

test("the last seven days hold a star for each score of 500 or more, and move on at midnight", async () => {
  const { goals } = await newWorld({});
  const scores = "03-31=0 04-01=0 04-02=0 04-03=0 04-04=0 04-05=700 04-06=90";
  const weeks: string[] = [];
  // Left open, unlike with `read`, so that it also receives what is computed at midnight.
  goals.queryWeekVantaroStars({ weekOffsetCount: 0 }).observe({
    changed: ([{ stars, dailyValues }]) => weeks.push(`${stars} ${written(dailyValues)}`),
  });
  expect(weeks.at(-1)).toBe(`1 activity_score ${scores}`);
  expect(read(goals.queryActivityScores({ numberOfDays: 60 }))[0].values).toHaveLength(60);
  // Twelve hours after 12:30 it is 00:30 on 7 April, so the timer for the new day has fired.
  vi.advanceTimersByTime(12 * 3_600_000);
  // The first eight characters are "03-31=0 ", the day that drops out as 7 April comes in.
  expect(weeks.at(-1)).toBe(`1 activity_score ${scores.slice(8)} 04-07=0`);
});

/**
 * The amount to reach is the second target, as text. Unless a test says otherwise the goal was set
 * on 20 March, after the weighing of 75 kg and before the later ones, which makes 75 its start
 * value.
 */
const goal = (
  source: GoalSource,
  period: string,
  metric: TrackingType,
  value: number,
  { activity = "all", active = true, time = "2017-03-20T08:00:00+01:00" } = {},
): GoalRecord => ({
  active,
  type: metric,
  full_type: { source, period, metric, activity },
  targets: [{ value: "1" }, { value: String(value) }],
  time,
  muid: metric,
  links: { self: metric },
});

const STEPS = goal("watch", "daily", "steps_sum", 8000);

// The week's steps are 0 + 12,000 + 4,000 = 16,000, shown beside the unchanged daily target. The
// month's time is 1,500 s of moving plus 3,600 s of active time, 5,100 in all; the run of 2 April
// states none. A weight goal starts from the last value before it was set: 02:30 UTC on 6 April is
// 22:30 on 5 April in New York, hence the 73 of 3 April, while 08:00 by the user's clock comes
// after the 73.1 of 07:10.
test.each<[name: string, GoalRecord, GoalOptions, object[]]>([
  [
    "a daily goal over each asked period, in their order",
    STEPS,
    { sourceTypes: ["tracking"], period: [back("week"), back("day")] },
    [
      { value: 16_000, target: 8000, achieved: false, doingWell: false, period: { period: "week" } },
      { value: 4000, target: 8000, achieved: false, doingWell: false, period: { period: "day" } },
    ],
  ],
  [
    "on an earlier day",
    STEPS,
    { period: [back("day")], now: dayjs("2017-04-05T10:00") },
    [{ source: "tracking", value: 12_000, achieved: true }],
  ],
  [
    "a fitness-score goal has no target to reach",
    goal("watch", "daily", "pas_sum", 0),
    { period: back("day") },
    [{ type: "pas_sum", value: 90, achieved: false }],
  ],
  [
    "runs of the week, once whatever is asked",
    goal("web", "weekly", "distance_sum", 5000, { activity: "0" }),
    { period: [back("day"), back("week")] },
    [{ source: "activity", value: 5000, achieved: true, period: { period: "week" } }],
  ],
  [
    "time of all sports in the month",
    goal("web", "monthly", "active_time_sum", 7200),
    {},
    [{ value: 5100, unit: "s", achieved: false, period: { period: "month" } }],
  ],
  [
    "a weight on its way down",
    goal("body", "yearly", "weight", 70),
    { sourceTypes: ["body"], period: back("day") },
    [{ value: 72.5, startValue: 75, achieved: false, doingWell: true, period: { period: "all-time" } }],
  ],
  [
    "a weight that should have gone up",
    goal("body", "yearly", "weight", 80),
    {},
    [{ startValue: 75, achieved: false, doingWell: false }],
  ],
  [
    "a weight from the evening on which the goal was set, when it was tomorrow in Greenwich",
    goal("body", "yearly", "weight", 70, { time: "2017-04-06T02:30:00+00:00" }),
    {},
    [{ startValue: 73 }],
  ],
  [
    "a weight past its target on the day on which the goal was set, between two weighings",
    goal("body", "yearly", "weight", 73, { time: "2017-04-06T08:00:00+02:00" }),
    {},
    [{ value: 72.5, startValue: 73.1, achieved: true }],
  ],
  ["a body value never measured", goal("body", "yearly", "fat_percentage", 15), {}, [{ value: undefined }]],
  ["a goal switched off", { ...STEPS, active: false }, {}, []],
  [
    "a goal switched off, asked for",
    { ...STEPS, active: false },
    { includeInactive: true },
    [{ active: false }],
  ],
  ["goals of other sources", STEPS, { sourceTypes: ["body", "activity"] }, []],
])("progress: %s", async (_, record, options, expected) => {
  const progress = read((await newWorld({ goals: [record] })).goals.queryGoals(options));
  expect(progress).toMatchObject(expected);
  expect(progress).toHaveLength(expected.length);
});

test("a swimming goal counts the pool and the lake", async () => {
  // Empty aggregates will do, because `activities_sum` counts the records themselves.
  const swims = [record(3, "2017-04-05T18:00:00+02:00", {}), record(2, "2017-04-04T18:00:00+02:00", {})];
  const { goals } = await newWorld({
    activities: swims,
    goals: [goal("web", "weekly", "activities_sum", 2, { activity: "2" })],
  });
  expect(read(goals.queryGoals())).toMatchObject([{ value: 2, achieved: true }]);
});

test("a phone that slept at midnight shows the new day when the app is seen again", async () => {
  const { goals } = await newWorld({ goals: [STEPS] });
  const totals: unknown[] = [];
  goals.queryGoals().observe({ changed: ([{ value }]) => totals.push(value) });
  phone.set({ appState: "background" });
  // Moves the clock without running any timer, as on a sleeping phone. The new total can therefore
  // only come from the change of the app's state.
  vi.setSystemTime(new Date("2017-04-07T07:00:00"));
  phone.set({ appState: "active" });
  expect(totals).toEqual([4000, 0]);
});

test("a week that begins on another day has another total", async () => {
  const { goals, beginWeeksOn } = await newWorld({
    goals: [goal("web", "weekly", "distance_sum", 9000, { activity: "0" })],
  });
  const totals: unknown[] = [];
  goals.queryGoals().observe({ changed: ([{ value }]) => totals.push(value) });
  beginWeeksOn("sunday");
  // From Monday there is only the 5,000 m run of 5 April; from Sunday the 8,000 m of 2 April count
  // as well. Only the first and last totals are compared, so repeats in between do no harm.
  expect([totals[0], totals.at(-1)]).toEqual([5000, 13_000]);
});

test("the goal set last comes first, with the time of its newest data", async () => {
  // Set later than `STEPS` but passed after it, so the expected order cannot simply be that of the
  // list.
  const newer = goal("web", "weekly", "activities_sum", 3, { activity: "1", time: "2017-04-01T08:00:00Z" });
  const { goals } = await newWorld({ goals: [STEPS, newer] });
  const progress = read(goals.queryGoals());
  // The activity of 00:30 on 5 April began at 18:30 on 4 April in New York. Its time is moved into
  // its own day, which gives midnight.
  expect(progress.map(({ type, time }) => `${type} ${time?.format("MM-DD HH:mm")}`)).toEqual([
    "activities_sum 04-05 00:00",
    "steps_sum 04-06 10:00",
  ]);
  expect(goals.getTimeOfLastData(goal("body", "yearly", "muscle_percentage", 40))).toBeUndefined();
});

test("a day by the hour adds up to its totals", async () => {
  const now = new Date("2017-04-06T18:00:00Z");
  const [account] = createAccounts({ now, seed: 1, activities: 60 });
  // Records every request, to show at the end that none was made twice.
  const fetched: string[] = [];
  const { goals } = await newWorld({
    activities: account.activities as ActivityRecord[],
    weighings: account.weights,
    async fetchDetails(link) {
      fetched.push(link);
      const { id } = account.activities.find(({ links }) => links.self === link)!;
      return detailsOf(account, id) as unknown as ActivityDetails;
    },
  });
  const types: TrackingType[] = ["steps_sum", "energy_sum", "heartrate", "weight", "sleep"];
  const day = dayjs("2017-04-04");
  const hourly = await next(
    goals.queryDetailedTracking({ types, now: day, periods: [back("day")], bucketDuration: 3600 }),
  );
  const summary = read(goals.queryDailySummary(day));
  const totalOf = ({ values }: TrackingSeries) => values.reduce((sum, { value }) => sum + value, 0);
  for (const type of ["steps_sum", "energy_sum"]) {
    const series = hourly.find((one) => one.type === type)!;
    expect(series.values).toHaveLength(24);
    expect(totalOf(series)).toBe(summary.find((one) => one.type === type)!.values[0].value);
  }
  // Hours without data must be present as zeros and not be left out.
  expect(hourly[0].values.some(({ value }) => value === 0)).toBe(true);

  const [nights] = await next(
    goals.queryDetailedTracking({ types: ["sleep"], periods: [back("week", 3, 4)] }),
  );
  const [days] = read(goals.queryTracking({ types: ["sleep"], period: { start: "2017-03-13", end: now } }));
  // A night from the details carries the time of falling asleep, the daily value the start of the
  // waking day. Eight hours more turn 23:10 into 07:10 on the next date, while midnight becomes
  // 08:00 on the same date, so both can be treated alike.
  const wakingDay = ({ time, value }: TrackingSeries["values"][number]) =>
    `${time.add(8, "hour").format("MM-DD")}=${value}`;
  expect(nights.values.map(wakingDay)).toEqual(days.values.map(wakingDay));
  // Two empty lists would be equal too, so this makes sure that nights were compared at all.
  expect(nights.values.length).toBeGreaterThan(15);
  // 4 April lies in both spans, yet its details are fetched once, because `DayDetails` remembers
  // them for each record.
  expect(new Set(fetched).size).toBe(fetched.length);
});

test("an hour's heart rate is the mean of what was measured in it", async () => {
  // Seconds since the start of the day, with the rate: 08:00:00, 08:20:00, 08:59:59 and 09:00:00.
  const heartrate = [
    [28_800, 150],
    [30_000, 0],
    [32_399, 60],
    [32_400, 55],
  ];
  const { goals } = await newWorld({
    activities: [tracked("2017-04-06", { heartrate_avg: 55 })],
    fetchDetails: async () => ({ heartrate_detail: { heartrate } }) as unknown as ActivityDetails,
  });
  const [{ values }] = await next(
    goals.queryDetailedTracking({ types: ["heartrate"], periods: [back("day")], bucketDuration: 3600 }),
  );
  // Hours 7 to 10. A rate of 0 is no measurement, so hour 8 gives (150 + 60) / 2 = 105 and not 70;
  // the sample at exactly 09:00 belongs to hour 9.
  expect(values.slice(7, 11).map(({ value }) => value)).toEqual([0, 105, 55, 0]);
});

test("details that cannot be had leave the span empty until the next try", async () => {
  // The first request gets undefined and the second finds the list empty and throws. Both must
  // leave an empty series and must not be remembered, or the details pushed later would never be
  // fetched.
  const answers: (ActivityDetails | undefined)[] = [undefined];
  const { goals } = await newWorld({
    activities: [tracked("2017-04-06", { sleep_asleep_daily: 20_000 })],
    async fetchDetails() {
      if (!answers.length) throw new Error("lost");
      return answers.shift();
    },
  });
  const nights = () => next(goals.queryDetailedTracking({ types: ["sleep"], periods: [back("day")] }));
  expect(written(await nights())).toEqual(["sleep"]);
  expect(written(await nights())).toEqual(["sleep"]);
  const sleep_detail = {
    start: "2017-04-05T23:10:00+02:00",
    end: "2017-04-06T06:40:00+02:00",
    asleep: 20_000,
  };
  answers.push({ links: { self: "" }, sleep_detail });
  // The start keeps the user's clock: 23:10 and not the 17:10 that it was in New York.
  expect(written(await nights(), "MM-DD HH:mm")).toEqual(["sleep 04-05 23:10=20000"]);
});

test.each([
  ["sleep", "sleep"],
  ["resting_heartrate", "resting_heartrate"],
  ["active_time_sum", "active-duration"],
  ["pas_sum", "activity_score"],
  ["toString", undefined],
])("the metric of %s is %s", async (trackingType, metric) => {
  // "toString" is a name that every plain object inherits, so a lookup must not take it for a
  // known type.
  expect((await newWorld({})).goals.getMetricTypeForTrackingType(trackingType as TrackingType)).toBe(metric);
});
