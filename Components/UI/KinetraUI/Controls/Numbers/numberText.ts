import { KinetraLocaleModule } from "@framework";

export type NumberLimits = { minValue: number; maxValue: number };

/** Reads a number as the phone's owner writes it; null when none leads the text. */
export function readNumber(text: string): number | null {
  const plain = text
    .replaceAll(KinetraLocaleModule.getGroupingSeparator(), "")
    .replace(KinetraLocaleModule.getDecimalSeparator(), ".");
  const number = Number.parseFloat(plain);
  return Number.isNaN(number) ? null : number;
}

/** With at most three decimals, the way `readNumber` reads it. */
export const writeNumber = (number: number) =>
  String(Math.round(number * 1000) / 1000).replace(".", KinetraLocaleModule.getDecimalSeparator());

/** The next multiple of the step: above the number for a positive step, below it for a negative one. */
export function stepNumber(number: number | null, step: number, { minValue, maxValue }: NumberLimits) {
  if (number === null) return minValue;
  const size = Math.abs(step);
  const count = Number(((number + step) / size).toFixed(3));
  const multiple = (step > 0 ? Math.floor(count) : Math.ceil(count)) * size;
  return Math.min(maxValue, Math.max(minValue, multiple));
}
