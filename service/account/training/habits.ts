/*
 * Makes up the sports of a user from a weekly timetable, with special weeks that replace it. For a
 * day, `sessionsOn` takes the habits in force, draws which of them happen, and lets `sessionFrom`
 * fill in route, length, efforts and pauses. All draws of a day come from one seeded generator, so
 * their order is part of the result: an extra or moved draw changes what comes after it.
 * `usualSession` uses the same path for an activity whose sport and duration are already given.
 */
import type { Athlete } from "../athlete";
import { courseNear } from "../golf/course";
import { dateOf, monthOf, timeOn, weekdayOf } from "../localTime";
import type { PlaceName } from "../physics/places";
import { type Route, routeNear } from "../physics/Route";
import type { EffortStep, Session } from "../physics/Session";
import { SPORTS, type Sport, type SportName } from "../physics/sports";
import { between, pick, type Random, randomFrom } from "../random";
import { followWorkout, TIMED_WORKOUTS } from "./followWorkout";

type Habit = {
  sport: SportName;
  /**
   * The probability on a day to which the habit applies, drawn separately for each habit, so one
   * day can have several sports or none.
   */
  chance: number;
  /** First and last month. The period may include New Year. */
  months?: [first: number, last: number];
  /**
   * A decimal hour of local time, from which the real start differs by up to half an hour: 18.6
   * gives a start between 18:12 and 19:06.
   */
  hour: number;
  places?: PlaceName[];
  /**
   * Ignored if `minutes` is present. A habit with neither of them needs `places`, as its length
   * then comes from the route, unless it is golf or a workout.
   */
  kilometres?: number[];
  minutes?: [least: number, most: number];
  effort: number;
  /**
   * Takes length and efforts from a timed workout instead of `kilometres`, `minutes` and `effort`.
   */
  workout?: boolean;
};

/** Sorted by time of day. */
const MONDAY_TO_SUNDAY: Habit[][] = [
  [
    { sport: "gym", chance: 0.5, hour: 18.2, minutes: [38, 62], effort: 0.5 },
    {
      sport: "freestyle",
      chance: 0.2,
      months: [5, 9],
      hour: 20,
      places: ["docks"],
      minutes: [35, 55],
      effort: 0.6,
    },
  ],
  [{ sport: "run", chance: 0.92, hour: 18.6, places: ["park", "docks"], effort: 0.7, workout: true }],
  [
    { sport: "poolSwim", chance: 0.5, hour: 7, kilometres: [1, 1.2, 1.5, 2], effort: 0.67 },
    { sport: "treadmill", chance: 0.35, months: [11, 2], hour: 18.5, kilometres: [5, 6, 8], effort: 0.69 },
    {
      sport: "openSwim",
      chance: 0.4,
      months: [6, 9],
      hour: 19,
      places: ["lake"],
      minutes: [24, 45],
      effort: 0.64,
    },
  ],
  [
    {
      sport: "run",
      chance: 0.85,
      hour: 6.8,
      places: ["canals", "docks", "park", "forest"],
      kilometres: [5, 5, 6.5, 8, 10],
      effort: 0.7,
    },
  ],
  [
    { sport: "gym", chance: 0.2, hour: 17.5, minutes: [35, 50], effort: 0.52 },
    { sport: "indoorCycle", chance: 0.35, months: [11, 3], hour: 19, minutes: [40, 75], effort: 0.66 },
  ],
  [
    {
      sport: "cycle",
      chance: 0.62,
      months: [3, 10],
      hour: 9.2,
      places: ["polder", "polder", "coast", "lakes"],
      effort: 0.66,
    },
    { sport: "golf", chance: 0.34, months: [4, 10], hour: 13.5, effort: 0.2 },
    { sport: "trailRun", chance: 0.6, months: [10, 3], hour: 10, places: ["dunes", "heath"], effort: 0.69 },
    { sport: "hike", chance: 0.25, months: [11, 4], hour: 12.5, places: ["heath", "dunes"], effort: 0.34 },
  ],
  [
    {
      sport: "run",
      chance: 0.9,
      hour: 9.5,
      places: ["river", "forest", "river"],
      kilometres: [12, 14, 16.1, 18, 21.1],
      effort: 0.66,
    },
  ],
];

/**
 * Months count from 1. Within this module the name hides the built-in `Date` type.
 */
type Date = [month: number, date: number];

