/*
 * Defines the metrics that describe a single activity. Each export joins a metric class and a spec
 * through metricOf, and metricFactories lists the results by type. A spec either names a stored
 * total in aggregateValue or sets that to null and derives the number in computeValue. Values are
 * held in the base unit, while digits, displayUnit and axisStep shape what the user sees.
 */
import { Units } from "@framework/Localization/Units";
import { metricPictures } from "../Pictures/pictures";
import { BaseDuration, RoundedDuration } from "./BaseDuration";
import { BaseMetric, type MetricValue, metricOf } from "./BaseMetric";
import { BasePace } from "./BasePace";
import { BaseSpeed } from "./BaseSpeed";
import { TWO_DIGITS, WHOLE } from "./digits";
import { userUnits } from "./userUnits";

/**
 * The axis step in joules for users of kcal. Axis lines lie at round multiples of it, so they stay
 * round in kcal: 100,000 steps are about 418,680 J, which reads as 100 kcal.
 */
const CALORIE = 4.1867981;

/** Heights are shown in metres or feet, other lengths in kilometres or miles. */
class Height extends BaseMetric {
  /**
   * The length preference tells kilometres from miles, so it has to be mapped to a height unit
   * first: 100 m of ascent reads 328 ft for a user of miles.
   */
  override getUserUnit() {
    return userUnits(this.getApp().getUserPreferences()).height;
  }
}

/**
 * A total of 0 is passed on as null and therefore reads "-- km", whereas the plain distance shows
 * "0 km".
 */
class CumulativeDistance extends BaseMetric {
  override formatValue(value: MetricValue) {
    return super.formatValue(value || null);
  }
}

/**
 * Turns m/s into seconds per metre: 2.5 becomes 0.4. A missing or zero speed gives 0 instead of
 * Infinity, and a pace of 0 is shown as unknown.
 */
const inverse = (speed: number | undefined) => (speed ? 1 / speed : 0);
/**
 * The argument is the number as shown, not metres: 1,234,560 m reads 1,234.6 km but 767.12 mi,
 * since the latter is below 1000.
 */
const distanceDigits = (distance: number) => ({ maximumFractionDigits: distance >= 1000 ? 1 : 2 });

export const newActiveDurationMetric = metricOf(RoundedDuration, {
  type: "active-duration",
  aggregateValue: "active_time_total",
  nameId: "metric_active_time",
  goalStringId: "goals_metric_active_time",
  icon: metricPictures.duration,
  relatedTrackingTypes: ["active_time_sum"],
});

/**
 * Reads the same total as the active duration but keeps the seconds: 3920 s is shown as 1:05:20.
 */
export const newDurationMetric = metricOf(BaseDuration, {
  type: "duration",
  aggregateValue: "active_time_total",
  nameId: "metric_duration",
  icon: metricPictures.duration,
});

export const newMovingDurationMetric = metricOf(BaseDuration, {
  type: "moving-duration",
  aggregateValue: "moving_time_total",
  nameId: "metric_active_time",
  icon: metricPictures.movingTime,
});

export const newDistanceMetric = metricOf(BaseMetric, {
  type: "distance",
  baseUnit: "m",
  unitType: "length",
  aggregateValue: "distance_total",
  nameId: "metric_distance",
  goalStringId: "goals_metric_distance",
  icon: metricPictures.distance,
  digits: distanceDigits,
  // One kilometre or one mile in metres, so axis lines fall on whole units of the user's choice.
  axisStep: ({ unitOfLength }) => Units.convertLength(1, unitOfLength, "m"),
  relatedTrackingTypes: ["distance_sum"],
});

/**
 * Shares the distance_sum series with two other metrics. The plain distance is registered before
 * them in metricFactories and so is the one used for that series; reordering the registry would
 * change this.
 */
export const newTrailDistanceMetric = metricOf(BaseMetric, {
  type: "trail_distance",
  baseUnit: "m",
  unitType: "length",
  aggregateValue: "trail_distance_total",
  icon: metricPictures.distance,
  digits: distanceDigits,
  relatedTrackingTypes: ["distance_sum"],
});

export const newCumulativeDistanceMetric = metricOf(CumulativeDistance, {
  type: "cumulative-distance",
  baseUnit: "m",
  unitType: "length",
  aggregateValue: "distance_total",
  nameId: "metric_distance",
  icon: metricPictures.distance,
  digits: TWO_DIGITS,
  relatedTrackingTypes: ["distance_sum"],
});

export const newAscentMetric = metricOf(Height, {
  type: "ascent",
  baseUnit: "m",
  unitType: "length",
  aggregateValue: null,
  // An activity without a climb total counts as 0 m, while a total read through aggregateValue
  // gives null when it is missing.
  computeValue: ({ aggregates }) => aggregates?.climb_total || 0,
  nameId: "metric_climb",
  icon: metricPictures.elevation,
  digits: WHOLE,
});

