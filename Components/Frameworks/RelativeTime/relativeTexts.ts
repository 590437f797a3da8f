/*
 * Puts a time into words relative to `now` and works out when those words stop being true.
 * `relativeText` settles the options, lets `recentText` count minutes or hours, and turns to
 * `dayText`, which goes by days, when nothing was counted. The clock, the strings and the
 * formatters come in with the call, so one `now` decides both the text and `changesAt`.
 */
import { capitalised } from "../Localization/capitalised";
import type { StringTable } from "../Localization/locales";
import { substituteValues } from "../Localization/placeholders";
import type { Dayjs } from "../Periods/dayjs";
import { daysBetween } from "../Periods/periods";
import { DAYS_OF_WEEK } from "../Periods/weekDays";

export type RelativeTimeOptions = {
  /** Allow "last week" for days of the week before. True by default. */
  showLastWeek?: boolean;
  /** False leaves out all times of day. True adds them to weekdays and dates, too. */
  showTimeNextToDate?: boolean;
  /** Show a time in the future as "now". */
  dontShowFutureTimes?: boolean;
  /** The time belongs to a night: say "last night". */
  night?: boolean;
  granularity?: "day";
  /** Use the form "Monday's". */
  possessive?: boolean;
};

type RelativeTextParts = {
  now: Dayjs;
  strings: StringTable;
  formatTime(time: Dayjs): string;
  formatDate(time: Dayjs): string;
};

/** `changesAt` is when the text will no longer be true. */
export type RelativeText = { text: string; changesAt: Dayjs };

const HOURS_COUNTED = 6;
/** A night counts from the evening on which it begins until the next afternoon. */
const NIGHT_HOURS = 16;

function recentText(time: Dayjs, { now, strings }: RelativeTextParts): RelativeText | undefined {
  // Rounding goes towards zero, so less than a minute on either side gives 0: a time 30 seconds
  // ahead still counts as recent. From a full minute ahead on, the result is negative and the time
  // is left to `dayText`.
  const minutes = Math.trunc(now.diff(time, "minute", true));
  const hours = Math.floor(minutes / 60);
  if (minutes === 0) return { text: strings.relative_date_recently, changesAt: time.add(1, "minute") };
  if (minutes < 0 || hours >= HOURS_COUNTED) return undefined;
  if (hours === 0)
    return {
      text: substituteValues(strings.relative_date_x_minutes_ago, minutes),
      changesAt: time.add(minutes + 1, "minute"),
    };
  // 135 minutes give 2 hours, which hold until the third is full. At 5 hours the end is the sixth,
  // when `dayText` takes over.
  return {
    text:
      hours === 1
        ? strings.relative_date_one_hour_ago
        : substituteValues(strings.relative_date_x_hours_ago, hours),
    changesAt: time.add(hours + 1, "hour"),
  };
}

function dayText(
  time: Dayjs,
  day: Dayjs,
  options: RelativeTimeOptions & { isDayOnly: boolean },
  { now, strings, formatTime, formatDate }: RelativeTextParts,
): string {
  const { night, possessive, isDayOnly, showTimeNextToDate, showLastWeek = true } = options;
  const weekday = DAYS_OF_WEEK[day.day()];
  if (possessive) return strings[`time_week_${weekday}${night ? "_night" : ""}_possessive`];

  const daysAgo = daysBetween(day, now);
  if (night && daysAgo === 0) return strings.relative_date_tonight;
  if (night && daysAgo === 1) return strings.relative_date_last_night;
  if (daysAgo === 0)
    return isDayOnly
      ? strings.relative_date_today_no_time
      : substituteValues(strings.relative_date_today, formatTime(time));
  if (daysAgo === 1)
    return isDayOnly
      ? strings.relative_date_yesterday_no_time
      : substituteValues(strings.relative_date_yesterday, formatTime(time));

  const withTime = (text: string) => (showTimeNextToDate && !night ? `${text}, ${formatTime(time)}` : text);
  // Seven days back is the same weekday as today, so the names stop at six. Days ahead have a
  // negative count and end up as a date.
  if (daysAgo > 1 && daysAgo < 7)
    return withTime(capitalised(strings[`time_week_${weekday}${night ? "_night" : ""}`]));
  // On a Wednesday, Friday of the week before is 5 days ago and already has its name; Monday of
  // that week, 9 days ago, gets here.
  if (showLastWeek && !night && day.isSame(now.subtract(1, "week"), "week"))
    return strings.relative_date_last_week;
  return withTime(formatDate(day));
}

export function relativeText(
  given: Dayjs,
  options: RelativeTimeOptions,
  parts: RelativeTextParts,
): RelativeText {
  const { now } = parts;
  const { night, granularity, possessive, showTimeNextToDate, dontShowFutureTimes } = options;
  const isFuture = given.isAfter(now);
  const time = isFuture && dontShowFutureTimes ? now : given;
  const isDayOnly = granularity === "day" || Boolean(possessive) || showTimeNextToDate === false;
  const recent = isDayOnly || night ? undefined : recentText(time, parts);
  if (recent) return recent;
  // Taking off 16 hours puts a whole night on the date of its evening: Monday 22:00 and Tuesday
  // 07:00 both become Monday.
  const day = night ? time.subtract(NIGHT_HOURS, "hour") : time;
  const midnight = now.add(1, "day").startOf("day");
  // A time later today is looked at again when it arrives, since minutes can be counted from then
  // on. Otherwise the day count changes at the next midnight.
  return {
    text: dayText(time, day, { ...options, isDayOnly }, parts),
    changesAt: isFuture && given.isBefore(midnight) ? given : midnight,
  };
}
