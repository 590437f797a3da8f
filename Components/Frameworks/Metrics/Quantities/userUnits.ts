/*
 * Maps the user's length preference to units for height, speed and pace, and formats heights with
 * it. Anything other than "km" selects the imperial set.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import type { UserPreferences } from "@framework/Application/UserPreferences";
import { Units } from "@framework/Localization/Units";
import { WHOLE } from "./digits";

const METRIC = { height: "m", speed: "km/h", pace: "min/km" } as const;
const IMPERIAL = { height: "ft", speed: "mph", pace: "min/mi" } as const;

/** Heights and speeds follow the user's choice between kilometres and miles. */
export const userUnits = ({ unitOfLength }: UserPreferences) => (unitOfLength === "km" ? METRIC : IMPERIAL);

/**
 * Returns the number without its unit: 100 m gives 328 for a user of miles.
 */
export function formatHeight(app: AppImpl, metres: number) {
  const unit = userUnits(app.getUserPreferences()).height;
  return app.getLocalizer().formatNumber(Units.convertLength(metres, "m", unit), WHOLE);
}
