import type VectorSource from "ol/source/Vector";
import { createContext } from "react";
import type { LatLng } from "../types";

type Surface = {
  lines: VectorSource;
  /** Markers are placed relative to it. Places across the date line are drawn on its side. */
  centre: LatLng;
};

/** The map that a line or marker belongs to. */
export const MapContext = createContext<Surface | null>(null);
