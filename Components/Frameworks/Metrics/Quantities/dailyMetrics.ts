/*
 * Defines metrics for body and daily values such as sleep, weight and fitness age. Each names the
 * stored total it reads, and none computes a value of its own. Two subclasses change the text
 * alone: one joins a percentage to its sign, the other limits how young a fitness age may read.
 * The stored numbers are not altered by either.
 */
import type { DurationOptions } from "@framework/Localization/Localizer";
import { afterValue } from "@framework/Localization/numbers";
import { metricPictures } from "../Pictures/pictures";
import { RoundedDuration } from "./BaseDuration";
import { BaseMetric, type MetricValue, metricOf } from "./BaseMetric";
import { WHOLE } from "./digits";

const HOUR = 3600;

/** The youngest fitness age shown to anyone of that age or older. */
export const FITAGE_MIN_VALUE = 20;

/**
 * Builds the text from formatValue, so digits and the unknown text still apply, and lets
 * afterValue decide what separates value and unit: 23.46 reads "23.5%", without a blank.
 */
class BodyPercentage extends BaseMetric {
  override formatValueAndUnit(percentage: MetricValue) {
    const { value, unit } = this.formatValue(percentage);
    return `${value}${afterValue(unit)}`;
  }
}

/**
 * Raises a low fitness age to a floor before formatting. The floor is 20, or the user's own age if
 * that is lower: 18 reads 20 for someone aged 35, and 12 reads 15 for someone aged 15.
 */
class FitAge extends BaseMetric {
  override formatValue(fitAge: MetricValue, options?: DurationOptions) {
    // Labels beside chart lines must state the line's own value, so a line at 10 reads 10 and not
    // 20.
    if (options?.fixedScale) return super.formatValue(fitAge);
    const { age } = this.getApp().getUserCalculatedValues();
    // An age of 0 counts as not known and leaves the floor at 20.
    const youngest = age > 0 ? Math.min(age, FITAGE_MIN_VALUE) : FITAGE_MIN_VALUE;
    // Null has to bypass Math.max, which would treat it as 0 and show the floor as if it were a
    // measured value.
    return super.formatValue(fitAge == null ? fitAge : Math.max(youngest, fitAge));
  }
}

/**
 * Reads the same stored average as the heart rate of an activity, but carries its own progress and
 * group names.
 */
export const newRestingHeartrateMetric = metricOf(BaseMetric, {
  type: "resting_heartrate",
  baseUnit: "bpm",
  unitType: "frequency",
  aggregateValue: "heartrate_avg",
  nameId: "metric_heartrate",
  progressStringId: "progress_metric_resting_heart_rate",
  groupNameStringId: "progress_metric_resting_heart_rate",
  icon: metricPictures.heartrate,
  digits: WHOLE,
  relatedTrackingTypes: ["resting_heartrate"],
  prefersNoTimeInTimeStamp: true,
});

export const newSleepMetric = metricOf(RoundedDuration, {
  type: "sleep",
  aggregateValue: "sleep_asleep_daily",
  nameId: "metric_sleep",
  progressStringId: "progress_metric_sleep",
  groupNameStringId: "progress_metric_sleep",
  icon: metricPictures.sleep,
  // Durations are in seconds, so lines fall on full hours: 5.5 to 8.2 hours in four parts gives an
  // axis from 5 to 9.
  axisStep: () => HOUR,
  prefersNoTimeInTimeStamp: true,
  usesNightForTimes: true,
  offsetInHoursForStartOfDay: 8,
});

export const newBodyFatPercentageMetric = metricOf(BodyPercentage, {
  type: "fat_percentage",
  baseUnit: "%",
  unitType: "percentage",
  aggregateValue: "fat_daily",
  nameId: "progress_metric_body_fat",
  goalStringId: "goals_metric_body_fat",
  progressStringId: "progress_metric_body_fat",
  groupNameStringId: "progress_metric_body_composition",
  icon: metricPictures.fat,
  groupIcon: metricPictures.percentage,
  // An entry of 21.349 is rounded to 21.3.
  editStep: () => 0.1,
  relatedTrackingTypes: ["fat_percentage"],
});

export const newBodyMuscleMetric = metricOf(BodyPercentage, {
  type: "muscle_percentage",
  baseUnit: "%",
  unitType: "percentage",
  aggregateValue: "muscle_daily",
  nameId: "progress_metric_muscle",
  goalStringId: "goals_metric_muscle",
  progressStringId: "progress_metric_muscle",
  groupNameStringId: "progress_metric_body_composition",
  icon: metricPictures.muscle,
  groupIcon: metricPictures.percentage,
  editStep: () => 0.1,
  relatedTrackingTypes: ["muscle_percentage"],
});

export const newWeightMetric = metricOf(BaseMetric, {
  type: "weight",
  baseUnit: "kg",
  unitType: "mass",
  aggregateValue: "weight_daily",
  nameId: "progress_metric_weight",
  goalStringId: "goals_metric_weight",
  progressStringId: "progress_metric_weight",
  groupNameStringId: "progress_metric_weight",
  icon: metricPictures.weight,
  // The step is in the user's unit: 72.45 becomes 72.5 in kilograms but 72 in pounds.
  editStep: ({ unitOfMass }) => (unitOfMass === "kg" ? 0.1 : 1),
  relatedTrackingTypes: ["weight"],
  quickLog: true,
});

export const newActivityScoreMetric = metricOf(BaseMetric, {
  type: "activity_score",
  baseUnit: "",
  unitType: "number",
  aggregateValue: "activity_score",
  nameId: "progress_metric_activity_score",
  goalStringId: "goals_metric_fitness_score",
  icon: metricPictures.fitnessScore,
  groupIcon: metricPictures.activity,
  digits: WHOLE,
  relatedTrackingTypes: ["activity_score", "pas_sum"],
  relevantValues: { good: 500 },
});

export const newVo2MaxMetric = metricOf(BaseMetric, {
  type: "vo2_max",
  baseUnit: "vo2_max",
  unitType: "number",
  aggregateValue: "vo2_max",
  nameId: "progress_metric_vo2_max",
  icon: metricPictures.vo2max,
  digits: WHOLE,
  relatedTrackingTypes: ["vo2_max"],
});

export const newFitAgeMetric = metricOf(FitAge, {
  type: "fit_age",
  baseUnit: "age",
  unitType: "number",
  aggregateValue: "fit_age",
  nameId: "progress_metric_fit_age",
  icon: metricPictures.fitAge,
  digits: WHOLE,
  // Ages from 31 to 44 in four parts get lines every 5 years, from 30 to 50.
  axisStep: () => 5,
  relatedTrackingTypes: ["fit_age"],
});
