/*
 * Tests the generated sample accounts and the functions that change them, at one fixed time and
 * seed, so that results can be compared exactly. One set of accounts is created before the tests
 * and shared; the checks compare an activity's totals with its detail series, and the days, weeks,
 * links and rankings with the activities behind them. Tests that add or remove data mostly create
 * accounts of their own. Two change the shared ones: the golf edit alters a round of the main
 * account, and the first recording adds to the account that was empty. Tests that run after these
 * see the changed data.
 */
import { beforeAll, describe, expect, test } from "vitest";
import {
  addAccount,
  countPhoneSteps,
  createAccounts,
  detailsOf,
  editHoles,
  logWeight,
  recompute,
  recordActivity,
  workoutOf,
} from "./index";
import { dayAt, timeOn } from "./localTime";
import { SPORTS } from "./physics/sports";
import type { Account, Activity, GeoPoint, Sample } from "./types";

/**
 * In Amsterdam, the default time zone of the sample accounts, this is 17:20 on a Tuesday in summer
 * time. Generated activities end four hours earlier at the latest, at 11:20 UTC, so a recording
 * that a test starts at 13:00 UTC or later cannot overlap one.
 */
const now = new Date("2026-07-14T15:20:00Z");
/**
 * The number applies to the first account alone. Without it, that account is filled by its
 * sample's number of days, like the others.
 */
const create = (activities?: number) => createAccounts({ now, seed: 4, activities });

let accounts: Account[];
let me: Account;
beforeAll(() => {
  accounts = create();
  me = accounts[0];
});

const named = (email: string) => accounts.find(({ profile }) => profile.email === `${email}@example.com`)!;
/**
 * Keeps the order of the account's list, which is newest first, so element 0 is the latest of its
 * type. Type 100 stands for a tracking day, which shares the list with the sports.
 */
const ofType = ({ activities }: Account, typeId: number) =>
  activities.filter(({ activity_type_id_hx }) => activity_type_id_hx === typeId);
/**
 * An empty list gives 0, so a series that is missing and defaults to an empty list counts as no
 * time at all.
 */
const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
/**
 * Takes the value of the last pair of time and value. For a series that counts up, such as
 * distance or climb, that is the total. The list must not be empty.
 */
const last = (samples: Sample[]) => samples[samples.length - 1][1];

/**
 * Treats the ground as flat, which is precise enough for points one second apart. A degree of
 * longitude shrinks with the cosine of the latitude: at 60 degrees north it counts as about 55,600
 * metres instead of 111,195.
 */
function metresBetween(a: GeoPoint, b: GeoPoint) {
  const north = (b.lat - a.lat) * 111_195;
  return Math.hypot(north, (b.lng - a.lng) * 111_195 * Math.cos((a.lat * Math.PI) / 180));
}

