import type { StringTable } from "./locales";

const MONTHS = [
  "january",
  "february",
  "march",
  "april",
  "may",
  "june",
  "july",
  "august",
  "september",
  "october",
  "november",
  "december",
] as const;

/** Counts months from 0, as dates do. */
export const monthName = (strings: StringTable, month: number) => strings[`time_month_${MONTHS[month]}`];
