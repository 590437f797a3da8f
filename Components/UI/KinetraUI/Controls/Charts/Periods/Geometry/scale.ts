import { isEqual } from "@framework";
import type { KinetraDiscreteChartProps } from "../KinetraDiscreteChartProps";
import type { ChartSection } from "./sections";
import { getValueRange, type ValueRange } from "./valueRange";
import { toDataX, type Viewport } from "./viewport";

/** One for each metric. */
export type Ranges = (ValueRange | undefined)[];

/** Index of the primary metric, then of the secondary one. */
export type ShownMetrics = [number | undefined, number | undefined];

const GUIDES = 4;

export const getShownMetrics = ({
  primaryMetricIndex,
  secondaryMetricIndex,
}: KinetraDiscreteChartProps): ShownMetrics => [
  primaryMetricIndex ?? undefined,
  secondaryMetricIndex ?? undefined,
];

const isPresent = (metric?: number): metric is number => metric !== undefined;

function getFixedRange({ metric: { valuesRange } }: KinetraDiscreteChartProps): ValueRange | undefined {
  const { min = 0, max = 0 } = valuesRange ?? {};
  return min || max ? { min, max } : undefined;
}

/** Undefined if the metric has no round scale for these values. */
function toNiceRange({ getNiceRange }: KinetraDiscreteChartProps, range: ValueRange, metric: number) {
  if (!getNiceRange) return range;
  const { rangeMin, rangeMax } = getNiceRange(range.min, range.max, GUIDES, metric) ?? {};
  return Number.isFinite(rangeMin) && Number.isFinite(rangeMax)
    ? ({ min: rangeMin, max: rangeMax } as ValueRange)
    : undefined;
}

const visualOf = ({ metricVisuals }: KinetraDiscreteChartProps, metric: number) =>
  metricVisuals[metric] ?? {};

/** The scale for the part in which the chart opens. */
export function getInitialRanges(props: KinetraDiscreteChartProps, sections: ChartSection[]): Ranges {
  const { dataStartX, viewportStartX, dataEndX } = props.metric;
  const span = { from: props.showPreviousPeriod ? dataStartX : viewportStartX, to: dataEndX };
  const ranges: Ranges = [];
  for (const metric of getShownMetrics(props).filter(isPresent)) {
    const range = getValueRange(sections, metric, visualOf(props, metric), span);
    ranges[metric] = getFixedRange(props) ?? toNiceRange(props, range, metric) ?? range;
  }
  return ranges;
}

type ScaleInput = {
  props: KinetraDiscreteChartProps;
  sections: ChartSection[];
  view: Viewport;
  /** The scales on the screen now. */
  ranges: Ranges;
  shown: ShownMetrics;
  /** The result of the last change. */
  lastTarget: Ranges;
};

/** The old and the new scale of each metric. If the user has exchanged one metric, the other one keeps its scale. */
export function getScaleChange({ props, sections, view, ranges, shown, lastTarget }: ScaleInput) {
  const from = [...ranges];
  const to = [...ranges];
  const next = getShownMetrics(props);
  const wasExchanged = !isEqual(next, shown);
  const fixed = getFixedRange(props);
  const span = {
    from: toDataX(view, props.showPreviousPeriod ? -view.width : 0),
    to: toDataX(view, view.width),
  };
  for (const [position, metric] of next.entries()) {
    if (!isPresent(metric)) continue;
    const isKept = wasExchanged && metric === shown[position];
    const raw = getValueRange(sections, metric, visualOf(props, metric), span);
    from[metric] ??= raw;
    to[metric] = fixed ?? ((isKept && lastTarget[metric]) || toNiceRange(props, raw, metric) || from[metric]);
    if (fixed) from[metric] = fixed;
  }
  return { from, to, shown: next };
}
