/**
 * Sorts distances into named ranges for ranking and comparison, with separate tables for running
 * and cycling. A run of 5100 metres belongs to "5km", "3-6km" and "2-4mi".
 */
type Range = [name: string, from: number, to: number];
type Table = { fixed: [name: string, metres: number][]; km: Range[]; mi: Range[] };

const MILE = 1609.344;

const ranges = (unit: "km" | "mi", limits: number[]): Range[] =>
  limits.map((from, index) => {
    // The last limit has no successor, so its range is open: 48 gives "48-km", up to Infinity.
    const to = limits[index + 1];
    const metres = unit === "km" ? 1000 : MILE;
    return [`${from}-${to ?? ""}${unit}`, from * metres, (to ?? Infinity) * metres];
  });

const RUN: Table = {
  fixed: [
    ["5km", 5000],
    ["10km", 10_000],
    ["5mi", 5 * MILE],
    ["10mi", 10 * MILE],
    ["13mi", 21_097],
    ["26mi", 42_195],
  ],
  km: ranges("km", [0, 1, 3, 6, 12, 24, 48]),
  mi: ranges("mi", [0, 1, 2, 4, 8, 15, 30]),
};

const CYCLE: Table = {
  fixed: [
    ["50km", 50_000],
    ["100km", 100_000],
    ["150km", 150_000],
    ["30mi", 30 * MILE],
    ["80mi", 80 * MILE],
    ["100mi", 100 * MILE],
  ],
  km: [
    ["0-5km", 0, 5000],
    ["5-15km", 5000, 15_000],
    ["10-50km", 15_000, 50_000],
    ...ranges("km", [50, 100, 150]),
  ],
  mi: ranges("mi", [0, 3, 10, 30, 80, 100]),
};

/**
 * Trail runs share the table of runs, but remain a ranked type of their own.
 */
const TABLES: Record<string, Table> = { RUN, RUN_TRAIL: RUN, CYCLE };

export const RANKED_TYPES = Object.keys(TABLES);

export type Buckets = { fixed?: string; km?: string; mi?: string };

/** The ranked distances that an activity belongs to. It may exceed an exact distance by 3 %. */
export function bucketsFor(fullType: string, metres: number): Buckets {
  // Unknown types and a distance of 0 belong nowhere, not even in the range from 0.
  const table = TABLES[fullType];
  if (!table || !metres) return {};
  // The upper end is excluded, so adjoining ranges never both match.
  const within = ([, from, to]: Range) => metres >= from && metres < to;
  return {
    fixed: table.fixed.find(([, distance]) => metres >= distance && metres < distance * 1.03)?.[0],
    km: table.km.find(within)?.[0],
    mi: table.mi.find(within)?.[0],
  };
}
