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
import { medalPictures, sharePictures } from "../Common/SharePictures/sharePictures";
import { sportScenes } from "./Pictures/sportScenes";
import treadmill from "./Pictures/treadmill.svg?raw";
import { type SportSpec, sportFeature } from "./SportFeature";

/** In the order in which they are offered to choose from. */
const sports: SportSpec[] = [
  {
    identifier: "cyclefeature",
    types: ["cycling"],
    nameId: "activity_cycle",
    pictures: {
      drawing: bicycle,
      placeholder: sportScenes.cycle,
      share: sharePictures.cycling,
      shareMedals: medalPictures.cycling,
      hasMedals: true,
      hasMapMarker: true,
    },
  },
  {
    identifier: "runfeature",
    types: ["running"],
    nameId: "activity_run",
    pictures: {
      drawing: runner,
      placeholder: sportScenes.run,
      share: sharePictures.running,
      shareMedals: medalPictures.running,
      hasMedals: true,
      hasMapMarker: true,
    },
  },
  {
    identifier: "swimfeature",
    types: ["poolSwimming", "gpsSwimming"],
    nameId: "activity_swim",
    pictures: { drawing: swimmer, placeholder: sportScenes.swim, share: sharePictures.swimming },
  },
  {
    identifier: "treadmillfeature",
    types: ["treadmill"],
    nameId: "activity_treadmill",
    pictures: { drawing: treadmill, placeholder: sportScenes.treadmill, share: sharePictures.running },
  },
  {
    identifier: "freestylefeature",
    types: ["freeStyle"],
    nameId: "activity_freestyle",
    pictures: {
      drawing: freestyler,
      placeholder: sportScenes.weights,
      share: sharePictures.outdoors,
      hasMapMarker: true,
    },
  },
  {
    identifier: "gymfeature",
    types: ["gym", "universal"],
    nameId: "activity_gym",
    pictures: { drawing: barbell, placeholder: sportScenes.weights, share: sharePictures.gym },
  },
  {
    identifier: "indoorcyclefeature",
    types: ["indoorCycling"],
    nameId: "activity_indoor_cycling",
    pictures: { drawing: rider, placeholder: sportScenes.indoorCycle, share: sharePictures.cycling },
  },
  {
    identifier: "hikingfeature",
    types: ["hiking"],
    nameId: "activity_hiking",
    pictures: {
      drawing: hiker,
      placeholder: sportScenes.hike,
      share: sharePictures.outdoors,
      hasMapMarker: true,
    },
  },
  {
    identifier: "skifeature",
    types: ["skiing"],
    nameId: "activity_ski",
    pictures: { drawing: skier, placeholder: sportScenes.ski, share: sharePictures.snow, hasMapMarker: true },
  },
  {
    identifier: "snowboardfeature",
    types: ["snowboarding"],
    nameId: "activity_snowboard",
    pictures: {
      drawing: snowboarder,
      placeholder: sportScenes.snowboard,
      share: sharePictures.snow,
      hasMapMarker: true,
    },
  },
  {
    identifier: "trailrunningfeature",
    types: ["trailRunning"],
    nameId: "activity_trailrunning",
    pictures: {
      drawing: mountains,
      placeholder: sportScenes.trailRun,
      share: sharePictures.outdoors,
      hasMedals: true,
      hasMapMarker: true,
    },
  },
];

export const sportFeatures = sports.map(sportFeature);
