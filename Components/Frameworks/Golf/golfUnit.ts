import type { AppImpl } from "../Application/AppImpl";

export type GolfUnit = "yd" | "m";

/** Shots are measured in metres, or in yards for users who chose miles. */
export const golfUnitOf = (app: AppImpl): GolfUnit =>
  app.getUserPreferences().unitOfLength === "mi" ? "yd" : "m";
