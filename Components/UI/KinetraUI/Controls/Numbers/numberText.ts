import { KinetraLocaleModule } from "@framework";

export type NumberLimits = { minValue: number; maxValue: number };

/** Reads a number in the phone's format. Null if the text does not begin with one. */
export function readNumber(text: string): number | null {
  const plain = text
    .replaceAll(KinetraLocaleModule.getGroupingSeparator(), "")
    .replace(KinetraLocaleModule.getDecimalSeparator(), ".");
  const number = Number.parseFloat(plain);
  return Number.isNaN(number) ? null : number;
}

/** Writes at most three decimals, so that `readNumber` can read them. */
export const writeNumber = (number: number) =>
  String(Math.round(number * 1000) / 1000).replace(".", KinetraLocaleModule.getDecimalSeparator());

/** The next multiple of `step`: above the number, or below it if `step` is negative. */
export function stepNumber(number: number | null, step: number, { minValue, maxValue }: NumberLimits) {
  if (number === null) return minValue;
  const size = Math.abs(step);
  const count = Number(((number + step) / size).toFixed(3));
  const multiple = (step > 0 ? Math.floor(count) : Math.ceil(count)) * size;
  return Math.min(maxValue, Math.max(minValue, multiple));
}
