import { type Athlete, fitnessAt } from "../athlete";
import { DAY, localText, timeOn } from "../localTime";
import { randomFrom, round, spread } from "../random";
import type { WeightMeasurement } from "../types";

type Body = { weight: number; fat: number; muscle: number };

/** What the scale showed that morning, if anybody stood on it. */
export function weighingOn(athlete: Athlete, day: number): Body | undefined {
  const random = randomFrom(athlete.seed, day, 5);
  if (random() > 0.42) return undefined;
  const time = day * DAY;
  const shape = fitnessAt(athlete, time);
  const winter = Math.cos(((time / DAY) % 365.25) * ((2 * Math.PI) / 365.25));
  const weight = athlete.weight + 6 * (1 - shape) + 0.5 * winter + spread(random) * 0.25;
  const fat = 16.5 + 7 * (1 - shape) + 0.4 * winter + spread(random) * 0.3;
  return { weight: round(weight, 1), fat: round(fat, 1), muscle: round((100 - fat) * 0.535, 1) };
}

/** Oldest first. */
export function weighingsBetween(athlete: Athlete, first: number, now: number): WeightMeasurement[] {
  const weighings: WeightMeasurement[] = [];
  for (let day = first; ; day++) {
    const time = timeOn(day, 7 * 3600 + (day % 37) * 60, athlete.timeZone);
    if (time > now) return weighings;
    const body = weighingOn(athlete, day);
    if (body) weighings.push({ datetime_user: localText(time, athlete.timeZone), weight_kg: body.weight });
  }
}
