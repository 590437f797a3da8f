/**
 * Splits the scores from 0 to 2000 into four zones and finds a zone by score or by type.
 */
export type FitScoreZoneType = "inactive" | "active" | "improving" | "overdrive";

export type FitScoreZone = {
  type: FitScoreZoneType;
  /** Index from the lowest zone up. */
  band: number;
  minValue: number;
  maxValue: number;
};

/**
 * Must stay in ascending order: zoneOf searches from the end, and HIGHEST reads the last entry.
 */
const zones: FitScoreZone[] = [
  { type: "inactive", band: 0, minValue: 0, maxValue: 99 },
  { type: "active", band: 1, minValue: 100, maxValue: 499 },
  { type: "improving", band: 2, minValue: 500, maxValue: 1499 },
  { type: "overdrive", band: 3, minValue: 1500, maxValue: 2000 },
];

const HIGHEST = zones[zones.length - 1].maxValue;

/**
 * 2500 becomes 2000, and -5 becomes 0.
 */
export const clampScore = (score: number) => Math.min(HIGHEST, Math.max(0, score));

/** Scores can be fractions: 99.5 still belongs to the lowest zone. */
export const zoneOf = (score: number) =>
  zones.findLast(({ minValue }) => minValue <= clampScore(score)) ?? zones[0];

/**
 * Undefined if no zone has this type.
 */
export const getZoneForType = (type: string) => zones.find((zone) => zone.type === type);
