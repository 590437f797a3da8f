/*
 * Supplies the title and row text of a table's label column in three variants, by distance, row
 * number or time, formatted through the app's localizer. Callers pass both a value and a row
 * number, and a variant uses the one it needs.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import { Units } from "@framework/Localization/Units";

/** The label column: its title, and the text of each row. */
type SplitLabel = {
  title(app: AppImpl): string;
  /**
   * The value is in metres for distance and in seconds for time; row counts from 1.
   */
  text(app: AppImpl, value: number, row: number): string;
};

/** 0.25 km, but 3 km. */
const shortNumber = (app: AppImpl, value: number) =>
  app.getLocalizer().formatNumber(value, { maximumFractionDigits: value < 1 ? 2 : 0 });

const distance: SplitLabel = {
  title: (app) => app.getUserPreferences().unitOfLength,
  text: (app, metres) =>
    shortNumber(app, Units.convertLength(metres, "m", app.getUserPreferences().unitOfLength)),
};

const number: SplitLabel = {
  title: (app) => app.strings().metric_number,
  text: (app, _, row) => app.getLocalizer().formatNumber(row),
};

const time: SplitLabel = {
  title: (app) => app.strings().unit_minutes_ext,
  text: (app, seconds) => shortNumber(app, Units.convertTime(seconds, "s", "min")),
};

export const splitLabels = { distance, number, time };
