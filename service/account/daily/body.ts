/*
 * Simulates what a bathroom scale reports. The figures for a day come from a random source seeded
 * with the athlete and the day, so nothing is stored and the same day gives the same body again. A
 * weighing is recognised by its local time alone, which both the list and the lookup take from the
 * same formula.
 */
import type { Owner } from "../activities";
import { fitnessAt } from "../athlete";
import { DAY, localText, timeOn } from "../localTime";
import { randomFrom, round, spread } from "../random";
import type { WeightMeasurement } from "../types";

type Body = { weight: number; fat: number; muscle: number };

/** Undefined if there was no weighing on that day. */
function weighingOn({ athlete, weighsOn }: Owner, day: number): Body | undefined {
  if (!weighsOn(day)) return undefined;
  // The draws keep their order: the first goes into weight, the second into fat.
  const random = randomFrom(athlete.seed, day, 5);
  const time = day * DAY;
  const shape = fitnessAt(athlete, time);
  const winter = Math.cos(((time / DAY) % 365.25) * ((2 * Math.PI) / 365.25));
  const weight = athlete.weight + 6 * (1 - shape) + 0.5 * winter + spread(random) * 0.25;
  const fat = 16.5 + 7 * (1 - shape) + 0.4 * winter + spread(random) * 0.3;
  return { weight: round(weight, 1), fat: round(fat, 1), muscle: round((100 - fat) * 0.535, 1) };
}

/**
 * Minutes past seven, from 0 to 36: day 40 gives 40 % 37 = 3, so 7:03 local time.
 */
const scaleTime = (day: number, timeZone: string) => timeOn(day, 7 * 3600 + (day % 37) * 60, timeZone);

/** What a scale has measured that day. Undefined if its weighing is not among `weighings`: others are typed. */
export function bodyOn(owner: Owner, day: number, weighings: WeightMeasurement[]): Body | undefined {
  const { timeZone } = owner.athlete;
  const time = localText(scaleTime(day, timeZone), timeZone);
  return weighings.some(({ datetime_user }) => datetime_user === time) ? weighingOn(owner, day) : undefined;
}

/** The oldest first. */
export function weighingsBetween(owner: Owner, first: number, now: number): WeightMeasurement[] {
  const weighings: WeightMeasurement[] = [];
  const { timeZone } = owner.athlete;
  for (let day = first; ; day++) {
    const time = scaleTime(day, timeZone);
    // The only way out of the loop.
    if (time > now) return weighings;
    const body = weighingOn(owner, day);
    if (body) weighings.push({ datetime_user: localText(time, timeZone), weight_kg: body.weight });
  }
}