describe.each(Object.entries(SPORTS))("%s", (name, { typeId }) => {
  let owner: Account;
  let samples: Activity[];
  // The body of a describe block runs while tests are collected, before any accounts exist, so the
  // owner has to be looked up in a hook. The outer hook that creates the accounts runs before this
  // one.
  beforeAll(() => {
    owner = accounts.find((account) => ofType(account, typeId).length > 2)!;
    const all = ofType(owner, typeId);
    // Takes the six latest and the three earliest activities, since details are costly to check
    // for all. With fewer than nine, some are checked twice, which does no harm.
    samples = [...all.slice(0, 6), ...all.slice(-3)];
  });

  test("details agree with the totals", () => {
    for (const { id, aggregates, bounding_box } of samples) {
      const series = detailsOf(owner, id)!.time_series!;
      const { heartrate = [], timer_stop = [], auto_pause = [], distance, speed, position } = series;
      const stopped = sum(timer_stop.map(([, seconds]) => seconds));
      const paused = sum(auto_pause.map(([, seconds]) => seconds));

      expect(heartrate.at(-1)![0]).toBe(aggregates.elapsed_time_total);
      // The three durations are nested: elapsed time less the timer stops is active time, and
      // active time less the automatic pauses is moving time. With 3600 seconds elapsed, 120
      // stopped and 60 paused, 3480 are active and 3420 moving.
      expect(aggregates.elapsed_time_total! - stopped).toBe(aggregates.active_time_total);
      expect(aggregates.active_time_total! - paused).toBe(aggregates.moving_time_total);
      const mean = sum(heartrate.map(([, value]) => value)) / heartrate.length;
      expect(Math.abs(mean - aggregates.heartrate_avg!)).toBeLessThan(0.5);
      // Seconds in the heart rate zones and seconds outside all of them must fill the active time
      // exactly, so none is counted twice or lost.
      expect(sum(aggregates.hrz_dist!) + aggregates.hrz_none!).toBe(aggregates.active_time_total);

      // The series and the total come together or not at all, so a sport without distance must
      // lack both.
      expect(distance === undefined).toBe(aggregates.distance_total === undefined);
      if (distance) {
        expect(last(distance)).toBeCloseTo(aggregates.distance_total!, 1);
        expect(last(distance)).toBeLessThanOrEqual(aggregates.distance_total!);
        // Each speed counts for one second, so the sum of the speeds is a distance in metres. It
        // may differ from the last distance by less than 5 percent.
        expect(sum(speed!.map(([, value]) => value)) / last(distance)).toBeCloseTo(1, 1);
      }
      if (series.steps) expect(sum(series.steps.map(([, value]) => value))).toBe(aggregates.steps_total);
      if (series.climb) expect(last(series.climb)).toBe(aggregates.climb_total);
      if (series.descent) expect(last(series.descent)).toBe(aggregates.descent_total);

      expect(position === undefined).toBe(bounding_box === undefined);
      if (position && bounding_box) {
        const places = position.map(([, place]) => place as GeoPoint);
        // Each side starts from the opposite extreme, so the first point replaces it. The
        // comparison below allows less than 0.0005 degrees, which is about 56 metres of latitude.
        const box = {
          north: places.reduce((most, { lat }) => Math.max(most, lat), -90),
          south: places.reduce((least, { lat }) => Math.min(least, lat), 90),
          east: places.reduce((most, { lng }) => Math.max(most, lng), -180),
          west: places.reduce((least, { lng }) => Math.min(least, lng), 180),
        };
        expect(box.north).toBeCloseTo(bounding_box.north_east.lat, 3);
        expect(box.south).toBeCloseTo(bounding_box.south_west.lat, 3);
        expect(box.east).toBeCloseTo(bounding_box.north_east.lng, 3);
        expect(box.west).toBeCloseTo(bounding_box.south_west.lng, 3);
      }
    }
  });

  test("positions move as fast as the speed says", () => {
    const withRoute = samples.filter(({ bounding_box }) => bounding_box);
    for (const { id } of withRoute) {
      const { position = [], speed = [] } = detailsOf(owner, id)!.time_series!;
      for (let index = 60; index < position.length; index += 97) {
        // Where either second has no speed, the user was standing or just stopping or starting,
        // and the distance between the two points says little about the speed.
        if (!speed[index][1] || !speed[index - 1][1]) continue;
        const moved = metresBetween(position[index - 1][1] as GeoPoint, position[index][1] as GeoPoint);
        // The tolerance grows with the speed and has a fixed part for slow movement: at 3 metres
        // per second, the step may be off by less than 1.15 metres.
        expect(Math.abs(moved - speed[index][1]), `${name} ${id} at ${index}`).toBeLessThan(
          speed[index][1] * 0.25 + 0.4,
        );
      }
    }
  });
});

test("every list is sorted, and every key is unique", () => {
  for (const { activities, weights, goals } of accounts) {
    const starts = activities.map(({ start_datetime }) => start_datetime);
    // Activities are newest first, while weights below are oldest first. Other tests rely on both
    // orders when they take the first element, search from the end or cut off the oldest entries.
    expect(starts).toEqual(starts.toSorted().reverse());
    const weighed = weights.map(({ datetime_user }) => Date.parse(datetime_user));
    expect(weighed).toEqual(weighed.toSorted((a, b) => a - b));
    // Each list is checked by itself, so the same key may occur in two accounts. Cohorts need to
    // be unique just within their activity.
    const keys = [
      activities.map(({ id }) => id),
      activities.map(({ links }) => links.self),
      weighed,
      goals.map(({ links }) => links.self),
      ...activities.map(({ cohorts = [] }) => cohorts.map(({ cohort }) => cohort)),
    ];
    for (const list of keys) expect(new Set<unknown>(list).size).toBe(list.length);
  }
});

