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

/** "unavailable": there is a route, but no map for it. */
export type MapState = "undetermined" | "ready" | "unavailable" | "none";

/** Whether and how an activity's route can be shown. Maps of China lie beside the recorded positions. */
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
