/*
 * Describes every sport and turns the descriptions into features. The table goes from activity
 * type to sport; the export turns it round, collecting for each sport all types that point to it.
 * Sharing goes by object identity, so types belong together only if they hold the very same
 * object. The icons are imported as raw SVG text, because they are coloured later.
 */
import type { SportName } from "@framework";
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

/**
 * Stands outside the table because pool and GPS swimming both refer to it. Two equal literals in
 * the table would instead make two features with the same identifier. Without the two flags it
 * gets neither medal icons nor a map marker.
 */
const swimming: SportSpec = {
  identifier: "swimfeature",
  nameId: "activity_swim",
  pictures: { drawing: swimmer, placeholder: sportScenes.swim, share: sharePictures.swimming },
};

/**
 * Shared by `gym` and `universal`, so activities of both types show the same name and pictures.
 */
const gym: SportSpec = {
  identifier: "gymfeature",
  nameId: "activity_gym",
  pictures: { drawing: barbell, placeholder: sportScenes.weights, share: sharePictures.gym },
};

/** By activity type, in the order in which they are offered to choose from. Types can share a sport. */
const sports: Record<SportName, SportSpec> = {
  cycling: {
    identifier: "cyclefeature",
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
  running: {
    identifier: "runfeature",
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
  poolSwimming: swimming,
  gpsSwimming: swimming,
  treadmill: {
    identifier: "treadmillfeature",
    nameId: "activity_treadmill",
    pictures: { drawing: treadmill, placeholder: sportScenes.treadmill, share: sharePictures.running },
  },
  freeStyle: {
    identifier: "freestylefeature",
    nameId: "activity_freestyle",
    pictures: {
      drawing: freestyler,
      placeholder: sportScenes.weights,
      share: sharePictures.outdoors,
      hasMapMarker: true,
    },
  },
  gym,
  universal: gym,
  indoorCycling: {
    identifier: "indoorcyclefeature",
    nameId: "activity_indoor_cycling",
    pictures: { drawing: rider, placeholder: sportScenes.indoorCycle, share: sharePictures.cycling },
  },
  hiking: {
    identifier: "hikingfeature",
    nameId: "activity_hiking",
    pictures: {
      drawing: hiker,
      placeholder: sportScenes.hike,
      share: sharePictures.outdoors,
      hasMapMarker: true,
    },
  },
  skiing: {
    identifier: "skifeature",
    nameId: "activity_ski",
    pictures: { drawing: skier, placeholder: sportScenes.ski, share: sharePictures.snow, hasMapMarker: true },
  },
  snowboarding: {
    identifier: "snowboardfeature",
    nameId: "activity_snowboard",
    pictures: {
      drawing: snowboarder,
      placeholder: sportScenes.snowboard,
      share: sharePictures.snow,
      hasMapMarker: true,
    },
  },
  trailRunning: {
    identifier: "trailrunningfeature",
    nameId: "activity_trailrunning",
    pictures: {
      drawing: mountains,
      placeholder: sportScenes.trailRun,
      share: sharePictures.outdoors,
      hasMedals: true,
      hasMapMarker: true,
    },
  },
};

/**
 * `Object.keys` is typed as plain strings; the cast holds because the table has sport names as its
 * only keys. The order is that of the table.
 */
const names = Object.keys(sports) as SportName[];

/**
 * The set drops repeated descriptions but keeps the place of the first, so 13 types give 11
 * features in table order. For `swimming` the filter finds `poolSwimming` and `gpsSwimming`, and
 * one feature is made for both. The order of these names counts too: the first one supplies the id
 * by which `SportFeature` chooses its map types.
 */
export const sportFeatures = [...new Set(Object.values(sports))].map((spec) =>
  sportFeature(
    spec,
    names.filter((name) => sports[name] === spec),
  ),
);
