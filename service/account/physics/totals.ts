/*
 * Adds up a whole activity: times, energy, heart-rate zones, distance, speeds, steps and climb.
 * standstills turns the track's phases into stretches of rest, from which totalsOf gets the moving
 * time and descents gets the ski runs in between. totalsOf returns early in much the same way as
 * timeSeriesOf, so a total is absent, not zero, where it does not apply. The time series use the
 * same stretches, which keeps the two in line.
 */
import { type Athlete, ageOf, zoneLimits } from "../athlete";
import { round } from "../random";
import type { Aggregates } from "../types";
import { averageCadence, strides } from "./cadence";
import { climbAt, descentAt, type Route, slopeAt } from "./Route";
import type { Session, Stretch } from "./Session";
import { SPORTS } from "./sports";
import { alongAt, distanceAt, speedAt, type Track } from "./Track";

/** Fitness points per minute, for each heart-rate zone. */
export const POINTS_PER_MINUTE = [1, 2, 6, 11, 17];

const POOL_LENGTH = 25;

/** Times in which the user did not move, or used a lift. */
export function standstills({ phase, step, seconds }: Track): Stretch[] {
  const stretches: Stretch[] = [];
  phase.forEach((kind, node) => {
    // A node stands for the step seconds that follow it. The last may be cut short: with a step of
    // 10 and 25 seconds, node 2 lasts 5 seconds and node 3 is dropped.
    const at = node * step;
    const lasting = Math.min(step, seconds - at);
    if (kind === "moving" || lasting <= 0) return;
    const last = stretches.at(-1);
    // Neighbouring nodes at rest grow into one stretch, so one long pause is not reported as many.
    if (last && last.at + last.seconds === at) last.seconds += lasting;
    else stretches.push({ at, seconds: lasting });
  });
  return stretches;
}

/** Ski runs, between the lifts. */
export function descents(track: Track): Stretch[] {
  const lifts = standstills(track);
  // The empty stretch at the end closes the run after the last lift. Lifts at 0-300 and 900-1200
  // in a track of 2000 seconds give runs at 300-900 and 1200-2000; the empty one at 0 is filtered
  // out.
  return [...lifts, { at: track.seconds, seconds: 0 }]
    .map(({ at }, index) => {
      const start = index === 0 ? 0 : lifts[index - 1].at + lifts[index - 1].seconds;
      return { at: start, seconds: at - start };
    })
    .filter(({ seconds }) => seconds > 0);
}

/**
 * A limit belongs to the zone below it, and the heart rate is rounded first: with a limit of 120,
 * 120.4 stays below and 120.5 goes above. A value over all limits gives limits.length.
 */
const zoneOf = (limits: number[], heartRate: number) => {
  const rounded = Math.round(heartRate);
  let zone = 0;
  while (zone < limits.length && rounded > limits[zone]) zone++;
  return zone;
};

/** The mean heart rate, and the number of seconds in each zone. */
function heartTotals({ heartRate, step, seconds }: Track, limits: number[]) {
  // Room for seven zones, so there may be at most six limits.
  const zones = [0, 0, 0, 0, 0, 0, 0];
  let sum = 0;
  for (let node = 0; node * step < seconds; node++) {
    const count = Math.min(step, seconds - node * step);
    const from = heartRate[node];
    const change = (heartRate[node + 1] - from) / step;
    // The sum of count values that rise evenly, without a loop: from 120 to 130 over 10 seconds
    // gives 1200 + 45 = 1245. The value at the next node is left to the next round.
    sum += count * from + (change * count * (count - 1)) / 2;
    const zone = zoneOf(limits, from);
    // The heart rate moves in one direction between nodes, so equal zones at both ends mean the
    // same zone throughout. Otherwise each second is sorted separately.
    if (zone === zoneOf(limits, from + change * count)) zones[zone] += count;
    else for (let second = 0; second < count; second++) zones[zoneOf(limits, from + change * second)]++;
  }
  return { average: sum / seconds, zones };
}

/**
 * Returns joules. A man of 75 kg and 40 years at 150 beats uses 62.555 kJ per minute, so 3,753,300
 * J in an hour.
 */
