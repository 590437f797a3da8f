import DragPan from "ol/interaction/DragPan";
import { defaults as getInteractions } from "ol/interaction/defaults";
import Kinetic from "ol/Kinetic";
import type OlMap from "ol/Map";
import { unByKey } from "ol/Observable";
import { useLayoutEffect } from "react";
import type { MapViewProps, OnMapPress } from "../types";
import { findMarkerPress } from "./Marker";
import { toLatLng } from "./region";

/** A press selects a line that is no further away than this, in pixels. */
const FINGER = 8;

/** Returns the handler of the marker or line that was pressed. */
const findPress = (map: OlMap, pixel: number[], target: Element): OnMapPress | undefined =>
  findMarkerPress(target) ??
  map.forEachFeatureAtPixel(pixel, (line) => line.get("onPress"), { hitTolerance: FINGER });

type Touch = Pick<MapViewProps, "aria-label" | "scrollEnabled" | "zoomEnabled" | "onPress">;

const UNREACHABLE = { tabIndex: -1, role: null, ariaLabel: null };

export function useTouch(map: OlMap, props: Touch) {
  const { "aria-label": ariaLabel = null, scrollEnabled = true, zoomEnabled = true, onPress } = props;
  useLayoutEffect(() => {
    const zoom = { doubleClickZoom: zoomEnabled, mouseWheelZoom: zoomEnabled, pinchZoom: zoomEnabled };
    const others = { altShiftDragRotate: false, pinchRotate: false, shiftDragZoom: false, dragPan: false };
    const interactions = getInteractions({ ...zoom, ...others, keyboard: scrollEnabled && zoomEnabled });
    if (scrollEnabled) interactions.push(new DragPan({ kinetic: new Kinetic(-0.002, 0.02, 100) }));
    for (const interaction of interactions.getArray()) map.addInteraction(interaction);
    const view = map.getViewport()!;
    view.style.touchAction = scrollEnabled ? "none" : "";
    const takesKeys = scrollEnabled && zoomEnabled;
    Object.assign(view, takesKeys ? { tabIndex: 0, role: "application", ariaLabel } : UNREACHABLE);
    if (!takesKeys) view.blur();
    return () => map.getInteractions().clear();
  }, [map, ariaLabel, scrollEnabled, zoomEnabled]);

  useLayoutEffect(() => {
    // If a double press zooms, a single one must wait to see whether a second follows.
    const press = map.on(zoomEnabled ? "singleclick" : "click", ({ pixel, coordinate, originalEvent }) => {
      const pressed = findPress(map, pixel, originalEvent.target as Element) ?? onPress;
      pressed?.({ nativeEvent: { coordinate: toLatLng(coordinate) } });
    });
    return () => unByKey(press);
  }, [map, zoomEnabled, onPress]);
}
