/*
 * Turns the first swing of each hole into a point for the graph: x is how far the ball lay from
 * the centre line, y the length of the shot in the row's unit.
 */
import { type GeoPoint, Units } from "@framework";
import type { TeeShotPoint } from "@ui/Controls/Charts/TeeShots/KinetraTeeShotsGraph";
import type { ScorecardHole } from "../Round/ScorecardHole";

const EARTH_RADIUS = 6_371_000;

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** In metres, over the surface of the earth. */
function distanceBetween(from: GeoPoint, to: GeoPoint) {
  // The haversine formula. One degree of latitude comes to about 111,195 metres.
  const half = (angle: number) => Math.sin(radians(angle) / 2) ** 2;
  const a =
    half(to.lat - from.lat) +
    Math.cos(radians(from.lat)) * Math.cos(radians(to.lat)) * half(to.lng - from.lng);
  return 2 * EARTH_RADIUS * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}

/** One point for each hole whose first shot was measured. */
export const createTeeShotsData = (
  rows: Pick<ScorecardHole, "swings" | "unit">[] | null | undefined,
): TeeShotPoint[] =>
  (rows ?? []).flatMap(({ swings: [first], unit = "m" }) => {
    // A hole without swings has no `first`; the empty object lets it fall through to the check
    // below, which drops it. A length of 0 passes that check.
    const { centre_line, pos, shot_distance_metres, swing_centreline_position = "unknown" } = first ?? {};
    if (!centre_line || !pos || shot_distance_metres == null) return [];
    return {
      x: distanceBetween(centre_line, pos),
      y: Units.convertLength(shot_distance_metres, "m", unit),
      swingPosition: swing_centreline_position,
    };
  });
