/*
 * Turns step counts into distance, active time and energy, and holds the hourly patterns by which
 * steps are spread. The simulated watch and the phone's count use the same patterns and the same
 * conversion, so both kinds of steps fit together.
 */
import type { Athlete } from "../athlete";
import { weekdayOf } from "../localTime";
import { round } from "../random";

export type Hour = {
  steps: number;
  distance: number;
  activeTime: number;
  energy: number;
  heartRate: number;
};

/** How the steps of a day are spread over its hours. */
const WORKDAY = [0, 0, 0, 0, 0, 0, 1, 6, 9, 3, 3, 4, 9, 7, 3, 3, 4, 9, 8, 6, 5, 4, 2, 0];
const WEEKEND = [1, 0, 0, 0, 0, 0, 0, 1, 4, 7, 10, 11, 9, 8, 10, 10, 8, 6, 5, 5, 4, 3, 2, 1];

export const walkingOn = (day: number) => (weekdayOf(day) > 4 ? WEEKEND : WORKDAY);

export const walk = ({ height, weight }: Athlete, steps: number) => ({
  steps,
  distance: round(steps * height * 0.414, 1),
  activeTime: Math.round(steps / 1.8),
  energy: Math.round(steps * weight * 2.3),
});

/** Raises the hours' steps to what the phone has counted, in case the watch was left at home. */
export function addPhoneSteps(hours: Hour[], day: number, counted: number, athlete: Athlete) {
  // Phone steps only fill the gap: 5000 counted against 4000 present adds 1000.
  const missing = counted - hours.reduce((sum, { steps }) => sum + steps, 0);
  if (missing <= 0) return;
  const shares = walkingOn(day).slice(0, hours.length);
  const whole = shares.reduce((sum, share) => sum + share, 0);
  let left = missing;
  shares.forEach((share, index) => {
    const isLast = index === shares.length - 1;
    // The last hour takes the remainder, so rounding loses no steps. On a workday with 8 hours,
    // 1000 missing steps give 143 to hour 6 and 857 to hour 7. If all shares are 0, the last hour
    // gets everything.
    const steps = isLast ? left : Math.round((missing * share) / (whole || 1));
    left -= steps;
    const { distance, activeTime, energy } = walk(athlete, steps);
    const hour = hours[index];
    hour.steps += steps;
    hour.distance = round(hour.distance + distance, 1);
    hour.activeTime = Math.min(hour.activeTime + activeTime, 3600);
    hour.energy += energy;
  });
}
