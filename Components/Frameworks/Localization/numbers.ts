import { dayjs } from "../Periods/dayjs";

export type NumberOptions = { minimumFractionDigits?: number; maximumFractionDigits?: number };

const UNKNOWN_NUMBER = "--";
const formatters = new Map<string, Intl.NumberFormat>();

/** Formatters are kept: making one is slow, and long lists write hundreds of numbers. */
function formatterOf(style: "decimal" | "percent", options: NumberOptions) {
  const { minimumFractionDigits, maximumFractionDigits } = options;
  const language = dayjs.locale();
  // Browsers take "pt" for Brazilian.
  const region = language === "pt" ? "pt-PT" : language;
  const key = [language, style, minimumFractionDigits, maximumFractionDigits].join(" ");
  const formatter =
    formatters.get(key) ??
    new Intl.NumberFormat(region, {
      style,
      minimumFractionDigits,
      maximumFractionDigits,
      signDisplay: "negative", // no "-0"
    });
  formatters.set(key, formatter);
  return formatter;
}

export function formatNumber(number: number, options: NumberOptions = {}) {
  if (!Number.isFinite(number)) return UNKNOWN_NUMBER;
  // Browsers take long to make their first formatter. All languages write such numbers in the same way.
  const isSimple = options.maximumFractionDigits === 0 && number >= 0 && number < 999;
  return isSimple ? String(Math.round(number)) : formatterOf("decimal", options).format(number);
}

/** "17,2 %" or "17.2%", as the language has it. */
export const formatPercentage = (percentage: number, options: NumberOptions = {}) =>
  formatterOf("percent", options).format(percentage / 100);

/** The unit as it follows its value. Only some languages set the percent sign apart. */
export const afterValue = (unit: string) =>
  unit === "%" ? formatPercentage(0).slice(1) : unit && ` ${unit}`;
