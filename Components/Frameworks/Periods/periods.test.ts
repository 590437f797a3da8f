/*
 * Checks weeks, periods, birth dates and distance buckets, mostly around changes of summer time.
 * The first day of the week is module state that outlives a test, so the order matters: the first
 * test must run before `setFirstDayOfWeek` is called. Tests that need another time zone compute
 * their results in it and switch back before they compare, so a failed comparison does not leave
 * the wrong zone to the next test.
 */
import { expect, test, vi } from "vitest";
import { TrackedDays } from "../Goals/TrackedDays";
import { BucketUtility } from "../PersonalBests/BucketUtility";
import { BirthDateHelper } from "./BirthDateHelper";
import { dayjs } from "./dayjs";
import {
  daysBetween,
  durationOfPeriod,
  getEndTimeOfPeriod,
  getStartTimeOfPeriod,
  type Period,
  type PeriodDescription,
  parseStringToMomentInLocalTimezone,
  roughPeriodDurationInDays,
} from "./periods";
import { currentLocaleFirstDayOfWeek, dayOfWeekFromLocalizedString, setFirstDayOfWeek } from "./weekDays";

// West of UTC; summer time began on 12 March 2017 and ended on 5 November.
vi.hoisted(() => {
  // Hoisted above the imports, because `BirthDateHelper` computes dates while it loads.
  process.env.TZ = "America/New_York";
});

const FORMAT = "ddd YYYY-MM-DD HH:mm:ss.SSS";

test("before a profile is known, weeks are those of the locale", () => {
  // This Sunday ends the German week that began on Monday the 6th, but starts an English one.
  const sunday = dayjs("2017-11-12T10:00");
  expect(sunday.locale("de").startOf("week").date()).toBe(6);
  expect(sunday.locale("en").startOf("week").date()).toBe(12);
});

// The last two rows touch the changes of summer time: 03:30 on 12 March follows the skipped hour,
// and 01:30 on 5 November comes twice.
test.each([
  ["sunday", "2017-11-15T10:00", "Sun 2017-11-12", "Sat 2017-11-18"],
  ["monday", "2017-11-15T10:00", "Mon 2017-11-13", "Sun 2017-11-19"],
  ["saturday", "2017-11-15T10:00", "Sat 2017-11-11", "Fri 2017-11-17"],
  ["sunday", "2017-11-12T00:00", "Sun 2017-11-12", "Sat 2017-11-18"],
  ["saturday", "2017-03-12T03:30", "Sat 2017-03-11", "Fri 2017-03-17"],
  ["wednesday", "2017-11-05T01:30", "Wed 2017-11-01", "Tue 2017-11-07"],
])("with %s first, the week of %s runs from %s to %s", (day, time, start, end) => {
  // Made before the setting changes, to show that it also applies to existing times. The ISO week
  // keeps its Monday, and the locale's own first day stays Sunday.
  const madeBefore = dayjs(time);
  setFirstDayOfWeek(day);
  expect(madeBefore.startOf("week").format(FORMAT)).toBe(`${start} 00:00:00.000`);
  expect(madeBefore.endOf("week").format(FORMAT)).toBe(`${end} 23:59:59.999`);
  expect(madeBefore.startOf("isoWeek").day()).toBe(1);
  expect(currentLocaleFirstDayOfWeek()).toBe("sunday");
});

// With Monday first, the week from 28 December to 3 January is still week 53, although it holds 1
// January. With Sunday first, the week from 27 December that holds this day is already week 1.
test.each([
  ["monday", "2027-01-03", 53],
  ["monday", "2027-01-04", 1],
  ["sunday", "2026-12-27", 1],
  ["sunday", "2026-12-26", 52],
])("with %s first, %s lies in week %s", (day, date, week) => {
  setFirstDayOfWeek(day);
  expect(dayjs(date).week()).toBe(week);
});

test("a day whose last hour comes twice ends with the second one", () => {
  process.env.TZ = "America/Santiago";
  // The offset picks the first of two half past elevens. The day ends at 23:59 with offset -04:00,
  // which is 03:59 UTC; the day before still ends at -03:00, which is 02:59 UTC.
  const evening = dayjs("2017-05-13T23:30:00-03:00");
  const ends = [evening, evening.subtract(1, "day")].map((time) => time.endOf("day").toISOString());
  process.env.TZ = "America/New_York";
  expect(ends).toEqual(["2017-05-14T03:59:59.999Z", "2017-05-13T02:59:59.999Z"]);
});

test("a day that lacks its last hour ends with the one before", () => {
  process.env.TZ = "America/Nuuk";
  const end = dayjs("2026-03-28T12:00").endOf("day").format(FORMAT);
  process.env.TZ = "America/New_York";
  expect(end).toBe("Sat 2026-03-28 22:59:59.999");
});

