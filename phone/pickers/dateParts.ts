/**
 * Does the calendar arithmetic for choosing a date by its parts, in local time. `clampDate` brings
 * a date within the limits and to midnight, `turnDate` replaces one part, and `getDateColumns`
 * lists the values to choose from, with the position of the current one. The limits narrow only
 * the list of years, so a turned date can lie outside them until it is clamped.
 */
export type DatePart = "day" | "month" | "year";
export type DateLimits = { minimumDate?: Date; maximumDate?: Date };

const EARLIEST = new Date(1900, 0, 1);
const LATEST = new Date(2100, 11, 31);

const startOfDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate());

export function clampDate(date: Date, { minimumDate = EARLIEST, maximumDate = LATEST }: DateLimits) {
  // Compares with midnight, so a minimum at 10:00 still admits its whole day.
  if (date < startOfDay(minimumDate)) return startOfDay(minimumDate);
  return date > maximumDate ? startOfDay(maximumDate) : startOfDay(date);
}

/** Changes the day, month or year. 31 January with the month set to February gives the last day of February. */
export function turnDate(date: Date, part: DatePart, value: number) {
  const year = part === "year" ? value : date.getFullYear();
  const month = part === "month" ? value : date.getMonth();
  const day = part === "day" ? value : date.getDate();
  // Without the minimum, `Date` would roll 31 February over into March.
  return new Date(year, month, Math.min(day, daysOf(year, month)));
}

/**
 * Day 0 of the next month is the last of this one: for month 1 of 2024, `new Date(2024, 2, 0)` is
 * 29 February.
 */
const daysOf = (year: number, month: number) => new Date(year, month + 1, 0).getDate();

const count = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

type Column = { part: DatePart; values: number[]; labels: string[]; selected: number };

/** The wheels for day, month and year, in the order of the language. */
export function getDateColumns(date: Date, limits: DateLimits, language: string): Column[] {
  const { minimumDate = EARLIEST, maximumDate = LATEST } = limits;
  const month = new Intl.DateTimeFormat(language, { month: "short" });
  const columns: Record<DatePart, Omit<Column, "part">> = {
    day: column(count(1, daysOf(date.getFullYear(), date.getMonth())), date.getDate()),
    month: column(count(0, 11), date.getMonth(), (value) => month.format(new Date(2000, value, 1))),
    year: column(count(minimumDate.getFullYear(), maximumDate.getFullYear()), date.getFullYear()),
  };
  // Formatted only for the order of its parts; the filter drops the punctuation between them.
  const written = new Intl.DateTimeFormat(language, { day: "numeric", month: "short", year: "numeric" });
  return written
    .formatToParts(date)
    .filter(({ type }) => type in columns)
    .map(({ type }) => ({ part: type as DatePart, ...columns[type as DatePart] }));
}

/**
 * `selected` is -1 if the value is not in the list, such as a year outside the limits.
 */
const column = (values: number[], value: number, format: (value: number) => string = String) => ({
  values,
  labels: values.map(format),
  selected: values.indexOf(value),
});
