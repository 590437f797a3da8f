/*
 * Holds a table that tells, for a tracking type, how its day is charted, which hourly type lies
 * behind it and which footer title belongs to it. The table is searched either by the type of the
 * daily total or by the type of the hourly values, and it also yields the list of types to query
 * by the hour.
 */
import type { StringTable, TrackingType } from "@framework";
import type { MetricVisual } from "@ui/Controls/Charts/Periods/MetricVisual";

export type DailyMetric = Required<MetricVisual> & {
  trackingType: TrackingType;
  /** The tracking type of the hourly values. */
  detailTrackingType: TrackingType;
  /** Query hourly values of `trackingType` itself. */
  showDetail: boolean;
  /** Title of the link to how the value has changed over time. */
  footerTitleId?: keyof StringTable;
};

/**
 * Builds the common row: bars, progress colours and hourly values of the same type. Rows that
 * differ spread the result and override fields.
 */
const metric = (
  trackingType: TrackingType,
  footerTitleId?: keyof StringTable,
  showDetail = true,
): DailyMetric => ({
  trackingType,
  detailTrackingType: trackingType,
  chartType: "bar",
  colorType: "progress",
  showDetail,
  footerTitleId,
});

/**
 * Has to be spread after `metric(...)`, whose hourly type, chart and colour it replaces.
 */
const heartCurve = { detailTrackingType: "heartrate", chartType: "curve", colorType: "heat" } as const;

/** Where several rows match a type, the first one is used. */
const DAILY_METRICS: DailyMetric[] = [
  metric("steps_sum", "daily_activity_fullscreen_footer_title_steps"),
  metric("distance_sum", "daily_activity_fullscreen_footer_title_distance"),
  metric("active_time_sum", "daily_activity_fullscreen_footer_title_active_time"),
  metric("energy_sum", "daily_activity_fullscreen_footer_title_calories"),
  {
    ...metric("resting_heartrate", "daily_activity_fullscreen_footer_title_resting_hr", false),
    ...heartCurve,
  },
  { ...metric("heartrate"), ...heartCurve },
  metric("sleep", "daily_activity_fullscreen_footer_title_sleep", false),
  metric("muscle_percentage", undefined, false),
  metric("fat_percentage", undefined, false),
  metric("weight"),
  metric("fit_age"),
];

export const HOURLY_TYPES = DAILY_METRICS.filter(({ showDetail }) => showDetail).map(
  ({ trackingType }) => trackingType,
);

export const findByTotal = (type: string) => DAILY_METRICS.find(({ trackingType }) => trackingType === type);

/**
 * "heartrate" matches two rows and yields the one for resting heart rate, which stands first.
 * Swapping those rows would pair the hourly heart rate with another daily total.
 */
export const findByHours = (type: string) =>
  DAILY_METRICS.find(({ detailTrackingType }) => detailTrackingType === type);
