/*
 * Checks how the readers of service answers treat parts that are missing or of the wrong type. In
 * general the odd part is dropped and its surroundings stay, while an answer with nothing readable
 * throws. `toEqual` treats an undefined field like a missing one, so these tests do not tell the
 * two apart.
 */
import { expect, test } from "vitest";
import { readActivityIndex, readDetails, readGoals, readProfile, readTrails } from "./answers";

const run = {
  id: 1,
  activity_type_id_hx: 0,
  start_datetime_user: "2024-05-01T08:00:00+02:00",
  links: { self: "/activity/1?v=1" },
};

test("the good part of a list is taken", () => {
  // Apart from null and the bare id, each bad entry breaks one rule: the id must be a number, the
  // start a readable date in a string, and the type a number.
  const workouts = [
    run,
    null,
    { id: 2 },
    { ...run, id: "3" },
    { ...run, start_datetime_user: "soon" },
    { ...run, start_datetime_user: 1714543200000 },
    { ...run, activity_type_id_hx: [0] },
  ];
  expect(readActivityIndex({ workouts }).activities).toEqual([run]);
});

test("a goal without a list of targets costs itself only", () => {
  const goal = { full_type: {}, targets: [{ value: "4" }], links: { self: "/goal/1" } };
  // Null targets count as absent and pass, whereas a list with a null in it does not.
  const switchedOff = { ...goal, targets: null };
  const goals = [{ ...goal, targets: { value: "4" } }, { ...goal, targets: [null] }, goal, switchedOff];
  expect(readGoals({ goals })).toEqual([goal, switchedOff]);
});

test("an index without a list leaves what is stored; an empty one empties it", () => {
  expect(readActivityIndex({}).activities).toBeUndefined();
  expect(readActivityIndex({ workouts: [] }).activities).toEqual([]);
});

// The outer array of each row holds the arguments, so the first case passes an empty list as the
// answer.
test.each([[[]], ["text"], [{ workouts: {} }], [{ workouts: [{ id: 2 }] }]])("%j is no index", (answer) => {
  expect(() => readActivityIndex(answer)).toThrow();
});

test("details are kept without what the app does not know or cannot read", () => {
  // `speed` loses its null sample only; `heartrate` and `cadence` are no lists and go entirely.
  const time_series = { speed: [null, [0, 3]], heartrate: { "0": 90 }, cadence: null };
  const details = { id: 1, time_series, unknown: true };
  expect(readDetails(details, "/1")).toEqual({
    id: 1,
    time_series: { speed: [[0, 3]] },
    links: { self: "/1" },
  });
  expect(() => readDetails({}, "/1")).toThrow();
});

test("what a profile or an activity holds of another type counts as missing", () => {
  // The empty first name stays because any string will do there, and `newsletter` stays although
  // no check knows it.
  const profile = { email: "a@b.c", first_name: "", user_metrics: { weight_kg: 70 }, newsletter: true };
  const odd = {
    ...profile,
    traits: "all",
    birthdate: [],
    links: null,
    user_metrics: { weight_kg: 70, hr_zones: { start: 1 } },
  };
  expect(readProfile(odd)).toEqual(profile);
  const workouts = [{ ...run, links: { ...run.links, image: { url: "" } } }];
  expect(readActivityIndex({ workouts }).activities).toEqual([run]);
});

test("rankings and guidance are kept as far as they can be read", () => {
  const zone = { zone: "10km", best_results: [1] };
  const points = [{ threshold: 100, seconds: 1500 }];
  const index = readActivityIndex({
    rankings: {
      RUN: { distance: null, zoned_best_speeds: [zone] },
      CYCLE: { distance: [2], zoned_best_speeds: [{ zone: "50km" }] },
      SWIM: null,
    },
    guidance: {
      activity_class: 50,
      date: "2017-04-06",
      rest_of_today: { zone1: { points }, zone2: {}, zone3: null },
      tomorrow: null,
    },
  });
  expect(index.rankings).toEqual({ RUN: { zoned_best_speeds: [zone] }, CYCLE: { distance: [2] } });
  expect(index.guidance).toEqual({
    activity_class: 50,
    date: "2017-04-06",
    rest_of_today: { zone1: { points }, zone2: { points: [] } },
  });
});

test("a trail loses what has another type than expected, and is kept", () => {
  const trail = { id: 1, start_datetime_user: "2024-05-01T08:00:00+02:00", links: { self: "/trail/1" } };
  const odd = {
    ...trail,
    labels: { name: { en: "Dunes" } },
    aggregates: null,
    bounding_box: { north_east: 1 },
  };
  const answer = { max_selected_trails: 3, selected_trails: { a: odd }, unselected_trails: { b: { id: 2 } } };
  const trails = readTrails(answer);
  expect(trails).toEqual({
    max_selected_trails: 3,
    selected_trails: [{ ...trail, labels: {} }],
    unselected_trails: [{ id: 2, links: {} }],
  });
  // Stored trails are lists where the service sends records by key, so reading the result again
  // must change nothing.
  expect(readTrails(trails)).toEqual(trails);
});
