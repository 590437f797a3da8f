/*
 * Turns the times an activity spent in the heart-rate zones into at most one bar chart of
 * percentages. The recorded times are matched by position with the preset zones, divided by the
 * whole time and listed with the hardest zone first. A separate helper supplies the scale for
 * users who have none.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import type { StringTable } from "@framework/Localization/locales";
import type { Picture } from "@framework/Pictures/icon";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import { metricPictures } from "../Pictures/pictures";

export type BarChartMetric = {
  graphType: "bar";
  type: "heartrate_zones";
  unit: string;
  label: string;
  data: { value: number; label: string; color: string }[];
  icon: Picture;
};

/** In beats per minute, for users without zones. */
const DEFAULT_HEART_RATE_SCALE = [30, 210];

export const zoneScaleOrDefault = (scale: number[] | null) => scale ?? DEFAULT_HEART_RATE_SCALE;

/** Names and colours of the zones, the easiest first. */
export const getHeartRateZonesPreset = (strings: StringTable) => [
  { name: strings.metric_heartrate_zone_easy, color: "#2900FF" },
  { name: strings.metric_heartrate_zone_fat_burn, color: "#5F05BF" },
  { name: strings.metric_heartrate_zone_cardio, color: "#940A80" },
  { name: strings.metric_heartrate_zone_perform, color: "#CA0F40" },
  { name: strings.metric_heartrate_zone_peak, color: "#FF1400" },
];

/** In percent of the whole time, which includes time outside all zones. */
export function availableBarChartMetrics({ aggregates }: ActivityRecord, app: AppImpl): BarChartMetric[] {
  const strings = app.strings();
  const zones = getHeartRateZonesPreset(strings);
  const times = aggregates?.hrz_dist;
  // Times and zones are paired by index, so a missing list or one of another length gives no chart
  // instead of bars with the wrong names.
  if (times?.length !== zones.length) return [];
  const total = times.reduce((sum, time) => sum + (time || 0), aggregates?.hrz_none || 0);
  // With 20 outside the zones and times of 60, 120, 0, 0 and 0, the total is 200 and the shares
  // are 30, 60, 0, 0 and 0. A time of 0 is answered before the division, so a total of 0 never
  // gives NaN.
  const shareOf = (time: number) => (time ? Math.min(100, Math.max(0, Math.round((100 * time) / total))) : 0);
  const bars = zones.map(({ name, color }, i) => ({ value: shareOf(times[i]), label: name, color }));
  return [
    {
      graphType: "bar",
      type: "heartrate_zones",
      unit: "%",
      label: strings.metric_heartrate_zones,
      data: bars.reverse(),
      icon: metricPictures.heartrate.dark,
    },
  ];
}
