import { type Athlete, ageOf } from "../athlete";
import { round } from "../random";
import type { Aggregates, Cohort, CohortValues } from "../types";
import { bucketsFor } from "./buckets";

type Field = keyof CohortValues;
/** The median of all people, and the distance from it within which two thirds of them lie. */
type Distribution = [median: number, deviation: number];

const ANYONE: Record<Field, Distribution> = {
  active_time_total: [2700, 1300],
  distance_total: [6500, 3200],
  steps_total: [6200, 3100],
  metabolic_energy_total: [1_900_000, 900_000],
  moving_speed_avg: [1.9, 0.8],
};

const BY_SPORT: Record<string, Partial<Record<Field, Distribution>>> = {
  RUN: { distance_total: [7000, 3000], moving_speed_avg: [2.72, 0.38] },
  RUN_TRAIL: { distance_total: [8200, 3400], moving_speed_avg: [2.4, 0.4] },
  CYCLE: { distance_total: [31_000, 16_000], active_time_total: [5200, 2400], moving_speed_avg: [6.2, 1] },
};

const WEEK: Partial<Record<Field, Distribution>> = {
  active_time_total: [25_000, 9000],
  distance_total: [44_000, 17_000],
  steps_total: [56_000, 19_000],
  metabolic_energy_total: [66_000_000, 9_000_000],
};

/** Percentage of people with a lower value. */
function percentile(value: number, [median, deviation]: Distribution): number {
  const share = 1 / (1 + Math.exp((-1.7 * (value - median)) / deviation));
  return round(Math.min(Math.max(100 * share, 0.1), 99.9), 1);
}

function compare(totals: Aggregates, distributions: Partial<Record<Field, Distribution>>) {
  const medians: CohortValues = {};
  const percentiles: CohortValues = {};
  for (const [name, distribution] of Object.entries(distributions)) {
    const field = name as Field;
    const value = totals[field];
    if (value === undefined) continue;
    medians[field] = distribution[0];
    percentiles[field] = percentile(value, distribution);
  }
  return { medians, percentiles };
}

function peersOf(athlete: Athlete, time: number) {
  const decade = Math.floor(ageOf(athlete, time) / 10) * 10;
  return { age: `${decade}-${decade + 9}`, gender: athlete.gender };
}

/** Has a distance that no activity has, so that it cannot be mistaken for one. */
export const compareWeek = (athlete: Athlete, time: number, totals: Aggregates): Cohort => ({
  cohort: "week",
  features: { ...peersOf(athlete, time), distance: "week" },
  ...compare(totals, WEEK),
});

/**
 * Compares an activity with those of people of the same age and gender: with all of them, and with those of
 * the same distance. Ranges of distances differ between kilometres and miles, so there is one of each.
 */
export function cohortsFor(athlete: Athlete, fullType: string, time: number, totals: Aggregates): Cohort[] {
  const features = peersOf(athlete, time);
  const distributions = { ...ANYONE, ...BY_SPORT[fullType] };
  const overall = { cohort: "age-gender", features, ...compare(totals, distributions) };

  const { fixed, km, mi } = bucketsFor(fullType, totals.distance_total ?? 0);
  const distances = fixed ? { distance: fixed } : { "distance-km": km, "distance-mi": mi };
  const ofSpeed = compare(totals, { moving_speed_avg: distributions.moving_speed_avg });
  return [
    overall,
    ...Object.entries(distances).flatMap(([name, distance]) =>
      distance ? { cohort: `age-gender-${name}`, features: { ...features, distance }, ...ofSpeed } : [],
    ),
  ];
}
