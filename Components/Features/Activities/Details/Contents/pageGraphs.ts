/*
 * Chooses which graphs the page shows and which two are drawn together. getPageGraphs collects all
 * graphs once and derives the lists for statistics and full screen from them. getStatsPairs then
 * gives each graph of the statistics a second one through getSecondaryGraph, which searches the
 * complete list and may thus pick a graph that the statistics leave out. If there is no map, one
 * of the pairs becomes the hero at the top.
 */
import { getWorkoutMetric } from "@features/Activities/Workouts/getWorkoutMetric";
import { getWorkoutSeries } from "@features/Activities/Workouts/WorkoutSeries";
import {
  type ActivityDetails,
  type ActivityRecord,
  ActivityTypeConsts,
  type ActivityWorkout,
  type AppImpl,
  type BarChartMetric,
  type GraphMetric,
} from "@framework";
import type { ActivityFeature } from "@ui/ActivityFeature";
import { isAboveZero } from "./summaryValues";

export type GraphPair = { primaryMetric: GraphMetric; secondaryMetric: GraphMetric | null };

export type PageGraphs = {
  all: GraphMetric[];
  /** The graphs for this sport's statistics. */
  stats: GraphMetric[];
  fullScreen: GraphMetric[];
  bars: BarChartMetric[];
};

/**
 * Leading signs or letters are cut off first, so "-2" is not zero. "0:00" is, while "--" has no
 * digit and does not count as zero, which keeps its graph.
 */
const isZero = (text: string) => /\d/.test(text) && !isAboveZero(text.replace(/^\D+/, ""));

export function getPageGraphs(
  app: AppImpl,
  activity: ActivityRecord,
  details: ActivityDetails,
  workout: ActivityWorkout | null,
  feature: ActivityFeature | undefined,
): PageGraphs {
  const metrics = app.getMetrics();
  // Without a feature there are no types: `stats` and `bars` stay empty, and `fullScreen` can hold
  // only the workout.
  const types = feature?.getStatsMetrics() ?? [];
  const movingDuration = metrics.getPreferredValueOfMetric("duration", activity);
  const recorded = metrics.availableGraphMetrics(activity, details, workout);
  // The workout's graph comes first, and the filters below keep that order.
  const all = workout
    ? [
        getWorkoutMetric(app, activity, getWorkoutSeries(details), workout, recorded, movingDuration),
        ...recorded,
      ]
    : recorded;
  return {
    all,
    stats: all.filter(({ type, value }) => types.includes(type) && !isZero(value)),
    fullScreen: all.filter(({ type }) => types.includes(type) || type === "workout"),
    bars: types.includes("heartrate") ? metrics.availableBarChartMetrics(activity) : [],
  };
}

/** The graph behind `primary`, or behind the map if there is no primary one. */
export function getSecondaryGraph(
  { all }: PageGraphs,
  { activity_type_id_hx, bounding_box }: ActivityRecord,
  workout: ActivityWorkout | null,
  primary?: GraphMetric,
): GraphMetric | null {
  const find = (type: GraphMetric["type"]) => all.find((graph) => graph.type === type);
  const { indoorCycling } = ActivityTypeConsts;
  return (
    (primary?.type === "workout" && find("heartrate")) ||
    (workout && primary && primary.type !== "workout" && find("workout")) ||
    (activity_type_id_hx === indoorCycling.activityId && find("cadence")) ||
    (bounding_box && find("elevation")) ||
    find("heartrate") ||
    null
  );
}

/**
 * Compares types and not objects. A heart rate graph whose search ends at heart rate again is
 * shown alone.
 */
const pair = (primaryMetric: GraphMetric, secondary: GraphMetric | null): GraphPair => ({
  primaryMetric,
  secondaryMetric: secondary?.type === primaryMetric.type ? null : secondary,
});

/** `hero` is the graph at the top of the page if there is no map. The others are listed below. */
export function getStatsPairs(
  graphs: PageGraphs,
  activity: ActivityRecord,
  workout: ActivityWorkout | null,
  hasMap: boolean,
): { hero: GraphPair | null; list: GraphPair[] } {
  const pairs = graphs.stats.map((metric) =>
    pair(metric, getSecondaryGraph(graphs, activity, workout, metric)),
  );
  if (hasMap) return { hero: null, list: pairs };
  // Prefers the first graph with an average above 0. If there is none, the first pair is taken,
  // and null if there are no pairs.
  const hero = pairs.find(({ primaryMetric }) => (primaryMetric.average ?? 0) > 0) ?? pairs[0] ?? null;
  const isWorkout = hero?.primaryMetric.type === "workout";
  // A workout's graph stays in the list although it is the hero; any other hero is taken out, so
  // that it does not appear twice.
  return { hero, list: isWorkout ? pairs : pairs.filter((one) => one !== hero) };
}
