/*
 * Measures how quickly the goals component answers queries and takes in a new list of activities.
 * It runs on a test app whose managers are replaced by lists in memory, so no storage or network
 * adds to the times. The component is shared by all lines, and answerTime waits until it has
 * worked out its days once. After that, queries are opened, observed and closed within the
 * measured time.
 */
import { newGoals } from "@framework/Goals/Goals";
import type { TrackingType } from "@framework/Goals/trackingTypes";
import type { PeriodDescription } from "@framework/Periods/periods";
import { newCollectionQuery } from "@framework/Queries/CollectionQuery";
import { newCollectionQueryable } from "@framework/Queries/CollectionQueryable";
import type { Query } from "@framework/Queries/Query";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { GoalRecord, GoalSource } from "@framework/Records/GoalRecord";
import { newTestApp } from "@tests/newTestApp";
import { type BenchLine, medianOf, timed } from "../measuring";

const ACTIVITIES = 5000;
const DAYS = 730;
const HOUR_MS = 3_600_000;

function createRecord(id: number, type: number, hoursAgo: number): ActivityRecord {
  // The first 19 characters end with the seconds; the milliseconds and the Z give way to a written
  // offset. User time thus equals UTC.
  const start = new Date(Date.now() - hoursAgo * HOUR_MS).toISOString().slice(0, 19);
  return {
    id,
    activity_type_id_hx: type,
    start_datetime: `${start}+00:00`,
    start_datetime_user: `${start}+00:00`,
    aggregates: {
      distance_total: 5000 + id,
      active_time_total: 1800,
      steps_total: 6000 + id,
      metabolic_energy_total: 2_000_000,
      sleep_asleep_daily: 27_000,
      weight_daily: 70 + (id % 30) / 10,
      activity_score: id % 900,
    },
    links: { self: `/activity/${id}` },
  };
}

const GOALS: [GoalSource, string, TrackingType][] = [
  ["watch", "daily", "steps_sum"],
  ["web", "monthly", "distance_sum"],
  ["body", "yearly", "weight"],
];
const goals = GOALS.map(
  ([source, period, metric]): GoalRecord => ({
    active: true,
    type: metric,
    full_type: { source, period, metric, activity: "all" },
    targets: [{ value: "60" }],
    time: new Date(Date.now() - 2000 * HOUR_MS).toISOString(),
    muid: metric,
    links: { self: metric },
  }),
);

/**
 * Daily records take ids 0 to 729 and activities the ids from 730, so none is used twice. At one
 * activity every seven hours, 5,000 of them reach back about four years. All start times have the
 * same form, so comparing them as text puts the newest first.
 */
const activities = [
  ...Array.from({ length: DAYS }, (_, day) => createRecord(day, 100, day * 24)),
  ...Array.from({ length: ACTIVITIES }, (_, at) => createRecord(DAYS + at, at % 16, at * 7)),
].sort((a, b) => (a.start_datetime_user < b.start_datetime_user ? 1 : -1));

function newBenchGoals() {
  // Observers get a copy, so that every delivery is a new array even though the records are the
  // same.
  const queryable = <T>(list: T[]) => newCollectionQueryable<T>((observer) => observer.changed([...list]));
  const query = <T>(list: T[]) => newCollectionQuery(queryable(list), {}, {});
  // Kept outside the manager because deliverList has to notify the same source that the
  // component's queries observe.
  const stored = queryable(activities);
  const manager = {
    queryActivities: () => newCollectionQuery(stored, {}, {}),
    queryGoals: () => query(goals),
    queryWeightMeasurements: () => query([]),
  };
  const app = newTestApp({
    getActivityManager: () => manager,
    // Work runs at once instead of waiting for interactions to end.
    getInteractionManager: () => ({ runAfterInteractions: async (work) => work() }),
  });
  return { component: newGoals({ app }), deliverList: () => stored.notify() };
}

const { component, deliverList } = newBenchGoals();
/**
 * The promise settles with the first answer; later ones change nothing. This query is not closed.
 */
const areDaysKnown = new Promise((resolve) => {
  component.queryMostRecentDailySummary().observe({ changed: resolve });
});

async function answerTime<T>(newQuery: () => Query<T[]>) {
  await areDaysKnown;
  let answered = 0;
  const ask = () => {
    const query = newQuery();
    query.observe({ changed: (list) => (answered += list.length) });
    query.close();
  };
  const time = await medianOf(() => timed(ask));
  // Without an answer the time would be that of an empty query, so the line fails instead.
  if (!answered) throw new Error("The query brought nothing.");
  return time;
}

const period = (kind: "day" | "week" | "month", offsetCount = 0, count = 1): PeriodDescription => ({
  period: kind,
  offsetPeriod: kind,
  offsetCount,
  count,
});
const ALL_TYPES: TrackingType[] = [
  "steps_sum",
  "distance_sum",
  "active_time_sum",
  "energy_sum",
  "sleep",
  "weight",
];

export const lines: BenchLine[] = [
  {
    name: "goal progress over day, week and month",
    limit: 16,
    unit: "ms",
    measure: () =>
      answerTime(() => component.queryGoals({ period: [period("day"), period("week"), period("month")] })),
  },
  {
    name: "four weeks of tracked values",
    limit: 16,
    unit: "ms",
    measure: () =>
      answerTime(() => component.queryTracking({ types: ALL_TYPES, period: period("week", 3, 4) })),
  },
  {
    name: "a new list of 5,000 activities sorted into days",
    limit: 50,
    unit: "ms",
    async measure() {
      // This time is thrown away. The call makes sure that the days are known before deliveries
      // are measured.
      await answerTime(() => component.queryMostRecentDailySummary());
      return medianOf(() => timed(deliverList));
    },
  },
];
