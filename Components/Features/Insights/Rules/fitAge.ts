import { dayjs, FITAGE_MIN_VALUE, type UserProfile } from "@framework";

export const FITAGE_MARGIN_UPPER_YEARS = 15;

/** Devices send these for whoever is far less fit than anybody of the age. */
const OFF_THE_SCALE = [110, 111];

const isFarAbove = (fitAge: number, realAge: number) =>
  fitAge - realAge > FITAGE_MARGIN_UPPER_YEARS || OFF_THE_SCALE.includes(fitAge);

/** "increase" is the good one. */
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

/** The letter of the text that tells how a fitness age lies beside the real one. */
export function getFitAgeInsightBracket(fitAge: number, realAge: number): string {
  if (fitAge <= Math.min(realAge, FITAGE_MIN_VALUE)) return "g";
  if (isFarAbove(fitAge, realAge)) return "a";
  return BRACKETS.find(([above]) => fitAge - realAge > above)?.[1] ?? "f";
}

/** In whole years; not a number while the birth date is not known. */
export const getRealAge = ({ birthdate }: UserProfile, now = dayjs()): number =>
  birthdate ? now.diff(birthdate, "year") : Number.NaN;
