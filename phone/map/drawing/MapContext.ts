import type OlMap from "ol/Map";
import type VectorSource from "ol/source/Vector";
import { createContext } from "react";
import type { LatLng } from "../types";

type Surface = {
  map: OlMap;
  lines: VectorSource;
  /** What is across the date line from here is drawn on this side. */
  centre?: LatLng;
};

/** The map that lines and markers are drawn on. */
export const MapContext = createContext<Surface | null>(null);
