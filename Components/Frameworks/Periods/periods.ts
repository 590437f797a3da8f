/*
 * Turns a description of a period into its start, its end and its length. The given time is first
 * moved back by the offset; start and end are then both derived from the moved time. Calendar
 * periods run to their last millisecond, open ones to the end of the moved day. Weeks begin on the
 * day that is set for `dayjs`.
 */
import { type Dayjs, dayjs } from "./dayjs";

export type CalendarPeriod = "day" | "week" | "month" | "year";
/** Periods that end today. */
export type OpenPeriod = "week-up-to" | "month-up-to" | "year-up-to" | "all-time";
export type Period = CalendarPeriod | OpenPeriod;

/** `count` periods in a row; the first one began `offsetCount` units of `offsetPeriod` ago. */
export type PeriodDescription = {
  period: Period;
  offsetPeriod: CalendarPeriod;
  offsetCount: number;
  count?: number;
};

/**
 * Fixed estimates that ignore the calendar. "all-time" is not derived from its start in 2010;
 * `durationOfPeriod` gives the real span, such as 2876 days on 15 November 2017.
 */
const ROUGH_DAYS: Record<Period, number> = {
  day: 1,
  week: 7,
  "week-up-to": 7,
  month: 31,
  "month-up-to": 31,
  year: 365,
  "year-up-to": 365,
  "all-time": 1825,
};

/**
 * The keys also define which periods are open, since `isOpen` looks them up here.
 */
const CALENDAR_PERIOD: Record<OpenPeriod, CalendarPeriod> = {
  "week-up-to": "week",
  "month-up-to": "month",
  "year-up-to": "year",
  "all-time": "year",
};

const isOpen = (period: Period): period is OpenPeriod => period in CALENDAR_PERIOD;

export function roughPeriodDurationInDays(period: Period): number {
  const days = ROUGH_DAYS[period];
  // The type rules this out, but a value cast from outside can still get here.
  if (days === undefined) throw new Error(`Unknown period ${period}`);
  return days;
}

export const timePeriodExtToTimePeriod = (period: Period): CalendarPeriod =>
  isOpen(period) ? CALENDAR_PERIOD[period] : period;

/**
 * "all-time" has a fixed start in local time, whatever `time` is. "month-up-to" on 15 November
 * starts on the 1st, like "month".
 */
export const startOfPeriod = (time: Dayjs, period: Period): Dayjs =>
  period === "all-time" ? dayjs(new Date(2010, 0, 1)) : time.startOf(timePeriodExtToTimePeriod(period));

export const endOfPeriod = (time: Dayjs, period: Period): Dayjs =>
  time.endOf(isOpen(period) ? "day" : period);

/**
 * A shorter month limits the day: 31 March 2017 less one month is 28 February.
 */
const moveBack = (time: Dayjs, { offsetCount, offsetPeriod }: PeriodDescription) =>
  time.subtract(offsetCount, offsetPeriod);

export const getStartTimeOfPeriod = (time: Dayjs, description: PeriodDescription): Dayjs =>
  startOfPeriod(moveBack(time, description), description.period);

export function getEndTimeOfPeriod(time: Dayjs, description: PeriodDescription): Dayjs {
  const { period, count = 1 } = description;
  const moved = moveBack(time, description);
  // Open periods ignore `count`, because they end with the day of the moved time.
  if (isOpen(period) || count <= 1) return endOfPeriod(moved, period);
  // The first period counts too, hence the minus one: three weeks back from 15 November 2017 with
  // a count of 4 starts on 23 October, and three weeks on is the week that ends on 19 November.
  return endOfPeriod(moved.startOf(period).add(count - 1, period), period);
}

/**
 * The end is the last millisecond of a day, so three days measure slightly less than 3; rounding
 * up makes them whole.
 */
export const durationOfPeriod = (
  time: Dayjs,
  unit: "days" | "weeks" | "months" | "years" | "hours",
  description: PeriodDescription,
): number =>
  Math.ceil(getEndTimeOfPeriod(time, description).diff(getStartTimeOfPeriod(time, description), unit, true));

/** Counts a day of 23 hours, at the start of summer time, as a whole one. */
export const daysBetween = (first: Dayjs, last: Dayjs): number =>
  Math.round(last.startOf("day").diff(first.startOf("day"), "day", true));

/** Keeps the clock time of the text and ignores its offset from UTC. */
export const parseStringToMomentInLocalTimezone = (text: string): Dayjs =>
  dayjs(text.replace(/(T.*?)(Z|[+-]\d{2}(:?\d{2})?)$/, "$1"));
