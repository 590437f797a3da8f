import type { Platform } from "@framework";

/** The phone's own store for health data. */
export const HEALTH_STORES: Record<Platform, { name: string; color: string }> = {
  ios: { name: "Apple Health", color: "#f2597f" },
  android: { name: "Google Fit", color: "#4a90d9" },
};
