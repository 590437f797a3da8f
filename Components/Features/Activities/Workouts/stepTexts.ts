/*
 * Turns the criteria of a planned step into texts and ranges. getStepTexts gives what ends the
 * step and then its target, and leaves out one that is not set. getZoneRange also serves the
 * judging of results and the bands of the graph, so a change to a zone's limits reaches those as
 * well.
 */
import {
  type AppImpl,
  type FormattedValue,
  getDistance,
  getDuration,
  getHeartRateZoneName,
  type IntervalCriterion,
  type IntervalSegment,
  type MetricType,
} from "@framework";

export type StepText = { value?: string; description?: string };

/**
 * Gives undefined if there is no metric for the type, so callers need a fallback.
 */
const format = (app: AppImpl, metric: MetricType, value: number | undefined): FormattedValue | undefined =>
  app.getMetrics().getMetricForType(metric)?.formatValue(value);

/** In beats per minute, including both ends. `zones` has the start of zone 1, then the end of each zone. */
export const getZoneRange = (zones: number[] = [], zone: number) => ({
  min: (zones[zone - 1] ?? 0) + 1,
  max: zones[zone] as number | undefined,
});

export function getZoneBeats(app: AppImpl, zones: number[] | undefined, zone: number): FormattedValue {
  // With zones of 90, 108, 126 and 144, zone 3 runs from 127 to 144.
  const { min, max } = getZoneRange(zones, zone);
  // A limit that cannot be formatted becomes blank, so that the pair can still be put together.
  const [from, to] = [min, max].map((beats) => format(app, "heartrate", beats) ?? { value: "", unit: "" });
  const value = app.getLocalizer().substituteValues(app.strings().metric_time_pair, from.value, to.value);
  return { value, unit: from.unit };
}

function getZoneText(app: AppImpl, zones: number[] | undefined, zone: number): StepText {
  const { value, unit } = getZoneBeats(app, zones, zone);
  const pair = app.strings().metric_value_unit_pair;
  // The name of the zone comes first and its beats second. Without a unit the beats stand alone.
  return {
    value: getHeartRateZoneName(app, zone),
    description: unit ? app.getLocalizer().substituteValues(pair, value, unit) : value,
  };
}

const toText = (formatted?: FormattedValue): StepText => ({
  value: formatted?.value,
  description: formatted?.unit,
});

/** The duration, distance or zone that ends a step. */
function getExitText(app: AppImpl, criterion: IntervalCriterion, zones?: number[]): StepText | undefined {
  const { duration_in_seconds, distance_in_mm, hr_zone_index, manual_complete } = criterion;
  // Just one criterion is shown, the first that is set in the order duration, distance, zone,
  // manual.
  if (duration_in_seconds !== undefined) return toText(getDuration(app, duration_in_seconds));
  if (distance_in_mm !== undefined) return toText(getDistance(app, distance_in_mm));
  if (hr_zone_index !== undefined) return getZoneText(app, zones, hr_zone_index);
  if (manual_complete === undefined) return undefined;
  return { value: app.strings().workouts__exit_criteria_manual, description: "" };
}

export function formatGoal(
  app: AppImpl,
  { pace_ms_km, speed_mm_sec, cadence }: IntervalCriterion,
): FormattedValue | undefined {
  // Milliseconds per kilometre become seconds per metre: 300,000 gives 0.3. The judging of results
  // uses the inverse, in metres per second.
  if (pace_ms_km !== undefined) return format(app, "pace", pace_ms_km / 1_000_000);
  // Millimetres become metres: 3000 gives 3 metres per second.
  if (speed_mm_sec !== undefined) return format(app, "speed", speed_mm_sec / 1000);
  return cadence === undefined ? undefined : format(app, "cadence", cadence);
}

/** The target during a step. */
function getGoalText(app: AppImpl, goal: IntervalCriterion, zones?: number[]): StepText | undefined {
  const { hr_zone_index, pace_ms_km, speed_mm_sec, cadence } = goal;
  if (hr_zone_index !== undefined) return getZoneText(app, zones, hr_zone_index);
  // True if one of the three is set. A value of 0 counts as set, because ?? passes over just null
  // and undefined.
  const hasGoal = (pace_ms_km ?? speed_mm_sec ?? cadence) !== undefined;
  return hasGoal ? toText(formatGoal(app, goal)) : undefined;
}

/** What a step asks for: first what ends it, then its target. */
export const getStepTexts = (
  app: AppImpl,
  { exit_criteria = {}, intensity_goal = {} }: IntervalSegment,
  zones?: number[],
) =>
  [getExitText(app, exit_criteria, zones), getGoalText(app, intensity_goal, zones)].filter(
    (text) => text !== undefined,
  );
