/*
 * Converts values between units of one kind and finds the texts for units. A conversion goes
 * through the base unit of the kind, with one factor per unit, so kinds such as speed and pace do
 * not mix. The texts come from the caller's string table by way of two maps from unit to key.
 */
import type { StringTable } from "./locales";

/** The size of each unit in the base unit of its kind. */
const FACTORS = {
  length: { m: 1, km: 1000, mi: 1609.344, nmi: 1852, cm: 0.01, in: 0.0254, ft: 0.3048, yd: 0.9144 },
  frequency: { bpm: 1, Hz: 60, rpm: 1, "strides/min": 1, "strokes/min": 1 },
  energy: { J: 1, kJ: 1000, cal: 4.1868, kcal: 4186.8 },
  time: { s: 1, min: 60, h: 3600 },
  speed: { "m/s": 1, "km/h": 0.277778, kph: 0.277778, "mi/h": 0.44704, mph: 0.44704 },
  mass: { kg: 1, lbs: 0.453592 },
  pace: { "s/m": 1, "min/km": 0.06, "min/mi": 0.037282, "min/100m": 0.6, "min/100yd": 0.6562 },
  percentage: { "%": 1 },
  pedometry: { steps: 1 },
  number: { number: 1 },
  vo2_max: { "ml/kg/min": 1 },
  age: { years: 1 },
  putts: { putts: 1 },
};

export type UnitKind = keyof typeof FACTORS;

/**
 * Also names things without a factor, such as "activities". Several units may share one text, as
 * "kph" and "km/h" do.
 */
export const UnitShortKeys: Partial<Record<string, keyof StringTable>> = {
  m: "unit_m",
  km: "unit_km",
  mi: "unit_miles",
  ft: "unit_feet",
  yd: "unit_yds",
  bpm: "unit_bpm",
  "strides/min": "unit_strides_per_min",
  "strokes/min": "unit_strokes_per_min",
  kJ: "unit_kJ",
  kcal: "unit_kcal",
  s: "unit_seconds",
  min: "unit_minutes",
  h: "unit_hours",
  "km/h": "unit_km_per_h",
  kph: "unit_km_per_h",
  "mi/h": "unit_miles_per_hour",
  mph: "unit_miles_per_hour",
  kg: "unit_kg",
  lb: "unit_lb",
  lbs: "unit_lb",
  "min/km": "unit_min_per_km",
  "min/mi": "unit_minutes_per_mile",
  steps: "unit_steps",
  activities: "unit_activities",
  vo2_max: "unit_vo2_max",
  age: "unit_age",
  putts_per_hole: "unit_avg_putts_per_hole",
  putts_per_round: "unit_putts_per_round",
};

/**
 * Long names exist for lengths alone.
 */
export const UnitLongKeys: Partial<Record<string, keyof StringTable>> = {
  cm: "unit_cm_long",
  ft: "unit_feet_long",
  m: "unit_m_long",
  yd: "unit_yd_long",
  km: "unit_km_long",
  mi: "unit_miles_long",
};

/** An unknown `from` counts as the base unit. With an unknown `to` the value stays as it is. */
function convert(kind: UnitKind, value: number, from: string, to: string): number {
  const factors: Partial<Record<string, number>> = FACTORS[kind] ?? {};
  const target = factors[to];
  // 5 min/km to min/mi: 5 * 0.06 = 0.3 s/m, and 0.3 / 0.037282 is about 8.05.
  return target === undefined ? value : (value * (factors[from] ?? 1)) / target;
}

const converter = (kind: UnitKind) => (value: number, from: string, to: string) =>
  convert(kind, value, from, to);

/**
 * Narrows a text to a unit of the kind, or gives undefined, so that callers can tell foreign units
 * apart.
 */
const unitOf =
  <Kind extends UnitKind>(kind: Kind) =>
  (unit: string) =>
    unit in FACTORS[kind] ? (unit as keyof (typeof FACTORS)[Kind]) : undefined;

export const Units = {
  convert,
  convertLength: converter("length"),
  convertFrequency: converter("frequency"),
  convertEnergy: converter("energy"),
  convertTime: converter("time"),
  convertSpeed: converter("speed"),
  convertPace: converter("pace"),
  convertMass: converter("mass"),

  // A unit without a key is shown by its own name, such as "Hz".
  toStringShort(strings: StringTable, unit: string): string {
    const key = UnitShortKeys[unit];
    return key ? strings[key] : unit;
  },

  // Unlike the short form, a unit without a key gives an empty text here: "kg" has no long name.
  toStringLong(strings: StringTable, unit: string): string {
    const key = UnitLongKeys[unit];
    return key ? strings[key] : "";
  },

  toUnitOfPace: unitOf("pace"),
  toUnitOfSpeed: unitOf("speed"),
  toUnitOfLength: unitOf("length"),
};
