/*
 * Turns a raw total into a number and a unit ready for display. Distances arrive in metres and
 * energy in joules, and both are converted to the user's preferred units before rounding.
 */
import { type AppImpl, type FormattedValue, Units } from "@framework";

export function formatTotal(app: AppImpl, trackingType: string, total: number): FormattedValue {
  const strings = app.strings();
  const { unitOfLength, unitOfEnergy } = app.getUserPreferences();
  const number = (value: number, digits?: number) =>
    app.getLocalizer().formatNumber(value, { maximumFractionDigits: digits });
  switch (trackingType) {
    case "steps_sum":
      return { value: number(total), unit: strings.unit_steps };
    case "activities_sum":
      return { value: number(total), unit: strings.unit_activities };
    case "distance_sum":
      // With kilometres preferred, 62,500 becomes "62.5" and "km".
      return {
        value: number(Units.convertLength(total, "m", unitOfLength), 2),
        unit: Units.toStringShort(strings, unitOfLength),
      };
    case "energy_sum":
      return {
        value: number(Units.convertEnergy(total, "J", unitOfEnergy), 0),
        unit: Units.toStringShort(strings, unitOfEnergy),
      };
    case "active_time_sum":
      return app.getLocalizer().formatDuration(total);
    default:
      // An unknown type still shows its number, just without a unit.
      return { value: number(total), unit: "" };
  }
}
