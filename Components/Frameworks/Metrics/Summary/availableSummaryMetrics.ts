/*
 * Builds the labelled, formatted values of one activity in a fixed order. Golf values come from
 * the aggregates and the holes, durations and averages from the app's metrics, and the other
 * totals from `totalEntry`. An entry that doesn't apply is null until the filter at the end
 * removes it, so the order of the array literal is the order of the result.
 */
import { activityTypeOf, showsPace, showsSpeed } from "@framework/Activities/activityTypes";
import type { AppImpl } from "@framework/Application/AppImpl";
import type { ActivityDetails } from "@framework/Records/ActivityDetails";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import { metricPictures } from "../Pictures/pictures";
import type { MetricType } from "../Quantities/MetricType";
import {
  greensEntry,
  longestShotEntry,
  parEntry,
  puttsPerHoleEntry,
  scoreEntry,
  totalPuttsEntry,
} from "./golfEntries";
import { preferredAverage } from "./preferredAverage";
import type { SummaryMetricEntry, SummaryType } from "./SummaryMetricEntry";
import { totalEntry } from "./totalEntry";

type Details = Pick<ActivityDetails, "hole" | "time_series"> | null | undefined;
type Entries = (SummaryMetricEntry | null)[];

function golfEntries(app: AppImpl, { aggregates, course_par }: ActivityRecord, details: Details): Entries {
  const { round_strokes, round_putts, green_in_regulation } = aggregates ?? {};
  const entries: Entries = [];
  if (round_strokes != null && round_putts != null) {
    // The two counts are added, so `round_strokes` has to come without the putts: 60 + 32 gives a
    // score of 92.
    const score = round_strokes + round_putts;
    // A missing or unreadable par parses to NaN. The par entry then becomes null, while the score
    // is still listed.
    const par = Number.parseInt(course_par ?? "", 10);
    entries.push(Number.isNaN(par) ? null : parEntry(app, score - par), scoreEntry(app, score));
  }
  const holes = details?.hole ?? [];
  // Holes without strokes and putts don't count for the average: 3 putts on two played holes and
  // one skipped hole give 1.5, not 1.
  const played = holes.filter(({ strokes, putts }) => strokes > 0 || putts > 0).length;
  const putts = holes.reduce((sum, hole) => sum + (hole.putts || 0), 0);
  if (holes.length > 0) entries.push(longestShotEntry(app, holes));
  // The aggregate is a fraction and the entry takes a percentage: 0.444 becomes 44.4.
  if (green_in_regulation != null) entries.push(greensEntry(app, 100 * green_in_regulation));
  if (played > 0) entries.push(puttsPerHoleEntry(app, putts / played));
  if (holes.length > 0) entries.push(totalPuttsEntry(app, putts));
  return entries;
}

/** Takes label and icon from one metric and the value from another. */
function summaryMetricFromMetricAndActivity(
  app: AppImpl,
  metricType: MetricType,
  entryType: SummaryType,
  activity: ActivityRecord,
  valueMetricType = metricType,
): SummaryMetricEntry | null {
  const metric = app.getMetrics().getMetricForType(metricType);
  const valueMetric = app.getMetrics().getMetricForType(valueMetricType);
  // Undefined and null both end as null here, so the check below drops a missing value but keeps a
  // 0.
  const rawValue = valueMetric?.getAggregateValue(activity) ?? null;
  if (!metric || !valueMetric || rawValue === null) return null;
  const { value, unit } = valueMetric.formatValue(rawValue);
  return { type: entryType, value, rawValue, unit, label: metric.getName(), icon: metric.getIcon() };
}

function averageEntry(
  app: AppImpl,
  types: [MetricType, MetricType],
  activity: ActivityRecord,
): SummaryMetricEntry {
  // Throws if the app lacks either metric. If neither has a value for the activity, the entry
  // still appears, with the text the metric gives for null and a raw value of 0.
  const { metric, rawValue, value, unit } = preferredAverage(types, activity, app);
  return {
    type: "speed_avg",
    value,
    rawValue: rawValue ?? 0,
    unit,
    label: metric.getName(),
    icon: metric.getIcon(),
  };
}

function scorePoints(app: AppImpl, { aggregates }: ActivityRecord): SummaryMetricEntry | null {
  const metric = app.getMetrics().getMetricForType("activity_score");
  const rawValue = aggregates?.activity_score;
  if (!metric || rawValue == null) return null;
  const label = app.strings().progress_metric_activity_score;
  return {
    type: "activity_score",
    ...metric.formatValue(rawValue),
    rawValue,
    label,
    icon: metricPictures.energy.dark,
  };
}

/** The values of a whole activity. With `separateMovingTime` the total time is listed near the end as well. */
export function availableSummaryMetrics(
  activity: ActivityRecord,
  details: Details,
  separateMovingTime: boolean,
  app: AppImpl,
): SummaryMetricEntry[] {
  const sport = activityTypeOf(activity.activity_type_id_hx);
  const total = (type: Parameters<typeof totalEntry>[1]) => totalEntry(app, type, activity, details);
  // Named after the active duration but filled from `duration`, the whole time; the label is
  // replaced below when moving time is listed apart.
  const active = summaryMetricFromMetricAndActivity(
    app,
    "active-duration",
    "active_time_total",
    activity,
    "duration",
  );
  const moving = summaryMetricFromMetricAndActivity(app, "moving-duration", "moving_time_total", activity);
  // Equal times would only repeat each other, so 2000 and 2000 give one entry, but 1800 and 2000
  // give two.
  const isSeparate = separateMovingTime && moving?.rawValue !== active?.rawValue;
  // `averageEntry` never returns null, so this check is what keeps pace and speed out of
  // activities without an average speed.
  const hasSpeed = activity.aggregates?.speed_avg != null;

  const entries: Entries = [
    ...golfEntries(app, activity, details),
    total("distance_total"),
    total("trail_distance_total"),
    isSeparate ? moving : active,
    total("metabolic_energy_total"),
    hasSpeed && showsPace(sport) ? averageEntry(app, ["moving-pace", "pace"], activity) : null,
    hasSpeed && showsSpeed(sport) ? averageEntry(app, ["moving-speed", "speed"], activity) : null,
    total("max_speed"),
    total("max_altitude"),
    total("climb_total"),
    total("descent_total"),
    total("heartrate_avg"),
    total("run_count"),
    total("gradient"),
    total("strokes_per_min"),
    total("cadence_avg"),
    total("steps_total"),
    total("strides_per_min"),
    isSeparate && active ? { ...active, label: app.strings().metric_total_time } : null,
    scorePoints(app, activity),
  ];
  return entries.filter((entry) => entry !== null);
}
