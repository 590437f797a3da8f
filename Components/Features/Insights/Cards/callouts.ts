/*
 * Finds the trend of an insight and the picture behind it. `calloutOf` reduces the change type to
 * a trend, turns the activity type and insight type into a callout name, and looks up the picture
 * by name and trend. Both tables are partial, so an unlisted combination still has a trend but no
 * picture.
 */
import type { Insight, InsightInfo, InsightType, Picture } from "@framework";
import { insightPictures } from "../Pictures/insightPictures";
import type { Trend } from "./compactInsights";

/**
 * Keyed by activity type, then by insight type. `none` is an ordinary key and is not used for an
 * undefined activity type.
 */
const CALLOUT_TYPES = {
  running: { pace: "running_pace", distance: "running_distance" },
  cycling: { speed: "cycling_speed", distance: "cycling_distance" },
  none: {
    steps: "tracking_steps",
    energy: "tracking_energy",
    duration: "tracking_active_time",
    "tracked-distance": "tracking_distance",
  },
} satisfies Record<string, Partial<Record<InsightType, string>>>;

/**
 * "running" with "pace" gives "running_pace", while "running" with "steps" is not listed and gives
 * undefined.
 */
export function getCalloutType(activityType: string | undefined, type: InsightType): string | undefined {
  const types: Record<string, Partial<Record<InsightType, string>>> = CALLOUT_TYPES;
  return activityType === undefined ? undefined : types[activityType]?.[type];
}

/**
 * A stable trend shares the picture of an increase.
 */
const upAndDown = (increase: Picture, decrease: Picture) => ({ increase, decrease, stable: increase });

/**
 * Callout names here must match the values in CALLOUT_TYPES. They are plain strings, so the
 * compiler does not notice a misspelt one; its picture is just not found.
 */
const BACKGROUNDS: Partial<Record<string, Partial<Record<Trend, Picture>>>> = {
  cycling_speed: upAndDown(insightPictures.bg_insight_fast_cycle, insightPictures.bg_insight_slow_cycle),
  cycling_distance: upAndDown(
    insightPictures.bg_insight_distance_increase_cycle,
    insightPictures.bg_insight_distance_decrease_cycle,
  ),
  running_pace: upAndDown(insightPictures.bg_insight_fast_run, insightPictures.bg_insight_slow_run),
  running_distance: upAndDown(
    insightPictures.bg_insight_run_distance_increase,
    insightPictures.bg_insight_run_distance_decrease,
  ),
  tracking_steps: upAndDown(
    insightPictures.bg_insight_steps_increase,
    insightPictures.bg_insight_steps_decrease,
  ),
  tracking_energy: upAndDown(
    insightPictures.bg_insight_caloriesburn_increase,
    insightPictures.bg_insight_caloriesburn_decrease,
  ),
  tracking_distance: upAndDown(
    insightPictures.bg_insight_stepdistance_increase,
    insightPictures.bg_insight_stepdistance_decrease,
  ),
  tracking_active_time: upAndDown(
    insightPictures.bg_insight_activetime_increase,
    insightPictures.bg_insight_activetime_decrease,
  ),
  "golf-avg-putts-per-round": { stable: insightPictures.graphic_putts_round },
  "golf-avg-putts-per-hole": { stable: insightPictures.graphic_putts_hole },
};

/** `type` is a callout type, or the insight's own type for golf. */
export const getInsightBackgroundImage = (type: string | undefined, trend: Trend) =>
  type ? BACKGROUNDS[type]?.[trend] : undefined;

/**
 * Any change type but these two counts as stable.
 */
export const getTrend = ({ changeType }: InsightInfo): Trend =>
  changeType === "increase" || changeType === "decrease" ? changeType : "stable";

export const calloutOf = ({ activityType, type }: Insight, info: InsightInfo) => {
  const trend = getTrend(info);
  return { trend, backgroundImage: getInsightBackgroundImage(getCalloutType(activityType, type), trend) };
};
