/*
 * Turns tracked values into chart sections and labels. Measurements are sorted and cut into
 * calendar periods; goal tracking does this for each series and stacks the results. The chart of
 * two periods works differently: it cuts one series at a given day into two sections of equal
 * length. Insight splits can be joined into such a series first.
 */
import {
  type AppImpl,
  type Dayjs,
  dayjs,
  daysBetween,
  getMetricTypeForTrackingType,
  type Insight,
  type InsightSplit,
  type TrackedValue,
  type TrackingSeries,
  type TrackingType,
} from "@framework";
import { getChartPeriod } from "../Rules/insightPeriods";
import { type ChartSection, createLabels, createSections, type Plot } from "./sections";

export function createDiscreteChartDataForMeasurementInsight(
  insight: Insight,
  values: TrackedValue[] = [],
): ChartSection[] {
  // `map` has already made a new array, so sorting in place does not disturb the caller's values.
  const ordered = values
    .map(({ time, value }) => ({ time: time.valueOf(), value }))
    .sort((a, b) => a.time - b.time);
  return createSections(ordered, getChartPeriod(insight));
}

/** `values` have the oldest first. */
export function createDiscreteChartLabelsForMeasurementsInsight(insight: Insight, values: TrackedValue[]) {
  const [first, last] = [values[0], values.at(-1)];
  return first && last ? createLabels(first.time, last.time, getChartPeriod(insight)) : [];
}

/** The height of the line at `x`, which may lie between two points. */
function heightAt(x: number, plot: Plot): number {
  // Looks for a point strictly after `x`, so a point exactly at `x` becomes the left end and gives
  // its own height.
  const after = plot.findIndex((point) => point.x > x);
  // After the last point its height holds on; an empty plot counts as 0.
  if (after < 0) return plot.at(-1)?.y ?? 0;
  if (after === 0) return plot[0].y;
  // Between 20 on the 1st and 22 on the 3rd, the 2nd gives 20 + 2 * 1 / 2 = 21. `right.x` is
  // greater than `x` and `left.x` is not, so the divisor cannot be 0.
  const [left, right] = [plot[after - 1], plot[after]];
  return left.y + ((right.y - left.y) * (x - left.x)) / (right.x - left.x);
}

function plotName(app: AppImpl, { type, values }: TrackingSeries) {
  const metric = app.getMetrics().getMetricForType(getMetricTypeForTrackingType(type));
  const last = values.at(-1);
  if (!metric || !last) return "";
  const { metric_value_unit_pair } = app.strings();
  return app
    .getLocalizer()
    .substituteValues(metric_value_unit_pair, metric.getName(), metric.formatValueAndUnit(last.value));
}

/** Stacks the series on top of one another. */
export function createDiscreteChartDataForGoalTrackingInsight(
  app: AppImpl,
  insight: Insight,
  series: TrackingSeries[],
): ChartSection[] {
  const dataPlotNames = series.map((one) => plotName(app, one));
  const sections: ChartSection[] = [];
  for (const { values } of series)
    for (const section of createDiscreteChartDataForMeasurementInsight(insight, values)) {
      // Sections belong together if their calendar period starts at the same time, whatever days
      // the values fall on.
      const below = sections.find(({ start }) => start === section.start);
      if (!below) {
        // Nothing lies below in this period, so the series stands on the ground and later ones are
        // stacked on it.
        sections.push({ ...section, dataPlotNames });
        continue;
      }
      // The last plot already includes those beneath it, so adding its height is enough.
      const top = below.dataPoints.at(-1)!;
      below.dataPoints.push(section.dataPoints[0].map(({ x, y }) => ({ x, y: y + heightAt(x, top) })));
    }
  return sections;
}

export function createDiscreteChartLabelsForGoalTrackingInsight(insight: Insight, series: TrackingSeries[]) {
  if (!series.length) return [];
  // The start comes from the first series and the end from the last one; now stands in for a
  // missing value.
  const first = series[0].values[0]?.time ?? dayjs();
  const last = series.at(-1)!.values.at(-1)?.time ?? dayjs();
  return createLabels(first, last, getChartPeriod(insight));
}

/** The days of the current period, after those of the period before. */
export function createDiscreteChartDataForTracking(
  tracking: TrackingSeries | undefined,
  previousPeriodStart: Dayjs,
  currentPeriodStart: Dayjs,
): ChartSection[] {
  if (!tracking?.values) return [];
  const length = daysBetween(previousPeriodStart, currentPeriodStart);
  // Compares whole days, so a value from any hour of the starting day belongs to the current
  // period.
  const isBefore = ({ time }: TrackedValue) => time.isBefore(currentPeriodStart, "day");
  const section = (start: Dayjs, values: TrackedValue[]): ChartSection => ({
    start: start.unix(),
    length,
    dataPoints: [values.map(({ time, value }) => ({ x: time.unix(), y: value }))],
  });
  return [
    section(previousPeriodStart, tracking.values.filter(isBefore)),
    section(
      currentPeriodStart,
      tracking.values.filter((value) => !isBefore(value)),
    ),
  ];
}

const valuesOf = (split: InsightSplit | null | undefined) => (split?.type === "values" ? split.values : []);

export function createTrackingFromInsightSplits(
  type: TrackingType,
  currentSplit: InsightSplit | null | undefined,
  previousSplit: InsightSplit | null | undefined,
): TrackingSeries {
  // The previous period goes first, so the values run from old to new if each split does.
  const values = [...valuesOf(previousSplit), ...valuesOf(currentSplit)];
  return { type, unit: values[0]?.unit ?? "", values };
}
