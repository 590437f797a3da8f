/*
 * Groups the sample days into weekly chart sections and wraps sections as a chart metric, with
 * times in seconds.
 */
import type {
  DiscreteChartMetric,
  DiscreteChartSection,
} from "@ui/Controls/Charts/Periods/DiscreteChartMetric";
import { sampleDays } from "./sampleAccount";

export const DAY = 86_400;

type SampleDay = (typeof sampleDays)[number];
type Value = (day: SampleDay) => number | undefined;

const dateOf = (time: number) => new Date(time * 1000);
export const dayText = (time: number) => {
  const [weekday, ...date] = dateOf(time).toDateString().split(" ");
  return `${weekday}\n${date[1]} ${date[0]}`;
};

/** One section for each week, beginning on a Monday. */
export function getWeeks(...values: Value[]): DiscreteChartSection[] {
  const [{ time: first }] = sampleDays;
  // `getDay` counts from Sunday as 0, so a Wednesday, 3, goes back (3 + 6) % 7 = 2 days.
  const start = first - ((dateOf(first).getDay() + 6) % 7) * DAY;
  // The added second gives a last day that falls exactly on a Monday's start a week of its own.
  const weeks = Math.ceil((sampleDays[sampleDays.length - 1].time + 1 - start) / (7 * DAY));
  // Rounding to whole days evens out clock changes: 23 hours are 0.96 days and become 1.
  const days = sampleDays.map((day) => ({ ...day, x: start + Math.round((day.time - start) / DAY) * DAY }));
  return Array.from({ length: weeks }, (_, week) => {
    const from = start + week * 7 * DAY;
    const inWeek = days.filter(({ x }) => x >= from && x < from + 7 * DAY);
    return {
      start: from,
      length: 7,
      dataPoints: values.map((read) => inWeek.map((day) => ({ x: day.x, y: read(day) }))),
      dataPlotNames: [`week ${week + 1}`],
    };
  });
}

export function newMetric(
  data: DiscreteChartSection[],
  rest: Partial<DiscreteChartMetric> = {},
): DiscreteChartMetric {
  // The view opens a week before the last section, so at least one section is needed, and `rest`
  // can replace any member.
  const last = data[data.length - 1];
  return {
    dataProvider: () => ({ data, dataVersion: 1 }),
    labelsProvider: () =>
      data.flatMap(({ dataPoints }) => dataPoints[0]).map(({ x }) => ({ x, label: dayText(x) })),
    dataStartX: data[0].start,
    dataEndX: last.start + 6 * DAY,
    viewportStartX: last.start - 7 * DAY,
    yValueFormatter: (value) => Math.round(value).toLocaleString("en"),
    ...rest,
  };
}
