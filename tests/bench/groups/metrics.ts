/*
 * Measures how long the metrics of one generated run take, as a ratio to a yardstick from the same
 * data: copying its time series with the timer stops taken out. The run and its details are built
 * once, when the module loads, and both benchmark lines use them. One line creates the summary,
 * table and graph metrics and draws the graphs; the other creates the graph metrics beforehand and
 * times only the drawing at finer zooms.
 */
import { availableGraphMetrics } from "@framework/Metrics/Graphs/availableGraphMetrics";
import type { GraphMetric } from "@framework/Metrics/Graphs/GraphMetric";
import { copyAndAdjustTimeSeries } from "@framework/Metrics/Series/pauseAdjustment";
import { TimerStopAdjuster } from "@framework/Metrics/Series/TimerStopAdjuster";
import { availableSummaryMetrics } from "@framework/Metrics/Summary/availableSummaryMetrics";
import { availableTableMetrics } from "@framework/Metrics/Tables/availableTableMetrics";
import type { ActivityDetails, TimeSeries } from "@framework/Records/ActivityDetails";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import { newTestApp } from "@tests/newTestApp";
import { type BenchLine, ratio, timed } from "../measuring";

const SECONDS = 18_000;
const SPEED = 2.9;
const VIEW_SAMPLES = 200;

const app = newTestApp();

/**
 * The totals agree with the pauses in the details. Timer stops of 300 + 200 = 500 seconds leave
 * 17,500 active seconds, and ten automatic pauses of 20 seconds leave 17,300 moving seconds.
 */
const run = {
  id: 1,
  activity_type_id_hx: 0,
  aggregates: {
    active_time_total: SECONDS - 500,
    moving_time_total: SECONDS - 700,
    distance_total: SECONDS * SPEED,
    speed_avg: SPEED,
    moving_speed_avg: SPEED,
    heartrate_avg: 141,
    cadence_avg: 84,
    steps_total: SECONDS * 2.8,
    climb_total: 300,
    descent_total: 300,
  },
} as ActivityRecord;

/** Nine series with a sample for each second. Parsed from a text, like those of the app. */
function createDetails(): ActivityDetails {
  const seconds = Array.from({ length: SECONDS }, (_, second) => second);
  const series = (valueAt: (second: number) => number): TimeSeries =>
    seconds.map((second) => [second, Math.round(100 * valueAt(second)) / 100]);
  const details: ActivityDetails = {
    links: { self: "/service/webapi/v2/activity/1" },
    extended: {
      activity: { lap_times: seconds.filter((second) => second % 345 === 0) },
      settings: { laps: {} },
    },
    time_series: {
      timer_stop: [
        [4000, 300],
        [9000, 200],
      ],
      auto_pause: Array.from({ length: 10 }, (_, i) => [1500 * i + 700, 20]),
      position: seconds.map((second) => [
        second,
        { lat: 52 + second / 99_991, lng: 5 + second / 99_989, elevation: 40 + 30 * Math.sin(second / 600) },
      ]),
      heartrate: series((second) => Math.round(141 + 20 * Math.sin(second / 90))),
      speed: series((second) => SPEED + Math.sin(second / 40)),
      cadence: series((second) => 84 + Math.round(3 * Math.sin(second / 50))),
      distance: series((second) => second * SPEED),
      trail_distance: series((second) => second * SPEED),
      steps: series((second) => 2 + (second % 2)),
      climb: series((second) => second / 60),
      descent: series((second) => second / 60),
    },
  };
  return JSON.parse(JSON.stringify(details));
}

const details = createDetails();

function copyEverySeries() {
  // The two lists of pauses are not series of samples, so they are left out and nine series
  // remain. One adjuster serves all nine copies.
  const { timer_stop, auto_pause: _, ...series } = details.time_series!;
  const adjuster = new TimerStopAdjuster(timer_stop);
  return Object.values(series).map((samples) => copyAndAdjustTimeSeries(samples as TimeSeries, adjuster));
}

const drawAll = (graphs: GraphMetric[], numberOfSamples: number) =>
  graphs.map(({ data, processor, rangeCalculator }) => {
    // The range comes from the processed samples, so it fits what is drawn and not the full data.
    const samples = processor(data, { numberOfSamples });
    return { samples, range: rangeCalculator({ data: samples, guideLines: 5 }) };
  });

/**
 * The metrics are created anew in each call, so their creation is part of the time.
 */
function showEverything() {
  const graphs = availableGraphMetrics(run, details, app);
  return [
    availableSummaryMetrics(run, details, true, app),
    availableTableMetrics(run, details, app),
    drawAll(graphs, VIEW_SAMPLES),
  ];
}

const comparedWithCopies = (work: (round: number) => unknown) =>
  ratio(
    (round) => timed(() => work(round)),
    () => timed(copyEverySeries),
  );

async function anotherZoom() {
  const graphs = availableGraphMetrics(run, details, app);
  // Even rounds draw 400 samples and odd rounds 600. Two rounds in a row thus never ask for the
  // same number, and a graph that kept its last result could not simply return it.
  return comparedWithCopies((round) => drawAll(graphs, VIEW_SAMPLES * (2 + (round % 2))));
}

export const lines: BenchLine[] = [
  {
    name: "details of a 5-hour run / copies of its series without pauses",
    limit: 3,
    measure: () => comparedWithCopies(showEverything),
  },
  { name: "its graphs at another zoom / the same copies", limit: 0.3, measure: anotherZoom },
];
