import type { StringTable } from "@framework";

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

/** Names the year where it is not the current one. */
export function monthTitle(strings: StringTable, start: Date) {
  const year = start.getFullYear();
  const name = strings[`time_month_${MONTHS[start.getMonth()]}`];
  return (year === new Date().getFullYear() ? name : `${name} ${year}`).toUpperCase();
}