test("a day that summer time begins at midnight counts as one, and leaves other days their midnight", () => {
  process.env.TZ = "America/Santiago";
  // 13 August begins at 01:00 and has 23 hours. The clock times lie close to midnight, so counting
  // elapsed time instead of calendar days would give other numbers.
  const [before, short, after] = ["2017-08-12T23:30", "2017-08-13T12:00", "2017-08-14T00:10"].map((time) =>
    dayjs(time),
  );
  const days = [daysBetween(before, short), daysBetween(short, after), daysBetween(before, after)];
  const week = new TrackedDays([], []).everyDay(before, after).map(({ date }) => date);
  const start = short.startOf("day");
  const others = [start.subtract(1, "week"), start.add(1, "week")].map((day) => day.format("MM-DD HH:mm"));
  process.env.TZ = "America/New_York";
  expect(days).toEqual([1, 1, 2]);
  expect(week).toEqual(["2017-08-12", "2017-08-13", "2017-08-14"]);
  expect(others).toEqual(["08-06 00:00", "08-20 00:00"]);
});

const describeBack = (period: Period, offsetCount: number, count?: number): PeriodDescription => ({
  period,
  offsetPeriod: period === "week" || period === "month" ? period : "day",
  offsetCount,
  count,
});

// February shows that months keep their own lengths: 28 + 31 = 59. The day with 23 hours still
// counts as one, and "week-up-to" ignores its count of 3 and ends on the given day.
test.each([
  ["2017-01-31T12:00", describeBack("month", 0, 3), "2017-01-01", "2017-03-31", 90],
  ["2017-02-10T12:00", describeBack("month", 0, 2), "2017-02-01", "2017-03-31", 59],
  ["2017-11-15T12:00", describeBack("week", 3, 4), "2017-10-23", "2017-11-19", 28],
  ["2017-03-12T12:00", describeBack("day", 0), "2017-03-12", "2017-03-12", 1],
  ["2017-11-15T12:00", describeBack("week-up-to", 0, 3), "2017-11-13", "2017-11-15", 3],
  ["2017-11-15T12:00", describeBack("all-time", 0), "2010-01-01", "2017-11-15", 2876],
])("on %s, %j runs from %s to %s, %s days", (now, description, start, end, days) => {
  // Needed for the rows with weeks, which would otherwise follow the day that an earlier test has
  // set.
  setFirstDayOfWeek("monday");
  const time = dayjs(now);
  expect(getStartTimeOfPeriod(time, description).format("YYYY-MM-DDTHH:mm")).toBe(`${start}T00:00`);
  expect(getEndTimeOfPeriod(time, description).format("YYYY-MM-DDTHH:mm")).toBe(`${end}T23:59`);
  expect(durationOfPeriod(time, "days", description)).toBe(days);
});

test("an unknown period has no length", () => {
  // The cast gets past the compiler, so that the check at run time is reached.
  expect(() => roughPeriodDurationInDays("quarter" as Period)).toThrow("Unknown period quarter");
});

test.each([
  "2017-04-06T10:00:00+02:00",
  "2017-04-06T10:00:00Z",
  "2017-04-06T10:00:00.000-0930",
  "2017-04-06T10:00",
])("%s is ten o'clock here", (text) => {
  expect(parseStringToMomentInLocalTimezone(text).format("YYYY-MM-DD HH:mm")).toBe("2017-04-06 10:00");
});

test("a text that names no day counts as Sunday", () => {
  const strings = { time_week_sunday: "sunnuntai", time_week_friday: "perjantai" };
  expect(["Sunnuntai", "Perjantai", "?"].map((text) => dayOfWeekFromLocalizedString(strings, text))).toEqual([
    "sunday",
    "friday",
    "sunday",
  ]);
});

test("a birth date makes its owner 13 to 118 years old", () => {
  // Taken out of its object and handed to `filter` below, so the function must not use `this`.
  const { MAXIMUM_DATE, MINIMUM_DATE, isBirthDateValid } = BirthDateHelper;
  const good = [MAXIMUM_DATE.subtract(1, "day"), MINIMUM_DATE.add(1, "day"), "1980-05-01"];
  // The limits themselves are not valid. "1980-02-31" is read as 2 March, and its text then no
  // longer matches.
  const bad = [MAXIMUM_DATE, MINIMUM_DATE, dayjs(), null, undefined, "", "soon", "1980-02-31", "1980-13-01"];
  expect([...good, ...bad].filter(isBirthDateValid)).toEqual(good);
});

test("distance buckets", () => {
  expect(BucketUtility.getFixedBucketDistance("10km")).toEqual({ distance: "10", unit: "km" });
  expect(BucketUtility.getFixedBucketDistance("6-12km")).toBeUndefined();
  // A variable bucket may lack its upper bound, as in "48-km"; "30-mi" fails for its unit and
  // "5km" for being a single distance.
  const variable = ["6-12km", "48-km", "30-mi", "5km"];
  expect(variable.filter((text) => BucketUtility.isVariableBucketWithUserUnits(text, "km"))).toEqual([
    "6-12km",
    "48-km",
  ]);
});
