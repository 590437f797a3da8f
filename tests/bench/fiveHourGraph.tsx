/*
 * Builds an interactive graph of heart rate and cadence from five hours of made-up samples, one
 * per second. The samples are computed once on loading, while each call creates its own test app
 * and element.
 */
import type { ActivityDetails, ActivityRecord, TimeSeries } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { KinetraGraph } from "@ui/Controls/Charts/Graph/KinetraGraph";
import type { StyleProp, ViewStyle } from "react-native";

const FIVE_HOURS = 18_000;

const measure = (value: (second: number) => number): TimeSeries =>
  Array.from({ length: FIVE_HOURS }, (_, second) => [second, value(second)]);

/**
 * The casts let the records hold just these fields, so a metric that needs others has to have them
 * added here.
 */
const activity = { activity_type_id_hx: 0, aggregates: { heartrate_avg: 130 } } as ActivityRecord;
const details = {
  time_series: {
    heartrate: measure((second) => Math.round(130 + 30 * Math.sin(second / 700) + (second % 5))),
    cadence: measure((second) => Math.round(80 + 10 * Math.sin(second / 300) + (second % 3))),
  },
} as ActivityDetails;

export function newFiveHourGraph(style: StyleProp<ViewStyle>) {
  const app = newTestApp();
  // Metrics are taken by position, so the names hold only while heart rate comes first and cadence
  // second.
  const [heartrate, cadence] = app.getMetrics().availableGraphMetrics(activity, details);
  return (
    <KinetraGraph
      strings={app.strings()}
      colorTheme="dark"
      primaryMetric={heartrate}
      secondaryMetric={cadence}
      primaryPlotGradient="heat"
      primaryPlotLineWidth={3}
      secondaryPlotLineWidth={1}
      showAxes
      showMin
      showMax
      showAverage
      showFadeOutEdges
      isInteractive
      style={style}
    />
  );
}
