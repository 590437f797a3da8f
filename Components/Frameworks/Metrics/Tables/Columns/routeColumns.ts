/*
 * Adds the route columns of a table: a drawing of the path covered in each row, or the compass
 * direction from a row's start to its end. Both write headers and cells together, and add nothing
 * when the series they need is empty.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import type { StringTable } from "@framework/Localization/locales";
import { indexAtOrAfter } from "@framework/Metrics/Series/samples";
import type { GeoPoint } from "@framework/Records/BoundingBox";
import type { Recording, Stretch } from "../Recording";
import type { SplitCell, TableMetric } from "../TableMetric";

const MAX_TRACE_POSITIONS = 150;
const RING = "\u02da";
const RADIANS = Math.PI / 180;
/** Each covers 45 degrees; the first begins at 22.5. */
const DIRECTIONS: (keyof StringTable)[] = [
  "trail_north_east",
  "trail_east",
  "trail_south_east",
  "trail_south",
  "trail_south_west",
  "trail_west",
  "trail_north_west",
  "trail_north",
];

/**
 * Keeps every n-th element from the first on. 400 positions give a step of 3 and 133 results, so
 * the very last position can be dropped.
 */
function thinOut<T>(list: T[]) {
  if (list.length < MAX_TRACE_POSITIONS) return list;
  const step = Math.ceil(list.length / MAX_TRACE_POSITIONS);
  return Array.from({ length: Math.floor(list.length / step) }, (_, i) => list[i * step]);
}

export function addTraces(table: TableMetric, stretches: Stretch[], { position }: Recording) {
  if (position.length === 0) return;
  table.headers.push({ type: "position-array", label: "", color_type: "progress" });
  table.rows.forEach(({ data }, i) => {
    const { from, to } = stretches[i];
    // The end is exclusive: a sample exactly at `to` is left to the row that starts there.
    // Stretches must be in the same order as the rows.
    const positions = thinOut(position.slice(indexAtOrAfter(position, from), indexAtOrAfter(position, to)));
    data.push({ data: { type: "position-array", positions }, percentage: 0 });
  });
}

/**
 * Computes the great-circle bearing at the start, in whole degrees clockwise from north.
 */
function initialBearing(start: GeoPoint, end: GeoPoint) {
  const from = start.lat * RADIANS;
  const to = end.lat * RADIANS;
  const east = (end.lng - start.lng) * RADIANS;
  const angle = Math.atan2(
    Math.sin(east) * Math.cos(to),
    Math.cos(from) * Math.sin(to) - Math.sin(from) * Math.cos(to) * Math.cos(east),
  );
  // atan2 yields -180 to 180, so -90 becomes 270. Rounding comes last and can produce 360, which
  // directionKey still maps to north.
  return Math.round((angle / RADIANS + 360) % 360);
}

/**
 * Adding 337.5 is the same as subtracting 22.5 without going negative. A bearing of 90 gives 67.5
 * and index 1, east; a bearing of 10 gives 347.5 and index 7, north.
 */
export const directionKey = (bearing: number) => DIRECTIONS[Math.floor(((bearing + 337.5) % 360) / 45)];

function directionCell(start: GeoPoint | null, end: GeoPoint | null, strings: StringTable): SplitCell {
  // Null if either end has no position. The checks below compare with null because a bearing of 0
  // is a valid north.
  const bearing = start && end && initialBearing(start, end);
  const direction = bearing === null ? "" : strings[directionKey(bearing)];
  const description = bearing === null ? "" : `${bearing}${RING}`;
  return {
    data: { type: "value_with_description", raw: direction, formatted: direction, description },
    percentage: 0,
  };
}

/** The column before the directions stays empty: a trail has no route drawing for each distance. */
export function addTrailDirections(table: TableMetric, { timeSeries }: Recording, app: AppImpl) {
  if (!timeSeries.trail_distance?.length) return;
  // Two headers, so each row must receive two cells in the same order.
  table.headers.push(
    { type: "position-array", label: "", color_type: "progress" },
    { type: "trail_distance", label: "", color_type: "progress" },
  );
  for (const { data, startPosition, endPosition } of table.rows)
    data.push(
      { data: { type: "position-array", positions: [] }, percentage: 0 },
      directionCell(startPosition, endPosition, app.strings()),
    );
}