test("nobody does two sports at once", () => {
  for (const { activities } of accounts) {
    const sports = activities.filter(({ activity_type_id_hx }) => activity_type_id_hx !== 100);
    // After slice(1), the index lags by one: the entry at index 0 is the second activity, and
    // sports[0] is the one that follows it in time. The later one must start strictly after the
    // earlier one has ended.
    for (const [index, { start_datetime, aggregates }] of sports.slice(1).entries()) {
      const end = Date.parse(start_datetime) + aggregates.elapsed_time_total! * 1000;
      expect(Date.parse(sports[index].start_datetime)).toBeGreaterThan(end);
    }
  }
});

test("the same seed gives the same data, and yesterday's activities are the same tomorrow", () => {
  expect(JSON.stringify(create())).toBe(JSON.stringify(create()));
  const tomorrow = createAccounts({ now: new Date(now.getTime() + 86_400_000), seed: 4 })[0];
  const known = new Map(tomorrow.activities.map((activity) => [activity.id, activity]));
  for (const activity of ofType(me, 0).slice(0, 50)) expect(known.get(activity.id)).toEqual(activity);
});

test("a day that will hold something else tomorrow will have another link", () => {
  const tomorrow = createAccounts({ now: new Date(now.getTime() + 86_400_000), seed: 4 });
  // Two accounts may share a link, so the account's index is part of the key. A link that is gone
  // tomorrow is fine; what must not happen is that the same link leads to other totals, as whoever
  // kept the old answer would not fetch the new one.
  const known = new Map(
    tomorrow.flatMap(({ activities }, index) =>
      activities.map(({ links, aggregates }) => [`${index} ${links.self}`, aggregates]),
    ),
  );
  const changed = accounts.flatMap(({ activities }, index) =>
    activities.filter(({ links, aggregates }) => {
      const later = known.get(`${index} ${links.self}`);
      return later && JSON.stringify(later) !== JSON.stringify(aggregates);
    }),
  );
  expect(changed).toEqual([]);
});

test("the past stays when a year begins", () => {
  const at = (time: string) => createAccounts({ now: new Date(time), seed: 4 })[0];
  const [before, after] = [at("2026-12-31T22:00:00Z"), at("2027-01-02T22:00:00Z")];
  const known = new Map(after.activities.map((activity) => [activity.id, activity]));
  const sports = before.activities.filter(({ activity_type_id_hx }) => activity_type_id_hx !== 100);
  // The generated period moves on with the clock, so two days later the oldest entries may have
  // dropped out. They are the last ten of the sports, which are newest first, and the first five
  // of the weights, which are oldest first.
  for (const activity of sports.slice(0, -10)) expect(known.get(activity.id)).toEqual(activity);
  expect(after.weights).toEqual(expect.arrayContaining(before.weights.slice(5)));
});

test("a day holds together: nights end before sport begins, and no hour has more than 60 active minutes", () => {
  for (const day of ofType(me, 100)) {
    const { tracking_detail, sleep_detail } = detailsOf(me, day.id)!;
    expect(Math.max(...tracking_detail!.active_time.map(([, seconds]) => seconds))).toBeLessThanOrEqual(3600);
    const date = day.start_datetime_user.slice(0, 10);
    // The list is newest first, so searching from its end finds the earliest sport of that local
    // date.
    const first = me.activities.findLast(
      (one) => one.activity_type_id_hx !== 100 && one.start_datetime_user.startsWith(date),
    );
    if (first && sleep_detail)
      expect(Date.parse(sleep_detail.end)).toBeLessThan(Date.parse(first.start_datetime));
  }
});

test("golf is easier than running, and medals for distance are no ties", () => {
  const mean = (typeId: number, field: "heartrate_avg" | "activity_score") => {
    // Activities without the value are left out instead of counting as 0, which would lower the
    // mean.
    const values = ofType(me, typeId).flatMap(({ aggregates }) => aggregates[field] ?? []);
    return sum(values) / values.length;
  };
  expect(mean(12, "heartrate_avg")).toBeLessThan(110);
  expect(mean(12, "activity_score")).toBeLessThan(mean(0, "activity_score") / 2);
  for (const { distance } of Object.values(me.rankings)) {
    const best = distance.slice(0, 3).map((id) => me.activities.find((one) => one.id === id)!);
    // Distances are compared as they read in kilometres with two decimals. 10,004 and 10,001
    // metres differ, but both give 10.00 and would count as a tie.
    const shown = best.map(({ aggregates }) => (aggregates.distance_total! / 1000).toFixed(2));
    expect(new Set(shown).size).toBe(best.length);
  }
});

