import * as activity from "./activityMetrics";
import type { MetricFactory } from "./BaseMetric";
import * as daily from "./dailyMetrics";
import * as golf from "./golfMetrics";
import type { MetricType } from "./MetricType";

/** In the order of registration. If several metrics have the same tracked series, the first one is used for it. */
export const metricFactories: Record<MetricType, MetricFactory> = {
  "active-duration": activity.newActiveDurationMetric,
  ascent: activity.newAscentMetric,
  cadence: activity.newCadenceMetric,
  strokes_per_min: activity.newStrokesMetric,
  descent: activity.newDescentMetric,
  distance: activity.newDistanceMetric,
  trail_distance: activity.newTrailDistanceMetric,
  "cumulative-distance": activity.newCumulativeDistanceMetric,
  duration: activity.newDurationMetric,
  energy: activity.newEnergyMetric,
  heartrate: activity.newHeartrateMetric,
  resting_heartrate: daily.newRestingHeartrateMetric,
  "moving-duration": activity.newMovingDurationMetric,
  "moving-pace": activity.newMovingPaceMetric,
  "moving-speed": activity.newMovingSpeedMetric,
  number: activity.newNumberMetric,
  pace: activity.newPaceMetric,
  sleep: daily.newSleepMetric,
  speed: activity.newSpeedMetric,
  steps: activity.newStepsMetric,
  stride: activity.newStrideMetric,
  fat_percentage: daily.newBodyFatPercentageMetric,
  muscle_percentage: daily.newBodyMuscleMetric,
  weight: daily.newWeightMetric,
  activity_score: daily.newActivityScoreMetric,
  vo2_max: daily.newVo2MaxMetric,
  fit_age: daily.newFitAgeMetric,
  golf_par: golf.newParMetric,
  golf_score: golf.newScoreMetric,
  golf_gir: golf.newGreensInRegulationMetric,
  golf_putts_per_hole: golf.newPuttsPerHoleMetric,
  golf_putts_per_round: golf.newPuttsPerRoundMetric,
};
