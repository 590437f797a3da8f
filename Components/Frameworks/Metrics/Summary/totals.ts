/*
 * Builds summary entries from an activity's aggregates, and from an altitude or stride rate that
 * the caller has worked out. For an aggregate, a spec is chosen by its name and, for cadence, by
 * the sport; the entry is dropped if the value is missing or the sport hides it. All three
 * exported functions end in the same builder, which converts the number to the user's unit,
 * formats it and keeps the raw value beside it.
 */
import { ActivityTypeConsts as types } from "../../Activities/activityTypes";
import type { AppImpl } from "../../Application/AppImpl";
import type { NumberOptions } from "../../Localization/Localizer";
import type { StringTable } from "../../Localization/locales";
import { type UnitKind, Units } from "../../Localization/Units";
import type { ActivityAggregates, ActivityRecord } from "../../Records/ActivityRecord";
import { userUnits, WHOLE } from "../Graphs/userUnits";
import { type MetricIcons, metricPictures } from "../Pictures/pictures";
import type { SummaryMetricEntry } from "./SummaryMetricEntry";

/**
 * Leaving out hrz_dist keeps it from being used as a key of the table below.
 */
type Total = Exclude<keyof ActivityAggregates, "hrz_dist">;
/** Converts a value to the user's unit. */
type Measure = { kind: UnitKind; base: string; shown(app: AppImpl): string };
/**
 * Describes how one number is presented. The same shape serves the table of aggregates and the
 * specs written inline for altitude and stride.
 */
type TotalSpec = {
  /** The entry's type, where it is not named after the aggregate. */
  type?: string;
  label: keyof StringTable;
  pictures: MetricIcons;
  unit: keyof StringTable | Measure;
  digits?: NumberOptions;
  /** What is shown of the aggregate. */
  shown?(value: number): number;
  /**
   * Receives the numeric sport id. When absent, the entry is not tied to a sport.
   */
  isOf?(activityTypeId: number): boolean;
};

const TWO_DIGITS = { minimumFractionDigits: 2, maximumFractionDigits: 2 };

const length: Measure = { kind: "length", base: "m", shown: (app) => app.getUserPreferences().unitOfLength };
const height: Measure = { kind: "length", base: "m", shown: (app) => userUnits(app).height };
const speed: Measure = { kind: "speed", base: "m/s", shown: (app) => userUnits(app).speed };
const energy: Measure = { kind: "energy", base: "J", shown: (app) => app.getUserPreferences().unitOfEnergy };

/**
 * Builds a test for membership in a list of sports. It compares ids, so an unknown id simply
 * matches none of them.
 */
const among =
  (...sports: { activityId: number }[]) =>
  (activityTypeId: number) =>
    sports.some(({ activityId }) => activityId === activityTypeId);
const isSwimming = among(types.poolSwimming, types.gpsSwimming);
/**
 * Trails appear here and in isTrail, so they show neither ascent nor descent, while skiing and
 * snowboarding lose the ascent and keep the descent.
 */
const hidesClimb = among(types.skiing, types.snowboarding, types.trails);
const isTrail = among(types.trails);

const distance: TotalSpec = {
  label: "metric_distance",
  pictures: metricPictures.distance,
  unit: length,
  digits: TWO_DIGITS,
};

/**
 * Keyed by aggregate, not by entry type. Where the two differ, as for speed_3d_max, the spec's
 * type gives the name that the entry carries.
 */
