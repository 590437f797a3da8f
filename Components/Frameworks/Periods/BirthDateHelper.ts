/*
 * Decides whether a value is an acceptable birth date. The limits are computed once, while the
 * module loads, and both are exclusive.
 */
import { type Dayjs, dayjs } from "./dayjs";

const MINIMUM_AGE = 13;
const MAXIMUM_AGE = 119;
const BIRTHDATE_FORMAT = "YYYY-MM-DD";
const MINIMUM_DATE = dayjs().subtract(MAXIMUM_AGE, "year");
const MAXIMUM_DATE = dayjs().subtract(MINIMUM_AGE, "year");

export const BirthDateHelper = {
  MINIMUM_AGE,
  MAXIMUM_AGE,
  BIRTHDATE_FORMAT,
  MINIMUM_DATE,
  MAXIMUM_DATE,

  isBirthDateValid(value: string | Date | Dayjs | null | undefined): boolean {
    // `dayjs(undefined)` would mean now, whereas null gives an invalid date, which fails both
    // comparisons below.
    const date = dayjs(value ?? null);
    // 31 February, for example, would silently become a day in March.
    const isInCalendar = typeof value !== "string" || value.startsWith(date.format(BIRTHDATE_FORMAT));
    return isInCalendar && date.isAfter(MINIMUM_DATE) && date.isBefore(MAXIMUM_DATE);
  },
};
