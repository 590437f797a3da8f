import { DAY, dayAt } from "./localTime";
import { randomFrom, round, spread } from "./random";
import type { GeoPoint, HeartRateZone } from "./types";

export type Athlete = {
  seed: number;
  home: GeoPoint;
  timeZone: string;
  gender: "M" | "F";
  birthdate: string;
  weight: number;
  height: number;
  /** Speed at full effort in top form, in metres per second. */
  topSpeed: number;
  /** When regular training began. */
  trainingSince: number;
};

const YEAR = 365.25 * DAY;
const RESTING_HEART_RATE = 51;

export const ageOf = ({ birthdate }: Athlete, time: number) =>
  Math.floor((time - Date.parse(birthdate)) / YEAR);

type Beginner = Pick<Athlete, "birthdate" | "trainingSince">;

export const maximumHeartRate = ({ birthdate, trainingSince }: Beginner) =>
  Math.round(212 - 0.65 * ((trainingSince - Date.parse(birthdate)) / YEAR));

/** 0 before the training starts. Then it rises, quickly at first and more slowly later, towards 1. */
export const fitnessAt = ({ trainingSince }: Athlete, time: number) =>
  1 - Math.exp(Math.min(0, (trainingSince - time) / YEAR));

export const restingHeartRateOn = (athlete: Athlete, time: number) =>
  RESTING_HEART_RATE + 8 * (1 - fitnessAt(athlete, time));

/**
 * Speed at full effort on that day, in metres per second. It depends on the form, and some days are better
 * than others.
 */
export function topSpeedOn(athlete: Athlete, time: number): number {
  const day = dayAt(time, "UTC");
  const dayForm = spread(randomFrom(athlete.seed, day, 3)) * 0.018;
  return athlete.topSpeed * (0.83 + 0.17 * fitnessAt(athlete, time) + dayForm);
}

export const oxygenUptakeAt = (athlete: Athlete, time: number) =>
  round(3.5 + 11.6 * athlete.topSpeed * (0.83 + 0.17 * fitnessAt(athlete, time)), 1);

export const fitnessAgeAt = (athlete: Athlete, time: number) =>
  Math.max(20, Math.round(ageOf(athlete, time) - (oxygenUptakeAt(athlete, time) - 40) * 1.2));

/** Six heart rates. Zone n lies above entry n - 1 and ends at entry n. */
export const zoneLimits = (athlete: Beginner) =>
  [0.5, 0.6, 0.7, 0.8, 0.9, 1].map((share) => Math.round(share * maximumHeartRate(athlete)));

export const heartRateZones = (athlete: Beginner): HeartRateZone[] => {
  const limits = zoneLimits(athlete);
  return limits.slice(1).map((end, index) => ({
    start: limits[index] + (index === 0 ? 0 : 1),
    end,
    name: `zone${index + 1}`,
  }));
};
