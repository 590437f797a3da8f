import { dayjs, FITAGE_MIN_VALUE, type UserProfile } from "@framework";

export const FITAGE_MARGIN_UPPER_YEARS = 15;

/** Devices send these values for users who are much less fit than others of their age. */
const OFF_THE_SCALE = [110, 111];

const isFarAbove = (fitAge: number, realAge: number) =>
  fitAge - realAge > FITAGE_MARGIN_UPPER_YEARS || OFF_THE_SCALE.includes(fitAge);

/** "increase" means that the Fitness Age is better than the real age. */
export function getFitAgeInsightTrend(fitAge: number, realAge: number) {
  if (isFarAbove(fitAge, realAge)) return "decrease";
  return fitAge > realAge ? "stable" : "increase";
}

const BRACKETS: [number, string][] = [
  [10, "b"],
  [0, "c"],
  [-1, "d"],
  [-10, "e"],
];

/** A letter in the keys of texts that compare the Fitness Age with the real age. */
export function getFitAgeInsightBracket(fitAge: number, realAge: number): string {
  if (fitAge <= Math.min(realAge, FITAGE_MIN_VALUE)) return "g";
  if (isFarAbove(fitAge, realAge)) return "a";
  return BRACKETS.find(([above]) => fitAge - realAge > above)?.[1] ?? "f";
}

/** In whole years; NaN while the date of birth is unknown. */
export const getRealAge = ({ birthdate }: UserProfile, now = dayjs()): number =>
  birthdate ? now.diff(birthdate, "year") : Number.NaN;
