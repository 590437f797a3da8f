import { dayjs } from "../Periods/dayjs";
import { capitalised } from "./capitalised";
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

/** With the year if it is not the current one. */
export const monthTitle = (day: Date) =>
  capitalised(
    day.toLocaleDateString(dayjs.locale(), {
      calendar: "gregory",
      month: "long",
      year: dayjs(day).isSame(dayjs(), "year") ? undefined : "numeric",
    }),
  );