test("the fastest speed of a ski day is one of skiing", () => {
  for (const { id, aggregates } of ofType(me, 15)) {
    const speeds = detailsOf(me, id)!.time_series!.speed!.map(([, speed]) => speed);
    expect(Math.max(...speeds)).toBeCloseTo(aggregates.speed_3d_max!, 1);
  }
});

test("as many activities as asked for", () => {
  const [large] = create(2500);
  // The number asked for covers sports alone. Tracking days are added to the same list afterwards,
  // so they are subtracted. Asking for a number also lifts the limit on days, so generation goes
  // back as far as it needs to.
  expect(large.activities.length - ofType(large, 100).length).toBe(2500);
});

test("local times follow the clock of the place", () => {
  const months = me.activities.map(({ start_datetime_user }) => start_datetime_user);
  expect(months.find((time) => time.startsWith("2026-01"))).toMatch(/\+01:00$/);
  expect(months.find((time) => time.startsWith("2026-07"))).toMatch(/\+02:00$/);
  const west = named("miles").activities.find(({ activity_type_id_hx }) => activity_type_id_hx === 0)!;
  expect(west.start_datetime_user).toMatch(/-0[45]:00$/);
  expect(Date.parse(west.start_datetime_user)).toBe(Date.parse(west.start_datetime));
});

test("workouts: the watch marks every step of the plan", () => {
  const followed = me.activities.filter(({ links }) => links.workout).slice(0, 10);
  expect(followed.length).toBe(10);
  for (const { id, aggregates } of followed) {
    const { actions } = workoutOf(me, id)!.interval_pattern;
    // Writes out the repetitions: an action with 3 sets of segments a and b becomes a, b, a, b, a,
    // b. Each step has two markers, one at its start and one at its end, so each segment id is
    // expected twice in a row.
    const steps = actions.flatMap(({ sets, segments }) =>
      Array.from({ length: sets }, () => segments).flat(),
    );
    const markers = detailsOf(me, id)!.time_series!.markers!;
    expect(markers.map(([, { segment_id }]) => segment_id)).toEqual(
      steps.flatMap(({ segment_id }) => [segment_id, segment_id]),
    );
    expect(markers.at(-1)![0]).toBe(aggregates.elapsed_time_total);
  }
});

test("a step by distance ends where the distance does, unless it is skipped", () => {
  const rare = named("rarities");
  const run = ofType(rare, 0).find(({ links }) => links.workout)!;
  const { markers = [], distance = [] } = detailsOf(rare, run.id)!.time_series!;
  const metres = new Map(distance);
  // Step n begins at marker 2n and ends at marker 2n + 1, so step 3 lies between markers 6 and 7.
  // Their times look up the distance covered so far, and the difference is the length of the step.
  // Step 9 is the skipped one.
  const covered = (step: number) => metres.get(markers[2 * step + 1][0])! - metres.get(markers[2 * step][0])!;
  expect(covered(0) - 2000).toBeLessThan(5);
  expect([1, 3, 5, 7, 11].filter((step) => covered(step) < 399)).toEqual([]);
  expect(covered(9)).toBeLessThan(50);
});

test("laps begin at each kilometre", () => {
  const run = ofType(me, 0).find(({ id }) => detailsOf(me, id)!.extended?.settings?.laps)!;
  const { extended, time_series } = detailsOf(me, run.id)!;
  const laps = extended!.activity!.lap_times;
  // The last lap may be incomplete, so the number is rounded up: 5.66 kilometres make 6 laps. The
  // lap at index 2 begins at 2000 metres, or less than 6 metres after it, as distance is known
  // only at the samples.
  expect(laps.length).toBe(Math.ceil(run.aggregates.distance_total! / 1000));
  const distances = new Map(time_series!.distance);
  for (const [index, time] of laps.entries()) expect(distances.get(time)! - index * 1000).toBeLessThan(6);
});

