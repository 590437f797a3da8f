import {
  type AppImpl,
  type BoundingBox,
  isBoundingBoxInChina,
  type RoutePoint,
  shiftBoundingBox,
  shiftPath,
  type TimeSeries,
  type TransformVector,
} from "@framework";

/** "unavailable" means that there is a route but no map of the region. */
export type MapState = "undetermined" | "ready" | "unavailable" | "none";

/**
 * Finds out whether there is a map for a route. Maps of China are shifted, so the route has to be shifted
 * with them.
 */
export class RouteMapAccess {
  state: MapState = "none";
  source: "standard" | "chinese" = "standard";
  private vector: TransformVector | null = null;

  constructor(app: AppImpl, boundingBox: BoundingBox | undefined, onDecided: () => void) {
    if (!boundingBox) return;
    if (!isBoundingBoxInChina(boundingBox)) {
      this.state = app.isStandardMappingAvailable() ? "ready" : "unavailable";
      return;
    }
    const decide = (state: MapState) => {
      this.state = state;
      onDecided();
    };
    this.state = "undetermined";
    app.getMapUtility().calculateTransformVector(
      boundingBox,
      (isAvailable) => decide(isAvailable ? "ready" : "unavailable"),
      (vector) => {
        this.vector = vector;
        if (app.getPlatform() === "android") this.source = "chinese";
        decide("ready");
      },
    );
  }

  placeBox = (boundingBox: BoundingBox) =>
    this.vector ? shiftBoundingBox(boundingBox, this.vector) : boundingBox;

  placePath = (path: TimeSeries<RoutePoint>) => (this.vector ? shiftPath(path, this.vector) : path);
}
