/*
 * Builds a graph metric that has no samples of its own but a band for each done step, with its
 * height in percent of the graph that shows the target. The bands come from the markers and find
 * their segment by id. The picker's texts come from the items of createWorkoutItemData, which
 * follow the same order as the bands, so one index serves both.
 */
import {
  type ActivityRecord,
  type ActivityWorkout,
  type AppImpl,
  type GraphMetric,
  type IntervalCriterion,
  icon,
  type SummaryMetricEntry,
  type WorkoutMarkerBand,
} from "@framework";
import listChecks from "@phosphor-icons/core/regular/list-checks.svg?raw";
import { createWorkoutItemData, getStepType, type StepType } from "./createWorkoutItemData";
import { formatGoal, getZoneBeats, getZoneRange } from "./stepTexts";
import { getDoneSteps, type WorkoutSeries } from "./WorkoutSeries";

const GUIDE_LINES = 5;
/**
 * Warm-up and cooldown share a style, and so do rest and unknown.
 */
const STYLES: Record<StepType, number> = { unknown: 2, warmup: 0, work: 1, rest: 2, cooldown: 0 };
const NOTHING = { value: "", unit: "" };

type Band = Pick<WorkoutMarkerBand, "yMin" | "yMax" | "relatedType">;

/** The band that a heart-rate zone covers, in percent of the graph's height. */
function getZoneBand(zone: number, zones: number[] | undefined, graphs: GraphMetric[]): Band {
  const graph = graphs.find(({ type }) => type === "heartrate");
  // Without a heart-rate graph there is no scale to place the zone on, so the band gets no height.
  if (!graph) return {};
  const { minY, maxY } = graph.rangeCalculator({ data: graph.data, guideLines: GUIDE_LINES });
  // On a graph from 100 to 200, 127 and 144 beats lie at 27 and 44 percent.
  const toPercent = (beats: number) => (100 * (beats - minY)) / (maxY - minY);
  const { min, max } = getZoneRange(zones, zone);
  return { yMin: toPercent(min), yMax: max === undefined ? undefined : toPercent(max) };
}

function getBandAround(
  relatedType: "pace" | "speed" | "cadence",
  value: number,
  graphs: GraphMetric[],
): Band {
  const graph = graphs.find(({ type }) => type === relatedType);
  // The kind of target is kept even when there is no graph to take a height from.
  if (!graph) return { relatedType };
  // Taken as a share of maxY: a value of 4 with a maxY of 5 has its centre at 80 and a band from
  // 72 to 88.
  const centre = (100 * value) / graph.rangeCalculator({ data: graph.data, guideLines: GUIDE_LINES }).maxY;
  return { relatedType, yMin: 0.9 * centre, yMax: 1.1 * centre };
}

function getGoalBand(goal: IntervalCriterion, zones: number[] | undefined, graphs: GraphMetric[]): Band {
  const { hr_zone_index, pace_ms_km, speed_mm_sec, cadence } = goal;
  if (hr_zone_index !== undefined)
    return { relatedType: "heartrate", ...getZoneBand(hr_zone_index, zones, graphs) };
  // Turned into metres per second, as in getStepResult. A pace of 0 is passed over, as it cannot
  // be divided by.
  if (pace_ms_km) return getBandAround("pace", 1_000_000 / pace_ms_km, graphs);
  if (speed_mm_sec !== undefined) return getBandAround("speed", speed_mm_sec / 1000, graphs);
  return cadence === undefined ? {} : getBandAround("cadence", cadence, graphs);
}

function getBands(
  { zones }: ActivityRecord,
  series: WorkoutSeries,
  { interval_pattern }: ActivityWorkout,
  graphs: GraphMetric[],
): WorkoutMarkerBand[] {
  // Sets are not repeated here, because a lookup by id needs each segment just once.
  const segments = interval_pattern?.actions.flatMap((action) => action.segments) ?? [];
  return getDoneSteps(series).map(({ segmentId, start, end }) => {
    const segment = segments.find(({ segment_id }) => segment_id === segmentId);
    // A marker whose id is not in the plan still gives a band, in the style of an unknown step and
    // without a height.
    const { exit_criteria = {}, intensity_goal = {} } = segment ?? {};
    const { hr_zone_index: exitZone } = exit_criteria;
    // The target is spread after the zone that ends the step, so its values win where both have
    // them.
    return {
      xStart: start,
      xEnd: end,
      styleIndex: STYLES[getStepType(segment?.segment_type)],
      ...(exitZone !== undefined && getZoneBand(exitZone, zones, graphs)),
      ...getGoalBand(intensity_goal, zones, graphs),
    };
  });
}

/** A graph with a band for each step, at the height of its target. */
export function getWorkoutMetric(
  app: AppImpl,
  activity: ActivityRecord,
  series: WorkoutSeries,
  workout: ActivityWorkout,
  graphs: GraphMetric[],
  movingDuration?: Pick<SummaryMetricEntry, "value" | "unit">,
): GraphMetric {
  // Built once, then read by getPickerValues on each call.
  const items = createWorkoutItemData(app, activity, workout, series);
  const segments = workout.interval_pattern?.actions.flatMap((action) => action.segments) ?? [];
  // A zone is given as its range of beats, other targets as a single formatted value.
  const getTarget = (segmentId: number) => {
    const goal = segments.find(({ segment_id }) => segment_id === segmentId)?.intensity_goal ?? {};
    return goal.hr_zone_index === undefined
      ? formatGoal(app, goal)
      : getZoneBeats(app, activity.zones, goal.hr_zone_index);
  };
  return {
    graphType: "markers",
    type: "workout",
    label: app.strings().activity_details_workout_name,
    colorType: "markers",
    secondaryColorType: "secondaryMarkers",
    data: [],
    markersData: getBands(activity, series, workout, graphs),
    value: movingDuration?.value ?? "--",
    unit: movingDuration?.unit ?? "",
    average: null,
    // The bands are in percent, so the scale is fixed from 0 to 100.
    rangeCalculator: () => ({ minY: 0, minIndex: 0, maxY: 100, maxIndex: 0, guideLines: [] }),
    processor: () => [],
    formatter: (value) => app.getLocalizer().formatNumber(value, { maximumFractionDigits: 0 }),
    downsampleRange: (_, start, end) => ({ start, end }),
    getPickerValues(lens) {
      // Without a lens, or with an index past the last item, there is no item and the texts stay
      // blank.
      const item = lens ? items[lens.index] : undefined;
      // Blanks come first, so a step without a target still has a value and a unit. The label
      // comes last, so a target cannot replace it.
      return { ...NOTHING, ...(item && getTarget(item.segment_id)), label: item?.title ?? "" };
    },
    icon: icon(listChecks, "#444444"),
    iconLight: icon(listChecks, "#ffffff"),
  };
}
