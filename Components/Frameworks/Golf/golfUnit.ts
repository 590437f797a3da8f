import type { AppImpl } from "../Application/AppImpl";

export type GolfUnit = "yd" | "m";

/** Who counts in miles measures shots in yards. */
export const golfUnitOf = (app: AppImpl): GolfUnit =>
  app.getUserPreferences().unitOfLength === "mi" ? "yd" : "m";
