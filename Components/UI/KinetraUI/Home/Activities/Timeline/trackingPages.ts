import { type PeriodDescription, SUMMARY_TYPES, type TrackingSeries } from "@framework";

const WEEK = 7 * 24 * 60 * 60 * 1000;
const PAGE_WEEKS = 4;

export const FIRST_PAGE = PAGE_WEEKS - 1;

/** The line of a day does without its VO2max. */
const DAILY_SUMMARY_TRACKING_TYPES = SUMMARY_TYPES.filter((type) => type !== "vo2_max");

/** The `count` weeks from the one that lies `offsetCount` weeks back. */
export const pageOf = (offsetCount: number, count = PAGE_WEEKS) => ({
  types: DAILY_SUMMARY_TRACKING_TYPES,
  useLastDataTime: false,
  period: { period: "week", offsetPeriod: "week", offsetCount, count } satisfies PeriodDescription,
});

/** How many weeks back the pages have to reach for a month that began then. */
export const weeksNeededFor = (start: Date, now = Date.now()) =>
  Math.ceil((now - start.getTime()) / WEEK / PAGE_WEEKS) * PAGE_WEEKS + FIRST_PAGE;

const firstTime = ({ values }: TrackingSeries) => values[0]?.time.valueOf() ?? 0;

/** Pages come newest first, their values oldest first; the result has one series a type, newest value first. */
export function mergePages(pages: TrackingSeries[]): TrackingSeries[] {
  const types = new Set(pages.map(({ type }) => type));
  return [...types].map((type) => {
    const ofType = pages.filter((page) => page.type === type);
    const once = new Map(ofType.toReversed().map((page) => [firstTime(page), page]));
    return { ...ofType[0], values: [...once.values()].flatMap(({ values }) => values).reverse() };
  });
}
