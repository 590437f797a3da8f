/*
 * Turns one total of an activity into the label, number, unit and icon of a summary entry. A table
 * keyed by entry type says where the number comes from, how it is converted and which sports show
 * it. The lookup reads the raw number, gives up with null if it is missing or the sport hides it,
 * and then converts and formats it. The raw number travels along unchanged beside the formatted
 * text.
 */
import { type ActivityType, activityTypeOf } from "@framework/Activities/activityTypes";
import type { AppImpl } from "@framework/Application/AppImpl";
import type { UserPreferences } from "@framework/Application/UserPreferences";
import type { StringTable } from "@framework/Localization/locales";
import type { NumberOptions } from "@framework/Localization/numbers";
import { type UnitKind, Units } from "@framework/Localization/Units";
import type { ActivityDetails } from "@framework/Records/ActivityDetails";
import type { ActivityAggregates, ActivityRecord } from "@framework/Records/ActivityRecord";
import { type MetricIcons, metricPictures } from "../Pictures/pictures";
import { TWO_DIGITS, WHOLE } from "../Quantities/digits";
import type { TotalName } from "../Quantities/MetricSpec";
import { userUnits } from "../Quantities/userUnits";
import { greatestElevation } from "../Series/samples";
import type { SummaryMetricEntry } from "./SummaryMetricEntry";

type Details = Pick<ActivityDetails, "time_series"> | null | undefined;
/** How to convert the value to the user's unit. */
type Measure = { kind: UnitKind; base: string; shown(preferences: UserPreferences): string };
type Total = {
  /** Absent if the value is the aggregate of the same name. */
  value?(aggregates: ActivityAggregates, details: Details): number | null | undefined;
  /** Applied before the value is shown. */
  shown?(value: number): number;
  /**
   * A string names a fixed unit and leaves the number as it is; a Measure converts from its base
   * unit to the one the user prefers.
   */
  unit: keyof StringTable | Measure;
  /**
   * Falls back to WHOLE when absent.
   */
  digits?: NumberOptions;
  label: keyof StringTable;
  pictures: MetricIcons;
  /**
   * Absent means that the sport does not matter. Just an explicit false hides the entry.
   */
  isOf?(type: ActivityType): boolean;
};

const length: Measure = { kind: "length", base: "m", shown: ({ unitOfLength }) => unitOfLength };
const height: Measure = { kind: "length", base: "m", shown: (preferences) => userUnits(preferences).height };
const speed: Measure = { kind: "speed", base: "m/s", shown: (preferences) => userUnits(preferences).speed };
const energy: Measure = { kind: "energy", base: "J", shown: ({ unitOfEnergy }) => unitOfEnergy };

const distance: Total = {
  unit: length,
  digits: TWO_DIGITS,
  label: "metric_distance",
  pictures: metricPictures.distance,
};

/** By the type of the entry. */
const TOTALS = {
  distance_total: distance,
  trail_distance_total: distance,
  metabolic_energy_total: { unit: energy, label: "metric_energy", pictures: metricPictures.energy },
  max_speed: {
    value: ({ speed_3d_max }) => speed_3d_max,
    unit: speed,
    digits: TWO_DIGITS,
    label: "metric_max_speed",
    pictures: metricPictures.speed,
  },
  max_altitude: {
    // The one total that reads the details. Without details or a position series,
    // greatestElevation receives undefined.
    value: (_, details) => greatestElevation(details?.time_series?.position),
    unit: height,
    label: "metric_elevation",
    pictures: metricPictures.elevation,
  },
  climb_total: {
    unit: height,
    label: "metric_ascent",
    pictures: metricPictures.ascent,
    isOf: ({ hidesClimb }) => !hidesClimb,
  },
  descent_total: {
    unit: height,
    label: "metric_descent",
    pictures: metricPictures.descent,
    isOf: ({ hidesDescent }) => !hidesDescent,
  },
  heartrate_avg: { unit: "unit_bpm", label: "metric_heartrate", pictures: metricPictures.heartrate },
  run_count: {
    value: ({ snowsport_run_count }) => snowsport_run_count,
    unit: "unit_runs",
    label: "metric_run_count",
    pictures: metricPictures.runs,
  },
  gradient: {
    value: ({ gradient_min }) => gradient_min,
    // A steepest descent of -0.25 is shown as 25, while the entry's rawValue stays -0.25.
    shown: (gradient) => 100 * Math.abs(gradient),
    unit: "unit_percentage",
    label: "metric_max_gradient",
    pictures: metricPictures.gradient,
  },
  strokes_per_min: {
    value: ({ cadence_avg }) => cadence_avg,
    unit: "unit_strokes_per_min",
    label: "metric_strokes_per_min",
    pictures: metricPictures.swolf,
    // The double negation matters: an undefined flag would not equal false in totalEntry, and the
    // entry would be shown. Together with cadence_avg, which tests the opposite, a sport gets one
    // of the two entries for the same aggregate.
    isOf: ({ countsStrokes }) => !!countsStrokes,
  },
  cadence_avg: {
    unit: "unit_rpm",
    label: "metric_cadence",
    pictures: metricPictures.cadence,
    isOf: ({ countsStrokes }) => !countsStrokes,
  },
  steps_total: { unit: "unit_steps", label: "metric_steps", pictures: metricPictures.steps },
  strides_per_min: {
    // 1500 steps in 600 active seconds give 150 per minute. Zero or missing steps give null and so
    // no entry; a zero or missing active time is replaced by 1 to avoid dividing by zero.
    value: ({ steps_total, active_time_total }) =>
      steps_total ? (60 * steps_total) / (active_time_total || 1) : null,
    unit: "unit_strides_per_min",
    label: "metric_stride_rate",
    pictures: metricPictures.stride,
  },
} satisfies Record<string, Total>;

/**
 * The value must already be in the unit's base, such as metres or joules, because the conversion
 * starts from there.
 */
function measure(app: AppImpl, value: number, unit: Total["unit"]) {
  const strings = app.strings();
  if (typeof unit === "string") return { value, unit: strings[unit] };
  const shown = unit.shown(app.getUserPreferences());
  return {
    value: Units.convert(unit.kind, value, unit.base, shown),
    unit: Units.toStringShort(strings, shown),
  };
}

/** Nothing when the value is unknown or the sport does not show it. */
export function totalEntry(
  app: AppImpl,
  type: keyof typeof TOTALS,
  activity: ActivityRecord,
  details: Details,
): SummaryMetricEntry | null {
  const total: Total = TOTALS[type];
  const aggregates = activity.aggregates ?? {};
  // An entry without its own value function must be named exactly like its aggregate. The cast
  // hides a mismatch from the compiler, and the entry would then be missing at run time.
  const rawValue = total.value ? total.value(aggregates, details) : aggregates[type as TotalName];
  // The loose comparison catches null and undefined but lets 0 through, so a total of zero is
  // still shown.
  if (rawValue == null || total.isOf?.(activityTypeOf(activity.activity_type_id_hx)) === false) return null;
  const { value, unit } = measure(app, total.shown?.(rawValue) ?? rawValue, total.unit);
  return {
    type,
    value: app.getLocalizer().formatNumber(value, total.digits ?? WHOLE),
    rawValue,
    unit,
    label: app.strings()[total.label],
    icon: total.pictures.dark,
  };
}
