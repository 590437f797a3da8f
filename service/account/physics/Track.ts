/*
 * Simulates a session node by node and then gives heart rate, speed and distance at any second of
 * it. At each node, effort and slope give the speed, speed gives the distance, and the load pulls
 * the heart rate along. The phase chosen at a node holds until the next one. The functions that
 * read a track use the same even change of speed as the simulation, so their distances meet the
 * stored ones at the nodes.
 */
import { type Athlete, maximumHeartRate, restingHeartRateOn, topSpeedOn } from "../athlete";
import { randomFrom } from "../random";
import { slopeAt } from "./Route";
import type { EffortStep, Session } from "./Session";

const LIFT_SPEED = 3.4;
/**
 * After this time, the heart rate has covered about 63 % of the way to a new level.
 */
const HEART_LAG_SECONDS = 32;
const FATIGUE_PER_SECOND = 0.055 / 3600;
const MOST_NODES = 6000;

type Phase = "moving" | "paused" | "lifted";

/**
 * The course of a session, as values at nodes that are some seconds apart. Speed and heart rate change evenly
 * between two nodes, so that totals and values for each second agree. Manual pauses are not counted.
 */
export type Track = {
  step: number;
  /** Duration in whole seconds. */
  seconds: number;
  /**
   * Also filled during pauses and lifts, where it is not the real speed; `speedAt` gives 0 there.
   */
  speed: number[];
  heartRate: number[];
  /** Metres along the route, including lifts. */
  along: number[];
  /** Metres without lifts. */
  distance: number[];
  /** What the user does between each node and the next. */
  phase: Phase[];
  /** The second at which each effort ended. */
  stepEnds: number[];
  /** The distance after which the user stops, even within the last second. */
  goal: number;
};

export function simulate(session: Session, athlete: Athlete): Track {
  const { sport, route, efforts, autoPauses = [] } = session;
  const random = randomFrom(athlete.seed, session.seed);
  const top = topSpeedOn(athlete, session.start) * sport.speed;
  const resting = restingHeartRateOn(athlete, session.start);
  const reserve = maximumHeartRate(athlete) - resting;

  const expected = session.seconds ?? (session.metres ?? 0) / (top * 0.68);
  const longestStep = route && route.liftFrom < Infinity ? 8 : 60;
  // An hour gives nodes 15 seconds apart. Workouts need each second, and routes with a lift need
  // shorter steps to notice where it begins and ends.
  const step = session.workoutId ? 1 : Math.min(Math.max(2, Math.round(expected / 240)), longestStep);
  // Depends on the step, so that the heart reacts equally fast whatever the distance between
  // nodes: 0.37 for 15 seconds.
  const lag = 1 - Math.exp(-step / HEART_LAG_SECONDS);
  const track: Track = {
    step,
    seconds: 0,
    speed: [],
    heartRate: [],
    along: [],
    distance: [],
    phase: [],
    stepEnds: [],
    goal: session.metres ?? Infinity,
  };

  let sway = 0;
  let heartRate = resting + 28;
  let begun = { time: 0, distance: 0 };
  let pauseIndex = 0;
  let along = 0;
  let distance = 0;
  let phase: Phase = "moving";
  for (let index = 0; index < MOST_NODES; index++) {
    const time = index * step;
    sway += (random() - 0.5) * sport.unsteadiness - sway * 0.2;
    // The number of ended efforts is the index of the current one. There must be at least one
    // effort, and the loop must stop when the last has ended.
    const current = efforts[track.stepEnds.length];
    const effort = current.effort * (1 + sway);
    const slope = route ? slopeAt(route, along) : 0;
    // Downhill is faster. Uphill costs at most 65 %: with a `hillCost` of 2.2, a slope of 0.1
    // leaves 78 % and one of 0.3 leaves 35 %.
    const speed = top * effort * Math.max(0.35, 1 - sport.hillCost * slope);

    if (index > 0) {
      const covered = ((track.speed[index - 1] + speed) / 2) * step;
      // `phase` still holds what was chosen at the previous node, so this must come before it is
      // set anew.
      if (phase === "moving") distance += covered;
      if (phase !== "paused") along += phase === "moving" ? covered : LIFT_SPEED * step;
    }
    track.speed.push(speed);
    track.heartRate.push(heartRate);
    track.along.push(along);
    track.distance.push(distance);
    if (time >= (session.seconds ?? Infinity) || distance >= (session.metres ?? Infinity)) break;

    if (isOver(current, { time: time - begun.time, distance: distance - begun.distance, heartRate })) {
      // A time limit can pass between two nodes. An effort of 100 seconds noticed at 105 still
      // ends at 100, so that the delay does not add up.
      begun = { time: Math.min(time, begun.time + (current.seconds ?? Infinity)), distance };
      track.stepEnds.push(begun.time);
      if (track.stepEnds.length === efforts.length) break;
    }

    const pause = autoPauses[pauseIndex];
    // Pauses must be in order of time, because only the current one is looked at. They begin and
    // end at nodes.
    if (pause && time >= pause.at + pause.seconds) pauseIndex++;
    phase = "moving";
    if (pause && time >= pause.at && time < pause.at + pause.seconds) phase = "paused";
    else if (route && along % route.length >= route.liftFrom) phase = "lifted";
    track.phase.push(phase);

    const load = phase === "moving" ? effort + Math.max(0, slope) * 0.9 + time * FATIGUE_PER_SECOND : 0.25;
    // The load sets the level that the heart rate moves towards: with 50 at rest, a reserve of 140
    // and a load of 0.7, that is 148.
    heartRate += (resting + reserve * Math.min(load, 0.99) - heartRate) * lag;
  }
  track.seconds = lastSecond(track, session.seconds);
  // The session ended during an effort, which then ends with it. Efforts not begun get no entry.
  if (track.stepEnds.length < efforts.length) track.stepEnds.push(track.seconds);
  return track;
}

