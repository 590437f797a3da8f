import { json, refused } from "../server/answers";
import type { Routes } from "../server/routes";

/** Maps in China show a place about 600 metres from where it was recorded. */
const SHIFT = { east: 0.006, north: 0.001 };

export const coordinateRoutes: Routes = {
  "GET /coordinates": ({ url }) => {
    const [longitude, latitude] = (url.searchParams.get("locations") ?? "").split(",").map(Number);
    if (!Number.isFinite(longitude) || !Number.isFinite(latitude)) return refused("invalidField");
    return json({
      locations: `${(longitude + SHIFT.east).toFixed(6)},${(latitude + SHIFT.north).toFixed(6)}`,
    });
  },
};
