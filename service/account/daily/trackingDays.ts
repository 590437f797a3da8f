/*
 * Builds one tracking record per day from simulated walking, the activities of that day and the
 * day before, phone steps and weighings. For a worn day the hours are filled first, then
 * activities are added, then phone steps top them up, and only then are totals taken. The totals
 * go into the account's record, while the hours and the night stay in a map keyed by that record
 * object, where the details are read later. Seeded random numbers make a repeated run give the
 * same day, so links change only with the data.
 */
import { endOf, type Owner, renewLink } from "../activities";
import { ageOf, fitnessAgeAt, oxygenUptakeAt, restingHeartRateOn } from "../athlete";
import { DAY, dayAt, localText, offsetSeconds, timeOn, utcText, weekdayOf } from "../localTime";
import { between, randomFrom, round, spread } from "../random";
import type { Account, Activity, ActivityDetails, Aggregates, Sample, WeightMeasurement } from "../types";
import { bodyOn } from "./body";
import { addPhoneSteps, type Hour, walk, walkingOn } from "./walking";

const TRACKING = 100;
const FIRST_ID = 90_000_000;
const HOURS = Array.from({ length: 24 }, (_, hour) => hour);
const STEPS_PER_SCORE_POINT = 110;
const UP_BEFORE_SPORT = 20 * 60_000;
const SHORTEST_NIGHT = 2 * 3_600_000;

type Night = { start: number; end: number; asleep: number };
/** Without a watch there are only the steps that the phone has counted. */
type Day = { hours: Hour[]; restingHeartRate?: number; night?: Night };

const NOTHING: Hour = { steps: 0, distance: 0, activeTime: 0, energy: 0, heartRate: 0 };

/**
 * Keyed by object identity: a copy of a record finds no hours here.
 */
const days = new WeakMap<Activity, Day>();

export const isTracking = ({ activity_type_id_hx }: Activity) => activity_type_id_hx === TRACKING;

function restingEnergy({ gender, weight, height }: Owner["athlete"], age: number): number {
  // Daily kilocalories at rest, with height in metres, turned into joules per hour. A man of 70
  // kg, 1.8 m and 30 years needs 700 + 1125 - 150 + 5 = 1680 kcal, which is 293,076 joules an
  // hour.
  const kilocalories = 10 * weight + 625 * height - 5 * age + (gender === "M" ? 5 : -161);
  return (kilocalories * 4186.8) / 24;
}

/** The user goes to bed after an activity around midnight, and wakes up before the first one of the day. */
function nightBefore({ athlete }: Owner, day: number, activities: Activity[]): Night | undefined {
  const random = randomFrom(athlete.seed, day, 9);
  if (random() < 0.06) return undefined;
  const late = weekdayOf(day) > 4 ? 1.1 : 0;
  // Hours relative to midnight: -1.2 is 22:48 on the evening before, 0.3 is 0:18. On days that use
  // the weekend profile both ends of the night move 66 minutes later.
  const usualStart = timeOn(day, (between(random, -1.2, 0.3) + late) * 3600, athlete.timeZone);
  const usualEnd = timeOn(day, (between(random, 6.3, 7.2) + late) * 3600, athlete.timeZone);
  const startOf = ({ start_datetime }: Activity) => Date.parse(start_datetime);
  const isBeforeBed = (activity: Activity) => startOf(activity) < usualStart + SHORTEST_NIGHT;
  // Activities of the day before must be in the list too, since one of them may end after the
  // usual bedtime.
  const start = Math.max(usualStart, ...activities.filter(isBeforeBed).map(endOf));
  // Without a later activity this is Infinity, and the usual end of the night holds.
  const firstStart = Math.min(...activities.filter((activity) => !isBeforeBed(activity)).map(startOf));
  const end = Math.min(usualEnd, firstStart - UP_BEFORE_SPORT);
  if (end - start < SHORTEST_NIGHT) return undefined;
  // Rounded to whole minutes, then stored in seconds: 480 minutes in bed at a share of 0.9 give
  // 432 minutes, or 25,920.
  return { start, end, asleep: Math.round(((end - start) / 60_000) * between(random, 0.88, 0.97)) * 60 };
}

/** Adds an activity's totals to the hours in which it took place. */
function addActivity(hours: Hour[], midnight: number, { start_datetime, aggregates }: Activity) {
  const { elapsed_time_total = 0, steps_total = 0, distance_total = 0 } = aggregates;
  const start = (Date.parse(start_datetime) - midnight) / 3_600_000;
  const end = start + elapsed_time_total / 3600;
  // Starting at 0 drops the part before midnight of an activity from the day before, and the upper
  // bound drops what runs into the next day. An activity from 10:30 to 12:00 gives a third of its
  // totals to hour 10 and two thirds to hour 11.
  for (let hour = Math.max(0, Math.floor(start)); hour < Math.min(end, hours.length); hour++) {
    const share = (Math.min(hour + 1, end) - Math.max(hour, start)) / (end - start);
    const entry = hours[hour];
    entry.steps += Math.round(steps_total * share);
    // An activity without steps, such as a ride, leaves the walking distance of the day alone.
    if (steps_total) entry.distance += round(distance_total * share, 1);
    const active = entry.activeTime + Math.round((aggregates.active_time_total ?? 0) * share);
    // An hour cannot hold more than 3600 active seconds, even if walking and sport overlap.
    entry.activeTime = Math.min(active, 3600);
    entry.energy += Math.round((aggregates.metabolic_energy_total ?? 0) * share);
    // Replaces the walking value instead of adding to it. If two activities share an hour, the
    // later one in the list wins.
    entry.heartRate = Math.round(aggregates.heartrate_avg ?? entry.heartRate);
  }
}

