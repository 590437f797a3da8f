/*
 * Translates between regions and the view of an OpenLayers map: reads the region shown, jumps to
 * another or glides there. A region without an extent leaves the map as it is.
 */
import { getCenter } from "ol/extent";
import type OlMap from "ol/Map";
import { isMotionReduced } from "../../platform";
import type { Region } from "../types";
import { toExtent, toRegion } from "./region";

export const getRegion = (map: OlMap) => toRegion(map.getView().calculateExtent());

export function show(map: OlMap, region: Region) {
  const extent = toExtent(region);
  if (extent) map.getView().fit(extent);
}

/** Does nothing if the map shows the region already. */
export function animateTo(map: OlMap, region: Region, duration: number) {
  const view = map.getView();
  const extent = toExtent(region, getRegion(map));
  if (!extent) return;
  // A tiny region can ask for more zoom than the view allows. Without this limit the check below
  // would never find the map there.
  const resolution = Math.max(view.getResolutionForExtent(extent), view.getMinResolution());
  const center = getCenter(extent);
  const shown = view.getCenter()!;
  view.cancelAnimations();
  // Less than one pixel away, and a scale within 0.1 percent.
  const isThere =
    Math.hypot(center[0] - shown[0], center[1] - shown[1]) < resolution &&
    Math.abs(view.getResolution()! / resolution - 1) < 0.001;
  if (!isThere) view.animate({ center, resolution, duration: isMotionReduced() ? 0 : duration });
}
