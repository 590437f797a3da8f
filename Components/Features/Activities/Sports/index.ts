import barbell from "@phosphor-icons/core/regular/barbell.svg?raw";
import bicycle from "@phosphor-icons/core/regular/bicycle.svg?raw";
import mountains from "@phosphor-icons/core/regular/mountains.svg?raw";
import rider from "@phosphor-icons/core/regular/person-simple-bike.svg?raw";
import hiker from "@phosphor-icons/core/regular/person-simple-hike.svg?raw";
import runner from "@phosphor-icons/core/regular/person-simple-run.svg?raw";
import skier from "@phosphor-icons/core/regular/person-simple-ski.svg?raw";
import snowboarder from "@phosphor-icons/core/regular/person-simple-snowboard.svg?raw";
import swimmer from "@phosphor-icons/core/regular/person-simple-swim.svg?raw";
import freestyler from "@phosphor-icons/core/regular/person-simple-tai-chi.svg?raw";
import { sportScenes } from "./Pictures/sportScenes";
import treadmill from "./Pictures/treadmill.svg?raw";
import { sportFeature } from "./SportFeature";

export const newCycleFeature = sportFeature({
  identifier: "cyclefeature",
  types: ["cycling"],
  group: "cycling",
  fullType: "CYCLE",
  nameId: "activity_cycle",
  pictures: { drawing: bicycle, placeholder: sportScenes.cycle, hasMedals: true, hasMapMarker: true },
});

export const newRunFeature = sportFeature({
  identifier: "runfeature",
  types: ["running"],
  group: "running",
  fullType: "RUN",
  nameId: "activity_run",
  pictures: { drawing: runner, placeholder: sportScenes.run, hasMedals: true, hasMapMarker: true },
});

export const newSwimFeature = sportFeature({
  identifier: "swimfeature",
  types: ["poolSwimming", "gpsSwimming"],
  group: "swimming",
  fullType: "SWIM",
  nameId: "activity_swim",
  pictures: { drawing: swimmer, placeholder: sportScenes.swim },
});

export const newTreadmillFeature = sportFeature({
  identifier: "treadmillfeature",
  types: ["treadmill"],
  group: "running",
  fullType: "RUN",
  nameId: "activity_treadmill",
  pictures: { drawing: treadmill, placeholder: sportScenes.treadmill },
});

export const newFreestyleFeature = sportFeature({
  identifier: "freestylefeature",
  types: ["freeStyle"],
  group: "none",
  fullType: "FREESTYLE",
  nameId: "activity_freestyle",
  pictures: { drawing: freestyler, placeholder: sportScenes.weights, hasMapMarker: true },
});

export const newGymFeature = sportFeature({
  identifier: "gymfeature",
  types: ["gym", "universal"],
  group: "none",
  fullType: "GYM",
  nameId: "activity_gym",
  pictures: { drawing: barbell, placeholder: sportScenes.weights },
});

export const newIndoorCycleFeature = sportFeature({
  identifier: "indoorcyclefeature",
  types: ["indoorCycling"],
  group: "cycling",
  fullType: "CYCLE",
  nameId: "activity_indoor_cycling",
  pictures: { drawing: rider, placeholder: sportScenes.indoorCycle },
});

export const newHikingFeature = sportFeature({
  identifier: "hikingfeature",
  types: ["hiking"],
  group: "hiking",
  fullType: "WALK_HIKE",
  nameId: "activity_hiking",
  pictures: { drawing: hiker, placeholder: sportScenes.hike, hasMapMarker: true },
});

export const newSkiFeature = sportFeature({
  identifier: "skifeature",
  types: ["skiing"],
  group: "skiing",
  fullType: "SKI",
  nameId: "activity_ski",
  pictures: { drawing: skier, placeholder: sportScenes.ski, hasMapMarker: true },
});

export const newSnowboardFeature = sportFeature({
  identifier: "snowboardfeature",
  types: ["snowboarding"],
  group: "snowboarding",
  fullType: "SNOWBOARD",
  nameId: "activity_snowboard",
  pictures: { drawing: snowboarder, placeholder: sportScenes.snowboard, hasMapMarker: true },
});

export const newTrailRunningFeature = sportFeature({
  identifier: "trailrunningfeature",
  types: ["trailRunning"],
  group: "trail-running",
  fullType: "RUN_TRAIL",
  nameId: "activity_trailrunning",
  pictures: { drawing: mountains, placeholder: sportScenes.trailRun, hasMedals: true, hasMapMarker: true },
});

/** In the order in which they are registered: of two features of one sport the first stands for it. */
export const sportFeatures = [
  newCycleFeature,
  newRunFeature,
  newSwimFeature,
  newTreadmillFeature,
  newFreestyleFeature,
  newGymFeature,
  newIndoorCycleFeature,
  newHikingFeature,
  newSkiFeature,
  newSnowboardFeature,
  newTrailRunningFeature,
];
