/*
 * Supplies one uncommon session a day from a fixed list, which starts again after its last entry.
 * Each entry is a function, because routes depend on the athlete's home and workouts on the
 * athlete and the start. `raritiesOn` picks the entry by day number and adds what the entries
 * leave out: id, seed and start.
 */
import type { Athlete } from "../athlete";
import { courseNear } from "../golf/course";
import { timeOn } from "../localTime";
import { routeNear } from "../physics/Route";
import type { EffortStep, Session } from "../physics/Session";
import { SPORTS } from "../physics/sports";
import { followWorkout } from "./followWorkout";

/**
 * The three omitted fields are the same kind of value for each entry, so the caller sets them.
 */
type Rarity = (athlete: Athlete, start: number) => Omit<Session, "id" | "start" | "seed">;

/**
 * In seconds, like the times of pauses and sessions.
 */
const MINUTE = 60;
/**
 * One step without an end: the metres or seconds of the session decide when it is over. The array
 * is shared between entries and must not be changed.
 */
const STEADY: EffortStep[] = [{ effort: 0.68 }];
const EASY: EffortStep[] = [{ effort: 0.5 }];

/**
 * Has a name because it stands in the list several times, so golf comes round more often than the
 * others.
 */
const golf: Rarity = ({ home }) => {
  const { walk } = courseNear(home);
  return { sport: SPORTS.golf, route: walk, metres: walk.length, efforts: [{ effort: 0.2 }] };
};

/** Unusual activities that all screens must be able to show. */
const RARITIES: Rarity[] = [
  ({ home }) => ({
    name: "All day in the saddle",
    sport: SPORTS.cycle,
    route: routeNear(home, "coast"),
    seconds: 310 * MINUTE,
    efforts: EASY,
    manualPauses: [{ at: 140 * MINUTE, seconds: 25 * MINUTE }],
  }),
  ({ home }) => ({
    name: "Laps with a break",
    sport: SPORTS.run,
    route: routeNear(home, "park"),
    metres: 10_040,
    efforts: STEADY,
    laps: "kilometres",
    autoPauses: [{ at: 15 * MINUTE, seconds: 45 }],
    manualPauses: [{ at: 25 * MINUTE, seconds: 4 * MINUTE }],
  }),
  golf,
  (athlete, start) => ({
    sport: SPORTS.run,
    route: routeNear(athlete.home, "park"),
    workoutId: "506",
    ...followWorkout("506", athlete, start, { skippedStep: 9 }),
  }),
  ({ home }) => ({
    name: "Without the heart rate",
    sport: SPORTS.run,
    route: routeNear(home, "canals"),
    metres: 6_020,
    efforts: STEADY,
    withoutHeartRate: true,
  }),
  ({ home }) => ({
    name: "To the bus",
    sport: SPORTS.run,
    route: routeNear(home, "docks"),
    metres: 740,
    efforts: STEADY,
  }),
  golf,
  (athlete, start) => ({
    sport: SPORTS.cycle,
    route: routeNear(athlete.home, "polder"),
    workoutId: "522",
    ...followWorkout("522", athlete, start, { sport: SPORTS.cycle }),
  }),
  ({ home }) => ({
    name: "Under the trees",
    sport: SPORTS.hike,
    route: routeNear(home, "forest"),
    metres: 6_500,
    efforts: [{ effort: 0.34 }],
    withoutPosition: [
      { at: 9 * MINUTE, seconds: 40 },
      { at: 20 * MINUTE, seconds: 5 * MINUTE },
    ],
  }),
  () => ({ sport: SPORTS.universal, seconds: 45 * MINUTE, efforts: EASY }),
  golf,
  ({ home }) => ({
    name: "Three sports in a row",
    sport: SPORTS.triathlon,
    route: routeNear(home, "lakes"),
    metres: 51_500,
    efforts: STEADY,
  }),
  ({ home }) => ({
    sport: SPORTS.run,
    timeZone: "Asia/Shanghai",
    route: routeNear(home, "city"),
    metres: 7_030,
    efforts: STEADY,
  }),
  (athlete, start) => ({
    sport: SPORTS.cycle,
    route: routeNear(athlete.home, "polder"),
    workoutId: "523",
    ...followWorkout("523", athlete, start, { sport: SPORTS.cycle }),
  }),
  () => ({ sport: SPORTS.gym, seconds: 30 * MINUTE, efforts: EASY, withoutHeartRate: true }),
];

/** One each day, in turn. */
export function raritiesOn(athlete: Athlete, day: number): Session[] {
  // 10.4 hours is 10:24 in the athlete's own time zone, also for the entry that sets another
  // `timeZone`.
  const start = timeOn(day, 10.4 * 3600, athlete.timeZone);
  // The list has 15 entries, so day 31 gives index 1, "Laps with a break". Day numbers must not be
  // negative, as the remainder would be too.
  const rarity = RARITIES[day % RARITIES.length](athlete, start);
  return [{ ...rarity, id: day * 10, seed: day, start }];
}
