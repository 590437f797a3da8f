/**
 * Supplies repeatable pseudo-random numbers and helpers that draw from them. A generator keeps its
 * own state, so the order of draws decides which value each caller gets.
 */
export type Random = () => number;

/** Random numbers that depend only on the seeds. */
export function randomFrom(...seeds: number[]): Random {
  let state = 0x9e3779b9;
  // The order of the seeds matters too.
  for (const seed of seeds) state = Math.imul(state ^ seed, 0x85ebca6b) ^ (state >>> 13);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    // Unsigned and divided by 2 ** 32, so 1 is never reached and pick stays within its list.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

export const between = (random: Random, low: number, high: number) => low + random() * (high - low);

export const pick = <T>(random: Random, choices: readonly T[]): T =>
  choices[Math.floor(random() * choices.length)];

/** Random numbers around 0. Two thirds of them are between -1 and 1. */
export const spread = (random: Random) => (random() + random() + random() - 1.5) * 2;

export function round(value: number, digits = 0): number {
  const factor = 10 ** digits;
  return Math.round(value * factor) / factor;
}