/** Exceptions from the usual weeks. In a week without any sports the user is ill. */
const SPECIAL_WEEKS: { from: Date; to: Date; habits: Habit[] }[] = [
  {
    from: [2, 9],
    to: [2, 14],
    habits: [
      {
        sport: "ski",
        chance: 0.75,
        hour: 9.3,
        places: ["blueRun", "redRun"],
        minutes: [190, 290],
        effort: 0.55,
      },
      { sport: "snowboard", chance: 0.3, hour: 14.6, places: ["blueRun"], minutes: [70, 100], effort: 0.55 },
    ],
  },
  {
    from: [5, 12],
    to: [5, 15],
    habits: [{ sport: "run", chance: 0.7, hour: 11.5, places: ["city"], kilometres: [5, 7], effort: 0.68 }],
  },
  {
    from: [8, 1],
    to: [8, 14],
    habits: [
      { sport: "trailRun", chance: 0.25, hour: 7.5, places: ["mountain"], effort: 0.66 },
      { sport: "hike", chance: 0.55, hour: 9.5, places: ["mountain"], minutes: [130, 260], effort: 0.36 },
    ],
  },
  { from: [11, 8], to: [11, 17], habits: [] },
];

/**
 * Makes dates comparable as numbers: 9 February is 209 and 14 February 214. A special week
 * therefore can't run past New Year, as its start would be the larger number.
 */
const dateNumber = ([month, date]: Date) => month * 100 + date;

function habitsOf(day: number): Habit[] {
  const today = dateNumber([monthOf(day), dateOf(day)]);
  const special = SPECIAL_WEEKS.find(({ from, to }) => today >= dateNumber(from) && today <= dateNumber(to));
  // An empty list is not nullish, so a week without habits stays empty instead of falling back to
  // the usual weekday.
  return special?.habits ?? MONDAY_TO_SUNDAY[weekdayOf(day)];
}

function inSeason([first, last]: [number, number], month: number): boolean {
  // Both ends are included. [11, 2] has its first month after its last, so it matches 11, 12, 1
  // and 2.
  return first <= last ? month >= first && month <= last : month >= first || month <= last;
}

/** Starts slowly, then goes steadily, and sometimes ends fast. */
function steady(random: Random, effort: number, expectedSeconds: number): EffortStep[] {
  // The main part lasts until 80 percent of the expected time: for 3000 s that is 360 s slow, 2040
  // s steady, then the open end. Below 450 s the middle would be negative, hence the `Math.max`.
  // The last step has no end, so a wrong estimate can't leave the session without an effort.
  const pace = effort * between(random, 0.96, 1.04);
  const end = random() < 0.3 ? pace * 1.1 : pace;
  return [
    { seconds: 360, effort: pace * 0.92 },
    { seconds: Math.max(0, expectedSeconds * 0.8 - 360), effort: pace },
    { effort: end },
  ];
}

/**
 * Hard and easy stretches take turns, starting hard. Rounding up covers the whole time: 2000 s
 * gives 23 stretches.
 */
const sets = (random: Random, seconds: number): EffortStep[] =>
  Array.from({ length: Math.ceil(seconds / 90) }, (_, index) => ({
    seconds: 90,
    effort: index % 2 ? between(random, 0.28, 0.42) : between(random, 0.5, 0.75),
  }));

/**
 * Divides the time into as many parts as there are pauses and puts one into each, which keeps them
 * apart and in order. Two pauses in 3600 s start between 486 and 1458 s and between 2106 and 3078
 * s.
 */
function pausesWithin(random: Random, seconds: number, most: number, [least, longest]: [number, number]) {
  // From none up to and including `most`. With none, the callback below doesn't run, so nothing is
  // divided by zero.
  const count = Math.floor(random() * (most + 1));
  return Array.from({ length: count }, (_, index) => ({
    at: Math.round(seconds * ((index + between(random, 0.3, 0.9)) / count) * 0.9),
    seconds: Math.round(between(random, least, longest)),
  }));
}

/**
 * Sports are compared as objects, so a session must use the entry of `SPORTS` itself, not a copy.
 */
const hasTrafficLights = new Set<Sport>([SPORTS.run, SPORTS.cycle]);
const hasBreaks = new Set<Sport>([SPORTS.cycle, SPORTS.hike, SPORTS.ski]);

/** Ends after whole laps, a round number of kilometres, or a time. */
function goalOf(
  random: Random,
  { kilometres, minutes }: Habit,
  route?: Route,
): Pick<Session, "metres" | "seconds"> {
  // Comes first because `usualSession` adds `minutes` to habits that may also have `kilometres`.
  if (minutes) return { seconds: Math.round(between(random, minutes[0], minutes[1]) * 60) };
  if (!kilometres) return { metres: route!.length * between(random, 1.001, 1.15) };
  const metres = pick(random, kilometres) * 1000;
  // With a route of 2.6 km, 8 km becomes 3 laps, or 7.8 km plus a little. If the route is more
  // than twice the distance, this is 0 and the distance itself is used.
  const laps = route ? Math.round(metres / route.length) : 0;
  if (route && laps > 0 && random() < 0.5)
    return { metres: laps * route.length * between(random, 1.001, 1.06) };
  return { metres: route ? metres * between(random, 1.001, 1.06) : metres };
}