test("a pool swim is a whole number of lengths", () => {
  for (const { aggregates } of ofType(me, 2))
    expect(aggregates.lengths_total! * 25).toBe(aggregates.distance_total);
});

test("golf: scorecards add up, also after an edit", () => {
  const [golfRound] = ofType(me, 12);
  // These are read before the edit, because editHoles changes the totals of this same activity
  // object. The link is kept for the same reason, and must differ afterwards so that the round is
  // fetched again.
  const { round_strokes = 0, round_putts = 0 } = golfRound.aggregates;
  const [hole] = detailsOf(me, golfRound.id)!.hole!;
  const link = golfRound.links.self;
  editHoles(me, golfRound.id, [{ id: 1, strokes: hole.strokes + 2, putts: hole.putts + 1 }]);
  expect(golfRound.aggregates).toMatchObject({
    round_strokes: round_strokes + 2,
    round_putts: round_putts + 1,
  });
  expect(golfRound.links.self).not.toBe(link);
  const holes = detailsOf(me, golfRound.id)!.hole!;
  expect(sum(holes.map(({ strokes }) => strokes))).toBe(round_strokes + 2);
  // The edited hole is left out, as its strokes now come from the edit. Elsewhere each stroke has
  // its swing.
  for (const { strokes, swings } of holes.slice(1)) expect(swings.length).toBe(strokes);

  const rounds = ofType(me, 12);
  expect(rounds.some(({ course_par }) => course_par === undefined)).toBe(true);
  expect(rounds.some(({ stableford_system }) => stableford_system === "STABLEFORD")).toBe(true);
  expect(ofType(named("golfer"), 12).every(({ course_par }) => course_par === undefined)).toBe(true);
});

test("a watch brings an activity: the day, the rankings and the guidance follow", () => {
  const [account] = create();
  // Looks the day up anew at each call, and the earlier state is a deep copy, so the comparison
  // holds whether a recording changes the day's object or replaces it.
  const today = () => ofType(account, 100)[0];
  const before = structuredClone(today());
  const recorded = {
    device_id: "W1",
    activity_type_id_hx: 0,
    start_datetime: "2026-07-14T13:00:00Z",
    duration_seconds: 2400,
  };
  const activity = recordActivity(account, recorded, now);
  expect(recordActivity(account, recorded, now)).toBe(activity);
  const fromAnotherPhone = { ...recorded, start_datetime: "2026-07-14T14:20:00Z", duration_seconds: 2040 };
  expect(recordActivity(account, fromAnotherPhone, now)).toBe(activity);
  expect(activity.aggregates.active_time_total).toBe(2400);
  expect(account.rankings.RUN.distance).toContain(activity.id);
  expect(today().aggregates.steps_total).toBe(
    before.aggregates.steps_total! + activity.aggregates.steps_total!,
  );
  expect(today().links.self).not.toBe(before.links.self);
  expect(account.guidance!.rest_of_today.zone3.points.map(({ threshold }) => threshold)).toEqual([500]);

  logWeight(account, 72.1, now);
  expect(today().aggregates.weight_daily).toBe(72.1);
});

test("typed weights tell nothing of fat and muscle", () => {
  const [account] = create();
  account.weights = [];
  // Weights are typed from today backwards: 72.1 today, and 80.1 eight days ago as the last call.
  // The profile must take the latest by date, not the one that was entered last.
  for (let days = 0; days < 9; days++)
    logWeight(account, 72.1 + days, new Date(now.getTime() - days * 86_400_000));
  recompute(account, now);
  expect(account.profile.user_metrics.weight_kg).toBe(72.1);
  const measured = ofType(account, 100).map(({ aggregates }) => aggregates);
  expect(measured.filter(({ weight_daily }) => weight_daily)).toHaveLength(9);
  expect(measured.filter(({ fat_daily }) => fat_daily)).toEqual([]);
});

