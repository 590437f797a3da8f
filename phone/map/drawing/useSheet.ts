import type OlMap from "ol/Map";
import Overlay from "ol/Overlay";
import { useLayoutEffect, useState } from "react";
import type { LatLng } from "../types";
import { toPoint } from "./region";

/** One element with all markers. When the map is dragged, only this element has to move. */
export function useSheet(map: OlMap, centre: LatLng) {
  const [sheet] = useState(() => {
    const element = document.createElement("div");
    element.style.willChange = "transform";
    return new Overlay({ element, stopEvent: false });
  });
  const element = sheet.getElement()!;

  useLayoutEffect(() => {
    let shown: number | undefined;
    map.addOverlay(sheet);
    map.on("postrender", () => {
      const resolution = map.getView().getResolution();
      if (!resolution || resolution === shown) return;
      shown = resolution;
      element.style.setProperty("--scale", String(1 / resolution));
    });
  }, [map, sheet, element]);
  useLayoutEffect(() => sheet.setPosition(toPoint(centre)), [sheet, centre]);
  return element;
}