function sessionFrom(habit: Habit, athlete: Athlete, start: number, id: number, random: Random): Session {
  const sport: Sport = SPORTS[habit.sport];
  const session = { id, start, seed: id, sport };
  // Golf follows the course near home, so places, minutes and kilometres of the habit play no
  // part.
  if (sport === SPORTS.golf) {
    const { walk } = courseNear(athlete.home);
    return { ...session, route: walk, metres: walk.length, efforts: [{ effort: habit.effort }] };
  }

  const route = habit.places && routeNear(athlete.home, pick(random, habit.places));
  if (habit.workout) {
    const workoutId = pick(random, TIMED_WORKOUTS);
    const { efforts, segments } = followWorkout(workoutId, athlete, start);
    // The sum is the true length only because the workouts picked here have a time in each step:
    // 600 + 8 × 150 + 480 = 2280 s for 501.
    const seconds = efforts.reduce((sum, step) => sum + (step.seconds ?? 0), 0);
    const onWatch = random() < 0.75;
    // The pauses stay clear of the intervals: an automatic one starts after at most 405 s, within
    // the warm-up of 600 s, and a manual one 150 s before the end, within the cool-down.
    return {
      ...session,
      name: onWatch ? undefined : "Intervals by feel",
      route,
      seconds,
      efforts,
      autoPauses: pausesWithin(random, 500, 1, [20, 40]),
      manualPauses: random() < 0.3 ? [{ at: seconds - 150, seconds: 75 }] : undefined,
      ...(onWatch ? { workoutId, segments } : { laps: "intervals" }),
    };
  }

  const goal = goalOf(random, habit, route);
  // For a distance this is an estimate, used to spread efforts and pauses; the session still ends
  // by its metres. A sport with speed 0 needs `minutes`, or the division gives no finite time.
  const seconds = goal.seconds ?? goal.metres! / (athlete.topSpeed * sport.speed * habit.effort);
  return {
    ...session,
    ...goal,
    route,
    name: route && random() < 0.8 ? route.name : undefined,
    efforts: sport.speed ? steady(random, habit.effort, seconds) : sets(random, seconds),
    autoPauses: hasTrafficLights.has(sport) ? pausesWithin(random, seconds, 3, [18, 75]) : undefined,
    manualPauses: hasBreaks.has(sport) ? pausesWithin(random, seconds, 1, [420, 1500]) : undefined,
    laps: sport === SPORTS.run && random() < 0.6 ? "kilometres" : undefined,
  };
}

/** The activities of a user with regular habits. The same day always has the same ones. */
export function sessionsOn(athlete: Athlete, day: number): Session[] {
  const random = randomFrom(athlete.seed, day, 1);
  // `filter` finishes before `map` starts, and the chance is drawn before the season is checked.
  // Each habit thus uses one draw in any month.
  return habitsOf(day)
    .filter(({ chance, months }) => random() < chance && (!months || inSeason(months, monthOf(day))))
    .map((habit, index) => {
      const start = timeOn(
        day,
        Math.round((habit.hour + between(random, -0.4, 0.5)) * 3600),
        athlete.timeZone,
      );
      // Leaves room for ten sessions a day before ids run into those of the next day.
      return sessionFrom(habit, athlete, start, day * 10 + index, random);
    });
}

/** Completes what the simulated watch sends, which is only a sport and a time. */
export function usualSession(athlete: Athlete, typeId: number, start: number, seconds: number): Session {
  const habits = [...MONDAY_TO_SUNDAY, ...SPECIAL_WEEKS.map((week) => week.habits)].flat();
  // Searches the usual weeks before the special ones and ignores chance and season. Workouts are
  // passed over because they bring their own length, so a run takes Thursday's habit.
  const habit = habits.find(({ sport, workout }) => SPORTS[sport].typeId === typeId && !workout);
  const id = Math.floor(start / 1000);
  const random = randomFrom(athlete.seed, id);
  const usual: Habit = habit ?? { sport: "freestyle", chance: 1, hour: 12, places: ["park"], effort: 0.6 };
  // Equal bounds leave no room for chance in the duration.
  const minutes: [number, number] = [seconds / 60, seconds / 60];
  const session = sessionFrom({ ...usual, minutes }, athlete, start, id, random);
  // Restores the exact duration after the rounding in `goalOf`. Metres are cleared because golf
  // sets them whatever the minutes are, and the session has to end by time.
  return { ...session, seconds, metres: undefined, manualPauses: undefined };
}
