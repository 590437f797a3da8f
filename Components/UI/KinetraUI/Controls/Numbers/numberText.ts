import { formatNumber, KinetraLocaleModule } from "@framework";

export type NumberLimits = { minValue: number; maxValue: number };

/** Japanese and Thai keyboards have digits of their own. */
export const withPlainDigits = (text: string) =>
  text.replace(/[０-９๐-๙]/g, (digit) => String(digit.charCodeAt(0) % 16));

/**
 * Reads a number as the phone or the app writes it: a Swiss phone offers a point, where the app's German numbers
 * have a comma. Null if the text does not begin with one.
 */
export function readNumber(typed: string): number | null {
  const text = withPlainDigits(typed);
  const example = formatNumber(1_234_567.8);
  const groupings = [KinetraLocaleModule.getGroupingSeparator(), example.at(1), "，"];
  const decimals = [KinetraLocaleModule.getDecimalSeparator(), example.at(-2), "．"];
  const plain = text.replace(/[^\d-]/g, (sign, at: number) => {
    const isDecimal = decimals.includes(sign);
    const isBeforeGroup = /^\d{3}(?!\d)/.test(text.slice(at + 1));
    if (/\s/.test(sign) && isBeforeGroup) return ""; // keyboards write a plain blank
    if (groupings.includes(sign) && (isBeforeGroup || !isDecimal)) return "";
    return isDecimal ? "." : sign;
  });
  const number = Number.parseFloat(plain);
  return Number.isNaN(number) ? null : number;
}

/** The next multiple of `step`: above the number, or below it if `step` is negative. */
export function stepNumber(number: number | null, step: number, { minValue, maxValue }: NumberLimits) {
  if (number === null) return minValue;
  const size = Math.abs(step);
  const count = Number(((number + step) / size).toFixed(3));
  const multiple = (step > 0 ? Math.floor(count) : Math.ceil(count)) * size;
  return Math.min(maxValue, Math.max(minValue, multiple));
}
