import type VectorSource from "ol/source/Vector";
import { createContext } from "react";
import type { LatLng } from "../types";

type Surface = {
  lines: VectorSource;
  /** Markers are placed from here, and what is across the date line is drawn on this side. */
  centre: LatLng;
};

/** What lines and markers are drawn on. */
export const MapContext = createContext<Surface | null>(null);