test("last night's sleep comes when the night is over", () => {
  const sleepAt = (time: string) => {
    const [account] = createAccounts({ now: new Date(time), seed: 4, activities: 10 });
    const [day] = ofType(account, 100);
    // The result is false when the newest tracking day is not yet that of 14 July, which is
    // expected at 05:00 local time. At 07:30 the day exists and has its sleep.
    return day.start_datetime_user.startsWith("2026-07-14") && day.aggregates.sleep_asleep_daily;
  };
  expect([sleepAt("2026-07-14T03:00:00Z"), sleepAt("2026-07-14T05:30:00Z")]).toEqual([
    false,
    expect.any(Number),
  ]);
});

test.each([
  ["twenty past midnight", "2026-07-13T21:50:00Z"],
  ["half past one", "2026-07-13T23:00:00Z"],
])("who comes home from a run at %s has steps that night, and sleeps after it", (_, start_datetime) => {
  // The account is created at 01:40 local time, during the night in question, and the run is
  // recorded with a clock of 10:00 that morning. The runs start at 23:50 and 01:00 local time and
  // last 30 minutes, so both end within the first two hours of the day, whose steps are summed
  // below.
  const [account] = createAccounts({ now: new Date("2026-07-13T23:40:00Z"), seed: 4, activities: 10 });
  const run = { device_id: "W1", activity_type_id_hx: 0, start_datetime, duration_seconds: 1800 };
  recordActivity(account, run, new Date("2026-07-14T08:00:00Z"));
  const [day] = ofType(account, 100);
  const { sleep_detail, tracking_detail } = detailsOf(account, day.id)!;
  expect(sum(tracking_detail!.steps.slice(0, 2).map(([, steps]) => steps))).toBeGreaterThan(0);
  expect(Date.parse(sleep_detail!.start)).toBeGreaterThanOrEqual(Date.parse(start_datetime) + 1_800_000);
});

test("a week begins on the day that its user has chosen", () => {
  // Collects the weekdays of those tracking days that carry cohorts. A date without a time is
  // parsed as midnight UTC, so getUTCDay gives the weekday of the local date wherever the test
  // runs. 1 is Monday and 0 is Sunday.
  const openingDays = ["runner", "miles"].map((email) =>
    ofType(named(email), 100).flatMap(({ cohorts, start_datetime_user }) =>
      cohorts ? new Date(start_datetime_user.slice(0, 10)).getUTCDay() : [],
    ),
  );
  expect(openingDays.map((days) => [...new Set(days)])).toEqual([[1], [0]]);
});

test("this week's activities are fetched again after a change to the week that they are compared with", () => {
  const [account] = create();
  const linkOf = () => account.activities.find(({ cohorts }) => cohorts)!.links.self;
  const before = linkOf();
  // Recomputing without a change must keep the link, or the later difference would prove nothing.
  // 12 July is the Sunday that ends the week before, so removing its activity alters what this
  // week is compared with.
  recompute(account, now);
  expect(linkOf()).toBe(before);
  const lastSunday = account.activities.findIndex(
    (one) => one.activity_type_id_hx !== 100 && one.start_datetime_user.startsWith("2026-07-12"),
  );
  account.activities.splice(lastSunday, 1);
  recompute(account, now);
  expect(linkOf()).not.toBe(before);
});

test("tracking days: the hours add up to the day", () => {
  const day = ofType(me, 100)[3];
  const { tracking_detail } = detailsOf(me, day.id)!;
  expect(sum(tracking_detail!.steps.map(([, steps]) => steps))).toBe(day.aggregates.steps_total);
  expect(sum(tracking_detail!.metabolic_energy.map(([, energy]) => energy))).toBe(
    day.aggregates.metabolic_energy_total,
  );
});

test("what the phone counts reaches the day: all of it without a watch, else only what the watch has missed", () => {
  const [worn, , ...others] = create();
  const bare = others.find(({ profile }) => profile.email === "no-height@example.com")!;
  const noon = Date.parse("2026-07-14T10:00:00Z");
  countPhoneSteps(bare, noon, 4200, now);
  // A second, lower count for the same hour neither adds to the first nor replaces it: the day
  // stays at 4200, not 8300 or 4100.
  countPhoneSteps(bare, noon, 4100, now);
  const days = bare.activities.map(({ aggregates }) => [aggregates.steps_total, aggregates.activity_score]);
  expect(days).toEqual([[4200, undefined]]);
  const day = () => ofType(worn, 100)[0].aggregates.steps_total!;
  const start_datetime = "2026-07-14T15:00:00Z";
  const run = { device_id: "W1", activity_type_id_hx: 0, start_datetime, duration_seconds: 900 };
  recordActivity(worn, run, now);
  const before = day();
  // The phone's count is compared with the steps that the day already has. With 10 fewer, nothing
  // changes; with 500 more, the day rises by just those 500, so steps that both devices counted
  // are not added twice.
  countPhoneSteps(worn, noon, before - 10, now);
  expect(day()).toBe(before);
  countPhoneSteps(worn, noon, before + 500, now);
  expect(day()).toBe(before + 500);
});

