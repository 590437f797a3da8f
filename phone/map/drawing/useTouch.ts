import DragPan from "ol/interaction/DragPan";
import { defaults as getInteractions } from "ol/interaction/defaults";
import Kinetic from "ol/Kinetic";
import type OlMap from "ol/Map";
import { unByKey } from "ol/Observable";
import { useLayoutEffect } from "react";
import type { MapViewProps, OnMapPress } from "../types";
import { findMarkerPress } from "./Marker";
import { toLatLng } from "./region";

/** How far beside a line a finger still presses it. */
const FINGER = 8;

/** What lies under the finger: a marker or a line. */
const findPress = (map: OlMap, pixel: number[], target: Element): OnMapPress | undefined =>
  findMarkerPress(target) ??
  map.forEachFeatureAtPixel(pixel, (line) => line.get("onPress"), { hitTolerance: FINGER });

type Touch = Pick<MapViewProps, "scrollEnabled" | "zoomEnabled" | "onPress">;

export function useTouch(map: OlMap, { scrollEnabled = true, zoomEnabled = true, onPress }: Touch) {
  useLayoutEffect(() => {
    const zoom = { doubleClickZoom: zoomEnabled, mouseWheelZoom: zoomEnabled, pinchZoom: zoomEnabled };
    const others = { altShiftDragRotate: false, pinchRotate: false, shiftDragZoom: false, dragPan: false };
    const interactions = getInteractions({ ...zoom, ...others, keyboard: scrollEnabled && zoomEnabled });
    if (scrollEnabled) interactions.push(new DragPan({ kinetic: new Kinetic(-0.002, 0.02, 100) }));
    for (const interaction of interactions.getArray()) map.addInteraction(interaction);
    const view = map.getViewport()!;
    view.style.touchAction = scrollEnabled ? "none" : "";
    view.tabIndex = scrollEnabled && zoomEnabled ? 0 : -1;
    return () => map.getInteractions().clear();
  }, [map, scrollEnabled, zoomEnabled]);

  useLayoutEffect(() => {
    // Where two presses zoom, one has to wait for the other.
    const press = map.on(zoomEnabled ? "singleclick" : "click", ({ pixel, coordinate, originalEvent }) => {
      const pressed = findPress(map, pixel, originalEvent.target as Element) ?? onPress;
      pressed?.({ nativeEvent: { coordinate: toLatLng(coordinate) } });
    });
    return () => unByKey(press);
  }, [map, zoomEnabled, onPress]);
}
