import { capitalised } from "../Localization/capitalised";
import { dayjs } from "./dayjs";

export const DAYS_OF_WEEK = [
  "sunday",
  "monday",
  "tuesday",
  "wednesday",
  "thursday",
  "friday",
  "saturday",
] as const;

export type DayOfWeek = (typeof DAYS_OF_WEEK)[number];

type DayTexts = Partial<Record<`time_week_${DayOfWeek}`, string>>;

export const localizedDaysOfWeek = (strings: DayTexts): string[] =>
  DAYS_OF_WEEK.map((day) => capitalised(strings[`time_week_${day}`] ?? ""));

export const localisedDayOfWeekString = (strings: DayTexts, day: string): string =>
  localizedDaysOfWeek(strings)[Math.max(0, DAYS_OF_WEEK.indexOf(day as DayOfWeek))];

export const dayOfWeekFromLocalizedString = (strings: DayTexts, text: string): DayOfWeek =>
  DAYS_OF_WEEK[Math.max(0, localizedDaysOfWeek(strings).indexOf(text))];

const firstDaysOfLocales = Object.fromEntries(
  Object.entries(dayjs.Ls).map(([name, { weekStart = 0 }]) => [name, weekStart]),
);

export const currentLocaleFirstDayOfWeek = (): DayOfWeek => DAYS_OF_WEEK[firstDaysOfLocales[dayjs.locale()]];

/** Sets the first day for everything that counts in weeks, whatever the language. "isoWeek" always begins on Monday. */
export function setFirstDayOfWeek(day: string) {
  const weekStart = DAYS_OF_WEEK.indexOf(day as DayOfWeek);
  if (weekStart < 0) return;
  // The first week of a year is the one with 4 January if weeks begin on Monday, else the one with 1 January.
  const yearStart = day === "monday" ? 4 : 1;
  for (const name of Object.keys(dayjs.Ls)) dayjs.updateLocale(name, { weekStart, yearStart });
}
