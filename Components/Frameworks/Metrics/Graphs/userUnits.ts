/*
 * Picks the user's units for height, speed and pace and writes heights without decimals; any unit
 * of length other than "km" selects feet and miles.
 */
import type { AppImpl } from "../../Application/AppImpl";
import { Units } from "../../Localization/Units";

export const WHOLE = { maximumFractionDigits: 0 };

/** Heights and speeds follow the user's choice between kilometres and miles. */
export const userUnits = (app: AppImpl) =>
  app.getUserPreferences().unitOfLength === "km"
    ? ({ height: "m", speed: "km/h", pace: "min/km" } as const)
    : ({ height: "ft", speed: "mph", pace: "min/mi" } as const);

export const formatHeight = (app: AppImpl, metres: number) =>
  app.getLocalizer().formatNumber(Units.convertLength(metres, "m", userUnits(app).height), WHOLE);
