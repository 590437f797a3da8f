import * as activity from "./activityMetrics";
import * as daily from "./dailyMetrics";
import * as golf from "./golfMetrics";

/** In the order of registration. If several metrics have the same tracked series, the first one is used for it. */
export const metricFactories = [
  activity.newActiveDurationMetric,
  activity.newAscentMetric,
  activity.newCadenceMetric,
  activity.newStrokesMetric,
  activity.newDescentMetric,
  activity.newDistanceMetric,
  activity.newTrailDistanceMetric,
  activity.newCumulativeDistanceMetric,
  activity.newDurationMetric,
  activity.newEnergyMetric,
  activity.newHeartrateMetric,
  daily.newRestingHeartrateMetric,
  activity.newMovingDurationMetric,
  activity.newMovingPaceMetric,
  activity.newMovingSpeedMetric,
  activity.newNumberMetric,
  activity.newPaceMetric,
  daily.newSleepMetric,
  activity.newSpeedMetric,
  activity.newStepsMetric,
  activity.newStrideMetric,
  daily.newBodyFatPercentageMetric,
  daily.newBodyMuscleMetric,
  daily.newWeightMetric,
  daily.newActivityScoreMetric,
  daily.newVo2MaxMetric,
  daily.newFitAgeMetric,
  golf.newParMetric,
  golf.newScoreMetric,
  golf.newGreensInRegulationMetric,
  golf.newPuttsPerHoleMetric,
  golf.newPuttsPerRoundMetric,
];