export const newDescentMetric = metricOf(Height, {
  type: "descent",
  baseUnit: "m",
  unitType: "length",
  aggregateValue: "descent_total",
  nameId: "metric_descent",
  icon: metricPictures.elevation,
  digits: WHOLE,
});

export const newPaceMetric = metricOf(BasePace, {
  type: "pace",
  aggregateValue: null,
  // Speed is what is stored, so pace is its inverse, in seconds per metre.
  computeValue: ({ aggregates }) => inverse(aggregates?.speed_avg),
  nameId: "metric_pace",
  icon: metricPictures.pace,
  preferredMetricType: "moving-pace",
});

export const newMovingPaceMetric = metricOf(BasePace, {
  type: "moving-pace",
  aggregateValue: null,
  // Does not fall back to speed_avg: without a moving speed the value is 0.
  computeValue: ({ aggregates }) => inverse(aggregates?.moving_speed_avg),
  nameId: "metric_pace",
  icon: metricPictures.pace,
});

export const newSpeedMetric = metricOf(BaseSpeed, {
  type: "speed",
  aggregateValue: "speed_avg",
  nameId: "metric_speed",
  icon: metricPictures.speed,
  preferredMetricType: "moving-speed",
});

export const newMovingSpeedMetric = metricOf(BaseSpeed, {
  type: "moving-speed",
  aggregateValue: "moving_speed_avg",
  nameId: "metric_speed",
  icon: metricPictures.speed,
});

export const newEnergyMetric = metricOf(BaseMetric, {
  type: "energy",
  baseUnit: "J",
  unitType: "energy",
  aggregateValue: "metabolic_energy_total",
  nameId: "metric_energy",
  goalStringId: "goals_metric_energy",
  icon: metricPictures.energy,
  displayUnit: ({ unitOfEnergy }) => unitOfEnergy,
  digits: WHOLE,
  // Given in joules even for kcal, because steps are in the base unit.
  axisStep: ({ unitOfEnergy }) => (unitOfEnergy === "kcal" ? CALORIE : 1),
  relatedTrackingTypes: ["energy_sum"],
});

export const newHeartrateMetric = metricOf(BaseMetric, {
  type: "heartrate",
  baseUnit: "bpm",
  unitType: "frequency",
  aggregateValue: "heartrate_avg",
  nameId: "metric_heartrate",
  icon: metricPictures.heartrate,
  digits: WHOLE,
  // For 95 to 172 bpm in four parts, lines are 35 bpm apart, from 50 to 190.
  axisStep: () => 5,
  relatedTrackingTypes: ["resting_heartrate"],
});

export const newCadenceMetric = metricOf(BaseMetric, {
  type: "cadence",
  baseUnit: "rpm",
  unitType: "frequency",
  aggregateValue: "cadence_avg",
  nameId: "metric_cadence",
  icon: metricPictures.cadence,
  digits: WHOLE,
});

/**
 * Takes the same stored average as the cadence metric and differs in unit, name and picture.
 */
export const newStrokesMetric = metricOf(BaseMetric, {
  type: "strokes_per_min",
  baseUnit: "strokes/min",
  unitType: "frequency",
  aggregateValue: "cadence_avg",
  nameId: "metric_strokes_per_min",
  icon: metricPictures.strokes,
  digits: WHOLE,
});

export const newStepsMetric = metricOf(BaseMetric, {
  type: "steps",
  baseUnit: "steps",
  unitType: "pedometry",
  aggregateValue: "steps_total",
  nameId: "metric_steps",
  goalStringId: "goals_metric_steps",
  icon: metricPictures.steps,
  digits: WHOLE,
  relatedTrackingTypes: ["steps_sum"],
});

export const newStrideMetric = metricOf(BaseMetric, {
  type: "stride",
  baseUnit: "strides/min",
  unitType: "frequency",
  aggregateValue: null,
  // The time is in seconds, hence the factor 60: 3000 steps in 1200 s give 150 a minute. Without
  // an active time, inverse returns 0 and so does the product.
  computeValue: ({ aggregates }) =>
    60 * (aggregates?.steps_total || 0) * inverse(aggregates?.active_time_total),
  nameId: "metric_stride_rate",
  icon: metricPictures.stride,
  digits: WHOLE,
});

/** Counts activities, so its value is 1 for each. */
export const newNumberMetric = metricOf(BaseMetric, {
  type: "number",
  baseUnit: "",
  unitType: "number",
  aggregateValue: null,
  computeValue: () => 1,
  icon: metricPictures.duration,
  digits: WHOLE,
  relatedTrackingTypes: ["activities_sum"],
});