const TOTALS = {
  distance_total: distance,
  trail_distance_total: distance,
  metabolic_energy_total: { label: "metric_energy", pictures: metricPictures.energy, unit: energy },
  speed_3d_max: {
    type: "max_speed",
    label: "metric_speed",
    pictures: metricPictures.speed,
    unit: speed,
    digits: TWO_DIGITS,
  },
  climb_total: {
    label: "metric_ascent",
    pictures: metricPictures.ascent,
    unit: height,
    isOf: (sport) => !hidesClimb(sport),
  },
  descent_total: {
    label: "metric_descent",
    pictures: metricPictures.descent,
    unit: height,
    isOf: (sport) => !isTrail(sport),
  },
  heartrate_avg: { label: "metric_heartrate", pictures: metricPictures.heartrate, unit: "unit_bpm" },
  snowsport_run_count: {
    type: "run_count",
    label: "metric_run_count",
    pictures: metricPictures.runs,
    unit: "unit_runs",
  },
  gradient_min: {
    type: "gradient",
    label: "metric_max_gradient",
    pictures: metricPictures.gradient,
    unit: "unit_percentage",
    // A gradient of -0.12 is shown as 12; the sign is dropped because the label asks for the
    // steepest, not the direction.
    shown: (gradient) => 100 * Math.abs(gradient),
  },
  steps_total: { label: "metric_steps", pictures: metricPictures.steps, unit: "unit_steps" },
} satisfies Partial<Record<Total, TotalSpec>>;

/**
 * Shares the cadence_avg aggregate with the spec below, but renames the entry, so consumers can
 * tell strokes from revolutions by its type.
 */
const strokes: TotalSpec = {
  type: "strokes_per_min",
  label: "metric_strokes_per_min",
  pictures: metricPictures.swolf,
  unit: "unit_strokes_per_min",
};
const cadence: TotalSpec = { label: "metric_cadence", pictures: metricPictures.cadence, unit: "unit_rpm" };

/**
 * cadence_avg is kept out of TOTALS because its label, icon and unit depend on the sport: swimming
 * ids get strokes, all others get cadence.
 */
const specOf = (total: keyof typeof TOTALS | "cadence_avg", activityTypeId: number): TotalSpec => {
  if (total === "cadence_avg") return isSwimming(activityTypeId) ? strokes : cadence;
  return TOTALS[total];
};

/**
 * Fixed units pass the number through. Otherwise the value has to be in the measure's base unit,
 * and the returned unit text matches the converted number.
 */
function measure(app: AppImpl, value: number, unit: TotalSpec["unit"]) {
  const strings = app.strings();
  if (typeof unit === "string") return { value, unit: strings[unit] };
  const shown = unit.shown(app);
  return {
    value: Units.convert(unit.kind, value, unit.base, shown),
    unit: Units.toStringShort(strings, shown),
  };
}

/**
 * Does not check for missing values or hidden sports; callers must have done so. The type argument
 * is just a fallback for specs that do not name their own.
 */
function newEntry(app: AppImpl, type: string, rawValue: number, spec: TotalSpec): SummaryMetricEntry {
  const { shown = (value) => value, digits = WHOLE } = spec;
  // The spec's own transformation comes before the unit conversion, and both leave rawValue
  // untouched.
  const { value, unit } = measure(app, shown(rawValue), spec.unit);
  return {
    type: spec.type ?? type,
    value: app.getLocalizer().formatNumber(value, digits),
    rawValue,
    unit,
    label: app.strings()[spec.label],
    icon: spec.pictures.dark,
  };
}

/** The entry of one aggregate, when the activity has it and its sport shows it. */
export function totalEntry(
  app: AppImpl,
  { activity_type_id_hx, aggregates }: ActivityRecord,
  total: keyof typeof TOTALS | "cadence_avg",
) {
  const rawValue = aggregates?.[total];
  const spec = specOf(total, activity_type_id_hx);
  // Zero is a valid total and passes. A spec without isOf yields undefined here, which is not
  // false, so its entry is shown for any sport.
  if (rawValue == null || spec.isOf?.(activity_type_id_hx) === false) return null;
  return newEntry(app, total, rawValue, spec);
}

/**
 * Takes metres, the base of the height measure. The caller decides whether there is an altitude to
 * show at all.
 */
export const altitudeEntry = (app: AppImpl, metres: number) =>
  newEntry(app, "max_altitude", metres, {
    label: "metric_elevation",
    pictures: metricPictures.elevation,
    unit: height,
  });

export const strideEntry = (app: AppImpl, stridesPerMinute: number) =>
  newEntry(app, "strides_per_min", stridesPerMinute, {
    label: "metric_stride_rate",
    pictures: metricPictures.stride,
    unit: "unit_strides_per_min",
  });
