import { monthName, type StringTable } from "@framework";

/** Adds the year if it is not the current one. */
export function monthTitle(strings: StringTable, start: Date) {
  const year = start.getFullYear();
  const name = monthName(strings, start.getMonth());
  return (year === new Date().getFullYear() ? name : `${name} ${year}`).toUpperCase();
}
