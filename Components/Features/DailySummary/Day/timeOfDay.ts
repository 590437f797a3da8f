/*
 * Chooses the title and the picture key for a summary from the time of its newest data. Only a
 * summary of today depends on the hour; any other day gets the general entry.
 */
import { type AppImpl, dayjs, type StringTable, type Time } from "@framework";

export type TimeRef =
  "weeHoursSummary" | "morningSummary" | "middaySummary" | "eveningSummary" | "dailySummary";

type TimeOfDay = { before: number; timeRef: TimeRef; title: keyof StringTable };

/**
 * Must stay in ascending order, because the first match wins. The limits are exclusive: 3:59 is
 * still "weeHoursSummary", 4:00 is "morningSummary", 11:00 "middaySummary" and 19:00
 * "eveningSummary". The last limit of 24 catches every remaining hour.
 */
const TIMES: TimeOfDay[] = [
  { before: 4, timeRef: "weeHoursSummary", title: "daily_summary__morning_title" },
  { before: 11, timeRef: "morningSummary", title: "daily_summary__morning_title" },
  { before: 19, timeRef: "middaySummary", title: "daily_summary__midday_title" },
  { before: 24, timeRef: "eveningSummary", title: "daily_summary__evening_title" },
];

/** Title of a day's summary. It depends on the hour up to which there are data. */
export function getTimeRef(app: AppImpl, date: Time) {
  const strings = app.strings();
  const time = dayjs(date);
  const found = time.isSame(dayjs(), "day") && TIMES.find(({ before }) => time.hour() < before);
  return found
    ? { timeRef: found.timeRef, title: strings[found.title], isToday: true }
    : { timeRef: "dailySummary" as const, title: strings.daily_summary__previous_day_title, isToday: false };
}
