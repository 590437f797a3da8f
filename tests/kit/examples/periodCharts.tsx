/*
 * Shows the discrete chart in its different styles, on weeks of sample data. `getWeeks` turns the
 * sample days into sections, `newMetric` or `newMonth` wraps them as a metric, and the table
 * `charts` pairs each metric with the props that differ from `common`. `Chart` then draws one
 * entry and prints the period and the day that the chart reports back.
 */
import { niceRange } from "@framework/Metrics/Quantities/niceRange";
import type {
  DiscreteChartMetric,
  DiscreteChartSection,
} from "@ui/Controls/Charts/Periods/DiscreteChartMetric";
import { KinetraDiscreteChart } from "@ui/Controls/Charts/Periods/KinetraDiscreteChart";
import type { KinetraDiscreteChartProps } from "@ui/Controls/Charts/Periods/KinetraDiscreteChartProps";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { type ComponentProps, useState } from "react";
import { View } from "react-native";
import type { Example } from "../Example";
import { DAY, dayText, getWeeks, newMetric } from "../sampleWeeks";

/** Four weeks, with a label at the start of each. */
const newMonth = (data: DiscreteChartSection[], rest: Partial<DiscreteChartMetric> = {}) =>
  newMetric(data, {
    // There is one label for each section here, where `newMetric` has one for each day. The view
    // begins four sections before the end, so the data must have at least four.
    labelsProvider: () => data.map(({ start }) => ({ x: start, label: dayText(start) })),
    viewportStartX: data[data.length - 4].start,
    ...rest,
  });

const steps = getWeeks(({ steps_total }) => steps_total);
/**
 * Sleep is in seconds and is shown in hours: 27000 gives 7.5. A day without sleep counts as 0,
 * while missing steps stay undefined.
 */
const stepsAndSleep = getWeeks(
  ({ steps_total }) => steps_total,
  ({ sleep_asleep_daily = 0 }) => sleep_asleep_daily / 3600,
);
const weights = getWeeks(({ weight_daily }) => weight_daily);
/**
 * The plots are stacked by adding up: fat 20 and muscle 45 give 20 and 65, which leaves 35 below
 * the maximum of 100 set for the areas. If either value is missing, the second plot has no value
 * for that day. The third name has no plot of its own.
 */
const body = getWeeks(
  ({ fat_daily }) => fat_daily,
  ({ fat_daily, muscle_daily }) => fat_daily && muscle_daily && fat_daily + muscle_daily,
).map((week) => ({ ...week, dataPlotNames: ["Fat", "Muscle", "Water"] }));

/**
 * `satisfies` checks the props yet keeps their literal types. An entry's own props are spread
 * after these and replace them whole, so `metricVisuals` is never merged.
 */
const common = {
  metricVisuals: [{ chartType: "bar", colorType: "progress" }],
  primaryMetricIndex: 0,
  timeUnitLength: DAY,
  timeUnitsPerPage: 7,
  colorTheme: "light",
  isInteractive: true,
  animateYScale: true,
  showAxes: true,
  getNiceRange: niceRange,
  style: { height: 240 },
} satisfies Omit<KinetraDiscreteChartProps, "metric">;

/** Shows below the chart what it reports. */
function Chart(props: Partial<KinetraDiscreteChartProps> & Pick<KinetraDiscreteChartProps, "metric">) {
  const [section, setSection] = useState(0);
  // Undefined until the chart first reports a day, and again whenever it reports none; the text
  // then says "between two days".
  const [x, setX] = useState<number>();
  return (
    <View>
      <KinetraDiscreteChart {...common} {...props} onSectionChanged={setSection} onSnapToX={setX} />
      <KinetraLabel
        style={{ color: "#ffffff" }}
      >{`period ${section}, ${x ? dayText(x).replace("\n", " ") : "between two days"}`}</KinetraLabel>
    </View>
  );
}

/**
 * A list of one, for charts that show just the primary metric at index 0.
 */
const visual = (chartType: "dot" | "curve" | "curve-with-past" | "inverse-curve-with-past" | "area") => [
  { chartType, colorType: "heat" as const },
];

/**
 * Name, props and, optionally, whether the background is dark. The entry with two metrics needs
 * two visuals, because its secondary index is 1.
 */
const charts: [string, ComponentProps<typeof Chart>, boolean?][] = [
  ["bars", { label: "Steps", metric: newMetric(steps, { valuesRange: { overAchievement: 10_000 } }) }],
  [
    "bars over the week before",
    { label: "Steps", metric: newMetric(steps, { useSecondaryMetric: true }), showPreviousPeriod: true },
  ],
  [
    "two metrics on dark",
    {
      label: "Steps and sleep",
      metric: newMetric(stepsAndSleep),
      metricVisuals: [{ chartType: "bar" }, { chartType: "dot", colorType: "heat" }],
      secondaryMetricIndex: 1,
      colorTheme: "dark",
    },
    true,
  ],
  ["dots", { label: "Weight", metric: newMetric(weights), metricVisuals: visual("dot") }],
  [
    "a curve",
    { label: "Weight", metric: newMonth(weights), metricVisuals: visual("curve"), timeUnitsPerPage: 28 },
  ],
  [
    "a curve over the week before",
    {
      label: "Steps",
      metric: newMetric(steps),
      metricVisuals: visual("curve-with-past"),
      showPreviousPeriod: true,
      showPointIndicators: true,
    },
  ],
  [
    "areas",
    {
      label: "Body composition",
      metric: newMonth(body, { valuesRange: { max: 100 } }),
      metricVisuals: visual("area"),
      fillTopArea: true,
      timeUnitsPerPage: 28,
    },
  ],
];

export const examples: Example[] = charts.map(([name, props, isDark]) => ({
  name: `KinetraDiscreteChart with ${name}`,
  element: <Chart {...props} />,
  isDark,
}));
