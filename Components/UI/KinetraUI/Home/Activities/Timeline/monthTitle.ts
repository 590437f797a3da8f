import { monthName, type StringTable } from "@framework";

/** Names the year where it is not the current one. */
export function monthTitle(strings: StringTable, start: Date) {
  const year = start.getFullYear();
  const name = monthName(strings, start.getMonth());
  return (year === new Date().getFullYear() ? name : `${name} ${year}`).toUpperCase();
}
