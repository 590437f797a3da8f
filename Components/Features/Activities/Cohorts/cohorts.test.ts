/*
 * Checks the activity and weekly comparison texts against the test app's real strings and
 * formatting. The helpers build cohort records with a default age and gender, and each case
 * changes just the distance, medians or percentiles that decide which text is chosen. Several
 * cases sit exactly on a threshold to pin down which side it belongs to.
 */
import { type ActivityCohortRecord, ActivityTypeConsts, type CohortValues } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { expect, test } from "vitest";
import { createActivityCohortData } from "./createActivityCohortData";
import { createTrackingCohortData } from "./createTrackingCohortData";

const app = newTestApp();
const { running, cycling, trailRunning, hiking } = ActivityTypeConsts;
const PEOPLE = { age: "30-39", gender: "M" };

/**
 * The given features are spread last, so a case can replace the default gender. The cast allows
 * records with only the fields the code under test reads.
 */
const cohort = (
  features: ActivityCohortRecord["features"],
  medians: CohortValues = {},
  percentiles: CohortValues = {},
) => ({ features: { ...PEOPLE, ...features }, medians, percentiles }) as ActivityCohortRecord;

const ranked = (percentile: number, distance = "3-6km", gender = "M") =>
  cohort({ distance, gender }, { moving_speed_avg: 2.5 }, { moving_speed_avg: percentile });

test.each([
  [99.2, "Top 5% for speed", "top 1% of men", "elite"],
  [92, "Top 10% for speed", "top 8% of men", "top"],
  [75, "Top 25% for speed", "top 25% of men", "high"],
  [55, "Faster than average", "top 45% of men", "aboveAverage"],
  [45.5, "About average", "as fast as most men", undefined],
  [45, "A medium run", "men like you average 06:40 min/km", undefined],
])("a run ahead of %s % of people", (percentile, title, description, level) => {
  const text = createActivityCohortData(app, running.activityId, [ranked(percentile)], 5200, 2.4);
  expect(text).toMatchObject({ title, description: expect.stringContaining(description) });
  expect(text?.upperTier?.level).toBe(level);
});

test("what is compared depends on the sport, the distance and the user's unit", () => {
  const describe = (
    type: { activityId: number },
    records: ActivityCohortRecord[],
    distance: number,
    speed = 2.4,
  ) => createActivityCohortData(app, type.activityId, records, distance, speed)?.description;
  const overall = cohort({}, { distance_total: 10_000 });
  // 10,500 m is 500 m from the median, within the 20% (2,000 m) that counts as usual.
  expect(describe(running, [overall, ranked(30)], 10_500)).toBe("Most men like you run about 10 km, too.");
  // Trail runs use the running texts. Here the distance is exactly 2,000 m off, which no longer
  // counts as usual, so the bucket's text is used.
  expect(describe(trailRunning, [overall, ranked(30)], 12_000)).toContain("On runs of 3 to 6 km");
  expect(describe(hiking, [overall, ranked(30)], 10_500)).toBeUndefined();
  expect(describe(running, [overall], 10_500)).toBeUndefined();
  // A range in miles is not used for a user with kilometres, but the exact 5 miles in the next
  // case is.
  expect(describe(running, [ranked(30, "0-1mi")], 900)).toBeUndefined();
  expect(describe(running, [ranked(30), ranked(30, "5mi")], 8100)).toContain("run 5 miles in");
  // 5000 m at the median of 2.5 m/s take 2000 s, which is 33:20.
  expect(describe(running, [ranked(30, "5km", "F")], 5000)).toContain("Women like you run 5 km in 33:20");
  expect(describe(running, [ranked(30, "5km", "")], 5000)).toBeUndefined();
});

test("who is as fast as the others is not told that they are faster", () => {
  const ride = cohort({ distance: "50km" }, { moving_speed_avg: 8 }, { moving_speed_avg: 30 });
  const describe = (speed: number) =>
    createActivityCohortData(app, cycling.activityId, [ride], 50_200, speed)?.description;
  // The median is 0.5 m/s higher, and 0.5 * 3.6 = 1.80 km/h.
  expect(describe(7.5)).toContain("1.80 km/h faster than this ride");
  expect(describe(8)).toBeUndefined();
  expect(describe(8.4)).toBeUndefined();
});

test("a week is compared with weeks only, and each value has its own unit", () => {
  const week = (percentile: number) =>
    cohort({ distance: "week" }, { active_time_total: 25_200 }, { active_time_total: percentile });
  const overall = cohort({}, { active_time_total: 2700 }, { active_time_total: 20 });
  const describe = (records: ActivityCohortRecord[], seconds: number) =>
    createTrackingCohortData(app, "active_time_sum", records, seconds);

  // The median of 25,200 s is 7 hours, and 25,200 - 23,400 = 1,800 s is shown in minutes.
  expect(describe([overall, week(30)], 23_400)?.description).toBe(
    "Men like you are active for 7:00 hrs. That's 30 mins more than you were.",
  );
  expect(describe([overall], 23_400)).toBeUndefined();
  // Below average by percentile, but the total equals the median, so there is no shortfall to
  // tell.
  expect(describe([week(44.9)], 25_200)).toBeUndefined();
  expect(describe([week(45)], 25_000)).toMatchObject({ subtitle: "About average", icon: undefined });
  expect(describe([week(96.3)], 50_000)).toMatchObject({
    subtitle: "Top 5%",
    description: expect.stringContaining("top 4% of men"),
  });
  expect(createTrackingCohortData(app, "sleep", [week(50)], 20_000)).toBeUndefined();
});