test("an activity first tells how the whole week before it compares", () => {
  const [run] = ofType(me, 0);
  const cohorts = run.cohorts!.map(({ cohort, features }) => [cohort, features.distance]);
  expect(cohorts[0]).toEqual(["week", "week"]);
  expect(cohorts.slice(1).map(([cohort]) => cohort)).toContain("age-gender");
});

test("an activity is compared over about its distance, whatever unit the user changes to", () => {
  // Picks the unit at the end of a distance range, such as km from 5-10km, and skips features like
  // week. A run compared by distance must give both units in this order, so the joined text is
  // "km,mi"; a run without such a comparison gives an empty text.
  const ranges = ofType(me, 0).map(({ cohorts = [] }) =>
    cohorts.flatMap(({ features }) => /-\d*(km|mi)$/.exec(features.distance ?? "")?.[1] ?? []),
  );
  expect(new Set(ranges.map(String))).toEqual(new Set(["km,mi", ""]));
});

test("a new account can record its first activity", () => {
  const account = named("new");
  expect(account.activities).toEqual([]);
  recordActivity(
    account,
    {
      device_id: "W1",
      activity_type_id_hx: 1,
      start_datetime: "2026-07-14T10:00:00Z",
      duration_seconds: 3600,
    },
    now,
  );
  // The list is newest first, and the tracking day begins at midnight, so it follows the ride that
  // it contains.
  expect(account.activities.map(({ full_type }) => full_type)).toEqual(["CYCLE", "TRACKING"]);
});

test("each new user runs differently, but those whom an earlier version has stored as they did", () => {
  // Without a seed, addAccount treats the account as one stored earlier: seed 1, with training
  // that begins at each activity's own start. The exact totals below pin that behaviour, so they
  // must survive changes to the generator. The profile is cloned and the list is new, which keeps
  // the shared accounts untouched.
  const runOf = (seed?: number) => {
    const profile = structuredClone(named("new").profile);
    const account = addAccount([], { profile, password: "", seed }, new Date("2026-07-01T15:00:00Z"));
    const start_datetime = "2026-07-14T13:00:00Z";
    const run = { device_id: "W1", activity_type_id_hx: 0, start_datetime, duration_seconds: 2400 };
    return recordActivity(account, run, now).aggregates;
  };
  expect(runOf()).toMatchObject({ distance_total: 5661.82, steps_total: 6193 });
  expect(runOf(8).distance_total).not.toBe(runOf(9).distance_total);
});

test.each(["America/Santiago", "Africa/Cairo"])(
  "in %s each day begins within itself, also where its first hour is skipped",
  (timeZone) => {
    // In these zones the clock goes forward at midnight, so one day a year has no 00:00. A
    // conversion that ignores this lands in the day before. The 366 days in a row are sure to
    // include that day.
    const days = Array.from({ length: 366 }, (_, index) => dayAt(now.getTime(), timeZone) + index);
    expect(days.filter((day) => dayAt(timeOn(day, 0, timeZone), timeZone) !== day)).toEqual([]);
  },
);

test("sample users live where the server runs, and their links tell it", () => {
  const [west] = createAccounts({ now, seed: 4, activities: 20, timeZone: "America/Los_Angeles" });
  expect(ofType(west, 100)[0].start_datetime_user).toBe("2026-07-14T00:00:00-07:00");
  // The time zone becomes part of the owner's version when it is neither the default nor the
  // sample's own. No link may then match one from the default zone, as the same seed gives
  // activities at other times.
  const links = new Set(me.activities.map(({ links }) => links.self));
  expect(west.activities.filter(({ links: { self } }) => links.has(self))).toEqual([]);
});