function liveDay(owner: Owner, day: number, hoursPassed: number, activities: Activity[], now: number): Day {
  const { athlete } = owner;
  // One seed per day and a fixed order of draws keep the walking of past hours the same while the
  // day goes on. A new draw between the existing ones would change the days already recorded.
  const random = randomFrom(athlete.seed, day, 4);
  const profile = walkingOn(day);
  const stepsPerPart = Math.max(25, 68 + spread(random) * 24);
  const midnight = timeOn(day, 0, athlete.timeZone);
  const restingHeartRate = Math.round(restingHeartRateOn(athlete, midnight) + spread(random) * 1.5);
  const resting = restingEnergy(athlete, ageOf(athlete, midnight));
  const hours = HOURS.map((hour): Hour => {
    const restlessness = random();
    if (hour >= hoursPassed) return { ...NOTHING };
    // With 9 parts, 68 steps per part and a restlessness of 0.5 this is 612 steps. At a resting
    // rate of 51 the heart rate below becomes 51 + 3 + 13.6 + 4.5, rounded to 72.
    const steps = Math.round(profile[hour] * stepsPerPart * (0.5 + restlessness));
    const walked = walk(athlete, steps);
    return {
      ...walked,
      energy: Math.round(resting) + walked.energy,
      heartRate: Math.round(restingHeartRate + 3 + steps / 45 + (hour > 6 ? 9 : 0) * restlessness),
    };
  });
  const length = (timeOn(day + 1, 0, athlete.timeZone) - midnight) / 3_600_000; // 23 when the clocks go forward
  // The slice is a new array, but it holds the same hour objects, so the additions reach `hours`.
  for (const activity of activities) addActivity(hours.slice(0, length), midnight, activity);
  const night = nightBefore(owner, day, activities);
  // A night counts only once it is over. Until then the day has no sleep.
  return { hours, restingHeartRate, night: night && night.end <= now ? night : undefined };
}

function totalsOf(
  owner: Owner,
  day: number,
  lived: Day,
  activities: Activity[],
  weighings: WeightMeasurement[] = [],
): Aggregates {
  const { athlete } = owner;
  const time = day * DAY;
  const sum = (field: keyof Hour) => lived.hours.reduce((total, hour) => total + hour[field], 0);
  const steps = sum("steps");
  const weight = weighings.at(-1)?.weight_kg;
  const body = bodyOn(owner, day, weighings);
  // Undefined on days with only phone steps, and then the spread below adds none of these fields.
  // The score starts with one point per 110 steps, so 6000 steps give 54, and the scores of the
  // day's activities are added.
  const measured = lived.restingHeartRate && {
    heartrate_avg: lived.restingHeartRate,
    activity_score: activities.reduce(
      (score, { aggregates }) => score + (aggregates.activity_score ?? 0),
      Math.floor(steps / STEPS_PER_SCORE_POINT),
    ),
    vo2_max: oxygenUptakeAt(athlete, time),
    fit_age: fitnessAgeAt(athlete, time),
  };
  // The elapsed time reaches to the end of the last hour with energy: if that is hour 14, it is 15
  // * 3600 = 54,000 seconds.
  return {
    elapsed_time_total: (lived.hours.findLastIndex(({ energy }) => energy > 0) + 1) * 3600,
    steps_total: steps,
    distance_total: round(sum("distance"), 1),
    active_time_total: sum("activeTime"),
    metabolic_energy_total: sum("energy"),
    ...measured,
    ...(lived.night && { sleep_asleep_daily: lived.night.asleep }),
    ...(weight && { weight_daily: weight }),
    ...(body && { fat_daily: body.fat, muscle_daily: body.muscle }),
  };
}

/** Some accounts are weighed so many days ago: the same day may hold something else tomorrow. */
const digestOf = (aggregates: Aggregates) =>
  Math.floor(randomFrom(...new TextEncoder().encode(JSON.stringify(aggregates)))() * 1e9);

