import { type Dayjs, dayjs, daysBetween } from "@framework";
import type {
  DiscreteChartPoint,
  DiscreteChartSection,
} from "@ui/Controls/Charts/Periods/DiscreteChartMetric";
import type { ChartPeriod } from "../Rules/insightPeriods";

export type Plot = Required<DiscreteChartPoint>[];
export type ChartSection = Omit<DiscreteChartSection, "dataPoints"> & { dataPoints: Plot[] };

export type ChartValue = {
  /** In milliseconds. */
  time: number;
  /** Without a value the period gets a section, but no point. */
  value: number | null | undefined;
};

type Options = {
  /** Adds up the values of each day (of each month, if the period is a year) to one bar. */
  isHistogram?: boolean;
  /** Each section starts again at 0. */
  isCumulative?: boolean;
};

/**
 * Start of each day, or of each month if the period is a year. Uses `Date`, because thousands of Dayjs
 * objects are too slow.
 */
function slotsBetween(start: Dayjs, end: Dayjs, period: ChartPeriod): Date[] {
  const [year, month, date] = [start.year(), start.month(), start.date()];
  const slots: Date[] = [];
  for (let at = 0; ; at++) {
    const slot = period === "year" ? new Date(year, month + at, 1) : new Date(year, month, date + at);
    if (slot.valueOf() >= end.valueOf()) return slots;
    slots.push(slot);
  }
}

const toSeconds = (time: Date) => time.valueOf() / 1000;

/** A section for each calendar period from the first value to the last, even if it has no values. */
export function createSections(
  values: ChartValue[],
  period: ChartPeriod,
  { isHistogram, isCumulative }: Options = {},
): ChartSection[] {
  const sections: ChartSection[] = [];
  let next = Number.NEGATIVE_INFINITY;
  let points: Plot = [];
  let total = 0;

  const open = (start: Dayjs) => {
    const end = start.add(1, period);
    next = end.valueOf();
    points = isHistogram
      ? slotsBetween(start, end, period).map((slot) => ({ x: toSeconds(slot), y: 0 }))
      : [];
    total = 0;
    sections.push({ start: start.unix(), length: daysBetween(start, end), dataPoints: [points] });
  };

  for (const { time, value } of values) {
    if (!sections.length) open(dayjs(time).startOf(period));
    while (time >= next) open(dayjs(next));
    if (value == null) continue;
    total += value;
    const x = Math.floor(time / 1000);
    if (isHistogram) points.findLast((slot) => slot.x <= x)!.y += value;
    else points.push({ x, y: isCumulative ? total : value });
  }
  return sections;
}

export const withoutEmptyStart = (sections: ChartSection[]): ChartSection[] => {
  const first = sections.findIndex(({ dataPoints }) => dataPoints.some((plot) => plot.length > 0));
  return sections.slice(first < 0 ? -1 : first);
};

/** Labels for the start of each day, or of each month if the period is a year. */
export function createLabels(first: Dayjs, last: Dayjs, period: ChartPeriod) {
  const today = dayjs().endOf("day");
  const end = last.endOf(period);
  const until = end.isAfter(today) ? today : end;
  return slotsBetween(first.startOf(period), until, period).map((slot) => ({
    x: toSeconds(slot),
    label: LABELS[period](slot),
  }));
}

const weekday = (day: Date) => dayjs(day).format("ddd\nD");

const LABELS: Record<ChartPeriod, (slot: Date) => string> = {
  day: weekday,
  week: weekday,
  month(day) {
    const date = day.getDate();
    if (date === 1) return dayjs(day).format("D\nMMM");
    return date % 2 ? String(date) : "";
  },
  year: (month) => dayjs(month).format(month.getMonth() === 0 ? "MMM\nYYYY" : "MMM"),
};
