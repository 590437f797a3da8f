/*
 * Turns weights and heights from the metric values that are kept into the texts or numbers that
 * are shown and edited, and back. The unit decides the path: pounds or kilograms, feet and inches
 * or centimetres, with labels compared to the caller's string table. Reading back reverses
 * showing, up to rounding, and the pickers' lists are written in the same form as a single height.
 */
import type { StringTable } from "./locales";
import { Units } from "./Units";

const INCHES_A_FOOT = 12;
/**
 * The limits of the two units are not equal: 400 pounds are about 181.4 kg, so 190 kg is valid in
 * kilograms but not in pounds.
 */
const WEIGHT_MIN_KG = 10;
const WEIGHT_MAX_KG = 200;
const WEIGHT_MIN_LB = 22;
const WEIGHT_MAX_LB = 400;

/**
 * Works if the label comes from this same table; any other text counts as kilograms.
 */
const isPounds = (label: string, strings: StringTable) => label === strings.unit_lb;
const isCentimetres = (unit: string, strings: StringTable) => unit === strings.unit_cm || unit === "km";

/**
 * Rounds halves up as they are written: 65.05 gives 65.1, though its binary value is slightly smaller. Likewise, 22
 * pounds come back from kilograms as slightly less.
 */
function round(value: number, digits = 0) {
  const scale = 10 ** digits;
  // Twelve digits remove the binary noise: 650.4999999999999 becomes 650.5 and rounds to 651.
  return Math.round(Number((value * scale).toPrecision(12))) / scale;
}

/**
 * Both ends are included if the step meets them: 22 to 98 by 1 gives 77 entries.
 */
const range = (from: number, to: number, step: number) =>
  Array.from({ length: Math.floor((to - from) / step) + 1 }, (_, index) => from + index * step);

function feetAndInches(metres: number) {
  const total = Units.convertLength(metres, "m", "in");
  const feet = Math.floor(total / INCHES_A_FOOT);
  const inches = round(total - feet * INCHES_A_FOOT);
  // Inches can round up to a whole foot: 1.82 m is 71.65 inches, 5 feet and 11.65, which must read
  // 6' and not 5'12".
  return inches === INCHES_A_FOOT ? { feet: feet + 1, inches: 0 } : { feet, inches };
}

const writeInches = (feet: number, inches: number) => (inches ? `${feet}'${inches}"` : `${feet}'`);

function inchesWritten(text: string) {
  const [feet, rest = ""] = text.split("'");
  // Inches count when their closing mark is there: 5'5" is 65, 6' is 72.
  const inches = rest.includes('"') ? Number.parseFloat(rest) : 0;
  return Number.parseFloat(feet) * INCHES_A_FOOT + inches;
}

/**
 * How weights (kept in kilograms) and heights (kept in metres) are bounded, shown and read back. A weight's `label` is
 * the text of the unit picker; a height's `unit` is that or the preference "km" or "mi".
 */
export const WeightHeightHelper = {
  DEFAULT_HEIGHT_IN_METER: 1.65,
  DEFAULT_WEIGHT_IN_KG: 65,
  DEFAULT_WEIGHT_IN_LB: 150,
  WEIGHT_MIN_KG,
  WEIGHT_MAX_KG,
  WEIGHT_MIN_LB,
  WEIGHT_MAX_LB,

  getWeightMax: (label: string, strings: StringTable) =>
    isPounds(label, strings) ? WEIGHT_MAX_LB : WEIGHT_MAX_KG,

  getWeightMin: (label: string, strings: StringTable) =>
    isPounds(label, strings) ? WEIGHT_MIN_LB : WEIGHT_MIN_KG,

  getWeightEditStep: (label: string, strings: StringTable) => (isPounds(label, strings) ? 1 : 0.1),

  getDisplayFromWeight: (kg: number, label: string, strings: StringTable) =>
    isPounds(label, strings) ? round(Units.convertMass(kg, "kg", "lbs")) : round(kg, 1),

  // Left unrounded, so that 150 pounds, kept as 68.0388 kg, show as 150 again.
  getWeightFromDisplay: (value: number, label: string, strings: StringTable) =>
    isPounds(label, strings) ? Units.convertMass(value, "lbs", "kg") : value,

  isWeightValid(kg: number | null | undefined, weightPreference: string | undefined): boolean {
    if (typeof kg !== "number") return false;
    // The preference is "lbs" here, not the picker's label.
    if (weightPreference !== "lbs") return kg >= WEIGHT_MIN_KG && kg <= WEIGHT_MAX_KG;
    const pounds = round(Units.convertMass(kg, "kg", "lbs"), 3);
    return pounds >= WEIGHT_MIN_LB && pounds <= WEIGHT_MAX_LB;
  },

  getDisplayFromHeight(metres: number, unit: string, strings: StringTable): string {
    if (isCentimetres(unit, strings))
      return `${round(Units.convertLength(metres, "m", "cm"))} ${strings.unit_cm}`;
    const { feet, inches } = feetAndInches(metres);
    return writeInches(feet, inches);
  },

  /** NaN for a text that names no height. */
  getHeightFromDisplay(text: string, unit: string, strings: StringTable): number {
    // Accepts a decimal comma, and parsing stops before the unit: "165 cm" gives 1.65.
    return isCentimetres(unit, strings)
      ? Units.convertLength(Number.parseFloat(text.replace(",", ".")), "cm", "m")
      : Units.convertLength(inchesWritten(text), "in", "m");
  },

  // The inches run from 1'10" to 8'2", roughly the same span as 55 to 250 cm.
  getHeightDisplayArray(unit: string, strings: StringTable): string[] {
    return isCentimetres(unit, strings)
      ? WeightHeightHelper.getHeightDisplayArrayCM(55, 250, 1, strings)
      : WeightHeightHelper.getHeightDisplayArrayInch(22, 98, 1);
  },

  getHeightDisplayArrayCM: (from: number, to: number, step: number, strings: StringTable) =>
    range(from, to, step).map((centimetres) => `${centimetres} ${strings.unit_cm}`),

  getHeightDisplayArrayInch: (from: number, to: number, step: number) =>
    range(from, to, step).map((inches) =>
      writeInches(Math.floor(inches / INCHES_A_FOOT), inches % INCHES_A_FOOT),
    ),
};