function recordOf({ athlete, version }: Owner, day: number, aggregates: Aggregates): Activity {
  const midnight = timeOn(day, 0, athlete.timeZone);
  // The id follows from the day, which is how a later run finds the record again: day 20,000 has
  // the id 90,020,000.
  const id = FIRST_ID + day;
  return {
    id,
    activity_type_id_hx: TRACKING,
    full_type: "TRACKING",
    start_datetime: utcText(midnight),
    start_datetime_user: localText(midnight, athlete.timeZone),
    display_offset_seconds: offsetSeconds(midnight, athlete.timeZone),
    aggregates,
    links: { self: `/service/webapi/v2/activity/${id}?v=${version}.${digestOf(aggregates)}` },
  };
}

function groupBy<T>(items: T[], keyOf: (item: T) => string): Map<string, T[]> {
  const groups = new Map<string, T[]>();
  for (const item of items) {
    const group = groups.get(keyOf(item));
    if (group) group.push(item);
    else groups.set(keyOf(item), [item]);
  }
  return groups;
}

const dateText = (day: number) => new Date(day * DAY).toISOString().slice(0, 10);

/** Creates or updates the tracking days from `firstDay` until now. Only days that have changed get a new link. */
export function trackDays(account: Account, owner: Owner, firstDay: number, now: number) {
  const { timeZone } = owner.athlete;
  const today = dayAt(now, timeZone);
  // Whole hours only. The running hour gets no simulated walking until it is complete.
  const hoursToday = Math.floor((now - timeOn(today, 0, timeZone)) / 3_600_000);
  const known = new Map(account.activities.filter(isTracking).map((record) => [record.id, record]));
  const sports = groupBy(
    account.activities.filter((activity) => !isTracking(activity)),
    ({ start_datetime_user }) => start_datetime_user.slice(0, 10),
  );
  const weighings = groupBy(account.weights, ({ datetime_user }) => datetime_user.slice(0, 10));

  for (let day = firstDay; day <= today; day++) {
    const activities = sports.get(dateText(day)) ?? [];
    // Yesterday's activities matter for the night and for sport that goes on past midnight. The
    // totals below get only `activities`, so that no score counts on two days.
    const sinceYesterday = [...activities, ...(sports.get(dateText(day - 1)) ?? [])];
    const hours = day === today ? hoursToday : 24;
    const isWorn = activities.length > 0 || account.wornDays.has(day) || owner.wearsWatchOn(day);
    const fromPhone = account.phoneSteps[dateText(day)];
    // A record that the day already has stays as it is.
    if (!isWorn && !fromPhone) continue;

    const lived: Day = isWorn
      ? liveDay(owner, day, hours, sinceYesterday, now)
      : { hours: HOURS.map(() => ({ ...NOTHING })) };
    // One hour more than the watch has, because the phone's count includes the running hour. At
    // 14:20 the hours 0 to 14 can take steps. On past days the slice simply holds all 24.
    if (fromPhone) addPhoneSteps(lived.hours.slice(0, hours + 1), day, fromPhone, owner.athlete);
    const aggregates = totalsOf(owner, day, lived, activities, weighings.get(dateText(day)));
    // A worn day can still be empty, for example just after midnight, and gets no new record then.
    if (!aggregates.steps_total && !lived.night && activities.length === 0) continue;
    let record = known.get(FIRST_ID + day);
    if (!record) {
      record = recordOf(owner, day, aggregates);
      // Today's totals will still grow, so its link begins with a version of at least the current
      // time.
      if (day === today) renewLink(record, now);
      account.activities.push(record);
    } else if (JSON.stringify(record.aggregates) !== JSON.stringify(aggregates)) {
      // The record is changed in place, so its identity, and with it the entry in `days`, is kept.
      record.aggregates = aggregates;
      renewLink(record, now);
    }
    // Also needed when the totals are the same, so that the details show the hours of this run.
    days.set(record, lived);
  }
  sortNewestFirst(account.activities);
}

function sortNewestFirst(activities: Activity[]) {
  activities.sort((a, b) => (a.start_datetime < b.start_datetime ? 1 : -1));
}

export function trackingDetailsFrom(record: Activity, timeZone: string): ActivityDetails | undefined {
  const lived = days.get(record);
  if (!lived) return undefined;
  const { hours, night, restingHeartRate } = lived;
  // Pairs of seconds since the start and value: hour 9 begins at 32,400. Hours without energy have
  // not been recorded and are left out, rather than shown as 0.
  const hourly = (field: keyof Hour): Sample[] =>
    hours.flatMap((hour, index) => (hour.energy ? [[index * 3600, round(hour[field], 1)] as Sample] : []));
  return {
    id: record.id,
    start_datetime_user: record.start_datetime_user,
    start_locale_timezone: timeZone,
    tracking_detail: {
      steps: hourly("steps"),
      distance: hourly("distance"),
      active_time: hourly("activeTime"),
      metabolic_energy: hourly("energy"),
    },
    ...(restingHeartRate && {
      heartrate_detail: { heartrate: hourly("heartRate"), resting_heartrate: restingHeartRate },
    }),
    ...(night && {
      sleep_detail: {
        start: localText(night.start, timeZone),
        end: localText(night.end, timeZone),
        asleep: night.asleep,
      },
    }),
  };
}
