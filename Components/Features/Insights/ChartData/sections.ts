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
  /** Nothing: it opens its period, and draws no point. */
  value: number | null | undefined;
};

type Options = {
  /** One bar for each day, or month of a year, with the sum of what falls into it. */
  isHistogram?: boolean;
  /** Each section begins again at 0. */
  isCumulative?: boolean;
};

function slotsOf(start: Dayjs, end: Dayjs, period: ChartPeriod): Plot {
  const unit = period === "year" ? "month" : "day";
  const slots: Plot = [];
  for (let slot = start; slot.isBefore(end); slot = slot.add(1, unit)) slots.push({ x: slot.unix(), y: 0 });
  return slots;
}

/** One section for each calendar period from the first value to the last, also where nothing happened. */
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
    points = isHistogram ? slotsOf(start, end, period) : [];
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

/** For an axis: where each day, or month of a year, begins. */
export function createLabels(first: Dayjs, last: Dayjs, period: ChartPeriod) {
  const today = dayjs().endOf("day");
  const end = last.endOf(period);
  const until = end.isAfter(today) ? today : end;
  const labels: { x: number; label: string }[] = [];
  const unit = period === "year" ? "month" : "day";
  for (let time = first.startOf(period); time.isBefore(until); time = time.add(1, unit))
    labels.push({ x: time.unix(), label: LABELS[period](time) });
  return labels;
}

const weekday = (time: Dayjs) => time.format("ddd\nD");

const LABELS: Record<ChartPeriod, (time: Dayjs) => string> = {
  day: weekday,
  week: weekday,
  month(time) {
    if (time.date() === 1) return time.format("D\nMMM");
    return time.date() % 2 ? time.format("D") : "";
  },
  year: (time) => time.format(time.month() === 0 ? "MMM\nYYYY" : "MMM"),
};