const isOver = (
  { seconds = Infinity, metres = Infinity, heartRate = 0 }: EffortStep,
  now: { time: number; distance: number; heartRate: number },
) => now.time >= seconds || now.distance >= metres || now.heartRate <= heartRate;

/** The first whole second at which the session's time or distance has been reached. */
function lastSecond(track: Track, seconds = Infinity): number {
  let last = Math.min(seconds, track.phase.length * track.step);
  // If the goal is reached after 302.4 seconds, between nodes at 300 and 315, this goes back from
  // 315 to 303.
  while (distanceAt(track, last - 1) >= track.goal) last--;
  return last;
}

/**
 * The node before that time. The end of the session belongs to the last stretch, since `phase` has
 * no entry for the final node.
 */
const nodeAt = (track: Track, time: number) =>
  Math.min(Math.floor(time / track.step), track.phase.length - 1);

export const phaseAt = (track: Track, time: number): Phase => track.phase[nodeAt(track, time)];

function between(values: number[], track: Track, time: number): number {
  const node = nodeAt(track, time);
  return values[node] + ((values[node + 1] - values[node]) * (time - node * track.step)) / track.step;
}

export const heartRateAt = (track: Track, time: number) => between(track.heartRate, track, time);

export const speedAt = (track: Track, time: number) =>
  phaseAt(track, time) === "moving" ? between(track.speed, track, time) : 0;

/** Metres since the node. */
function coveredSince(track: Track, node: number, time: number): number {
  const passed = time - node * track.step;
  const change = (track.speed[node + 1] - track.speed[node]) / track.step;
  // Distance at an evenly changing speed: from 3 to 4 metres per second within 10 seconds, the
  // first 5 seconds cover 5 × 3.25 = 16.25 metres.
  return passed * (track.speed[node] + (change * passed) / 2);
}

export function distanceAt(track: Track, time: number): number {
  const node = nodeAt(track, time);
  const covered = track.phase[node] === "moving" ? coveredSince(track, node, time) : 0;
  return Math.min(track.distance[node] + covered, track.goal);
}

export function alongAt(track: Track, time: number): number {
  const node = nodeAt(track, time);
  // Pauses and lifts have a constant speed along the route, so a straight line between the nodes
  // is exact.
  if (track.phase[node] !== "moving") return between(track.along, track, time);
  return Math.min(track.along[node] + coveredSince(track, node, time), track.goal);
}
