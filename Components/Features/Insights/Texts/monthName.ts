/*
 * Looks up the translated name of a date's month; the list must start with January because
 * `month()` counts from 0.
 */
import type { AppImpl, Dayjs, StringTable } from "@framework";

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

export const monthName = (app: AppImpl, time: Dayjs): string =>
  app.strings()[`time_month_${MONTHS[time.month()]}` satisfies keyof StringTable];
