/*
 * Draws the activity graphs in their various sizes, from sample activities and from made-up corner
 * cases. For the samples, a Kind predicate picks an activity, getGraphs asks the app for its
 * metrics, and Sample hands the result to a render function, where withPauses and pair turn it
 * into props. The corner cases skip the samples: newMetric takes a real metric and swaps in the
 * data to be drawn. All of them share one test app and its strings.
 */
import type { ActivityDetails, ActivityRecord, GraphMetric } from "@framework";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraCardGraph } from "@ui/Controls/Charts/ActivityGraphs/KinetraCardGraph";
import { KinetraLargeGraph } from "@ui/Controls/Charts/ActivityGraphs/KinetraLargeGraph";
import { KinetraMediumGraph } from "@ui/Controls/Charts/ActivityGraphs/KinetraMediumGraph";
import {
  KinetraOverlayGraph,
  type KinetraOverlayGraphProps,
} from "@ui/Controls/Charts/ActivityGraphs/KinetraOverlayGraph";
import { KinetraSmallGraph } from "@ui/Controls/Charts/ActivityGraphs/KinetraSmallGraph";
import { KinetraGraph } from "@ui/Controls/Charts/Graph/KinetraGraph";
import { type ReactNode, useState } from "react";
import { newTestApp } from "../../newTestApp";
import type { Example } from "../Example";
import { findActivity } from "../sampleActivities";

const app = newTestApp();
const strings = app.strings();

type Kind = Parameters<typeof findActivity>[0];

/**
 * Indexes the metrics by type so that an example can ask for metrics.pace by name. The record is
 * partial because an activity need not have each type; if two metrics had the same type, the later
 * one would win.
 */
function getGraphs(kind: Kind) {
  const { activity, details } = findActivity(kind);
  const metrics = app.getMetrics().availableGraphMetrics(activity, details);
  const byType: Partial<Record<GraphMetric["type"], GraphMetric>> = Object.fromEntries(
    metrics.map((metric) => [metric.type, metric]),
  );
  return { details, metrics: byType };
}
type Graphs = ReturnType<typeof getGraphs>;

/**
 * Looks the activity up once, on the first render, so a kind that changes later has no effect. The
 * children are a function because they need the graphs found here.
 */
function Sample({ kind, children }: { kind: Kind; children(graphs: Graphs): ReactNode }) {
  const [graphs] = useState(() => getGraphs(kind));
  return children(graphs);
}

/**
 * Falls back to speed when there is no pace. The assertion means that the chosen activity must
 * have one of the two; elevation may be missing, and then there is no secondary graph.
 */
const pair = ({ metrics }: Graphs) => ({
  primaryMetric: (metrics.pace ?? metrics.speed)!,
  secondaryMetric: metrics.elevation,
});

/**
 * Makes 60 samples of [seconds, value], one a minute: minute 2 gives [120, measure(2)] and the
 * last one is at 3540.
 */
const minutes = (measure: (minute: number) => number) =>
  Array.from({ length: 60 }, (_, minute): [number, number] => [60 * minute, measure(minute)]);

/**
 * A single speed sample and an average are enough input here to get a metric from the app. Its
 * data is then replaced, so everything else about the metric comes from the app's own code.
 */
function newMetric(data: GraphMetric["data"]) {
  const activity = { activity_type_id_hx: 0, aggregates: { speed_avg: 3 } } as ActivityRecord;
  const details = { time_series: { speed: [[0, 3]] } } as unknown as ActivityDetails;
  const [pace] = app.getMetrics().availableGraphMetrics(activity, details);
  return { ...pace, data };
}

