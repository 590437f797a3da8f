import type { MetricType } from "../Metrics/Quantities/MetricType";
import { type Dayjs, dayjs } from "../Periods/dayjs";
import { parseStringToMomentInLocalTimezone } from "../Periods/periods";
import type { ActivityDetails, TimeSeries } from "../Records/ActivityDetails";
import type { ActivityAggregates } from "../Records/ActivityRecord";
import { newestTimeOf, type TrackedDay, timeWithin } from "./TrackedDays";

type Total = Exclude<keyof ActivityAggregates, "hrz_dist">;

type TrackingTypeSpec = {
  unit: string;
  /** The type of the metric that formats it. */
  metric: MetricType;
  /** False for a state, such as a heart rate, of which a longer period does not have more. */
  isSum: boolean;
  value(day: TrackedDay): number | undefined;
  /** When the day's value was last measured. */
  time(day: TrackedDay): Dayjs;
  /** The day's single values by seconds, if its details have them. */
  samples?(details: ActivityDetails, day: TrackedDay): TimeSeries | undefined;
};

const sum = (
  unit: string,
  metric: MetricType,
  field: Total,
  samples?: TrackingTypeSpec["samples"],
): TrackingTypeSpec => ({
  unit,
  metric,
  isSum: true,
  value: ({ totals }) => totals?.aggregates?.[field],
  time: newestTimeOf,
  samples,
});

/** Some devices send 0 when nothing was measured, so 0 counts as missing. */
const state = (
  unit: string,
  metric: MetricType,
  field: Total,
  samples?: TrackingTypeSpec["samples"],
): TrackingTypeSpec => ({
  ...sum(unit, metric, field, samples),
  isSum: false,
  value: ({ totals }) => totals?.aggregates?.[field] || undefined,
});

/** A night belongs to the day on which the user wakes up, so that it begins before that day. */
function nightOf({ sleep_detail: night }: ActivityDetails, { start }: TrackedDay): TimeSeries {
  if (!night) return [];
  return [[parseStringToMomentInLocalTimezone(night.start).diff(start, "second"), night.asleep]];
}

/** The time of a value for the whole day. It must not change each time the day's totals are synced. */
const wholeDay = ({ start }: TrackedDay) => start;

/** A scale measures fat and muscle with the weight. */
function timeOfWeighing(day: TrackedDay) {
  const last = day.weighings.at(-1);
  return last ? timeWithin(day, dayjs(last.datetime_user)) : wholeDay(day);
}

const TRACKING_TYPES = {
  steps_sum: sum("steps", "steps", "steps_total", (details) => details.tracking_detail?.steps),
  distance_sum: sum("m", "distance", "distance_total", (details) => details.tracking_detail?.distance),
  active_time_sum: sum(
    "s",
    "active-duration",
    "active_time_total",
    (details) => details.tracking_detail?.active_time,
  ),
  energy_sum: sum(
    "J",
    "energy",
    "metabolic_energy_total",
    (details) => details.tracking_detail?.metabolic_energy,
  ),
  resting_heartrate: { ...state("bpm", "resting_heartrate", "heartrate_avg"), time: wholeDay },
  heartrate: state("bpm", "heartrate", "heartrate_avg", (details) => details.heartrate_detail?.heartrate),
  sleep: { ...state("s", "sleep", "sleep_asleep_daily", nightOf), time: wholeDay },
  muscle_percentage: { ...state("%", "muscle_percentage", "muscle_daily"), time: timeOfWeighing },
  fat_percentage: { ...state("%", "fat_percentage", "fat_daily"), time: timeOfWeighing },
  weight: {
    ...state("kg", "weight", "weight_daily"),
    value: ({ weighings, totals }) =>
      weighings.at(-1)?.weight_kg ?? (totals?.aggregates?.weight_daily || undefined),
    time: timeOfWeighing,
  },
  activity_score: sum("", "activity_score", "activity_score"),
  fit_age: state("age", "fit_age", "fit_age"),
  vo2_max: state("vo2_max", "vo2_max", "vo2_max"),
  activities_sum: {
    unit: "",
    metric: "number",
    isSum: true,
    value: ({ activities }) => activities.length || undefined,
    time: (day) => timeWithin(day, dayjs(day.activities[0].start_datetime)),
  },
} satisfies Record<string, TrackingTypeSpec>;

/** Goals call the activity score "pas_sum". */
export type TrackingType = keyof typeof TRACKING_TYPES | "pas_sum";

/** In the order in which a day's summary shows them. */
export const SUMMARY_TYPES: readonly TrackingType[] = [
  "steps_sum",
  "distance_sum",
  "active_time_sum",
  "energy_sum",
  "resting_heartrate",
  "sleep",
  "muscle_percentage",
  "fat_percentage",
  "weight",
  "activity_score",
  "fit_age",
  "vo2_max",
];

export const findTrackingType = (type: string): TrackingTypeSpec | undefined =>
  Object.hasOwn(TRACKING_TYPES, type) ? TRACKING_TYPES[type as keyof typeof TRACKING_TYPES] : undefined;

/** The tracked quantity that a goal counts. */
export const getTrackingType = (goalType: TrackingType): TrackingType =>
  goalType === "pas_sum" ? "activity_score" : goalType;

export const getMetricTypeForTrackingType = (trackingType: TrackingType): MetricType | undefined =>
  findTrackingType(getTrackingType(trackingType))?.metric;
