/*
 * Works out the vertical axis of a graph: its two ends, the positions of the extremes in the data
 * and the texts of the guide lines. The calculators widen the span until the lines fall on whole
 * numbers of the shown unit, then return the ends in the unit of the data. Pace reuses the speed
 * axis and rewrites only its texts. At least two guide lines are needed, since the spacing divides
 * by their number less one.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import { formatDurationPattern } from "@framework/Localization/durations";
import type { Localizer } from "@framework/Localization/Localizer";
import { Units } from "@framework/Localization/Units";
import type { TimeSeries } from "@framework/Records/ActivityDetails";
import { WHOLE } from "../Quantities/digits";
import { UNKNOWN_2DIGITS } from "../Quantities/unknownValues";
import { userUnits } from "../Quantities/userUnits";

/** In the unit of the data; `guideLines` are the texts of the lines, lowest first. */
export type GraphRange = {
  minY: number;
  minIndex: number;
  maxY: number;
  maxIndex: number;
  guideLines: string[];
};
export type RangeCalculator = (options: { data: TimeSeries; guideLines: number }) => GraphRange;

/** The maximum is never smaller than `floor`. */
function findDataMinMax(data: TimeSeries, floor?: number) {
  let dataMin = Number.POSITIVE_INFINITY;
  let dataMax = Number.NEGATIVE_INFINITY;
  let minIndex = 0;
  let maxIndex = 0;
  for (let i = 0; i < data.length; i++) {
    const value = data[i][1];
    // Gaps are skipped, but still count in the indexes.
    if (typeof value !== "number") continue;
    if (value < dataMin) {
      dataMin = value;
      minIndex = i;
    }
    if (value > dataMax) {
      dataMax = value;
      maxIndex = i;
    }
  }
  // Still crossed infinities mean that no number was found. Without a floor the range then becomes
  // 0 to 1, with both indexes 0.
  if (dataMin > dataMax) dataMin = dataMax = 0;
  // Only the value is lifted; `maxIndex` still points at the largest sample.
  if (floor !== undefined && dataMax < floor) dataMax = floor;
  // A flat series would otherwise give an axis without height.
  if (dataMax === dataMin) dataMax = dataMin + 1;
  return { dataMin, minIndex, dataMax, maxIndex };
}

/**
 * For whole numbers: 46 with step 4 gives floor(49 / 4) * 4 = 48, and 48 stays 48.
 */
export const roundUpToEvenMultiple = (value: number, step: number) =>
  Math.floor((value + step - 1) / step) * step;

const evenly = (low: number, high: number, count: number) =>
  Array.from({ length: count }, (_, i) => low + (i * (high - low)) / (count - 1));

export const rangeLabels = (low: number, high: number, count: number, localizer: Localizer) =>
  evenly(low, high, count).map((value) => localizer.formatNumber(Math.round(value), WHOLE));

export const elevationRange =
  (app: AppImpl): RangeCalculator =>
  ({ data, guideLines }) => {
    const unit = userUnits(app.getUserPreferences()).height;
    const { dataMin, minIndex, dataMax, maxIndex } = findDataMinMax(data);
    const low = Math.floor(Units.convertLength(dataMin, "m", unit));
    // For 12.4 m to 57.2 m and 5 lines, `low` is 12, the span of 46 grows to 48 and the lines read
    // 12, 24, 36, 48 and 60.
    const span = Math.ceil(Units.convertLength(dataMax, "m", unit)) - low;
    const high = low + roundUpToEvenMultiple(span, guideLines - 1);
    return {
      minY: Units.convertLength(low, unit, "m"),
      minIndex,
      maxY: Units.convertLength(high, unit, "m"),
      maxIndex,
      guideLines: rangeLabels(low, high, guideLines, app.getLocalizer()),
    };
  };

/** For heart rate and cadence, which have one unit only. */
export const frequencyRange =
  (app: AppImpl, floor?: number): RangeCalculator =>
  ({ data, guideLines }) => {
    const { dataMin, minIndex, dataMax, maxIndex } = findDataMinMax(data, floor);
    const minY = Math.max(0, Math.floor(dataMin));
    const maxY = minY + roundUpToEvenMultiple(Math.ceil(dataMax) - minY, guideLines - 1);
    return {
      minY,
      minIndex,
      maxY,
      maxIndex,
      guideLines: rangeLabels(minY, maxY, guideLines, app.getLocalizer()),
    };
  };

export const speedRange =
  (app: AppImpl, floor?: number): RangeCalculator =>
  ({ data, guideLines }) => {
    const unit = userUnits(app.getUserPreferences()).speed;
    // The axis starts at 0, so the smallest speed supplies only its index.
    const { minIndex, dataMax, maxIndex } = findDataMinMax(data, floor);
    const fastest = Math.ceil(Units.convertSpeed(dataMax, "m/s", unit));
    const top = roundUpToEvenMultiple(fastest, guideLines - 1);
    return {
      minY: 0,
      minIndex,
      maxY: Units.convertSpeed(top, unit, "m/s"),
      maxIndex,
      guideLines: rangeLabels(0, top, guideLines, app.getLocalizer()),
    };
  };

export const paceRange = (app: AppImpl, floor?: number): RangeCalculator => {
  const rangeOfSpeeds = speedRange(app, floor);
  const paceText = (speed: number) => {
    // Standing still has no pace: 1 / 0 would be infinite.
    if (speed === 0) return UNKNOWN_2DIGITS;
    const minutes = Units.convertPace(1 / speed, "s/m", userUnits(app.getUserPreferences()).pace);
    return formatDurationPattern(Math.round(60 * minutes), "mm:ss");
  };
  return (options) => {
    const range = rangeOfSpeeds(options);
    // The lines are evenly spaced in speed, not in pace: on an axis up to 12 km/h, 5 lines stand
    // for an unknown pace and for 20:00, 10:00, 6:40 and 5:00 per kilometre.
    return { ...range, guideLines: evenly(0, range.maxY, options.guideLines).map(paceText) };
  };
};
