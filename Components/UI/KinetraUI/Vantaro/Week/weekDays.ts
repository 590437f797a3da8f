/*
 * Names the days under the week graph, in an order that ends with today.
 */
import { type AppImpl, dayjs, type StringTable } from "@framework";

export type FitScoreGraphDay = { longDay: string; day: string; shortDay: string };

const WEEKDAYS = ["sunday", "monday", "tuesday", "wednesday", "thursday", "friday", "saturday"] as const;

export const NUMBER_OF_DAYS_IN_A_WEEK = 7;
export const TODAY_INDEX = 6;

/** The last seven days. Today is the last one. */
export function rollingWeek(strings: StringTable, today = dayjs()): FitScoreGraphDay[] {
  return WEEKDAYS.map((_, index) => {
    // On a Wednesday `day()` is 3: index 0 gives (3 + 1 + 0) % 7 = 4, Thursday, and index 6 gives
    // 10 % 7 = 3, Wednesday.
    const weekday = WEEKDAYS[(today.day() + 1 + index) % NUMBER_OF_DAYS_IN_A_WEEK];
    return {
      longDay: strings[`time_week_${weekday}`],
      day: strings[`time_week_${weekday}_short`],
      shortDay: strings[`time_week_${weekday}_single_character`],
    };
  });
}

export const todayText = (app: AppImpl) => app.strings().goals_timeframe_today;