/** Highlights its splits one after the other. */
function Overlay(graph: Omit<KinetraOverlayGraphProps, "onLensValuesChanged">) {
  // Undefined means no highlight. The first press selects split 0, seconds 0 to 600, the next 600
  // to 1200, and after split 3 it returns to 0.
  const [split, setSplit] = useState<number>();
  const [time, setTime] = useState<number | null>(null);
  return (
    <>
      <KinetraOverlayGraph
        {...graph}
        primaryMetricValue={graph.primaryMetric.value}
        secondaryMetricValue={graph.secondaryMetric?.value}
        highlight={split === undefined ? undefined : { start: 600 * split, end: 600 * (split + 1) }}
        onLensValuesChanged={setTime}
        style={{ height: 240, marginHorizontal: -16 }}
      />
      <KinetraButton onPress={() => setSplit(split === undefined ? 0 : (split + 1) % 4)}>
        {`Next split, lens at ${time ?? "none"}`}
      </KinetraButton>
    </>
  );
}

/**
 * Matches rides with a total above 18000; a missing total counts as 0 and so does not match.
 */
const ride: Kind = ({ full_type, aggregates }) =>
  full_type === "CYCLE" && (aggregates?.elapsed_time_total ?? 0) > 5 * 3600;
const run: Kind = ({ full_type }) => full_type === "RUN";

const withPauses = ({ details }: Graphs) => ({ strings, autoPauseSegments: details.time_series?.auto_pause });

/**
 * The gap drops the samples from 1200 to 1980 seconds, 14 of the 60. The NaN case blanks every
 * seventh minute from 0 to 56, the very first sample included, and the reversed case starts at
 * 3540 and ends at 0.
 */
const cornerCases: [name: string, data: GraphMetric["data"]][] = [
  ["nothing measured", []],
  ["one sample", [[0, 3]]],
  ["equal values", minutes(() => 3)],
  ["a gap", minutes((minute) => 3 + Math.sin(minute)).filter(([time]) => time < 1200 || time > 2000)],
  ["values that are none", minutes((minute) => (minute % 7 ? 3 + Math.sin(minute) : Number.NaN))],
  ["times out of order", minutes((minute) => 3 + Math.sin(minute)).reverse()],
];

export const examples: Example[] = [
  {
    name: "KinetraLargeGraph of a day-long ride",
    isDark: true,
    element: (
      <Sample kind={ride}>
        {(graphs) => (
          <KinetraLargeGraph
            {...withPauses(graphs)}
            title="All day in the saddle"
            subtitle="Monday, 8 June"
            availableMetrics={Object.values(graphs.metrics)}
            primaryMetric={graphs.metrics.heartrate!}
            secondaryMetric={graphs.metrics.elevation}
            style={{ height: 560, marginHorizontal: -16 }}
          />
        )}
      </Sample>
    ),
  },
  {
    name: "KinetraOverlayGraph",
    isDark: true,
    element: <Sample kind={run}>{(graphs) => <Overlay {...withPauses(graphs)} {...pair(graphs)} />}</Sample>,
  },
  {
    name: "KinetraMediumGraph",
    isDark: true,
    element: (
      <Sample kind={run}>
        {(graphs) => (
          <KinetraMediumGraph
            {...withPauses(graphs)}
            {...pair(graphs)}
            style={{ height: 260, marginHorizontal: -16 }}
          />
        )}
      </Sample>
    ),
  },
  {
    name: "KinetraCardGraph",
    element: (
      <Sample kind={run}>
        {({ metrics }) => (
          <KinetraCardGraph strings={strings} primaryMetric={metrics.pace!} style={{ height: 160 }} />
        )}
      </Sample>
    ),
  },
  {
    name: "KinetraSmallGraph",
    element: (
      <Sample kind={run}>
        {(graphs) =>
          Object.values(graphs.metrics).map((metric) => (
            <KinetraSmallGraph key={metric.type} {...withPauses(graphs)} primaryMetric={metric} />
          ))
        }
      </Sample>
    ),
  },
  ...cornerCases.map(([name, data]) => ({
    name: `KinetraGraph with ${name}`,
    element: (
      <KinetraGraph
        strings={strings}
        colorTheme="light"
        primaryMetric={newMetric(data)}
        primaryPlotLineWidth={2}
        showMin
        showMax
        showAverage
        isInteractive
        style={{ height: 100 }}
      />
    ),
  })),
];
