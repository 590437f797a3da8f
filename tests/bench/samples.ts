/*
 * Generates activities, daily totals and details for the benchmarks by plain arithmetic. The same
 * arguments give the same activities and details again, while only a day's dates depend on the
 * clock. A list of activities passes through JSON text, as an answer of the service would: one
 * function writes the text, another takes the records out, and a third does both.
 */
import type { ActivityDetails, TimeSeries } from "@framework/Records/ActivityDetails";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";

export const COUNT = 5000;
const HOUR_MS = 3_600_000;
const AGGREGATES = [
  "active_time_total",
  "moving_time_total",
  "elapsed_time_total",
  "distance_total",
  "climb_total",
  "descent_total",
  "metabolic_energy_total",
  "speed_avg",
  "moving_speed_avg",
  "heartrate_avg",
  "cadence_avg",
  "steps_total",
];

/**
 * The version appears only in the links of the activity and its image, so two versions of an
 * activity differ in nothing else. Dividing by 997 gives the totals long fractions, except where
 * the id is a multiple of 997.
 */
function createActivity(id: number, version: number, end: number): ActivityRecord {
  // Activities lie 7 hours apart and a higher id is older. With the default end, id 1 starts at
  // 2023-12-31T17:00:00. The cut after 19 characters drops the milliseconds and the Z, so that an
  // offset can follow.
  const start = new Date(end - id * 7 * HOUR_MS).toISOString().slice(0, 19);
  const path = `/service/webapi/v2/activity/${id}`;
  return {
    id,
    activity_type_id_hx: id % 18,
    full_type: "RUN",
    start_datetime: `${start}+00:00`,
    start_datetime_user: `${start}+01:00`,
    display_offset_seconds: 3600,
    labels: { name: `Évening run ${id}` },
    bounding_box: { north_east: { lat: 52.38, lng: 4.93 }, south_west: { lat: 52.35, lng: 4.88 } },
    zones: [92, 110, 129, 148, 167, 186],
    aggregates: Object.fromEntries(AGGREGATES.map((name, i) => [name, (id * 7919 * (i + 1)) / 997])),
    links: {
      self: `${path}?v=${version}`,
      image: `${path}/image?v=${version}`,
      webview: `/app/activity/${id}`,
      share: `https://www.example.test/share/${id}`,
      workout: `https://www.example.test/training/activity/${id}`,
    },
  };
}

export const createAnswer = (version: number, end = Date.UTC(2024, 0)) =>
  JSON.stringify({ workouts: Array.from({ length: COUNT }, (_, i) => createActivity(i + 1, version, end)) });

export const parseAnswer = (answer: string): ActivityRecord[] => JSON.parse(answer).workouts;
export const createActivities = (version: number) => parseAnswer(createAnswer(version));

/** A day's totals. */
export function createDay(id: number, daysAgo: number): ActivityRecord {
  const start = new Date(Date.now() - daysAgo * 24 * HOUR_MS).toISOString().slice(0, 19);
  return {
    id,
    activity_type_id_hx: 100,
    start_datetime: `${start}+00:00`,
    start_datetime_user: `${start}+00:00`,
    aggregates: {
      steps_total: 6000 + (id % 5000),
      distance_total: 5000 + (id % 3000),
      active_time_total: 1800,
      metabolic_energy_total: 2_000_000,
      heartrate_avg: 55,
      sleep_asleep_daily: 27_000,
      weight_daily: 70 + (id % 30) / 10,
      activity_score: id % 900,
      fit_age: 34,
      vo2_max: 46,
    },
    links: { self: `/activity/${id}` },
  };
}

/** Five hours with a sample for each second, about 6 MB as text. */
export function createDetails(version: number): ActivityDetails {
  const seconds = Array.from({ length: 18_000 }, (_, second) => second);
  // Each series has its own factor, so their values differ. With factor 3, second 997 becomes
  // [997.125, 3].
  const series = (factor: number): TimeSeries => seconds.map((at) => [at + 0.125, (at * factor) / 997]);
  return {
    links: { self: `/service/webapi/v2/activity/7?v=${version}` },
    time_series: {
      position: seconds.map((at) => [at, { lat: 52 + at / 99991, lng: 5 + at / 99989, elevation: at / 31 }]),
      heartrate: series(3),
      speed: series(5),
      cadence: series(7),
      distance: series(11),
      steps: series(13),
      climb: series(17),
      descent: series(19),
    },
  };
}
