/*
 * Gives the display name and colour of the health store for each platform; the `Record` type
 * requires an entry for both.
 */
import type { Platform } from "@framework";

export const native_tracking_title_apple_health = "Apple Health";
export const native_tracking_title_google_fit = "Google Fit";

/** The phone's own store for health data. */
export const HEALTH_STORES: Record<Platform, { name: string; color: string }> = {
  ios: { name: native_tracking_title_apple_health, color: "#f2597f" },
  android: { name: native_tracking_title_google_fit, color: "#4a90d9" },
};
