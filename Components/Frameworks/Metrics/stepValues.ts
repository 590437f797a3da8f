/*
 * Turns raw step values into display text through the app's metrics and strings; without a
 * registered metric the result is undefined.
 */
import type { AppImpl } from "../Application/AppImpl";
import { getHeartRateZonesPreset } from "./Graphs/heartRateZones";

export const getDuration = (app: AppImpl, seconds: number) =>
  app.getMetrics().getMetricForType("duration")?.formatValue(seconds);

/**
 * The metric takes metres: 1,500,000 mm go in as 1500.
 */
export const getDistance = (app: AppImpl, millimetres: number) =>
  app
    .getMetrics()
    .getMetricForType("distance")
    ?.formatValue(millimetres / 1000);

/** Of a zone from 1 to 5. */
export const getHeartRateZoneName = (app: AppImpl, zone: number) =>
  getHeartRateZonesPreset(app.strings())[zone - 1]?.name ?? "";