function energyFor(athlete: Athlete, time: number, heartRate: number, seconds: number): number {
  const { gender, weight } = athlete;
  const age = ageOf(athlete, time);
  const kilojoulesPerMinute =
    gender === "M"
      ? -55.1 + 0.631 * heartRate + 0.199 * weight + 0.202 * age
      : -20.4 + 0.447 * heartRate - 0.126 * weight + 0.074 * age;
  // The formulas drop towards zero and below at a low heart rate, hence the minimum of 7 kJ per
  // minute.
  return (Math.max(kilojoulesPerMinute, 7) * 1000 * seconds) / 60;
}

/** Speed changes evenly between nodes, so the highest speed is at one of them. */
const fastest = (track: Track) =>
  track.phase.reduce((most, _, node) => {
    const first = node * track.step;
    const last = Math.min(first + track.step - 1, track.seconds);
    return first > last ? most : Math.max(most, speedAt(track, first), speedAt(track, last));
  }, 0);

/**
 * Samples the slope every 100 metres, up to where the lift begins. Descending slopes are negative,
 * so the minimum is the steepest, and 0 means that none was found.
 */
function steepest(route: Route, along: number): number {
  let slope = 0;
  for (let at = 0; at < Math.min(along, route.liftFrom); at += 100)
    slope = Math.min(slope, slopeAt(route, at));
  return round(slope, 3);
}

function effortOf(average: number, zones: number[]): Aggregates {
  // The slice leaves out the lowest and highest of the seven zones, which earn nothing, and lines
  // up with POINTS_PER_MINUTE: 600 seconds in zones[3] earn 10 * 6 = 60 points.
  const score = zones.slice(1, 6).reduce((sum, time, zone) => sum + (time / 60) * POINTS_PER_MINUTE[zone], 0);
  return {
    heartrate_avg: round(average, 1),
    activity_score: Math.round(score),
    hrz_dist: zones.slice(1, 6),
    hrz_none: zones[0] + zones[6],
  };
}

export function totalsOf(session: Session, track: Track, athlete: Athlete): Aggregates {
  const { sport, route, manualPauses = [] } = session;
  const { seconds } = track;
  const standing = standstills(track).reduce((sum, pause) => sum + pause.seconds, 0);
  const moving = seconds - standing;
  // Computed even for a session without heart rate, because the energy needs the average.
  const { average, zones } = heartTotals(track, zoneLimits(athlete));
  const totals: Aggregates = {
    active_time_total: seconds,
    moving_time_total: moving,
    elapsed_time_total:
      seconds + manualPauses.reduce((sum, { at, seconds: time }) => sum + (at < seconds ? time : 0), 0),
    metabolic_energy_total: Math.round(energyFor(athlete, session.start, average, seconds)),
    ...(!session.withoutHeartRate && effortOf(average, zones)),
  };
  if (sport.speed === 0) return totals;

  // Rounded before use, so that the averages below agree with the distance that is shown.
  const metres = round(distanceAt(track, seconds), 2);
  totals.distance_total = metres;
  // As they are: the app cuts a pace to whole seconds, and 6:04 would become 6:03.
  totals.speed_avg = metres / seconds;
  totals.moving_speed_avg = metres / moving;
  if (sport.cadence) totals.cadence_avg = round(averageCadence(session, track, moving, metres), 1);
  // Compares the object itself, so a copy of the pool sport would get no lengths. 1000 metres make
  // 40.
  if (sport === SPORTS.poolSwim) totals.lengths_total = Math.round(metres / POOL_LENGTH);
  if (sport.onFoot) totals.steps_total = Math.round(strides(session, moving, metres) * 2);
  if (!route || sport.fullType === "SWIM") return totals;

  const along = alongAt(track, seconds);
  totals.climb_total = round(climbAt(route, along), 1);
  totals.descent_total = round(descentAt(route, along), 1);
  totals.speed_3d_max = round(fastest(track), 2);
  if (route.liftFrom < Infinity) {
    totals.snowsport_run_count = descents(track).length;
    totals.gradient_min = steepest(route, along);
  }
  return totals;
}
