/*
 * Turns three body values into the angles and states from which the gauge is drawn.
 */
import { clamp, toRadians } from "../Drawing/geometry";

export type BodyGoal = { startValue: number; goalValue: number; currentValue: number };

/** In degrees. 0 points to the right, and they grow clockwise. */
const rising = { start: -160, goal: -40, end: -20, behind: -170 };
/**
 * Mirrors `rising` from left to right: each angle is -180 minus its counterpart.
 */
const falling = { start: -20, goal: -140, end: -160, behind: -10 };

/** Angles of the arcs and the needle, in radians. */
export function getGauge({ startValue, goalValue, currentValue }: BodyGoal) {
  const isRising = goalValue > startValue;
  const way = Math.sign(goalValue - startValue);
  const angles = isRising ? rising : falling;
  // A value of 0 counts as not set.
  const hasGoal = Boolean(startValue && goalValue && way);
  // From 80 to 70, a current 75 gives 0.5, so the needle stands at -20 + 0.5 * -120 = -80 degrees.
  const share = (currentValue - startValue) / (goalValue - startValue);
  // `clamp` needs the smaller angle first, and in `falling` that is `end`.
  const [first, last] = [angles.behind, angles.end].sort((one, other) => one - other);
  const needle =
    hasGoal && Number.isFinite(share)
      ? clamp(angles.start + share * (angles.goal - angles.start), first, last)
      : angles.start;
  return {
    isRising,
    hasGoal,
    isReached: way !== 0 && way * (currentValue - goalValue) >= 0,
    isBehind: way * (currentValue - startValue) < 0,
    start: toRadians(angles.start),
    goal: toRadians(angles.goal),
    end: toRadians(angles.end),
    needle: toRadians(needle),
  };
}

export type Gauge = ReturnType<typeof getGauge>;
