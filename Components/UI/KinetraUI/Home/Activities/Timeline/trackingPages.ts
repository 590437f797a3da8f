import { type PeriodDescription, SUMMARY_TYPES, type TrackingSeries } from "@framework";

const WEEK = 7 * 24 * 60 * 60 * 1000;
const PAGE_WEEKS = 4;

export const FIRST_PAGE = PAGE_WEEKS - 1;

/** The line of a day does not show VO2max. */
const DAILY_SUMMARY_TRACKING_TYPES = SUMMARY_TYPES.filter((type) => type !== "vo2_max");

/** `count` weeks in a row; the last of them was `offsetCount` weeks ago. */
export const pageOf = (offsetCount: number, count = PAGE_WEEKS) => ({
  types: DAILY_SUMMARY_TRACKING_TYPES,
  useLastDataTime: false,
  period: { period: "week", offsetPeriod: "week", offsetCount, count } satisfies PeriodDescription,
});

/** How many weeks to load so that the month that began at `start` is complete. */
export const weeksNeededFor = (start: Date, now = Date.now()) =>
  Math.ceil((now - start.getTime()) / WEEK / PAGE_WEEKS) * PAGE_WEEKS + FIRST_PAGE;

const firstTime = ({ values }: TrackingSeries) => values[0]?.time.valueOf() ?? 0;

/**
 * Joins pages to one series for each type. Pages have the newest first, their values the oldest first; the
 * result has the newest first.
 */
export function mergePages(pages: TrackingSeries[]): TrackingSeries[] {
  const types = new Set(pages.map(({ type }) => type));
  return [...types].map((type) => {
    const ofType = pages.filter((page) => page.type === type);
    const once = new Map(ofType.toReversed().map((page) => [firstTime(page), page]));
    return { ...ofType[0], values: [...once.values()].flatMap(({ values }) => values).reverse() };
  });
}
